import { effects } from '#core/effects';
import { App } from '#core/App';
import type { ButtonGroup } from '#core/ButtonGroup';
import { defineClass, peerOf } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import { UIEffect } from '#core/UIEffect';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { FunctionType } from '#data/FunctionType';
import { GameEvent } from '#data/GameEvent';
import { BaseItemList } from '#data/tables';
import { ViewConst } from '#data/ViewConst';
import * as words from '#data/words';
import type { Event } from '#engine/events';
import type { ItemTap } from '#engine/List';
import type { Parts } from '#engine/parts';
import { JSUtil } from '#platform/JSUtil';
import { ThinkingEvent } from '#platform/ThinkingEvent';
import { makeTabs } from '#ui/makeTabs';
import { ScreenView } from '#ui/ScreenView';
import { say } from '#ui/alerts/say';
import { fillList } from '#ui/kit/fillList';
import { showHelp } from '#ui/tips/showHelp';
import type { EquipmentControl } from './EquipmentControl';
import type { EquipmentSkin } from './EquipmentSkins';
import { ForgeItem, type Forged, gearOf, held, possible, recipeOf } from './ForgeItem';

/** The kinds of equipment, by the slots that they fill. */
const labels = [words.weapon20001, words.chestplate190244, words.boots20003, words.helmet190232];
const reported = { some: 5, many: 10 };

export interface EquipmentView extends Parts<typeof EquipmentSkin> {}

/** Makes better equipment of what is left over. */
export class EquipmentView extends ScreenView<EquipmentControl> {
  static override readonly art = ['EquipmentSkin'];
  protected readonly skinFile = 'EquipmentSkin';
  override hidesTown = true;
  protected override readonly topBar = true;
  private kinds!: ButtonGroup;
  private current: Forged | null = null;
  private light: UIEffect | null = null;

  override initUI(): void {
    super.initUI();
    this.heBtn.msg = words.combine20201;
    this.needC.each = this.showC.each = (cell) => cell.showHideNumTxt(false);
    this.kinds = makeTabs(this.typeGroup, labels, (at) => this.showItem(at + 1));
    this.numBox.initComponent(false, false);
    this.numBox.addEventListener(GameEvent.NUMBERBOX_CHANGE, () => this.numGroupHandler(this.numBox.getValue()));
    this.cellList1.addEventListener('itemTap', ({ data }: Event<ItemTap<Forged>>) => data && this.choose(data.item));
    this.onTap(this.heBtn, this.onHeChengHandle);
    this.onTap(this.helpBtn, () => showHelp(words.chooseWhatYoudLike25012));
    this.cleanup.event(GameEvent.BAG_RESHINT_UPDATE, this.redHintUpdate);
    this.cleanup.add(() => this.kinds.dispose());
  }

  override open(): void {
    super.open();
    this.showItem(1);
    this.redHintUpdate();
    this.slideHalves(true, this.halves);
  }
  private get halves() {
    return [[this.operGroup, 130] as const, [this.listGroup, 0] as const];
  }

  private get items(): Forged[] {
    return (this.cellList1.collection?.source ?? []) as Forged[];
  }

  showItem(kind: number): void {
    const rows = BaseItemList.getInfosByType(kind).filter((item) => item.is_compose);
    fillList(
      this.cellList1,
      ForgeItem,
      rows.map((item): Forged => ({ recipe: recipeOf(item), isChosen: false })),
    );
    this.cellList1.scrollY = 0;
    this.chooseFirst();
  }
  /** The first thing that there is enough for. */
  private chooseFirst(): void {
    const { items } = this;
    const first = items.find(({ recipe }) => possible(recipe) > 0) ?? items[0];
    if (first) this.select(first);
  }
  private choose(item: Forged): void {
    this.select(item);
  }
  private select(chosen: Forged): void {
    this.current = chosen;
    for (const item of this.items) item.isChosen = item === chosen;
    this.cellList1.collection?.refresh();
    this.showSelect();
  }

