import { messageWith } from '#data/messageWith';
import { App } from '#core/App';
import { ButtonGroup } from '#core/ButtonGroup';
import { peerOf } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import { inFlight } from '#core/inFlight';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { EventConst } from '#data/EventConst';
import { GameEvent } from '#data/GameEvent';
import type { PrizeVo } from '#data/PrizeVo';
import { SkinCons } from '#data/SkinCons';
import { ViewConst } from '#data/ViewConst';
import { ShopType } from '#data/enums';
import * as words from '#data/words';
import { Collection } from '#engine/Collection';
import type { Event } from '#engine/events';
import type { ItemTap } from '#engine/List';
import type { Node } from '#engine/Node';
import type { Parts } from '#engine/parts';
import { TouchEvent } from '#engine/touch';
import { ProtocolType } from '#net/ProtocolType';
import { ScreenView } from '#ui/ScreenView';
import { say } from '#ui/alerts/say';
import type { HerosCell } from '#ui/cells/HerosCell';
import { HerosCellItem } from '#ui/cells/HerosCellItem';
import { showHelp } from '#ui/tips/showHelp';
import { openLineups } from '#ui/openLineups';
import { whenAgreed } from '#ui/alerts/whenAgreed';
import { DismissalGuide } from './DismissalGuide';
import type { HeroDecomposeController } from './HeroDecomposeController';
import { PREVIEW, RELEASE } from './HeroDecomposeProxy';
import type { HeroDecomposeSkin } from './HeroDecomposeSkins';
import { HeroFlights } from './HeroFlights';
import { entryOf, lesserEntries } from './lesserEntries';
import { RingLights } from './RingLights';
import { RingPlaces, TotalNums } from './RingPlaces';

/** Heroes with as many stars are let go only after a question, and never put in by themselves when they have more. */
const PRECIOUS = 4;
const EFFECT = 500;
const HERE = 9;
const HALL = 'yxfj_bg_jpg';

export interface HeroDecomposeView extends Parts<typeof HeroDecomposeSkin> {}

/** The player puts up to ten heroes on a ring and lets them go for what they leave behind. */
export class HeroDecomposeView extends ScreenView<HeroDecomposeController> {
  static override readonly art = [HALL];
  protected readonly skinFile = SkinCons.HeroDecomposeSkin;
  override hidesTown = true;
  protected override readonly topBar = true;
  /** The heroes of the list, in its order. */
  showList: PrizeVo[] = [];
  /** The flash of a release is running. */
  isPlatEffect = false;
  private readonly ring = new RingPlaces();
  private readonly flights = new HeroFlights();
  private readonly guide = new DismissalGuide();
  private readonly lights = new RingLights(this);
  private stars!: ButtonGroup;

  /** A preview or a release isn't answered yet. */
  get waiting(): boolean {
    return inFlight.has(ProtocolType.HERO_DECOMPOSEROLE_UP);
  }
  get flyEffect(): boolean {
    return this.flights.isFlying;
  }
  private get cells(): HerosCell[] {
    return this.slotC.children as HerosCell[];
  }

  override initUI(): void {
    super.initUI();
    this.fit();
    this.cleanup.event(GameEvent.SCREEN_TOPOFFSET_CHANGE, this.fit);
    this.heroList.rowClass = HerosCellItem;
    for (const cell of this.cells) cell.initNull();
    this.stars = new ButtonGroup(this.starC, -1).onFilter(() => {
      this.updateHeroList();
      this.updateOperView();
    });
    this.cleanup.add(() => this.stars.dispose());
    this.wire();
  }

  /** The same content, drawn smaller where the screen is low. */
  private fit(): void {
    const scale = GlobalData.isPad ? GlobalData.PAD_SCALE : 1;
    const { contentC } = this;
    contentC.height = this.skin.height / scale;
    Object.assign(contentC, { scaleX: scale, scaleY: scale, x: (640 * (1 - scale)) / 2 });
  }

  private wire(): void {
    const { heroList } = this;
    heroList.addEventListener('itemTap', ({ data }: Event<ItemTap<PrizeVo>>) => data && this.tapHero(data.item));
    heroList.addEventListener(TouchEvent.BEGIN, ({ target }: TouchEvent) => {
      let row = target as Node | null;
      while (row && row.parent !== heroList) row = row.parent;
      if (row) this.playCellEffect(row);
    });
    this.cells.forEach((cell, at) => {
      this.onTap(cell, () => {
        const urid = this.ring.decomposeList[at + 1];
        if (urid && !this.isPlatEffect) this.operList(0, [urid]);
      });
    });
    this.onTap(this.putBtn, this.putLesser);
    this.onTap(this.previewBtn, this.preview);
    this.onTap(this.decomposeBtn, this.decompose);
    this.onTap(this.shopBtn, () => App.ControllerManager.open('CommonShopController', ShopType.Decommpose));
    this.onTap(this.helpBtn, () => showHelp(words.letGoOfUp25003));
    this.onTap(this.zhenrongBtn, openLineups);
  }

