import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { ItemRendererBase } from '#core/ComponentBase';
import { EventConst } from '#data/EventConst';
import { BaseRoleList } from '#data/tables';
import * as words from '#data/words';
import { Component } from '#engine/Component';
import type { Parts } from '#engine/parts';
import { TouchEvent } from '#engine/touch';
import { HeroListVO } from '#modules/battle/api';
import { say } from '#ui/alerts/say';
import type { Condition } from './conditions';
import type { HeroHeadItem2Skin, HeroMisSelectItemSkin, HMConditionItemSkin } from './SendSkins';

type Head = Pick<
  Parts<typeof HeroMisSelectItemSkin>,
  'elementImg' | 'gridImg' | 'headImg' | 'levelTxt' | 'professionImg' | 'starImg'
>;

const FINEST_FRAME = 6;

function drawHead(head: Head, vo: HeroListVO | null): void {
  const role = vo ? BaseRoleList.getInfo(vo.heroId) : undefined;
  head.headImg.source = role?.role_no ?? '';
  head.starImg.source = role ? `base-H${role.role_quality}` : '';
  head.elementImg.source = role?.role_element ? `base-zy${role.role_element}` : '';
  head.professionImg.source = role ? `base-zhiyes${role.role_profession}` : '';
  head.gridImg.source = `base-cellNormal${role ? Math.min(FINEST_FRAME, role.role_quality) : 1}`;
  head.levelTxt.text = role && vo ? String(vo.level) : '';
}

export interface HMSelectHeroHeadItem extends Parts<typeof HeroHeadItem2Skin> {}

/** A hero to choose. */
export class HMSelectHeroHeadItem extends ItemRendererBase<HeroListVO> {
  constructor() {
    super('HeroHeadItem2Skin');
    this.addEventListener(TouchEvent.TAP, this.tapped, this);
  }

  protected override dataChanged(): void {
    drawHead(this, this.data);
    this.gotC.visible = this.data.isInTeam;
  }

  private tapped(): void {
    if (!this.data) return;
    if (this.data.isInTeam) say(words.thisHeroIsAlready190474);
    else App.MessageCenter.dispatch(EventConst.TEAM_ADD_HERO, this);
  }
}

export interface HeroMissionHeadItem extends Parts<typeof HeroMisSelectItemSkin> {}

/** A place in the team, with a copy of its hero's entry. */
export class HeroMissionHeadItem extends Component {
  #vo: HeroListVO | null = null;

  constructor() {
    super('HeroMisSelectItemSkin');
    this.vo = null;
    this.addEventListener(TouchEvent.TAP, this.tapped, this);
  }

  get vo(): HeroListVO | null {
    return this.#vo;
  }
  set vo(vo: HeroListVO | null) {
    this.#vo = vo && Object.assign(new HeroListVO(), vo);
    drawHead(this, vo);
    this.addImg.visible = !vo;
  }

  private tapped(): void {
    if (this.vo) App.MessageCenter.dispatch(EventConst.TEAM_REMOVE_HERO, this);
    else say(words.tapAHeroBelow190475);
  }
}

export interface HMConditionItem extends Parts<typeof HMConditionItemSkin> {}

/** What somebody in the team has to be, with a tick once somebody is. */
export class HMConditionItem extends Component {
  constructor(readonly condition: Condition) {
    super('HMConditionItemSkin');
    const { kind, value } = condition;
    const isStars = kind === 'stars';
    this.starBg.visible = isStars;
    this.starTxt.text = isStars ? String(value) : '';
    this.iconImg.source = isStars ? '' : `base-${kind === 'element' ? 'zhengying' : 'zhiye'}${value}`;
    this.isMet = false;
  }

  get isMet(): boolean {
    return this.gouImg.visible;
  }
  set isMet(isMet: boolean) {
    this.gouImg.visible = isMet;
  }
}
defineClass('HMSelectHeroHeadItem', HMSelectHeroHeadItem);
defineClass('HeroMissionHeadItem', HeroMissionHeadItem);
defineClass('HMConditionItem', HMConditionItem);
