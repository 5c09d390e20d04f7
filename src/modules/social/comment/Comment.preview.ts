import { CommentType, CommentVo } from '#modules/battle/api';
import { ProtocolType as P } from '#net/ProtocolType';
import { feature } from '#ui/previewData';
import './CommentController';
import type { CommentEntry, HeroComments } from './replies';

const lines: [name: string, likes: number, dislikes: number, text: string, vote?: CommentEntry['f']][] = [
  ['MossyPebble', 128, 4, 'Saves villages, then naps. My role model', 1],
  ['SirSpoonalot', 96, 7, 'Put him in front with a priest behind him. He never gives up, it says so in his skills.'],
  ['InkyFingers', 9, 2, 'That headband is older than the castle.', 2],
  ['', 7, 0, 'Got him at stage 95. <b>Worth</b> [red|every] stage.'],
  ['tiny turnip', 5, 1, 'How do I get him?'],
  ['OneMoreStage', 3, 0, 'One more stage, and another one, and then he is yours!'],
];
const HERO = 520;

const board = (list: readonly (typeof lines)[number][]) =>
  feature('CommentController', {
    arg: Object.assign(new CommentVo(CommentType.Hero), { role_id: HERO }),
    replies: {
      [P.HERO_SHOWHEROCOMMENT_UP]: (): HeroComments => ({
        ...{ role_id: HERO, total_num: list.length, is_comment: 1 },
        list: list.map(([b, c, d, e, f = 0], at) => ({ a: c > 90, b, c, d, e, f, g: at + 1, h: 'en', i: false })),
      }),
    },
  });

export const previews = { Comments: board(lines), CommentsNone: board([]) };
