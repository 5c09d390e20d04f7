import { phrase } from '#content/texts/phrases';
import type { Row } from './archive';
import { type MakeTables, range } from './tables';

/** Attributes by effect, with the message that names them; `flat` ones are points, the others fractions. */
const attributes: { id: number; name: number; flat?: boolean }[] = [
  { id: 101, name: 20171, flat: true },
  { id: 106, name: 20171 },
  { id: 107, name: 364010 },
  { id: 108, name: 21620 },
  { id: 111, name: 20172 },
  { id: 121, name: 20172, flat: true },
  { id: 126, name: 20172 },
  { id: 127, name: 364011 },
  { id: 141, name: 20173, flat: true },
  { id: 146, name: 20173 },
  { id: 151, name: 20174, flat: true },
  { id: 152, name: 364012, flat: true },
  { id: 156, name: 20174 },
  { id: 161, name: 20175 },
  { id: 166, name: 20176 },
  { id: 167, name: 364170 },
  { id: 171, name: 20177 },
  { id: 172, name: 364171 },
  { id: 176, name: 20178 },
  { id: 181, name: 20179 },
  { id: 186, name: 20180 },
  { id: 191, name: 20181 },
  { id: 196, name: 20182 },
  { id: 236, name: 20262, flat: true },
  { id: 330, name: 21672, flat: true },
];

/** States that fighters get into. */
const states = [216, 221, 222, 223, 225, 231, 500, 506, 511, 512, 513, 514];
/** Marks and states that battles can show, though no skill of these heroes sets them. */
const shown = [340, 380, 390, 391, 400, 501, 502, 955, 958, 960, 962, 964, 965, 969, 970, 974, 975];

/** All six the same element gives the most; the last two rows are what each single hero adds. */
const auras = [
  { effects: { 106: 0.01, 126: 0.01 }, text: 323037 },
  { effects: { 106: 0.03, 126: 0.03 }, text: 323038 },
  { effects: { 106: 0.06, 126: 0.06 }, text: 323039 },
  { effects: { 106: 0.09, 126: 0.09 }, text: 323040 },
  { effects: { 106: 0.12, 126: 0.12 }, text: 323041 },
  { effects: { 106: 0.16, 126: 0.16 }, text: 323042 },
  { effects: { 196: 0.02 }, text: 23186 },
  { effects: { 191: 0.04 }, text: 23187 },
];

/** The largest group of one element decides the halo of a guild war team. */
const guildAuras = (): Row[] =>
  range(2, 6)
    .reverse()
    .flatMap((count) =>
      range(1, 6).map((element) => ({ elements: JSON.stringify({ [element]: count }), element_no: `aura_${count}` })),
    );

export const effectTables: MakeTables = (texts) => ({
  BaseEffectList: [
    ...attributes.map(({ id, name, flat }) => ({
      effect_id: id,
      effect_name: name,
      effect_no: `buff_${id}`,
      effect_data_type_2: flat ? 1 : 2,
    })),
    ...states.map((id) => ({
      effect_id: id,
      effect_name: texts.add('state', id, phrase(`state.${id}`)),
      effect_no: `buff_${id}`,
      effect_data_type_2: 1,
    })),
    ...shown.map((id) => ({
      effect_id: id,
      effect_name: texts.add('state', id, phrase('state.other')),
      effect_no: id === 964 || id === 965 ? `skillbuff_${id}` : `buff_${id}`,
      effect_data_type_2: 1,
    })),
  ],
  BaseElementLightNewList: auras.map(({ effects, text }, i) => ({
    egid: i + 1,
    element_num: i < 6 ? i + 1 : 0,
    effects: JSON.stringify(effects),
    element_no: `aura_${i + 1}`,
    element_desc: text,
  })),
  BaseElementLightList: guildAuras().map((row, i) => ({ egid: i + 1, ...row })),
});
