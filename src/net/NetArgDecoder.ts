import { isDistrict } from '../core/TileGID.ts';
import { inPhrase } from '../core/words.ts';
import { report } from '../engine/report.ts';
import { lumo } from '../lumo.ts';
import { MsgRule } from './MsgRule.ts';

/** Between the parts of a server message's argument text. */
export const NetArgSplitFlag = {
  SplitFirst: '◎',
  SplitSecond: '◆',
  SplitThird: '★',
  ArgConcatFlag: ',',
  SplitTitle: '|',
} as const;

/** The arguments of one parameter; callers that have a plain id at hand pass just that. */
type Args = readonly string[] | string | number;
type Decoded = string | number | readonly string[] | number[] | undefined;
type Decoder = (args: Args) => Decoded;

interface MapPosition {
  map_type: number;
  serverId: number;
  x: number;
  y: number;
}

/** The server says how often a word is repeated; nobody wants to read more than this. */
const MOST_REPEATS = 100;

const list = (args: Args): readonly string[] => (Array.isArray(args) ? args : [String(args)]);
const first = (args: Args): string => list(args)[0] ?? '';
const number = (args: Args): number => Number(first(args));
const text = (key: string | number): string => lumo.Language.getLanguage(key);
const filled = (key: number, ...values: unknown[]): string => lumo.Utils.stringFormat(text(key), ...values);
const joined = (args: Args): string => list(args).join(NetArgSplitFlag.ArgConcatFlag);

/** The text whose key lies so far behind the first one. */
const textFrom =
  (base: number, step = 1): Decoder =>
  (args) =>
    text(base + step * number(args));

/** Marks a value as clickable: the views split it at the comma. */
const link =
  (kind: MsgRule): Decoder =>
  (args) =>
    [kind, ...list(args)].join(NetArgSplitFlag.ArgConcatFlag);

/** Chinese has two commas, which English lists do without. */
const listed = (words: readonly string[], comma: '、' | '，' | ''): string =>
  words.join(comma && lumo.Language.isEnglish() ? ', ' : comma);

const repeated =
  (key: number, comma: '、' | '，' | ''): Decoder =>
  (args) => {
    const times = Math.min(Math.max(Math.trunc(number(args)) || 0, 0), MOST_REPEATS);
    return listed(Array<string>(times).fill(text(key)), comma);
  };

const twoDigits = (value: number): string => String(value).padStart(2, '0');

function official(args: Args): string {
  const row = lumo.Config.Official[number(args)];
  if (!row) return '';
  return String(row.ElectionType)
    .split('|')
    .map((part) => (part === '0' || part === '' ? '' : text(740000 + Number(part))))
    .join('');
}

/** A share of items or money handed out: small ids are money. */
function allotted(args: Args): string {
  const [id, amount] = list(args);
  return Number(id) < 100 ? filled(710003, text(710010), amount) : filled(710004, text(900000 + Number(id)), amount);
}

function mapName(args: Args): string {
  const value = number(args);
  if (value === 0) return '';
  const type = Math.floor(value / 10000);
  const server = value % 10000;
  return lumo.GameData.IsMerge && isDistrict(type) && server !== 0
    ? filled(718100 + type, server)
    : text(500100 + (type || value));
}

/** Who appears in a notice: rank, posts in the clan, and public posts, as far as there are any. */
function noticeTitle(args: Args): string {
  const fields = first(args).split(NetArgSplitFlag.SplitTitle);
  if (fields.length !== 6) return 'error';
  const [rank, firstName, firstPost, secondName, secondPost, officials] = fields;
  const titles: string[] = [];
  if (Number(rank) === 1) titles.push(text(742024));
  else if (Number(rank) <= 10) titles.push(text(742025));
  else if (Number(rank) <= 100) titles.push(text(742026));
  if (Number(firstPost) > 0) titles.push(firstName + text(742031) + inPhrase(300004 + Number(firstPost)));
  if (Number(secondPost) > 0) titles.push(secondName + text(742032) + inPhrase(742026 + Number(secondPost)));
  for (const id of officials.split(',')) if (id) titles.push(text(742033) + official(id));
  return listed(titles, '、');
}

