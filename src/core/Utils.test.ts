/*
 * Checks the static helpers of Utils, NumberUtil and TimeUtil by their results: patterns, amounts,
 * names, money marks, dates and the clock. The helpers take their words from the language table
 * `texts` and their surroundings from `lumo`, so a hook writes both before each test. These
 * objects are shared and changed in place: a test may replace one of the hook's values for itself,
 * and the hook sets it again for the next. The clock's tests run on a ManualTime, which they move
 * on by hand.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { ManualTime } from '../engine/time/ManualTime.ts';
import { lumo } from '../lumo.ts';
import { Language } from './Language.ts';
import { NumberUtil } from './NumberUtil.ts';
import { TimeUtil } from './TimeUtil.ts';
import { Utils } from './Utils.ts';

/**
 * This must be the table that the formatters read, not a copy, or the words assigned below would
 * not show up in their results.
 */
const texts = Language.getInstance().getObject();
/**
 * `lumo.SceneData` points to this one object, so a test that changes `inBcMap` here changes what
 * the helpers see.
 */
const scene = { inBcMap: false };

beforeEach(() => {
  scene.inBcMap = false;
  Object.assign(lumo, { SceneData: scene, SourceUtils: { defaultLanguageType: () => 1 } });
  // With these texts amounts count by 万 (10,000) and 亿 (100,000,000). The last table of the file
  // fills in `ThousandsUnits` and gets thousands instead.
  Object.assign(texts, { ThousandsUnits: '', 600910: '万', 600911: '亿', 27003: 'over', 508590: '%s left' });
  // English units: their letters must not be taken for fields of a pattern.
  Object.assign(texts, { 720011: '%s days ', 720012: '%s hours ', 720013: '%s mins ', 720014: '%s secs ' });
  Object.assign(texts, { 719005: 'day', 719006: 'hour', 719007: 'minute', 719008: 'second' });
  Object.assign(texts, { 599201: '%sd', 599202: '%sh', 599203: '%sm' });
  // The sets of units differ in wording, so a result shows which set its formatter took: 90000
  // seconds are '1 days 1 hours', '1day' or '1d1h', and 3660 are '1H1M' in capitals.
  Object.assign(texts, { 730128: '%sD', 730129: '%sH', 730130: '%sM', 730131: '%sS' });
  // Keys 290521 to 290530 hold the numerals from one to ten; larger numbers are put together from
  // them.
  for (let n = 1; n <= 10; n++) texts[290520 + n] = '一二三四五六七八九十'[n - 1];
});

// Values fill the placeholders from left to right, `%s` and `%d` alike. A placeholder without a
// value stays, and a value without a placeholder is dropped. `$&` comes out as written, though a
// plain string `replace` would expand it. A placeholder inside a value is filled by the next one:
// '<%d>', 1, 2 turns '%s-%s' into '<1>-2'.
test.each([
  ['%s of %d', ['a'], 'a of %d'],
  ['%d%', [50], '50%'],
  ['%d%%', [5, 6], '5%'],
  ['%s', ['$& $1'], '$& $1'],
  ['%s-%s', ['<%d>', 1, 2], '<1>-2'],
  ['100%%d', [7], '1007'],
])('stringFormat(%j, %j)', (format, values, result) => {
  expect(Utils.stringFormat(format, ...values)).toBe(result);
});

