/*
 * Checks number formulas, colours, the languages of a channel, message texts and the loading of
 * table archives. The text tests follow a string from bracket tags or message codes through markup
 * to parsed runs. The archive tests pack small tables in memory and hand them to LoadData through
 * a faked transport. Tables and GlobalData are shared between tests, so they are filled, emptied
 * or set before use.
 */
import { App } from '#core/App';
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { GlobalData } from '#core/GlobalData';
import { encodeTable, packTables } from '#content/tables/archive';
import { onFailure } from '#engine/events';
import { transport, resources } from '#engine/resources';
import { BaseFormula } from './BaseFormula';
import { BaseMessagesList } from './BaseMessagesList';
import { ColorType } from './ColorType';
import { LangType } from './LangType';
import { LoadData } from './LoadData';
import { BaseChipList, BasePropList } from './tables/items';
import { fillTable } from './tables';

/**
 * Loading reports through callbacks, so this polls until the condition holds and fails after 30
 * seconds.
 */
const settle = async (done: () => boolean): Promise<void> => vi.waitFor(() => expect(done()).toBe(true), 30_000);

// Language and channel are global, and so are the spied transport and App: left as they are, they
// would leak into the next test.
afterEach(() => {
  GlobalData.LANGUAGE = 'zh_CN';
  GlobalData.quDao = 1;
  vi.restoreAllMocks();
});

test.each([
  ['calcHpUp', [1000, 1, 0], 1000],
  ['calcHpUp', [1000, 11, 10], 6200],
  ['calcHpUp', [999, 2, 1], 1317],
  ['calcSpeedUp', [100, 1, 9], 160],
  ['calcArmorUp', [55, 2], 60],
  ['calcFightingCapacity', [605, 100, 30, 0], 230],
  ['calcDailyTaskExp', [2], 3000],
  ['calcCampChallengeWipeOut', [4], 200],
  ['calcfastprice', [9], 30],
  ['calcJumpTower', [150, 100], 0.25],
  ['calcJumpTower', [300, 100], 0.5],
  ['calcBraveGateGoldPrize', [41, 1], 20000],
  ['calcHeroBagNow', [110], 300],
] as const)('%s %j', (name, values, result) => {
  // A method looked up by name loses its object, so call() hands BaseFormula back as this. The
  // cast lets rows with different numbers of arguments share one call.
  expect((BaseFormula[name] as (...all: number[]) => number).call(BaseFormula, ...values)).toBe(result);
});

test('colours by name and quality', () => {
  expect(ColorType.getColor('GREEN')).toBe(ColorType.GREEN);
  expect(ColorType.getColor('white')).toBe(ColorType.DEFAULT);
  // Qualities just outside the range, here 0 and 11, give 0 instead of failing.
  expect([0, 5, 10, 11].map((q) => ColorType.getColorByQuality(q))).toEqual([0, ColorType.GOLDEN, ColorType.RED, 0]);
  expect([3, 10, 14, 15].map((q) => ColorType.getColorByQualityNew(q))).toEqual([0x2a5aa9, 0xf64173, 0xfbd7fd, 0]);
  expect(ColorType.parseHtmlType(ColorType.GREEN)).toBe('#47a4c');
});

test.each([
  [1, 'en zh_TW zh_CN th vi ko ja'],
  [5501, 'zh_CN'],
  [5602, 'en zh_TW zh_CN th vi ko ja'],
  [5605, 'ko en zh_TW'],
  [20036, 'ko en zh_TW'],
  [5606, 'ja en zh_TW'],
  [101, ''],
])('the languages of channel %i', (channel, languages) => {
  GlobalData.quDao = channel;
  // Joining the list makes its order part of the check, not just its members.
  expect(LangType.getLangListByQuDao().join(' ')).toBe(languages);
});

