import { parentPort } from 'node:worker_threads';
import { register } from 'tsx/esm/api';

register();
const { takeAsked } = await import('#content/art/redrawn');

/** @param {{ module: string, data: unknown }} job */
async function run({ module, data }) {
  try {
    const { make } = await import(module);
    takeAsked();
    parentPort?.postMessage({ made: await make(data), icons: takeAsked() });
  } catch (error) {
    // A fault of the content is told in words; where the code failed by itself, its place matters.
    const { name, message, stack } = /** @type {Error} */ (error);
    parentPort?.postMessage({ error: name === 'Error' ? message : stack });
  }
}

parentPort?.on('message', (job) => void run(job));
