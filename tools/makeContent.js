// node tools/makeContent.js [beginning of a job's name]: makes the sample game's art, sounds, texts and tables.
import { begin } from './begin.js';
import { inTurn } from './inTurn.js';

await begin();
// Whoever has started this was ended.
process.on('disconnect', () => process.exit());
const { buildContent } = await import('./content.ts');
const { writeWords } = await import('./words.ts');
const start = performance.now();
await inTurn(async () => {
  writeWords();
  await buildContent(process.argv[2]);
});
console.log(`Content ready after ${((performance.now() - start) / 1000).toFixed(1)} s`);
process.disconnect?.();
