/*
 * Builds what changed, then serves the page from a local HTTP server until `close` is called.
 */
import { createServer } from 'node:http';
import { buildChanged } from '#tools/build';
import { develop } from '#tools/develop';

/** The preview page alone, without the game's server. */
export async function servePreview(port: number): Promise<{ address: string; close(): Promise<void> }> {
  await buildChanged(true);
  const http = createServer();
  const sources = await develop(http);
  http.on('request', sources.page);
  // A port that is taken rejects here.
  await new Promise<void>((done, fail) => http.once('error', fail).listen(port, '127.0.0.1', done));
  // With port 0 the system chooses, so the real number is read back.
  const at = http.address();
  return {
    address: `http://localhost:${at && typeof at === 'object' ? at.port : port}/preview`,
    async close() {
      await sources.close();
      // Connections kept alive would hold up the closing.
      http.closeAllConnections();
      http.close();
    },
  };
}
