import { effects } from '#core/effects';
import { App } from '#core/App';
import { Component } from '#engine/Component';
import type { Parts } from '#engine/parts';
import { Tween } from '#engine/Tween';
import { BaseActivityScratchGridList } from '#data/tables';
import { Lights } from '#ui/cells/Lights';
import type { CanyonPointSkin } from './CanyonSkins';
import { extraPrize } from './extras';

const [ABOVE, RIGHT, BELOW, LEFT] = [0, 1, 2, 3] as const;
const sideOf = (point: number): 0 | 1 | 2 | 3 => (point < 6 ? BELOW : point < 11 ? RIGHT : point < 17 ? ABOVE : LEFT);
const FLAGS = new Set([6, 12, 18]);
const BUSHES = new Set([2, 5, 7, 9, 13, 17]);
const POP_UP = 20;

export interface CanyonPointItem extends Parts<typeof CanyonPointSkin> {}

/** A point of the board, and the prize that waits there. */
export class CanyonPointItem extends Component {
  /** Where the marker, its arrow and its count stand: above, right, below, left. */
  static readonly POSIITION = [
    [10, -40],
    [56, 7],
    [10, 52],
    [-53, 7],
  ] as const;
  static readonly RPOSIITION = [
    [0, 0, 0],
    [49, 3, 90],
    [45, 47, 180],
    [15, 47, 270],
  ] as const;
  static readonly TPOSIITION = [
    [-5, 21],
    [-1, 23],
    [-4, 25],
    [8, 25],
  ] as const;
  private static readonly CELLS = [
    [1, 0],
    [7, 4.8],
    [2.5, 5],
    [15, 4],
  ] as const;
  private readonly lights = new Lights(this);
  private readonly score: number;

  constructor(readonly num: number) {
    super('CanyonPointSkin');
    this.takesTouch = false;
    const side = sideOf(num);
    const place = ([x, y]: readonly number[]) => ({ x, y });
    Object.assign(this.goodsBg, place(CanyonPointItem.POSIITION[side]));
    Object.assign(this.img, place(CanyonPointItem.RPOSIITION[side]), { rotation: CanyonPointItem.RPOSIITION[side][2] });
    Object.assign(this.numTxt, place(CanyonPointItem.TPOSIITION[side]));
    Object.assign(this.goodsB, place(CanyonPointItem.CELLS[side]));
    this.bgImg.source = `canyon_atlas_json.canyon_ grid${FLAGS.has(num) ? 1 : BUSHES.has(num) ? 2 : 3}`;
    this.score = BaseActivityScratchGridList.getInfo(num)?.grid_score ?? 0;
    this.scoreTxt.text = String(this.score);
    this.scoreTxt.visible = this.score > 0;
  }

  showPrize(extra: number): void {
    const prizes = extraPrize(extra);
    this.goodsBg.visible = true;
    this.goodsB.each = (cell) => cell.showHideNumTxt(false);
    this.goodsB.rewards = prizes;
    this.numTxt.text = prizes[0] ? App.MathUtils.numberStr(prizes[0].num) : '';
  }
  /** The walker has stopped here. */
  land(): void {
    this.lights.show(effects.canyonPointFrame, 32, 31, 0.72);
    if (!this.score) return;
    Object.assign(this.scoreG, { visible: true, y: POP_UP });
    this.addTxt.text = String(this.score);
    App.EffectUtils.startScoreEffect(this.scoreG, 300);
  }
  clear(): void {
    this.goodsBg.visible = this.scoreG.visible = false;
    this.goodsB.rewards = [];
    this.lights.clear();
  }
  dispose(): void {
    this.clear();
    Tween.removeAll(this.scoreG);
  }
}
