import { type Page, pageOf } from '../core/pageOf.ts';
import { whereabouts } from '../core/whereabouts.ts';
import { early } from '../lumo.ts';

/** A question whose answer a page shows. */
interface Question {
  readonly id: number;
  /** What it asks for. */
  readonly wish: string;
  readonly page: Page | null;
  /** Its answer may be shown at any time. */
  readonly isForShow: boolean;
  /** Shows what the server says by now, and does nothing else. */
  renew(): void;
  /** Asks as if for the first time: nobody has heard an answer yet. */
  retry(): void;
}

/** Of each id the newest that a page has asked, and how it has ended. */
interface Shown {
  readonly question: Question;
  /** No answer has come: what the page shows in its place is not true. */
  readonly isMissing: boolean;
  /** News has been lost since. */
  isOld: boolean;
}

let all: Shown[] = [];

const isOpen = (page: Page | null): boolean => !!page?.stage && !page.m_bIsClose;
const ofPage = (page: Page | null): Shown[] => all.filter(({ question }) => question.page === page);

function note(question: Question, isMissing: boolean): void {
  const { id, page } = question;
  if (!isOpen(page)) return;
  all = all.filter(({ question: one }) => isOpen(one.page) && (one.id !== id || one.page !== page));
  all.push({ question, isMissing, isOld: false });
  early.UpManager?.tellWhatIsMissing();
}

/** What the open windows show has been asked for, and can be asked for again. */
export const windowQuestions = {
  answered(question: Question): void {
    note(question, false);
  },

  /** What such a question has brought before may be old by now, but it is true. */
  failed(question: Question): void {
    const known = ofPage(question.page).find(({ question: { id } }) => id === question.id);
    if (!known || known.isMissing || known.question.wish !== question.wish) note(question, true);
  },

  /** The player has read why he is told no: the page shows what it did, and lacks nothing of it. */
  refused(question: Question): void {
    const { id, page, wish } = question;
    all = all.filter(
      ({ question: one, isMissing }) => !isMissing || one.id !== id || one.page !== page || one.wish !== wish,
    );
    early.UpManager?.tellWhatIsMissing();
  },

  /** The part wants no answer to that any more. */
  forget(part: object, id: number): void {
    const page = pageOf(part);
    all = all.filter(({ question }) => question.id !== id || question.page !== page);
    early.UpManager?.tellWhatIsMissing();
  },

  loseNews(): void {
    for (const one of all) one.isOld = true;
    this.renew();
  },

  /** Brings up to date what is on view; a page that lies behind its tab follows when it is chosen. */
  renew(): void {
    const old = all.filter(({ isOld, question: { page } }) => isOld && isOpen(page) && !page!.isTabbedAway);
    whereabouts.renew(() => {
      for (const one of old) {
        one.isOld = false;
        if (!one.isMissing && one.question.isForShow) one.question.renew();
      }
    });
  },

  /** Whether the page lacks something that it is to show. */
  isMissingOn(page: Page | null): boolean {
    return ofPage(page).some(({ isMissing }) => isMissing);
  },

  /** The player wants to know after all. */
  retry(page: Page | null): void {
    for (const { question, isMissing } of ofPage(page)) if (isMissing) question.retry();
  },
};
