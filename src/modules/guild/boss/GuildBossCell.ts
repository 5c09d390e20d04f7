import { App } from '#core/App';
import { countDown } from '#core/countDown';
import { GlobalData } from '#core/GlobalData';
import { wiggle } from '#core/wiggle';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { LangType } from '#data/LangType';
import { BaseGuildBossList } from '#data/tables';
import * as words from '#data/words';
import type { Parts } from '#engine/parts';
import { Tween } from '#engine/Tween';
import { BaseCell } from '#ui/cells/BaseCell';
import type { GuildBossCellSkin } from './GuildBossSkins';

export const [LOCKED, CURRENT, KILLED] = [0, 1, 2];

/** A chapter as its card shows it. */
export interface Chapter {
  level: number;
  status: number;
  /** The chapter that is fought. */
  check_id: number;
  reset_time: number;
  /** The player has taken their part of the treasure. */
  award: boolean;
}

const timeLeft = (left: number): string => (left > 0 ? App.DateUtils.getFormatBySecond(left, 1) : '');

export interface GuildBossCell extends Parts<typeof GuildBossCellSkin> {}

/** A chapter of the guild's bosses: locked, fought, or beaten with its chest. */
export class GuildBossCell extends BaseCell<Chapter> {
  private stop: (() => void) | null = null;

  constructor() {
    super('GuildBossCellSkin');
  }

  override get vo(): Chapter | null {
    return super.vo;
  }
  override set vo(chapter: Chapter | null) {
    this.record = chapter;
    this.rest();
    this.visible = chapter !== null;
    if (!chapter) return;
    const { level, status, check_id, reset_time, award } = chapter;
    const isKilled = status === KILLED;
    this.levelTxt.text = `${BaseMessagesList.getMessage(words.stage21223)} ${level}`;
    this.closeImg.visible = status === LOCKED;
    this.openImg.visible = this.headImg.visible = status !== LOCKED;
    this.headImg.source = `guildbossicon_atlas_json.boss_${BaseGuildBossList.getInfo(level)?.boss_on ?? 1}`;
    this.headImg.alpha = isKilled ? 0.8 : 1;
    this.fightBtn.visible = status === CURRENT;
    this.killImg.visible = isKilled;
    this.killImg.source = LangType.getLangSuffix('guildboss_json.gonghui_BossDiei', GlobalData.LANGUAGE);
    this.boxBtn.visible = isKilled && !award;
    this.boxOpenBtn.visible = isKilled && award;
    if (this.boxBtn.visible) wiggle(this.boxBtn);
    if (level === check_id) this.stop = countDown(this.timeTxt, reset_time, { show: timeLeft });
  }

  private rest(): void {
    this.stop?.();
    this.stop = null;
    this.timeTxt.text = '';
    Tween.removeAll(this.boxBtn);
    this.boxBtn.rotation = 0;
  }

  override dispose(): void {
    this.rest();
    this.record = null;
    Tween.removeAll(this);
    super.dispose();
  }
}
