import { App } from '#core/App';
import { toast } from '#core/toast';
import { inFlight } from '#core/inFlight';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { GoodsTypeCons } from '#data/enums';
import { GlobalData } from '#core/GlobalData';
import {
  ACTIVE_TOP,
  activeRowOf,
  canActiveGrow,
  isAheadOfPet,
  isPlaceOpen,
  levelRowOf,
  PASSIVE_TOP,
  passiveRowOf,
  type StepCost,
  TOP_LEVEL,
} from '#data/petSteps';
import { readReward } from '#data/PrizeParser';
import * as words from '#data/words';
import { clock } from '#engine/clock';
import type { PetVo } from './PetVo';
import { ProtocolType } from '#net/ProtocolType';
import { JSUtil } from '#platform/JSUtil';
import { ThinkingEvent } from '#platform/ThinkingEvent';
import { whenAgreed } from '#ui/alerts/whenAgreed';
import { ACTIVE, LEVEL, NO_PLACE, PASSIVE, PET, type PetProxy, TIER } from './PetProxy';

export const propsHeld = (prop: number): number => App.BagData.getNumsInBag(GoodsTypeCons.PROP, prop);

/** The item that wakes a pet, and how many of it. */
export function bellsFor({ info }: PetVo): [prop: number, count: number] {
  const [[prop, count] = ['0', 0]] = Object.entries(readReward(info.activate_cost)?.p ?? {});
  return [Number(prop), Number(count)];
}

/** What a step lacks, as a text; nothing when the player has it all. */
function lack({ cost_prop_id, cost_prop_num, cost_gold }: StepCost): string {
  if (propsHeld(cost_prop_id) < cost_prop_num) return App.BagData.getPropMsg(cost_prop_id);
  return GlobalData.selfRoleVo.gold < cost_gold ? BaseMessagesList.getMessage(words.notEnoughGold21074) : '';
}

const track = (event: string, facts: object): void => JSUtil.thinking_track(event, JSON.stringify(facts));

/** What the player may ask for a pet. Whatever refuses is told before anything is sent. */
export class PetOrders {
  /** What the pets have become, and the heroes by them, is asked for when the player leaves. */
  hasChanged = false;
  /** A skill's new level comes with the next list; until when that is waited for. */
  private listDue = 0;
  private readonly told = new Map<string, number>();

  constructor(private readonly proxy: PetProxy) {}

  begin(): void {
    this.hasChanged = false;
    this.listDue = 0;
  }
  listCame(): void {
    this.listDue = 0;
  }

  /** A held button refuses many times in a second: the player reads it once. */
  private tellOnce(text: string): void {
    const now = clock.now();
    if (now - (this.told.get(text) ?? -Infinity) < 1000) return;
    this.told.set(text, now);
    toast(text);
  }

  /** False when nothing was sent. */
  activate(pet: PetVo): boolean {
    const { chariot_id: pet_id } = pet.info;
    const [prop, count] = bellsFor(pet);
    if (propsHeld(prop) < count) {
      toast(App.BagData.getPropMsg(prop));
      return false;
    }
    if (!this.proxy.req16403(pet_id)) return false;
    this.hasChanged = true;
    track(ThinkingEvent.pet_get, { pet_id });
    return true;
  }

  raise({ info: { chariot_id: pet_id }, stateData }: PetVo): void {
    const row = levelRowOf(pet_id, stateData);
    if (!stateData || row?.type !== LEVEL || stateData.b >= TOP_LEVEL) return;
    const short = lack(row);
    if (short) this.tellOnce(short);
    else if (this.send(NO_PLACE, pet_id, PET, LEVEL))
      track(ThinkingEvent.pet_levelup, { pet_id, pet_level: stateData.b + 1 });
  }

  lift({ info: { chariot_id: pet_id }, stateData }: PetVo): void {
    const row = levelRowOf(pet_id, stateData);
    if (!stateData || row?.type !== TIER) return;
    const short = lack(row);
    if (short) toast(short);
    else if (this.send(NO_PLACE, pet_id, PET, TIER)) track(ThinkingEvent.pet_rankup, { pet_id, pet_rank: stateData.b });
  }

  /** The active skill stands at place 0. */
  teach({ info: { chariot_id: pet_id }, stateData }: PetVo, place: number): void {
    if (!stateData || clock.now() < this.listDue) return;
    const row = place ? passiveRowOf(pet_id, stateData, place) : activeRowOf(pet_id, stateData);
    const canGrow = place
      ? isPlaceOpen(stateData, place) && Number(row?.level) < PASSIVE_TOP
      : canActiveGrow(stateData) && Number(row?.level) < ACTIVE_TOP;
    if (!row || !canGrow) return;
    const short =
      !place && isAheadOfPet(stateData) ? BaseMessagesList.getMessage(words.theSkillHasCaught100201) : lack(row);
    if (short) this.tellOnce(short);
    else if (this.send(place || NO_PLACE, pet_id, place ? PASSIVE : ACTIVE, LEVEL)) {
      this.listDue = clock.now() + 4000;
      track(ThinkingEvent.pet_skillup, { pet_id, pet_skill: row.skill_id, pet_skilllevel: row.level + 1 });
    }
  }

  /** The skill must have reached its last level; if not, that is told. */
  canLiftSkill({ stateData }: PetVo): boolean {
    const canLift = !canActiveGrow(stateData);
    if (!canLift) toast(BaseMessagesList.getMessage(words.raiseTheActiveSkill190545));
    return canLift;
  }

  liftSkill(pet: PetVo): void {
    const { chariot_id } = pet.info;
    const row = activeRowOf(chariot_id, pet.stateData);
    if (!row || !pet.isActive || !this.canLiftSkill(pet)) return;
    const short = lack(row);
    if (short) toast(short);
    else this.send(NO_PLACE, chariot_id, ACTIVE, TIER);
  }

  private send(...order: Parameters<PetProxy['req16405']>): boolean {
    const isSent = this.proxy.req16405(...order);
    if (isSent) this.hasChanged = true;
    return isSent;
  }

  reset({ info: { chariot_id }, stateData }: PetVo): void {
    if (!stateData) return;
    if (stateData.b <= 1) {
      toast(BaseMessagesList.getMessage(words.thisPetIsStill100104));
      return;
    }
    whenAgreed(words.setThisPetBack190173, () => {
      if (!inFlight.has(ProtocolType.CHARIOT_UPGRADECHARIOT_UP) && this.proxy.req16407(chariot_id))
        this.hasChanged = true;
    });
  }
}
