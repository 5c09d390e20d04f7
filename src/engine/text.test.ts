import { expect, test } from 'vitest';
import { makeStage, tapAt } from '../../tests/stage';
import { Input } from './Input';
import { kit } from './kit';
import { Label, drawTexts } from './Label';
import { escapeMarkup, parseMarkup, readColor } from './markup';
import { type TextStyle, layOut } from './textLayout';

const make = (values: Partial<Label>): Label => Object.assign(new Label(), { size: 22, ...values });

const plain: TextStyle = {
  ...{ size: 20, color: '#ffffff', weight: 600, outline: 0, outlineColor: '#000000' },
  ...{ align: 'left', spacing: 0, width: 0, words: true },
};

test('one line is as high as its letters, and sizes are right in the same call', () => {
  const label = make({ text: 'Hello' });
  expect(label.textHeight).toBe(22);
  const { textWidth } = label;
  label.text = 'Hello Hello';
  expect(label.textWidth).toBeGreaterThan(textWidth * 2);
  label.width = textWidth + 4;
  expect(label.textHeight).toBe(44);
  expect(label.height).toBe(44);
  label.lineSpacing = 6;
  expect(label.height).toBe(50);
});

test.each([
  ['between words', true, 'The quick brown fox jumps over', 3],
  ['at any letter', false, 'Thequickbrownfoxjumpsover', 3],
  ['a word that is too long is cut', true, 'Thequickbrownfoxjumpsover', 3],
  ['Chinese words', true, '背包已满，请先清理背包后再领取奖励。', 4],
  ['no stop alone', false, '背包已满请去。', 2],
  ['not within a time', true, '残り 09:35:55 です', 3],
])('lines end %s', (_name, wordWrap, text, lines) => {
  const label = make({ width: 120, wordWrap, text });
  expect(label.textHeight).toBe(lines * 22);
  expect(label.textWidth).toBeLessThanOrEqual(121);
});

test.each([
  [
    'Japanese endings with their words',
    true,
    300,
    'ヒーローの星が上がりました。殿堂ポイントを受け取りましょう！',
    ['受け取りましょう！'],
  ],
  ['no hyphen first', true, 118, 'Grand Cross-Server Cup', ['Cross-']],
  ['honoured words', true, 250, 'イベントアイテムを集めて、ごほうびと交換しよう！', ['ごほうびと']],
  ['numbers with what they count', true, 160, 'もらえるVIP経験値+6480と30日間のカード', ['+6480', '30日']],
  ['words that no dictionary has', true, 120, 'เหรียญของกิลด์ที่ชนะ ดันเจี้ยนของซีซัน', ['กิลด์', 'ดันเจี้ยน', 'ซีซัน']],
  ['names that no dictionary has', true, 120, 'ได้แก่นพลังฮีโร่คืนเมื่อเมลซานกลับมา', ['แก่นพลัง', 'เมลซาน']],
  ['words made of others', true, 120, 'มีของขวัญรอคุณที่เป้าหมายใหม่', ['ของขวัญ', 'เป้าหมาย']],
  ['at least their parts', true, 70, 'สัตว์เลี้ยง', ['สัตว์', 'เลี้ยง']],
  [
    'Latin words among Chinese letters',
    false,
    160,
    '这次活动的礼包 legend pack 已经售罄100200个',
    ['legend', 'pack', '100200'],
  ],
])('lines keep %s', (_name, words, width, text, whole) => {
  for (let size = 16; size < 30; size += 1) {
    const { pieces } = layOut([{ text }], { ...plain, size, width, words });
    for (const part of whole) expect(pieces.filter((piece) => piece.text.includes(part))).toHaveLength(1);
  }
});

test('no paragraph ends in a line with hardly a word', () => {
  const { pieces } = layOut([{ text: '泼墨大王正在镇外吵吵闹闹。\n去吧！' }], {
    ...plain,
    width: 240,
    align: 'center',
  });
  const lines = pieces.map(({ text }) => text);
  expect([lines.length, lines.at(-1)]).toEqual([3, '去吧！']);
  expect(lines[1]?.length).toBeGreaterThan(3);
});

test('lines of high letters never stand in each other', () => {
  const heightOf = (text: string) => layOut([{ text }], { ...plain, spacing: -6 }).height;
  expect(['one\ntwo', '購入\n受取', 'thêm điểm\nkế tiếp'].map(heightOf)).toEqual([34, 40, 40]);
});

test('a line whose letters shrink keeps its height', () => {
  const heights = ['One', 'One very long title'].map((text) => make({ width: 90, fit: true, text }));
  expect(heights.map(({ height }) => height)).toEqual([22, 22]);
  expect(heights[1]?.textHeight).toBeLessThan(22);
});

test('a countdown keeps its size while its digits change', () => {
  const label = make({ width: 70, fit: true, text: '00:00:00' });
  const { textHeight } = label;
  label.text = '11:11:11';
  expect(label.textHeight).toBe(textHeight);
});

