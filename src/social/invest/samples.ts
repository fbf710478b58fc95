import type { Samples, Visitor } from '../../../tests/tour/sample.ts';
import { lumo } from '../../lumo.ts';

const tab = (index: number) => async (game: Visitor) => {
  await game.open(lumo.SocialInvestCommand.INVEST_DIVIDENT);
  await game.wait(300);
  if (index) await game.tap(lumo.UpManager.getTabViewWithIndex(index)!);
};

export const samples: Samples = {
  SocialInvestInfoView: { like: 'tycoon', open: tab(0) },
  'SocialInvestInfoView.empty': tab(0),
  SocialInvestInviteView: { like: 'tycoon', open: tab(1) },
  'SocialInvestInviteView.empty': tab(1),
  SocialInvestDividentView: { like: 'tycoon', open: tab(2) },
  'SocialInvestDividentView.empty': tab(2),
  FriendsInvestmentView: {
    like: 'tycoon',
    open(game) {
      const { rid, name, level } = lumo.SocialData.FriendsList.find(({ cooperate_rid }) => cooperate_rid)!;
      const terms = Object.values(lumo.Config.FriendInvestment).find(({ CompanyLevel }) => CompanyLevel === level)!;
      return game.open(lumo.SocialFriendsCommand.INVESTMENT, { rid, name: name!, investment_id: terms.Index });
    },
  },
};
