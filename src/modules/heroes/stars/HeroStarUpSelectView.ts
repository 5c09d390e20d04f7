import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import { GameEvent } from '#data/GameEvent';
import type { PrizeVo } from '#data/PrizeVo';
import { ViewConst } from '#data/ViewConst';
import * as words from '#data/words';
import { say } from '#ui/alerts/say';
import { LINEUP_LEVEL } from '#ui/openLineups';
import { whenAgreed } from '#ui/alerts/whenAgreed';
import { HeroPicker } from './HeroPicker';
import type { PickerArg } from './MaterialSlots';
import type { PickMaps } from './slots';

/** Heroes who defend their player in the arena. */
const DEFENDER = 2;
const ONE_KIND = 1;

/** Chooses the heroes that a star or an exchange takes. */
export class HeroStarUpSelectView extends HeroPicker {
  protected override readonly skinFile = 'HeroStarUpSelectSkin';
  private isOneKind = false;

  override open(param: PickerArg): void {
    this.isOneKind = param[6] === ONE_KIND;
    super.open(param);
    // The window for fragments comes with the fusion of heroes.
    const hasFragments = App.ViewManager.getView(ViewConst.HeroFragSelectView) !== undefined;
    this.fragBtn.visible = this.fragBtn.inLayout = hasFragments && !this.isOneKind;
  }

  protected override inOrder(entries: PrizeVo[]): void {
    entries.sort((a, b) => b.level - a.level || b.id - a.id);
  }

  /** Whose kind was chosen: 0 while nobody is. */
  private get kind(): number {
    const [first] = this.picked;
    return (first && App.HeroData.memberList[first]?.role_id) || 0;
  }

  protected override turn(entry: PrizeVo, isWanted?: boolean): void {
    const { kind } = this;
    if (this.isOneKind && kind && kind !== entry.id) say(words.chooseHeroesOfOne23285);
    else super.turn(entry, isWanted);
  }

  protected override refuse(urid: number, busy: number): void {
    if (busy !== DEFENDER || GlobalData.selfRoleVo.level < LINEUP_LEVEL) App.HeroData.loctedAlert(urid);
    else whenAgreed(words.thisHeroDefendsYou190477, () => App.ControllerManager.open('ZhenRongController'));
  }

  protected override announce(picks: PickMaps): void {
    if (this.isOneKind) picks.roleid = this.kind;
    else delete picks.roleid;
    App.SendEvent.dispatchEvent(new GameEvent(GameEvent.HERO_SATR_SELECT_UPDATE, picks));
  }
}
defineClass('HeroStarUpSelectView', HeroStarUpSelectView);
