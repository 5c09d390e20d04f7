// npm run bench [-- --json] [start] [fight] [frames] [scenes] [windows]: how fast the game is, beside its budgets. Fails when one is
// far off, or a limit is broken. `windows TowerController ChatController` opens these two alone.
import { begin } from './begin.js';

await begin({ browser: true });
await import('./bench/run.ts');
