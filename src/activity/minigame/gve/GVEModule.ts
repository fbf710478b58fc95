import { whereabouts } from '../../../core/whereabouts.ts';
import { atMidnight } from '../../../core/atMidnight.ts';
import { notify, text } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import { ConfigProto } from '../../../net/ConfigProto.ts';
import type {
  GResGveFight,
  GResGveFirstView,
  GResGveMyTeam,
  GResGveOnePKLog,
  GResGveRoleSingleBattleDetail,
  GveDuellist,
} from '../../../net/messages.ts';
import { MsgRule } from '../../../net/MsgRule.ts';
import { query, request } from '../../../net/request.ts';
import type { GPanel } from '../../../ui/panel/GPanel.ts';
import { GVEData } from './GVEData.ts';

const TEXT = { invited: 723793, lineUpSaved: 723798, firstChapter: 723700, recruiting: 741838 };
/** What becomes of an application, by the server's tag. */
const JOIN_TOASTS = [723790, 723784, 723783, 723797, 723776];
const JOINED = 1;
/** The window in which a team is found. */
const TEAM_LIST = 'GVETeamList';

export const chapterName = (chapter: number): string => text(TEXT.firstChapter + chapter);

/** Who has found another team meanwhile is no longer on the list either. */
const settlesApplicant = { reads: (): unknown => lumo.GVEModule.GReqGveApplyList() };

/** Five pairs, as the result's popup shows them. */
export type GveBattle = ReturnType<typeof preparedBattle>;

function preparedBattle({ att_roles, def_roles, record_id }: GResGveOnePKLog) {
  const { Language } = lumo;
  const known = (one: GveDuellist) => ({ ...one, isWinner: one.is_winner });
  return {
    att_roles: att_roles.map(known),
    // The computer's people are named by a text.
    def_roles: def_roles.map((one) => {
      const key = one.nick ?? '';
      return { ...known(one), nick: Language.IsExist(key) ? Language.getLanguage(key) : '' };
    }),
    recordId: record_id,
  };
}

/** The daily team fight's requests and pushes. What it learns goes into `GVEData`. */
export class GVEModule {
  private static wasTeamRefused = false;

  static {
    atMidnight(() => {
      this.GReqGveFirstView();
      // Each day has teams of its own. A team that is not on view is asked for as its window comes up.
      const window = this.teamWindow;
      if (window && window === lumo.UpManager.CurrentPanel) this.GReqGveMyTeam();
    });
  }

  static GReqGveFirstView() {
    return query(ConfigProto.GReqGveFirstView, {}, (answer) => this.GResGveFirstView(answer));
  }

  static GResGveFirstView(answer: GResGveFirstView): void {
    GVEData.keepFirstView(answer);
    lumo.MenuBtnData.RefreshBtn('DailyActivityBtn');
  }

  // ── Finding a team ─────────────────────────────────────────────────────────────────────────────────────────────

  static GReqGveTeams(chapter: number) {
    return request(ConfigProto.GReqGveTeams, { guanqia_id: chapter });
  }

  /** The new team's record follows as a push, and opens it. */
  static GReqGveCreateTeam(chapter: number) {
    const reads = (): unknown => this.GReqGveMyTeam();
    return request(ConfigProto.GReqGveCreateTeam, { guanqia_id: chapter }, { answered() {}, reads });
  }

  /** Null when the company's own six are not complete, and nothing was sent. */
  static GReqGveApplyJoin(teamId: number) {
    if (!lumo.CrossWarData.isCanJoinTeam()) return null;
    const answered = ({ tag }: { tag: number }): void => {
      const toast = JOIN_TOASTS.at(tag);
      if (toast) lumo.MessageTip.AddMessageInfo2Tag(toast);
      if (tag === JOINED) this.GReqGveMyTeam();
    };
    return request(ConfigProto.GReqGveApplyJoin, { team_id: teamId }, { answered, reads: () => this.GReqGveMyTeam() });
  }

  static GReqGveJoinTeam(teamId: number) {
    const answered = (): void => notify(lumo.GVECommand.GVEMyTeam);
    return request(ConfigProto.GReqGveJoinTeam, { team_id: teamId }, { answered, reads: () => this.GReqGveMyTeam() });
  }

  static GReqGveRejectInvite(teamId: number) {
    return request(ConfigProto.GReqGveRejectInvite, { team_id: teamId });
  }

  // ── The leader's part ──────────────────────────────────────────────────────────────────────────────────────────

  static GReqGveInviteTeamMember(rid: number) {
    const answered = (): void => lumo.MessageTip.AddMessageInfo2Tag(TEXT.invited);
    return request(ConfigProto.GReqGveInviteTeamMember, { rid }, answered);
  }

  static GReqGveApplyList() {
    GVEData.NewApply = 0;
    return query(ConfigProto.GReqGveApplyList, {}, (answer) => {
      GVEData.TeamVerifyList = answer.list;
      notify(lumo.GVECommand.refresh_GVETeamVerify, answer);
    });
  }

  /** Null when the company's own six are not complete, and nothing was sent. */
  static GReqGveAgree(rid: number) {
    return lumo.CrossWarData.isCanJoinTeam() ? request(ConfigProto.GReqGveAgree, { rid }, settlesApplicant) : null;
  }

  static GReqGveReject(rid: number) {
    return request(ConfigProto.GReqGveReject, { rid }, settlesApplicant);
  }

  /** The team war's message serves both kinds of teams. */
  static GReqCrossWarChangeAuto(tag: number) {
    const answered = (): void => void (GVEData.TeamVerifySetting = tag);
    return request(ConfigProto.GReqCrossWarChangeAuto, { tag }, { answered, reads: () => this.GReqGveMyTeam() });
  }

