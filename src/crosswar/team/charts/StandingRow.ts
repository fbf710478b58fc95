/*
 * Holds the shared drawing of ranking rows: background, cup, head, name and score. Subclasses call
 * showStanding from their dataChanged with the name to show and whether the row is the player's
 * own, since team and role charts find these two differently.
 */
import { ListItemRenderer } from '../../../core/ListItemRenderer.ts';
import { rich } from '../../../core/words.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import type { RoleHead } from '../../../ui/icons/RoleHead.ts';
import { podiumPlate } from '../../../ui/skins/look.ts';

const SCORE = 714702;
/** The first three have medals with their numbers on them. */
const MEDALS = 3;

export interface Standing {
  rank: number;
  rid: number;
  head: number;
  head_url: number;
  server_name: string | null;
  score: number;
}

/** What the rows of the war's rankings share. */
export abstract class StandingRow<Row extends Standing> extends ListItemRenderer<Row> {
  declare itemBg: Image;
  declare img_rank: Image;
  declare roleHead: RoleHead;
  declare label_team_name: Label;
  declare label_score: Label;
  declare label_rank: Label;

  protected showStanding(
    { rank, rid, head, head_url, server_name, score }: Standing,
    name: string | null,
    isOwn: boolean,
  ): void {
    this.itemBg.source = podiumPlate(rank, isOwn);
    // Ranks 1 to 3 have cups of their own and all lower ranks share the fourth: rank 10 gives
    // RankCup4, with its number shown by label_rank.
    this.img_rank.source = `FCommonEx1_RankCup${Math.min(MEDALS + 1, rank)}_png`;
    this.label_rank.text = rank;
    this.label_rank.visible = rank > MEDALS;
    this.roleHead.setHeadId(head, rid, head_url);
    // A missing name or server becomes an empty string, so the label does not read "null".
    this.label_team_name.text = `${name ?? ''} (${server_name ?? ''})`;
    lumo.Utils.setRichLabel(this.label_score, `${rich(SCORE)}<color=#CE6E6E>${score}</color>`);
  }
}
