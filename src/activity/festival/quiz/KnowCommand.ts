/*
 * Ties the quiz's commands to its windows: asking the server for the quiz, the two tabbed windows
 * and the small one for helping a clan-mate. Titles and panel names are parallel lists, so a tab
 * must hold the same position in both.
 */
import { FeatureCommand } from '../../../core/FeatureCommand.ts';
import { note, text } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import type { HelpCall } from './KnowHelpPanel.ts';
import type { QuizTab } from './KnowledgeData.ts';

const TITLE = { quiz: 723000, help: 723351 };
const TAB = { explain: 723001, last: 723101, rewards: 723201, answer: 723301, current: 723400 };

export class KnowCommand extends FeatureCommand {
  static readonly OpenView = this.answers('OpenView', () => lumo.KnowledgeData.GReqAnswerInfo());

  static readonly Main_Explain = this.answers('Main_Explain', (tab: QuizTab) => {
    // Read once, so that the title of the middle tab and the panel under it agree even if the quiz
    // closes just then.
    const isOpen = lumo.KnowledgeData.isOpen();
    lumo.UpManager.tabView(
      text(TITLE.quiz),
      [text(TAB.explain), text(isOpen ? TAB.current : TAB.last), text(TAB.rewards)],
      ['KnowExplainPanel', isOpen ? 'KnowRankCurPanel' : 'KnowRankYesPanel', 'KnowAwardPanel'],
      tab?.index ?? 0,
    );
  });

  static readonly Main_Answer = this.answers('Main_Answer', (tab: QuizTab) =>
    lumo.UpManager.tabView(
      text(TITLE.quiz),
      [text(TAB.answer), text(TAB.current), text(TAB.rewards)],
      ['KnowAnswerPanel', 'KnowRankCurPanel', 'KnowAwardPanel'],
      tab?.index ?? 0,
    ),
  );

  static readonly Mian_Help = this.answers('Main_Help', (call: HelpCall) =>
    lumo.UpManager.popSmallView(new lumo.KnowHelpPanel(call), text(TITLE.help)),
  );

  static readonly Main_Rank_Refresh = note('Main_Rank_Refresh');
}
