import { App } from '#core/App';
import { BattleTypeCons } from '#data/enums';
import { EventConst } from '#data/EventConst';
import { type Gate, type HeroListVO, defineFight, monster } from '#modules/battle/api';

/** Of the guards, those who still stand. */
function guardsOf({ i, a }: Gate): HeroListVO[] {
  const team = Object.values(i ?? {}).flatMap((one) =>
    one && one.a > 0 ? [monster({ heroId: one.e, level: one.b, pos: one.c + 6, hp: one.a, hpMax: one.d })] : [],
  );
  if (team[0]) team[0].combat = a;
  return team;
}

defineFight<{ pointData: Gate }>(BattleTypeCons.BRAVE_COPY, {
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
