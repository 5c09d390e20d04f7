/*
 * Describes the parts that pet screens are laid out from: positions, sizes, pictures and text
 * styles, with no behaviour of their own. Two pieces are fixed values, used as they are. The
 * others are functions, because the same arrangement is wanted with other pictures and labels;
 * whoever calls them names the labels that will later be filled. Those names are kept as literal
 * types and travel through the nested groups, so the compiler knows a label by the exact id that
 * was handed in.
 */
import * as words from '#data/words';
import { type Part, group, image, label, scroller } from '#engine/parts';
import type { PartOf } from '#engine/skin';
import { centred, text } from '#ui/kit/text';

/**
 * Spread into the options of pieces that are only looked at, so that they take no touch
 * themselves. Leave it off where a finger has to land, as on the counter.
 */
const still = { takesTouch: false } as const;

/**
 * Shared by the three pictures of the yard, which differ only in `x`, mirroring and visibility. It
 * reaches from -260 down to 640. The side pictures are flipped, so each is drawn leftwards from
 * its `x`: the left one covers -640 to 0, the right one, set at 1280, covers 640 to 1280. Whoever
 * changes the width must move the right one to twice the new width, or a gap or an overlap
 * appears.
 */
const yard = { source: 'pet_infobg_jpg', y: -260, width: 640, height: 900, ...still } as const;

/** The yard with the pet's place, its name and the stars of its tier. */
export const stage = [
  image('bgImg', { ...yard, x: 0 }),
  // Where the stage is drawn smaller, the yard goes on at both sides.
  image('leftImg', { ...yard, x: 0, scaleX: -1, visible: false }),
  image('rightImg', { ...yard, x: 1280, scaleX: -1, visible: false }),
  image('', { source: 'plate_name', x: 130, y: 16, width: 380, height: 54, ...still }),
  label('petNameTxt', { ...text.plate, x: 180, y: 27, width: 280, fit: true }),
  label('ts_pjTxt', {
    ...text.icon,
    size: 19,
    msg: words.tier25019,
    x: 150,
    y: 81,
    width: 86,
    align: 'right',
    fit: true,
  }),
  group('starC', { x: 244, y: 72, width: 152, height: 40, ...still }, [
    image('star1', { source: 'star_gold', x: 0 }),
    image('star2', { source: 'star_gold', x: 38 }),
    image('star3', { source: 'star_gold', x: 76 }),
    image('star4', { source: 'star_gold', x: 114 }),
    group('starEffC', {}),
  ]),
  // Lights of its growth stand behind it.
  group('effpos0', { x: 320, y: 556, ...still }),
  group('effpos3', { x: 320, y: 416, ...still }),
  group('roleC', { x: 0, y: 0, width: 640, height: 500, passThrough: true }),
] as const;

/** What is in the bag for the shown tab. Its finger rests on it to read what it is for. */
export const counter = <const Id extends string, const Prop extends string, const Gold extends string>(
  id: Id,
  source: string,
  prop: Prop,
  gold: Gold,
) =>
  group(id, { x: 482, y: 88, width: 146, height: 86 }, [
    image('', { source: 'capsule', x: 8, y: 2, width: 138, height: 38 }),
    image('', { source, x: -6, y: 0, width: 42, height: 42 }),
    label(prop, { ...text.amount, ...centred, x: 40, y: 10, width: 94 }),
    image('', { source: 'capsule', x: 8, y: 46, width: 138, height: 38 }),
    image('', { source: 'coin', x: -4, y: 46, width: 38, height: 38 }),
    label(gold, { ...text.amount, ...centred, x: 40, y: 54, width: 94 }),
  ]);

/** What the next step costs. */
export const costs = <const Prop extends string, const Gold extends string>(
  source: string,
  prop: Prop,
  gold: Gold,
): PartOf<'', 'group', readonly [Part, Part, PartOf<Prop, 'label'>, Part, Part, PartOf<Gold, 'label'>]> =>
  group('', { x: 96, y: 14, width: 400, height: 42, ...still }, [
    image('', { source: 'capsule', x: 10, y: 2, width: 180, height: 38 }),
    image('', { source, x: -4, y: -2, width: 46, height: 46 }),
    label(prop, { ...text.amount, ...centred, x: 46, y: 10, width: 134 }),
    image('', { source: 'capsule', x: 220, y: 2, width: 180, height: 38 }),
    image('', { source: 'coin', x: 206, y: -1, width: 42, height: 42 }),
    label(gold, { ...text.amount, ...centred, x: 256, y: 10, width: 134 }),
  ]);

/** All pets, to be scrolled sideways. */
export const heads = group('headC', { x: 0, y: 502, width: 640, height: 128, passThrough: true }, [
  image('', { source: 'panel_lower_dark', left: -200, right: -200, top: 0, height: 180 }),
  scroller('headSco', { left: 0, right: 0, top: -24, height: 150, policyX: 'auto', policyY: 'off' }, [
    group('headTab', { height: 150, passThrough: true }),
  ]),
]);

/**
 * One value of a pet in a sunken box: icon, caption, number. `value` is the id of the number's
 * label, while `msg` is the caption's text and needs no id. The number is aligned right and ends
 * at 160 + 118 = 278, which leaves 14 to the box's edge. Boxes in one row need `x` values at least
 * 292 apart.
 */
export const attribute = <const Value extends string>(value: Value, icon: string, msg: number, x: number) =>
  group('', { x, y: 0, width: 292, height: 54, ...still }, [
    image('', { source: 'panel_sunk', left: 0, right: 0, top: 0, bottom: 0 }),
    image('', { source: icon, x: 10, y: 6, width: 42, height: 42 }),
    label('', { ...text.quiet, size: 19, msg, x: 60, y: 16, width: 104, fit: true }),
    label(value, { ...text.heading, size: 25, x: 160, y: 11, width: 118, align: 'right', fit: true }),
  ]);