describe('amounts', () => {
  // Shortening begins at 100,000, and trailing zeros go: 150,000,000 is '1.5亿'. 123,456,789 /
  // 100,000,000 = 1.23456789 keeps four decimals as '1.2346亿', while the same amount below zero
  // keeps two. What is no number gives '0', and so does -0.001, without a minus sign.
  test.each([
    [99999, '99,999'],
    [100000, '10万'],
    ['123456', '12.35万'],
    [150000000, '1.5亿'],
    [123456789, '1.2346亿'],
    [1e9, '10亿'],
    [-123456789, '-1.23亿'],
    [1.5, '1.5'],
    [-0.001, '0'],
    [null, '0'],
    ['none', '0'],
  ])('ConvertNumberCommon(%j) is %s', (value, text) => expect(Utils.ConvertNumberCommon(value)).toBe(text));

  // Each row holds a function, because the table is built before the hook has written the units.
  // ConvertNumberCommon2 rounds whole units down, so 199,999,999 is '1亿' but -12.3456万 becomes
  // '-13万'. Utils.ceil rounds to the nearest whole number, with halves away from zero: -2.5 gives
  // -3. For formatNumber2, 12,345,670,500 / 10,000 = 1,234,567.05, and the zero after the point
  // must survive.
  test.each([
    ['without units', () => Utils.ConvertNumberCommon(123456789, 2, false), '123,456,789'],
    ['a higher threshold', () => Utils.ConvertNumberCommon(123456, 2, true, 1e6), '123,456'],
    ['whole hundred millions', () => Utils.ConvertNumberCommon2(199999999), '1亿'],
    ['whole ten thousands', () => Utils.ConvertNumberCommon2(-123456), '-13万'],
    ['trailing zeros stay', () => Utils.ConvertNumberCommon2(1.5), '1.50'],
    ['trailing zeros stay, without units', () => Utils.ConvertNumberCommon2(123456.5, 2, false), '123,456.50'],
    ['whole ten thousands, from a threshold', () => Utils.ConvertNumberCommon2(123456, 2, true, 1e6), '123,456'],
    ['formatNumber', () => Utils.formatNumber(5e8), '50000.00万'],
    ['formatNumber, plain', () => Utils.formatNumber(100000), '100000'],
    ['formatNumber2', () => Utils.formatNumber2(1e9), '1,000,000,000'],
    ['formatNumber2, shortened', () => Utils.formatNumber2(7129000000), '712,900万'],
    ['formatNumber2, leading zeros', () => Utils.formatNumber2(12345670500, 2), '1,234,567.05万'],
    ['formatNumber2, in the largest unit', () => Utils.formatNumber2(12345670500, 1, 1), '123.5亿'],
    ['toFixed', () => Utils.toFixed(1234.5), '1,234.50'],
    ['toFixed, whole', () => Utils.toFixed(2), '2'],
    ['toFixedNumber', () => Utils.toFixedNumber(1234.567), 1234.57],
    ['separators', () => Utils.currencyForamt(-1234567), '-1,234,567'],
    ['separators, short', () => Utils.currencyForamt(-123), '-123'],
    ['down to ten thousands', () => Utils.formatNumberInt('19999'), 10000],
    ['down to ten thousands, no number', () => Utils.formatNumberInt('none'), 0],
    ['up to ten thousands', () => Utils.formatNumberIntCeil(10001), 20000],
    ['ceil, half up', () => Utils.ceil(2.5), 3],
    ['ceil, half down', () => Utils.ceil(-2.5), -3],
    ['the whole number in front', () => Utils.number2int('-12.9px'), -12],
    ['no number in front', () => Utils.number2int('px'), NaN],
    ['degrees', () => NumberUtil.ConvertNumberDegree(1234.5, 1), '1,234.5'],
    ['all figures', () => NumberUtil.ConvertNumberWithoutUnit(123456789), '123,456,789'],
    ['percent', () => NumberUtil.ConvertNumberPrecent(12.5), '12.50%'],
    ['percent of nothing', () => NumberUtil.ConvertNumberPrecent(0), '0%'],
  ])('%s', (_, result, expected) => expect(result()).toBe(expected));

  // Whole numbers from 1 to 99 have words; anything else gets a message as its result, and 100 is
  // already refused. Ten to nineteen start with 十 alone, so 12 is '十二' and not '一十二'.
  test.each([
    [1, '一'],
    [10, '十'],
    [12, '十二'],
    [20, '二十'],
    [99, '九十九'],
    [3.5, '只支持整数'],
    [100, '不支持大于100的数'],
    [0, '不支持小于1的数'],
  ])('%d in words', (value, words) => expect(NumberUtil.ConvertNumberToLocalNumber(value)).toBe(words));

  test('decimal sums leave no dust', () => {
    // `toBe` compares exactly, which is the point here: plain arithmetic gives
    // 0.30000000000000004.
    expect(NumberUtil.numAdd(0.1, 0.2)).toBe(0.3);
    // Scaling to whole numbers is not enough without rounding, since 0.14 * 100 is
    // 14.000000000000002.
    expect(NumberUtil.numAdd(0.14, 0.01)).toBe(0.15);
    expect(NumberUtil.numSub(0.3, 0.1)).toBe(0.2);
    expect(NumberUtil.numMulti(1.1, 3)).toBe(3.3);
    expect(NumberUtil.numDiv(0.3, 0.1)).toBe(3);
    // As text this number is '1e-7', which has no decimal point, so counting the digits behind one
    // would find none.
    expect(NumberUtil.numAdd(1e-7, 1)).toBe(1.0000001);
  });

  test('random numbers reach both ends and nothing else', () => {
    // With even draws, the chance that 300 of them miss one of the three numbers is practically
    // nil.
    const drawn = new Set(Array.from({ length: 300 }, () => Utils.random(2, 4)));
    expect([...drawn].sort()).toEqual([2, 3, 4]);
  });
});

