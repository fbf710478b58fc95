import { type Page, pageOf } from '../core/pageOf.ts';
import { whereabouts } from '../core/whereabouts.ts';
import { early, lumo } from '../lumo.ts';
import { type Asker, isStillThere } from './Audience.ts';
import { Errand } from './Errand.ts';
import type { Failure, Outcomes } from './options.ts';
import { begin, waiting } from './queue.ts';

/** Of each id the newest question that a page has asked, and how it has ended. */
interface Shown {
  readonly errand: Errand;
  readonly asker: Asker;
  /** No answer has come: what the page shows in its place is not true. */
  readonly isMissing: boolean;
  /** News has been lost since. */
  isOld: boolean;
}

let all: readonly Shown[] = [];

const isOpen = (page: Page | null): boolean => !!page?.stage && !page.m_bIsClose;
const ofPage = (page: Page | null): Shown[] => all.filter(({ asker }) => asker.page === page);

/** Gives what is left to be told of the page. */
function keep(isKept: (one: Shown) => boolean, ...more: Shown[]): void {
  all = [...all.filter((one) => isOpen(one.asker.page) && isKept(one)), ...more];
  early.UpManager?.tellWhatIsMissing();
}

function note(errand: Errand, asker: Asker, isMissing: boolean): void {
  const isSame = (one: Shown): boolean => one.errand.id === errand.id && one.asker.page === asker.page;
  if (isOpen(asker.page)) keep((one) => !isSame(one), { errand, asker, isMissing, isOld: false });
}

/** What the player asks himself takes its place. */
const isOutdone = ({ id }: Errand, page: Page | null): boolean =>
  waiting.some((one) => one.id === id && one.audience.first.page === page && !one.isRenewal);

/** As if for the first time; while the page is renewed, only to show what the server says by now. */
function askAgain({ errand, asker: { page, askedOn, parts } }: Shown): void {
  const isAsked = waiting.some(({ wish, audience }) => wish === errand.wish && audience.first.page === page);
  if (isAsked || isOutdone(errand, page)) return;
  const { isAnswer, atOnce, asks } = errand.options;
  const [moment, isRenewal] = [whereabouts.now(), whereabouts.isRenewing];
  const wanted = (outcomes: Outcomes<object>): Outcomes<object> => (isRenewal ? { shows: outcomes.shows } : outcomes);
  const again = parts.map(({ view, outcomes }) => ({ view, outcomes: wanted(outcomes), moment }));
  const options = isRenewal ? { isAnswer, atOnce, asks } : errand.options;
  begin(new Errand(errand.message, options, { page, askedOn, parts: again, tapped: undefined }));
}

/** What the open windows show has been asked for, and can be asked for again. */
export const windowQuestions = {
  /** Brings an answer to whoever has asked. */
  show(errand: Errand, tell: () => void): void {
    const { page } = errand.audience.first;
    if (!errand.isRenewal || !page) tell();
    else if (!isOutdone(errand, page)) lumo.UpManager.undisturbed(page, tell);
  },

  answered(errand: Errand): void {
    if (errand.onlyAsks) for (const asker of errand.audience.ofEachPage) note(errand, asker, false);
  },

  /** The window says what it lacks. Elsewhere the player is told if he has asked, unless somebody has his own word for it. */
  failed(errand: Errand, why: Failure): void {
    const { onlyAsks, isRenewal, audience, id, wish } = errand;
    if (!onlyAsks || isRenewal) return;
    const outcomes = audience.parts.map((part) => part.outcomes);
    if (!outcomes.some(({ shows }) => shows) && outcomes.some(({ failed }) => failed)) return;
    const askers = audience.ofEachPage;
    for (const asker of askers) {
      const { page } = asker;
      if (!page || isOutdone(errand, page)) continue;
      const known = ofPage(page).find((one) => one.errand.id === id);
      const isSame = known?.errand.wish === wish;
      // A refusal is his answer, and the page lacks nothing of it. Else it has turned to what it lacks now.
      if (why === 'refused' && isStillThere(asker)) keep((one) => one !== known || !isSame || !one.isMissing);
      // What such a question has brought before may be old by now, but it is true.
      else if (!known || known.isMissing || !isSame) note(errand, asker, true);
    }
    const isElsewhere = !askers.some(({ page }) => page) && !isOutdone(errand, null);
    if (isElsewhere && errand.isTapped && why === 'silence') lumo.MessageTip.AddMessageInfo2Tag('request.unanswered');
  },

  /** The part wants no answer to that any more. */
  forget(part: object, id: number): void {
    const page = pageOf(part);
    keep(({ errand, asker }) => errand.id !== id || asker.page !== page);
  },

  loseNews(): void {
    for (const one of all) one.isOld = true;
    this.renew();
  },

  /** Brings up to date what is on view; a page that lies behind its tab follows when it is chosen. */
  renew(): void {
    const old = all.filter(({ isOld, asker: { page } }) => isOld && isOpen(page) && !page!.isTabbedAway);
    whereabouts.renew(() => {
      for (const one of old) {
        one.isOld = false;
        if (!one.isMissing && one.asker.parts.some(({ outcomes }) => outcomes.shows)) askAgain(one);
      }
    });
  },

  /** Whether the page lacks something that it is to show. */
  isMissingOn(page: Page | null): boolean {
    return ofPage(page).some(({ isMissing }) => isMissing);
  },

  /** The player wants to know after all. */
  retry(page: Page | null): void {
    for (const one of ofPage(page)) if (one.isMissing) askAgain(one);
  },
};
