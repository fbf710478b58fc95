/*
 * Describes how to bring each panel of the personal war onto the screen for the tour. A sample
 * first arranges the practice player's season and purse, then opens the war as a player would and
 * taps its way on to the panel wanted. The stage and the seconds into it decide what there is to
 * see, so a step works only at a moment when its target is on the screen.
 */
import { seasonAt } from '../../../practice/personalwar/rehearsal.ts';
import { purse } from '../../../practice/personalwar/war.ts';
import type { Player } from '../../../practice/Player.ts';
import { type Samples, triedElsewhere, type Visitor } from '../../../tests/tour/sample.ts';
import { lumo } from '../../lumo.ts';
import { PCWST } from './stages.ts';

const { SIGNUP, POINT_RACE_CG, SENIOR_RACE_CG, QUARTER_RACE_CG, HALF_RACE_CG, SHOW_TIME_CG } = PCWST;

type Step = (game: Visitor) => Promise<unknown>;

/** The company opens the war so many seconds into a stage, and goes on from there. */
const at = (stage: PCWST, seconds: number, takesPart: boolean, ...steps: Step[]) => ({
  arrange(player: Player) {
    seasonAt(player, stage, seconds, takesPart);
    // Set after seasonAt, so each sample starts with 380 coins whatever the season has left there.
    purse(player).coin = 380;
  },
  async open(game: Visitor) {
    lumo.PCWModel.enter();
    // Waits for the first panel in at most 100 turns of 50, or 5000 in all. After that it goes on
    // without a panel, and a step that needs one has to fail by itself.
    for (let tries = 0; tries < 100 && !lumo.UpManager.havePanel; tries++) await game.wait(50);
    // Only samples with steps need this further pause, before the first tap.
    if (steps.length) await game.wait(350);
    // One step must end before the next begins, since a later one may tap what an earlier one
    // opened: PCWBetSubView first opens the votes, then taps a row in PCWBetView.
    for (const step of steps) await step(game);
  },
});

const tab =
  (index: number): Step =>
  (game) =>
    game.tap(lumo.UpManager.getTabViewWithIndex(index)!);
const records: Step = (game) => game.tap(game.view('PCWArenaView').label_record);
const votes: Step = (game) => game.tap(game.view('PCWKnockoutView').img_hot);

/** By then the bracket's lines are lit and its champion stands. */
const LIT = 800;
const small = { lbl_name: 'Eight names share the board: the longest shrink.' };

/**
 * A key is a panel's name, with a dot and a word for another state of it. The spread of at(...)
 * gives arrange and open; `allow` and `moment` are added beside them.
 */
export const samples: Samples = {
  PCWApplyView: at(SIGNUP, 0, false),
  'PCWApplyView.signedUp': at(SIGNUP, 0, true),
  PCWArenaView: { ...at(POINT_RACE_CG, 40, true), allow: triedElsewhere('label_record') },
  'PCWArenaView.senior': { ...at(SENIOR_RACE_CG, 0, true), allow: triedElsewhere('label_record') },
  'PCWArenaView.onlooker': { ...at(POINT_RACE_CG, 40, false), allow: triedElsewhere('grp_group', 'label_record') },
  PCWRankView: at(POINT_RACE_CG, 155, true, (game) => game.tap(game.view('PCWArenaView').grp_group.children[0])),
  PCWAthleticRecordView: at(SENIOR_RACE_CG, 20, true, records),
  'PCWAthleticRecordView.empty': at(POINT_RACE_CG, 20, true, records),
  PCWKnockoutView: { ...at(HALF_RACE_CG, 90, true), moment: LIT, allow: { ...triedElsewhere('img_hot'), small } },
  'PCWKnockoutView.decided': {
    ...at(SHOW_TIME_CG, 0, true, (game) => game.tap(game.view('WorshipChampionView').lbl_goto)),
    moment: LIT,
    allow: { ...triedElsewhere('group_ring', 'img_hot', 'label_record'), small },
  },
  PCWBetView: at(QUARTER_RACE_CG, 0, true, votes),
  PCWBetSubView: at(QUARTER_RACE_CG, 0, true, votes, (game) =>
    game.tap(game.view('PCWBetView').list_bet.list.rowAt(1)!),
  ),
  WorshipChampionView: at(SHOW_TIME_CG, 0, false),
  PCWRuleView: at(SIGNUP, 0, true, tab(1)),
  PCWRewardView: at(SIGNUP, 0, true, tab(2)),
  PCWShopView: at(SIGNUP, 0, true, tab(3)),
  PCWShopBuyView: at(SIGNUP, 0, true, tab(3), (game) => game.tap(game.view('PCWShopView').slot_0)),
};
