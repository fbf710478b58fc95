/*
 * Sets up the clan's screens for the tour, each under a name that may add a variant after a dot.
 * Most samples seat the player in a post first and then open a view by its command.
 */
import { membership } from '../../../practice/clan/membership.ts';
import { seatAs } from '../../../practice/clan/posts.ts';
import type { Books, Sample, Samples } from '../../../tests/tour/sample.ts';
import { ClanPosition } from '../../core/shared/clanTypes.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';

/**
 * Without a sum the clan keeps the cash it has; a sum of 0 or below is still set.
 */
const hubAs = (post: ClanPosition, cash?: number): Sample => ({
  arrange(player) {
    const clan = seatAs(player, post);
    clan.cash = cash ?? clan.cash;
  },
  open: (game) => game.open(lumo.ClanCommand.ClanInfoSubView),
});

export const samples: Samples = {
  ClanInfoSubView: { like: 'tycoon', open: (game) => game.open(lumo.ClanCommand.ClanInfoSubView) },
  'ClanInfoSubView.vice': hubAs(ClanPosition.VicePresident),
  'ClanInfoSubView.director': hubAs(ClanPosition.Director, -52_000),
  'ClanInfoSubView.member': hubAs(ClanPosition.Member),
  'ClanInfoSubView.tip': {
    ...hubAs(ClanPosition.Member),
    // Stands after the spread, so it replaces the plain opening and taps the figure once the view
    // is there.
    async open(game) {
      await game.open(lumo.ClanCommand.ClanInfoSubView);
      await game.tap(game.view('ClanInfoSubView').grpPostAddition);
    },
  },
  ClanHeadView: { ...hubAs(ClanPosition.President), open: (game) => game.open(lumo.ClanCommand.ClanHeadView) },
  ClanManagerSubView: {
    ...hubAs(ClanPosition.VicePresident),
    open: () => lumo.UpManager.tabOneView(text(300000), text(320100), 'ClanManagerSubView'),
  },
};

export const books: Books = {
  clan: { client: () => lumo.ClanInfo.ClanId, server: (player) => membership(player).clan_id },
};
