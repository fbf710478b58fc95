/*
 * Shows who took part in a lost negotiation, how many seats were empty, and a list of advice. The
 * department's sign chooses the team through a table, and initData must run first because it
 * settles the sign on which initUpCfg bases its tips. A refresh repeats initData alone, so the
 * cards and vacancies are renewed while the tips stay as they were built. The bonus functions at
 * the end work out the percentages that the tips show.
 */
import { DepartmentSign } from '../../core/shared/companyTypes.ts';
import { ClanSkillType } from '../../core/shared/clanTypes.ts';
import { notify, text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { Collection } from '../../engine/kit/Collection.ts';
import type { List } from '../../engine/kit/List.ts';
import { lumo } from '../../lumo.ts';
import type { ComButton } from '../controls/ComButton.ts';
import { BasePanel } from '../panel/BasePanel.ts';
import type { StaffMember } from './TalkFailStaffItem.ts';
import { FailTip, type TalkFailTip } from './TalkFailTipItem.ts';

const SEATS = 6;

interface Team {
  /**
   * A function and not a list, so that each refresh asks for the team as it is then. Empty seats
   * may come as null or undefined.
   */
  members: () => (StaffMember | null | undefined)[];
  /** Opens the page on which its seats are filled. */
  edit: () => void;
}

/** Which team fought, by the department that sent it. */
const teams: Readonly<Record<number, Team>> = {
  [DepartmentSign.NEGOTIATION_TEAM]: {
    members: () => lumo.StaffData.GetAthleticsStaff(),
    edit: () => notify(lumo.ClanCommand.EditTeamSubView),
  },
  [DepartmentSign.PUBLICK_DEPARTMENT]: {
    members: () => lumo.RobbedModule.GetRobbedStaffList(),
    edit: () => notify(lumo.RobbedCommand.RobbedRelationsView),
  },
  [DepartmentSign.MARKETING_DEPARTMENT]: {
    members: () => lumo.RobbedModule.GetMarketStaffList(),
    edit: () => notify(lumo.RobbedCommand.RobbedMarketingView),
  },
  [DepartmentSign.DEVELOPMENT_DEPARTMENT]: {
    members: () => lumo.DevelopmentData.departmentNegoTeam,
    edit: () => notify(lumo.DevelopmentCommand.DepartmentStaffView),
  },
};

/** After a lost negotiation: the team that fought, and what would make it stronger. */
export class TalkFailTipView extends BasePanel {
  declare m_pStaffGrp: Group;
  declare grpVacant: Group;
  declare lblVacant: Label;
  declare btnFill: ComButton;
  declare m_pListView: List;

  /**
   * Kept as it was passed in, even if no team belongs to it; sign takes it over only when the
   * table has an entry.
   */
  readonly department_sign: number;
  /** The department once its team is known. */
  sign: number | undefined = undefined;
  m_pListData: TalkFailTip[] = [];

  constructor(sign: number) {
    super(sign);
    this.department_sign = sign;
    this.initApp('common/TalkFailTipSkin');
    lumo.DotUtils.sendActivityDot(lumo.ActivityDot.PkFall, 1);
  }

  override onCreate(): void {
    super.onCreate();
    this.m_pListView.rowClass = lumo.TalkFailTipItem;
    // The team is looked up at the tap, so the button follows the sign that initData has set by
    // then.
    this.tap(this.btnFill, () => this.team.edit());
    this.initData();
    this.initUpCfg();
  }

  override onrefresh(): void {
    this.initData();
  }

  private get team(): Team {
    // With an unknown department the negotiation team stands in, so the cards and the fill button
    // still have something to work with.
    return teams[this.sign ?? DepartmentSign.NEGOTIATION_TEAM];
  }

  initData(): void {
    // The old cards must go first: the vacancies are counted from the children, and leftovers
    // would hide empty seats.
    this.m_pStaffGrp.removeChildren();
    if (Object.hasOwn(teams, this.department_sign)) this.sign = this.department_sign;
    // Object.values passes over holes in an array and takes a plain object too; the check inside
    // skips null seats.
    for (const staff of Object.values(this.team.members())) {
      if (staff) this.m_pStaffGrp.addChild(new lumo.TalkFailStaffItem()).setStaffData(staff);
    }
    // Nothing else helps a team as much as somebody on each seat.
    const vacant = SEATS - this.m_pStaffGrp.numChildren;
    // With four members two seats are vacant and both rows show. With none the row of cards is
    // hidden, and with six the row about vacancies is.
    this.m_pStaffGrp.visible = vacant < SEATS;
    this.grpVacant.visible = vacant > 0;
    this.lblVacant.text = text('advice.vacantSeats', vacant);
  }

  initUpCfg(): void {
    const { sign } = this;
    // Starts from a tip with a button, no percentage and no department; whatever stands in more is
    // spread last and wins.
    const tip = (index: FailTip, icon: string, text: number, more: Partial<TalkFailTip> = {}): TalkFailTip => {
      return { index, icon, tip: text, add: -1, isBtn: true, Dpsign: -1, ...more };
    };
    const own = { Dpsign: sign ?? -1 };
    // The shop's tip needs a known department, and the clan skill's is for the negotiation team
    // alone. Train and Stars carry the sign because their actions need it to find the staff.
    this.m_pListData = [
      ...(sign ? [tip(FailTip.Mall, 'Item_9091_png', 307417)] : []),
      tip(FailTip.Company, 'FStaffCenter_IconBuilding_png', 307409, { add: companyBonus() }),
      tip(FailTip.Personnel, 'FStaffCenter_IconStaff_png', 307409, { add: personnelBonus() }),
      ...(sign === DepartmentSign.NEGOTIATION_TEAM
        ? [tip(FailTip.ClanSkill, 'Clan_ClanSkill2_png', 307409, { add: clanBonus() })]
        : []),
      tip(FailTip.Train, 'ShopAddition_107_png', 307410, own),
      tip(FailTip.Stars, 'ShopAddition_104_png', 307411, own),
      tip(FailTip.Skills, 'ShopAddition_106_png', 307412, { isBtn: false }),
    ];
    this.m_pListView.dataSource = new Collection(this.m_pListData);
    lumo.DotUtils.sendActivityDot(lumo.ActivityDot.JumpShop, 1);
  }
}

// What each adds to the scores of the staff now, in percent.

function companyBonus(): number {
  // The award is looked up under the level less one, so level 1 asks for entry 0.
  const level = lumo.RoleData.CompanyLevel;
  const award = lumo.CompanyAwardItemType.STAFFSCOREADDITION;
  return lumo.ConfigCompanyLevel.GetAwardNum(level - 1, award);
}

function personnelBonus(): number {
  const departments = lumo.DepartmentData;
  const type = departments.DT_PERSONNEL;
  const level = departments.getDepartmentItem(type)?.level ?? 0;
  // The table holds tenths of a percent: 25 becomes 2.5. A missing department counts as level 0,
  // and a missing row or value as 0.
  return (departments.getCfgCompanyDepartment(type, level)?.StaffScoreAdd ?? 0) / 10;
}

function clanBonus(): number {
  const level = lumo.ClanInfo.getSkillLevel(ClanSkillType.TalkFight);
  // Written this way round so that undefined or NaN also ends here with 0, which a test for level
  // <= 0 would let through.
  if (!(level > 0)) return 0;
  const column = lumo.ClanConfig.ClanSkillAddition[ClanSkillType.TalkFight][1];
  return Number(lumo.ConfigClanSkill.GetConfigByKey(ClanSkillType.TalkFight, level)?.[column] ?? 0) / 10;
}
