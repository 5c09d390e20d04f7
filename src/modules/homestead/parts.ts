import type { BaseEuiView } from '#core/BaseEuiView';
import type {
  Building,
  EnergyReply,
  FriendsReply,
  Harvest,
  HomesteadReply,
  ProductionReply,
  RobberiesReply,
  WildsReply,
} from './replies';

// What the views do when something has come from the server.

export interface MainScreen extends BaseEuiView {
  showStruct(record: HomesteadReply, isSelf: boolean): void;
  resetCstData(building: Building): void;
  /** Its stores were emptied. */
  resetOutputData(kind: number): void;
  getTypeByNo(uid: string): number | undefined;
  showScienceTips(building: Building): void;
  showCstUnlockTips(building: Building): void;
}
export interface UpgradeWindow extends BaseEuiView {
  setData(building: Building): void;
  showUnlockTips(building: Building): void;
}
export interface FactoryWindow extends BaseEuiView {
  setCstData(factory: Building): void;
  updateQueue(harvest: Harvest[]): void;
  updateQueue1(reply: EnergyReply): void;
  updateEnergyNo(): void;
  reUpdateUI(reply: ProductionReply): void;
}
export interface ScienceWindow extends BaseEuiView {
  setsCstData(skills: Building[]): void;
  /** One was raised. */
  resetData(skill: Building): void;
}
export interface SkillWindow extends BaseEuiView {
  setData(skill: Building): void;
}
export interface WildsScreen extends BaseEuiView {
  showWildInfo(reply: WildsReply): void;
  refreshData(): void;
  removeItem(): void;
  btnStateFunc(highest: number): void;
}
export interface VisitWindow extends BaseEuiView {
  showFriendList(reply: FriendsReply): void;
  showStolenInfo(reply: RobberiesReply): void;
  /** 1: no friends, 2: no robberies. */
  showNoFriend(kind: 1 | 2): void;
}