describe('names', () => {
  // The two lengths weigh characters differently: 李 counts two in the first and three in the
  // second, so '李ab1' is 2 + 3 = 5 and 3 + 3 = 6. The second is not the UTF-8 length, where 'é'
  // would take two bytes instead of one. An empty name is refused, as are a space and an accented
  // letter.
  test.each([
    ['李ab1', 5, 6, true],
    ['é', 1, 1, false],
    ['a b', 3, 3, false],
    ['', 0, 0, false],
    ['a.b', 3, 3, false],
  ])('%j', (name, length, bytes, allowed) => {
    expect(Utils.getStringLength(name)).toBe(length);
    expect(Utils.checkStringLength(name)).toBe(bytes);
    expect(Utils.hasNameEnable(name)).toBe(allowed);
  });

  test('a full stop belongs to English names', () => {
    Object.assign(lumo, { SourceUtils: { defaultLanguageType: () => 3 } });
    expect(Utils.hasNameEnable('J.Doe')).toBe(true);
  });

  test('texts are shortened by the room they take', () => {
    expect(Utils.stringBeautySub('abcdef', 4)).toBe('abcd');
    // A Chinese character takes two places, so 商会 uses up all four and no letter follows.
    expect(Utils.stringBeautySub('商会ab', 4)).toBe('商会');
    expect(Utils.stringBeautySub('商会商会', 2)).toBe('商');
  });
});

describe('money marks', () => {
  test('the business competition speaks of points, except for money it does not replace', () => {
    expect(Utils.getRichCash(true)).toBe('[img]FCommon_Cash_png[/img] ');
    expect(Utils.getCoinIcon(6)).toBe('');
    // The same call must now answer differently, so the mark has to be chosen at each call and not
    // kept from the first.
    scene.inBcMap = true;
    expect(Utils.getRichCash(true)).toBe('[img]FActivity_BcConsumePoint_png[/img]');
    expect(Utils.getRichPersonCach()).toBe('[img]FCommon_PersonalCash_png[/img]');
  });

  test('a price is red when gold and binding gold together do not pay it', () => {
    // `Gold` is text here. Joined instead of added, '5' and 5 would make 55 and a price of 11
    // would look payable; the right sum is 10, which just pays a price of 10.
    Object.assign(lumo, { RoleData: { Gold: '5', BindingGold: 5 } });
    const label = { textColor: 0 };
    Utils.setMoneyColor(4, label, 10);
    expect(label.textColor).toBe(0xffffff);
    Utils.setMoneyColor(4, label, 11);
    expect(label.textColor).toBe(0xff0000);
  });

  test('a reward called "constructor" has no money type', () => {
    expect(Utils.getRewardMoneyType('bindingGold')).toBe(4);
    // A lookup in a plain object would find the `constructor` that it inherits and return a
    // function.
    expect(Utils.getRewardMoneyType('constructor')).toBeUndefined();
  });
});

