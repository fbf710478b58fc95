import { beforeEach, expect, it, vi } from 'vitest';
import { Language } from '../core/Language.ts';
import { AppConfig } from '../core/platform/AppConfig.ts';
import { NumberUtil } from '../core/NumberUtil.ts';
import { Utils } from '../core/Utils.ts';
import { lumo } from '../lumo.ts';
import { MsgRule } from './MsgRule.ts';
import { NetArgDecoder } from './NetArgDecoder.ts';

const sentences: Record<string, string> = { 718103: 'city %s', 710003: '%s %s', 710004: '%s x%s' };
const merge = { IsMerge: true };

beforeEach(() => {
  merge.IsMerge = true;
  vi.spyOn(Language, 'isEnglish').mockReturnValue(false);
  vi.spyOn(Language, 'getLanguage').mockImplementation(
    (key) => sentences[key] ?? (Number.isFinite(Number(key)) ? `<${key}>` : ''),
  );
  Object.assign(lumo, {
    AppConfig,
    Utils,
    NumberUtil,
    GameData: merge,
    Language,
    Config: {
      Official: { 3: { ElectionType: '12|0' }, 4: { ElectionType: '0|7' }, 5: { ElectionType: '12|7' } },
      ClanGveMission: { 2: { Reward: { cash: 50, silver: 6 } } },
    },
    StaffData: { getStaffName: (...ids: number[]) => ids.join('-') },
    ConfigOfficial: { GetPrivilegeValue: () => 125 },
  });
});

it.each<[string, unknown]>([
  ['24◆1001', '<901001>'],
  ['0◆a★b', 'a,b'],
  ['23◆51', '<119501>'],
  ['23◆0', '<742029>'],
  ['15◆88', '15,88'],
  ['2◆3', '<740012>'],
  ['2◆4', '<740007>'],
  ['2◆5', '<740012><740007>'],
  ['2◆6', ''],
  ['9◆1', 12.5],
  ['11◆2', ['50 <710011>', '6 <710012>']],
  ['11◆9', ''],
  ['12◆1★30', '<710010> 30'],
  ['21◆1001★2', '<901001> x2'],
  ['32◆1★2', [1, 2]],
  ['35◆0', ''],
  ['35◆30005', 'city 5'],
  ['35◆110005', '<500111>'],
  ['35◆2', '<500102>'],
  ['38◆1|A|2|B|0|', '<742024>、A<742031><300006>'],
  ['38◆50||0|B|1|3,,4', '<742026>、B<742032><742027>、<742033><740012>、<742033><740007>'],
  ['38◆1|A', 'error'],
  ['72◆1200034', '12-34'],
  ['101◆2', '<723222>'],
  ['117◆203', '<118553>'],
  ['117◆903', undefined],
  ['128◆1,20,30', '<726012>(20,30)'],
])('%s becomes %j', (param, value) => {
  expect(NetArgDecoder.DecodeSingleParam(param)).toEqual(value);
});

it('writes English lists with English commas, and a post behind a name in small letters', () => {
  vi.spyOn(Language, 'isEnglish').mockReturnValue(true);
  Object.assign(sentences, { 742031: ' clan ', 300005: 'President', 742032: ' consortium ', 742028: 'Member' });
  expect(NetArgDecoder.DecodeSingleParam('38◆500|A|1|B|2|')).toBe('A clan president, B consortium member');
  expect(NetArgDecoder.DecodeSingleParam('93◆2')).toBe('<758105>, <758105>');
});

it('names a district by its map alone where servers were not merged', () => {
  merge.IsMerge = false;
  expect(NetArgDecoder.DecodeSingleParam('35◆30005')).toBe('<500103>');
});

it('repeats a word as often as is sensible', () => {
  const count = (param: string): number => String(NetArgDecoder.DecodeSingleParam(param)).split('<').length - 1;
  expect(['87◆3', '93◆-1', '87◆x', '87◆99999999999'].map(count)).toEqual([3, 0, 0, 100]);
  expect(NetArgDecoder.DecodeSingleParam('93◆2')).toBe('<758105>、<758105>');
  sentences[758004] = 'shop,';
  expect(NetArgDecoder.DecodeSingleParam('88◆2')).toBe('shop,shop');
});

it.each([
  ['', 'Param Error'],
  ['24◆1◆2', 'Param Error'],
  ['41◆1', 'Func Not Exist'],
  ['999◆1', 'Func Not Exist'],
  ['Str◆x', 'Func Not Exist'],
  ['constructor◆x', 'Func Not Exist'],
])('"%s" is answered with "%s"', (param, text) => {
  expect(NetArgDecoder.DecodeMutiParam(param)).toEqual([text]);
});

it('decodes whole lists, and plain ids where a view has one at hand', () => {
  expect(NetArgDecoder.DecodeMutiParam('24◆1◎20◆5')).toEqual(['<900001>', 5]);
  expect(NetArgDecoder.DecodeMutiParam(null)).toEqual([]);
  expect(NetArgDecoder.OfficialHandler(5)).toBe('<740012><740007>');
  expect(NetArgDecoder.mapPosition(2_0007_0123_0045)).toEqual({ map_type: 2, serverId: 7, x: 123, y: 45 });
});

it('has a decoder for every kind that is no link', () => {
  const kinds = Object.values(MsgRule).filter((kind) => typeof kind === 'string');
  expect(kinds).toHaveLength(141);
  expect(kinds.filter((kind) => `${kind}Handler` in NetArgDecoder)).toHaveLength(75);
});
