import { DragonBonesTool } from '#core/DragonBonesTool';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { screenOf } from '#ui/previewLayout';
import { StorySkin } from './StorySkins';

/** The tale at a moment, in seconds. */
const at = (seconds: number, message: number) =>
  screenOf(StorySkin, async ({ storyC, txt, bg }) => {
    txt.text = BaseMessagesList.getMessage(message);
    bg.height = 1400;
    const tale = storyC.addChild(new DragonBonesTool('story', 'story', 1));
    while (!tale.armature) await new Promise((done) => setTimeout(done, 20));
    tale.armature.advance(seconds * 1000);
    tale.armature.stop();
    tale.scaleX = tale.scaleY = 1.25;
    tale.addEventListener('addedToStage', () => Object.assign(tale, { x: 320, y: (tale.stage?.height ?? 0) / 2 }));
  });

export const previews = { StoryBook: at(8.6, 400001), StoryInk: at(24, 400002), StoryTown: at(40, 400003) };
