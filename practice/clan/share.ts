// The rivals' clans, and what a clan adds to its members' sales.
import { ClanAdmission, ClanCashEvent, ClanPosition, ClanSkillType } from '../../src/core/shared/clanTypes.ts';
import { SalesAdditionType } from '../../src/shop/model/enums.ts';
import { addsToRole, DAY, type Dice, named, type Player, share, table } from '../kit/index.ts';
import { addsSales } from '../shop/figures.ts';
import { counts } from '../task/measures.ts';
import { bookCash, type Clan, clanLevelRow, clans, findClan, membersOf, newClan, placesIn } from './clans.ts';
import { FIRST_CLAN, membership, membershipShare } from './membership.ts';
import { seatAs } from './posts.ts';

const { Open, ByApproval, Closed } = ClanAdmission;

/** In the order of their ids. */
const RIVAL_CLANS: (Partial<Clan> & { isFull?: true })[] = [
  { level: 8, verify_type: Open },
  { level: 10, verify_type: ByApproval },
  { level: 7, verify_type: Closed, strangers: 9 },
  { level: 5, verify_type: Open, isNeglected: true },
  { level: 9, verify_type: Open, isFull: true },
  { level: 4, verify_type: ByApproval },
  { level: 6, verify_type: ByApproval },
  { level: 3, verify_type: Closed, strangers: 11 },
  { level: 3, verify_type: Closed, strangers: 6 },
  { level: 2, verify_type: ByApproval, isFull: true },
  { level: 2, verify_type: Open },
  { level: 1, verify_type: ByApproval },
  { level: 1, verify_type: Open },
];

function foundRivalClan(president: Player, dice: Dice): void {
  const { world } = president;
  const { clan_id, clan_name, clan_head } = membership(president);
  const n = clan_id - FIRST_CLAN;
  const { isFull, ...plan } = RIVAL_CLANS[n];
  const clan: Clan = {
    ...newClan(clan_id, clan_name, world.seconds),
    ...plan,
    head: clan_head,
    create_time: president.role.create_time + DAY,
    qq_number: dice.between(100_000_000, 999_999_999),
    inside_notice: named('clanNotice.inside'),
    out_notice: named(`clanNotice.${(n % 3) + 1}`),
    rules: [1, 2, 3].map((rule) => ({ rule: named(`clanRule.${rule}`) })),
  };
  for (const skill of clan.skills) skill.skill_level = dice.between(0, Math.floor(clan.level / 2));
  if (isFull) clan.strangers = placesIn(clan) - membersOf(world, clan).length;

  const skill = ClanSkillType.TalkFight;
  bookCash(world, clan, ClanCashEvent.Skill, -300_000, president.role.nick, skill);
  bookCash(world, clan, ClanCashEvent.Upkeep, -clanLevelRow(clan).MaintenanceCost);
  clan.cash = Math.round(table('ClanLevel')[clan.level].UpgradeClanCash * 1.4);
  clans(world).list.push(clan);
}

export const clanShare = share('clans', [membershipShare], (player, { kind, dice }) => {
  if (kind === 'rival' && membership(player).position === ClanPosition.President) foundRivalClan(player, dice);
  if (kind !== 'tycoon') return;
  const clan = seatAs(player, ClanPosition.President);
  const given = { donate: 86_000_000, donate_level: 6, donation_num: 8600, honor: 420, distribute_point: 1500 };
  Object.assign(membership(player), given, { member_level: 4 });
  clan.applicants = player.world.rivals.slice(22, 26).map(({ role }) => role.rid);
});

const POST_COLUMNS = ['President', 'VicePresident', 'Director', 'Member'] as const;

/** In thousandths. A clan in debt adds nothing. */
function postAddition(player: Player): number {
  const { clan_id, position, donate_level } = membership(player);
  const clan = findClan(player.world, clan_id);
  if (!clan || clan.cash < 0) return 0;
  const earned = table('ClanDonateAddition').find(({ type }) => type === donate_level)?.AdditionPercent ?? 1000;
  return (clanLevelRow(clan)[POST_COLUMNS[position - 1] ?? 'Member'] * earned) / 1000;
}

addsSales(SalesAdditionType.SAT_GROUP_LEVEL, postAddition);
addsSales(
  SalesAdditionType.SAT_GROUP_HONOR,
  (player) => (postAddition(player) * table('ClanHonorLevel')[membership(player).member_level - 1].Addition) / 1000,
);

addsToRole((player) => {
  const { clan_id, clan_name } = membership(player);
  return { clan_id, clan_name };
});
counts('clanLevel', (player) => findClan(player.world, membership(player).clan_id)?.level ?? 0);
counts('clanTitle', (player) => (membership(player).clan_id ? membership(player).member_level : 0));
