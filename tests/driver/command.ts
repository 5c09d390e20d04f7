import { spawn } from 'node:child_process';
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

/** Starts one of the project's tools as a player or a developer would, and finds the address that it tells. */
export function startTool(script: string): { address: Promise<string>; end: () => void } {
  // The build behaves otherwise when it serves tests.
  const { VITEST: _, ...env } = process.env;
  // Somebody may be playing in this copy.
  const DATA = mkdtempSync(join(tmpdir(), 'tool-'));
  const started = spawn(process.execPath, [script], { env: { ...env, PORT: '0', DATA } });
  const address = new Promise<string>((found, fail) => {
    let output = '';
    const read = (text: Buffer): void => {
      output += text;
      const at = / is at (http\S+)/.exec(output)?.[1];
      if (at) found(at);
    };
    started.stdout.on('data', read);
    started.stderr.on('data', read);
    started.on('exit', () => {
      rmSync(DATA, { recursive: true, force: true });
      fail(new Error(output));
    });
  });
  return { address, end: () => void started.kill() };
}
