import { ActType } from './ActType';
import { BaseActivityList } from './tables/activities';
import type { BaseActivityInfo } from './tables/activities';

const A = ActType;
/** Activities that send the amount charged in place of their icon's state. */
const charged = new Set<number>([A.FirstRecharge, A.QishiSummon]);
const hidden = new Set<number>([
  A.OpenServicePack,
  A.SixFourEightBonus1,
  A.SixFourEightBonus,
  A.SkinGift,
  A.SkinGift1,
  A.SkinGift2,
  A.SkinGift3,
]);

/** An activity as the server lists it. */
export interface ActRow {
  a: number;
  b?: number;
  /** When it begins and ends, and 1 while something waits there. */
  c?: number;
  d?: number;
  e?: number;
  /** From when to when its prizes can be claimed. */
  f?: number;
  g?: number;
  /** Its icon: shown, lit, to be claimed. Some send the amount charged in `a`. */
  h?: { a?: number; b?: number; c?: number; got_time?: number };
  i?: number;
  /** 1 when it was bought or done. */
  j?: number;
  /** Of packs: 1 when the player has looked at it. */
  k?: number;
  t?: number;
}

/** One activity of the server's list. Times are in server seconds. */
export class ActVo {
  /** One of `ActType`. */
  m_act_id = 0;
  m_act_type = 1;
  m_start_time = 0;
  m_end_time = 0;
  /** 1 marks the activity's tab. */
  m_state = 0;
  m_get_start_time = 0;
  m_get_end_time = 0;
  /** When the icon on the main screen goes. */
  m_index_end_time = 0;
  m_isBuy = 0;
  act_item_id = 0;
  m_show_icon = 0;
  m_light = 0;
  m_can_get = 0;
  m_got_time = 0;
  m_is_show = 0;
  cz?: number;
  m_info?: BaseActivityInfo;

  constructor(data?: ActRow) {
    if (!data) return;
    this.m_act_id = Number(data.a || 0);
    this.m_act_type = data.b || 0;
    this.m_start_time = data.c || 0;
    this.m_end_time = data.d || 0;
    this.m_state = data.e || 0;
    this.m_get_start_time = data.f || 0;
    this.m_get_end_time = data.g || 0;
    this.m_index_end_time = data.t || 0;
    this.m_isBuy = data.j || 0;
    this.act_item_id = data.i || 0;
    const state = data.h ?? {};
    if (charged.has(this.m_act_id)) this.cz = state.a || 0;
    else {
      this.m_show_icon = state.a || 0;
      this.m_light = state.b || 0;
      this.m_can_get = state.c || 0;
    }
    this.m_got_time = state.got_time || 0;
    if (hidden.has(this.m_act_id)) this.m_is_show = data.k || 0;
    this.m_info = BaseActivityList.GetInfo(this.m_act_id);
  }

  getIcon(): string {
    return this.m_info?.act_no.split(',')[0] || 'act_101';
  }

  getBanner(): string {
    return this.m_info?.act_no.split(',')[1] || 'act_b_121';
  }
}
