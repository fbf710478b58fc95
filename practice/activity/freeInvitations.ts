import { RedPointType } from '../../src/boot/main/RedPointType.ts';
import { corner, DAY, due, midnight, MINUTE, type Player, share, table } from '../kit/index.ts';
import { showsDots } from '../redPoints.ts';

const [BY_SHARES, BY_NUMBER, BY_LEVEL] = [1, 2, 3];
/** Between two invitations that count. */
const REST = 30;
/** How an invited friend gets on: a level a minute, and now and then a recharge, of which the inviter has a share. */
const LEVELS_TO_GROW = 12;
const RECHARGE = 60;
const PROFIT = 0.1;

export const invitations = corner('friend-invitations', () => ({
  shares: 0,
  /** Steps for sharing that are claimed. */
  sharesPaid: 0,
  restsUntil: 0,
  friends: [] as number[],
  numbersPaid: [] as number[],
  /** By the level: how often it was claimed. */
  levelsPaid: {} as Record<number, number>,
  week: 0,
  weekRecharge: 0,
  /** Of the last week, until it is claimed. */
  profit: 0,
  allProfit: 0,
}));

export const inviteRows = (type: number) => table('InviteReward').filter(({ Type }) => Type === type);

/** The Monday on which the week began. */
function mondayOf(seconds: number): number {
  const weekday = new Date(seconds * 1000).getDay();
  return midnight(seconds, -((weekday + 6) % 7));
}

const profitOf = (recharge: number): number => Math.floor(recharge * PROFIT);

/** What a week has brought is claimed in the next ones. */
export function thisWeek(player: Player) {
  const own = invitations(player);
  const monday = mondayOf(player.seconds);
  if (own.week === monday) return { own, weekProfit: profitOf(own.weekRecharge) };
  own.profit += profitOf(own.weekRecharge);
  Object.assign(own, { week: monday, weekRecharge: 0 });
  return { own, weekProfit: 0 };
}

export const invitedFriends = (player: Player): Player[] =>
  invitations(player).friends.flatMap((rid) => player.world.playerOf(rid) ?? []);

const friendGrows = due('invited-friend', (player, { rid, left }: { rid: number; left: number }) => {
  const friend = player.world.playerOf(rid);
  if (!friend) return;
  const hadReward = hasReward(player);
  friend.role.company_level++;
  if (left % 3 === 0) thisWeek(player).own.weekRecharge += RECHARGE;
  if (!hadReward && hasReward(player)) player.push('GResRedPointInfo', DOT);
  if (left > 1) friendGrows.after(player, MINUTE, { rid, left: left - 1 });
});

/** An invitation that counts brings a rival, the smallest that is left. */
export function invite(player: Player): void {
  const own = invitations(player);
  if (own.restsUntil > player.seconds) return;
  own.restsUntil = player.seconds + REST;
  own.shares++;
  const strangers = player.world.rivals.filter(({ role }) => !own.friends.includes(role.rid));
  const [friend] = strangers.sort((a, b) => a.role.company_level - b.role.company_level);
  if (!friend) return;
  own.friends.push(friend.role.rid);
  friendGrows.after(player, MINUTE, { rid: friend.role.rid, left: LEVELS_TO_GROW });
}

/** The step at which the player stands; the last row only says that all are done. */
export function shareStep(player: Player) {
  const own = invitations(player);
  const row = inviteRows(BY_SHARES)[own.sharesPaid];
  const isLast = own.sharesPaid >= inviteRows(BY_SHARES).length - 1;
  return { row, count: Math.min(own.shares, row.Value), isDue: !isLast && own.shares >= row.Value };
}

export const numberRow = (level: number) => inviteRows(BY_NUMBER).find(({ Level }) => Level === level);

export const isNumberDue = (player: Player, { Level, Value }: { Level: number; Value: number }): boolean => {
  const { friends, numbersPaid } = invitations(player);
  return friends.length >= Value && !numbersPaid.includes(Level);
};

/** How often a level's reward was claimed, and whether one more friend has reached it. */
export function levelSteps(player: Player) {
  const levels = invitedFriends(player).map(({ role }) => role.company_level);
  return inviteRows(BY_LEVEL).map((row) => {
    const paid = invitations(player).levelsPaid[row.Value] ?? 0;
    const reached = levels.filter((level) => level >= row.Value).length;
    return { row, paid, isDue: paid < Math.min(reached, row.Supplement) };
  });
}

/** The menu's button shows that something can be claimed. */
const DOT = { red_point_type: RedPointType.InviteFriends, red_point_id: 0 };

function hasReward(player: Player): boolean {
  const steps = [shareStep(player), ...levelSteps(player)];
  return steps.some(({ isDue }) => isDue) || inviteRows(BY_NUMBER).some((row) => isNumberDue(player, row));
}

showsDots((player) => (hasReward(player) ? [DOT] : []));

share('friend-invitations', [], (player, { kind }) => {
  if (kind !== 'tycoon') return;
  const own = invitations(player);
  const companies = [...player.world.rivals].sort((a, b) => a.role.company_level - b.role.company_level);
  own.friends = companies.filter((_, place) => place % 6 === 0).map(({ role }) => role.rid);
  Object.assign(own, { shares: 3, sharesPaid: 2, numbersPaid: [1], levelsPaid: { 10: 2 }, allProfit: 126 });
  Object.assign(own, { week: mondayOf(player.seconds - 7 * DAY), weekRecharge: 640 });
});