function roleTitle(args: Args): string | undefined {
  const value = number(args);
  const index = value % 100;
  const keys = [undefined, 723202 + 10 * index, 118550 + index, 118590 + index, 118600 + index];
  const key = keys[Math.floor(value / 100)];
  return key === undefined ? undefined : text(key);
}

/** One decoder a kind, named after it; kinds without one are links. */
const decoders = {
  StrHandler: joined,
  LangHandler: (args: Args) => text(first(args)),
  OfficialHandler: official,
  ClanPositionHandler: textFrom(300004),
  CompanyHandler: joined,
  BuildingHandler: textFrom(500000),
  StaffNameHandler: (args: Args) => lumo.StaffData.getStaffName(...list(args).map(Number)),
  StaffSkillHandler: joined,
  OfficialDutyHandler: textFrom(1002000),
  OfficialAddHandler: (args: Args) => lumo.ConfigOfficial.GetPrivilegeValue(number(args)) / 10,
  ClanGveHandler: (args: Args) => text(309000 + 100 * (number(args) - 1)),
  ClanGveMissionHandler: (args: Args) => {
    const row = lumo.Config.ClanGveMission[number(args)];
    // One mission that the tables do not know must not cost the whole list of messages.
    if (!row) return '';
    const { cash, silver } = row.Reward as { cash: number; silver: number };
    return [filled(710003, lumo.Utils.ConvertNumberCommon(cash), text(710011)), filled(710003, silver, text(710012))];
  },
  ClanAllotItemsHandler: allotted,
  RoleSkillHandler: textFrom(111000),
  RoleHonorHandler: textFrom(110000),
  RoleIdHandler: link(MsgRule.RoleId),
  ClanIdHandler: link(MsgRule.ClanId),
  ConsortiumIdHandler: number,
  DepartmentNameHandler: textFrom(601001),
  OfficialIdHandler: number,
  NumberHandler: number,
  ConsortiumGiveHandler: allotted,
  FriendInvestIdHandler: number,
  CarIdHandler: (args: Args) => text(number(args) > 0 ? 119500 + (number(args) % 50) : 742029),
  ItemIDHandler: textFrom(900000),
  ResourceIDHandler: textFrom(710010),
  LotteryTypeHandler: textFrom(340410),
  LotteryWinTypeHandler: textFrom(340420),
  PurchaseIDHandler: textFrom(500000),
  PermillageHandler: (args: Args) => number(args) / 10,
  GroupBuyTypeHandler: textFrom(311000),
  LandMarkTypeHandler: textFrom(312100),
  PurchaseDividentHandler: (args: Args) => list(args).map(Number),
  ClanSkillTypeHandler: textFrom(304100),
  BoatHandler: textFrom(105300),
  MapTypeHandler: mapName,
  BuildingPublicHandler: (args: Args) => text(lumo.ConfigBuildingShop.GetPublicTypeLanguageID(number(args))),
  ScienceNumberHandler: (args: Args) => lumo.Utils.ConvertNumberCommon(number(args)),
  NoticeTitleHandler: noticeTitle,
  ContentHandler: (args: Args) => text(number(args)),
  ClanBattleHandler: textFrom(322000),
  ClanBattleClkHandler: list,
  HarbourHandler: textFrom(105100),
  RoleMedalHandler: textFrom(110110),
  ClanTitleHandler: textFrom(300720),
  ClanGroupBuyResultHandler: list,
  NewStaffNameHandler: (args: Args) =>
    lumo.StaffData.getStaffName(Math.floor(number(args) / 100000), number(args) % 100000),
  ClanAreaHandler: textFrom(322401),
  ClanArenaResultHandler: (args: Args) => {
    const [battle, ...others] = list(args);
    return lumo.Utils.stringFormatArr(text(12031412), [text(322000 + Number(battle)), ...others]);
  },
  TimeHandler: (args: Args) => lumo.Utils.formatTime3(number(args)),
  BuildingOfficialHandler: (args: Args) => text(number(args) % 10 === 0 ? 741601 : 741602),
  MapCountHandler: repeated(758003, '，'),
  // The word brings its own separator; the last one goes.
  CoordCountHandler: (args: Args) => String(repeated(758004, '')(args)).slice(0, -1),
  UpdateTimeHandler: (args: Args) => {
    const date = new Date(number(args) * 1000);
    return `${twoDigits(date.getHours())}:${twoDigits(date.getMinutes())}`;
  },
  SecretaryNameHandler: (args: Args) => lumo.SourceUtils.getSecName(lumo.RoleData.accompanySecID(number(args)) ?? 0),
  StockNameHandler: textFrom(103000),
  ItemsCountHandler: repeated(758105, '、'),
  FestivalRechargeHandler: textFrom(713050),
  BuyGiftItemHandler: (args: Args) => text(2200000 + (number(args) % 100)),
  KnowKeyHandler: (args: Args) => {
    console.error(joined(args));
    return undefined;
  },
  KnowMedalHandler: textFrom(723202, 10),
  KnowRankStrHandler: textFrom(12140124),
  GVELevelNameHandler: textFrom(723700),
  GVETypeIDHandler: textFrom(723700),
  RankHandler: textFrom(290520),
  MoneyHandler: (args: Args) => lumo.Utils.getCashType(number(args)),
  GroupBugTypeHandler: textFrom(716700),
  NumberToLocalHandler: (args: Args) => lumo.NumberUtil.ConvertNumberToLocalNumber(number(args)),
  RoleTitleHandler: roleTitle,
  NewServerRankHandler: textFrom(724201, 10),
  BoursePlateNameHandler: textFrom(420160),
  IslandReclamationHandler: (args: Args) => {
    const [area, x, y] = first(args).split(',');
    return `${text(726011 + Number(area))}(${x},${y})`;
  },
  WaterTreeNameHandler: textFrom(717806),
  ConsortiumPostionHandler: textFrom(331200),
  BanquetTypeHandler: textFrom(725130),
  InitEmailHandler: textFrom(10001000),
} satisfies Record<`${string}Handler`, Decoder>;

