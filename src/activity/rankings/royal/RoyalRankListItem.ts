import { text } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import type { IslandIncomeRankBean } from '../../../net/messages.ts';
import { HomeRankItem } from '../../festival/tasks/shared/HomeRankItem.ts';

const INCOME = 745421;

export class RoyalRankListItem extends HomeRankItem<IslandIncomeRankBean> {
  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('activity/RoyalRank', 'RoyalRankListItem');
  }

  protected scoreOf({ income }: IslandIncomeRankBean): string {
    return text(INCOME) + lumo.Utils.ConvertNumberCommon(income);
  }

  protected levelOf({ company_level }: IslandIncomeRankBean): number {
    return company_level;
  }
}
