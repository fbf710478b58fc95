// What lies in a grown company's inbox: a few letters, and for the tycoon three pages of every sort.
import { SecretaryType } from '../../src/core/shared/SecretaryType.ts';
import { sumOf } from '../../src/shop/model/formulas.ts';
import { clanShare } from '../clan/share.ts';
import { company } from '../company.ts';
import { consortiums, invite } from '../consortium/consortiums.ts';
import { consortiumShare } from '../consortium/rivals.ts';
import { DAY, HOUR, inbox, MINUTE, named, type Player, sendMail, share } from '../kit/index.ts';
import type { Letter } from '../kit/mail.ts';
import { businessShare } from '../shop/business.ts';
import { nightlyBills } from '../shop/shops.ts';
import { remember } from '../social/chat.ts';
import { callForCapital } from './capital.ts';
import { specimen } from './specimens.ts';

const T = SecretaryType;
const [KEY, BRIEFCASE] = [9052, 9053];
/** Enough for the list to have a third page. */
const OLD_DIVIDENDS = 30;

/** The oldest first. */
const PAST = {
  complete: [T.MInitEmail, T.MInverstFirstEmail, T.RCompanyMaintainCost, T.RVisitDreamVipZero, T.RShopOtherBuild],
  tycoon: [
    [T.MCWResult, T.PCWResultShow, T.MClanFightRewardRank, T.MPurchaseDivident, T.MLotteryWin, T.MFriendGive],
    [T.RShopRemovedZeroSatisfaction, T.RStaffPoached, T.RPublicOtherBuild, T.RBankReturn, T.RShopInventoryEmpty],
  ].flat(),
};

/** Sums that the player can check. */
const OWN_SUMS: Partial<Record<SecretaryType, (player: Player) => number>> = {
  // Adds up the first entry of every nightly bill; the rest of a bill is not counted.
  [T.RCompanyMaintainCost]: (player) => sumOf(nightlyBills(player), ([cash]) => cash),
  [T.RCompanyIncomeCollect]: (player) => sumOf(company(player).shops, (shop) => shop.income),
};

/** A specimen that speaks of the rival of that number. */
function write(player: Player, type: SecretaryType, more: Letter = {}, rival = 0) {
  // A type without a sum of its own leaves this undefined, which spreads to nothing. The order of
  // the spreads below counts: the company's own sum replaces the specimen's detail, and what the
  // caller gives replaces both.
  const own = OWN_SUMS[type] && { detail: [OWN_SUMS[type](player)] };
  // A number past the last rival gives undefined, and specimen then falls back on the first rival.
  // The loop over the old dividends may therefore count further than there are rivals.
  return sendMail(player, type, { ...specimen(type, player, player.world.rivals[rival]), ...own, ...more });
}

function writeTycoons(player: Player): void {
  const { rivals } = player.world;
  write(player, T.MAct_GiftNotArrive, { goods: { silver: 200, item: [{ id: KEY, num: 1, time: HOUR }] } });
  write(player, T.MSystemGMCar, { goods: { car: [{ id: 3, time: 30 * DAY }] } });
  write(player, T.MClanMail, { from: rivals[2], isOfClan: true });
  for (const type of [T.MGetInviteBattle, T.MGVEInvite]) write(player, type, {}, 3);
  // It comes from another rival than the call at the end of the share, since callForCapital drops
  // a second call from a caller whose mail still lies in the box.
  callForCapital(rivals[5], player, 60_000, true);
  const item = [9004, 9031, KEY, BRIEFCASE].map((id) => ({ id, num: 2 }));
  write(player, T.MAct_ComLevel, {
    goods: { cash: 500_000, silver: 800, bindingGold: 60, personalCash: 20_000, item },
  });
  write(player, T.MFriendMail, {}, 6);
  remember(player, rivals[6].role.rid, {
    rid: rivals[6].role.rid,
    chat_data: named('letter.words'),
    time: player.seconds,
  });
}

export const inboxShare = share('inbox', [businessShare, clanShare, consortiumShare], (player, { kind }) => {
  if (kind === 'rival') return;
  const isTycoon = kind === 'tycoon';
  // Takes the earlier letters out, so that the loops over the box below mark and date just the
  // letters written here.
  const earlier = inbox(player).mails.splice(0);
  for (const type of PAST.complete) write(player, type);
  for (let n = 0; isTycoon && n < OLD_DIVIDENDS; n++) write(player, T.MCompanyDividend, {}, n);
  if (isTycoon) for (const [n, type] of PAST.tycoon.entries()) write(player, type, {}, n);
  // Whatever is written up to here counts as read; the letters that follow keep the mark that
  // sendMail gives them.
  for (const mail of inbox(player).mails) mail.is_new = 0;

  if (isTycoon) writeTycoons(player);
  else invite(consortiums(player.world)[0], player);
  write(player, T.RCompanyIncomeCollect);
  // The sum grows with the level: at level 60 the rival asks for 300,000.
  callForCapital(player.world.rivals[4], player, 5000 * player.role.company_level);
  sendMail(player, T.MSystemGMReward, {
    title: named('letter.thanks'),
    detail: [named('letter.thanksInFull')],
    goods: { gold: 50, silver: 300, item: [{ id: KEY, num: 1 }] },
  });
  // Spreads the letters over time by their place: the first keeps its time, the second goes back 3
  // hours 7 minutes, the third 6 hours 14 minutes.
  for (const [n, mail] of inbox(player).mails.entries()) mail.create_time -= n * (3 * HOUR + 7 * MINUTE);
  inbox(player).mails.unshift(...earlier);
});
