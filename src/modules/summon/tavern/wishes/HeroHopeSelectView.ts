import { App } from '#core/App';
import { CommonUtils } from '#core/CommonUtils';
import { defineClass } from '#core/classes';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { GameEvent } from '#data/GameEvent';
import type { PrizeVo } from '#data/PrizeVo';
import { messageWith } from '#data/messageWith';
import { BaseRoleList } from '#data/tables';
import * as words from '#data/words';
import type { Event } from '#engine/events';
import type { ItemTap } from '#engine/List';
import type { Parts } from '#engine/parts';
import type { HeroSummonController } from '#modules/summon/tavern/HeroSummonController';
import { say } from '#ui/alerts/say';
import { HerosCellItem } from '#ui/cells/HerosCellItem';
import { PopUp } from '#ui/PopUp';
import { fillList } from '#ui/kit/fillList';
import type { HeroHopeSelectSkin } from './HopeSkins';
import { type Wishes, featuredHero, placesOf } from './wishes';

type Arg = [element: number, wishes: Wishes, heroes: Record<number, PrizeVo[]>];

export interface HeroHopeSelectView extends Parts<typeof HeroHopeSelectSkin> {}

/** Chooses the wishes of one element. */
export class HeroHopeSelectView extends PopUp<HeroSummonController> {
  protected readonly skinFile = 'HeroHopeSelectSkin';
  protected override readonly shrinks = false;
  private element = 0;
  /** A copy: only the green button hands it back. */
  private wishes: Wishes = {};
  private offered = 0;

  override initUI(): void {
    super.initUI();
    this.heroList.addEventListener(
      'itemTap',
      ({ data }: Event<ItemTap<PrizeVo>>) => data && this.isReady && this.turn(data),
    );
    this.whenReady(this.okBtn, this.confirm);
  }

  override open([element, wishes, heroes]: Arg): void {
    super.open();
    this.element = element;
    this.wishes = CommonUtils.copyDataHandler(wishes);
    const title = BaseMessagesList.getMessage(words.wishList23160);
    this.titleTxt.text = `${title}-${BaseRoleList.GetElementName(element)}`;
    const featured = featuredHero();
    const shown = heroes[element] ?? [];
    this.offered = shown.length;
    for (const hero of shown)
      Object.assign(hero, {
        selected: this.wished.includes(hero.id),
        isGet: true,
        showLevel: false,
        locked: false,
        is_new: hero.id === featured,
      });
    this.scr.toStart();
    fillList(this.heroList, HerosCellItem, shown);
    this.showCount();
  }

  private get wished(): number[] {
    return (this.wishes[this.element] ??= []);
  }
  private get chosen(): number {
    return this.wished.filter((role) => role > 0).length;
  }
  private showCount(): void {
    this.numTxt.text = messageWith(words.chosen190085, this.chosen, placesOf(this.element));
  }

  /** Whoever is taken out leaves his place to the next one. */
  private turn({ item, row }: ItemTap<PrizeVo>): void {
    this.playCellEffect(row);
    const places = this.wished;
    const at = places.indexOf(item.id);
    const free = Array.from({ length: placesOf(this.element) }, (_, place) => place).find((place) => !places[place]);
    if (at >= 0) places[at] = 0;
    else if (free === undefined) return;
    else places[free] = item.id;
    item.selected = at < 0;
    this.heroList.collection?.updated(item);
    this.showCount();
  }

  private confirm(): void {
    // An element with too few heroes leaves places empty.
    if (this.chosen < Math.min(placesOf(this.element), this.offered)) {
      say(words.pickAHeroFor200301);
      return;
    }
    App.SendEvent.dispatchEventWith(GameEvent.HERO_HOPE_SELECT_UPDATE, false, [this.element, this.wishes]);
    this.leave();
  }

  override close(): void {
    super.close();
    this.heroList.collection = null;
    this.wishes = {};
  }
}
defineClass('HeroHopeSelectView', HeroHopeSelectView);
