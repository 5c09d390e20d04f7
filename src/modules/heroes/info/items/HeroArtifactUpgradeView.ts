import { effects } from '#core/effects';
import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { inFlight } from '#core/inFlight';
import { ObjectPool } from '#core/ObjectPool';
import { ProgressBarEffectCommon } from '#core/ProgressBarCommon';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { EventConst } from '#data/EventConst';
import { GameEvent } from '#data/GameEvent';
import { ResType } from '#data/enums';
import { PrizeParser } from '#data/PrizeParser';
import type { Reward } from '#data/PrizeParser';
import { BaseArtifactList } from '#data/tables';
import { byWorth } from '#data/PrizeVo';
import { ViewConst } from '#data/ViewConst';
import * as words from '#data/words';
import type { Event } from '#engine/events';
import type { Group } from '#engine/Group';
import type { Label } from '#engine/Label';
import type { Parts } from '#engine/parts';
import type { HeroInfoVo } from '#modules/heroes/api';
import { ProtocolType } from '#net/ProtocolType';
import { say } from '#ui/alerts/say';
import type { PrizeCell } from '#ui/cells/PrizeCell';
import { HeroWindow } from './HeroWindow';
import { Materials } from './Materials';
import { cellAt, prizeOf } from './heroPrize';
import type { HeroArtifactUpgradeSkin } from './UpgradeSkins';

/** An artifact of the bag: its id, how many are left there and how many are to be fed. */
export type Material = [id: number, left: number, chosen: number];

export interface HeroArtifactUpgradeView extends Parts<typeof HeroArtifactUpgradeSkin> {}
/** Feeds a worn artifact with others until it becomes a better one. */
export class HeroArtifactUpgradeView extends HeroWindow {
  protected readonly skinFile = 'HeroArtifactUpgradeSkin';
  private info: HeroInfoVo | null = null;
  private readonly materials = new Materials();
  private required = 0;
  private now: PrizeCell | null = null;
  private next: PrizeCell | null = null;
  private cells: PrizeCell[] = [];
  private bar: ProgressBarEffectCommon | null = null;

  /** What is being fed stays as it is until the answer. */
  private get isAsking(): boolean {
    return inFlight.has(ProtocolType.ARTIFACT_UPGRADE_UP);
  }
  private get feeding(): PrizeCell[] {
    return this.placeC.children as unknown as PrizeCell[];
  }

  override initUI(): void {
    super.initUI();
    for (const place of this.feeding) place.cancelShowTip();
    this.whenReady(this.upgradeBtn, this.upgrade, 0);
    this.whenReady(this.cellList, ({ target }) => this.choose(cellAt(target, this.cells)));
    this.whenReady(this.placeC, ({ target }) => this.empty(cellAt(target, this.feeding)), 0);
  }

  override open([info]: [HeroInfoVo]): void {
    super.open();
    this.clear();
    this.info = info;
    this.bar = this.barC.addChild(new ProgressBarEffectCommon(470, 28, 'HeroArtExpBarSkin'));
    this.show(info.item_id);
    this.whileOpen.event(EventConst.HERO_ARTIFACTTIPS_PUTIN, this.onChosen);
    this.whileOpen.event(GameEvent.BAG_DATA_UPDATE, this.onBag);
    this.scrollUp();
    this.draw();
  }

  private scrollUp(): void {
    this.scr.toStart();
  }

  private show(artifact: number): void {
    const row = BaseArtifactList.getInfo(artifact);
    this.required = row?.spend_artifact_exp ?? 0;
    this.now = this.place(this.now, this.nowC, this.nowTxt, artifact);
    this.next = this.place(this.next, this.nextC, this.nextTxt, row?.next_artifact_id ?? 0);
  }

  private place(old: PrizeCell | null, home: Group, label: Label, artifact: number): PrizeCell | null {
    ObjectPool.giveBack(old);
    label.text = artifact ? BaseArtifactList.ParseEffect(artifact)[0] : '';
    if (!artifact) return null;
    const cell = ObjectPool.pop<PrizeCell>('PrizeCell');
    cell.tapShowTip = true;
    cell.initView();
    cell.vo = prizeOf(ResType.Artifact, artifact);
    cell.showHideNumTxt(false);
    return home.addChild(cell);
  }

