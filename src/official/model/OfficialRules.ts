/*
 * Judges from the store and the tables, without a request, which posts the player may stand for,
 * and words the refusals and privileges of posts. `CheckCanElection` picks the next posts of a
 * career and passes each through `CheckElectionCondition`, which leaves the question of posts held
 * or sought to `postRequirement`. The texts are found by arithmetic on post ids and reason codes,
 * so a change to either numbering also changes which text is shown.
 */
import { Config } from '../../core/tables/Config.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { clanPositionName } from '../people.ts';
import { ConfigOfficial } from './ConfigOfficial.ts';
import { DataUserOfficialInfo as Store } from './DataUserOfficialInfo.ts';
import { OfficialConditionUnReach as Reason, OfficialType, ReachConditionResult } from './enums.ts';
import { entryPostsOf, groupOf, listsPost, needsNoPost, postAbove, TOP_LEVEL, treeOf } from './posts.ts';
import type { Refusal } from './records.ts';

const TEXT = {
  inReferendum: 741295,
  termTooShort: 741265,
  ownTermTooShort: 711223,
  level: 741202,
  clanPosition: 741203,
  palace: 741601,
  residence: 741602,
};
/** Families of texts, to which an id or a code is added. */
const TEXTS = {
  postRefusals: 741209,
  topPostsOfTree: 741211,
  industries: 741001,
  districts: 741009,
  titles: 1004000,
  privileges: 1000000,
};

/** The share of `OfficialModule` that judges without asking: who may stand, why not, and what a post brings. */
export class OfficialRules {
  static isPosition(): number | false {
    return Store.GetMyPosition() || false;
  }

  static isAllPosition(): number[] {
    return Store.myOfficials.map(({ official_id }) => official_id);
  }

  /** The posts of a tree to suggest to the player. */
  static CheckCanElection(tree: OfficialType): number[] {
    // Only a post in this tree counts, and the last one if there are several.
    const held = this.isAllPosition().findLast((post) => treeOf(post) === Number(tree));
    // A holder of 1101 is offered 1102, a holder of 1103 the presidency 1000. Above a president
    // comes 0, which the filter drops. Without a post in tree 1 the choice is 1101, 1201, 1301 and
    // 1401.
    const next = held ? [postAbove(held)] : entryPostsOf(tree);
    return next.filter((post) => post && !Store.GetOfficialInfo(post) && this.CheckElectionCondition(post));
  }

  static CheckElectionCondition(post: number): boolean {
    const row = Config.Official[post];
    // The last digit is the level. For 1303 it is 3, so the post is closed as long as the store
    // lists a holder; 1302 is not held back by this. A post missing from the table is refused
    // before its row is read.
    if (!row || (post % 10 >= TOP_LEVEL && Store.GetOfficialsData(post).length)) return false;
    return (
      lumo.RoleData.CompanyLevel >= row.ElectNeedCompanyLevel &&
      lumo.ClanInfo.isNeedPresidentUp(row.ElectNeedPresident) &&
      postRequirement(post) === ReachConditionResult.REACHED &&
      Store.GetPublicNum() === 0
    );
  }

  static getLanByCondition([reason, value, refusedPost = 0]: Refusal): string | undefined {
    // An empty refusal ends here: the player may stand, and there is nothing to say.
    if (value === undefined) return undefined;
    switch (reason) {
      case Reason.OfficialInPublic:
        return text(TEXT.inReferendum);
      case Reason.OfficialTimeLow:
        return text(TEXT.termTooShort);
      case Reason.OfficialNoTime:
        return text(TEXT.ownTermTooShort);
      case Reason.CompanyLevel:
        return text(TEXT.level, value);
      case Reason.ClanPosition:
        return text(TEXT.clanPosition, clanPositionName(Number(value)));
      case Reason.OfficialPosition:
      case Reason.OfficialInOffice:
      case Reason.OfficialInElection: {
        const post = Number(value);
        // A cell with "#" or with several posts between bars is no single number, so it gives NaN
        // and the text names the top posts of the tree instead: for a refused 1000 that is 741211
        // + 1.
        const name = post ? ConfigOfficial.postName(post) : text(TEXTS.topPostsOfTree + treeOf(refusedPost));
        // The codes are negative, so the text is found below the base: -3 leads to 741206, -5 to
        // 741204.
        return text(TEXTS.postRefusals + reason, name);
      }
      default:
        return undefined;
    }
  }

  /** One privilege a line. */
  static setPrivilege(post: number): string {
    const [tree, level] = [treeOf(post), post % 10];
    const isTrade = tree === Number(OfficialType.Trade);
    // The table holds tenths: 25 reads 2.5.
    const value = Config.Official[post].OfficialPrivilegeValue / 10;
    const group = (): string => text((isTrade ? TEXTS.industries : TEXTS.districts) + groupOf(post));
    const above = (): string => text(TEXTS.titles + postAbove(post));
    // Picked by level, from 0 for a president to 3. They are functions so that only the chosen one
    // runs; a president has no post above him whose title could be looked up.
    const byLevel = [
      () => (isTrade ? [value] : [text(TEXT.palace), value]),
      () => [group() + above()],
      () => [group(), value, group() + above()],
      () => [group() + (isTrade ? '' : text(TEXT.residence)), group(), value, above()],
    ];
    // For 1303 the key is 1000000 + 100000 + 30000, that is 1130000.
    const filled = text(TEXTS.privileges + 100000 * tree + 10000 * level, ...byLevel[level]());
    // A no-break space has done its work by then, and a long line may wrap at it.
    return filled.replaceAll(' ', '\n').replaceAll('%%', '%').replaceAll('\u00a0', ' ');
  }
}

function postRequirement(post: number): ReachConditionResult {
  const { REACHED, NOT_REACHED, JOINED_ELECTION } = ReachConditionResult;
  const [held, standsFor] = [Store.GetMyPosition(treeOf(post)), Store.GetMyElectingPosition()];
  // A running candidacy decides before any post held. Standing for this very post has its own
  // result, but `CheckElectionCondition` accepts only REACHED, so both answers refuse.
  if (standsFor) return standsFor === post ? JOINED_ELECTION : NOT_REACHED;
  const needed = Config.Official[post].ElectNeedOfficial;
  // Someone with a post in the tree must find it in the cell; "#" admits only those without one,
  // since it matches no post number.
  return (held ? listsPost(needed, held) : needsNoPost(needed)) ? REACHED : NOT_REACHED;
}
