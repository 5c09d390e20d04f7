import { App } from '#core/App';
import { defineClass, peerOf } from '#core/classes';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { PrizeParser } from '#data/PrizeParser';
import type { PrizeVo } from '#data/PrizeVo';
import { BaseGameCheckpointList } from '#data/tables';
import * as words from '#data/words';
import type { Parts } from '#engine/parts';
import { PopUp } from '#ui/PopUp';
import type { CommonPrizeBoxSkin } from './RewardSkins';

export interface CommonPrizeBoxView extends Parts<typeof CommonPrizeBoxSkin> {}

/** The puzzles whose keys open the chest, by the stages that open them. */
const puzzles = [
  { checkpoint: 2, stage: '1-10' },
  { checkpoint: 3, stage: '2-5' },
  { checkpoint: 4, stage: '2-10' },
] as const;
const MOST = 4;

/** The campaign's chest: what is in it, and where its keys are. */
export class CommonPrizeBoxView extends PopUp {
  protected readonly skinFile = 'CommonPrizeBoxSkin';
  override initUI(): void {
    super.initUI();
    this.rows.forEach(({ title, button }, at) => {
      const { stage, checkpoint } = puzzles[at] as (typeof puzzles)[number];
      title.text = `${stage}${BaseMessagesList.getMessage(words.pinPuzzle23370)}`;
      this.whenReady(button, () => this.play(checkpoint), 500);
    });
  }

  private get rows() {
    return [
      { title: this.goupTitleTxt1, done: this.compImg1, button: this.goBtn1 },
      { title: this.goupTitleTxt2, done: this.compImg2, button: this.goBtn2 },
      { title: this.goupTitleTxt3, done: this.compImg3, button: this.goBtn3 },
    ];
  }

  private isOpen(checkpoint: number): boolean {
    const scene = BaseGameCheckpointList.getInfo2(checkpoint)?.scene_id;
    return scene !== undefined && (peerOf('ZhanYiUtils').pass_scene_id ?? 0) >= scene;
  }

  override open([prizes]: [PrizeVo[] | string]): void {
    super.open();
    this.titleTxt.msg = words.pinPuzzleChest190529;
    this.rows.forEach(({ done, button }, at) => {
      const { checkpoint } = puzzles[at] as (typeof puzzles)[number];
      const isDone = App.BagData.getGameState(checkpoint) === 1;
      done.visible = isDone;
      button.msg = words.get20211;
      button.enabled = !isDone && this.isOpen(checkpoint);
    });
    const list = Array.isArray(prizes) ? prizes : PrizeParser.parse(prizes);
    this.prizeC.rewards = list.length <= MOST ? list : [];
  }
  /** A tap that was meant for what lay there before must not close it. */
  protected override grow(done: () => void): void {
    super.grow(() => this.later(200, done));
  }

  private play(checkpoint: number): void {
    if (this.isOpen(checkpoint)) this.leave(() => App.ControllerManager.open('HeroGameController', [checkpoint, true]));
  }
}
defineClass('CommonPrizeBoxView', CommonPrizeBoxView);
