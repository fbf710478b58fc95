/*
 * Decides which guide gets which steps, with its variants and first step numbers.
 * `makeBuiltInGuides` runs through the groups, and their functions call `GuideStepMaker`, which
 * appends the rows to the shared `lumo.GuideCfg.CsvConfig`; that array must be there before the
 * call. Small tables hold the guides that differ in nothing but a few values. The first numbers
 * leave room for the dialogue lines of `talks.ts`, which share the numbering of the same guide, so
 * the two must be changed with an eye on each other.
 */
import { SpecialGuide } from '../guideTypes.ts';
import { GuideStepMaker as make } from './GuideStepMaker.ts';
import { GuideId } from './rows.ts';

/** The steps before it are left to the opening dialogue. */
const FIRST = 50;
/** Behind the dialogue that follows a reward. */
const LATE = 150;
const LOTTERY = 3013;

/** The blocks round the first one, on which the later shops are proposed. */
const SHOP_SITES = [
  [3003, 1003, 2, 7],
  [3004, 1004, 3, 7],
  [3005, 1005, 3, 6],
  [3006, 1006, 3, 5],
  [3007, 1006, 2, 5],
  [3008, 1006, 1, 5],
];

/** The kind of shop that a guide proposes; none for most. */
export const proposedShop = (guide: number): number | undefined => SHOP_SITES.find(([id]) => id === guide)?.[1];

/**
 * The row goes to `clanActivityTab` as `Param` of the contest list. Row 2 is absent because
 * `clanPveWin` asks for it itself.
 */
const CLAN_CONTESTS: [guides: number[], row: number][] = [
  [[29000, 29001], 3],
  [[30000, 30001], 1],
  [[31000, 31001], 4],
  [[32000, 32001], 5],
];

/**
 * The same icon name occurs under both sections, such as 'Auction' and 'Car', so it takes the
 * section and the name together to find an entry. Guide 16000 stands alone because `company` makes
 * 16001.
 */
const BUSINESSES: [guides: number[], section: number, icon: string][] = [
  [[16000], 5, 'Function82'],
  [[27000, 27001], 5, 'Auction'],
  [[28000, 28001, 38000, 38001], 5, 'Official'],
  [[36000, 36001], 5, 'Financing'],
  [[39000, 39001], 5, 'Car'],
  [[40000, 40001], 5, 'Shop'],
  [[42000, 42001, 62001], 3, 'Consortium'],
  [[53000, 53001], 3, 'Auction'],
  [[54000, 54001], 3, 'Car'],
  [[57001], 3, 'Headhunting'],
  [[59001], 3, 'TradeCenter'],
  [[60001], 3, 'Financing'],
  [[61001], 3, 'Shop'],
  [[63001], 3, 'Rank'],
];

/** A guide bears its task's id. One that ends in 00 serves every task of its hundred that has none of its own. */
export function makeBuiltInGuides(): void {
  staff();
  land();
  shops();
  company();
  markets();
  society();
  withoutTask();
}

/**
 * Guide 1000 ends at the hiring step, 52, while 1001 has the closing step 53 as well. Task 1002
 * has no guide of its own and gets the steps of 1000.
 */
function staff(): void {
  make.staffRecruit(1000, FIRST);
  make.staffRecruit(1001, FIRST, true);
  for (const id of [4006, 4007, 4008]) make.staffKeeper(id, FIRST);
  for (const id of [8000, 8001, 8003]) make.staffUpgrade(id, FIRST);
  for (const id of [21000, 21001]) make.talkUpgrade(id, FIRST);
  for (const id of [33000, 33001]) make.staffUpgradeStar(id, FIRST);
}

function land(): void {
  make.buyNewLand(2001, FIRST, { x: 1, y: 6 }, true);
  make.buyNewLand(2002, FIRST, { x: 1, y: 7 });
  make.createShopAndAdjustWithNoLand(3000, FIRST, 1001);
  make.createShopAndAdjustWithNoLand(3001, FIRST, 1002, undefined, true);
  make.createShopAndAdjustWithNoLand(3002, FIRST, 1001);
  // The entry [3003, 1003, 2, 7] makes guide 3003 point to the plot at x 2, y 7. The shop 1003 is
  // what `proposedShop(3003)` answers.
  for (const [id, shop, x, y] of SHOP_SITES) make.createShopAndAdjustWithNoLand(id, FIRST, shop, { x, y });
  make.createPublic(18000, FIRST);
  make.createPublic(18001, FIRST, { x: 2, y: 6 });
  make.createShopInCity(25001, FIRST);
  make.envirShop(37000, FIRST);
  make.envirShop(37001, FIRST, { 4001: 5, 4007: 5, 4010: 4 });
  make.publicDirNum(41000, FIRST);
  make.publicDirNum(41001, FIRST, true);
}

