/*
 * Holds the parts that the team editors share and fills in the boss's share of the page. The
 * seats, the total and the buttons are left to the heirs, which load the skin and decide when to
 * draw.
 */
import { text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import type { RoleHead } from '../../ui/icons/RoleHead.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import type { Rich } from '../../ui/pieces/Rich.ts';
import { scoreLine } from './TeamSeatRow.ts';

const TEXT = { lead: 307904, charm: 307905, prestige: 307906 };

/** The page of every team's editor: the boss, the team's total, and a list of seats. */
export class TeamEditor<Seat = unknown> extends BasePanel {
  /**
   * `declare` emits no code: these are types for the parts that the skin names, and a part renamed
   * there must be renamed here too.
   */
  declare m_pGroup: Group;
  declare RoleHead: RoleHead;
  declare Name: Label;
  declare Score: Rich;
  declare Lead: Label;
  declare Prestige: Label;
  declare Charm: Label;
  declare m_pStaffTitle: Label;
  declare NumsLab: Label;
  declare GradeLab: Label;
  declare m_pListView: ListBox<Seat>;
  declare AppointBtn: ComButton;
  declare TrainBtn: ComButton;
  declare m_pUpBtn: ComButton;

  /**
   * Reads RoleData afresh at each call, so an heir calls it again whenever the figures may have
   * changed. Without a caption, scoreLine uses its own.
   */
  protected showBoss(scoreCaption?: number): void {
    const { RoleData, Utils } = lumo;
    this.RoleHead.setHeadId(RoleData.Head, Number(RoleData.RoleID), RoleData.Head_img.length, RoleData.hangerID);
    this.Name.text = RoleData.Nick;
    this.Score.text = scoreLine(lumo.ClanUtil.GetHeroScore(), scoreCaption);
    this.Lead.text = text(TEXT.lead) + Utils.ConvertNumberCommon(RoleData.LeaderExp);
    this.Prestige.text = text(TEXT.prestige) + Utils.ConvertNumberCommon(RoleData.PrestigeExp);
    this.Charm.text = text(TEXT.charm) + Utils.ConvertNumberCommon(RoleData.CharmExp);
  }
}
