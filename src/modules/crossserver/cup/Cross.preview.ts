import { MCAn } from '#core/MCAn';
import { Component } from '#engine/Component';
import type { Group } from '#engine/Group';
import type { List } from '#engine/List';
import { type Samples, fill, figure, head, prizes, rows, screenOf } from '#ui/previewScreen';

const boss = (hero: number, element: number, name: string) =>
  screenOf('WorldBossMainSkin', {
    bgImg: { source: `role_zhenyingbg${element}_jpg` },
    bossC: figure(hero, 160, 330, 0.9),
    elementImg: { source: `base-zhengying${element}` },
    bossNameTxt: name,
    countDownTxt: 'Time left: 1d 06:24:10',
    prizeC: prizes('{"d":1000,"p":{"5":10,"17":5,"1":3}}', 0.7, 80),
    topNameTxt1: 'Count Crumpet',
    topScoreTxt1: '12,841,920',
    topNameTxt2: 'Tilda',
    topScoreTxt2: '11,207,004',
    topNameTxt3: 'Bartleby of the Corridor',
    topScoreTxt3: '9,910,377',
    headImg: { source: 'm319' },
    myRankTxt: 'Your place: 12',
    myScoreTxt: 'Points: 4,991,234',
    timesTxt: 'Attempts left: 3',
  });

const hidden = { visible: false };

const names =
  'Count Crumpet,Tilda,Otto,Princess Marzipan,Barnaby,Juniper,Bartleby,Maude,Finch,Clementine,Ottilie,Marigold'.split(
    ',',
  );
const faces = [10509, 518, 444, 10412, 512, 526, 557, 555, 487, 508, 10501, 319];
/** A slot of the bracket: who stands there, nobody yet, or somebody who is out. */
const seat =
  (player: number | null, isOut = false) =>
  (slot: Component) =>
    void fill(slot, {
      emptyImg: { visible: player === null },
      headC: player === null ? {} : head(faces[player % 12]!),
      outImg: { visible: isOut },
      nameBg: { visible: player !== null },
      genderImg: { source: '' },
      nameTxt: player === null ? '???' : names[player % 12]!,
    });
/** A group of eight after one round, with the second one to come. */
const groupOfEight = (): Samples => {
  const through = [0, 3, 4, 6];
  const samples: Samples = {};
  for (let at = 0; at < 8; at += 1) {
    samples[`item32_${at}`] = seat(at, !through.includes(at));
    samples[`img32_${at}`] = { visible: through.includes(at) };
  }
  through.forEach((player, at) => (samples[`item16_${at}`] = seat(player)));
  for (let at = 0; at < 4; at += 1) samples[`img16_${at}`] = hidden;
  for (let at = 0; at < 4; at += 1) samples[`recod32_${at}`] = { icon: 'crossPVP_luxiang' };
  Object.assign(samples, { item8_0: seat(null), item8_1: seat(null), item4_0: seat(null) });
  return Object.assign(samples, { img8_0: hidden, img8_1: hidden, recod8_0: hidden });
};
const bracket: Samples = {
  titleLab: 'Masters',
  typeBtn0: { skinState: 'down' },
  roundTxt: 'Group 1',
  timeLab: 'Starts in: 02:14:33',
  ...groupOfEight(),
};
const lastFour: Samples = {
  titleLab: 'Masters',
  typeBtn1: { skinState: 'down' },
  tab2: hidden,
  timeLab: 'Ended',
  GroupAll4: hidden,
  group4: { visible: true },
  item4_4: seat(0),
  item4_5: seat(1),
  item4_6: seat(3),
  item4_7: seat(11),
  img4_1: hidden,
  img4_2: hidden,
  item2_0: seat(0),
  item2_1: seat(11),
  img2_0: hidden,
  item1_0: seat(11),
  recod4_0: { icon: 'crossPVP_luxiang' },
  recod4_1: { icon: 'crossPVP_luxiang' },
  recod2_0: { icon: 'crossPVP_luxiang' },
};

const heroes = (ids: readonly number[], level: number) => (place: Group) =>
  ids.forEach((id, at) => {
    const cell = fill(new Component('HerosCellItemSkin'), {
      gridImg: { source: 'base-cellNormal5' },
      icon: { source: `m${id}` },
      element: { source: `base-zy${(at % 6) + 1}` },
      levelTxt: level,
    });
    place.addChild(Object.assign(cell, { x: at * 62, scaleX: 0.54, scaleY: 0.54 }));
  });
