/*
 * Answers questions about posts from the configuration tables: their group and tier, names,
 * privileges and general settings. Most lookups rest on `GetElectionType`, which splits the text
 * "group|sub-type" that each post carries. Nothing is cached, so each call reads the tables again.
 */
import { Config } from '../../core/tables/Config.ts';
import { text } from '../../core/words.ts';
import { OfficialType } from './enums.ts';
import { isPresident } from './posts.ts';

const TEXTS = { duties: 1002000, tiers: 740000 };

/** By tier: 1 is the top one, 3 the entry. */
export type SubTypeIds = Readonly<Record<number, number>>;

/** The table of posts. */
export class ConfigOfficial {
  static readonly PresidentId = { Trade: 1000, Regional: 2000 };
  static readonly TradeSubTypeIds: SubTypeIds = { 1: 1006, 2: 1007, 3: 1008 };
  static readonly RegionalSubTypeIds: SubTypeIds = { 1: 1014, 2: 1015, 3: 1016 };

  static subTypesOf(tree: OfficialType): SubTypeIds {
    return tree === OfficialType.Trade ? this.TradeSubTypeIds : this.RegionalSubTypeIds;
  }

  /** The group and the sub-type. */
  static GetElectionType(post: number): string[] {
    // "12|3" gives ["12", "3"]. An unknown post gives ["undefined"], which turns into NaN as a
    // number and so matches no group.
    return String(Config.Official[post]?.ElectionType).split('|');
  }

  static GetElectionTypeList(tree: OfficialType): { election_type: number; election_type_str: string }[] {
    const groups = new Map<number, string>();
    for (const { OfficialId: post, OfficialType: type } of Object.values(Config.Official)) {
      const group = Number(this.GetElectionType(post)[0]);
      // The first post met in a group names it; presidents are left out, as they have no duty to
      // name it by.
      if (type === Number(tree) && !isPresident(post) && !groups.has(group)) groups.set(group, this.dutyName(post));
    }
    return [...groups]
      .map(([election_type, election_type_str]) => ({ election_type, election_type_str }))
      .sort((a, b) => a.election_type - b.election_type);
  }

  static GetOfficialIdByElectionType(group: number | string, subType: number | string): number {
    // 0 means that no post has this group and sub-type.
    return Object.values(Config.Official).find((row) => this.isOfType(row.OfficialId, group, subType))?.OfficialId ?? 0;
  }

  static isOfType(post: number, group: number | string, subType: number | string): boolean {
    const type = this.GetElectionType(post).map(Number);
    return type[0] === Number(group) && type[1] === Number(subType);
  }

  /** In tenths of a percent. */
  static GetPrivilegeValue(post: number): number {
    const row = Config.Official[post];
    // A privilege value of 0 counts as not given, so `Addition` takes its place.
    return row ? row.OfficialPrivilegeValue || row.Addition : 0;
  }

  static dutyName(post: number): string {
    return text(TEXTS.duties + post);
  }

  /** The full name: a president has no duty before his tier. */
  static postName(post: number): string {
    const tier = text(TEXTS.tiers + Number(this.GetElectionType(post)[1]));
    return isPresident(post) ? tier : this.dutyName(post) + tier;
  }

  static setting(key: string): number {
    // A missing key gives NaN, and every comparison with it is false, so a limit such as the
    // number of recalls then counts as used up.
    return Number(Config.OfficialSystem[key]?.Value);
  }
}
