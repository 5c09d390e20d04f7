import type { Texture } from 'pixi.js';
import type { ClipFile } from '#engine/formats';
import { type ClipData, clipData } from '#engine/MovieClip';
import { type GroupLoad, resources } from '#engine/resources';
import { BaseClass } from './BaseClass';
import { defineClass } from './classes';
import { Log } from './Log';

type Done = ((...args: never[]) => void) | null | undefined;
type Progress = ((loaded: number, total: number) => void) | null | undefined;

interface Load {
  group: string;
  done: Done;
  progress: Progress;
  owner: unknown;
}

const LIST = 'list ';

/** Loads lists of art, and finds the frames of clips in what has been loaded. */
export class ResourceUtils extends BaseClass {
  private _groupIndex = 0;
  private readonly _groups = new Map<GroupLoad, Load>();
  readonly _configs: [address: string, root: string][] = [];
  private readonly skillConfig = new Map<string, ClipFile>();

  constructor() {
    super();
    resources.addEventListener('groupComplete', this.onEnd, this);
    // What can't be had must not hold anybody up: callers cope with missing art.
    resources.addEventListener('groupError', this.onEnd, this);
    resources.addEventListener('groupProgress', this.onProgress, this);
  }

  private onEnd({ data }: { data: { load: GroupLoad } }): void {
    const load = this.forget(data.load);
    load?.done?.call(load.owner);
  }

  private onProgress({ data }: { data: { load: GroupLoad; loaded: number; total: number } }): void {
    const load = this._groups.get(data.load);
    load?.progress?.call(load.owner, data.loaded, data.total);
  }

  private forget(key: GroupLoad): Load | undefined {
    const load = this._groups.get(key);
    this._groups.delete(key);
    // Every effect loads a list of its own, and nobody asks for it again.
    if (load?.group.startsWith(LIST)) resources.dropGroup(load.group);
    return load;
  }

  /** An owner does without what it loads: that neither calls back nor holds up others any more. */
  leave(owner: unknown): void {
    for (const [key, load] of [...this._groups]) {
      if (load.owner !== owner) continue;
      this.forget(key);
      key.leave();
    }
  }

  /** Groups and single keys together, known or not. */
  loadResource(
    names: readonly string[],
    keys: readonly string[],
    done?: Done,
    progress?: Progress,
    owner?: unknown,
  ): void {
    const group = LIST + this._groupIndex;
    this._groupIndex += 1;
    this.loadGroups(group, [...names, ...keys], done, progress, owner);
  }

  /** The same under a name of its own, by which others can ask whether it is loaded. */
  loadGroups(name: string, keys: readonly string[], done?: Done, progress?: Progress, owner?: unknown): void {
    resources.defineGroup(name, keys);
    this.loadGroup(name, done, progress, owner);
  }

  /** Whoever loads the same group meanwhile hears of the end of their own load. */
  loadGroup(name: string, done?: Done, progress?: Progress, owner?: unknown): void {
    this._groups.set(resources.loadGroup(name), { group: name, done, progress, owner });
  }

  isGroupLoaded(name: string): boolean {
    return resources.isLoaded(name);
  }

  addConfig(address: string, root: string): void {
    this._configs.push([address, root]);
  }

  /** The frames of a hero, monster or effect from `KEY_json` and its sheet; nothing while they aren't loaded. */
  getMCDataByHeroNo(key: string, _count?: number, small = false): ClipData | null {
    const file = resources.get<ClipFile>(`${key}_json`);
    if (!file) {
      Log.trace(`帧动画配置不存在：${key}_json`);
      return null;
    }
    if (!small) return clipData(file, resources.get<Texture>(`${key}_png`), key);
    return clipData(this.getSmallSkillConfig(file, key), resources.get<Texture>(`${key}_small_png`), key);
  }

  /** For sheets of half the size. */
  getSmallSkillConfig(file: ClipFile, key: string): ClipFile {
    let small = this.skillConfig.get(key);
    if (!small) {
      const pictures = file.pictures.map((numbers) => numbers.map((one) => one / 2) as ClipFile['pictures'][number]);
      this.skillConfig.set(key, (small = { ...file, pictures }));
    }
    return small;
  }
}
defineClass('ResourceUtils', ResourceUtils);
