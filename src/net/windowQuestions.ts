import { whereabouts } from '../core/whereabouts.ts';
import { early, lumo } from '../lumo.ts';

/** Whoever has searched, leafed and scrolled for an hour sees what he has asked for last. */
const MOST = 50;

interface Question {
  /** What it asks for. */
  readonly wish: string;
  /** The same parts hear the answer. */
  askAgain(): void;
}

const asked = new WeakMap<object, Map<string, Question>>();

/** What the open windows show has been asked for. */
export const windowQuestions = {
  /** One has been answered, and the answer may have opened the window that shows it. */
  note(question: Question): void {
    const window = early.UpManager?.CurrentPanel;
    if (!window) return;
    const questions = asked.get(window) ?? new Map<string, Question>();
    // The newest goes last, as it was asked.
    questions.delete(question.wish);
    asked.set(window, questions.set(question.wish, question));
    if (questions.size > MOST) questions.delete([...questions.keys()][0]);
  },

  /** News has been lost. */
  askAgain(): void {
    const questions = lumo.UpManager.allPanels.flatMap((window) => [...(asked.get(window)?.values() ?? [])]);
    whereabouts.renew(() => questions.forEach((question) => question.askAgain()));
  },
};
