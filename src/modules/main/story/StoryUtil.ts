import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { storyFiles } from '#data/tale';

/** Tells the opening tale again. */
export class StoryUtil {
  static showStory(): void {
    App.SoundManager.stopBg();
    App.ResourceUtils.loadGroups('testresstory', storyFiles(), () =>
      App.ControllerManager.open('StoryController', { compRecall: null, thisObj: null }),
    );
  }
}
defineClass('StoryUtil', StoryUtil);
