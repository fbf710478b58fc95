/*
 * Fills the row of a friend who has an investment: the gold that stakeOf reckons from the config
 * entry and follow_level, and the target level of that entry. The role menu of the base class is
 * kept and gains the DeleteInvest entry at its end.
 */
import type { FriendInvestment } from '../../../data/schema/messages.d.ts';
import { Config } from '../../core/tables/Config.ts';
import { text } from '../../core/words.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { MenuEntry } from '../../ui/menu/UIMenu.ts';
import { stakeOf } from '../invest/stakes.ts';
import { FriendsItemBase } from './FriendsItemBase.ts';

const PAYS_AT_LEVEL = 740709;

/** A friend in whom the player has invested. */
export class OptimisiticFriendsItem extends FriendsItemBase<FriendInvestment> {
  declare InvestNum: Label;
  declare LevelLab: Label;

  constructor() {
    super('FriendsOptimisticItemSkin');
  }

  protected override menuOf(friend: FriendInvestment): MenuEntry[] {
    return [...super.menuOf(friend), lumo.UIMenu.getMenuItem(lumo.UIMenuType.DeleteInvest, friend.rid)];
  }

  protected override fill({ investment_id, follow_level }: FriendInvestment): void {
    // An investment_id of 0, or one without a config entry, leaves terms undefined, and both
    // labels are then emptied so that no text of an earlier fill remains.
    const terms = investment_id ? Config.FriendInvestment[investment_id] : undefined;
    this.InvestNum.text = terms ? lumo.Utils.ConvertNumberCommon(stakeOf(terms, follow_level).gold) : '';
    this.LevelLab.text = terms ? text(PAYS_AT_LEVEL, terms.TargetLevel) : '';
  }
}
