import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { amountColor } from '#data/ColorType';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { isProducing, isSkill, HomesteadType as Type } from '#data/HomesteadType';
import type { PrizeVo } from '#data/PrizeVo';
import { BaseHomesteadStructureList } from '#data/tables';
import * as words from '#data/words';
import type { Label } from '#engine/Label';
import type { Parts } from '#engine/parts';
import type { Picture } from '#engine/Picture';
import { HomeGuideUtil } from '#data/lessons';
import { ProtocolType } from '#net/ProtocolType';
import { say } from '#ui/alerts/say';
import type { HomesteadLevelUpSkin } from './BuildingSkins';
import { BuildingLife } from './BuildingLife';
import { CRYSTAL, FOOD, GOLD, costsOf, heldOf, limitOf, sayShortage } from './costs';
import type { HomesteadController } from './HomesteadController';
import { HomesteadData, storeOf } from './HomesteadData';
import { HomesteadWindow } from './HomesteadWindow';
import { drawStore, groupOf, pictureOf } from './looks';
import { nextStep, openedArea } from './nextSteps';
import type { Building } from './replies';
import { capacityOf, yieldOf } from './yields';

/** Quick taps count once. */
const QUICK = 1000;
/** What the resources look like, by the thousands of the kinds. */
const icons: Record<number, string> = { 2: 'prop_out7', 3: 'prop_out6', 4: 'prop_out5', 5: 'prop_out8' };
/** The building's picture; the war room looks out on the farthest wild area that is open. */
const whole = { x: 0, y: 0, width: 588, height: 228 };
const outlook = { x: -26, y: -190, width: 640, height: 568 };

export interface HomesteadLevelUpView extends Parts<typeof HomesteadLevelUpSkin> {}

/** The next level of a building: what it brings, and what it costs. */
export class HomesteadLevelUpView extends HomesteadWindow<HomesteadController> {
  protected readonly skinFile = 'HomesteadLevelUpSkin';
  private readonly life = new BuildingLife();
  private record: Building | null = null;
  private costs: PrizeVo[] = [];

  override initUI(): void {
    super.initUI();
    this.pictureGp.addChildAt(this.life, 1);
    for (const button of [this.upgradeBtn, this.upgradeBtn2]) this.whenReady(button, this.upgrade, QUICK);
  }

  override open(record: Building): void {
    super.open();
    this.setData(record);
    const text = BaseHomesteadStructureList.getInfo(record.b)?.structure_desc;
    this.descTxt.text = text ? BaseMessagesList.getMessage(text) : '';
    this.descGp.scrollY = 0;
    this.whileOpen.message(ProtocolType.HOMESTEAD_SHOW_DOWN, this.refresh);
  }
  /** It may have grown while the line was down: the price is that of the level that comes next. */
  private refresh(): void {
    const { record } = this;
    const now = HomesteadData.mainData?.lst.find(({ b }) => b === record?.b);
    if (now && now.c !== record?.c) this.setData(now);
  }

  /** Also after each upgrade, so that it goes on with the next level. */
  setData(record: Building): void {
    const { b: kind, c: level } = record;
    if (isSkill(kind) || !HomesteadData.getCstMaxLevel(kind)) return;
    if (kind === Type.TreeGod && App.GuideUtils.currGuideId === HomeGuideUtil.GUIDE7) App.GuideUtils.closeGuide();
    this.record = record;
    if (kind === Type.WarRoom)
      Object.assign(this.pictureImg, { ...outlook, source: `home_0${HomesteadData.CURWILDID}_jpg` });
    else Object.assign(this.pictureImg, { ...whole, source: pictureOf(record) });
    drawStore([this.storeImg, this.storeImg2, this.storeImg3], record);
    this.life.show(record);
    const isTop = level >= (HomesteadData.getCstMaxLevel(kind) ?? Infinity);
    const name = BaseMessagesList.getMessage(BaseHomesteadStructureList.getInfo(kind)?.structure_name ?? 0);
    const step = BaseMessagesList.getMessage(words.text364167);
    this.levelTxt.text = isTop ? `${name} Lv.${level}` : `${name} ${step}Lv.${level + 1}`;
    const showsOutput = !isTop && isProducing(kind);
    this.outputGp.visible = showsOutput;
    this.infoGp.visible = !showsOutput;
    this.infoTxt.text = isTop
      ? BaseMessagesList.getMessage(words.maxLevelReached364108)
      : showsOutput
        ? ''
        : nextStep(kind, level) || BaseMessagesList.getMessage(words.theTallerItGrows364087);
    if (showsOutput) this.showOutput(record);
    this.costs = isTop ? [] : costsOf(record);
    this.twoCostGp.visible = !isTop && kind !== Type.Science;
    this.threeCostGp.visible = !isTop && kind === Type.Science;
    this.showCosts();
  }

  private showOutput(record: Building): void {
    const { b: kind, c: level } = record;
    const { MathUtils } = App;
    this.resImg1.source = this.resImg2.source = `propicon_atlas_json.${icons[groupOf(kind)]}`;
    this.outputTxt.text = yieldOf(kind, level);
    this.nextOutputTxt.text = yieldOf(kind, level + 1);
    this.capacityTxt.text = MathUtils.numberStr(storeOf(record)?.b);
    this.nextCapacityTxt.text = MathUtils.numberStr(capacityOf(kind, level + 1));
  }

  /** What the player has too little of is red. */
  private showCosts(): void {
    const places: readonly [id: number, icon: Picture, text: Label][] = this.threeCostGp.visible
      ? [
          [GOLD, this.costImg1, this.costTxt1],
          [FOOD, this.costImg2, this.costTxt2],
          [CRYSTAL, this.costImg3, this.costTxt3],
        ]
      : [
          [GOLD, this.goldImg, this.goldTxt],
          [CRYSTAL, this.crystalImg, this.crystalTxt],
        ];
    for (const [id, icon, text] of places) {
      const cost = this.costs.find((one) => one.id === id);
      icon.source = cost?.res_no ?? '';
      text.text = App.MathUtils.numberStr(cost?.num);
      text.color = amountColor(heldOf(id) >= (cost?.num ?? 0));
    }
  }

  private upgrade(): void {
    const { record } = this;
    if (!record) return;
    if (sayShortage(this.costs)) return;
    if (record.b !== Type.TreeGod && record.c >= limitOf(record.b, HomesteadData.mainLevel))
      say(words.upgradeTheGuardianTree364173);
    else this.proxy.req16807(record.a);
  }

  /** The war room has grown: a new area of the wilds may be open. */
  showUnlockTips({ c: level }: Building): void {
    const area = openedArea(level);
    if (!area) say(words.upgradeComplete364168);
    else say(words.isNowOpen364172, BaseMessagesList.getMessage(words.wilds364078).replace('{rep1}', String(area)));
  }

  override close(): void {
    super.close();
    this.life.clear();
    this.costs = [];
  }
}
defineClass('HomesteadLevelUpView', HomesteadLevelUpView);
