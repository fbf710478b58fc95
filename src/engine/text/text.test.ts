/*
 * Pins down where layoutText breaks lines, how beginning and ellipsis shorten a text, and which
 * characters clusters keeps in one piece. The tables go through the helper lines, which works at
 * size 100, where an ideograph is 100 wide; the other tests look at positions, boxes and outlines
 * in the layout itself.
 */
import { expect, test } from 'vitest';
import { beginning, clusters, defaultStyle, ellipsis, layoutText } from './layout.ts';

const lines = (text: string, width: number, even = false): string[] =>
  layoutText([{ text }], { ...defaultStyle, size: 100 }, { width, lineSpacing: 0, align: 0, even }).lines.map((line) =>
    line.pieces.map((piece) => piece.text).join(''),
  );

// In "一二，三" at 200 the comma would begin the second line, so 二 moves down with it. "one two" fits
// into 460, yet the no-break blank before "ab" pulls "two" down as well. A character wider than
// the line still gets a line, and an empty text gives one empty line.
test.each([
  ['一二三四五', 200, ['一二', '三四', '五']],
  ['一二，三', 200, ['一', '二，', '三']],
  ['用钥匙打开看看吧。', 700, ['用钥匙打开看', '看吧。']],
  ['各店铺加成20%', 500, ['各店铺加成', '20%']],
  ['one two one two ab', 840, ['one two one', 'two ab']],
  ['one two one. two', 700, ['one two one.', 'two']],
  ['one two three', 460, ['one two', 'three']],
  ['abcdefghij', 230, ['abc', 'defg', 'hij']],
  ['共 1,234,567', 500, ['共', '1,234,567']],
  ['累计66/98个', 500, ['累计', '66/98个']],
  ['level +40', 420, ['level', '+40']],
  ['card ×12', 300, ['card', '×12']],
  ['at 12:40–23:50', 620, ['at', '12:40–23:50']],
  ['1 May – 2 May', 400, ['1 May –', '2 May']],
  ['还剩1天', 300, ['还剩', '1天']],
  ['到5月12日', 400, ['到', '5月12日']],
  ['等5小时吧', 320, ['等', '5小时', '吧']],
  ['one two\u00a0ab', 460, ['one', 'two\u00a0ab']],
  ['one\u00a0two', 300, ['one\u00a0', 'two']],
  ['Tea House Lv 24', 620, ['Tea House', 'Lv 24']],
  ['新港区（3，4）的店', 650, ['新港区', '（3，4）的店']],
  ['Town (32, 33)', 600, ['Town', '(32, 33)']],
  ['a\n\nb', 500, ['a', '', 'b']],
  ['', 100, ['']],
  ['宽', 10, ['宽']],
])('%j at width %i wraps into %j', (text, width, expected) => {
  expect(lines(text, width)).toEqual(expected);
});

// Filling each line would split seven ideographs at 600 into six and one; the even break gives
// four and three. At 400 the break comes after three, which keeps 公益 whole.
test.each([
  ['Bring 8 shops to level 10', 1150, ['Bring 8 shops', 'to level 10']],
  ['aa bb aa bb aa bb aa', 440, ['aa bb aa', 'bb aa', 'bb aa']],
  ['Congratulations to all', 830, ['Congratulations', 'to all']],
  ['abcdefghij kl', 230, ['abc', 'defg', 'hij', 'kl']],
  ['一二三四五六七', 600, ['一二三四', '五六七']],
  ['升级了，快去看看吧', 800, ['升级了，', '快去看看吧']],
  ['礼包没领，我带来了一个', 1000, ['礼包没领，', '我带来了一个']],
  ['空的。奖励、邀请和好友的信都送到这里', 1400, ['空的。奖励、邀请和', '好友的信都送到这里']],
  ['会员的公益建筑', 400, ['会员的', '公益建筑']],
  ['one\ntwo', 460, ['one', 'two']],
])('%j at width %i breaks evenly into %j', (text, width, expected) => {
  expect(lines(text, width, true)).toEqual(expected);
});

