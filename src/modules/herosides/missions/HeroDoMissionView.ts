import { App } from '#core/App';
import { ButtonGroup } from '#core/ButtonGroup';
import { defineClass } from '#core/classes';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { EventConst } from '#data/EventConst';
import { PrizeParser } from '#data/PrizeParser';
import { BaseMissionList, BaseRoleList } from '#data/tables';
import * as words from '#data/words';
import { Collection } from '#engine/Collection';
import { Ease } from '#engine/ease';
import type { Node } from '#engine/Node';
import type { Parts } from '#engine/parts';
import { Tween } from '#engine/Tween';
import type { HeroListVO } from '#modules/battle/api';
import { say } from '#ui/alerts/say';
import { PopUp } from '#ui/PopUp';
import { ALL, type MissionRow } from './board';
import { candidates, conditionsOf, meets } from './conditions';
import { HMConditionItem, HMSelectHeroHeadItem, HeroMissionHeadItem } from './heads';
import type { HeroMissionController } from './HeroMissionController';
import { entryOf, HeroMissionUtil } from './HeroMissionUtil';
import type { HeroDoMissionSkin } from './SendSkins';

const FLIGHT = 200;

export interface HeroDoMissionView extends Parts<typeof HeroDoMissionSkin> {}

/** Who goes on a mission; once they have gone, who is away and for how long. */
export class HeroDoMissionView extends PopUp<HeroMissionController> {
  protected readonly skinFile = 'HeroDoMissionSkin';
  private mission!: MissionRow;
  private slots: HeroMissionHeadItem[] = [];
  private conditions: HMConditionItem[] = [];
  /** All heroes; the list shows them or those of one element. */
  private heroes: HeroListVO[] = [];
  private readonly shown = new Collection<HeroListVO>();
  private elements!: ButtonGroup;
  /** A head on its way between the list and a place. */
  private flying: HeroMissionHeadItem | null = null;

  override initUI(): void {
    super.initUI();
    this.list.rowClass = HMSelectHeroHeadItem;
    this.elements = new ButtonGroup(this.zhenyingG, ALL).onFilter(() => this.showHeroes());
    this.whenReady(this.startBtn, () => this.startHandler());
    this.whenReady(this.onekeyBtn, () => this.onekeyHandler());
  }

  private get isReadOnly(): boolean {
    return Boolean(this.mission.u_roles);
  }
  private get chosen(): HeroListVO[] {
    return this.slots.flatMap(({ vo }) => vo ?? []);
  }

  override open(mission: MissionRow): void {
    super.open();
    this.mission = mission;
    this.whileOpen.add(() => this.clear());
    const { role_num = 0, finish_hours } = BaseMissionList.getInfo(mission.mission_id ?? 0) ?? {};
    this.slots = Array.from({ length: role_num }, () => this.slotC.addChild(new HeroMissionHeadItem()));
    this.conditions = conditionsOf(mission).map((one) => this.conditionC.addChild(new HMConditionItem(one)));
    this.prizeC.rewards = PrizeParser.parse(mission.prizes).slice(0, 1);
    this.onekeyBtn.visible = this.startBtn.visible = !this.isReadOnly;
    this.startBtn.enabled = false;
    this.timeTxt.text = `${finish_hours}${BaseMessagesList.getMessage(words.h21078)}`;
    if (this.isReadOnly) this.showAway();
    this.list.collection = this.shown;
    this.emptyAtClose(this.list);
    this.findHeroes();
    this.elements.setSelectIndex(ALL);
    this.showHeroes();
  }
  protected override opened(): void {
    this.whileOpen.message(EventConst.TEAM_ADD_HERO, this.addHero);
    this.whileOpen.message(EventConst.TEAM_REMOVE_HERO, this.removeHero);
  }

  private showAway(): void {
    for (const condition of this.conditions) condition.isMet = true;
    const heroes = Object.values(this.mission.u_roles?.b ?? {}).flatMap(
      ([id]) => App.HeroData.memberList[id ?? 0] ?? [],
    );
    this.slots.forEach((place, at) => (place.vo = heroes[at] ? entryOf(heroes[at]) : null));
    this.countDown(this.timeTxt, this.mission.finish_time);
  }

  // The heroes to choose from

