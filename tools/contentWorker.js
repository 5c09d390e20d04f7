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
    parentPort?.postMessage({ error: error instanceof Error ? error.stack : String(error) });
  }
}

parentPort?.on('message', (job) => void run(job));
