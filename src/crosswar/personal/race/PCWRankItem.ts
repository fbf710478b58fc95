/*
 * Draws one row of the standings from a CombatRankRow. The stage and the settled state come from
 * PCWData and the player's own id from lumo.RoleData, so the same row data can look different as
 * the war goes on or for another player.
 */
import { ListItemRenderer } from '../../../core/ListItemRenderer.ts';
import { known } from '../../../core/words.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import type { CombatRankRow } from '../../../net/messages.ts';
import type { RoleHead } from '../../../ui/icons/RoleHead.ts';
import type { Rich } from '../../../ui/pieces/Rich.ts';
import { podiumPlate } from '../../../ui/skins/look.ts';
import { PCWData } from '../PCWData.ts';
import { PCWST } from '../stages.ts';
import { advancing, captioned } from '../terms.ts';

const SCORE = 717751;
/** From this place on all have one plain picture, and need their number written on it. */
const PLAIN_CUP = 4;

export class PCWRankItem extends ListItemRenderer<CombatRankRow> {
  declare itemBg: Image;
  declare img_rank: Image;
  declare label_rank: Label;
  declare roleHead: RoleHead;
  declare label_name: Label;
  declare label_score: Rich;
  declare img_promotion: Group;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('PersonalCrossWar', 'PCWRankItemSkin');
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { rank, rid, nick, server_name, score } = this.data;
    const stage = PCWData.activityStepType;
    const isRace = stage === PCWST.POINT_RACE_CG || stage === PCWST.SENIOR_RACE_CG;
    // The mark needs a settled war, one of the two point races and a place that advances. If
    // advancing gives 8, place 8 has the mark and place 9 has not. It is set to false as well, so
    // that a row given new data does not keep an old mark.
    this.img_promotion.visible = PCWData.is_settle && isRace && rank <= advancing(stage);
    const isMine = rid === lumo.RoleData.RoleID;
    this.itemBg.source = podiumPlate(rank, isMine);
    // Place 2 takes RankCup2, while places 4 and 9 both take RankCup4.
    this.img_rank.source = `FCommonEx1_RankCup${Math.min(PLAIN_CUP, rank)}_png`;
    this.label_rank.text = rank;
    this.label_rank.visible = rank >= PLAIN_CUP;
    this.roleHead.role = this.data;
    this.label_name.text = known`${nick}  (${server_name})`;
    this.label_score.text = captioned(SCORE, score);
  }
}
