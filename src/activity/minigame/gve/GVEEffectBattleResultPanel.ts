/*
 * Shows the result of a team fight by filling the shared battle result panel with a GveBattle and
 * its own title. Tapping a row for details asks GVEModule for that single battle.
 */
import { text } from '../../../core/words.ts';
import { EffectBattleResultPanel } from '../../../effects/teamwar/EffectBattleResultPanel.ts';
import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import { lumo } from '../../../lumo.ts';
import type { GveBattle } from './GVEModule.ts';

const TEAM_FIGHT = 723520;

/** The team against a chapter's five. */
export class GVEEffectBattleResultPanel extends EffectBattleResultPanel<GveBattle> {
  override readonly bringsNews = true;

  override SetData(battle: GveBattle): void {
    this.initEffect();
    this.initData(battle, false);
    this.titleName.text = text(TEAM_FIGHT);
  }

  /**
   * The row carries its number as text in its name, so it is converted before it goes out with the
   * record's id.
   */
  override lookSingleBattleDetail(row: DisplayObject): void {
    lumo.GVEModule.GReqGveRoleSingleBattleDetail(Number(row.name), this.data.recordId);
  }
}
