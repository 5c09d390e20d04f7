// npm run pictures [-- ACT … lang=ja size=640x1385 to=FOLDER]: plays the shipped game and keeps a picture of each screen.
import { begin } from './begin.js';

await begin({ browser: true });
const { takePictures } = await import('./pictures/take.ts');
const words = process.argv.slice(2);
const settings = new URLSearchParams(words.filter((word) => word.includes('=')).join('&'));
await takePictures({
  acts: words.filter((word) => !word.includes('=')),
  language: settings.get('lang') ?? 'en',
  size: settings.get('size') ?? '640x1136',
  folder: settings.get('to') ?? 'docs/pictures',
});
process.exit(0);
