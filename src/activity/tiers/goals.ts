import { text } from '../../core/words.ts';
import { ActivityRewardType } from '../../core/shared/ActivityRewardType.ts';
import { lumo } from '../../lumo.ts';
import type { TypedRewardEntry } from '../awards/rewardEntries.ts';

/** How far the player is with one task, as the server tells it. */
export interface TaskRecord {
  task_id: number;
  value: number;
  /** 0 until it is claimed. */
  status: number;
  /** The part of `value` that earlier claims of a repeatable task have used up. */
  reward_value?: number | null;
}

interface TaskRow {
  TaskId: number;
  TargetId: number;
  TaskKey: string;
  Condition: { value: number };
}

interface RewardRow {
  Reward: { item?: readonly { id: number; num: number }[] };
}

/** The tables of an event: its tasks, and the rewards by group and by the task's place in it. */
interface TaskTables {
  task(id: number): TaskRow | null | undefined;
  reward(target: number, index: number): RewardRow | null | undefined;
}

/** One task of an event that gathers progress all over the game. */
export interface Goal {
  task_id: number;
  target_id: number;
  /** Names what is counted, and so where it grows. */
  taskKey: string;
  value: number;
  reward_value: number;
  targetValue: number;
  status: number;
  /** From 1, among the tasks of its group. */
  taskIndex: number;
  reward: TypedRewardEntry[];
  /** It can be claimed again and again, once all tasks of the tab it stands in are done. */
  isRepeatable: boolean;
  /** False for a repeatable task that is still locked; then these say how far its tab is. */
  canSee: boolean;
  finsh_item: number;
  total_item: number;
}

/** Repeatable tasks, by their groups, stand above the tasks of these. */
const TAB_OF: Record<number, number | undefined> = { 5: 3, 6: 4 };
const REPEATABLE = [5001, 6001];

/** What counts towards the goal; of a repeatable task, only what no claim has used up. */
export const progressOf = ({ isRepeatable, value, reward_value }: Goal): number =>
  isRepeatable ? value - reward_value : value;

export const isReached = (goal: Goal): boolean => progressOf(goal) >= goal.targetValue;

export const isDue = (goal: Goal): boolean => isReached(goal) && !goal.status;

/** All tasks of an event, by their ids. A record that the table does not know is left out. */
export function goalsOf(records: readonly TaskRecord[] | null, tables: TaskTables): Goal[] {
  const places = new Map<number, number>();
  const goals = [...(records ?? [])]
    .sort((a, b) => a.task_id - b.task_id)
    .flatMap(({ task_id, value, status, reward_value }): Goal[] => {
      const row = tables.task(task_id);
      if (!row) return [];
      const taskIndex = (places.get(row.TargetId) ?? 0) + 1;
      places.set(row.TargetId, taskIndex);
      return [
        {
          task_id,
          status,
          taskIndex,
          target_id: row.TargetId,
          taskKey: row.TaskKey,
          value,
          reward_value: Number(reward_value ?? 0),
          targetValue: row.Condition.value,
          reward: (tables.reward(row.TargetId, taskIndex)?.Reward.item ?? []).map(({ id, num }) => {
            return { type: ActivityRewardType.Item, typeId: id, value: num };
          }),
          isRepeatable: REPEATABLE.includes(task_id),
          canSee: true,
          finsh_item: 0,
          total_item: 0,
        },
      ];
    });
  for (const goal of goals.filter(({ isRepeatable }) => isRepeatable)) {
    const tab = goals.filter(({ target_id }) => target_id === TAB_OF[goal.target_id]);
    goal.total_item = tab.length;
    goal.finsh_item = tab.filter(isReached).length;
    goal.canSee = goal.finsh_item === goal.total_item;
  }
  return goals;
}

/** What one tab lists: its repeatable task, what is not claimed yet, then the rest. */
export function goalsInTab(goals: readonly Goal[], tab: number): Goal[] {
  const own = goals.filter(({ target_id }) => target_id === tab);
  const repeatable = goals.filter(({ target_id }) => TAB_OF[target_id] === tab);
  return [...repeatable, ...own.filter(({ status }) => !status), ...own.filter(({ status }) => status)];
}

/** Whether a tab has something to claim; asked for its own group, a repeatable task counts like any other. */
export const hasDueGoal = (goals: readonly Goal[], tab: number): boolean =>
  goals.some((goal) => {
    if (goal.status) return false;
    if (goal.target_id === tab) return goal.value >= goal.targetValue;
    return TAB_OF[goal.target_id] === tab && isReached(goal);
  });

// ── Where things are counted ───────────────────────────────────────────────────────────────────────────────────────

export interface TaskJump {
  /** A notification; empty where nothing can be opened. */
  command: string;
  /** Goes with it, if above 0. */
  index: number;
}

/** The screen in which a task's counter grows, by the task's key. */
export function taskJump(key: string): TaskJump {
  const commands: Record<string, string | undefined> = {
    bankCredit: lumo.BankCommand.LOAN_PANEL,
    allStaffLevel: lumo.StaffCommand.STAFF_TRAIN_UP,
    stockIncome: lumo.StockCommand.StockListAll,
    charityDonation: lumo.CharityCommand.CHARITY_TOP,
    exchangeSilverNum: lumo.ClanCommand.ClanInfoSubView,
    pveWin: lumo.ClanCommand.AthleticsSubView,
    researchCount: lumo.DevelopmentCommand.DevelopmentResearchPanel,
    shipIncome: lumo.TradeCommand.TRADE_MAP,
    dividend: lumo.CompanyCommand.DIVIDEND,
    addCapitalNum: lumo.CompanyCommand.DIVIDEND,
    friendCoopTime: lumo.SocialFriendsCommand.MAIN,
    joinClanBattle: lumo.ClanCommand.ClanArenaView,
    investCash: lumo.PurchaseCommand.PurchaseCenterView,
    joinClanGroupBuying: lumo.ClanCommand.ClanPurchaseView,
    joinClanLandMark: lumo.ClanCommand.ClanLandmarkView,
    auctionTimes: lumo.AuctionCommand.AUCTION_INIT,
    carAuctionTimes: lumo.CarCommand.CAR_OPEN,
    staffPoachTimes: lumo.HeadhuntingCenterCommand.MAIN,
    consumptionGold: lumo.MallCommand.MALL_TOOLS,
    consumptionGoldRepeat: lumo.MallCommand.MALL_TOOLS,
    storedGold: lumo.MallCommand.MALL_RECHARGE,
    storedGoldTimes: lumo.MallCommand.MALL_RECHARGE,
    storedGoldRepeat: lumo.MallCommand.MALL_RECHARGE,
  };
  return { command: (Object.hasOwn(commands, key) && commands[key]) || '', index: key === 'addCapitalNum' ? 1 : 0 };
}

/** The company's level that opens that screen; 0 where there is none. */
export function jumpOpensAt(key: string): number {
  const { command } = taskJump(key);
  return command ? lumo.ConfigFunctionLimit.GetOpenLevelByViewName(command) : 0;
}

/** Leads the player there, or says that there is no way. */
export function goTo({ command, index }: TaskJump, key: string): void {
  if (command) lumo.ApplicationFacade.sendNotification(command, index || undefined);
  else lumo.MessageTip.message(text('collect.noWay', key), false);
}
