/*
 * Turns a role's record into the badges drawn beside its name, and a badge's code back into the
 * words that explain it. One private list of code and picture pairs feeds both the picture text
 * and the code array, so the two stay in step when asked with equal arguments. A code taken from
 * that array can later be given, with the same role, to the tip method, which works out the text
 * id from it. Nothing is stored between calls; face codes and links are handled separately from
 * the badges.
 */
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

/**
 * These values are the hundreds of a title's code. 1 has no entry because landmarks fill 101 to
 * 108.
 */
enum TitleType {
  Role = 2,
  FootBall = 3,
  Friend = 4,
  Constellation = 5,
}

type Title = NonNullable<ChatRoleInfo['title']>[number];

interface Badge {
  code: number;
  icon: string;
}

/**
 * Mostly bases to which a place or index is added: place 2 in the ranks gives 742036.
 */
const TEXT = { ranks: 742034, holdsLandmark: 742038, president: 300005, quizRanks: 723202, landmarks: 312100 };
const FACES = 24;
/**
 * Width allowed for one badge when counting how many fit.
 */
const BADGE_ROOM = 46;
const LANDMARKS = 100;
/** The cards are the items above this, by rank. */
const FIRST_CARD = 9040;

/** By type: where the names begin, and how many have one. */
const TITLES: Record<number, { names: number; count: number } | undefined> = {
  [TitleType.Role]: { names: 118550, count: 37 },
  [TitleType.FootBall]: { names: 118590, count: 4 },
  [TitleType.Friend]: { names: 118600, count: 3 },
  [TitleType.Constellation]: { names: 118610, count: 4 },
};

/**
 * The ticker strips pictures with a pattern that accepts word characters alone between the tags,
 * so a name with a hyphen or space would stay in its text.
 */
const mark = (name: string): string => `[img]FChat_${name}_png[/img]`;
const isTopThree = (place: number | null | undefined): boolean => place === 1 || place === 2 || place === 3;

/** Faces, the badges beside a name, and what a link does. */
export class ChatUtil {
  /** A backslash and a face's number become its picture. */
  static ConvertFaceStr(said: string): string {
    // Takes up to two characters after the backslash, line breaks included thanks to the s flag. A
    // number outside 1 to 24 leaves the code as typed. Digits go into the picture name unchanged,
    // so 07 gives FChat_07_png.
    return said.replace(/\\(.{1,2})/gs, (code, face: string) =>
      /^\d+$/.test(face) && Number(face) >= 1 && Number(face) <= FACES ? mark(face) : code,
    );
  }

  /** A post's grade: 1 to 3, and 4 for the two presidents. */
  static getOfficialId(post: number | null | undefined): number {
    // Both presidents' posts end in 0 and would otherwise get grade 0, which earns no badge. A
    // missing post does get 0; 1203 gives 3.
    return post === 1000 || post === 2000 ? 4 : (post ?? 0) % 10;
  }

  // ── Who wears what ─────────────────────────────────────────────────────────────────────────────────────────────

  static isShowCard(role: ChatRoleInfo): boolean {
    return Boolean(role.precious_card);
  }

  static isShowRank(role: ChatRoleInfo): boolean {
    return isTopThree(role.rank);
  }

  static isPresident(role: ChatRoleInfo): boolean {
    return role.clan_position === 1;
  }

  /**
   * The first official id is the industry post, the second the area post. Grades 0 and 1 show
   * nothing.
   */
  static isShowIndustry(role: ChatRoleInfo): boolean {
    return this.getOfficialId(role.officialIds?.[0]) > 1;
  }

  static isShowArea(role: ChatRoleInfo): boolean {
    return this.getOfficialId(role.officialIds?.[1]) > 1;
  }

  static isAnswerRank(role: ChatRoleInfo): boolean {
    return isTopThree(role.answer_rank);
  }

  // ── The badges as image marks; empty for one that is not worn ──────────────────────────────────────────────────

  static getCardIcon(role: ChatRoleInfo): string {
    // The remainder turns an item id into a rank: 9042 gives 2.
    return this.isShowCard(role) ? mark(`Privilege_Title_${Number(role.precious_card) % FIRST_CARD}`) : '';
  }

  static getRankIcon(role: ChatRoleInfo): string {
    return this.isShowRank(role) ? mark(`Rank_${role.rank}`) : '';
  }

  static getPresidentIcon(role: ChatRoleInfo): string {
    return this.isPresident(role) ? mark('President') : '';
  }

