/*
 * Opens the ranking pages as samples for the tour. RankWorld comes up through the ranking command,
 * the others as a single tab through a shared helper that also waits for the page.
 */
import type { Samples, Visitor } from '../../../tests/tour/sample.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { PlatformRank } from './RankData.ts';

type Page = 'RankCompany' | 'RankClan' | 'RankShop' | 'RankBuilding' | 'RankDreamLand' | 'QQRank';

/**
 * Takes the view and its title now and returns the visit to be run later with a game.
 */
const page = (view: Page, title: number) => async (game: Visitor) => {
  lumo.UpManager.tabOneView(text(400700), text(title), view);
  await game.wait(500);
};

export const samples: Samples = {
  RankWorld: (game) => game.open(lumo.RankCommand.RANK_INFO),
  RankCompany: page('RankCompany', 400701),
  RankClan: page('RankClan', 400702),
  RankShop: page('RankShop', 400750),
  RankBuilding: page('RankBuilding', 400760),
  RankDreamLand: page('RankDreamLand', 400770),
  async 'QQRank.empty'(game) {
    // The page has to be open first, since setData needs its view.
    await page('QQRank', 744200)(game);
    game.view('QQRank').setData([]);
  },
  async QQRank(game) {
    await page('QQRank', 744200)(game);
    const friend: PlatformRank = { rid: 7, head: 2, head_url: '', name: game.rival, level: 18, server: 'S1' };
    game.view('QQRank').setData([friend]);
  },
};
