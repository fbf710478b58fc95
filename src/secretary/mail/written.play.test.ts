// Letters as the practice rules write them: each is read where a player reads it, and followed to wherever it leads.
import { expect, test } from 'vitest';
import { membersOf, presidentOf } from '../../../practice/clan/clans.ts';
import { seatAs } from '../../../practice/clan/posts.ts';
import { company } from '../../../practice/company.ts';
import { marketValue } from '../../../practice/company/holders.ts';
import { consortiumOf, freeRivals, welcome } from '../../../practice/consortium/consortiums.ts';
import { clanAt, landmarkOf, sitDown } from '../../../practice/contest/landmarks.ts';
import { hasGoods, inbox, MINUTE, type Player, type World } from '../../../practice/kit/index.ts';
import { blockAt, groundOf } from '../../../practice/land/ground.ts';
import { rivalBuilds, rivalBuys } from '../../../practice/land/rivals.ts';
import { blocksAround } from '../../../practice/land/surroundings.ts';
import { warnOwner } from '../../../practice/land/takeovers.ts';
import { pledge } from '../../../practice/market/loans.ts';
import { holdersOf, holdingIn, polls, seat, tellOfficials } from '../../../practice/official/government.ts';
import { castBallot, startMotion } from '../../../practice/official/motions.ts';
import { back, declare, newCandidate } from '../../../practice/official/polls.ts';
import { sealCompany } from '../../../practice/official/seals.ts';
import { seasonAt as personalWarAt } from '../../../practice/personalwar/rehearsal.ts';
import { rivalRobs } from '../../../practice/robbing/rivals.ts';
import { fightBack, findShop, release, rob, robbings } from '../../../practice/robbing/robbings.ts';
import { type RequestName, requestId, rules } from '../../../practice/rule.ts';
import { makeOffer } from '../../../practice/rules/07-clan-investment.ts';
import { callForCapital } from '../../../practice/secretary/capital.ts';
import { changeEmployer } from '../../../practice/staff/poaching.ts';
import { gatherTeam, seasonAt as teamWarAt } from '../../../practice/teamwar/season.ts';
import { Round } from '../../../practice/teamwar/war.ts';
import { followLink, openLetter } from '../../../tests/support/mailbox.ts';
import { play, type Playing } from '../../../tests/support/play.ts';
import { ClanPosition, PostChange } from '../../core/shared/clanTypes.ts';
import { SecretaryType } from '../../core/shared/SecretaryType.ts';
import { PCWST } from '../../crosswar/personal/stages.ts';
import { GCSWTeamType, VerifyAutoType } from '../../crosswar/team/stages.ts';
import { classNameOf, lumo } from '../../lumo.ts';
import { Side } from '../../official/holding/rules.ts';
import { treeOf } from '../../official/model/posts.ts';

/** A clan whose president has not been seen for days. */
const NEGLECTED = 9004;
/** By then one of the tycoon's clan wins an election that a new world begins with. */
const AFTER_HALF_AN_HOUR = { RClanOfficialTrade: ['RoleCardInfo'] };

function place(): string {
  const panel = lumo.UpManager.CurrentPanel;
  const page = panel instanceof lumo.PopTabView ? panel.SelectView : panel;
  return page ? classNameOf(page) : `map ${lumo.SceneData.MapType}`;
}

const purse = ({ cash, silver, gold, binding_gold }: Player['role']): number[] => [cash, silver, gold, binding_gold];

/** Reads one of each kind, takes what it encloses, and answers where its links led. */
async function readAll(game: Playing): Promise<Record<string, string[]>> {
  const all: Record<string, string[]> = {};
  for (const type of new Set(inbox(game.player).mails.map((mail) => mail.type))) {
    const name = SecretaryType[type];
    const led: string[] = (all[name] = []);
    let letter = await openLetter(game, type);
    expect(game.read(letter.text), name).not.toMatch(/%s|undefined|NaN|^$/);
    if (inbox(game.player).mails.some((mail) => mail.type === type && hasGoods(mail))) {
      await game.tap(game.view(lumo.SecretaryReceiveView).ReturnClose);
      expect(inbox(game.player).mails.find((mail) => mail.type === type)!.state, name).toBe(1);
      const { Cash, Silver, Gold, BindingGold } = lumo.RoleData;
      expect([Cash, Silver, Gold, BindingGold], name).toEqual(purse(game.player.role));
    }
    for (const link of new Set(letter.links)) {
      if (led.length) letter = await openLetter(game, type);
      const told = game.toasts.length;
      await followLink(game, letter.text, link);
      await game.wait(1500);
      led.push([place(), ...game.toasts.slice(told)].join(': '));
    }
  }
  return all;
}

