import type { Texture } from 'pixi.js';
import { Armature } from '#engine/Armature';
import { after, cancel } from '#engine/clock';
import type { AtlasFile, SkeletonFile } from '#engine/formats';
import { Box } from '#engine/Node';
import { resources } from '#engine/resources';
import { defineKind } from '#engine/theme';
import { App } from './App';
import { defineClass } from './classes';

type Callback = ((...args: never[]) => void) | null | undefined;

/** A skeletal figure that loads its own art and plays an action by its name. */
export class DragonBonesTool extends Box {
  armature: Armature | null = null;
  /** How far into its action it begins, in milliseconds. */
  since = 0;
  private freezing = 0;
  private loads = 0;

  constructor(
    public res = '',
    public action = '',
    public dbPlayTimes = 0,
    public compRecall: Callback = null,
    public thisObj: unknown = null,
    public isstopPlay = false,
  ) {
    super();
    this.load();
  }

  get skejsonUrl(): string {
    return this.res && `${this.res}_ske_json`;
  }
  get texjsonUrl(): string {
    return this.res && `${this.res}_tex_json`;
  }
  get texpngUrl(): string {
    return this.res && `${this.res}_tex_png`;
  }
  /** Layouts name it by its first file. */
  get source(): string {
    return this.skejsonUrl;
  }
  set source(file: string) {
    this.changeRes(file.replace('_ske_json', ''));
  }

  private load(): void {
    const load = (this.loads += 1);
    App.ResourceUtils.leave(this);
    if (!this.res) return this.drop();
    const keys = [this.skejsonUrl, this.texjsonUrl, this.texpngUrl];
    // Of loads that overlap only the newest counts.
    App.ResourceUtils.loadResource(keys, [], () => load === this.loads && this.build(), null, this);
  }

  private build(): void {
    this.drop();
    if (!this.res) return;
    const armature = Armature.build(
      resources.get<SkeletonFile>(this.skejsonUrl),
      resources.get<AtlasFile>(this.texjsonUrl),
      resources.get<Texture>(this.texpngUrl),
    );
    if (!armature) return;
    this.armature = this.addChild(armature);
    if (this.action === 'show' && !armature.has('show')) this.action = 'idle';
    armature.addEventListener('loop', this.onLoop, this);
    armature.addEventListener('frameEvent', (event) => this.dispatchEventWith('frameEvent', false, event.data));
    armature.play(this.action, this.dbPlayTimes);
    if (this.since) armature.advance(this.since);
    if (this.isstopPlay) this.freezing = after(100, () => this.armature?.stop());
  }

  private onLoop(): void {
    this.compRecall?.call(this.thisObj);
  }

  private drop(): void {
    cancel(this.freezing);
    this.armature?.dispose();
    this.armature = null;
  }

  /** Another figure; the old one stays until its art has come. */
  changeRes(
    res: string,
    compRecall: Callback = null,
    thisObj: unknown = null,
    action?: string | null,
    freeze = false,
  ): void {
    this.res = res;
    this.compRecall = compRecall;
    this.thisObj = thisObj;
    this.isstopPlay = freeze;
    if (action) this.action = action;
    this.load();
  }

  /** Plays an action; `play` still means the one before. */
  changeAction(name: string, times = 0): void {
    if (this.armature?.has(name)) this.armature.play(name, times);
  }
  changeAction2(name: string, times = 0): void {
    this.action = name;
    this.changeAction(name, times);
  }
  lastAction(): string | undefined {
    return this.armature?.last;
  }
  hasAnimation(name: string): boolean {
    return this.armature?.has(name) ?? false;
  }
  stop(): void {
    this.armature?.stop();
  }
  play(): void {
    this.armature?.play(this.action, this.dbPlayTimes);
  }

  dispose(): void {
    this.loads += 1;
    App.ResourceUtils.leave(this);
    this.res = this.action = '';
    this.dbPlayTimes = 0;
    this.compRecall = null;
    this.drop();
    this.parent?.removeChild(this);
  }
}
defineClass('DragonBonesTool', DragonBonesTool);
defineKind('figure', DragonBonesTool);
