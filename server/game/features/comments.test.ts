import { expect, it } from 'vitest';
import type { CommentEntry } from '#modules/social/comment/replies';
import { ProtocolType as P } from '#net/ProtocolType';
import { play } from '#server/game/testPlayer';

const [HERO, FORM, OTHER] = [520, 620, 503];

it('lets players who know a hero write about him and vote once, and neighbours have their say', () => {
  const { player, join, pass } = play({ heroes: [{ role: HERO, tier: 2 }, OTHER] });
  const read = (role_id: number, lang = 'en', by = player): CommentEntry[] =>
    by.ask(P.HERO_SHOWHEROCOMMENT_UP, { role_id, lang }).list;
  const write = (desc: string, role_id = HERO) => player.ask(P.HERO_SENDHEROCOMMENT_UP, { desc, role_id });

  const [line, ...more] = read(HERO);
  expect([line?.e, more, read(HERO, 'zh_CN')[0]?.e]).toEqual([
    'Saves villages, then naps. My role model',
    [],
    '救完村子就午睡，我的榜样',
  ]);
  expect([write(' \n '), write('x'.repeat(81)), write('Hm', OTHER)]).toEqual([30_001, 30_001, 21_390]);
  expect(write('<b>Naps</b>\n[link|red|9|http://a.b|too]')).toEqual({
    desc: '<b>Naps</b> [link|red|9|http://a.b|too]',
  });

  // Each world has its comments, each hero one board for all his forms.
  const other = join().login();
  const own = read(FORM, 'en', other).find(({ i, g }) => !i && g !== line?.g)!;
  expect(own).toMatchObject({ b: player.role.data.nickname, c: 0, d: 0, f: 0 });
  const vote = (discuss_id: number, type = 1) => other.ask(P.HERO_POINTPRAISE_UP, { type, discuss_id });
  expect([vote(own.g), vote(own.g, 2), vote(line!.g, 2), vote(999_999), vote(1)]).toEqual([
    {},
    30_001,
    {},
    30_001,
    30_001,
  ]);
  const seen = read(HERO, 'en', other);
  expect(seen.find(({ g }) => g === own.g)).toMatchObject({ c: 1, f: 1 });
  expect(seen.find(({ g }) => g === line?.g)).toMatchObject({ d: line!.d + 1, f: 2 });

  // Neighbours come by and vote too.
  pass(3 * 86_400);
  expect(read(HERO).find(({ g }) => g === own.g)?.c).toBeGreaterThan(5);
});

it('keeps comments on stages as well', () => {
  const { player } = play({ stage: 5 });
  const read = () => player.ask(P.SCENE_SHOWSCENEMESSAGE_UP, { map_id: 1, scene_id: 3 });
  const before = read().total_num;
  player.ask(P.SCENE_SENDSCENEMESSAGE_UP, { desc: 'Slimes!', scene_id: 3 });
  expect([before, read().total_num]).toEqual([2, 3]);
  expect(read().list.find((one: CommentEntry) => one.i)).toMatchObject({ e: 'Slimes!', h: 'en' });
});