  static getIndustryIcon(role: ChatRoleInfo): string {
    return this.isShowIndustry(role) ? mark(`Official_Title_1${this.getOfficialId(role.officialIds?.[0])}`) : '';
  }

  static getAreaIcon(role: ChatRoleInfo): string {
    return this.isShowArea(role) ? mark(`Official_Title_2${this.getOfficialId(role.officialIds?.[1])}`) : '';
  }

  static getMarkIcon(landmark: number): string {
    return mark(`Mark_${landmark}`);
  }

  static getAnswerRankIcon(role: ChatRoleInfo): string {
    return this.isAnswerRank(role) ? mark(`Answer${role.answer_rank}`) : '';
  }

  static getRoleTitleIcon({ type, index }: Title): string {
    return type === TitleType.Role ? mark(`Role_Title_${index}`) : '';
  }

  static getFootBallRoleTitleIcon({ type, index }: Title): string {
    return type === TitleType.FootBall ? mark(`FootBall_Title_${index}`) : '';
  }

  static getFriendRoleTitle({ type, index }: Title): string {
    return type === TitleType.Friend ? mark(`Friend_Title_${index}`) : '';
  }

  static getConstellationRoleTitle({ type, index }: Title): string {
    return type === TitleType.Constellation ? mark(`Constellation_Title_${index}`) : '';
  }

  /** As many as fit the width, the most important nearest to the name. */
  private static getBadges(role: ChatRoleInfo, reversed: boolean, width: number): Badge[] {
    // The order here is the order of importance, since whatever does not fit is cut from the end.
    // Each title getter answers with an empty string for a foreign type, so the chain picks the
    // one that matches.
    const badges: Badge[] = [
      { code: ChatIconConfig.privilegeCard, icon: this.getCardIcon(role) },
      { code: ChatIconConfig.rank, icon: this.getRankIcon(role) },
      { code: ChatIconConfig.president, icon: this.getPresidentIcon(role) },
      { code: ChatIconConfig.officialIndustry, icon: this.getIndustryIcon(role) },
      { code: ChatIconConfig.officialArea, icon: this.getAreaIcon(role) },
      ...(role.clan_land_mark_id ?? []).map((id) => ({ code: LANDMARKS + id, icon: this.getMarkIcon(id) })),
      { code: ChatIconConfig.answerRank, icon: this.getAnswerRankIcon(role) },
      ...(role.title ?? []).map((title) => ({
        code: 100 * title.type + title.index,
        icon:
          this.getRoleTitleIcon(title) ||
          this.getFootBallRoleTitleIcon(title) ||
          this.getFriendRoleTitle(title) ||
          this.getConstellationRoleTitle(title),
      })),
    ];
    // Unworn badges go first so that they use up no room. A width of 100 leaves two badges, and
    // Infinity leaves them all. A negative width is raised to 0, as slice would otherwise count
    // from the end.
    const fitting = badges.filter(({ icon }) => icon).slice(0, Math.max(0, Math.floor(width / BADGE_ROOM)));
    // Reversing comes after the cut, so the same badges survive in either direction.
    return reversed ? fitting.reverse() : fitting;
  }

  static getChatIconText(role: ChatRoleInfo, reversed = false, width = Infinity): string {
    return this.getBadges(role, reversed, width)
      .map(({ icon }) => icon)
      .join('');
  }

  /**
   * Pass the same arguments as for the picture text; then the code at a position belongs to the
   * picture at that position.
   */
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
        // The result is read as mark-up, so the clan's name goes through escapeRich first.
        return `${lumo.Utils.escapeRich(role.clanName)} ${text(TEXT.president)}`;
      case ChatIconConfig.answerRank:
        return text(TEXT.quizRanks + 10 * Number(role.answer_rank));
    }
    // Code 205 splits into type 2 and index 5, which leads to text 118555.
    const [kind, index] = [TITLES[Math.floor(code / 100)], code % 100];
    if (kind && index >= 1 && index <= kind.count) {
      // A title whose name is absent from the language table gets an empty tip.
      return lumo.Language.IsExist(kind.names + index) ? text(kind.names + index) : '';
    }
    // Code 103 arrives here because type 1 has no entry in the titles: text 312103 is filled into
    // the landmark sentence.
    return rich(TEXT.holdsLandmark, text(TEXT.landmarks + index));
  }

  /** Acts on a tapped link, whatever showed it. */
  static HandleItemClick(argument: string): void {
    followLink(argument);
  }
}
