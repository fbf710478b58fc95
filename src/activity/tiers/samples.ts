/*
 * Sets up a sample page of tiers and reads what a player has reached, once from the client's data
 * and once from the practice server's. `showTiers` puts a small page of its own into the open
 * activity centre. The readings in `books` share one form: the sum, then the taken tiers.
 */
import { accumulatedLadder, spendingLadder } from '../../../practice/activity/tiers.ts';
import { chooseSeason } from '../../../practice/kit/index.ts';
import type { Books, Samples } from '../../../tests/tour/sample.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { ActivityBaseView } from './ActivityBaseView.ts';

/** The least that an heir says: three tiers of 100, 200 and 300, of which 250 are reached and the first is taken. */
export function showTiers(endTime: number, type = 0): ActivityBaseView {
  // Shared by rows and page: a claim adds its tier here, and the refresh then reads it through
  // `getState`.
  const taken = new Set([1]);
  class Row extends lumo.ActivityBaseItem {
    /**
     * Shows all three button states: tier 1 taken, tier 2 due, tier 3 short.
     */
    override getCurrentValue = () => 250;
    override getTipMsg = () => `${text(710800)} <color=#209D0F>250</color>/${this.data?.limit}`;
    override getButtonTextForState0 = () => text(720255);
    override getButtonTextForState1 = () => text(7900006);
    override sendMsgToServer(): void {
      taken.add(this.data!.type);
      // `page` is assigned further down, which is early enough, since this runs at a claim.
      page.onrefresh();
    }
  }
  class Tiers extends lumo.ActivityBaseView {
    override activityType = type;
    override getEndTime = () => endTime;
    override getHeadline = () => text('tiers.totalTitle');
    override getRewards = () => ({ 1: true, 2: true, 3: true });
    override getReached = () => 250;
    override getState = (key: string) => Number(taken.has(Number(key)));
    override getAchieveValue = (key: string) => 100 * Number(key);
    override getItemRenderer = () => Row;
    override getReward = (key: string) => ({
      bindingGold: 20 * Number(key),
      cash: 50000,
      item: [{ id: 9053, num: 2 }],
      car: [{ id: 3 }],
    });
  }
  const page = new Tiers();
  // The activity centre must already be the current panel, hence the awaited `open` in the sample.
  const { m_pViewStack: stack } = lumo.UpManager.CurrentPanel as InstanceType<typeof lumo.ActivityCenter>;
  stack.addChild(page);
  stack.selectedIndex = stack.numChildren - 1;
  return page;
}

export const samples: Samples = {
  ActivityBaseView: {
    arrange: (_, world) => chooseSeason(world, 'sales'),
    async open(game) {
      await game.open(lumo.ActivityCommand.Act_Activities, undefined);
      // In seconds, so the countdown starts at about 55 hours.
      showTiers(lumo.Utils.getServerTime() + 200_000);
    },
  },
};

interface Tiers {
  endTime?: number;
  awardList?: Record<number, number | undefined>;
}

/** What was reached, and the tiers that were taken, as long as the event runs. */
const reached = ({ endTime = 0, awardList = {} }: Tiers, sum = 0) =>
  endTime > lumo.Utils.getServerTime()
    ? [
        sum,
        ...Object.keys(awardList)
          .filter((type) => awardList[Number(type)])
          .map(Number),
      ]
    : undefined;

export const books: Books = {
  'tiers of recharging': {
    client: () => reached(lumo.GoldTierData.AccRechargeData, lumo.GoldTierData.AccRechargeData.rechargeSum),
    server(player) {
      const { sum, taken } = accumulatedLadder.progress(player);
      // Ascending, as `Object.keys` gives whole-number keys on the client's side: with tiers 2 and
      // 1 taken at 250, both say [250, 1, 2].
      return [sum, ...taken.toSorted((a, b) => a - b)];
    },
  },
  'tiers of spending': {
    client: () => reached(lumo.GoldTierData.SpendGoldData, lumo.GoldTierData.SpendGoldData.spendSum),
    server(player) {
      const { sum, taken } = spendingLadder.progress(player);
      return [sum, ...taken.toSorted((a, b) => a - b)];
    },
  },
};
