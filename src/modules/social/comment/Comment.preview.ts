import type { Component } from '#engine/Component';
import type { Label } from '#engine/Label';
import type { Node } from '#engine/Node';
import { type Prize, rows, sample, say, screen, prizeOf } from '#ui/previewSamples';

const lines: [name: string, likes: number, dislikes: number, text: string, hot?: boolean][] = [
  ['MossyPebble', 128, 4, 'Saves villages, then naps. My role model', true],
  [
    'SirSpoonalot',
    96,
    7,
    'Put him in front with a priest behind him. He never gives up, it says so in his skills.',
    true,
  ],
  ['InkyFingers', 41, 2, 'That headband is older than the castle.'],
  ['Biscuit42', 17, 0, 'Got him at stage 95. Worth every stage.'],
  ['tiny turnip', 5, 1, 'How do I get him?'],
  ['OneMoreStage', 3, 0, 'One more stage, and another one, and then he is yours!'],
];
const brisel: Prize = [4, 520, 1];

export const previews = {
  Comments: screen(() =>
    sample('CommentMainSkin', {
      herosCell: (part: Node) => {
        const cell = part as Component & { vo: unknown; levelTxt: Label };
        cell.vo = prizeOf(brisel);
        cell.levelTxt.visible = false;
      },
      nameTxt: 'Brisel',
      numTxt: say(190077).replace('{rep1}', '290'),
      contentTxt: { prompt: say(190036) },
      itemList: rows(
        'HeroCommentItemSkin',
        lines.map(([name, likes, dislikes, text, hot = false]) => ({
          nameTxt: hot ? name : { text: name, x: 20 },
          zanTxt: likes,
          caiTxt: dislikes,
          contentTxt: text,
          hotImg: { visible: hot },
          finish: (part: Node) => {
            const row = part as Component & { contentTxt: Label; bgImg: Node };
            const more = Math.max(0, row.contentTxt.textHeight - 26);
            row.bgImg.height = 89 + more;
            row.height = 100 + more;
          },
        })),
      ),
    }),
  ),
};