describe('texts', () => {
  // The language has to be set again for each test, because the outer afterEach puts it back to
  // zh_CN. The rows have English texts only.
  beforeEach(() => {
    GlobalData.LANGUAGE = 'en';
    fillTable('BaseMessagesList', [
      { message_id: 1, message_en: 'a<br>b<br>c' },
      { message_id: 2, message_en: '{rep1} and {rep2}' },
      { message_id: 3, message_en: 'three' },
    ]);
  });

  test('a message, its lines, and what stands in for a missing one', () => {
    expect(BaseMessagesList.getMessage(1)).toBe('a\nb\nc');
    expect(BaseMessagesList.getErrorMessage(99, 'no such')).toBe('no such');
    GlobalData.LANGUAGE = 'ko';
    // The row exists but has no Korean text: the result is empty, with no fall back to English.
    // The id may also be a string.
    expect(BaseMessagesList.getMessage('1')).toBe('');
  });

  // After the message number come its parameters: 0_ puts in plain text, 1_ another message by its
  // id. So 0_word_lost|1_3 fills {rep1} with "word", dropping what follows the next underscore,
  // and {rep2} with "three". Text that isn't a whole <MSG_...> code stays as it is.
  test.each([
    ['<MSG_3>', 'three'],
    ['MSG_3', 'MSG_3'],
    ['<MSG_2|0_word_lost|1_3>', 'word and three'],
    ['<b>|0_x>', '<b>|0_x>'],
    ['<MSG_2|0_<i>|1_3>', '<i> and three'],
  ])('%s reads %s', (text, result) => {
    expect(BaseMessagesList.getMessageFormat(text)).toBe(result);
  });

  test('what others write never becomes markup', () => {
    // Runs both steps that a written text goes through: bracket tags become markup, then markup
    // becomes runs.
    const shown = (text: string) => BaseMessagesList.getParser(BaseMessagesList.getHtmlStr(text));
    const all = (text: string) =>
      shown(text)
        .map((run) => run.text)
        .join('');
    // The input holds a backslash and an n, which turn into a real line break. 293452 is
    // ColorType.GREEN in decimal, and a bracket that is no known tag vanishes.
    expect(BaseMessagesList.getHtmlStr('a[green|x]\\nb[1|2|3]')).toBe('a<font color=293452>x</font>\nb');
    // The fields are tag, colour, size, address and label; the tag's case doesn't matter.
    expect(shown('[LINK|blue|24|https://a.b/?c=1&d=2|go]')).toEqual([
      { text: 'go', color: '#2a5aa9', size: 24, underline: true, link: 'https://a.b/?c=1&d=2' },
    ]);
    expect(shown('[link|blue|24|javascript:x|go]')[0]?.link).toBeUndefined();
    // Quotes, angle brackets and spaces in the address are percent-encoded, so it can't end its
    // own attribute and start a second link.
    expect(shown("[link|blue|24|https://a'><a href='event:evil|go]").map((run) => run.link)).toEqual([
      'https://a%27%3E%3Ca%20href=%27event:evil',
    ]);
    // Angle brackets that were typed stay visible as text, and so does a bracket that is never
    // closed.
    expect(all('<font size=200>[red|<u>x</u>] [open')).toBe('<font size=200><u>x</u> [open');
    expect(shown('<font size=200>x')[0]?.size).toBeUndefined();
    // With true as second argument, markup inside a parameter stays text: the whole message is one
    // run without a link.
    const log = BaseMessagesList.getMessageFormat("<MSG_2|0_<a href='event:1'>|1_3>", true);
    expect(BaseMessagesList.getParser(log).map((run) => run.link)).toEqual([undefined]);
  });

  test('colour tags', () => {
    expect(BaseMessagesList.getRichText('<green>a</c><gray>b</c>')).toBe(
      '<font color=293452>a</font><font color=16643282>b</font>',
    );
    expect(BaseMessagesList.getRichTextForSkill('<g>5<e><br>')).toBe('<font color=0x00ff00>5</font>\n');
  });
});

