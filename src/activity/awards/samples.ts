import type { Samples } from '../../../tests/tour/sample.ts';
import { ActivityRewardType } from '../../core/shared/ActivityRewardType.ts';
import { lumo } from '../../lumo.ts';

export const samples: Samples = {
  AwardItemInfo: (game) =>
    game.open(lumo.ActivityCommand.AwardItemInfo, { itemId: 9053, itemType: ActivityRewardType.Item }),
  'AwardItemInfo.car': (game) =>
    game.open(lumo.ActivityCommand.AwardItemInfo, { itemId: 5, itemType: ActivityRewardType.Car }),
};
