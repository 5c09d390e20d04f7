// node tools/makeContent.js [beginning of a job's name]: makes the sample game's art, sounds, texts and tables.
import { begin } from './begin.js';

await begin();
const { buildContent } = await import('./content.ts');
const { writeWords } = await import('./words.ts');
const start = performance.now();
writeWords();
await buildContent(process.argv[2]);
console.log(`Content ready after ${((performance.now() - start) / 1000).toFixed(1)} s`);
