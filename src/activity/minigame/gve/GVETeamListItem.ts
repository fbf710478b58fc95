/*
 * Draws one open team and sends the player's application to it. The mark for a pending application
 * lives in the team's own record as apply_tag, so it outlasts the row that shows it. The mark is
 * set before the request goes out and corrected by the answer.
 */
import { ListItemRenderer } from '../../../core/ListItemRenderer.ts';
import { known, notify, text } from '../../../core/words.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import type { GveOpenTeam } from '../../../net/messages.ts';
import type { ComButton } from '../../../ui/controls/ComButton.ts';
import type { TeamSeats } from '../../../ui/controls/TeamSeats.tsx';
import type { RoleHead } from '../../../ui/icons/RoleHead.ts';
import { GVEData } from './GVEData.ts';

const TEXT = { join: 723622, asked: 723651, askedAlready: 723790, full: 723797 };
const FULL = { label: 300231, colour: 0xfe0000 };
/** By the team's setting. */
const RULES = [
  { label: 300233, colour: 0x209d0f },
  { label: 300234, colour: 0xe77f3a },
  { label: 300232, colour: 0xfe0000 },
];

/**
 * Judged by the count that came with the list, which may be older than the team's present state.
 */
const isFull = ({ member_cnt }: GveOpenTeam): boolean => member_cnt >= GVEData.TeamMemberLimit;

export class GVETeamListItem extends ListItemRenderer<GveOpenTeam> {
  declare Head: RoleHead;
  declare Name: Label;
  declare MemberNum: Label;
  declare seats: TeamSeats;
  declare auditType: Label;
  declare JoinButton: ComButton;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('activity/GVE', 'GVETeamListItemSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    // The record is read at the tap, because the row may have been given another team since it was
    // created.
    this.tap(this.Head, () => notify(lumo.RoleCommand.ROLE_CARDINFO, this.data!.leader_rid));
    this.tap(this.JoinButton, this.join);
  }

  protected override dataChanged(): void {
    const team = this.data;
    if (!team) return;
    // Being full outranks the team's own setting. Otherwise the tag picks the rule: 1 gives label
    // 300234, and a tag beyond the table, such as 7, falls back to the first.
    const rule = isFull(team) ? FULL : (RULES.at(team.auto_add_tag) ?? RULES[0]);
    this.Name.text = known`${team.leader_nick} Lv ${team.leader_level}`;
    this.MemberNum.text = `${team.member_cnt}/${GVEData.TeamMemberLimit}`;
    this.seats.taken = team.member_cnt;
    this.Head.setHeadId(team.leader_head_img, team.leader_rid, 0, team.hanger_id);
    this.auditType.text = text(rule.label);
    this.auditType.textColor = rule.colour;
    this.JoinButton.text = text(team.apply_tag ? TEXT.asked : TEXT.join);
    this.JoinButton.gray = Boolean(team.apply_tag);
  }

  private join(): void {
    // Kept for the late answer, which must mark this team even if the row shows another by then.
    const team = this.data!;
    if (!lumo.CrossWarData.isCanJoinTeam()) return;
    if (team.apply_tag) return lumo.MessageTip.AddMessageInfo2Tag(TEXT.askedAlready);
    if (isFull(team)) return lumo.MessageTip.AddMessageInfo2Tag(TEXT.full);
    const mark = (hasAsked: boolean): void => {
      team.apply_tag = Number(hasAsked);
      // The record is marked in any case; drawing is left out if the row is off the stage or has
      // moved on to another team.
      if (this.stage && this.data === team) this.dataChanged();
    };
    // Marked before sending, so a second tap meets the message above instead of sending another
    // application.
    mark(true);
    // Only an application that waits for the leader stays marked.
    lumo.GVEModule.GReqGveApplyJoin(team.team_id)?.for(
      {},
      { answered: ({ tag }) => mark(!tag), failed: () => mark(false) },
    );
  }
}
