/*
 * Tells the tour how to reach each reward page: a sample prepares the player and then opens the
 * page's activity type in one of two places, the activity centre or the festival hub. The pages
 * share one preparation, so their tiers stand at the same payments and spending.
 */
import { countRecharge, countSpending } from '../../../../practice/activity/tiers.ts';
import { chooseSeason, type Player, type Row, type Season, table } from '../../../../practice/kit/index.ts';
import type { World } from '../../../../practice/world.ts';
import { type Sample, type Samples, triedElsewhere } from '../../../../tests/tour/sample.ts';
import { ActivityTyps } from '../../../core/shared/activityTypes.ts';
import { lumo } from '../../../lumo.ts';

/** Some tiers of each kind are reached. */
function arrange(player: Player, world: World, season: Season = 'sales'): void {
  chooseSeason(world, season);
  // The cast takes it for granted that the table has goods with this index.
  const recharge = (index: number): void =>
    countRecharge(player, table('BuyGold').find(({ Idx }) => Idx === index) as Row<'BuyGold'>);
  // Goods 202 are paid for twice and 201 once, so there is a repeated payment as well as a single
  // one.
  recharge(202);
  recharge(202);
  recharge(201);
  countSpending(player, 1200);
}

/**
 * For types that Act_Activities opens; those of the festival hub go through inHub.
 */
const inCentre = (type: ActivityTyps): Sample => ({
  arrange,
  open: (game) => game.open(lumo.ActivityCommand.Act_Activities, type),
});
const inHub = (type: ActivityTyps): Sample => ({
  arrange,
  open: (game) => game.open(lumo.ActivityCommand.LanternAndLover, type),
});

export const samples: Samples = {
  SpendGold: inCentre(ActivityTyps.SpendGold),
  SingleRecharge: inCentre(ActivityTyps.SingleRecharge),
  AccRecharge: {
    ...inHub(ActivityTyps.AccumulateRecharge),
    // Must follow the spread, which brings the plain arrange along; this one replaces it to choose
    // the season 'fairs' in place of 'sales'.
    arrange: (player, world) => arrange(player, world, 'fairs'),
  },
  TotalConsume: inHub(ActivityTyps.TotalConsume),
  StaffUpragdeView: inHub(ActivityTyps.StaffUpgrade),
  GoldDoubleView: inHub(ActivityTyps.GoldDouble),
  RechargePanel: { noScreen: 'Only its heirs are pages.' },
  RechargePanel2: inHub(ActivityTyps.EveryRecharge),
  RechargePanel3: inHub(ActivityTyps.CompanyGift),
  RechargePanel4: { ...inHub(ActivityTyps.TotalRecharge), allow: triedElsewhere('btn') },
  RechargePanel5: { ...inHub(ActivityTyps.TotalChipResearch), allow: triedElsewhere('btn') },
  RechargePanel6: inHub(ActivityTyps.NewSerialRecharge),
  RechargePanel8: inHub(ActivityTyps.LearnSkill),
};
