/*
 * Sets up scenes of the notices, questions and tips, each drawn by a callback handed to
 * `onLayers`. They go through `App.AlertManger` as the game's own calls do, with texts taken from
 * the message table by id.
 */
import { App } from '#core/App';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { PrizeParser } from '#data/PrizeParser';
import { BaseSkillList } from '#data/tables';
import { LayerManager } from '#core/LayerManager';
import { onLayers } from '#ui/previewData';

const text = (id: number): string => BaseMessagesList.getMessage(id);

export const previews = {
  Toasts: onLayers(() => {
    const { AlertManger } = App;
    AlertManger.show(5, text(302489));
    AlertManger.show(1, text(21387));
    AlertManger.show(3, text(23484));
    for (const prize of PrizeParser.parse({ p: { 2: 5 } })) AlertManger.showPrize(prize);
    // The notice below stands in this layer, so it moves up with it.
    LayerManager.UI_Main.y = -110;
    AlertManger.show(7, text(23484), LayerManager.UI_Main, 'main_heroroad');
  }),
  Question: onLayers(() => App.AlertManger.showWin('', text(21386))),
  QuestionLong: onLayers(() => App.AlertManger.showWin('', `${text(21387)} ${text(190231)} ${text(21387)}`)),
  Statement: onLayers(() => App.AlertManger.showWin('', text(21387), false, null, null, null, false)),
  TowerNotice: onLayers(() => App.AlertManger.showTower('', text(23484))),
  HoldTips: onLayers(() => {
    const { AlertManger } = App;
    // A text with `rep2` has at least two numbers to fill in. Locked without a text or level, the
    // tip names the skill's `ability_step_limit`.
    const skill = Object.values(BaseSkillList.list).find((one) => text(one.skill_desc).includes('rep2'));
    if (skill) AlertManger.showSkillTip(skill, true, 80, 480);
    AlertManger.showDescTip(text(190231), 20, 620);
    AlertManger.showSmallDescTip(text(20098), 420, 720);
  }),
};
