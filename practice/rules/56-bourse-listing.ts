/*
 * Takes a company from its application to a listed stock, then handles what listing brings: bourse
 * levels, bonuses for shops, privileges for the leaders of each plate, and trader titles. Applying
 * and asking again both run through beginReview, which schedules reviewEnds; that callback either
 * rejects the company or takes it public. The status on the listing record steers this, since None
 * allows an application, Rejected allows another review and InReview allows neither. The bonuses
 * are registered as functions that look at the listing or title when they are called.
 */
import { SecretaryType } from '../../src/core/shared/SecretaryType.ts';
import { ListingStatus, PRIVILEGE_BUILDINGS } from '../../src/market/bourse/bourseTypes.ts';
import { SalesAdditionType as Source } from '../../src/shop/model/enums.ts';
import { company, TOWN } from '../company.ts';
import { marketValue, ownShare } from '../company/holders.ts';
import {
  due,
  give,
  MINUTE,
  MoneyEvent,
  MsgRule,
  named,
  on,
  pay,
  type Player,
  refuse,
  sendMail,
  table,
  when,
} from '../kit/index.ts';
import { grantsBuilding } from '../land/building.ts';
import { SERVER } from '../land/district.ts';
import { bourseSetting, goPublic, isListed, levelOf, listing, plateLeaders, PLATES } from '../market/listing.ts';
import { debtOf, remindOfDebt } from '../market/loans.ts';
import { listingRecord, raiseCapital, REASON, titleOf, trader } from '../market/orders.ts';
import { wornFrame } from '../role/frames.ts';
import { addsCustomers, addsSales } from '../shop/figures.ts';
import { premisesOf } from '../shop/premises.ts';

const TEXT = { unfit: 420484, topLevel: 420582, priceTooLow: 420583, topTitle: 420382, unearned: 420339 };
const STEP = { applied: 1, audited: 2, failed: 3, askedAgain: 4, passed: 5 };
const REFUSAL = { brief: 420471, detail: 420472 };
const SEATS = [2071, 2072];
/** In hundredths, for each level of the company. */
const ISSUE_PRICE = 200;

// ── Going public ──

const noteStep = (player: Player, id: number, time = player.seconds): unknown =>
  listing(player).reviews.push({ id, time });

/** The committee admits no company that owes the bank. */
const reviewEnds = due('listing-review', (player) => {
  const own = listing(player);
  // The audit is entered in hindsight, half a review before now. If the review began at second
  // 1000 and ends on time at 1060, this step is dated 1030, between the application and the
  // verdict.
  noteStep(player, STEP.audited, player.seconds - MINUTE / 2);
  // Debt is looked at when the review ends, so a loan repaid while it runs no longer counts.
  if (debtOf(player)) {
    noteStep(player, STEP.failed);
    own.status = ListingStatus.Rejected;
    sendMail(player, SecretaryType.MSystemGMNotice, {
      brief: [[MsgRule.Lang, REFUSAL.brief]],
      detail: [[MsgRule.Lang, REFUSAL.detail]],
    });
    return void remindOfDebt(player);
  }
  noteStep(player, STEP.passed);
  // The issue price grows with the company: at level 12 it is 200 * 12 = 2400 hundredths, or 24.
  // The plate is the one stored when the company applied.
  goPublic(player, own.plate, ISSUE_PRICE * player.role.company_level, player.seconds);
  raiseCapital(player);
  tellLeaders(player);
});

/**
 * Shared by both ways into a review. The same state goes to the listing and into the reply, so the
 * client is told the very end time that was scheduled. Callers check the status first, and
 * InReview then keeps a second review from starting.
 */
function beginReview(player: Player, step: number): { status: number; time: number } {
  const state = { status: ListingStatus.InReview, time: reviewEnds.after(player, MINUTE, {}) };
  Object.assign(listing(player), state);
  noteStep(player, step);
  return state;
}

/**
 * All four conditions must hold. For the building, a single one of the SEATS types on any of the
 * company's lands is enough.
 */
const isFit = (player: Player): boolean =>
  player.role.company_level >= bourseSetting('Company_Listing_Need_Level') &&
  company(player).lands.some(({ buildings }) => buildings.some(({ building_type }) => SEATS.includes(building_type))) &&
  marketValue(player) >= bourseSetting('Company_Listing_Need_Market_Value') &&
  ownShare(player) >= bourseSetting('Company_Listing_Need_Shares');

on('GReqCompanyListingInfo', (_, player) => listingRecord(player));

