import { App } from '#core/App';
import { BaseController } from '#core/BaseController';
import { defineClass } from '#core/classes';
import { LayerManager } from '#core/LayerManager';
import { ViewConst } from '#data/ViewConst';
import { GuildBattleProxy } from './GuildBattleProxy';

/**
 * The war's screens by the names of their keys and classes; the map is the first. A file that defines one of them has
 * nothing to enter here: it stands in `index.ts`.
 */
const windows = [
  ['GuildBattleMainView', 'GuildBattleNewMainView'],
  ['GuildBattleSignView', 'GuildBattleSignView'],
  ['GuildBattleFightingView', 'GuildBattleFightingView'],
  ['GuildBattleNoteView', 'GuildBattleNoteView'],
  ['GuildBattleTournView', 'GuildBattleTournView'],
  ['GuildBattleRankView', 'GuildBattleRankView'],
  ['GuildBattleInfoView', 'GuildBattleInfoView'],
] as const;

/** What the war is opened with: 1 leads officers on to the sign-up. */
export interface WarArg {
  showSignView?: 1;
}

/** The guild war: its map, and all screens that stand over it. */
export class GuildBattleController extends BaseController<GuildBattleProxy> {
  static readonly NAME = 'GuildBattleController';

  constructor() {
    super(GuildBattleController.NAME);
    this.proxy = new GuildBattleProxy(this);
    for (const [key, name] of windows) this.addDefined(ViewConst[key], name, LayerManager.UI_Popup);
    this.proxy.panel = App.ViewManager.getView(ViewConst.GuildBattleMainView);
    this.proxy.rankpanel = App.ViewManager.getView(ViewConst.GuildBattleRankView);
    this.proxy.signPanel = App.ViewManager.getView(ViewConst.GuildBattleSignView);
  }

  override openView(arg: WarArg | null = null): void {
    App.ViewManager.open(ViewConst.GuildBattleMainView, arg);
  }
}
defineClass('GuildBattleController', GuildBattleController);