describe('the archive', () => {
  const int = (name: string) => ({ name, type: 'INT' as const });
  const text = (name: string) => ({ name, type: 'STRING' as const });
  // Packs three small tables; extra adds further ones or replaces one of the same name. The two
  // props share an id on purpose, and "é" takes more than one byte in UTF-8.
  const archive = (extra: Record<string, Uint8Array> = {}): Uint8Array =>
    packTables({
      BasePropList: encodeTable(
        [int('prop_id'), text('prop_no'), { name: 'share', type: 'FLOAT' }],
        [
          { prop_id: 1, prop_no: '', share: 0.1 },
          { prop_id: 1, prop_no: 'é', share: 0 },
        ],
      ),
      BaseHelpList: encodeTable([int('id')], [{ id: 1 }]),
      BaseMessagesList: encodeTable(
        [int('message_id'), text('message_en'), text('message_ko')],
        [{ message_id: 7, message_en: 'seven', message_ko: '일곱' }],
      ),
      ...extra,
    });
  resources.retries = 0;
  // Starts loading with the given bytes, or with a failing transport for null. The returned steps
  // go on filling while the load runs, so tests wait on them.
  const load = (bytes: Uint8Array | null) => {
    const fetched = vi.spyOn(transport, 'bytes').mockImplementation(async () => {
      if (!bytes) throw new Error('offline');
      // The copy has a buffer of its own, holding exactly these bytes even if the original is a
      // view into a larger one.
      return bytes.slice().buffer;
    });
    const steps: number[] = [];
    new LoadData().getResByUrl('x', (step) => void steps.push(step));
    return { steps, fetched };
  };

  test('fills the tables once, then the texts of one language', async () => {
    // A filled table would count as loaded, and nothing would be fetched.
    fillTable('BasePropList', []);
    const { steps, fetched } = load(archive());
    await settle(() => steps.length === 3);
    expect(steps).toEqual([1, 2, 3]);
    // Of two rows with the same id the later one is found, while num below still counts both.
    expect(BasePropList.getInfo('1')).toEqual({ prop_id: 1, prop_no: 'é', share: 0 });
    expect(BasePropList.num).toBe(2);
    expect(BasePropList.getInfo(1)).toBeInstanceOf(BasePropList.Info);
    expect(BasePropList.getInfo(1)).not.toBeInstanceOf(BaseChipList.Info);

    GlobalData.LANGUAGE = 'ko';
    // Another language is read from the message data kept in GlobalData, without a new download.
    new LoadData().decode_msg(GlobalData.messageObj, 'BaseMessagesList.data', (step) => void steps.push(step));
    await settle(() => steps.length === 4);
    expect(BaseMessagesList.getMessageInfo(7)).toEqual({ message_id: 7, message_ko: '일곱' });

    // This transport would throw, so finishing at once with step 3 shows that filled tables are
    // not fetched again.
    expect(load(null).steps).toEqual([3]);
    expect(fetched).toHaveBeenCalledTimes(1);
  });

  test.each([
    ['missing', null, "x can't be loaded"],
    ['no archive', new Uint8Array(9), 'invalid zip data'],
    ['cut short', archive({ BaseChipList: encodeTable([int('chip_id')], [{ chip_id: 1 }]).slice(0, -1) }), 'bounds'],
    [
      'of an unknown type',
      archive({
        BaseChipList: Buffer.from(encodeTable([int('x')], [{ x: 1 }]).map((byte) => (byte === 73 ? 74 : byte))),
      }),
      "Cannot find Type 'JNT'",
    ],
  ])('asks to try again when it is %s', async (_what, bytes, message) => {
    fillTable('BasePropList', []);
    const failures: string[] = [];
    const stop = onFailure((error) => failures.push(String(error)));
    const asked = vi.fn<(...values: unknown[]) => void>();
    // The question is put only through an alert manager, so one is faked and its arguments are
    // recorded.
    vi.spyOn(App, 'has').mockReturnValue(true);
    vi.spyOn(App, 'AlertManger', 'get').mockReturnValue({ showWinForLogin: asked } as never);
    const { steps } = load(bytes);
    await settle(() => asked.mock.calls.length > 0);
    stop();
    expect(failures.join()).toContain(message);
    expect(steps).not.toContain(3);
    vi.spyOn(transport, 'bytes').mockResolvedValue(archive().slice().buffer as ArrayBuffer);
    // The sixth argument is the callback that tries again; with a working transport it must carry
    // the load through to step 3.
    const [retry] = asked.mock.calls.map((call) => call[5] as () => void);
    retry?.();
    await settle(() => steps.at(-1) === 3);
    expect(BasePropList.num).toBe(2);
  });
});
