import { effects } from '#core/effects';
import { App } from '#core/App';
import { ObjectPool } from '#core/ObjectPool';
import { UIEffect } from '#core/UIEffect';
import { BaseSceneItemsList } from '#data/tables';
import { ViewConst } from '#data/ViewConst';
import { Component } from '#engine/Component';
import { Ease } from '#engine/ease';
import type { Node } from '#engine/Node';
import type { Parts } from '#engine/parts';
import { Picture } from '#engine/Picture';
import { TouchEvent } from '#engine/touch';
import { Tween } from '#engine/Tween';
import { type Friend, clearAvatars, showAvatars } from '#modules/campaign/api';
import { TowerUtil } from './TowerUtil';
import type { AvatarCell } from '#ui/cells/AvatarCell';
import { sceneOf } from './floors';
import type { TowerItemfristSkin } from './TowerSkins';

/** Further up nobody can be seen yet. */
const IN_SIGHT = 14;
/** The first floors show where to tap. */
const POINTED = 3;
const PITCH = 38;

interface RoleShow extends Node {
  init(role: number): void;
  dispose(): void;
}

/** Where a storey's picture has room for what is in it. */
export interface Rooms {
  gate: string;
  gateX: number;
  numberX: number;
  /** A champion's gate is part of the picture while it is closed. */
  hasOwnGate: boolean;
  light: { x: number; scaleX: number; scaleY: number };
  hand: { x: number; y: number };
  enemyX: number;
  friends: number;
}

export interface Storey extends Parts<typeof TowerItemfristSkin> {}

/** One floor of the tower: its number, its gate, who guards it and which friends are there. */
export abstract class Storey extends Component {
  floor = 0;
  /** Hears the floor's scene when its open gate is tapped. */
  callBack: ((scene: number) => void) | null = null;
  private friends: Friend[] = [];
  private avatars: AvatarCell[] = [];
  private light: UIEffect | null = null;
  private ring: UIEffect | null = null;
  private hand: Picture | null = null;
  private enemy: RoleShow | null = null;

  constructor(skinName: string) {
    super(skinName);
    this.avatarC.addEventListener(TouchEvent.TAP, () => {
      if (!this.friends.length) return;
      App.ViewManager.open(ViewConst.TowerFriendView, this.friends);
    });
    this.doorC.addEventListener(TouchEvent.TAP, () => {
      // Only the open gate leads anywhere.
      if (!this.light) return;
      this.hideHand();
      this.callBack?.(sceneOf(this.floor));
    });
  }

  protected abstract roomsOf(floor: number): Rooms;

  setData(floor: number, now: number): void {
    this.clear();
    this.floor = floor;
    const rooms = this.roomsOf(floor);
    const isOpen = floor === now;
    this.bgImg.source = `tower_json.${rooms.gate}`;
    this.doorC.x = rooms.gateX;
    this.doorImg.visible = isOpen || !rooms.hasOwnGate;
    this.doorImg.source = `tower_json.tower_a${isOpen ? 1 : 2}`;
    this.floorTxt.x = rooms.numberX;
    this.floorTxt.text = String(floor);
    this.showFriends(rooms.friends);
    if (isOpen) this.openGate(rooms);
    if (floor >= now && floor < now + IN_SIGHT) this.showEnemy(rooms.enemyX);
  }

  private showFriends(scale: number): void {
    const scene = sceneOf(this.floor);
    this.friends = (TowerUtil.friendData ?? []).filter(({ e }) => Number(e) === scene);
    this.avatars = showAvatars(this.avatarC, this.friends, scale, PITCH);
    this.avatarC.visible = this.friends.length > 0;
  }

  private showEnemy(x: number): void {
    const [first] = BaseSceneItemsList.getMapInfos(sceneOf(this.floor)) ?? [];
    if (!first) return;
    const enemy = (this.enemy = ObjectPool.pop<RoleShow>('RoleShow'));
    enemy.init(first.role_id);
    Object.assign(enemy, { x, y: 190, scaleX: 0.5, scaleY: 0.5, takesTouch: false });
    this.roleC.addChild(enemy);
  }

  private openGate({ light, hand }: Rooms): void {
    this.light = Object.assign(new UIEffect(effects.blueTwinkle, -1), light, { y: 190 });
    this.effC.addChild(this.light);
    if (this.floor <= POINTED) this.pointAt(hand.x, hand.y);
  }

  private pointAt(x: number, y: number): void {
    const hand = (this.hand = Object.assign(new Picture(), {
      source: 'guide_atlas_json.guide_hand',
      takesTouch: false,
    }));
    this.ring = Object.assign(new UIEffect(effects.aimRing, -1), { x, y });
    this.effC.addChild(this.ring);
    this.effC.addChild(hand);
    Object.assign(hand, { x: x + 60, y: y + 60 });
    Tween.of(hand)
      .to({ x, y }, 300, Ease.sineOut)
      .call(() =>
        Tween.of(hand, { loop: true })
          .to({ x, y, scaleX: 0.8, scaleY: 0.8 }, 500)
          .to({ x: x + 10, y: y + 10, scaleX: 1, scaleY: 1 }, 500),
      );
  }

  private hideHand(): void {
    const { hand } = this;
    if (hand) {
      Tween.removeAll(hand);
      hand.parent?.removeChild(hand);
    }
    this.ring?.dispose();
    this.hand = this.ring = null;
  }

  private clear(): void {
    this.hideHand();
    this.light?.dispose();
    this.enemy?.parent?.removeChild(this.enemy);
    this.enemy?.dispose();
    this.light = this.enemy = null;
    clearAvatars(this.avatars);
  }

  dispose(): void {
    this.clear();
    this.callBack = null;
    this.parent?.removeChild(this);
  }
}
