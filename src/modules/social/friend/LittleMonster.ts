import { App } from '#core/App';
import { storage } from '#core/storage';
import { Tween } from '#engine/Tween';
import type { FriendView } from './FriendView';

/** Where it can hide. */
const SPOTS = [
  [129, 140],
  [346, 128],
  [276, 228],
  [106, 373],
  [367, 340],
] as const;
const KEPT = 'friendMonsPos';
const [APPEARS, MOVES] = [1500, 500];
const [SHAKE, PAUSE] = [5, 2000];

/** The little monster that a search may find in place of a boss. It waits where it was seen last. */
export class LittleMonster {
  constructor(private readonly view: FriendView) {}

  private get part() {
    return this.view.monsterG;
  }

  private hide(): void {
    const at = App.RandomUtils.limitInteger(1, SPOTS.length) - 1;
    storage.setItem(KEPT, String(at));
  }

  private stand(): void {
    const kept = storage.getItem(KEPT);
    // Whatever else stands there counts as nothing.
    if (!kept || !SPOTS[Number(kept)]) this.hide();
    const [x, y] = SPOTS[Number(storage.getItem(KEPT))] ?? SPOTS[0];
    Object.assign(this.part, { x, y });
  }

  private shake(): void {
    App.EffectUtils.startObjShake(this.part, SHAKE, PAUSE);
  }

  leave(): void {
    App.EffectUtils.stopObjShake(this.part);
    Tween.removeAll(this.part);
    this.part.visible = false;
  }

  /** After a search it comes out of a new place. */
  show(isNew: boolean): void {
    this.leave();
    if (isNew) this.hide();
    this.stand();
    this.part.visible = true;
    this.part.alpha = isNew ? 0 : 1;
    if (!isNew) this.shake();
    else
      Tween.of(this.part)
        .to({ alpha: 1 }, APPEARS)
        .call(() => this.shake());
  }

  /** It has lost a fight, and looks for another place. */
  move(): void {
    if (!this.part.visible) return;
    App.EffectUtils.stopObjShake(this.part);
    Tween.removeAll(this.part);
    this.hide();
    Tween.of(this.part)
      .to({ alpha: 0 }, MOVES)
      .call(() => this.stand())
      .to({ alpha: 1 }, MOVES)
      .call(() => this.shake());
  }
}
