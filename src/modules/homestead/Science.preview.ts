import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { HomesteadType as Type } from '#data/HomesteadType';
import { ViewConst as V } from '#data/ViewConst';
import { live, sample } from './Homestead.preview';
import { HomesteadData } from './HomesteadData';

const skills = { [Type.SciHp]: 12, [Type.SciAtt]: 11, [Type.SciSpeed]: 9, [Type.SciFarm]: 8, [Type.SciSpar]: 6 };
const learned = (top = {}) => sample(12, { [Type.Science]: 14, ...skills, ...top });
const academy = (chosen: Type, top?: object) =>
  live(
    () => learned(top),
    () => {
      GlobalData.homesteadSciSelected = chosen;
      App.ViewManager.open(V.ScienceView, HomesteadData.SCIENCEDATA);
    },
  );
const news = (b: Type, c: number) => live(learned, () => App.ViewManager.open(V.ScienceTipsView, { a: '', b, c }));

export const previews = {
  ScienceEmpty: live(
    () => sample(2),
    () => {
      GlobalData.homesteadSciSelected = -1;
      App.ViewManager.open(V.ScienceView, []);
    },
  ),
  Science: academy(Type.SciHp),
  ScienceHarvest: academy(Type.SciFarm),
  ScienceLocked: academy(Type.SciPVPHit),
  ScienceTop: academy(Type.SciAtt, { [Type.SciAtt]: 40 }),
  ScienceLevelUp: live(learned, () => App.ViewManager.open(V.ScienceLevelUpView, HomesteadData.SCIENCEDATA[0])),
  ScienceTips: news(Type.TreeGod, 6),
  ScienceTipsSkill: news(Type.Science, 10),
};
