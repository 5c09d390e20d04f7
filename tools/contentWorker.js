import { parentPort } from 'node:worker_threads';
import { register } from 'tsx/esm/api';

register();

/** @param {{ module: string, data: unknown }} job */
async function run({ module, data }) {
  try {
    const { make } = await import(module);
    parentPort?.postMessage({ made: await make(data) });
  } catch (error) {
    parentPort?.postMessage({ error: error instanceof Error ? error.stack : String(error) });
  }
}

parentPort?.on('message', (job) => void run(job));
