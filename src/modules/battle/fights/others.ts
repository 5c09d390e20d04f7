import { App } from '#core/App';
import { peerOf } from '#core/classes';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { BattleTypeCons as Battle } from '#data/enums';
import { EventConst } from '#data/EventConst';
import { GuardedJSON } from '#data/GuardedJSON';
import { BaseHomesteadWildAreaSearchList, BaseSceneList } from '#data/tables';
import { type Gate, type HeroListVO, defineFight, monster } from '#modules/battle/api';
import { JSUtil } from '#platform/JSUtil';

/** Of the guards, those who still stand. */
function guardsOf({ i, a }: Gate): HeroListVO[] {
  const team = Object.values(i ?? {}).flatMap((one) =>
    one && one.a > 0 ? [monster({ heroId: one.e, level: one.b, pos: one.c + 6, hp: one.a, hpMax: one.d })] : [],
  );
  if (team[0]) team[0].combat = a;
  return team;
}

defineFight<{ pointData: Gate }>(Battle.BRAVE_COPY, {
  background: 'scene_04_jpg',
  enemies: ({ pointData }) => guardsOf(pointData),
  enemyPet: ({ pointData }) => pointData.h,
  minLevel: 40,
  keepsWounds: true,
  request: ({ pointData }) => ({ checkpoint_id: pointData.c }),
  skipChoice: 'own',
  skipButton: 'early',
  left: () => App.MessageCenter.dispatch(EventConst.GET_BOX_PRIZE),
});

interface Camp {
  check_id: number;
  check_child_id: number;
  lineup_type: number;
  /** The element that it admits. */
  restrain_lineup_type: number;
  scene_id: number;
}

defineFight<Camp>(Battle.SPACE_CAMP, {
  scene: (camp) => camp?.scene_id,
  element: ({ restrain_lineup_type }) => Number(restrain_lineup_type),
  request: ({ lineup_type, check_id, check_child_id }) => ({ lineup_type, check_id, check_child_id }),
  skipChoice: 'shared',
  left: (report) => App.MessageCenter.dispatch(EventConst.SPACE_GET_EXTRA_PRIZE, report),
  track({ won }, { lineup_type, check_id }) {
    const record = { bigfish_type: lineup_type, bigfish_id: check_id, battle_result: Number(won) === 1 ? 1 : 2 };
    JSUtil.thinking_track('bigfish_battle', JSON.stringify(record));
  },
});

interface WildMonster {
  wild_apid: number;
  scene_id: number;
  /** Rows of unused, place, full health and health, also as JSON. */
  monsterHpInfo?: string | number[][];
}

defineFight<WildMonster>(Battle.HOMESTEAD_MONSTER, {
  scene: (wild) => wild?.scene_id,
  health({ monsterHpInfo: info }) {
    const rows = typeof info === 'string' && info ? GuardedJSON.parse<unknown>({}, info) : info;
    if (!Array.isArray(rows)) return null;
    return ({ role_pos }) => {
      const row = (rows as number[][]).find((one) => Number(one?.[1]) === role_pos);
      return [row?.[3] ?? 0, row?.[2] ?? 0];
    };
  },
  request: ({ wild_apid }) => ({ wild_apid }),
  skipChoice: 'shared',
  track({ won }) {
    const wild = peerOf('HomesteadData').wildInfo;
    if (!wild) return;
    const scene = BaseSceneList.getInfo(BaseHomesteadWildAreaSearchList.getInfo(wild.wild_search_id)?.scene_id ?? 0);
    const record = {
      monster_id: wild.wild_search_id,
      monster_name: scene && BaseMessagesList.getMessage(scene.scene_name),
      battle_result: Number(won) === 1 ? 1 : 2,
    };
    JSUtil.thinking_track('hometree_fight', JSON.stringify(record));
  },
});

interface MonthBoss {
  boss_check_id: number;
  scene_id: number;
  hp?: number;
  maxHp?: number;
}

defineFight<MonthBoss>(Battle.MONTH_BOSS, {
  scene: (boss) => boss?.scene_id,
  health:
    ({ hp = 0, maxHp = 0 }) =>
    () => [hp, maxHp],
  request: ({ boss_check_id }) => ({ boss_check_id }),
  sweep() {
    const other = peerOf('BattleUtils').battleDataOther;
    return other?.isSaodang && other.recall ? () => other.recall?.() : null;
  },
  skips(isSkipped) {
    const other = peerOf('BattleUtils').battleDataOther;
    if (other) other.isSaodang = isSkipped;
  },
  boss: 'everywhere',
  result: 'arena',
});

defineFight<{ boss_id: number; scene_id: number }>(Battle.WORLD_BOSS, {
  scene: (boss) => boss?.scene_id,
  request: ({ boss_id }) => ({ boss_id }),
  skipChoice: 'shared',
  boss: 'fight',
  result: 'ownDamage',
});
