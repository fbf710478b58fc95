/*
 * Tells the screen tour how to bring up each view of this folder. An entry may pick the kind of
 * player, arrange his state first, and then open the view through the same commands and tabs a
 * player would use. An entry with noScreen gives the reason why there is nothing to open.
 */
import type { Samples, Visitor } from '../../../tests/tour/sample.ts';
import { affairs } from '../../../practice/purchase/centres.ts';
import { lumo } from '../../lumo.ts';

/** The tycoon's clan leads the first; in the second he has no part. */
const [LED, FOREIGN] = [1001, 1002];

/**
 * Tab 0 is the page the command itself opens, so only the later tabs need a tap.
 */
const centre =
  (id: number, tab = 0) =>
  async (game: Visitor) => {
    await game.open(lumo.PurchaseCommand.PurchaseShopView, id);
    if (tab) await game.tap(lumo.UpManager.getTabViewWithIndex(tab)!);
  };

const industry = (tab: number) => ({
  like: 'tycoon' as const,
  async open(game: Visitor) {
    await game.open(lumo.PurchaseCommand.PurchaseCenterView);
    if (tab) await game.tap(lumo.UpManager.getTabViewWithIndex(tab)!);
  },
});

const news = (game: Visitor) => game.open(lumo.PurchaseCommand.PurchaseIndustryNewsView);

/**
 * A name with a dot is a further state of the same view, such as the shop page with only 500 in
 * cash or the news without an article.
 */
export const samples: Samples = {
  PurchaseTipsView: { noScreen: 'A bubble over the control of whichever screen borrows it.' },
  PurchaseCenterView1: industry(0),
  PurchaseCenterView2: { noScreen: 'The first tab again, for another industry.' },
  PurchaseCenterView3: { noScreen: 'The first tab again, for another industry.' },
  PurchaseCenterView4: industry(3),
  PurchaseShopView: { like: 'tycoon', open: centre(LED) },
  'PurchaseShopView.poor': { arrange: (player) => void (player.role.cash = 500), open: centre(FOREIGN) },
  PurchaseClanPowerView: { like: 'tycoon', open: centre(LED, 1) },
  PurchasePowerView: { like: 'tycoon', open: centre(LED, 2) },
  InvestOperView: { like: 'tycoon', open: (game) => game.open(lumo.PurchaseCommand.InvestOperView, FOREIGN) },
  DiffOperView: { like: 'tycoon', open: (game) => game.open(lumo.PurchaseCommand.DiffOperView, LED) },
  DiffIndustryView: { like: 'tycoon', open: (game) => game.open(lumo.PurchaseCommand.DiffIndustryView, 1) },
  PurchaseLimitView: {
    like: 'tycoon',
    async open(game) {
      await game.open(lumo.PurchaseCommand.PurchaseLimitView, LED);
      // Picks the second clan, so that the sign over a selected emblem is seen too.
      await game.tap(game.view('PurchaseLimitView').box.list.rowAt(1)!);
    },
  },
  PurchaseIndustryNewsView: { like: 'tycoon', open: news },
  'PurchaseIndustryNewsView.empty': { arrange: (player) => void (affairs(player).news = []), open: news },
};
