import { ActType } from '#data/ActType';
import { App } from '#core/App';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { isMiniGameReview } from '#data/giftOffers';
import { PrizeParser, type RewardMap } from '#data/PrizeParser';
import * as words from '#data/words';
import type { Parts } from '#engine/parts';
import { defineWindow } from '#modules/activity/api';
import { PopUp } from '#ui/PopUp';
import type { HeroComposeAwardSkin } from './FusionSkins';

const COLUMNS = 4;
const [PITCH, CELL] = [122, 108];

/** A gift pack waits for those who have got a hero of five stars. Whoever declines is asked again the next time. */
export function offerFiveStarGift(): void {
  const acts = App.ActData;
  const gift =
    acts.m5StarGiftOpen === 1
      ? ActType.GiftPack5Hero
      : acts.m60daysFiveGiftOpen === 1
        ? ActType.GiftPack60DFiveHero
        : 0;
  if (!gift || isMiniGameReview()) return;
  const [question = '', go, cancel] = [words.aStarHeroA100013, words.go20183, words.cancel20021].map((id) =>
    BaseMessagesList.getMessage(id),
  );
  const accept = (): void => {
    acts.m5StarGiftOpen = acts.m60daysFiveGiftOpen = 0;
    App.ControllerManager.open('WonderfulActController', [11, gift]);
  };
  App.AlertManger.showWin('', question, false, accept, null, acts, true, go, cancel);
}

export interface HeroComposeAwardView extends Parts<typeof HeroComposeAwardSkin> {}

/** What came with the new hero. */
export class HeroComposeAwardView extends PopUp {
  protected readonly skinFile = 'HeroComposeAwardSkin';

  override initUI(): void {
    super.initUI();
    this.whenReady(this.okBtn, () => this.leave());
  }

  override open(rewards: RewardMap): void {
    super.open();
    const { prizeScr } = this;
    prizeScr.toStart();
    const prizes = PrizeParser.parse(rewards);
    const [width, lines] = [Math.min(COLUMNS, prizes.length), Math.ceil(prizes.length / COLUMNS)];
    const x = (prizeScr.width - PITCH * width + PITCH - CELL) / 2;
    const y = Math.max(12, (prizeScr.height - PITCH * lines + PITCH - CELL) / 2);
    Object.assign(this.rewardC, { x, y, rewards: prizes });
  }

  protected override leaveAtOnce(): void {
    super.leaveAtOnce();
    offerFiveStarGift();
  }
}
defineWindow('HeroComposeAwardView', HeroComposeAwardView);
