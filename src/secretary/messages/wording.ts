// How the arguments of a message become words. Most fill their text as they come; a few types are reshaped first.
import { SecretaryLangBaseNum } from '../../core/shared/rewards.ts';
import { SecretaryType } from '../../core/shared/SecretaryType.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { SecretaryMessage } from '../../net/messages.ts';
import { MsgRule } from '../../net/MsgRule.ts';

/** Where a type's texts lie among its hundred keys. */
export const Offset = { title: 1, brief: 2, detail: 11, firstHeader: 12, row: 16 } as const;

export const keyOf = (type: number, offset: number): number => SecretaryLangBaseNum + 100 * type + offset;

/** A text that is missing still shows its first argument. */
export const formatAt = (key: number): string => lumo.Language.IsExist(key) ?? '%s';

/** The decoder takes an empty list for one faulty argument. */
export const decoded = (list: string | null | undefined): unknown[] =>
  list ? lumo.NetArgDecoder.DecodeMutiParam(list) : [];

/** The id in a link such as "15,10000007"; 0 for anything else. */
export const idOfLink = (link: unknown): number => Number(String(link).split(',')[1]) || 0;

const OFFICIAL: ReadonlySet<number> = new Set([
  SecretaryType.MSystemGMReward,
  SecretaryType.MSystemGMNotice,
  SecretaryType.MSystemGMCar,
  SecretaryType.MInitEmail,
  SecretaryType.MInverstFirstEmail,
]);

/** Only the game's own people write mark-up. Everything else may hold a player's name or words. */
export const mayHoldMarkup = ({ type, gm }: SecretaryMessage): boolean => OFFICIAL.has(type) || gm === 1;

interface Reading {
  message: SecretaryMessage;
  /** Of the text that the arguments go into. */
  key: number;
  isBrief: boolean;
  isExtended: boolean;
}

const TEXT = { building: 500000, groupBuy: 311000, deal: 11041112, points: 12031413, otherDividends: 12040113 };
/** From so many suppliers on, the rest are summed up. */
const MANY_DIVIDENDS = 5;
/** Champion, runner-up, last four, last eight. */
const PODIUM = [1, 1, 2, 4];

const fill = (format: string, values: readonly unknown[]): string =>
  lumo.SecretaryData.stringFormatArray(format, values);
const isRow = (value: unknown): value is (string | number)[] => Array.isArray(value);

function dividends(all: unknown[], { key }: Reading): unknown[] {
  const { Config, Utils } = lumo;
  const isCut = all.length > Number(Config.PurchaseSystem.Secretary_Show_Num_Limit?.Value) + 1;
  const [first = '', ...rest] = isCut ? all.slice(0, -1) : all;
  const rows = rest
    .filter(isRow)
    .map(([id, held, amount]) =>
      Utils.stringFormat(formatAt(key + 1), text(TEXT.building + Number(id)), held, Utils.ConvertNumberCommon(amount)),
    );
  const others = text(TEXT.otherDividends, Utils.ConvertNumberCommon(isCut ? Number(all.at(-1)) : 0));
  return [first, rows.join(text('mail.comma')), rest.length >= MANY_DIVIDENDS ? others : ''];
}

function deals(all: unknown[]): unknown[] {
  const rows = all.filter(isRow).map(([clan, ...rest]) => {
    const kind = text(TEXT.groupBuy + Number(rest.pop()));
    return `${fill(text(TEXT.deal), [`${MsgRule.ClanId},${clan}`, ...rest, kind])}<br>`;
  });
  return [`<br>${rows.join('')}`];
}

function arenaReport(all: unknown[]): unknown[] {
  const last = all.at(-1);
  return [(typeof last === 'number' ? [...all.slice(0, -1), fill(text(TEXT.points), [last])] : all).join('')];
}

function podium(all: unknown[], { message: { type } }: Reading, rowSize: number): unknown[] {
  const rows = lumo.SecretaryData.Array_chunk(all, rowSize).map((row) => fill(text(keyOf(type, Offset.row)), row));
  const lines = PODIUM.flatMap((count, n) => [text(keyOf(type, Offset.firstHeader + n)), ...rows.splice(0, count)]);
  return [lines.map((line) => `\n${line}`).join('')];
}

type Shape = (all: unknown[], reading: Reading) => unknown[];

const whenOpened =
  (shape: Shape): Shape =>
  (all, reading) =>
    reading.isBrief ? all : shape(all, reading);

const SHAPES: Partial<Record<number, Shape>> = {
  [SecretaryType.RShopRemovedZeroSatisfaction]: (all) => [all.join(text('mail.and'))],
  [SecretaryType.RClanGroupBuyingResult]: deals,
  [SecretaryType.MPurchaseDivident]: dividends,
  [SecretaryType.MClanInvestmentConfirm]: (all, { message, isExtended }) =>
    isExtended ? [...all, ...decoded(lumo.Utils.escapeRich(message.content?.hidden)).slice(1, 2)] : all,
  [SecretaryType.MFriendMail]: ([said = '']) => [lumo.ChatUtil.ConvertFaceStr(String(said))],
  [SecretaryType.MInverstFirstEmail]: ([first = '', letter]) => [
    letter === undefined ? first : lumo.Utils.stringFormat(String(letter), lumo.Utils.escapeRich(String(first))),
  ],
  [SecretaryType.MClanFightRewardRank]: whenOpened(arenaReport),
  [SecretaryType.MCWResult]: whenOpened((all, reading) => podium(all, reading, 6)),
  [SecretaryType.PCWResultShow]: whenOpened((all, reading) => podium(all.slice(2), reading, 2)),
};

export const reshaped = (type: number, all: unknown[], reading: Reading): unknown[] =>
  SHAPES[type]?.(all, reading) ?? all;
