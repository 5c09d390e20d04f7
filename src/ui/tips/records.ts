import { defineClass } from '#core/classes';
import { LangUtil } from '#core/LangUtil';
import { BaseMessagesList } from '#data/BaseMessagesList';
import type { PrizeVo } from '#data/PrizeVo';

// What other features hand to `BaseTipController`: the class of a record decides which window opens.

/** A skin's card. */
export class SkinCardVo {
  skin_id!: number;
  num!: number;
  equipped!: boolean;
  /** The hero that would wear it. */
  urid?: number;
  /** 1 offers to buy it, 2 to wear it, 3 only shows it. */
  openType!: number;
}

/** What a hero becomes at its next quality. */
export class AdvancedHelpVo {
  role_id!: number;
  is14Star!: boolean;
  urid!: number;
}

export class PetSInfoVO {
  pet_id!: number;
}

/** A contest has opened. */
export class PvpOpenAlertVo {
  s_type_id!: number;
}

/** An activity's boss, with the row of its table. */
export class BaseActBossVo {
  mType!: number;
  /** The one that is fought now; 0 when all are beaten. */
  mBossId!: number;
  mBossHp!: number;
  mCritNum!: number;
  mIsGotKillPrize!: number;
  /** The stage that is fought now. */
  mBossCheckId!: number;
  mGetBoxId!: number;
  mSqlInfo!: object;
}

/** An offer of which the player chooses how many to take. */
class OfferVo {
  /** Of one unit. */
  mPriceVo!: PrizeVo;
  mPrizeVo!: PrizeVo;
  mIsLimit!: boolean | number;
  /** How many are left. */
  mLimitNum!: number;
  /** How much of the price the player has. */
  ownerNum!: number;
}

export class ActFestivalVo extends OfferVo {
  baseActSingleVo!: { mID: number };
}

export class ActCanyonVo extends OfferVo {
  vo!: unknown;
  m_good_id!: number;
  buyNum = 1;
}

export class PropExchangeVo extends OfferVo {
  vo!: unknown;
  m_shop_type!: number;
  m_good_id!: number;
  m_place_id!: number;
  buyNum = 1;
}

/** Opens the statistics of a fight. */
export class BattleAccountVo {
  constructor(
    readonly param1: unknown,
    readonly param2: unknown,
  ) {}
}

/** What the pop-ups with a title take. Without one they are titled "Rules" in the player's language. */
class TitledVo {
  readonly title: string;
  /** Whether the text is markup. */
  readonly isHtmlText: boolean;

  constructor(title: string | null | undefined, isHtmlText: number | boolean) {
    this.title = title || BaseMessagesList.getMessage(LangUtil.M20043);
    this.isHtmlText = Number(isHtmlText) === 1;
  }
}

export class HelpTipVo extends TitledVo {
  constructor(
    readonly content: string,
    title?: string | null,
    isHtmlText: number | boolean = false,
  ) {
    super(title, isHtmlText);
  }
}

/** The log of summons. */
export class SummonTipVo extends TitledVo {
  constructor(
    readonly data: unknown,
    title?: string | null,
    isHtmlText: number | boolean = false,
  ) {
    super(title, isHtmlText);
  }
}

/** The notice of a coming activity. */
export class NextNoticeVo extends TitledVo {
  constructor(
    readonly actNo: number,
    readonly content: string,
    title?: string | null,
    isHtmlText: number | boolean = false,
    /** The prizes shown; 9999 stands for diamonds. */
    readonly propId: readonly number[] | null = null,
    /** The message that tells where they come from. */
    readonly sourceNo: number | null = null,
  ) {
    super(title, isHtmlText);
  }
}

defineClass('SkinCardVo', SkinCardVo);
defineClass('AdvancedHelpVo', AdvancedHelpVo);
defineClass('PetSInfoVO', PetSInfoVO);
defineClass('PvpOpenAlertVo', PvpOpenAlertVo);
defineClass('BaseActBossVo', BaseActBossVo);
defineClass('ActFestivalVo', ActFestivalVo);
defineClass('ActCanyonVo', ActCanyonVo);
defineClass('PropExchangeVo', PropExchangeVo);
defineClass('BattleAccountVo', BattleAccountVo);
defineClass('HelpTipVo', HelpTipVo);
defineClass('SummonTipVo', SummonTipVo);
defineClass('NextNoticeVo', NextNoticeVo);