describe('dates', () => {
  // Months count from 0, so this is 3 February 2026, 09:05:07 in local time. The helpers take
  // seconds, hence the division.
  const instant = new Date(2026, 1, 3, 9, 5, 7).getTime() / 1000;

  test.each([
    ['yyyy-MM-dd hh:mm:ss', '2026-02-03 09:05:07'],
    ['yy M/d q', '26 2/3 1'],
    ['MM月dd日hh时mm分', '02月03日09时05分'],
  ])('dateFormat(%s)', (pattern, text) => expect(Utils.dateFormat(pattern, instant)).toBe(text));

  // English changes a pattern of month and day, with or without a time; one with a year, or with a
  // time alone, stays as it is. The no-break space keeps month and day on one line.
  test.each([
    ['MM.dd hh:mm', '02.03 09:05', 'Feb\u00a03 09:05'],
    ['M.d', '2.3', 'Feb\u00a03'],
    ['yyyy.MM.dd', '2026.02.03', '2026.02.03'],
    ['hh:mm', '09:05', '09:05'],
  ])('shortDate(%s) names the month in English', (pattern, chinese, english) => {
    const isEnglish = vi.spyOn(Language, 'isEnglish').mockReturnValue(false);
    expect(Utils.shortDate(pattern, instant)).toBe(chinese);
    isEnglish.mockReturnValue(true);
    expect(Utils.shortDate(pattern, instant)).toBe(english);
  });

  // The largest unit in the pattern takes in whatever is above it: 3725 seconds are 62 minutes and
  // 5 seconds under 'mm:ss', and 90000 are 25 hours unless the pattern has a `d`.
  test.each([
    ['hh:mm:ss', 90000, '25:00:00'],
    ['d h', 90000, '1 1'],
    ['mm:ss', 3725, '62:05'],
    ['m', 90000, '1500'],
  ])('diffTimeFormat(%s, %d)', (pattern, s, text) => expect(Utils.diffTimeFormat(pattern, s)).toBe(text));

  // Rounding differs by formatter. FormatShopExpectedTime counts minutes up, so 3599 seconds make
  // 60 minutes and read '1h', while formatTime3 cuts them to '59minute'. FormatTime5Up adds one to
  // a whole day, but leaves 59 seconds alone. The second argument of FormatTime5 limits the units
  // shown, that of FormatTime6 selects which ones; a value they do not know gives undefined.
  test.each([
    [() => Utils.formatCreateTime(instant), '2026.02.03'],
    [() => TimeUtil.FormatLocalTime(String(instant)), '2026/02/03 09:05'],
    [() => Utils.formatTime(360000), '100:00:00'],
    [() => Utils.formatTime(59), '00:00:59'],
    [() => TimeUtil.FormatTime(3725), '62:05'],
    [() => TimeUtil.FormatTime(90000, 3), '25:00:00'],
    [() => Utils.formatTime2(90000), '1 days 1 hours'],
    [() => Utils.formatTime3(90000), '1day'],
    [() => Utils.formatTime3(3599), '59minute'],
    [() => Utils.formatTime3(0), '0second'],
    [() => Utils.FormatTime2(86400), '1 days 0 hours'],
    [() => TimeUtil.FormatTime2(30), '1 mins'],
    [() => Utils.FormatTime3(3725), '1 hours 2 mins'],
    [() => Utils.FormatTime3(59), '0 mins 59 secs'],
    [() => Utils.FormatShopExpectedTime(59), '0h1m'],
    [() => Utils.FormatShopExpectedTime(3599), '1h'],
    [() => Utils.FormatShopExpectedTime(86400), '1d'],
    [() => Utils.FormatShopExpectedTime(90059), '1d1h'],
    [() => TimeUtil.FormatTime5(3660), '1H'],
    [() => TimeUtil.FormatTime5(3660, 2), '1H1M'],
    [() => TimeUtil.FormatTime5(3600, 2), '1H'],
    [() => TimeUtil.FormatTime5(0, 2), '0S'],
    [() => TimeUtil.FormatTime5(3660, 3), undefined],
    [() => TimeUtil.FormatTime5Up(86400), '2D'],
    [() => TimeUtil.FormatTime5Up(59), '59S'],
    [() => TimeUtil.FormatTime6(3725, 0), '3725S'],
    [() => TimeUtil.FormatTime6(3725, 2), '62M5S'],
    [() => TimeUtil.FormatTime6(90061, 3), '25H1M1S'],
    [() => TimeUtil.FormatTime6(3600, 4), '0D1H0M0S'],
    [() => TimeUtil.FormatTime6(90061, 5), '1D1H1M'],
    [() => TimeUtil.FormatTime6(3725, 6), undefined],
    [() => TimeUtil.FormatTime8(3725), '1 hours 2 mins'],
    [() => TimeUtil.FormatTime8(0), '1 secs'],
  ])('%s', (text, expected) => expect(text()).toBe(expected));
});

