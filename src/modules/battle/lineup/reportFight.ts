/*
 * Turns the outcome of a fight into at most one statistics event, chosen by the kind of fight;
 * other kinds send nothing. Some records also draw on what the arena, friend or homestead classes
 * hold at that moment, so call it while that opponent, friend or wild area is still set.
 */
import { App } from '#core/App';
import { peerOf } from '#core/classes';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { BattleTypeCons } from '#data/enums';
import { EventConst } from '#data/EventConst';
import type { Payload } from '#data/PlayerState';
import { BaseHomesteadWildAreaSearchList, BaseSceneList } from '#data/tables';
import { upper } from '#data/upper';

interface Request {
  fight_type: number;
  bigfish_type: number;
  bigfish_id: number;
}

/** After this stage the ten days of gifts begin. */
const GIFT_STAGE = 18;

/** Tells the statistics how a fight has ended. */
export function reportFight({ fight_type, bigfish_type, bigfish_id }: Request, report: Payload): void {
  const won = Number(report.won) === 1;
  // 2 stands for anything but a win, so a report without won counts as lost.
  const result = won ? 1 : 2;
  // Without JSUtil nothing is sent. Fields that are undefined drop out of the JSON.
  const track = (event: string, record: object): void => upper('JSUtil')?.thinking_track(event, JSON.stringify(record));
  if (fight_type === BattleTypeCons.CUSTOMS_PASS) {
    track(won ? 'dungeon_completed' : 'dungeon_fail', { dungeon_id: report.scene_id, dungeon_type: 1 });
    // The comparison is strict, so a scene_id that came as the text "18" would not match.
    if (won && report.scene_id === GIFT_STAGE) App.MessageCenter.dispatch(EventConst.TEN_LOGIN);
  } else if (fight_type === BattleTypeCons.ARENA) {
    const { opponentSid } = peerOf('ArenaUtil');
    if (opponentSid)
      track('arena_enter', {
        arena_type: 1,
        arena_win: report.won,
        arena_rank: report.u_rank,
        target_role_name: report.battle_result?.o_name,
        target_uid: report.o_uid,
        target_uid_sid: opponentSid,
      });
  } else if (fight_type === BattleTypeCons.VS_FRIEND_BOSS) {
    const friend = peerOf('FriendUtil').friendData;
    // A lost fight against a friend's boss leaves no event.
    if (won) track('friend_boss_dead', { target_uid: friend?.uid, target_role_name: friend?.nickname });
  } else if (fight_type === BattleTypeCons.SPACE_CAMP)
    track('bigfish_battle', { bigfish_type, bigfish_id, battle_result: result });
  else if (fight_type === BattleTypeCons.HOMESTEAD_MONSTER) {
    const wild = peerOf('HomesteadData').wildInfo;
    // A search row that is not found leads to a lookup of scene 0; without a scene the event still
    // goes out, but carries no monster name.
    const scene =
      wild && BaseSceneList.getInfo(BaseHomesteadWildAreaSearchList.getInfo(wild.wild_search_id)?.scene_id ?? 0);
    if (wild)
      track('hometree_fight', {
        monster_id: wild.wild_search_id,
        monster_name: scene && BaseMessagesList.getMessage(scene.scene_name),
        battle_result: result,
      });
  }
}
