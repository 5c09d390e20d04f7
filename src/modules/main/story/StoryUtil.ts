import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import { isOverseas } from '#data/LangType';
import { tale } from './StoryView';

/** Tells the opening tale again. */
export class StoryUtil {
  static showStory(): void {
    App.SoundManager.stopBg();
    const music = isOverseas(GlobalData.quDao) ? 'storybg_en_mp3' : 'storybg_mp3';
    App.ResourceUtils.loadGroups('testresstory', [...tale, music], () =>
      App.ControllerManager.open('StoryController', { compRecall: null, thisObj: null }),
    );
  }
}
defineClass('StoryUtil', StoryUtil);
