import type { Samples } from '../../../tests/tour/sample.ts';
import { ActivityRewardType } from '../../core/shared/ActivityRewardType.ts';
import { lumo } from '../../lumo.ts';

const awards = [9061, 199, 9087, 9041, 9056].map((item_id, n) => ({ item_id, number: 1 + (n % 3) }));

export const samples: Samples = {
  BriefcaseGetAward: (game) => game.open(lumo.BagCommand.BriefcaseAwardPanel, awards),
  ShowRandomItemList: (game) =>
    game.open(lumo.BagCommand.ShowRandomItemList, [
      { car_id: 5, number: 1 },
      { item_id: 303, number: 2 },
    ]),
  'ShowRandomItemList.empty': (game) => game.open(lumo.BagCommand.ShowRandomItemList_SmallView, []),
  FruitRollerItemList: (game) =>
    game.open(lumo.BagCommand.FruitRollerItemList_SmallView, {
      items: awards.slice(0, 2),
      moneys: [{ id: 2, gold: 1500 }],
    }),
  CompanyLevelGift: (game) => game.open(lumo.BagCommand.CompanyLevelGift, 9902),
  'CompanyLevelGift.early': (game) => game.open(lumo.BagCommand.CompanyLevelGift, 9903),
  PreviewBuildingPanel: (game) =>
    game.open(lumo.ActivityCommand.AwardItemInfo, { itemId: 500, itemType: ActivityRewardType.Item }),
};
