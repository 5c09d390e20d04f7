import { effects } from '#core/effects';
import { UIEffect } from '#core/UIEffect';
import { defineClass } from '#core/classes';
import { ObjectPool } from '#core/ObjectPool';
import { PrizeVo } from '#data/PrizeVo';
import { ResType } from '#data/enums';
import { LangType } from '#data/LangType';
import { GlobalData } from '#core/GlobalData';
import { BaseRoleList } from '#data/tables';
import { after, cancel } from '#engine/clock';
import { Component } from '#engine/Component';
import type { Group } from '#engine/Group';
import type { Parts } from '#engine/parts';
import { defineKind } from '#engine/theme';
import type { HerosCell } from '#ui/cells/HerosCell';
import type { HeroHopeItem1Skin, HeroHopeItem2Skin } from './HopeSkins';
import { type Wishes, featuredHero, placesOf } from './wishes';

const SCALE = 0.85;
/** From one place to the next where they share a group. */
const STEP = 96;
const FLASH = effects.goldCellFlash;

type Shared = Pick<Parts<typeof HeroHopeItem1Skin>, 'zyImg' | 'newImg'>;
interface HopeRow extends Shared {}

/** The wishes of one element. */
abstract class HopeRow extends Component {
  zy = 0;
  vo: Wishes = {};
  private cells: HerosCell[] = [];
  private flashes: UIEffect[] = [];
  private waits: number[] = [];

  constructor(skinName: string) {
    super(skinName);
    this.childrenTakeTouch = false;
  }

  /** The group of a place, and where in it the place begins. */
  protected abstract home(place: number): [group: Group, x: number];

  setDate(element: number, wishes: Wishes, animated: boolean): void {
    this.clear();
    this.zy = element;
    this.vo = wishes;
    this.zyImg.source = `base-zhengying${element}`;
    this.newImg.source = GlobalData.LANGUAGE === LangType.ChineseSimplified ? 'base_new1' : 'base_new2';
    this.newImg.visible = BaseRoleList.getInfo(featuredHero())?.role_element === element;
    (wishes[element] ?? []).slice(0, placesOf(element)).forEach((role, place) => {
      if (!role) return;
      const [group, x] = this.home(place);
      if (!animated) {
        this.show(role, group, x);
        return;
      }
      const flash = Object.assign(new UIEffect(FLASH, 1), { x: x + 46, y: 46 });
      flash.setScale(0.7);
      this.flashes.push(group.addChild(flash));
      this.waits.push(after(500, () => this.show(role, group, x)));
    });
  }

  private show(role: number, group: Group, x: number): void {
    const cell = ObjectPool.pop<HerosCell>('HerosCell');
    const vo = new PrizeVo(ResType.Hero, role, 1);
    cell.initView();
    cell.vo = vo;
    cell.hideLevelTxt();
    this.cells.push(group.addChildAt(Object.assign(cell, { x, scaleX: SCALE, scaleY: SCALE }), 0));
  }

  private clear(): void {
    for (const wait of this.waits.splice(0)) cancel(wait);
    for (const flash of this.flashes.splice(0)) flash.dispose();
    for (const cell of this.cells.splice(0)) ObjectPool.giveBack(cell);
  }

  /** Its cells go back; it may be filled again. */
  dispose(): void {
    this.clear();
    this.vo = {};
  }
}

export interface HeroHopeItem1 extends Parts<typeof HeroHopeItem1Skin> {}
/** A short row, whose places share a group. */
export class HeroHopeItem1 extends HopeRow {
  constructor() {
    super('HeroHopeItem1Skin');
  }
  protected home(place: number): [Group, number] {
    return [this.cellC, place * STEP];
  }
}

export interface HeroHopeItem2 extends Parts<typeof HeroHopeItem2Skin> {}
/** A row of four places. */
export class HeroHopeItem2 extends HopeRow {
  constructor() {
    super('HeroHopeItem2Skin');
  }
  protected home(place: number): [Group, number] {
    return [this.part(`cellC${place + 1}`) as Group, 0];
  }
}
defineClass('HeroHopeItem1', HeroHopeItem1);
defineClass('HeroHopeItem2', HeroHopeItem2);
defineKind('shortWishRow', HeroHopeItem1);
defineKind('wishRow', HeroHopeItem2);
