import { peerOf } from './classes';
import { kit } from '#engine/kit';
import { asTexture, resources } from '#engine/resources';
import { theme } from '#engine/theme';
import { inLanguage } from './layoutArt';
import { Log } from './Log';

/** Brings the pictures that components ask for by name. */
export class AssetAdapter {
  private readonly reported = new Set<string>();

  getAsset(source: string, onDone: (content: unknown, source: string) => void, owner?: unknown): void {
    if (resources.has(source)) {
      resources.fetch(inLanguage(source), onDone, owner);
      return;
    }
    // Once is enough: a list may show the same missing picture in every row.
    if (this.reported.has(source)) return;
    this.reported.add(source);
    const line = `配置中无法加载资源:${source}`;
    Log.trace(`log ${line}`);
    peerOf('JSUtil').sendToNativeBugly?.(`log${line}`);
    Log.submitLog(`log ${line}`);
  }
}

/** Fetches the skins, which then are announced as complete. */
export class ThemeAdapter {
  async getTheme(url: string): Promise<void> {
    try {
      theme.read(await resources.text(url));
    } catch (error) {
      theme.dispatchEventWith('error', false, error);
    }
  }
}

export function installAdapters(): { assets: AssetAdapter; themes: ThemeAdapter } {
  const [assets, themes] = [new AssetAdapter(), new ThemeAdapter()];
  kit.getAsset = (source, done) => assets.getAsset(source, (content) => done(asTexture(content), source));
  return { assets, themes };
}