function shops(): void {
  for (const id of [4000, 4009]) make.setShopKeeper(id, FIRST, false);
  make.setShopKeeper(4001, FIRST);
  for (const id of [5000, 5001, 5004, 5006]) make.shopPublicize(id, FIRST);
  for (const id of [12000, 12001, 12002, 12004]) make.shopUpgrade(id, FIRST);
  for (const id of [20000, 20001]) make.mainUIBtn(id, FIRST, 'ShopBtn');
  make.incomeView(52001, FIRST);
}

function company(): void {
  for (const id of [6000, 6001, 6003, 6005, 6011]) make.companyUpgrade(id, FIRST);
  make.developmentResearch(16001, FIRST, true);
  make.developmentComposite(17001, FIRST);
  make.roleSkillUpgrade(19000, FIRST);
  // Starts one later than its family, so guide 19001 has steps 51 and 52 and no 50. The table test
  // expects these numbers.
  make.roleSkillUpgrade(19001, FIRST + 1);
  for (const id of [26000, 26001]) make.roleVipUpgrade(id, FIRST);
  make.companyDividend(44001, FIRST);
  for (const id of [45000, 45002, 45003, 45004, 45005]) make.departmentUpgrade(id, FIRST);
  make.departmentUpgrade(45001, FIRST, true);
  for (const id of [46000, 46001]) make.roleBtn(id, FIRST);
  make.ventureFunc(49000, FIRST);
  make.ventureFunc(49001, FIRST, true);
}

function markets(): void {
  make.bankCreditLoan(7001, FIRST);
  make.bankPledgeLoan(9001, FIRST);
  make.stockBuy(10000, FIRST, true);
  make.stockBuy(10001, FIRST);
  make.tradeQihang(11000, FIRST, true);
  make.tradeQihang(11001, FIRST);
  make.npcBuild(56001, FIRST, LOTTERY);
  // One call for each id, so the entry for 42000, 42001 and 62001 makes three guides with the same
  // two steps, 50 and 51.
  for (const [ids, section, icon] of BUSINESSES) for (const id of ids) make.businessBtn(id, FIRST, section, icon);
}

function society(): void {
  for (const id of [13000, 13001, 70000, 70001]) make.createOrJoinClan(id, FIRST);
  for (const id of [14000, 14001]) make.clanDonate(id, FIRST);
  // Page 1 adds a tab step at 52, which guides 14000 and 14001 do not have.
  for (const id of [34000, 34001]) make.clanDonate(id, FIRST, 1);
  for (const id of [15000, 15001]) make.clanSliverChange(id, FIRST);
  for (const id of [47000, 47001]) make.clanHead(id, FIRST);
  for (const id of [22000, 22001]) make.clanPveWin(id, FIRST);
  for (const [ids, row] of CLAN_CONTESTS) for (const id of ids) make.clanActivityTab(id, FIRST, row);
  make.clanArea(43001, FIRST);
  make.charityMainView(23001, FIRST);
  make.entrepreneurSquare(24001, FIRST);
  for (const id of [55000, 55001]) make.addFriend(id, FIRST);
  make.openOfficial(58001, FIRST);
}

/**
 * The opening's lines stand at 1 to 5 and at 101, so its button at `LATE` comes behind both parts.
 * In the bourse tour the page steps 50 and 100 fall between the lines at 1 to 3, 51 and 101.
 */
function withoutTask(): void {
  for (const id of [GuideId.Opening, SpecialGuide.TaskBtn]) make.mainUIBtn(id, LATE, 'taskInfo');
  make.taskMainView(SpecialGuide.TaskMainView, 1);
  make.guideToHeishi(GuideId.BlackMarketLead, FIRST);
  make.heishiTrace(GuideId.BlackMarketTour);
  make.guideToBourse(GuideId.BourseLead, FIRST);
  make.BourseTrace(GuideId.BourseTour, FIRST, 0);
  make.BourseTrace(GuideId.BourseTour, 100, 2);
}
