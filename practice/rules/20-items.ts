/*
 * Answers requests on the bag: listing, using, dropping and extending items, and renaming the
 * company. What an item does is registered per item type through usable, and the use request
 * passes through useFromBag. Items meant for staff take another way: one handler picks the stat to
 * change from the item's type. Votes and land permits that items add to are kept per player and go
 * out with the role.
 */
import { ItemId, ItemType, PIECES } from '../../src/core/shared/itemTypes.ts';
import { departmentOf, DepartmentType } from '../company/departments.ts';
import { drawAward, giveDrawn } from '../items/luck.ts';
import { itemRow, landPermits, stacksNamed, takeNamed, usable, useFromBag } from '../items/uses.ts';
import {
  addStacks,
  addsToRole,
  corner,
  FOREVER,
  give,
  isSameName,
  MoneyEvent,
  on,
  pay,
  type Player,
  refuse,
  settingIn,
  stacksOf,
  table,
  takeStacks,
  times,
} from '../kit/index.ts';
import { grantTeamTitles } from '../role/titles.ts';
import { giveStaff, levelRow, memberOf, rescore } from '../staff/roster.ts';

const NAME_IS_TAKEN = 11003;
const MOST_LETTERS = 9;
/** An ideograph weighs three. */
const NAME = { allowed: /^[\u4E00-\u9FA5A-Za-z0-9.]+$/, least: 2, most: 12 };

const votes = corner('votes', () => ({ election_vote: 0, impeach_vote: 0 }));

addsToRole((player) => {
  // Counts are filed under the Key of the permit item, so a Key that was never used has no entry
  // and goes out as 0.
  const { used } = landPermits(player);
  return {
    role_detail: {
      ...votes(player),
      map_empolder_limit_upper: used[9031] ?? 0,
      map_develop_limit_upper: used[9032] ?? 0,
      map_business_limit_upper: used[9033] ?? 0,
      map_cbd_limit_upper: used[9034] ?? 0,
      map_clan_limit_upper: used[9040] ?? 0,
    },
  };
});

on('GReqItemsList', (_, player) => ({ list: [...stacksOf(player)] }));

// ── From the bag ──

on('GReqUseItems', ({ item_id, expire_time, use_num }, player) => {
  useFromBag(player, item_id, expire_time, use_num);
  return {};
});

/**
 * Rounds an id down to its hundred, which names the drawing a piece belongs to: 4203 gives 4200,
 * and 4200 + 3 gives the piece again.
 */
const drawingOf = (id: number): number => id - (id % 100);

/** The client closes the item's window at this push, and lists what came. */
function surprise(player: Player, count: number, draw: () => number): void {
  player.pushFirst('GResAddRandomItemList', { list: giveDrawn(player, count, draw) });
}

usable(ItemType.Package, (player, { Key }, count) => {
  const { Reward } = table('ItemPackage').find(({ Item }) => Item === Key) ?? refuse('refused.itemNoUse');
  give(player, times(count, Reward), MoneyEvent.UseItem);
});

usable(ItemType.LevelGift, (player, { Key, Value }) => {
  // Value is the lowest company level that may open the gift: with Value 20, level 19 is refused
  // and level 20 passes.
  if (player.role.company_level < Value) refuse('refused.giftTooEarly', Value);
  const { Content } = table('ReturnGift').find(({ Type }) => Type === Key) ?? refuse('refused.itemNoUse');
  give(player, Content, MoneyEvent.UseItem);
});

usable(ItemType.Voucher, (player, { Value }, count) =>
  give(player, { bindingGold: Value * count }, MoneyEvent.UseItem),
);

usable(ItemType.ChipSet, (player, { Key }) => {
  // Gives one of each piece, all of the drawing that Key falls under.
  give(player, { item: PIECES.map((piece) => ({ id: drawingOf(Key) + piece, num: 1 })) }, MoneyEvent.UseItem);
});

usable(ItemType.AnyChip, (player, { Key }, count) =>
  surprise(player, count, () => drawingOf(Key) + player.world.dice.pick(PIECES)),
);

usable(ItemType.LuckyBox, (player, _, count) => surprise(player, count, () => drawAward(player.world.dice, 0)));

usable(ItemType.ElectionVote, (player, { Value }, count) => (votes(player).election_vote += Value * count));
usable(ItemType.ImpeachVote, (player, { Value }, count) => (votes(player).impeach_vote += Value * count));

usable(ItemType.LandLimit, (player, { Key }, count) => {
  const { used } = landPermits(player);
  used[Key] = (used[Key] ?? 0) + count;
});

usable(ItemType.Training, (player, { Value }, count) => {
  departmentOf(player, DepartmentType.Administration).operation_num -= Value * count;
});

usable(ItemType.Publicity, (player, { Value }, count) => {
  departmentOf(player, DepartmentType.Relations).operation_num -= Value * count;
});

