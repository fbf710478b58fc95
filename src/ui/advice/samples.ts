/*
 * Opens the advice windows in chosen states for the tour: guides with three, two and four ways,
 * and the lost negotiation with its usual team or with nobody seated.
 */
import { teams } from '../../../practice/robbing/teams.ts';
import type { Samples } from '../../../tests/tour/sample.ts';
import { DepartmentSign } from '../../core/shared/companyTypes.ts';
import { lumo } from '../../lumo.ts';

export const samples: Samples = {
  FailGuideViewNew: () => lumo.FailGuideUtil.Instance.Show(lumo.FailGuideType.Silver),
  'FailGuideViewNew.publicity': () => lumo.FailGuideUtil.Instance.Show(lumo.FailGuideType.ShopPubliceze),
  'FailGuideViewNew.cash': () => lumo.FailGuideUtil.Instance.Show(lumo.FailGuideType.Cash),
  TalkFailTipView: (game) => game.open(lumo.ClanCommand.TalkFailTip, DepartmentSign.NEGOTIATION_TEAM),
  'TalkFailTipView.vacant': {
    // Without seats the cards are hidden and the row about vacancies shows.
    arrange: (player) => void (teams(player).seats = {}),
    open: (game) => game.open(lumo.ClanCommand.TalkFailTip, DepartmentSign.PUBLICK_DEPARTMENT),
  },
};
