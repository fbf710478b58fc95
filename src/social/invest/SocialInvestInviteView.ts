import { lumo } from '../../lumo.ts';
import { HoldingsPage } from './HoldingsPage.ts';

/** The `member_type` of a holding that was taken as a friend. */
const AS_A_FRIEND = 2;

/** The holdings that came by a friend's invitation; they do not count towards the limit. */
export class SocialInvestInviteView extends HoldingsPage {
  constructor() {
    super('SocialInvest/SocialInvestInviteSkin');
  }

  override onrefresh(): void {
    this.showRows(lumo.InvestData.InvestList.filter(({ member_type }) => member_type === AS_A_FRIEND));
  }
}