  override open(): void {
    super.open();
    const { whileOpen } = this;
    this.bgImg.source = HALL;
    whileOpen.event(GameEvent.HERO_DATA_UPDATE, this.heroesReplaced);
    whileOpen.event(GameEvent.HERO_SHOWDECOMPOSELIMIT_UPDATE, this.locksChanged);
    whileOpen.message(`${ProtocolType.HERO_DECOMPOSEROLE_DOWN}MSG_ERR`, this.refused);
    whileOpen.message(EventConst.PROP_FLY, () => App.PropImgFly.startFly(this.shopBtn, 'prop3'));
    // Line-ups may have changed since.
    App.HeroData.req10629();
    this.updateHeroList();
    this.updateOperView();
    this.lights.burn();
    this.slide(true, () =>
      this.guide.opened(() =>
        this.heroList.rowAt(
          Math.max(
            0,
            this.showList.findIndex(({ urid, locked }) => !locked && !App.HeroData.isNeeded(urid)),
          ),
        ),
      ),
    );
    if (GlobalData.PLAY_UI_Effect) {
      whileOpen.timer(3000, 0, () => this.lights.shine());
      this.lights.shine();
    }
  }

  /** The ring and the list come from both sides, and leave the same way. */
  private slide(isComing: boolean, done: () => void): void {
    const { leftC, rightC, contentC } = this;
    const halves = [leftC, rightC].map((half) => [half, HERE] as const);
    contentC.childrenTakeTouch = false;
    this.slideHalves(isComing, halves, () => {
      contentC.childrenTakeTouch = true;
      done();
    });
  }

  // The list

  private updateHeroList(): void {
    this.showList = lesserEntries(this.stars.selectIndex + 1);
    for (const entry of this.showList) entry.selected = this.ring.placeOf(entry.urid) > 0;
    this.itemScr.toStart();
    this.heroList.collection = new Collection(this.showList);
    this.showCount();
  }
  private showCount(): void {
    const { length } = this.showList;
    this.nothing.visible = !length;
    this.numTxt.text = messageWith(words.heroes190143, length, App.HeroData.indexArr.length);
  }

  private tapHero({ urid }: PrizeVo): void {
    if (this.flyEffect || this.isPlatEffect) return;
    if (App.HeroData.getLockedType(urid)) App.HeroData.loctedAlert(urid);
    else if (this.ring.placeOf(urid)) this.operList(0, [urid]);
    else if (this.ring.isFull) return;
    else if (App.HeroData.isNeeded(urid)) this.askFor(urid);
    else this.operList(1, [urid]);
  }

  /** The hero is needed elsewhere: only the player can want that. */
  private askFor(urid: number): void {
    const name = this.showList.find((entry) => entry.urid === urid)?.name;
    const reason = App.HeroData.isAway(urid) ? words.isAwayOnA412350 : words.standsInOneOf412001;
    whenAgreed(messageWith(reason, name), () => this.isShow() && this.operList(1, [urid]));
  }

  /** The least heroes come by themselves, but nobody who would be missed. */
  private putLesser(): void {
    if (this.isPlatEffect) return;
    const free = this.showList.filter(
      ({ urid, locked, quality }) =>
        !locked && quality <= PRECIOUS && !this.ring.placeOf(urid) && !App.HeroData.isNeeded(urid),
    );
    if (!free.length) say(words.noSpareHeroesLeft412201);
    this.operList(
      1,
      free.slice(0, TotalNums).map(({ urid }) => urid),
    );
  }

  // The ring

  /** Puts heroes on the ring (1) or takes them off (0). */
  operList(isIn: 0 | 1, urids: readonly number[]): void {
    const { ring, flights } = this;
    const moved = urids.flatMap((urid) => {
      const place = isIn ? ring.put(urid) : ring.take(urid);
      const hero = App.HeroData.memberList[urid];
      return place && hero ? [{ hero: entryOf(hero), place }] : [];
    });
    if (isIn && moved.length) this.guide.pointAt(this.decomposeBtn);
    if (!GlobalData.PLAY_UI_Effect || !moved.length) {
      this.updateOperView();
      return;
    }
    // Whoever leaves is off the ring at once; whoever comes is there when he lands.
    if (!isIn) this.updateOperView();
    for (const { hero, place } of moved) {
      const slot = this.cells[place - 1] as HerosCell;
      const entry = this.showList.find(({ urid }) => urid === hero.urid);
      const row = (entry && this.heroList.rowOf(entry)) ?? this.startC;
      if (isIn) flights.fly(hero, row, slot, () => this.updateOperView());
      else flights.fly(hero, slot, row);
    }
  }