/** Turns the arguments that the server adds to its messages into words in the player's language. */
export class NetArgDecoder extends (Object.assign(class {}, decoders) as (new () => object) & typeof decoders) {
  /** A whole parameter list; one value for each parameter. */
  static DecodeMutiParam(params: unknown): Decoded[] {
    if (typeof params !== 'string') return [];
    return params.split(NetArgSplitFlag.SplitFirst).map((param) => this.DecodeSingleParam(param));
  }

  static DecodeSingleParam(param: string): Decoded {
    const parts = param.split(NetArgSplitFlag.SplitSecond);
    if (parts.length !== 2) return 'Param Error';
    const [kind, args] = parts;
    // The enumeration also answers to names, which are no kinds.
    const name = /^\d+$/.test(kind) ? `${MsgRule[Number(kind)]}Handler` : '';
    if (!Object.hasOwn(decoders, name)) {
      report(`no decoder for an argument of kind ${kind}`);
      return 'Func Not Exist';
    }
    const decode: Decoder = decoders[name as keyof typeof decoders];
    return decode(args.split(NetArgSplitFlag.SplitThird));
  }

  static DecodeString<T>(value: T, separator: string): T | string[] {
    return typeof value === 'string' ? value.split(separator) : value;
  }

  /** A place on a map, packed into one number. */
  static mapPosition(packed: number): MapPosition {
    return {
      map_type: Math.floor(packed / 1e12),
      serverId: Math.floor((packed % 1e12) / 1e8),
      x: Math.floor((packed % 1e8) / 1e4),
      y: packed % 1e4,
    };
  }
}
