import { BaseMessagesList } from '#data/BaseMessagesList';
import { BattleTypeCons } from '#data/enums';
import { GuardedJSON } from '#data/GuardedJSON';
import { BaseHomesteadWildAreaSearchList, BaseSceneList } from '#data/tables';
import { defineFight } from '#modules/battle/api';
import { HomesteadData } from '#modules/homestead/api';
import { JSUtil } from '#platform/JSUtil';

interface WildMonster {
  wild_apid: number;
  scene_id: number;
  /** Rows of unused, place, full health and health, also as JSON. */
  monsterHpInfo?: string | number[][];
}

defineFight<WildMonster>(BattleTypeCons.HOMESTEAD_MONSTER, {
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
    const wild = HomesteadData.wildInfo;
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
