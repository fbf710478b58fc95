import { rich, text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { followLink } from './links.ts';
import type { ChatRoleInfo } from './records.ts';

/** What a badge beside a name stands for. Titles have 100 × their type + their index. */
export enum ChatIconConfig {
  rank = 0,
  honor = 1,
  clan = 2,
  officialIndustry = 3,
  officialArea = 4,
  privilegeCard = 5,
  president = 6,
  gm = 7,
  answerRank = 8,
  landMark1 = 101,
  landMark2 = 102,
  landMark3 = 103,
  landMark4 = 104,
  landMark5 = 105,
  landMark6 = 106,
  landMark7 = 107,
  landMark8 = 108,
}

export interface ChatBadge {
  code: number;
  picture: string;
}

const TEXT = { ranks: 742034, holdsLandmark: 742038, president: 300005, quizRanks: 723202, landmarks: 312100 };
const FACES = 24;
const BADGE_ROOM = 46;
const LANDMARKS = 100;
/** The cards are the items above this, by rank. */
const FIRST_CARD = 9040;

/** By type: how the pictures are named, where the names begin, and how many have one. */
const TITLES: Record<number, { picture: string; names: number; count: number } | undefined> = {
  2: { picture: 'Role', names: 118550, count: 37 },
  3: { picture: 'FootBall', names: 118590, count: 4 },
  4: { picture: 'Friend', names: 118600, count: 3 },
  5: { picture: 'Constellation', names: 118610, count: 4 },
};

const mark = (picture: string): string => `[img]${picture}[/img]`;
const isTopThree = (place: number | null | undefined): boolean => place === 1 || place === 2 || place === 3;

/** Faces, the badges beside a name, and what a link does. */
export class ChatUtil {
  /** A backslash and a face's number become its picture. */
  static ConvertFaceStr(said: string): string {
    return said.replace(/\\(.{1,2})/gs, (code, face: string) =>
      /^\d+$/.test(face) && Number(face) >= 1 && Number(face) <= FACES ? mark(`FChat_${face}_png`) : code,
    );
  }

  /** A post's grade: 1 to 3, and 4 for the two presidents. */
  static getOfficialId(post: number | null | undefined): number {
    return post === 1000 || post === 2000 ? 4 : (post ?? 0) % 10;
  }

  /** As many as fit the width, the most important nearest to the name. */
  static getBadges(role: ChatRoleInfo, reversed = false, width = Infinity): ChatBadge[] {
    const { precious_card, rank, clan_position, officialIds, clan_land_mark_id, answer_rank, title } = role;
    const [trade, regional] = [0, 1].map((tree) => this.getOfficialId(officialIds?.[tree]));
    const badges: ChatBadge[] = [];
    const wear = (code: number, name: string): void => void badges.push({ code, picture: `FChat_${name}_png` });

    if (precious_card) wear(ChatIconConfig.privilegeCard, `Privilege_Title_${precious_card % FIRST_CARD}`);
    if (isTopThree(rank)) wear(ChatIconConfig.rank, `Rank_${rank}`);
    if (clan_position === 1) wear(ChatIconConfig.president, 'President');
    if (trade > 1) wear(ChatIconConfig.officialIndustry, `Official_Title_1${trade}`);
    if (regional > 1) wear(ChatIconConfig.officialArea, `Official_Title_2${regional}`);
    for (const id of clan_land_mark_id ?? []) wear(LANDMARKS + id, `Mark_${id}`);
    if (isTopThree(answer_rank)) wear(ChatIconConfig.answerRank, `Answer${answer_rank}`);
    for (const { type, index } of title ?? []) {
      const kind = TITLES[Number(type)];
      if (kind) wear(100 * Number(type) + Number(index), `${kind.picture}_Title_${index}`);
    }
    const fitting = badges.slice(0, Math.max(0, Math.floor(width / BADGE_ROOM)));
    return reversed ? fitting.reverse() : fitting;
  }

  static getChatIconText(role: ChatRoleInfo, reversed = false, width = Infinity): string {
    return this.getBadges(role, reversed, width)
      .map(({ picture }) => mark(picture))
      .join('');
  }

  static getChatIconTip(role: ChatRoleInfo, reversed = false, width = Infinity): number[] {
    return this.getBadges(role, reversed, width).map(({ code }) => code);
  }

  /** As mark-up. */
  static getChatTipStr(role: ChatRoleInfo, code: number): string {
    switch (code) {
      case ChatIconConfig.rank:
        return text(TEXT.ranks + Number(role.rank));
      case ChatIconConfig.officialIndustry:
        return lumo.NetArgDecoder.OfficialHandler(role.officialIds?.[0] ?? 0);
      case ChatIconConfig.officialArea:
        return lumo.NetArgDecoder.OfficialHandler(role.officialIds?.[1] ?? 0);
      case ChatIconConfig.president:
        return `${lumo.Utils.escapeRich(role.clanName)} ${text(TEXT.president)}`;
      case ChatIconConfig.answerRank:
        return text(TEXT.quizRanks + 10 * Number(role.answer_rank));
    }
    const [kind, index] = [TITLES[Math.floor(code / 100)], code % 100];
    if (kind && index >= 1 && index <= kind.count) {
      return lumo.Language.IsExist(kind.names + index) ? text(kind.names + index) : '';
    }
    return rich(TEXT.holdsLandmark, text(TEXT.landmarks + index));
  }

  /** Acts on a tapped link, whatever showed it. */
  static HandleItemClick(argument: string): void {
    followLink(argument);
  }
}