  private updateOperView(): void {
    const { ring, heroList } = this;
    for (const entry of this.showList) {
      const selected = ring.placeOf(entry.urid) > 0;
      if (entry.selected === selected) continue;
      entry.selected = selected;
      heroList.collection?.updated(entry);
    }
    this.cells.forEach((cell, at) => {
      const hero = App.HeroData.memberList[ring.decomposeList[at + 1] ?? 0];
      cell.vo = hero ? entryOf(hero) : null;
      cell.visible = Boolean(hero);
    });
    this.lights.grow(ring.urids.length);
  }

  /** Those who have left the player leave the list, and the ring is free again. */
  private heroesReplaced(): void {
    const { memberList } = App.HeroData;
    const left = this.showList.filter(({ urid }) => memberList[urid]);
    if (left.length < this.showList.length) {
      this.showList = left;
      const { collection } = this.heroList;
      if (collection) collection.source = left;
    }
    this.flights.stop();
    this.ring.clear();
    this.lights.restore();
    this.updateOperView();
    this.showCount();
  }

  private locksChanged(): void {
    for (const entry of this.showList) {
      const locked = App.HeroData.getLockedType(entry.urid) > 0;
      if (entry.locked === locked) continue;
      entry.locked = locked;
      this.heroList.collection?.updated(entry);
    }
    if (this.dropBusy().length) this.updateOperView();
  }
  /** Nobody is let go who is needed elsewhere. */
  private dropBusy(): number[] {
    const busy = this.ring.urids.filter((urid) => App.HeroData.getLockedType(urid));
    for (const urid of busy) this.ring.take(urid);
    return busy;
  }

  // The release

  private preview(): void {
    const { urids } = this.ring;
    if (!urids.length) say(words.chooseAHeroFirst190492);
    else if (!this.isPlatEffect && !this.waiting)
      App.ViewManager.open(ViewConst.HeroDecomposeAwardView, [PREVIEW, urids.join('_')]);
  }

  private decompose(): void {
    const { urids } = this.ring;
    if (!urids.length || this.isPlatEffect || this.waiting || this.flyEffect) return;
    this.isPlatEffect = true;
    const isPrecious = urids.some((urid) => {
      const hero = App.HeroData.memberList[urid];
      return hero && entryOf(hero).quality >= PRECIOUS;
    });
    const release = (): void => this.release(urids);
    if (!isPrecious) release();
    else {
      const [title, question] = [words.areYouSure190144, words.thereAreHeroesOf190145].map((id) =>
        BaseMessagesList.getMessage(id),
      );
      App.AlertManger.showWin(title ?? '', question ?? '', false, release, () => this.rest());
    }
  }

  /** False when somebody has become busy or has gone since the player chose: then nobody is let go. */
  private isStillWanted(urids: readonly number[]): boolean {
    const busy = this.dropBusy();
    if (busy[0]) App.HeroData.loctedAlert(busy[0]);
    if (urids.join() === this.ring.urids.join()) return true;
    this.rest();
    this.updateOperView();
    return false;
  }

  private release(urids: readonly number[]): void {
    if (!this.isShow() || !this.isStillWanted(urids)) return;
    this.rightC.childrenTakeTouch = false;
    this.lights.consume(urids.map((urid) => this.ring.placeOf(urid)));
    this.setBtnDelayclick(this.decomposeBtn, EFFECT);
    App.SoundManager.playEffect('common_9_mp3');
    this.later(EFFECT, () => {
      this.isPlatEffect = false;
      if (!this.isStillWanted(urids)) return;
      App.ViewManager.open(ViewConst.HeroDecomposeAwardView, [RELEASE, urids.join('_'), () => this.rest()]);
    });
  }

  /** The release is over, however it went: everything can be touched again. */
  private rest(): void {
    this.isPlatEffect = false;
    this.rightC.childrenTakeTouch = true;
    this.lights.restore();
  }

  /** The server has said why; an empty window of rewards would say otherwise. */
  private refused(): void {
    App.ViewManager.close(ViewConst.HeroDecomposeAwardView);
    // It must not hold the tutorial up.
    this.guide.done();
  }

  protected override leave(): void {
    if (!this.flyEffect && !this.isPlatEffect) this.slide(false, () => super.leave());
  }

  override close(): void {
    super.close();
    this.guide.stop();
    this.flights.stop();
    this.lights.stop();
  }

  override destroy(): void {
    if (this.isInit()) this.heroList.collection = null;
    super.destroy();
    peerOf('MissionUtil').reOpenAchievementView?.();
  }
}
