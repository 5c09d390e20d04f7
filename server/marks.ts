import { createHash } from 'node:crypto';

/** What stands behind an address's "?": another content has another mark, so the file can be kept for good. */
export const markOf = (content: Uint8Array | string): string =>
  createHash('sha256').update(content).digest('base64url').slice(0, 7);
