// A believable copy of any message, made of what the company has: for grown companies' inboxes, samples and tests.
import { SecretaryType } from '../../src/core/shared/SecretaryType.ts';
import { membership } from '../clan/membership.ts';
import { company } from '../company.ts';
import { MsgRule, named, type Player, table } from '../kit/index.ts';
import type { Argument, Letter } from '../kit/mail.ts';
import { packed } from '../land/ground.ts';
import { LETTERS } from './letters.ts';

type Write = (player: Player, other: Player) => Argument[];

const SUM = 48_000;
const [SHOP, POST, MANSION, ITEM, CAR] = [1001, 1403, 5010, 9052, 3];

const saying = (key: string) => (): Argument[] => [named(`letter.${key}`)];
/** What goes into a link is sent as a text: a number would get separators. */
const inLink = (value: number): Argument[] => [String(value)];
const roleLink = ({ role }: Player): Argument => [MsgRule.RoleId, role.rid];
const shopType = (player: Player): number => company(player).shops[0]?.building_type ?? SHOP;
const nicks = ({ world }: Player, from: number, count: number): string[] =>
  world.rivals.slice(from, from + count).map(({ role }) => role.nick);
const eight = (row: (place: number) => Argument[]): Argument[] => Array.from({ length: 8 }, (_, n) => row(n)).flat();

/** His first block, as a link to the map carries it. */
export function placeLink(player: Player): number {
  return packed(company(player).lands.at(0) ?? { map_type: 1, server_id: 0, x: 0, y: 0 });
}

/** Where a name is wanted, any kind that decodes to one will do, a plain text too. */
const SLOTS = {
  role: (_, other) => [roleLink(other), other.role.nick],
  clan: (_, other) => [[MsgRule.ClanId, membership(other).clan_id], membership(other).clan_name],
  n: () => [3],
  cash: () => [SUM],

  name: (_, other) => [other.role.nick],
  /** Of whoever gets the letter. */
  own: ({ role }) => [role.nick],
  shop: (player) => [[MsgRule.Building, shopType(player)]],
  staff: (player) => {
    const { family_name = 1, head = 1 } = company(player).staff.at(0) ?? {};
    return [[MsgRule.StaffName, family_name, head]];
  },
  item: () => [[MsgRule.ItemID, ITEM]],
  car: () => [[MsgRule.CarId, CAR]],
  map: () => [[MsgRule.MapType, 1]],
  stock: () => [[MsgRule.StockName, table('Stock')[0].StockId]],
  medal: () => [[MsgRule.RoleMedal, 1]],
  clanPost: () => [[MsgRule.ClanPosition, 2]],
  landmark: () => [[MsgRule.LandMarkType, 1]],
  secretary: () => [[MsgRule.SecretaryName, 0]],
  public: saying('public'),
  post: saying('post'),
  goods: saying('goods'),
  boat: saying('boat'),
  consortium: saying('consortium'),
  /** A name, and behind it the port's id for the link. */
  port: () => [[MsgRule.Lang, 105106, 1]],

  /** Somebody's own words; `letter` is a text that takes the name before it. */
  words: saying('words'),
  letter: () => [[MsgRule.Lang, 'mail.investor']],
  welcome: () => [[MsgRule.Lang, 10001011]],

  shopId: (player) => inLink(company(player).shops.at(0)?.building_id ?? 0),
  publicId: (player) => inLink(company(player).publics.at(0)?.public_id ?? 0),
  departmentId: () => inLink(1),
  stockId: () => inLink(table('Stock')[0].StockId),
  postId: () => inLink(POST),
  landmarkId: () => inLink(1),
  arena: () => inLink(1),
  mansion: () => inLink(MANSION),
  island: () => ['1,1'],
  place: (player) => inLink(placeLink(player)),
  /** The whole link, with its kind. */
  capital: (player) => [`${MsgRule.Capital},${placeLink(player)}`],

  // These stand for any number of arguments, which the client makes one of.
  shops: (player) => [shopType(player), SHOP].map((type) => [MsgRule.Building, type]),
  deals: (_, other) => [[MsgRule.ClanGroupBuyResult, membership(other).clan_id, membership(other).clan_name, 1]],
  dividends: (player) => [shopType(player), SHOP].map((type) => [MsgRule.PurchaseDivident, type, 12, SUM / 2]),
  results: () => [named('letter.results'), 860],
  teams: (player) => eight((n) => [named('server.1'), named('letter.team'), ...nicks(player, 4 * n, 4)]),
  /** The first pair is not shown. */
  finalists: (player) => ['', '', ...eight((n) => [named('server.1'), ...nicks(player, n, 1)])],
} satisfies Record<string, Write>;

/** He has no company; his id only says that the letter is his own. */
const INVESTOR: Letter['from'] = { role: { rid: 1, nick: '', head: 0 } };

const anId = (): Argument[] => [1];

/** What buttons and actions read. */
const HIDDEN: Partial<Record<SecretaryType, Write>> = {
  [SecretaryType.RClanGroupBuyingSeatBeRob]: anId,
  [SecretaryType.RClanLandMarkSeatBeRob]: anId,
  [SecretaryType.ROfficialElection]: () => [POST],
  [SecretaryType.RClanMemberImpeach]: () => [POST],
  [SecretaryType.RInvestCompanyStockSell]: anId,
  [SecretaryType.MCompanyAddCapital]: (_, other) => [roleLink(other), SUM],
  [SecretaryType.MFriendMail]: (_, other) => [
    roleLink(other),
    other.role.nick,
    other.role.company_level,
    other.role.head,
  ],
  [SecretaryType.MClanInvestmentConfirm]: (_, other) => [membership(other).clan_id, SUM / 10],
  [SecretaryType.MConsortiumInvite]: anId,
  [SecretaryType.MGVEInvite]: anId,
};

function writerOf(type: SecretaryType, about: string, other: Player): Letter['from'] {
  if (type === SecretaryType.MInverstFirstEmail) return INVESTOR;
  return about === 'role' || type === SecretaryType.MFriendMail ? other : undefined;
}

/** `other` is whoever the message speaks of. */
export function specimen(type: SecretaryType, player: Player, other = player.world.rivals[0]): Letter {
  const slots: readonly (keyof typeof SLOTS)[] = LETTERS[SecretaryType[type] as keyof typeof SecretaryType];
  return {
    detail: slots.flatMap((slot) => (SLOTS[slot] as Write)(player, other)),
    hidden: HIDDEN[type]?.(player, other),
    from: writerOf(type, slots[0], other),
  };
}
