import { atLogout } from '../../core/atLogout.ts';
import { ClanSkillType } from '../../core/shared/clanTypes.ts';
import { Config, type Row } from '../../core/tables/Config.ts';
import { note, notify, text } from '../../core/words.ts';
import { clock } from '../../engine/time/Clock.ts';
import { lumo } from '../../lumo.ts';
import type { Duel } from '../../net/messages.ts';
import type { StaffModel } from '../../staff/model/StaffModel.ts';
import { DUELS } from '../replay/battle.ts';

const TEXT = { incomplete: 711171, editTeam: 307900, beforePosts: 300004 };
/** Long enough for the contest that is being opened to stand under the dialog. */
const CHECK_AFTER = 400;

/** The rules of the contest team: the boss and six of his staff. */
export class ClanUtil {
  static readonly AthleticeTeamSize = DUELS - 1;
  static readonly AthleticePveSize = DUELS;
  static readonly SKILLSIZE = 5;
  /** The member whose seat an editor is filling anew. */
  static EditTeamTempData: StaffModel | null = null;
  private static cancelCheck = (): void => {};

  static {
    atLogout(() => {
      this.cancelCheck();
      this.EditTeamTempData = null;
    });
  }

  /** `body` goes with the way back into the open contest: 1 opens it on the team's tab. */
  static showTeamCheck(body?: unknown): void {
    this.cancelCheck();
    this.cancelCheck = clock.after(CHECK_AFTER, () => {
      if (this.GetTeamSize()) return;
      this.offerTeamEditor(() => {
        const contest = lumo.ClanData.curr_activity;
        if (contest) notify(note<unknown>(contest), body);
        else notify(lumo.ClanCommand.EditTeamSubView);
      });
    });
  }

  /** Says that the team is incomplete, and leads to its editor. */
  static offerTeamEditor(edit = (): void => notify(lumo.ClanCommand.EditTeamSubView)): void {
    lumo.UpManager.offer(text(TEXT.incomplete), text(TEXT.editTeam), edit);
  }

  /** Whether a team, by seat, is complete. */
  static checkTeamEnable(team: readonly unknown[]): boolean {
    return this.membersOf(team).length >= this.AthleticeTeamSize;
  }

  /** Whether the contest team is complete. */
  static GetTeamSize(): boolean {
    return this.checkTeamEnable(lumo.StaffData.GetAthleticsStaff());
  }

  static GetHeroScore(): number {
    const { LeaderExp, PrestigeExp, CharmExp } = lumo.RoleData;
    return LeaderExp + PrestigeExp + CharmExp;
  }

  /** Both with the boss. */
  static GetTeamNumsScore(): [count: number, score: number] {
    const { StaffData } = lumo;
    const members = this.membersOf(StaffData.GetAthleticsStaff());
    const scores = members.map(({ staff_id }) => StaffData.GetStaffScore(staff_id, null, true));
    return [1 + members.length, scores.reduce((sum, score) => sum + score, this.GetHeroScore())];
  }

  private static membersOf<Member>(team: readonly Member[]): Member[] {
    return team.slice(1, this.AthleticePveSize).filter(Boolean);
  }

  /** A copy of a level's row, with the places that the clan's skill adds. */
  static getClanLevelConfig(level: number): Row<'ClanLevel'> | undefined {
    const row = Config.ClanLevel[level];
    if (!row) return undefined;
    const skill = lumo.ClanInfo.GetSkillValue(ClanSkillType.MemberManage);
    const added = skill && lumo.ConfigClanSkill.GetConfigByKey(skill.type, skill.skill_level)?.MemberNumAdd;
    return { ...row, MemberNumber: row.MemberNumber + (added ?? 0) };
  }

  static GetClanPositionLanguage(post: number): number {
    return TEXT.beforePosts + post;
  }

  static GetNpcHead(row: NpcRow, seat: number): number | undefined {
    return cellOf(row, `NPC0${seat}Id`);
  }

  static GetNpcAthletics(row: NpcRow, seat: number): number | undefined {
    return cellOf(row, `NPC0${seat}`);
  }

  /** A defender who does not say that he is a player is the computer's. */
  static IsFrightingNPC(rounds: readonly Pick<Duel, 'defender'>[]): boolean {
    return rounds.every(({ defender }) => defender?.is_npc !== 0);
  }
}

/** A row of any table of computer teams. */
type NpcRow = Readonly<Record<string, unknown>>;

const cellOf = (row: NpcRow, column: string): number | undefined => (column in row ? Number(row[column]) : undefined);
