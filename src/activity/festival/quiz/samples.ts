import { midnight, MINUTE, type Player } from '../../../../practice/kit/index.ts';
import { enterRun, quiz, todaysRun } from '../../../../practice/activity/quiz.ts';
import type { Samples, Visitor } from '../../../../tests/tour/sample.ts';
import { lumo } from '../../../lumo.ts';

/** Three minutes before midnight the quiz is closed. */
const afterHours = (player: Player): void =>
  void (player.clockOffset += (midnight(player.seconds, 1) - 3 * MINUTE - player.seconds) * 1000);
const openQuiz = (game: Visitor) => game.open(lumo.KnowCommand.OpenView);
const openTab = (index: number) => (game: Visitor) => game.open(lumo.KnowCommand.Main_Explain, { index });

function finish(player: Player): void {
  const run = enterRun(player);
  Object.assign(run, { at: run.questions.length - 1, score: 1480, right: 8, chosen: 2, end_time: player.seconds });
  run.start_time -= 214;
}

/** Around midnight the quiz closes for some minutes. */
const allow = { aged: { y_TabBar: 'It has the tabs of the hour at which it was opened.' } };

export const samples: Samples = {
  KnowExplainPanel: { open: openQuiz, allow },
  'KnowExplainPanel.closed': { arrange: afterHours, open: openQuiz, allow },
  KnowAnswerPanel: {
    like: 'tycoon',
    arrange(player) {
      quiz(player).runs = [];
      enterRun(player);
      Object.assign(todaysRun(player)!, { at: 3, streak: 3, score: 330, right: 3 });
      quiz(player).askedAt = 0;
    },
    async open(game) {
      await openQuiz(game);
      await game.tap(game.view('KnowAnswerPanel').keyItem1);
    },
    allow: { aged: { KnowAnswerPanel: 'Its answers are shuffled, and a tap asks for a question that was lost.' } },
  },
  'KnowAnswerPanel.over': { arrange: finish, open: openQuiz },
  KnowHelpPanel: {
    like: 'tycoon',
    async open(game) {
      const call = { type: 3, index: 1, rid: 10000007, nick: game.rival, num: 4 };
      await game.open(lumo.KnowCommand.Mian_Help, call);
      await game.tap(game.view('KnowHelpPanel').keyItem2);
    },
  },
  KnowRankCurPanel: openTab(1),
  KnowRankYesPanel: {
    arrange: afterHours,
    open: openTab(1),
    allow: { aged: { PopTabView: 'By then another tab stands in its place.' } },
  },
  KnowAwardPanel: {
    async open(game) {
      lumo.KnowledgeData.GReqAnswerInfo({ index: 2 });
      await game.wait(500);
    },
    allow: { aged: { ...allow.aged, lblHolder: 'Who holds them is settled as the quiz closes.' } },
  },
};