usable(ItemType.StaffLetter, (player, { Value }, count) => {
  // The limit applies to one request, so ten letters at once are refused before any staff are
  // made.
  if (count > MOST_LETTERS) refuse('refused.itemOneByOne');
  // The value is a level, or the head of somebody famous.
  const famous = table('StaffActivity').find(({ IconId }) => IconId === Value);
  // Savvy is set only for a famous head. All staff made by one request get these same traits.
  const traits = famous ? { head: Value, level: famous.Level, savvy: famous.Savvy } : { level: Value };
  giveStaff(
    player,
    Array.from({ length: count }, () => traits),
  );
  grantTeamTitles(player);
});

// ── On a member of staff ──

on('GReqStaffUseItem', ({ item_id, staff_id, number }, player) => {
  const [item, staff] = [itemRow(item_id), memberOf(player, staff_id)];
  if (number > 1 && !item.IsBatch) refuse('refused.itemOneByOne');
  takeNamed(player, item_id, null, number);
  const gain = item.Value * number;
  // The last row supplies the ceilings for experience and ability, so the table must be sorted by
  // level and must not be empty.
  const top = table('StaffLevel').at(-1)!;
  // Passes a positive remainder through and refuses at zero or below, so no branch works on a stat
  // that is already full.
  const room = (left: number): number => (left > 0 ? left : refuse('refused.staffNeedsNone'));
  if (item.Type === ItemType.Loyalty) {
    // Loyalty is cut to the room that is left: a gain of 30 with 12 to go adds 12. Its limit
    // depends on the member's level, unlike the two ceilings below.
    staff.loyalty += Math.min(gain, room(levelRow(staff.level)!.LoyaltyLimit - staff.loyalty));
  } else if (item.Type === ItemType.Experience) {
    room(top.NeedExperience - staff.exp);
    staff.exp += gain;
  } else if (item.Type === ItemType.Ability) {
    room(top.NeedAbility - staff.ability);
    staff.ability += gain;
  } else if (item.Type === ItemType.Salary) {
    room(staff.salary - 1);
    // Value is a cut in thousandths, rounded up: with Value 100, a salary of 1250 loses 125 and
    // one of 1255 loses 126.
    staff.salary -= Math.ceil((staff.salary * item.Value) / 1000);
  } else {
    refuse('refused.itemNoUse');
  }
  // Has to follow the branches, because it is handed the staff object and would otherwise work
  // from the old stats.
  rescore(staff);
  return {};
});

// ── Dropping and extending ──

on('GReqDiscardItem', ({ item_id, expire_time }, player) => {
  const stacks = stacksNamed(player, item_id, expire_time);
  if (itemRow(item_id).IsDrop !== 1) refuse('refused.itemKept');
  if (!stacks.length) refuse('refused.items');
  // The matching stacks go as a whole, since the request carries no number.
  takeStacks(player, stacks);
  return {};
});

/** All that share the place in the bag last longer, as the player sees them as one. */
on('GReqChipExtension', ({ item_id, expire_time }, player) => {
  const stacks = stacksNamed(player, item_id, expire_time);
  const building = table('BuildingPublic').find(({ NeedDrawing }) => NeedDrawing === drawingOf(item_id));
  if (!stacks.length) refuse('refused.items');
  // A piece that lasts forever, or comes without an end time, has no end to move back.
  if (itemRow(item_id).Type !== ItemType.Chip || !building || !expire_time || expire_time === FOREVER)
    refuse('refused.itemNoUse');
  const added = settingIn('BuildingSystem', 'Public_Chip_Add_Time');
  // Charged once per request, however many pieces the stacks hold.
  pay(player, { gold: building.AddChipTimeNeedGold }, MoneyEvent.PieceExtension);
  // Stacks are looked up by item and end time, so they are taken out and filed again under the
  // later end; the spread keeps their other fields.
  takeStacks(player, stacks);
  addStacks(
    player,
    stacks.map((stack) => ({ ...stack, expire_time: expire_time + added })),
  );
  return {};
});

// ── New names ──

on('GReqChangeNick', ({ item_id, expire_time, nick: wanted }, player, world) => {
  const nick = wanted ?? '';
  if (item_id !== ItemId.CompanyRename) refuse('refused.itemNoUse');
  // Each character in this range is swapped for three dots before counting: two ideographs and
  // "ab" weigh 8. The upper bound of 12 thus admits four ideographs or twelve Latin letters.
  const weight = nick.replace(/[\u0391-\uFFE5]/g, '...').length;
  if (weight < NAME.least || weight > NAME.most || !NAME.allowed.test(nick)) refuse('refused.oddName');
  // The player's own company is left out, so that its present name does not block the change.
  if (world.companies.some(({ role }) => role.rid !== player.role.rid && isSameName(role.nick, nick)))
    refuse(NAME_IS_TAKEN);
  // The card is taken only once the name has passed the checks above.
  takeNamed(player, item_id, expire_time, 1);
  player.role.nick = nick;
  return {};
});