const card =
  (player: number, power: string, gifts: readonly string[], more: Samples = {}, skinState = '') =>
  (part: Component) =>
    void fill(Object.assign(part, { skinState }), {
      defaultInfobg: hidden,
      headC: head(faces[player]!, 1),
      genderImg: { source: player % 2 ? 'base_female' : 'base_male' },
      nameTxt: names[player]!,
      combatTxt: power,
      serverTxt: 'S3 Inkwell',
      guildTxt: 'The Teapots',
      heroC: heroes(
        player % 2 ? [10501, 518, 526, 508, 10412, 433] : [10509, 444, 557, 10403, 10502, 461],
        140 - player,
      ),
      guildTxt0: gifts[0]!,
      guildTxt1: gifts[1]!,
      guildTxt2: gifts[2]!,
      resultImg: { source: '' },
      ...more,
    });
const pairing = (one: number, other: number, isFought = false) => {
  const row = new Component('CrossServerPVPKnockoutItemSkin');
  const result = (name: string): Samples => (isFought ? { resultImg: { source: name } } : {});
  return fill(row, {
    upCard: card(one, '128.4K', ['214', '36', '4'], result('crossPVP_win2')),
    downCard: card(other, '121.9K', ['187', '52', '11'], result('crossPVP_fail2')),
    vsImg: { visible: !isFought },
    recordBtn: { visible: isFought },
  });
};

/** Fighters as they stand in a battle. */
const fighters = (place: Group): void =>
  [
    [10509, 444, 557, 10403, 10502, 461],
    [10501, 518, 526, 508, 10412, 433],
  ].forEach((team, side) =>
    team.forEach((hero, at) => {
      const clip = new MCAn(`m${hero}`, 'stand');
      const x = 262 - Math.floor(at / 3) * 118 - (at % 3) * 26;
      const y = 130 + (at % 3) * 98;
      place.addChild(Object.assign(clip, { x: side ? 640 - x : x, y, scaleX: side ? -0.82 : 0.82, scaleY: 0.82 }));
    }),
  );
const buffs = Object.fromEntries(
  Array.from({ length: 12 }, (_, at) => [
    `buff${at}`,
    { source: `petlineup_atlas_json.lineup_buff${((at * 5) % 6) + 1}` },
  ]),
);

const season = (date: string, best: readonly number[]): Samples => ({
  titleTxt: `Season ${date}`,
  ...Object.fromEntries(
    best.flatMap((player, at): [string, Samples[string]][] => [
      [`headC${at}`, head(faces[player]!, 0.9)],
      [`genderImg${at}`, { source: player % 2 ? 'base_female' : 'base_male' }],
      [`nameTxt${at}`, names[player]!],
    ]),
  ),
});

export const previews = {
  HallOfFame: screenOf(
    'WorldBossRecordSkin',
    {
      pageBtn1: { skinState: 'down' },
      recordC: hidden,
      fameC: { visible: true },
      fameList: rows([
        season('2026-1207', [0, 3, 4, 11]),
        season('2026-1123', [5, 0, 6, 2]),
        season('2026-1109', [10, 7, 0, 8]),
      ]),
    },
    false,
  ),
  PastResults: screenOf(
    'WorldBossRecordSkin',
    {
      pageBtn0: { skinState: 'down' },
      eventBtn0: { skinState: 'down' },
      timeTxt0: '1d 06:24:10',
      timeTxt1: '',
      timeTxt2: '5d 02:00:41',
      recordList: (list: List<Samples>) => {
        list.rowSkin = 'WorldBossRecordItemSkin';
        rows(
          names.map((name, at) => ({
            bgImg: { source: at < 3 ? `rank_item_bg${at + 1}` : 'base_skillbg3' },
            rankImg: { source: at < 3 ? `base-rank${at + 1}` : '' },
            rankTxt: at < 3 ? '' : at + 1,
            headC: head(faces[at]!),
            levelTxt: 140 - at * 3,
            genderImg: { source: at % 2 ? 'base_female' : 'base_male' },
            nameTxt: name,
            serverTxt: `S${(at % 5) + 1} Inkwell`,
            scoreTxt: (12_841_920 - at * 711_204).toLocaleString('en'),
          })),
        )(list);
      },
    },
    false,
  ),
  WorldBoss: boss(532, 3, 'Pepper'),
  WorldBossBlot: boss(20507, 6, 'King Blot'),
};