  private findHeroes(): void {
    const away = new Set(HeroMissionUtil.getHerosInTeam().map(String));
    this.heroes = App.HeroData.indexArr
      .map((hero) => Object.assign(entryOf(hero), { isInTeam: away.has(String(hero.urid)) }))
      .sort(
        (one, other) =>
          Number(one.isInTeam) - Number(other.isInTeam) || other.combat - one.combat || other.quality - one.quality,
      );
  }
  private showHeroes(): void {
    const element = this.elements.selectIndex + 1;
    this.listSco.toStart();
    this.shown.source = this.heroes.filter(
      ({ heroId }) => !element || BaseRoleList.getInfo(heroId)?.role_element === element,
    );
  }
  /** Both lists hold the same entries. */
  private mark(uid: string, isInTeam: boolean): void {
    const entry = this.heroes.find((one) => one.uid === uid);
    if (!entry) return;
    entry.isInTeam = isInTeam;
    this.shown.updated(entry);
  }

  // Into the team and out of it

  private fill(vo: HeroListVO): void {
    const place = this.slots.find((one) => !one.vo);
    if (!place) return;
    place.vo = vo;
    this.mark(vo.uid, true);
  }
  private empty(place: HeroMissionHeadItem): void {
    const { vo } = place;
    place.vo = null;
    if (vo) this.mark(vo.uid, false);
  }

  private addHero(head: HMSelectHeroHeadItem): void {
    const place = this.slots.find((one) => !one.vo);
    if (this.flying || !place) return;
    const { data } = head;
    this.fly(data, head, place, () => {
      if (this.isReadOnly || data.isInTeam) return;
      this.fill(data);
      this.conditionChange();
    });
  }
  private removeHero(place: HeroMissionHeadItem): void {
    const { vo } = place;
    if (this.flying || this.isReadOnly || !vo) return;
    this.empty(place);
    this.conditionChange();
    const entry = this.heroes.find(({ uid }) => uid === vo.uid);
    this.fly(vo, place, (entry && this.list.rowOf(entry)) ?? this.listSco);
  }

  private fly(vo: HeroListVO, from: Node, to: Node, landed?: () => void): void {
    const at = (node: Node) => {
      const { x, y } = node.localToStage();
      return this.stageToLocal(x, y);
    };
    const { scaleX, scaleY } = this.group;
    const head = (this.flying = this.addChild(new HeroMissionHeadItem()));
    Object.assign(head, { vo, takesTouch: false, scaleX, scaleY }, at(from));
    Tween.of(head).to({ ...at(to) }, FLIGHT, Ease.circOut);
    this.later(FLIGHT, () => {
      this.land();
      landed?.();
    });
  }
  private land(): void {
    if (!this.flying) return;
    Tween.removeAll(this.flying);
    this.removeChild(this.flying);
    this.flying = null;
  }

  /** Ticks what is met, and lets the team go when all is. */
  private conditionChange(): void {
    const { chosen, slots, conditions } = this;
    for (const one of conditions) one.isMet = chosen.some((vo) => meets(vo, one.condition));
    this.startBtn.enabled = chosen.length >= slots.length && conditions.every((one) => one.isMet);
  }

  /** Heroes with few stars go: for each condition that nobody meets yet, then into the other places. */
  private onekeyHandler(): void {
    for (const place of this.slots) this.empty(place);
    for (const { condition } of this.conditions) {
      const isMet = this.chosen.some((vo) => meets(vo, condition));
      const [fitting] = isMet ? [] : candidates(condition, this.chosen);
      if (fitting) this.fill(fitting);
    }
    for (const vo of HeroMissionUtil.getHeroByStar(1, this.chosen)) this.fill(vo);
    this.conditionChange();
    if (!this.startBtn.enabled) say(words.noFreeHeroFits100101);
  }

  private startHandler(): void {
    const { umid } = this.mission;
    if (umid) this.proxy.reqStart(umid, this.chosen.map(({ uid }) => uid).join('_'));
  }

  private clear(): void {
    this.land();
    for (const one of [...this.slots, ...this.conditions]) one.parent?.removeChild(one);
    this.slots = [];
    this.conditions = [];
    this.heroes = [];
  }

  override destroy(): void {
    this.elements?.dispose();
    super.destroy();
  }
}
defineClass('HeroDoMissionView', HeroDoMissionView);
