/*
 * Shared base of the list rows that show a player. New data fills the portrait, level, name and
 * gender sign, and a tap goes first to the subclass, then to the player's profile if the subclass
 * made nothing of it.
 */
import { App } from '#core/App';
import { ItemRendererBase } from '#core/ComponentBase';
import type { Group } from '#engine/Group';
import type { Label } from '#engine/Label';
import type { Node } from '#engine/Node';
import type { Picture } from '#engine/Picture';
import { TouchEvent } from '#engine/touch';
import { Portrait } from '#ui/cells/Portrait';
import { markGender } from '#ui/gender';
import type { FriendProxy } from './FriendProxy';

interface Person {
  uid: number | string;
  headId: number;
  level: number;
  name: string;
  gender: number;
}

/** A player in one of the lists. A tap beside the buttons shows their profile. */
export abstract class PersonRow<T extends Person> extends ItemRendererBase<T> {
  /**
   * Only declared: the constructor uses headC right after super, so the parts are in place by
   * then, and a real field could overwrite them with undefined.
   */
  declare headC: Group;
  declare levelTxt: Label;
  declare genderImg: Picture;
  declare nameTxt: Label;
  private readonly portrait: Portrait;

  constructor(skinName: string) {
    super(skinName);
    this.portrait = new Portrait(this.headC, 0.79);
    this.addEventListener(TouchEvent.TAP, ({ target }: TouchEvent) => this.touchHandler(target as Node));
  }

  protected get proxy(): FriendProxy | undefined {
    return App.ControllerManager.getController('FriendController')?.proxy;
  }

  protected override dataChanged(): void {
    const { headId, level, name, gender } = this.data;
    this.portrait.show(headId);
    this.levelTxt.text = String(level);
    this.nameTxt.text = name;
    markGender(this.genderImg, gender);
  }

  /** True when the tapped part has done something of its own. */
  protected abstract tapped(part: Node): boolean;

  touchHandler(part: Node): void {
    // A row without data ignores taps, so tapped can rely on data being there.
    if (!this.data || this.tapped(part)) return;
    // The profile is spread last, so a uid in it would win over the row's own.
    App.ControllerManager.open('BaseUserInfoController', { uid: this.data.uid, ...this.profile });
  }
  /** What else their profile has to know. */
  protected get profile(): object {
    return {};
  }

  override dispose(): void {
    this.portrait.clear();
    super.dispose();
  }
}