  static GReqGveKickTeamMember(rid: number) {
    const answered = (): void => {
      GVEData.removeMember(rid);
      notify(lumo.GVECommand.refresh_GVEMain);
    };
    return request(ConfigProto.GReqGveKickTeamMember, { rid }, { answered, reads: () => this.GReqGveMyTeam() });
  }

  static GReqGveEditTeam(rids: readonly number[]) {
    const answered = (): void => lumo.MessageTip.AddMessageInfo2Tag(TEXT.lineUpSaved);
    return request(ConfigProto.GReqGveEditTeam, { rids }, answered);
  }

  /** A line in the world's chat, whose link applies to this team. */
  static GReqGveRecruitMember(callback?: () => void): void {
    const { CurTypeId, TeamId, TeamMemberLimit, TeamMebmerList } = GVEData;
    const link = `${MsgRule.GVEJoinClk},${TeamId}`;
    const line = text(TEXT.recruiting, chapterName(CurTypeId), TeamMemberLimit - TeamMebmerList.length, link);
    lumo.ChatModel.GroupChatReq(lumo.ChatServerTypeConfig.World, line, false, true);
    GVEData.GveRecruitCd = lumo.Utils.getServerTime() + Number(lumo.Config.System.Daily_Gve_Recruit_Cd.Value);
    callback?.();
  }

  static searchCompany(search_type: number, name: string) {
    return query(ConfigProto.GReqStaffSearchCompany, { search_type, name }, ({ list }) => {
      GVEData.searchList = list;
      notify(lumo.GVECommand.refresh_GVESearch);
    });
  }

  // ── The team ───────────────────────────────────────────────────────────────────────────────────────────────────

  static GReqGveLeaveTeam(teamId: number) {
    const answered = (): void => GVEData.removeMember(Number(lumo.RoleData.RoleID));
    return request(ConfigProto.GReqGveLeaveTeam, { team_id: teamId }, { answered, reads: () => this.GReqGveMyTeam() });
  }

  static GReqGveMyTeam() {
    return request(
      ConfigProto.GReqGveMyTeam,
      {},
      {
        answered: (team) => this.GResGveMyTeam(team),
        failed: (why) => {
          // The refusal's code, which may call `askChangedTeam`, is dealt with right after this.
          this.wasTeamRefused = why === 'refused';
          queueMicrotask(() => (this.wasTeamRefused = false));
        },
      },
    );
  }

  /** The server knows another team than the client. Should it say so of the question for the team itself, that is all. */
  static askChangedTeam(): void {
    if (!this.wasTeamRefused) this.GReqGveMyTeam();
  }

  /** The names of the leader's window and of a member's. */
  private static get teamWindows(): string[] {
    const { GVELraderMainViews, GVEMemberMainViews } = lumo.GVECommand;
    return [GVELraderMainViews.join('_'), GVEMemberMainViews.join('_')];
  }

  private static get teamWindow(): GPanel | null {
    const [leaders, members] = this.teamWindows.map((name) => lumo.UpManager.openPanel(name));
    return leaders ?? members;
  }

  /** Asked for or pushed: every change of the team brings it into view. */
  static GResGveMyTeam(team: GResGveMyTeam): void {
    const { UpManager, GVECommand } = lumo;
    const hadTeam = GVEData.CurTypeId > 0;
    GVEData.keepTeam(team);
    const top = UpManager.CurrentTagPanel?.name;
    const [leaders, members] = this.teamWindows;
    const [own, former] = GVEData.isLeader() ? [leaders, members] : [members, leaders];
    if (!GVEData.CurTypeId) {
      // Nothing is left to show of a team that the player is no longer in, nor to come back to.
      const left = this.teamWindow;
      if (left && left === UpManager.CurrentPanel) UpManager.close();
      else if (left) UpManager.dismiss(left);
      return;
    }
    if (hadTeam && top === own) return notify(GVECommand.refresh_GVEMain);
    // The team may also come while the player is busy elsewhere: that waits below.
    if (!hadTeam && top === TEAM_LIST) UpManager.history(false);
    notify(GVECommand.GVEMainView);
    // Whoever became the leader, or no longer is, would come back to it and be sent here again.
    const left = UpManager.openPanel(former);
    if (left) UpManager.dismiss(left);
  }

  // ── Fights ─────────────────────────────────────────────────────────────────────────────────────────────────────

  static GReqGveFight() {
    const answered = (answer: GResGveFight): void => {
      GVEData.RewardReaminTime = answer.remain_reward_cnt;
      lumo.MenuBtnData.RefreshBtn('DailyActivityBtn');
      notify(lumo.GVECommand.BattleResult, preparedBattle(answer));
    };
    // A fight that nobody heard of may have used up a reward.
    const reads = (): unknown =>
      this.GReqGveFirstView().for({}, { shows: () => notify(lumo.GVECommand.refresh_GVEMain) });
    return request(ConfigProto.GReqGveFight, {}, { answered, reads });
  }

  static GReqGveVSLogs() {
    return request(ConfigProto.GReqGveVSLogs);
  }

  static GReqGveOnePKLog(record_id: number) {
    const show = (answer: GResGveOnePKLog) =>
      whereabouts.hasMovedOn || notify(lumo.GVECommand.BattleResult, preparedBattle(answer));
    return request(ConfigProto.GReqGveOnePKLog, { record_id }, show);
  }

  static GReqGveRoleSingleBattleDetail(att_rid: number, record_id: number) {
    const show = ({ battle }: GResGveRoleSingleBattleDetail) =>
      notify(lumo.ClanCommand.AthleticeVsView, { battle, isCross: true });
    return request(ConfigProto.GReqGveRoleSingleBattleDetail, { att_rid, record_id }, show);
  }
}
