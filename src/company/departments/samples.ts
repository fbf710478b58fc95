/*
 * Sets up the department screens in chosen states, so that each can be opened on its own. A sample
 * may first arrange the player's records and then opens its screen, mostly by sending the same
 * commands as the game does. The small helpers take a department or post and return the function
 * that opens it, which keeps the table at the end short. Beside the samples, one entry of books
 * reads the department levels from both client and server.
 */
import { company } from '../../../practice/company.ts';
import { staffDepartment, startCooldown } from '../../../practice/company/departments.ts';
import type { Player } from '../../../practice/kit/index.ts';
import { dismiss, employ, holderOf, makeStaff, staffOf, unseat } from '../../../practice/staff/roster.ts';
import type { Books, Samples, Visitor } from '../../../tests/tour/sample.ts';
import { departmentPost, DepartmentType, departmentTypes } from '../../core/shared/departments.ts';
import type { Row } from '../../core/tables/Config.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';

const { Personnel, Administration, Finance, Marketing, Purchase } = DepartmentType;
const TOP = 60;

const upgrade = (type: number) => (game: Visitor) => game.open(lumo.DepartmentCommand.DEPARTMENT_UPGRADE, type);
/**
 * Sends the same command as upgrade, but with an object in place of the bare number; the samples
 * use this form for DepartmentUpgradePanel and the number for DepartmentUpgradeView.
 */
const posts = (department_id: number) => (game: Visitor) =>
  game.open(lumo.DepartmentCommand.DEPARTMENT_UPGRADE, { department_id });
const fill = (type: number, slot: number) => (game: Visitor) =>
  game.open(lumo.DepartmentCommand.DEPARTMENT_STAFF, departmentPost(type, slot));
const info = (type: number) => (game: Visitor) => game.open(lumo.DepartmentCommand.DEPARTMENT_INFO, type);
/**
 * Types count from 1 and tabs from 0, hence the subtraction.
 */
const companyTab = (type: number) => (game: Visitor) => game.open(lumo.CompanyCommand.COMPANY, { select: type - 1 });

const atTheTop = (player: Player) => staffDepartment(player, Personnel, TOP, TOP - 1);

/** The third post of administration is vacant, and asks for skill 204. */
function withCandidates(player: Player): void {
  // The two pull the sorting and the marks in different directions: against DIRECTOR, this one has
  // the 3 stars asked for but level 6 instead of 8, while the other has 7 stars and level 2.
  employ(player, makeStaff(player, { level: 6, stars: 3, skills: [105, 102, 201, 204], skillLevel: 2 }));
  employ(player, makeStaff(player, { level: 2, stars: 7, skills: [101, 103, 104, 106, 202, 203, 204, 210] }));
}

/**
 * Asks for three skills and all three measures, so every part of the larger skin has something to
 * show. HuntingOpen 1 is payment in gold, and a rate of 250 gives odds of 25 and 4 tries in
 * huntOffer.
 */
const DIRECTOR: Row<'BuildingPublicDirector'> = {
  PublicType: 2001,
  Director: 1,
  AddDirectorNeedSilver: 0,
  DirectorAddPopulationPerLand: 10,
  DirectorLevel: 8,
  DirectorStar: 3,
  DirectorSkill: '102|201|205',
  DirectorSkillLevel: 2,
  NeedExp: 900,
  NeedAbility: 20,
  NeedLoyalty: 50,
  HuntingCost: 40,
  HuntingTicket: 0,
  HuntingRate: 250,
  HuntingOpen: 1,
  DirectorAddStaffNum: 0,
};

/**
 * Opens either panel on the same post, without going through a command. The shared data must be
 * set before the view is opened, because the panel calls postToFill while it is constructed and
 * takes the director's branch only if appoint_type is AT_PUBLIC.
 */
const director = (view: 'DepartmentStallPanel' | 'CompanyBuildingStallPanel') => () => {
  lumo.PublicData.tmp_data = DIRECTOR;
  lumo.DepartmentData.appoint_type = lumo.DepartmentData.AT_PUBLIC;
  lumo.UpManager.tabOneView(text(599416), text('department.candidates'), view, lumo.PublicData.vacancy!);
};

export const samples: Samples = {
  CompanyDepartmentPanel: companyTab(Personnel),
  'CompanyDepartmentPanel.marketing': {
    like: 'tycoon',
    arrange: (player) => staffDepartment(player, Marketing, TOP - 2, 0),
    open: companyTab(Marketing),
  },
  'CompanyDepartmentPanel.top': { like: 'tycoon', arrange: atTheTop, open: companyTab(Personnel) },

  DepartmentListPanel: {
    arrange: (player) => startCooldown(player, Purchase, 754),
    open: (game) => game.open(lumo.DepartmentCommand.DEPARTMENT_LIST),
  },
  ...Object.fromEntries(departmentTypes.map((type) => [`DepartmentInfoPanel${type}`, info(type)])),

  DepartmentUpgradeView: { like: 'tycoon', open: upgrade(Personnel) },
  'DepartmentUpgradeView.vacant': upgrade(Administration),
  'DepartmentUpgradeView.first': {
    // The assertion needs the first post to be held in the starting records; its holder is removed
    // so that the post stands vacant.
    arrange: (player) => unseat(player, holderOf(player, departmentPost(Personnel, 1))!),
    open: upgrade(Personnel),
  },
  'DepartmentUpgradeView.top': { like: 'tycoon', arrange: atTheTop, open: upgrade(Personnel) },

  DepartmentUpgradePanel: posts(Administration),
  'DepartmentUpgradePanel.pages': {
    like: 'tycoon',
    arrange: (player) => unseat(player, holderOf(player, departmentPost(Finance, 3))!),
    open: posts(Finance),
  },

  DepartmentStallPanel: { arrange: withCandidates, open: fill(Administration, 3) },
  'DepartmentStallPanel.empty': {
    arrange(player) {
      // Dismisses everyone without a position, which leaves the panel nobody idle to list. The
      // filter makes a new array, so dismissing during the loop cannot make it skip anyone.
      for (const staff of staffOf(player).filter(({ position }) => !position)) dismiss(player, staff);
    },
    open: fill(Personnel, 1),
  },
  'DepartmentStallPanel.director': { arrange: withCandidates, open: director('DepartmentStallPanel') },
  CompanyBuildingStallPanel: { arrange: withCandidates, open: director('CompanyBuildingStallPanel') },
};

/**
 * Each side gives its levels as one comma-separated string. The two agree only if the server keeps
 * its departments in the order of departmentTypes, since the strings carry no type.
 */
export const books: Books = {
  departmentLevels: {
    client: () => departmentTypes.map((type) => lumo.DepartmentData.getDepartmentItem(type).level).join(),
    server: (player) =>
      company(player)
        .departments.map(({ level }) => level)
        .join(),
  },
};