  showSelect(): void {
    const { current } = this;
    if (!current) return;
    const { item, needed, pieces, gold } = current.recipe;
    this.needC.rewards = [gearOf(needed)];
    this.showC.rewards = [gearOf(item.item_id)];
    const most = possible(current.recipe);
    this.numBox.setOption(0, most);
    this.numBox.setValue(most);
    this.numGroupHandler(most);
    this.hasLb.text = `${held(needed)}/${pieces}`;
    this.heBtn.skinState = most > 0 ? '' : 'disabled'; // a tap still says what is missing
    this.shine(most > 0 && gold * most <= GlobalData.selfRoleVo.gold);
  }
  private shine(isReady: boolean): void {
    this.light?.dispose();
    this.light = isReady ? new UIEffect(effects.buttonFrame, -1) : null;
    if (!this.light) return;
    this.light.scaleY = 0.95;
    this.lightC.addChild(this.light);
  }

  numGroupHandler(count: number): void {
    if (!this.current) return;
    const { pieces, gold } = this.current.recipe;
    this.hasLb0.text = String(count);
    this.hasLb.text = `${count * pieces}/${pieces}`;
    this.numMonLb.text = App.MathUtils.numberStr(gold * count);
  }

  onHeChengHandle(): void {
    const count = this.numBox.getValue();
    const { recipe } = this.current ?? {};
    if (!recipe || !count) say(words.youNeedMorePieces190123);
    else if (recipe.gold * count > GlobalData.selfRoleVo.gold) say(words.notEnoughGold21074);
    else if (this.proxy.reqCompose(recipe.item.item_id, count)) {
      JSUtil.hideBottomUIMenu();
      this.report(count);
    }
  }
  private report(count: number): void {
    const total = (Number(GlobalData.equip_compose_icount) || 0) + count;
    const event =
      total >= reported.many ? 'event_equip_compose10' : total >= reported.some ? 'event_equip_compose5' : '';
    GlobalData.equip_compose_icount = total >= reported.many ? 0 : total;
    if (!event) return;
    JSUtil.adjustEvent5603(event);
    JSUtil.adjustEvent20038(event);
  }

  update({ tiid, tnum }: { tiid: number; tnum: number }): void {
    App.SoundManager.playEffect('common_6_mp3');
    this.redHintUpdate();
    const ids = { equip_id: this.current?.recipe.needed, equip_to_id: tiid };
    JSUtil.thinking_track(ThinkingEvent.equip_levelup, JSON.stringify(ids));
    // What was made stays in its light.
    const show = (): void => {
      this.chooseFirst();
      const title = BaseMessagesList.getMessage(words.yourRewards21063);
      App.ViewManager.open(ViewConst.CommonPrizeView, [[gearOf(Number(tiid), Number(tnum))], title]);
    };
    this.effpos0.addChild(new UIEffect(effects.emberBurst, 1, show));
  }

  redHintUpdate(): void {
    const due = labels.map((_, at) => App.BagData.checkEquipCompose(at + 1));
    due.forEach((isDue, at) => this.kinds.showDian(at, isDue));
    this.cellList1.collection?.refresh();
    // The bag may have changed without an answer to us, as when the line broke.
    if (this.current && possible(this.current.recipe) !== this.numBox.maxValue) this.showSelect();
    if (due.includes(true)) return;
    App.FunctionData.seen(FunctionType.WEAPON);
  }

  protected override leave(): void {
    this.slideHalves(false, this.halves, () => {
      super.leave();
      peerOf('MissionUtil').reOpenMissionView?.();
    });
  }

  override destroy(): void {
    if (this.isInit()) {
      this.light?.dispose();
      this.disposeGroupChildren(this.effpos0);
      this.cellList1.collection = null;
    }
    super.destroy();
  }
}
defineClass('EquipmentView', EquipmentView);