test('a stop stays with the word before it, also when that is coloured', () => {
  const label = make({ width: 110, runs: parseMarkup('<b>背包已满请</b>。') });
  expect(label.textHeight).toBe(22);
  label.runs = parseMarkup('<b>背包已满请</b>去。');
  expect(label.textHeight).toBe(44);
});

test('a text that cannot be drawn keeps no other from it', () => {
  const stage = makeStage();
  const [bad, good] = [stage.addChild(make({ text: 'a' })), stage.addChild(make({ text: 'b' }))];
  bad.draw = () => {
    throw new Error('no');
  };
  expect(drawTexts).toThrow('no');
  drawTexts();
  expect(good.view.slot).not.toBeNull();
});

test('the longest log is drawn to its last line', () => {
  const log = makeStage().addChild(make({ text: Array.from({ length: 300 }, (_, at) => `line ${at}`).join('\n') }));
  drawTexts();
  const { height = 0, scale = 1 } = log.view.slot ?? {};
  expect(height / scale).toBeGreaterThan(300 * 22);
});

test('a text that must fit shrinks instead of wrapping', () => {
  const label = make({ width: 120, fit: true, text: 'Collect everything' });
  expect(label.textHeight).toBeLessThan(22);
  expect(label.textWidth).toBeLessThanOrEqual(120);
  label.text = 'OK';
  expect(label.textHeight).toBe(22);
});

test('where that makes letters small, the text takes the lines that its height has room for, and keeps its words whole', () => {
  const label = make({ width: 80, height: 44, fit: true, text: 'Collect everything' });
  expect(label.textHeight).toBeGreaterThan(22);
  expect(label.textHeight).toBeLessThanOrEqual(44);
  label.text = 'Collectmore';
  expect(label.textHeight).toBeLessThan(22);
});

test.each([
  ['a <font color=293452>b</font>', 'a |b #047a4c'],
  ["<font color='#47a4c' size = 30>x<b>y</b></font>z", 'x #047a4c 30|y #047a4c 30 bold|z'],
  ['<font color=0x82401B stoke=2>a</color>b', 'a #82401b|b'],
  ['<font stroke=2 strokecolor=46281a>a</font>', 'a #46281a 2'],
  ["<a href='event:http://x.y/?a=1'>go</a><br>on", 'go underline http://x.y/?a=1|\non'],
  ['1 < 2 and <bold>3</bold> &lt;b&gt; &#65;&constructor;', '1 < 2 and <bold>3</bold> <b> A&constructor;'],
  ['</font></b><b>open <u>ends', 'open  bold|ends bold underline'],
])('markup %s', (markup, runs) => {
  const shown = parseMarkup(markup).map(({ text, ...look }) =>
    [text, ...Object.entries(look).map(([key, value]) => (value === true ? key : value))].join(' '),
  );
  expect(shown.join('|')).toBe(runs);
});

test('a foreign text in markup is shown as it is', () => {
  const name = `<a href='event:x'>&lt;</a>`;
  expect(parseMarkup(`<b>${escapeMarkup(name)}</b>`)).toEqual([{ text: name, bold: true }]);
  expect(readColor('red')).toBeUndefined();
});

test('a tap on a link tells its value, one beside it nothing', () => {
  const stage = makeStage();
  const label = stage.addChild(make({ x: 100, y: 100 }));
  label.runs = parseMarkup("see <a href='event:42'>here</a> or there");
  const heard: unknown[] = [];
  label.addEventListener('link', (event) => heard.push(event.data));
  tapAt(stage, 100 + make({ text: 'see ' }).textWidth + 5, 110);
  tapAt(stage, 102, 110);
  expect(heard).toEqual(['42']);
  label.text = 'see nothing';
  expect(stage.hitTest(110, 110), 'without a link it lets touches by').toBe(stage);
});

test('texts by number follow the language', () => {
  const stage = makeStage();
  const before = { ...kit };
  kit.message = (id) => `${kit.language}${id}`;
  kit.language = 'en';
  const label = stage.addChild(make({ msg: 7 }));
  kit.language = 'ja';
  stage.removeChild(label);
  stage.addChild(label);
  expect(label.text).toBe('ja7');
  label.text = 'own';
  label.refresh();
  expect(label.text).toBe('own');
  Object.assign(kit, before);
});

test('a field takes what it may and shows a password as dots', () => {
  const field = Object.assign(new Input(), { maxLength: 4, prompt: 'How many?' });
  let changes = 0;
  field.addEventListener('change', () => (changes += 1));
  field.type('12\n345');
  expect([field.text, changes]).toEqual(['12 3', 1]);
  const secret = Object.assign(new Input(), { password: true });
  secret.type('käse');
  expect([secret.text, secret.runs[0]?.text]).toEqual(['käse', '••••']);
});
