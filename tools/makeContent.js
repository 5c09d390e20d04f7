// node tools/makeContent.js [beginning of a job's name]: makes the sample game's art, sounds, texts and tables.
import { register } from 'tsx/esm/api';

register();
const { buildContent } = await import('./content.ts');
const { writeWords } = await import('./words.ts');
const start = performance.now();
try {
  writeWords();
  await buildContent(process.argv[2]);
  console.log(`Content ready after ${((performance.now() - start) / 1000).toFixed(1)} s`);
} catch (error) {
  // Faults of the content are told in words; where the code failed by itself, its place matters.
  console.error(error instanceof Error && error.name === 'Error' ? `\n${error.message}` : error);
  process.exitCode = 1;
}
