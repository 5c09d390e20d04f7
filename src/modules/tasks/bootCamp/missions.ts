import { GuardedJSON } from '#data/GuardedJSON';
import { BaseActivityMissionList, type Info } from '#data/tables';
import { CHOICE, type MissionLimit, type MissionsDetail, type MissionState, READY } from './replies';

/** A goal, a chest or an offer of the camp. What changes is written into the reply that it came with, which is kept. */
export class Mission {
  readonly limit: MissionLimit;
  /** The day that it opens on. */
  readonly day: number;

  constructor(
    readonly mission_id: number,
    readonly info: Info<'BaseActivityMissionList'>,
    private readonly kept: MissionState,
  ) {
    this.limit = GuardedJSON.parse<MissionLimit>(this, info.mission_limit) ?? {};
    this.day = Number(GuardedJSON.parse<{ days: number }>(this, info.mission_params)?.days ?? 1);
  }

  get progress(): number {
    return Number(this.kept.progress);
  }
  set progress(progress: number) {
    this.kept.progress = progress;
  }
  get state(): number {
    return Number(this.kept.state);
  }
  set state(state: number) {
    this.kept.state = state;
  }
  get mission_order(): number {
    return Number(this.info.mission_order);
  }
  get isChoice(): boolean {
    return Number(this.info.act_spec_type) === CHOICE;
  }
  /** How many more can be bought. */
  get left(): number {
    return Math.max(0, Number(this.limit.limit ?? 0) - this.progress);
  }
}

/** Offers that exclude each other: they stand together, and their limit is one. */
export class Choice {
  readonly flag = 1;
  readonly mission_id: number[];
  readonly info: Info<'BaseActivityMissionList'>[];

  constructor(readonly missions: readonly [Mission, ...Mission[]]) {
    this.mission_id = missions.map(({ mission_id }) => mission_id);
    this.info = missions.map(({ info }) => info);
  }
  private get last(): Mission {
    return this.missions.at(-1) as Mission;
  }
  get progress(): number {
    return this.last.progress;
  }
  get state(): number {
    return this.last.state;
  }
  get mission_order(): number {
    return this.last.mission_order;
  }
  get left(): number {
    return this.last.left;
  }
}

export type Offer = Mission | Choice;

/** The missions of a reply, a list for each kind. Those that the tables don't know are left out. */
export function sortMissions({ list }: Partial<MissionsDetail>, types: readonly number[]): Mission[][] {
  const missions = Object.entries(list ?? {}).flatMap(([id, state]) => {
    const info = BaseActivityMissionList.getInfo(id);
    return info && state ? new Mission(Number(id), info, state) : [];
  });
  missions.sort((one, other) => one.mission_id - other.mission_id);
  return types.map((type) => missions.filter(({ info }) => Number(info.mission_type) === type));
}

/** The choice of one first, then what can be bought, then what is sold out. */
export function arrangeOffers(missions: readonly Mission[]): Offer[] {
  const [choice, ...more] = missions.filter(({ isChoice }) => isChoice);
  const offers: Offer[] = missions.filter(({ isChoice }) => !isChoice);
  if (choice) offers.push(new Choice([choice, ...more]));
  offers.sort((one, other) => one.mission_order - other.mission_order);
  const [first, ...rest] = offers;
  return first ? [first, ...rest.filter(({ left }) => left), ...rest.filter(({ left }) => !left)] : [];
}

export const isReady = ({ state }: { state: number }): boolean => state === READY;
