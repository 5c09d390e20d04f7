import { type Samples, avatar, lineup, sample, say, screen } from '#ui/previewSamples';

const card = (more: () => Samples) =>
  screen(() =>
    sample('BaseUserInfoMainSkin', {
      txG: avatar(504, 0.85),
      levelTxt: 61,
      genderImg: 'base_female',
      nameTxt: 'MossyPebble',
      guildTxt: `${say(190014)}The Teapots`,
      idTxt: 'ID 100117',
      combatTxt: 39400,
      heroTitleTxt: say(21049),
      heroC: lineup([
        [504, 120],
        [557, 110],
        [0, 0],
        [524, 110],
        [507, 100],
        [502, 100],
      ]),
      infoBtn: say(20333),
      emailBtn: say(20122),
      friendBtn: say(190038),
      ...more(),
    }),
  );

export const previews = {
  PlayerCard: card(() => ({})),
  PlayerCardShort: card(() => ({
    frameImg: { height: 308 },
    emailBtn: { visible: false },
    friendBtn: { visible: false },
    blackBtn: { visible: false },
  })),
};
