import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { LayerManager } from '#core/LayerManager';
import { BattleTypeCons, LineupTypeCons } from '#data/enums';
import { ViewConst } from '#data/ViewConst';
import { ProtocolType } from '#net/ProtocolType';
import { onLayers } from '#ui/previewData';
import { fillHeroes } from '#ui/previewHeroes';
import { KezhiView } from './KezhiView';
import { LineupGuanghuanView } from './LineupGuanghuanView';
import type { Gate, LineupReply } from './replies';

/** A player with some heroes, whose server answers what line-ups ask. */
function prepare(): void {
  Object.assign(GlobalData.selfRoleVo, { uid: 1, level: 60, vip: 2, hook_scene_id: 8, nickname: 'Mira' });
  const heroes = fillHeroes();
  App.PetData.currData = { 1: { a: 1, b: 20, c: 1 }, 2: { a: 2, b: 8, c: 1, g: 2 } };
  const pos = [1, 2, 3, 4, 0, 6];
  App.Socket.send = ({ c, ty }: { c: number; ty?: number }) => {
    if (c !== ProtocolType.HERO_SHOWEMBATTLE_UP) return;
    const combat = pos.reduce((sum, id) => sum + (heroes[id - 1]?.combat ?? 0), 0);
    const reply: LineupReply = { ty: ty ?? 0, combat, pos, chariot_ids: [1] };
    App.MessageCenter.dispatch(ProtocolType.HERO_SHOWEMBATTLE_DOWN, reply, 0);
  };
}

const onLayer = (open: () => void) =>
  onLayers(() => {
    prepare();
    open();
  });

const edit = (type: number, lineupType: number, data: unknown): void =>
  App.ControllerManager.open('BattleLineupController2', { type, lineupType, data });

export const previews = {
  Lineup: onLayer(() => edit(BattleTypeCons.CUSTOMS_PASS, LineupTypeCons.CUSTOM_PASS, 8)),
  LineupTrial: onLayer(() => {
    const i = [502, 507, 511].map((role, at) => ({ a: 50 * at, b: 60, c: at + 1, d: 120, e: role }));
    edit(BattleTypeCons.BRAVE_COPY, LineupTypeCons.BRAVE_COPY, { pointData: { i, a: 12_345, c: 1, h: 2 } });
  }),
  LineupDefence: onLayer(() => edit(BattleTypeCons.ARENA, LineupTypeCons.AREAN_DEFEND, undefined)),
  LineupThree: onLayer(() => {
    const pos = [1, 2, 3, 4, 0, 6, 7, 8, 0, 0, 9, 10, 11, 12, 13, 0, 0, 0];
    edit(BattleTypeCons.ARENA, LineupTypeCons.ARENA_DIANFENG_DEFEND, { pos, num: 1, chariot_ids: [1, 2, 0] });
  }),
  LineupWindow: onLayer(() => {
    const data = { boss_check_id: 1, scene_id: 8, hp: 1, maxHp: 1 };
    const arg = { type: BattleTypeCons.MONTH_BOSS, lineupType: LineupTypeCons.ACTBOSS, data };
    App.ControllerManager.open('BattleLineupController', arg);
  }),
  LineupWindowSkip: onLayer(() => {
    const arg = { type: BattleTypeCons.WORLD_BOSS, lineupType: LineupTypeCons.WORLD_BOSS, data: { boss_id: 1 } };
    App.ControllerManager.open('BattleLineupController', arg);
  }),
  Aura: onLayer(() => {
    LineupGuanghuanView.register();
    App.ViewManager.open(ViewConst.LineupGuanghuanView, [3, 3, 3, 1, 5, 6]);
  }),
  PetChoice: onLayer(() => {
    edit(BattleTypeCons.CUSTOMS_PASS, LineupTypeCons.CUSTOM_PASS, 8);
    const open = (): void => {
      // Over the editor, so not before it.
      if (App.ViewManager.getView(ViewConst.BattleLineupView2)?.isInit())
        App.ViewManager.open(ViewConst.PetLineupView, 0);
      else setTimeout(open, 50);
    };
    open();
  }),
  Counters: onLayer(() => {
    App.ViewManager.register(ViewConst.KezhiView, new KezhiView(null as never, LayerManager.UI_Popup, true));
    App.ViewManager.open(ViewConst.KezhiView);
  }),
  Gate: onLayer(() => {
    const i = [502, 507, 511, 520, 534].map((role, at) => ({ a: 40 * at, b: 60, c: at + 1, d: 120, e: role }));
    const gate: Gate = { a: 24_680, c: 3, d: 'Grimwald', e: 61, g: 100005, i };
    App.ControllerManager.open('EnemyLineupController', gate);
  }),
};