on('GReqListingApply', ({ plate }, player) => {
  if (listing(player).status !== ListingStatus.None || !PLATES.includes(plate)) refuse('refused.listingState');
  if (!isFit(player)) refuse(TEXT.unfit);
  pay(player, { gold: bourseSetting('Company_Listing_Need_Gold') }, MoneyEvent.CompanyListingApply);
  // Stored before the review begins because the callback reads it from the listing. It also
  // outlives a rejection, so asking again does not name a plate.
  listing(player).plate = plate;
  return beginReview(player, STEP.applied);
});

on('GReqListingReviewInfo', (_, player) => ({ listingReviewInfos: listing(player).reviews }));

on('GReqReOpenListingReview', (_, player) => {
  // Another review costs no gold here; only the first application pays.
  if (listing(player).status !== ListingStatus.Rejected) refuse('refused.listingState');
  return beginReview(player, STEP.askedAgain);
});

on('GReqBourseLevelUp', (_, player) => {
  if (!isListed(player)) refuse('refused.notListed');
  const own = listing(player);
  // The current level serves as the index of the next row, as rows start at index 0: a company at
  // level 1 reads index 1, the second row. Past the last row there is nothing, which means the top
  // level.
  const next = table('BoursePriceLevel').at(own.level) ?? refuse(TEXT.topLevel);
  // Highest is held in hundredths and NeedPrice in whole units, so a NeedPrice of 30 asks for
  // 3000.
  if (own.highest < 100 * next.NeedPrice) refuse(TEXT.priceTooLow);
  own.level++;
  raiseCapital(player);
  return { stock_level: own.level };
});

addsSales(Source.SAT_BOURSE_COMPANY, (player) => (isListed(player) ? levelOf(player).CompanyAddition : 0));
// Beyond being listed, the company must have the shop's industry as its plate; its other shops get
// 0 from this source.
addsSales(Source.SAT_BOURSE_PLATESHOP, (player, shop) =>
  isListed(player) && listing(player).plate === premisesOf(shop).type.IndustryId ? levelOf(player).BoardAddition : 0,
);
addsCustomers('bourse_add_population', (player, { map_type }) =>
  map_type === TOWN && isListed(player) ? levelOf(player).DreamPopulation : 0,
);

// ── Privileges ──

function briefsFor(player: Player) {
  return {
    briefs: plateLeaders(player).map(({ plate, company: { role } }) => ({
      stock_type: plate,
      server_id: SERVER,
      rid: role.rid,
    })),
  };
}

/**
 * Sent from three places: at the end of a successful review, shortly after login, and whenever the
 * privilege message is requested.
 */
const tellLeaders = (player: Player): void => player.push('GResBoursePrivilegeBrief', briefsFor(player));

const leadersAreTold = due('plate-leaders', tellLeaders);
when('login', (player) => leadersAreTold.after(player, 2, {}));

on('GReqBoursePrivilegeBrief', (_, player) => briefsFor(player));

on('GReqBoursePrivilegeMessage', (_, player) => {
  tellLeaders(player);
  const list = plateLeaders(player).map(({ plate, price, company: leader }) => ({
    stock_type: plate,
    stock_price: price,
    server_name: named('server.1'),
    rid: leader.role.rid,
    nick: leader.role.nick,
    head_id: leader.role.head,
    hanger_id: wornFrame(leader),
  }));
  return { list };
});

// The building type is the base number plus the plate, so leading one plate grants that plate's
// building and no other. The leader is compared by identity with the player.
grantsBuilding((player, type) =>
  plateLeaders(player).some((leader) => leader.company === player && PRIVILEGE_BUILDINGS + leader.plate === type),
);

// ── Titles ──

on('GReqBourseTitleLvUp', (_, player) => {
  const account = trader(player);
  // Indexed like the bourse levels: the present titleLv points at the row of the next title.
  const next = table('BourseTitle').at(account.titleLv) ?? refuse(TEXT.topTitle);
  if (player.role.company_level < next.NeedCompanyLevel || account.profit < 100 * next.NeedIncome)
    refuse(TEXT.unearned);
  // Clearing title_bag_st makes the gift of the new title claimable. Claiming stores the title
  // level there, and a non-zero value blocks another claim.
  Object.assign(account, { titleLv: next.Level, title_bag_st: 0 });
  return { titleLv: next.Level };
});

on('GReqGetBourseTitleBag', (_, player) => {
  const account = trader(player);
  if (account.title_bag_st) refuse('refused.titleGiftClaimed');
  account.title_bag_st = account.titleLv;
  give(player, titleOf(player).GiftReward, REASON.gift);
  return { title_bag_st: account.title_bag_st };
});

addsSales(Source.SAT_BOURSE_TRADETITLE, (player) => titleOf(player).CompanyAddition);
