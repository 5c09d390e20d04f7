import { resources } from '#engine/resources';
import { BaseClass } from './BaseClass';
import { CommonConfig } from './CommonConfig';
import { defineClass } from './classes';
import { Log } from './Log';

const bring = (address: string, kind: 'json' | 'image'): Promise<unknown> =>
  new Promise((done) => resources.fetchUrl(address, kind, done));

/** Loads files that stand in no manifest, one after the other. */
export class LoaderItem {
  async loadResByUrl(
    addresses: readonly string[],
    onComplete: () => void,
    owner?: unknown,
    onProgress?: (loaded: number, total: number) => void,
  ): Promise<void> {
    for (const [at, address] of addresses.entries()) {
      const url = CommonConfig.cdn_base_uri + address;
      Log.trace(`log远程加载地址：${url}`);
      // oxlint-disable-next-line no-await-in-loop
      await bring(url, address.includes('json') ? 'json' : 'image');
      onProgress?.call(owner, at + 1, addresses.length);
    }
    onComplete.call(owner);
  }
}

/** Keeps a list of file versions that a build may bring along. */
export class ResVersionManager extends BaseClass {
  static resVersionData: unknown;

  loadConfig(address: string, onDone: () => void, owner?: unknown): void {
    resources.fetchUrl(address, 'json', (content) => {
      ResVersionManager.resVersionData = content;
      onDone.call(owner);
    });
  }
}
defineClass('ResVersionManager', ResVersionManager);