  private draw(): void {
    const { materials, required } = this;
    const held = Object.values(App.BagData.artifacts).map(([id, num]) => prizeOf(ResType.Artifact, id, num));
    held.sort(byWorth);
    while (this.cells.length > held.length) ObjectPool.giveBack(this.cells.pop());
    held.forEach((thing, at) => {
      const cell = (this.cells[at] ??= this.addCell());
      thing.num -= materials.countOf(thing.id);
      // A step of the count changes nothing but numbers.
      if (cell.vo?.id === thing.id) {
        cell.vo.num = thing.num;
        cell.setNumText(thing.num);
      } else cell.vo = thing;
    });
    this.nothing.visible = !held.length;
    this.feeding.forEach((place, at) => {
      const [id, count] = materials.places[at] ?? [0, 0];
      if (place.vo?.id !== id) place.vo = id ? prizeOf(ResType.Artifact, id, count) : null;
      if (id) place.setNumText(count);
    });
    this.bar?.setProgress(materials.exp, required, '', 2, effects.artifactBarEnd, 235, 14);
  }
  private addCell(): PrizeCell {
    const cell = ObjectPool.pop<PrizeCell>('PrizeCell', false);
    cell.tapShowTip = false;
    cell.initView();
    return this.cellList.addChild(cell);
  }

  private choose(cell: PrizeCell | undefined): void {
    if (!cell?.vo) return;
    const { id, num } = cell.vo;
    const material: Material = [id, num, this.materials.countOf(id)];
    App.ViewManager.open(ViewConst.HeroArtifactTipsView, [material, ResType.Artifact]);
  }
  private onChosen({ data }: Event): void {
    const [[id], count] = data as [Material, number];
    if (this.isAsking) return;
    this.materials.put(id, count);
    this.draw();
  }
  private empty(place: PrizeCell | undefined): void {
    if (!place?.vo || this.isAsking) return;
    this.materials.put(place.vo.id, 0);
    this.draw();
  }
  private onBag(): void {
    if (this.isAsking || !this.info) return;
    this.materials.keepWithin((id) => App.BagData.getArtifactsNum(id));
    this.draw();
  }

  private upgrade(): void {
    const { info, materials, heroProxy: proxy } = this;
    if (!info || !proxy || this.isAsking || !materials.exp) return;
    if (materials.exp < this.required) {
      say(words.notEnoughExpYet100113);
      return;
    }
    if (!(info.urid > 0)) return;
    proxy.req15203(info.urid, String(materials), () => this.onBag());
  }

  /** The server has made the artifact a better one. */
  updateUpgradeInfo(artifact: number, prizes: unknown): void {
    const gains = [prizeOf(ResType.Artifact, artifact), ...PrizeParser.parse(prizes as Reward)];
    const { info } = this;
    if (info) {
      this.materials.clear();
      info.item_id = artifact;
      if (BaseArtifactList.getInfo(artifact)?.next_artifact_id) {
        this.show(artifact);
        this.scrollUp();
        this.draw();
      } else {
        this.leaveAtOnce();
        App.ViewManager.close(ViewConst.HeroInfoItemSelectView);
      }
      App.ViewManager.close(ViewConst.HeroArtifactTipsView);
    }
    App.ViewManager.open(ViewConst.CommonPrizeView, [gains, BaseMessagesList.getMessage(words.artifactUpgraded20132)]);
  }

  private clear(): void {
    this.materials.clear();
    this.now = ObjectPool.giveBack(this.now);
    this.next = ObjectPool.giveBack(this.next);
    for (const cell of this.cells) ObjectPool.giveBack(cell);
    this.cells = [];
    for (const place of this.feeding) place.vo = null;
    this.bar?.dispose();
    this.bar = null;
  }
  override close(): void {
    super.close();
    this.clear();
    this.info = null;
    App.ViewManager.close(ViewConst.HeroArtifactTipsView);
  }
}
defineClass('HeroArtifactUpgradeView', HeroArtifactUpgradeView);
