import { App } from '#core/App';
import { DragonBonesTool } from '#core/DragonBonesTool';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { Component } from '#engine/Component';
import type { Parts } from '#engine/parts';
import { fillTables } from '#ui/previewData';
import { StorySkin } from './StorySkins';

/** The tale at a moment, in seconds. */
const at = (seconds: number, message: number) => async () => {
  await fillTables();
  const view = new Component(StorySkin.name) as Component & Parts<typeof StorySkin>;
  Object.assign(view, { left: 0, right: 0, top: 0, bottom: 0, takesTouch: false });
  view.txt.text = BaseMessagesList.getMessage(message);
  view.bg.height = 1400;
  const tale = view.storyC.addChild(new DragonBonesTool('story', 'story', 1));
  while (!tale.armature) await new Promise((done) => setTimeout(done, 20));
  tale.armature.advance(seconds * 1000);
  tale.armature.stop();
  tale.scaleX = tale.scaleY = 1.25;
  tale.addEventListener('addedToStage', () => Object.assign(tale, { x: 320, y: (tale.stage?.height ?? 0) / 2 }));
  view.addEventListener('addedToStage', () => view.stage && App.StageUtils.setStage(view.stage));
  return view;
};

export const previews = { StoryBook: at(8.6, 400001), StoryInk: at(24, 400002), StoryTown: at(40, 400003) };
