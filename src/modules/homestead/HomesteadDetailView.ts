import { messageWith } from '#data/messageWith';
import { GlobalData } from '#core/GlobalData';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { HomesteadType as Type } from '#data/HomesteadType';
import { LangType } from '#data/LangType';
import { BaseHomesteadStructureList } from '#data/tables';
import * as words from '#data/words';
import { Label } from '#engine/Label';
import { parseMarkup } from '#engine/markup';
import type { Parts } from '#engine/parts';
import type { HomesteadDetailShortSkin, HomesteadDetailSkin } from './BuildingSkins';
import { readMap } from './costs';
import { BuildingLife } from './BuildingLife';
import { HomesteadData, storeOf } from './HomesteadData';
import type { HomesteadMainView } from './HomesteadMainView';
import { HomesteadWindow } from './HomesteadWindow';
import { drawStore, groupOf, iconOf, pictureOf } from './looks';
import type { Building } from './replies';
import { yieldOf } from './yields';

const lit = (value: string, size = 24): string =>
  `<font color=0xf2804e size=${size} strokecolor=0x46281a stroke=2 bold=true>${value}</font>`;

/** What buildings yield is called, by the thousands of their kinds. */
const outputs: Record<number, number> = {
  2: words.wheatOutput364014,
  3: words.crystalOreOutput364017,
  4: words.goldOreOutput364020,
  5: words.diamondOreOutput364062,
};

/** What the academy's skills do for heroes. All but speed are shares. */
const stats: readonly [name: number, skill: Type, isFlat?: true][] = [
  [words.health364008, Type.SciHp],
  [words.attack364007, Type.SciAtt],
  [words.speed364009, Type.SciSpeed, true],
  [words.pvpDodge364171, Type.SciPVPDodge],
  [words.pvpHealth364011, Type.SciPVPHp],
  [words.pvpAttack364010, Type.SciPVPAtt],
  [words.pvpSpeed364012, Type.SciPVPSpeed, true],
  [words.pvpAccuracy364170, Type.SciPVPHit],
];
const ROW = 54;

export interface HomesteadDetailView extends Omit<Parts<typeof HomesteadDetailShortSkin>, 'resImg' | 'outputGp'> {
  resImg?: Parts<typeof HomesteadDetailShortSkin>['resImg'];
  statGp?: Parts<typeof HomesteadDetailSkin>['statGp'];
}

/** What one building yields and holds, or what the tree's academy does for the heroes. */
export class HomesteadDetailView extends HomesteadWindow {
  protected readonly skinFile: string;
  protected override readonly isBig = true;

  constructor(
    main: HomesteadMainView,
    private readonly record: Building,
  ) {
    super(main._controller, main);
    this.skinFile = record.b === Type.TreeGod ? 'HomesteadDetailSkin' : 'HomesteadDetailShortSkin';
    this.initUI();
    this.addToParent();
    this.open();
  }

  override initUI(): void {
    super.initUI();
    const { record } = this;
    const { b: kind, c: level } = record;
    const building = BaseHomesteadStructureList.getInfo(kind);
    this.titleTxt.text = `${BaseMessagesList.getMessage(building?.structure_name ?? 0)} Lv.${level}`;
    this.descTxt.text = BaseMessagesList.getMessage(building?.structure_desc ?? 0);
    this.pictureImg.source = pictureOf(record);
    drawStore([this.storeImg, this.storeImg2, this.storeImg3], record);
    const life = new BuildingLife();
    life.show(record);
    this.pictureGp.addChildAt(life, 1);
    this.cleanup.add(() => life.clear());
    if (this.resImg) this.resImg.source = iconOf(kind);
    if (kind === Type.TreeGod) this.setMainData();
    else this.showYield();
    this.whenReady(this.okBtn, () => this.leave());
  }

  private showYield(): void {
    const { b: kind, c: level } = this.record;
    const store = storeOf(this.record);
    if (!store) return;
    const output = BaseMessagesList.getMessage(outputs[groupOf(kind)] ?? 0);
    this.outputTxt.runs = parseMarkup(`${output}\n${lit(yieldOf(kind, level))}`);
    const capacity = BaseMessagesList.getMessage(words.capacity364094);
    this.capacityTxt.runs = parseMarkup(`${capacity}\n${lit(String(store.b))}`);
  }

  private setMainData(): void {
    const isChinese = [LangType.ChineseSimplified, LangType.ChineseTraditional].includes(GlobalData.LANGUAGE);
    stats.forEach(([name, skill, isFlat], at) => {
      const learned = HomesteadData.SCIENCEDATA.find(({ b }) => b === skill);
      const effects = readMap(learned && HomesteadData.getStruct(skill, learned.c)?.structure_effect);
      const value = Object.values(effects).at(-1);
      const bonus = value === undefined ? '' : isFlat ? `+${value.toFixed(1)}` : `+${(100 * value).toFixed(1)}%`;
      const opens = BaseHomesteadStructureList.getInfo(skill)?.homestead_level;
      const needed = messageWith(words.needsAcademyLv306101, opens);
      const row = Object.assign(new Label(), {
        ...{ x: 0, y: 9 + at * ROW, width: 400, size: isChinese ? 22 : 18, weight: 700, outline: 2 },
        ...(bonus ? { color: '#ffffff', outlineColor: '#643e2d' } : { color: '#b2b2b2', outlineColor: '#46281a' }),
      });
      row.runs = parseMarkup(`${BaseMessagesList.getMessage(name)} :  ${bonus ? lit(bonus, 22) : needed}`);
      this.statGp?.addChild(row);
    });
  }

  override leaveAtOnce(): void {
    if (!this.parent) return;
    this.removeFromParent();
    this.close();
    this.destroy();
  }
}