describe('the clock', () => {
  // Despite its name this is 11:00 local time, one hour before the ranges below end. The day
  // matters too: it is a 31st.
  const noon = new Date(2026, 0, 31, 11, 0, 0).getTime();
  let time: ManualTime;

  beforeEach(() => {
    time = ManualTime.install(noon);
    // With both at zero the server's time equals the device's, which the first expectation below
    // relies on.
    Utils.ServerTime = Utils.ServerTimeStamp = 0;
  });

  test('runs on from the last answer of the server', () => {
    expect(Utils.getServerTimeMill()).toBe(noon);
    // The half second tells the two getters apart: getServerTime drops it and getTime goes up to
    // the next second. After 2500 ms more the sum is a whole second, and they agree.
    Utils.ServerTime = 1_000_000_000_500;
    Utils.ServerTimeStamp = noon;
    expect([Utils.getServerTime(), Utils.getTime()]).toEqual([1_000_000_000, 1_000_000_001]);
    time.advance(2500);
    expect([Utils.getServerTime(), Utils.getTime()]).toEqual([1_000_000_003, 1_000_000_003]);
  });

  test('a date is read right on the 31st of another month', () => {
    // Setting only the month of a date on the 31st would give 31 April, which JavaScript turns
    // into 1 May.
    expect(Utils.strtotime('20260415', 8)).toBe(new Date(2026, 3, 15, 8).getTime() / 1000);
    expect(Utils.getServerTimeYmd()).toBe(20260131);
    expect(Utils.getZerohour(noon / 1000 + 3599)).toBe(Utils.getCurDayTime(0, 0, 0));
  });

  // Both ends lie outside the range, and a range across midnight does not match. Times need their
  // seconds: '10:00' fails. `now` may also be a time stamp in seconds. With the last argument true
  // the result is the seconds left, 12:00 - 11:00 = 3600.
  test.each([
    ['10:00:00', '12:00:00', '11:00:00', 3600],
    ['10:00:00', '12:00:00', '10:00:00', false],
    ['10:00:00', '12:00:00', '12:00:00', false],
    ['10:00', '12:00:00', '11:00:00', false],
    ['23:00:00', '01:00:00', '23:30:00', false],
    ['10:00:00', '12:00:00', noon / 1000, 3600],
  ])('TimeRange(%s, %s, %s)', (start, end, now, left) => {
    expect(TimeUtil.TimeRange(start, end, now, true)).toBe(left);
    expect(TimeUtil.TimeRange(start, end, now)).toBe(left !== false);
  });

  test('an expiry is over one second later, and counts whole days up before', () => {
    expect(Utils.getExpireTimeStr(noon / 1000 - 1)).toBe('over');
    // 86401 seconds are one second more than a day, so the count goes up to 2.
    expect(Utils.getExpireTimeStr(noon / 1000 + 86401)).toBe('2 left');
  });

  // `Number` would turn null and the empty text into 0, and `parseInt` would read 12 from '12a';
  // none of them may pass.
  test.each([
    [null, false],
    ['', false],
    ['0', true],
    ['12a', false],
  ])('isNum(%j) is %s', (value, isNumber) => expect(Utils.isNum(value)).toBe(isNumber));

  test('a timer ticks on its owner until its listener is taken away', () => {
    const owner = { ticks: 0 };
    const tick = function (this: typeof owner): void {
      this.ticks++;
    };
    // The interval is in seconds: 0.05 is 50 ms, and four rounds end at 200 ms. Removing the
    // listener at 100 ms leaves two ticks counted, but the timer itself runs on until its fourth
    // round.
    const timer = Utils.createTimer(tick, owner, 0.05, 4);
    timer.start();
    time.advance(100);
    Utils.removeTimer(timer, tick, owner);
    time.advance(50);
    expect([owner.ticks, timer.running]).toEqual([2, true]);
    time.advance(50);
    expect(timer.running).toBe(false);
  });

  test('a later call comes after the next frame has been painted', () => {
    const call = vi.fn();
    Utils.callLater(call);
    time.frames(1);
    expect(call).not.toHaveBeenCalled();
    time.frames(1);
    // The empty list matters: the callback gets no arguments, not even a frame's time.
    expect(call).toHaveBeenCalledWith();
  });
});

// Below a million these amounts shorten only if nothing is lost: 150,000 is '150K', but 346,500 is
// written out. 999,999 rounds up to '1M', whereas ConvertNumberCommon2 cuts 1,999,999 to '1.99M'.
// Beyond the last unit the number itself grows, as in '12,345T'.
test.each([
  ['ConvertNumberCommon', 99_999, undefined, '99,999'],
  ['ConvertNumberCommon', 123_456, undefined, '123,456'],
  ['ConvertNumberCommon', 150_000, undefined, '150K'],
  ['ConvertNumberCommon', 346_004, undefined, '346,004'],
  ['ConvertNumberCommon', 346_500, undefined, '346,500'],
  ['ConvertNumberCommon', 999_999, undefined, '1M'],
  ['ConvertNumberCommon', -86_500_000, undefined, '-86.5M'],
  ['ConvertNumberCommon', 296_296_296, undefined, '296.3M'],
  ['ConvertNumberCommon', 1.2345e16, undefined, '12,345T'],
  ['ConvertNumberCommon2', 1_999_999, undefined, '1.99M'],
  ['formatNumber', 1_500_000, 0, '1.5M'],
  ['formatNumber', 72_000, 0, '72,000'],
  ['formatNumber2', 1_000_000_000, undefined, '1,000,000,000'],
  ['formatNumber2', 12_345_678_901, undefined, '12.3B'],
] as const)('in a language that counts by thousands, %s(%d, %s) is %s', (format, value, decimals, result) => {
  // Set here and not in the table, since the hook resets it before each row.
  texts.ThousandsUnits = 'K|M|B|T';
  expect(Utils[format](value, decimals)).toBe(result);
});
