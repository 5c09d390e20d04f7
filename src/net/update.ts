import { CommonConfig } from '#core/CommonConfig';
import { resources } from '#engine/resources';

const PATIENCE = 5000;

/** A host that is away, or doesn't say, has no newer game. */
async function isGone(address: string): Promise<boolean> {
  try {
    const question = { method: 'HEAD', cache: 'no-store', signal: AbortSignal.timeout(PATIENCE) } as const;
    const { status } = await fetch(address, question);
    return status === 404 || status === 410;
  } catch {
    return false;
  }
}

/**
 * Whether the game was updated under this page. Scripts and tables have other addresses in each build, so it goes on as
 * long as the host keeps the old ones.
 */
export async function isOutdated(script = import.meta.url): Promise<boolean> {
  if (!/^http.*-[\w-]{8}\.js$/.test(script)) return false; // it runs from its sources
  const tables = resources.items('basedata').map(({ url }) => `${CommonConfig.cdn_base_uri}resource/${url}`);
  return (await Promise.all([script, ...tables].map(isGone))).some(Boolean);
}

export const reloadPage = (): void => location.reload();
