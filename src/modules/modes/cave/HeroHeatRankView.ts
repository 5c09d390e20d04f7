import { ButtonGroup } from '#core/ButtonGroup';
import { defineClass } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import { BaseDungeonCheckpointList } from '#data/tables';
import * as words from '#data/words';
import type { Parts } from '#engine/parts';
import { TouchEvent } from '#engine/touch';
import { fillList } from '#ui/kit/fillList';
import { PopUp } from '#ui/PopUp';
import { showHelp } from '#ui/tips/showHelp';
import { ButtonHeroHeatSwitch, nameOfCave } from './ButtonHeroHeatSwitch';
import { HeroHeatRankItem } from './HeroHeatRankItem';
import type { MokuController } from './MokuController';
import { MokuUtil } from './MokuUtil';
import type { HeatReply } from './replies';
import type { HeroHeatRankSkin } from './TeamSkins';

const FEWEST = 5;
/** How far apart the list of caves begins for each cave. */
const STEP = 253;

/** Of how many caves the player may read: some more than they have seen. */
export function cavesToRead(current: number, all: number): number {
  if (!current) return FEWEST;
  return current + 2 < all ? Math.max(current + 2, FEWEST) : all;
}

export interface HeroHeatRankView extends Parts<typeof HeroHeatRankSkin> {}

/** The heroes who are liked best in each cave. */
export class HeroHeatRankView extends PopUp<MokuController> {
  protected readonly skinFile = 'HeroHeatRankSkin';

  override initUI(): void {
    super.initUI();
    this.whenReady(this.levelC, () => this.showCaves(!this.levelPanel.visible));
    this.whenReady(this.levelBg, () => this.showCaves(false));
    this.helpBtn.addEventListener(TouchEvent.END, () => showHelp(words.seeWhichHeroesThe25100));
  }

  override open(): void {
    super.open();
    const { curMap } = MokuUtil;
    this.levelPanel.visible = false;
    this.emptyAtClose(this.list);
    for (let cave = 1; cave <= cavesToRead(curMap, BaseDungeonCheckpointList.num); cave += 1)
      this.levelG.addChild(new ButtonHeroHeatSwitch(cave));
    const caves = new ButtonGroup(this.levelG, Math.max(0, curMap - 1));
    this.whileOpen.add(() => {
      caves.dispose();
      this.levelG.removeChildren();
    });
    caves.onChoice(() => {
      this.showCaves(false);
      this.ask(caves.selectIndex + 1);
    });
    fillList(this.list, HeroHeatRankItem, []);
    this.ask(curMap);
  }

  /** What is known is there at once. */
  private ask(cave: number): void {
    const known = GlobalData.mokuHeroHeatRankCacheData[cave] as HeatReply | undefined;
    if (known) this.showView(known, cave, true);
    this.proxy.req16227(cave);
    this.levelTxt.text = nameOfCave(Math.max(1, cave));
  }

  private showCaves(isShown: boolean): void {
    this.levelPanel.visible = isShown;
    if (!isShown) return;
    this.levelSco.stop();
    this.levelG.scrollY = Math.min(this.levelSco.maxY, STEP * Math.max(0, MokuUtil.curMap - 1));
  }

  showView(ranks: HeatReply, cave: number, isKnown = false): void {
    const known = GlobalData.mokuHeroHeatRankCacheData;
    if (!this.isShow() || (!isKnown && this.objDiff(ranks, known[cave]))) return;
    known[cave] = ranks;
    this.listSco.toStart();
    fillList(
      this.list,
      HeroHeatRankItem,
      ranks.lst.map(({ a: hot, b: roleId }, at) => ({ rank: at + 1, hot, roleId })),
    );
  }
}
defineClass('HeroHeatRankView', HeroHeatRankView);
