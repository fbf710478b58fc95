import { ListItemRenderer } from '../../../core/ListItemRenderer.ts';
import { text } from '../../../core/words.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import type { WarOpenTeam } from '../../../net/messages.ts';
import type { ComButton } from '../../../ui/controls/ComButton.ts';
import type { TeamSeats } from '../../../ui/controls/TeamSeats.tsx';
import type { RoleHead } from '../../../ui/icons/RoleHead.ts';
import { WarJoinAnswer, VerifyAutoType } from '../stages.ts';

const TEXT = { join: 714363, asked: 714364, askedAlready: 714365, isFull: 714369 };
const FULL = { label: 714368, colour: 0xfe0000 };
const RULES: Record<VerifyAutoType, typeof FULL> = {
  [VerifyAutoType.Auto]: { label: 714353, colour: 0x209d0f },
  [VerifyAutoType.Manual]: { label: 714354, colour: 0xe77f3a },
  [VerifyAutoType.Ban]: { label: 300232, colour: 0xfe0000 },
};

const isFull = ({ member_cnt }: WarOpenTeam): boolean => member_cnt >= lumo.CrossWarData.TeamMemberLimit;

export class CrossWarTeamListItem extends ListItemRenderer<WarOpenTeam> {
  declare Name: Label;
  declare MemberNum: Label;
  declare seats: TeamSeats;
  declare Head: RoleHead;
  declare JoinButton: ComButton;
  declare auditType: Label;
  declare grp_item: Group;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('CrossWar', 'CrossWarTeamListItemSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.tap(this.JoinButton, this.onJoinClick);
    this.tap(this.grp_item, this.clickInfo);
  }

  protected override dataChanged(): void {
    const team = this.data;
    if (!team) return;
    const rule = isFull(team) ? FULL : (RULES[team.auto_add_tag as VerifyAutoType] ?? RULES[VerifyAutoType.Auto]);
    const isClosed = rule === RULES[VerifyAutoType.Ban];
    this.Name.text = team.team_name;
    this.MemberNum.text = `${team.member_cnt}/${lumo.CrossWarData.TeamMemberLimit}`;
    this.seats.taken = team.member_cnt;
    this.Head.setHeadId(team.leader_head);
    this.auditType.text = text(rule.label);
    this.auditType.textColor = rule.colour;
    this.JoinButton.text = text(team.apply_tag ? TEXT.asked : TEXT.join);
    this.JoinButton.disabled = isClosed;
    this.JoinButton.gray = isClosed || Boolean(team.apply_tag);
  }

  private onJoinClick(): void {
    const team = this.data!;
    if (!lumo.CrossWarData.isCanJoinTeam()) return;
    if (team.apply_tag) return lumo.MessageTip.AddMessageInfo2Tag(TEXT.askedAlready);
    if (isFull(team)) return lumo.MessageTip.AddMessageInfo2Tag(TEXT.isFull);
    const mark = (hasAsked: boolean): void => {
      team.apply_tag = Number(hasAsked);
      if (this.stage && this.data === team) this.dataChanged();
    };
    mark(true);
    lumo.CrossWarModule.GReqCrossWarApplyJoin(team.team_id)?.for(
      {},
      {
        answered: ({ tag }) => mark(tag === WarJoinAnswer.Asked),
        failed: () => mark(false),
      },
    );
  }

  private clickInfo(): void {
    lumo.CrossWarModule.GReqApplyTeamInfo(this.data!.team_id);
  }
}
