import { GlobalData } from '#core/GlobalData';
import { BaseAchievementList } from '#data/tables';
import { ProtocolType as P } from '#net/ProtocolType';
import { feature } from '#ui/previewData';
import './AchievementController';
import { type AchievementList, type AchievementRecord, TABS } from './replies';

type Sample = [id: number, done: number, taken?: boolean];
const record = ([bb, cc, taken = false]: Sample): AchievementRecord => {
  const { ach_type_id: aa = 0, next_ach_id: dd = 0, ach_type: ff = 0 } = BaseAchievementList.getInfo(bb) ?? {};
  return { aa, bb, cc, dd, ee: Number(taken), ff };
};

const achievements = (ty: number, samples: Sample[]) =>
  feature('AchievementController', {
    before: () => (GlobalData.leaveAchievementIndex = ty),
    replies: {
      [P.ACHIEVEMENT_SHOWACHIEVEMENT_UP]: (): AchievementList => ({
        ...{ ty, sa: samples.map(record), sd: 0, se: 1 },
        sc: TABS.map((tab) => ({ ty: tab, st: Number(tab === 1 || tab === 4), ar: 14, al: 34 })),
      }),
    },
  });

export const previews = {
  Achievement: achievements(1, [
    [1001, 5],
    [1102, 6],
    [1203, 44],
    [1301, 3],
    [1402, 7],
    [1205, 100, true],
  ]),
  AchievementSocial: achievements(5, [
    [111, 0],
    [122, 0],
    [123, 1],
    [5101, 0],
    [5201, 12],
  ]),
};