test('what is typed out stays on the line where it ends up', () => {
  const text = 'one two\none  👨‍👩‍👧 two ab';
  // The layout is made from the whole text, and beginning gets a prefix of it. After 5 characters
  // "one t" stands on the first line, and the two lines not reached yet exist but are empty.
  const layout = layoutText([{ text }], { ...defaultStyle, size: 100 }, { width: 460, lineSpacing: 0, align: 0.5 });
  const linesAfter = (typed: number): string[] =>
    beginning(layout, text.slice(0, typed)).lines.map(({ pieces }) => pieces.map((piece) => piece.text).join(''));
  expect([0, 5, 9, text.length].map(linesAfter)).toEqual([
    ['', '', ''],
    ['one t', '', ''],
    ['one two', 'o', ''],
    ['one two', 'one  👨‍👩‍👧', 'two ab'],
  ]);
});

test('whatever is written gets through, and stays inside its width', () => {
  const pieces = [' ', '   ', '\u00a0', '\t', '\n', 'a', 'word', 'Lv ', '12', ',', '(', '，', '、', '月', '小时', '👨‍👩‍👧'];
  let seed = 1;
  // The fixed seed gives the same texts in every run, so a failure can be repeated.
  const roll = (sides: number): number => (seed = (seed * 48271) % 2147483647) % sides;
  // Blanks do not count, since a line break may swallow them.
  const letters = (text: string): string => text.replace(/\s/g, '');
  for (let n = 0; n < 100_000; n++) {
    const text = Array.from({ length: roll(12) }, () => pieces[roll(pieces.length)]).join('');
    const [width, even] = [100 * (1 + roll(8)), roll(2) === 0];
    const broken = lines(text, width, even);
    const isKept = letters(broken.join('')) === letters(text);
    // A line laid out again at the same width must not break a second time.
    const isInside = broken.every((line) => lines(line, width).length === 1);
    if (!isKept || !isInside)
      expect.fail(`${JSON.stringify(text)} at width ${width} becomes ${JSON.stringify(broken)}`);
  }
});

test('what belongs together stays together', () => {
  expect(clusters('a👨‍👩‍👧é🇨🇳b')).toEqual(['a', '👨‍👩‍👧', 'é', '🇨🇳', 'b']);
});

test('runs keep their styles, and the highest one makes the line', () => {
  const layout = layoutText([{ text: '小' }, { text: '大', size: 50, colour: 1 }], defaultStyle, {
    width: 400,
    lineSpacing: 0,
    align: 1,
  });
  // 小 is 24 wide in the default style and 大 is 50, together 74; align 1 puts the line at 400 - 74
  // = 326.
  expect(layout).toMatchObject({ textWidth: 74, textHeight: 60, lines: [{ x: 326, width: 74 }] });
  expect(layout.lines[0].pieces).toMatchObject([
    { text: '小', x: 0 },
    { text: '大', x: 24, style: { colour: 1 } },
  ]);
});

test.each(['99', ' 99'])('a coin goes to the next line with its price in %j', (price) => {
  const coin = { text: '   ', box: { width: 100, overhang: 50 } };
  const layout = layoutText(
    [{ text: 'Spend ' }, coin, { text: price }],
    { ...defaultStyle, size: 100 },
    {
      width: 480,
      lineSpacing: 0,
      align: 0,
    },
  );
  // Two pieces on the second line mean that coin and price moved together, with or without a blank
  // between them.
  expect(layout.lines.map((line) => line.pieces.length)).toEqual([1, 2]);
});

test('a long name is cut inside its width', () => {
  const cut = ellipsis([{ text: '非常非常长的公司名字' }], { ...defaultStyle, size: 20 }, 100);
  expect(cut.textWidth).toBeLessThanOrEqual(100);
  expect(cut.lines[0].pieces[0].text.endsWith('…')).toBe(true);
});

test('the blank between outlined words is wider by the outline', () => {
  const widthOf = (text: string, stroke: number): number =>
    layoutText([{ text }], { ...defaultStyle, stroke }, { width: Infinity, lineSpacing: 0, align: 0 }).lines[0].width;
  // Both blanks, the plain and the no-break one, grow by the outline: 2 * 3 = 6. The ideographs
  // below have no blank to widen.
  expect(widthOf('Host a\u00a0banquet', 3) - widthOf('Host a\u00a0banquet', 0)).toBeCloseTo(6);
  expect(widthOf('宴会', 3)).toBe(widthOf('宴会', 0));
});
