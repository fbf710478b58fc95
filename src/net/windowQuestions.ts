import { type Page, pageOf } from '../core/pageOf.ts';
import { whereabouts } from '../core/whereabouts.ts';
import { early, lumo } from '../lumo.ts';
import { type Asker, isStillThere } from './Audience.ts';
import { Errand } from './Errand.ts';
import type { Failure } from './options.ts';
import { begin, waiting } from './queue.ts';

/** Of each id the newest question that a page has asked. */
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
const find = (page: Page | null, id: number): Shown | undefined =>
  all.find(({ errand, asker }) => errand.id === id && asker.page === page);

function replace(old: Shown | undefined, ...next: Shown[]): void {
  all = [...all.filter((one) => one !== old && isOpen(one.asker.page)), ...next];
  early.UpManager?.tellWhatIsMissing();
}

/** What the player asks himself takes its place. */
const isOutdone = ({ id }: Errand, page: Page | null): boolean =>
  waiting().some((one) => one.id === id && one.audience.first.page === page && !one.isRenewal);

/** As if for the first time; while the page is renewed, only to show what the server says by now. */
function askAgain({ errand, asker }: Shown): void {
  const { page } = asker;
  const isAsked = waiting().some(({ wish, audience }) => wish === errand.wish && audience.first.page === page);
  if (isAsked || isOutdone(errand, page)) return;
  const [moment, isRenewal] = [whereabouts.now(), whereabouts.isRenewing];
  const { isAnswer, atOnce, asks } = errand.options;
  const options = isRenewal ? { isAnswer, atOnce, asks } : errand.options;
  const parts = asker.parts.map(({ view, outcomes }) => {
    const { shows } = outcomes;
    return { view, outcomes: isRenewal ? { shows } : outcomes, moment };
  });
  begin(new Errand(errand.message, options, { ...asker, parts }));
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
    for (const asker of errand.onlyAsks ? errand.audience.ofEachPage : [])
      if (isOpen(asker.page)) replace(find(asker.page, errand.id), { errand, asker, isMissing: false, isOld: false });
  },

  /** The window says what it lacks. Elsewhere the player is told if he has asked, unless somebody has his own word for it. */
  failed(errand: Errand, why: Failure): void {
    const { audience, id, wish } = errand;
    const outcomes = audience.parts.map((part) => part.outcomes);
    const isToldOf = !outcomes.some(({ shows }) => shows) && outcomes.some(({ failed }) => failed);
    if (!errand.onlyAsks || errand.isRenewal || isToldOf) return;
    const askers = audience.ofEachPage;
    for (const asker of askers) {
      if (!isOpen(asker.page) || isOutdone(errand, asker.page)) continue;
      const known = find(asker.page, id);
      // What such a question has brought before may be old by now, but it is true.
      if (known && !known.isMissing && known.errand.wish === wish) continue;
      // A refusal is his answer, and the page lacks nothing of it. Else it has turned to what it lacks now.
      if (why !== 'refused' || !isStillThere(asker)) replace(known, { errand, asker, isMissing: true, isOld: false });
      else if (known?.errand.wish === wish) replace(known);
    }
    const isElsewhere = !askers.some(({ page }) => page) && !isOutdone(errand, null);
    if (isElsewhere && errand.isTapped && why === 'silence') lumo.MessageTip.AddMessageInfo2Tag('request.unanswered');
  },

  /** The part wants no answer to that any more. */
  forget: (part: object, id: number): void => replace(find(pageOf(part), id)),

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
  isMissingOn: (page: Page | null): boolean => all.some(({ asker, isMissing }) => isMissing && asker.page === page),

  /** The player wants to know after all. */
  retry(page: Page | null): void {
    for (const one of all) if (one.isMissing && one.asker.page === page) askAgain(one);
  },
};
