import { at, circle, emoji, ink, line, path, rect, see, shade, symbol } from '#content/art/lib/paint';
import { icon } from '#content/art/ui/lib/icon';
import { activityDisc, discs, medal } from '#content/art/ui/lib/marks';
import { metal } from '#content/art/ui/lib/metal';
import { type ChestKind, type Drawings, centred, chest, gameStar, stuck } from '#content/art/ui/lib/shapes';
import { pictograms } from './pictograms';

const stamp = (colour: string): string =>
  rect(-70, -24, 140, 48, 12, 'none', `stroke="${colour}" stroke-width="4.5"`) +
  rect(-63, -17, 126, 34, 7, 'none', `stroke="${colour}" stroke-width="1.8"`);

const attributes = {
  power: 'crossed-swords',
  attack: 'dagger',
  health: 'red-heart',
  armor: 'shield',
  speed: 'hiking-boot',
  energy: 'high-voltage',
};
/** Ways to make a hero stronger. */
const growth = {
  level: 'G:upgrade#63cc34',
  tier: 'G:rune-stone#4ec7b0',
  star: 'drawn star',
  gear: 'G:chest-armor steel',
  gem: 'gem-stone',
  artifact: 'crystal-ball',
  talent: 'idea-lantern',
  fusion: 'alembic',
};
const icons = (prefix: string, list: Record<string, string>, size: number): Drawings =>
  Object.fromEntries(
    Object.entries(list).map(([name, what]) => [`${prefix}_${name}`, centred(size, icon(what, size * 0.82))]),
  );

/** The signs of `pictograms` that screens show alone, and those on a violet disc. */
const alone = 'down eye fast filter friend help lock refresh swap'.split(' ');
const onDiscs = 'chat copy down eye fast friend gear info lock next refresh search share unlock up'.split(' ');
const sign = (name: string): string => path(pictograms[name]!, 'none', line('#FFF6D8', 3));

/** Signs, chests, medals and other pictures that keep their size. */
export const things: Drawings = {
  stamp_red: centred(148, stamp('#C5402F'), 56),
  stamp_green: centred(148, stamp('#3E9A2B'), 56),
  ...Object.fromEntries([1, 2, 3].map((place) => [`rank_${place}`, centred(60, medal(place))])),

  ...Object.fromEntries(
    (['wood', 'gold', 'purple', 'red', 'blue'] as ChestKind[]).flatMap((kind) => [
      [`chest_${kind}`, centred(96, at(0, 4, chest(kind), 1.5), 84)],
      [`chest_${kind}_open`, centred(96, at(0, 10, chest(kind, true), 1.5), 96)],
    ]),
  ),

  ...Object.fromEntries(Object.keys(discs).map((name) => [`round_${name}`, centred(72, activityDisc(name))])),
  ...Object.fromEntries(
    Object.entries({
      weapon: 'broadsword',
      armor: 'chest-armor',
      boots: 'boots',
      helmet: 'visored-helm',
      gem: 'gems',
      artifact: 'crystal-ball',
      hero: 'character',
    }).map(([name, sign]) => [`slot_${name}`, centred(64, symbol(sign, 0, 0, 60, '#9C8152'))]),
  ),
  ...Object.fromEntries(alone.map((name) => [`pic_${name}`, centred(28, sign(name))])),
  ...Object.fromEntries(
    onDiscs.map((name) => [
      `sign_${name}`,
      centred(
        48,
        circle(0, 2, 22, '#8A6234', see(0.3)) +
          circle(0, 0, 22, ink) +
          circle(0, 0, 19.4, shade(['#8A66BE', '#55398A'])) +
          at(0, 0, sign(name), 0.92),
      ),
    ]),
  ),
  star_big: centred(96, at(0, 3, gameStar(38))),
  star_big_off: centred(96, at(0, 3, gameStar(38, 'off'))),

  ...icons('attr', attributes, 44),
  ...icons('grow', growth, 60),

  nav_town: centred(88, stuck(emoji('castle', 0, 0, 72), 2, 3)),
  nav_heroes: centred(88, metal('visored-helm', 73, 'silver', 2)),
  nav_campaign: centred(
    88,
    stuck(emoji('world-map', 0, 0, 72), 2, 3) + stuck(emoji('crossed-swords', 12, 12, 45), 2, 0),
  ),
  nav_bag: centred(88, stuck(emoji('backpack', 0, 0, 72), 2, 3)),
  nav_guild: centred(88, stuck(emoji('shield', 0, 0, 72), 2, 3) + at(0, -2, gameStar(12))),
};
