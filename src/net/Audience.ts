import { type Page, pageOf } from '../core/pageOf.ts';
import { whereabouts } from '../core/whereabouts.ts';
import type { DisplayObject } from '../engine/display/DisplayObject.ts';
import { taps } from '../engine/display/TouchInput.ts';
import { actFor, whoActs } from '../engine/faults.ts';
import type { Asked, Closable, Outcomes } from './options.ts';

/** What is to be done for one of those who wait. */
interface Part {
  readonly view: Closable;
  readonly outcomes: Outcomes<object>;
  /** The tap with which he asked: a window opens only while the player is still there. */
  moment: number;
}

/** Whoever has asked: the player, or the client by itself. */
export interface Asker {
  /** The model's, and those of the views that wait with it. */
  readonly parts: Part[];
  /** What the player has touched; undefined where he knows nothing of it. */
  readonly tapped: DisplayObject | null | undefined;
  /** Where the answer shows. */
  page: Page | null;
}

export const newAsker = (outcomes: Outcomes<object>): Asker => ({
  parts: [{ view: {}, outcomes, moment: whereabouts.now() }],
  tapped: taps.isHeard ? (taps.on as DisplayObject | null) : undefined,
  page: pageOf(whoActs()),
});

/** He sees what he saw as he asked. */
export function isStillThere({ tapped, page }: Asker): boolean {
  let at = tapped;
  while (at && at !== page && at.visible) at = at.parent;
  return at === page;
}

/** All who wait for one answer. */
export class Audience {
  readonly #askers: Asker[];
  /** Tells one of them how it has ended. */
  #end: ((outcomes: Outcomes<object>) => void) | undefined;
  /** Whoever asked may ask again. */
  #isFree = false;

  constructor(
    readonly first: Asker,
    private readonly isQuestion: boolean,
    private readonly onFault: (error: unknown) => void,
  ) {
    this.#askers = [first];
  }

  /** Several who ask the same have one model: the first one's or, for a mere question, that of the last tap elsewhere. */
  #asOne(askers: readonly Asker[]): Asker {
    let on = askers[0].tapped;
    return askers.reduce((before, { tapped, parts: [latest, ...others] }) => {
      const [model, ...views] = before.parts;
      const isElsewhere = this.isQuestion && tapped !== undefined && tapped !== on;
      // What is to be seen is stored all the same, and before a view draws it.
      const outcomes = isElsewhere ? { shows: model.outcomes.shows, ...latest.outcomes } : model.outcomes;
      // Wherever the player has been in between, his tap says that he waits for the answer here.
      const { moment } = tapped === undefined ? model : latest;
      on = tapped === undefined ? on : tapped;
      return { ...before, parts: [{ view: model.view, outcomes, moment }, ...views, ...others] };
    });
  }

  /** The model's comes first: a view that is free again finds the answer there. */
  get parts(): readonly Part[] {
    return this.#asOne(this.#askers).parts;
  }

  get ofEachPage(): Asker[] {
    const pages = new Set(this.#askers.map(({ page }) => page));
    return [...pages].map((page) => this.#asOne(this.#askers.filter((asker) => asker.page === page)));
  }

  join(asker: Asker): Asked<object> {
    const before = this.#askers.flatMap(({ parts }) => parts);
    if (asker !== this.first) this.#askers.push(asker);
    const add = (view: Closable, outcomes: Outcomes<object>): void => {
      for (const one of [asker, this.first]) one.page ??= pageOf(view);
      const known = before.find((one) => one.view === view);
      // It waits already, and has only been tapped twice.
      if (known) known.moment = asker.tapped === undefined ? known.moment : asker.parts[0].moment;
      else asker.parts.push({ view, outcomes, moment: whereabouts.now() });
      // Who joins after the end is told at once.
      if (view.m_bIsClose || !this.#end) return;
      if (this.#isFree) outcomes.free?.();
      this.#end(outcomes);
    };
    return { for: (view, part) => add(view, typeof part === 'function' ? { answered: part } : part) };
  }

  tell(end: (outcomes: Outcomes<object>) => void, frees = !this.#isFree): void {
    this.#end = end;
    this.#isFree ||= frees;
    for (const part of this.parts) {
      if (frees) this.#take(part, ({ free }) => free?.());
      this.#take(part, end);
    }
  }

  /** A button that is free before the player has been told how it stands would be tapped again. */
  free(): void {
    if (!this.#isFree) this.tell(() => {});
  }

  #take({ view, outcomes, moment }: Part, step: (outcomes: Outcomes<object>) => void): void {
    if (!view.m_bIsClose) this.attempt(() => step(outcomes), moment);
  }

  /** A part that throws keeps no other from running. */
  attempt(step: () => unknown, moment = this.parts[0].moment): unknown {
    let result: unknown;
    try {
      actFor(this.first.page, () => whereabouts.onBehalfOf(moment, () => (result = step())));
    } catch (error) {
      this.onFault(error);
    }
    return result;
  }
}
