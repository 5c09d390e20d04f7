import { phrase } from '#content/texts/phrases';
import { type Text, textId } from '#content/texts/texts';
import type { Row } from './archive';
import type { MakeTables } from './tables';
import { stageName } from './stages';

/** Steps of the tutorial at which the guide speaks, and the voice that goes with it: 1 greets, 2 points, 22 praises. */
const speeches: Record<number, number> = {
  1: 1,
  4: 2,
  5: 0,
  6: 2,
  7: 22,
  8: 2,
  9: 22,
  10: 2,
  11: 0,
  13: 2,
  14: 22,
  16: 22,
  17: 2,
  21: 0,
  22: 2,
  26: 22,
  29: 2,
  30: 0,
  34: 0,
  35: 0,
  38: 0,
  40: 1,
  41: 2,
  43: 2,
  44: 22,
  45: 1,
  // the first visit to the homestead
  1001: 2,
  1002: 2,
  1003: 22,
};
/** Steps from here on belong to single features. */
const ASIDE = 100;

const CAMPAIGN = 4;
/** What to do next, for the first days after the tutorial: a stage to clear, or a feature to open. */
const steps: { day: number; stage?: number; open?: [feature: number, text: Text] }[] = [
  { day: 1, stage: 2 },
  { day: 1, open: [7, phrase('guide.hero')] },
  { day: 1, stage: 5 },
  { day: 1, open: [9, phrase('guide.summon')] },
  { day: 1, stage: 8 },
  { day: 1, open: [7, phrase('guide.tier')] },
  { day: 1, stage: 11 },
  { day: 1, stage: 14 },
  { day: 1, open: [6, phrase('guide.smith')] },
  { day: 1, stage: 17 },
  { day: 1, stage: 20 },
  { day: 1, stage: 30 },
  { day: 2, stage: 40 },
  { day: 2, stage: 50 },
  { day: 2, stage: 60 },
  { day: 3, stage: 70 },
  { day: 3, stage: 80 },
  { day: 3, stage: 95 },
];

export const guideTables: MakeTables = (texts) => ({
  BaseGuideVoicesList: Object.entries(speeches).map(([step, voice]) => ({
    guide_id: Number(step),
    message_id: texts.add('guide', Number(step), phrase(`guide.${step}`)),
    voice_file_name: voice ? `audio${voice}` : '',
  })),
  // how far new players get is told by what the guide says last
  BaseLostNodesList: Object.keys(speeches)
    .map(Number)
    .filter((step) => step < ASIDE)
    .map((step) => ({ node_id: 1000 + step, node_message_id: textId('guide', step) })),
  BaseGuideC1List: steps.map(({ day, stage, open }, i): Row => {
    const id = 1011 + 10 * i;
    const [feature, text] = open ?? [CAMPAIGN, phrase('guide.stage', { n: stageName(stage ?? 0) })];
    return {
      guide_id: id,
      limit_level: 1,
      limit_day: day,
      guide_type: stage ? 1 : 3,
      act_open_id: stage ?? 0,
      guide_func_type: stage ? 3 : 0,
      desc: texts.add('guide', id, text),
      func_id: feature,
    };
  }),
});