/** What another company asks of the server. */
function ask(other: Player, request: RequestName, fields: object): void {
  rules.get(requestId(request))!(fields as never, other, other.world);
}

interface Story {
  like?: 'complete';
  cause(player: Player, world: World): void;
  /** How long it takes until all is written. */
  minutes?: number;
  letters: Record<string, string[]>;
}

const stories: Record<string, Story> = {
  'rivals who want shops, land, people and money': {
    cause(player, world) {
      const [, buyer, owner] = world.rivals;
      for (const { building_id } of robbings(world).running) release(world, building_id);
      rivalRobs(player);
      const { robbing } = rob(player, findShop(player, company(owner).shops[0].building_id));
      if (robbing) fightBack(owner, robbing);
      warnOwner(
        player,
        buyer,
        company(player).lands.find((land) => land.map_type === 2)!,
      );
      const shop = company(player).shops.find(({ map_type }) => map_type === 2)!;
      const free = blocksAround(groundOf(player, 2), shop, 2).find((block) => !block.owner)!;
      rivalBuys(buyer, free);
      rivalBuilds(buyer, blockAt(player, free)!, shop.building_type);
      changeEmployer(company(player).staff.at(-1)!, player, buyer);
      callForCapital(buyer, player, 60_000);
      callForCapital(owner, player, 60_000, true);
    },
    letters: {
      RShopBeatedWin: ['RoleCardInfo', 'RobbedShopMarketingView'],
      RBlockBribed: ['BlockAddPriceView'],
      RShopOtherBuild: ['RoleCardInfo', 'BlockCompetitionShop'],
      RStaffPoached: ['RoleCardInfo', 'HoppingStaffPanelView'],
      MCompanyAddCapital: ['RoleCardInfo'],
      MClanAddCapital: ['RoleCardInfo'],
    },
  },
  'a clan that offers, writes, promotes, demotes and expels': {
    like: 'complete',
    cause(player, world) {
      const president = presidentOf(world, seatAs(player, ClanPosition.Member))!;
      makeOffer(president, player, Math.ceil(marketValue(player) / 100));
      ask(president, 'GReqClanEmail', { title: 'Hello', content: 'Come to the arena' });
      for (const state of [PostChange.Director, PostChange.Dismiss, PostChange.Expel])
        ask(president, 'GReqClanMemberFunction', { rid: player.role.rid, state });
    },
    letters: {
      MClanInvestmentConfirm: ['RoleCardInfo'],
      MClanMail: [],
      RClanPromoted: [],
      RClanDemoted: [],
      RClanBeKicked: ['RoleClanInfoPanel'],
    },
  },
  'a clan whose absent president is replaced': {
    like: 'complete',
    cause(player, world) {
      const [, initiator] = membersOf(world, seatAs(player, ClanPosition.Member, NEGLECTED));
      ask(initiator, 'GReqClanImpeachmentPresident', {});
    },
    minutes: 6,
    letters: {
      RClanPresidentBeImpeached: ['RoleCardInfo', 'ClanInfoSubView: The vote is over'],
      RClanPresidentReplace: ['RoleCardInfo'],
    },
  },
  'landmarks that a clan wins, and loses to others or to time': {
    cause(player, world) {
      const [lost, expired] = [1, 3].map((type) => landmarkOf(player, type));
      for (const landmark of [lost, expired]) sitDown(player, landmark, 1);
      const foes = membersOf(world, {
        id: clanAt(
          world,
          lost.seats.find(({ seat }) => seat === 3)!,
        ),
      });
      sitDown(
        foes.find(({ role }) => !lost.seats.some(({ rid }) => rid === role.rid))!,
        lost,
        2,
      );
    },
    minutes: 31,
    letters: {
      RClanHoldLandMark: ['ClanLandmarkMainView'],
      RClanLoseLandMark: ['RoleClanInfoPanel', 'ClanLandmarkMainView'],
      RClanLandMarkExpire: [],
      ...AFTER_HALF_AN_HOUR,
    },
  },
  'a consortium whose members come, give and go': {
    cause(player, world) {
      const consortium = consortiumOf(player)!;
      const [fellow] = freeRivals(world);
      welcome(consortium, fellow);
      ask(fellow, 'GReqGivingPersonalCash', { rid: player.role.rid, personal_cash: 10 });
      ask(fellow, 'GReqExit', {});
    },
    letters: {
      RConsortiumJoined: ['RoleCardInfo'],
      MConsortiumGivingPersonalCash: ['RoleCardInfo'],
      RConsortiumExited: ['RoleCardInfo'],
    },
  },
  'an office that is attacked, and a seal': {
    cause(player, world) {
      const [foe, other] = world.rivals;
      startMotion(foe, seat(player, 1103));
      startMotion(foe, seat(player, 2103), Side.Agree);
      sealCompany(seat(other, 1000), player);
      tellOfficials(world);
    },
    letters: {
      ROfficialBuildMansion1: [],
      MOfficialDelate: ['RoleCardInfo', 'OfficialDelateVoteView'],
      MOfficialPublicVote: ['OfficialPublicVoteView'],
      ROfficialCloseDown: ['RoleCardInfo', 'map 1'],
    },
  },
  'votes that are over': {
    cause(player, world) {
      const [foe] = world.rivals;
      const [minister, governor] = [seat(player, 1103), seat(player, 2103)];
      startMotion(foe, minister);
      startMotion(foe, governor, Side.Agree);
      castBallot(foe, governor, Side.Agree, 9);
      tellOfficials(world);
    },
    minutes: 4,
    letters: {
      ROfficialBuildMansion1: [],
      MOfficialDelate: ['RoleCardInfo', 'OfficialGuildHallView: Nobody is impeaching that office now'],
      MOfficialDelateLose: [],
      MOfficialPublicVote: ['OfficialGuildHallView: There is no referendum on that office now'],
      MOfficialPublicWin: [],
    },
  },
  'a president who is impeached in vain, and recalls his accuser': {
    cause(player, world) {
      seat(player, 1103);
      startMotion(player, holdersOf(world, 1000)[0]);
      tellOfficials(world);
    },
    minutes: 4,
    letters: {
      InitiateImpeachment2: ['OfficialGuildHallView: Nobody is impeaching that office now'],
      MOfficialDelateLose: [],
      MOfficialRecall: [],
    },
  },
  'an election that is won, and one that is lost': {
    cause(player, world) {
      const free = polls(world).filter(({ official_id }) => !holdingIn(player, treeOf(official_id)));
      for (const [n, poll] of free.slice(0, 2).entries()) {
        poll.candidates.push(newCandidate(player));
        if (n === 0) back(poll.candidates.at(-1)!, player, 1e12);
        declare(world, poll);
      }
    },
    minutes: 1,
    letters: {
      ROfficialElection: ['OfficialElectionOperRank'],
      ROfficialIndustry: ['RoleCardInfo', 'OfficialElectionOperRank'],
      MOfficialElection: ['OfficialElectionOperRank'],
      MOfficialElectionStatus: ['RoleCardInfo'],
    },
  },
  'a pledge that falls due': {
    cause: (player) => void pledge(player, company(player).shops.slice(0, 1), MINUTE),
    minutes: 2,
    letters: { MSystemGMNotice: [], RBankReturn: ['BankRepay'] },
  },
  'a listing that is refused for a debt': {
    cause: (player) => ask(player, 'GReqListingApply', { plate: 1 }),
    minutes: 2,
    letters: { MSystemGMNotice: [], RBankReturn: ['BankRepay'] },
  },
  'a team war': {
    cause: (player) => teamWarAt(player, Round.FirstGroups, 5),
    minutes: 40,
    letters: { RCWGroupWeed: [], MCWResult: [], ...AFTER_HALF_AN_HOUR },
  },
  'a team that asks for members': {
    cause(player) {
      player.world.isLively = true;
      const team = gatherTeam(player);
      Object.assign(team, { members: team.members.slice(0, 1), rule: VerifyAutoType.Manual });
    },
    minutes: 2,
    letters: { RStartBattle: ['CrossWarTeam'], RApplyBattle: ['RoleCardInfo', 'CrossWarTeam'] },
  },
  'a team with another leader': {
    cause(player) {
      const [, pid] = gatherTeam(player).members;
      ask(player, 'GReqCSWTeamInfo', { type: GCSWTeamType.CHANGE_LEADER, pid });
    },
    letters: { RChangeLeader: ['RoleCardInfo'] },
  },
  'a personal war': {
    cause: (player) => personalWarAt(player, PCWST.FINAL_RACE_CG),
    minutes: 10,
    letters: {
      PCWGroupPoint: [],
      PCWSeniorPoint: [],
      PCWKnockoutWiner: ['EmailView: The VIP desk cannot be reached from here'],
      PCWResultShow: ['PCWArenaView: Sign-up for this season has closed'],
    },
  },
};
test.each(Object.entries(stories))('%s', async (_, { like, cause, minutes = 0, letters }) => {
  const game = await play({
    like: like ?? 'tycoon',
    language: 'En',
    // A name that a rude server leaves out is no link.
    manners: '',
    given: (player) => (inbox(player).mails = []),
  });
  game.world.act(() => cause(game.player, game.world));
  for (let passed = 0; passed < minutes; passed++) await game.skip({ minutes: 1 });
  expect(await readAll(game)).toEqual(letters);
});
