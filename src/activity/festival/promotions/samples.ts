/*
 * Brings a player and a practice world into a state that suits a promotion view, then opens that
 * view by its command. An entry is either an object, whose arrange works on the player and the
 * world and whose open works on the running game, or a bare function that gets the game alone and
 * puts its data in place itself.
 */
import { chooseSeason, happened, type Player, type Row, type Season, table } from '../../../../practice/kit/index.ts';
import type { World } from '../../../../practice/world.ts';
import { type Samples, triedElsewhere } from '../../../../tests/tour/sample.ts';
import { ActivityRewardType } from '../../../core/shared/ActivityRewardType.ts';
import { ActivityTyps } from '../../../core/shared/activityTypes.ts';
import { lumo } from '../../../lumo.ts';

const season = (name: Season) => (_: Player, world: World) => chooseSeason(world, name);

export const samples: Samples = {
  SuperFund: {
    like: 'tycoon',
    arrange(player, world) {
      chooseSeason(world, 'sales');
      // The first row of at least 300 Gold serves as the recharge. The cast relies on the table
      // having one, since find gives undefined when no row fits.
      const goods = table('BuyGold').find(({ Gold }) => Gold >= 300) as Row<'BuyGold'>;
      happened(player, 'recharge', { goods, count: 1 });
    },
    open: (game) => game.open(lumo.ActivityCommand.Open_SuperFundPanle),
  },
  PresellView: { arrange: season('sales'), open: (game) => game.open(lumo.ActivityCommand.PresellView) },
  BuildingAdvertisementView: {
    arrange: season('fairs'),
    open: (game) =>
      game.open(lumo.ActivityCommand.BuildingAdvertisementView, { type: ActivityTyps.BuildingAdvertisement } as never),
  },
  FootBallInfo: { arrange: season('pioneers'), open: (game) => game.open(lumo.ActivityCommand.FootBallInfo) },
  JonSendGift: {
    arrange: season('fairs'),
    open: (game) => game.open(lumo.ActivityCommand.JonSendGift),
    allow: triedElsewhere('btnGrab'),
  },
  SuperVip: {
    like: 'tycoon',
    arrange: season('pioneers'),
    // The two fields belong to the open view, so the opening is awaited before the typing starts.
    async open(game) {
      await game.open(lumo.ActivityCommand.SuperVip);
      await game.type(game.view('SuperVip').inputAccount, '123456');
      await game.type(game.view('SuperVip').inputMobile, '13800000000');
    },
  },
  NewYearCountDownRewardView: (game) => {
    const reward = (itemType: ActivityRewardType, itemId: number, itemCount: number) => ({
      itemType,
      itemId,
      itemCount,
    });
    lumo.PromotionData.NewYearCountDownRewards = [
      reward(ActivityRewardType.Item, 9024, 1),
      reward(ActivityRewardType.Item, 9053, 2),
    ];
    return game.open(lumo.ActivityCommand.ShowNewYeardReward);
  },
};
