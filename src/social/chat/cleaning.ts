// Only the sender's client escapes a line, and it may be anybody's. All that arrives passes here before it is kept.
import { richText, shortened } from '../../core/utils/richText.ts';
import { lumo } from '../../lumo.ts';
import { MsgRule } from '../../net/MsgRule.ts';
import type { ChatRoleInfo } from './records.ts';

const MOST_BREAKS = 2;
/** Twice what can be typed, for the lines that features post. */
const mostLetters = (): number => Math.max(200, 2 * Number(lumo.Config.System.Chat_Limit_Word?.Value ?? 0));
/** With all its tags; nothing beyond is even looked at. */
const longestSource = (): number => 5 * mostLetters();

/** The links that features post in a player's name. */
const POSTED_LINKS: ReadonlySet<number> = new Set([
  MsgRule.RoleId,
  MsgRule.ClanGveClk,
  MsgRule.LandMarkTypeClk,
  MsgRule.GroupBuyTypeClk,
  MsgRule.ClanBattleClk,
  MsgRule.KnowHelpClk,
  MsgRule.KnowAnswerClk,
  MsgRule.GVEJoinClk,
  MsgRule.BlackMarketAssistClk,
]);

/** Splitting at it leaves the tags at the odd places. */
const TAG = /(<color=#?[\dA-Fa-f]{6}(?:[\dA-Fa-f]{2})?>|<clk=[^<>]*>|<u>|<\/(?:color|clk|u)>)/;

/** Plain text with faces. */
export function cleanPrivateLine(said: string | null, sender: ChatRoleInfo): string {
  return sender.gm === 1 ? (said ?? '') : richText.escapeRich(shortened(tamed(said), mostLetters()));
}

/** Text with faces, colours, underlines and the links that features post; every tag that is opened is closed. */
export function cleanPublicLine(said: string | null, sender: ChatRoleInfo): string {
  if (sender.gm === 1) return said ?? '';
  const open: { end: string; isKept: boolean }[] = [];
  let [line, words, room] = ['', '', mostLetters()];
  // Words are escaped only where a tag stays: one that is dropped may have stood inside a mark.
  const write = (tag: string): void => {
    line += richText.escapeRich(words) + tag;
    words = '';
  };

  for (const [place, piece] of tamed(said).split(TAG).entries()) {
    const isTag = place % 2 === 1;
    if (isTag && !piece.startsWith('</')) {
      const isLink = piece.startsWith('<clk');
      const kept = isLink ? postedLink(piece.slice('<clk='.length, -1), sender) : piece;
      open.push({ end: `</${/\w+/.exec(piece)![0]}>`, isKept: kept !== null });
      if (kept) write(kept);
    } else if (isTag && open.at(-1)?.end === piece) {
      if (open.pop()!.isKept) write(piece);
    } else {
      words += shortened(piece, room);
      room -= Array.from(piece).length;
      if (room < 0) break;
    }
  }
  write('');
  return open.reduceRight((closed, { end, isKept }) => (isKept ? closed + end : closed), line);
}

function postedLink(argument: string, { rid, nick }: ChatRoleInfo): string | null {
  const values = argument.split(',');
  const kind = Number(values[0]);
  if (!POSTED_LINKS.has(kind)) return null;
  if (kind !== MsgRule.KnowHelpClk) return /^\d+(,\d+)*$/.test(argument) ? `<clk=${argument}>` : null;

  // Whoever helps with the quiz posts the asker's name in their own.
  const [, question, asker, name, number] = values;
  const ownName = withoutCommas(richText.escapeRich(nick));
  const isSender = asker === String(rid) && richText.escapeRich(name) === ownName;
  const isWhole = values.length === 5 && /^\d+$/.test(question) && /^\d+$/.test(number);
  return isSender && isWhole ? `<clk=${[kind, question, asker, ownName, number].join(',')}>` : null;
}

/** A link is a list with commas. */
const withoutCommas = (name: string): string => name.replaceAll(',', ' ');

function tamed(said: string | null): string {
  let breaks = 0;
  return (said ?? '')
    .slice(0, longestSource())
    .replace(/<br>/gi, '')
    .replace(/\r\n?|[\n\v\f\u0085\u2028\u2029]/g, () => (++breaks > MOST_BREAKS ? ' ' : '\n'));
}
