import { Collection } from '../../engine/kit/Collection.ts';

/**
 * Asks for one page. It must end in `done` or in `failed`; an empty page is the last one, and so is one that says so.
 */
export type LoadPage<T> = (
  page: number,
  done: (items: readonly T[], isLast?: boolean) => void,
  failed: () => void,
) => void;

type PagerState = 'ready' | 'loading' | 'failed' | 'complete';

/** Gathers a list page by page: one request at a time, a page counted on its answer, stale answers dropped. */
export class Pager<T> {
  readonly items = new Collection<T>();
  private _state: PagerState = 'complete';
  private source: { load: LoadPage<T>; page: number } | null = null;
  /** The request that still waits, even if nobody wants its answer any more. */
  private flight: object | null = null;

  constructor(private readonly changed: () => void) {}

  get state(): PagerState {
    return this._state;
  }

  /** Forgets what was gathered, and asks for the first page. */
  start(load: LoadPage<T>): void {
    this.source = { load, page: 0 };
    this.items.removeAll();
    // Answers of one kind cannot be told apart, so an older request is waited for first.
    if (this.flight) this.become('loading');
    else this.ask();
  }

  /** Asks for the next page, or again for the one that failed. */
  next(): void {
    if (this._state === 'ready' || this._state === 'failed') this.ask();
  }

  /** No more is asked for or taken. */
  stop(): void {
    this.source = null;
    this._state = 'complete';
  }

  private ask(): void {
    const { source } = this;
    if (!source) return;
    const { page } = source;
    const flight = (this.flight = {});
    const settle = (take: () => void): void => {
      const wasAwaited = this.flight === flight;
      if (wasAwaited) this.flight = null;
      if (this.source !== source) {
        if (wasAwaited) this.ask();
      } else if (!this.flight && source.page === page) {
        // Also an answer that comes after it was given up, unless the page has been asked for again.
        take();
      }
    };
    this.become('loading');
    source.load(
      page,
      (items, isLast = false) =>
        settle(() => {
          source.page++;
          this.items.source = [...this.items.source, ...items];
          this.become(isLast || !items.length ? 'complete' : 'ready');
        }),
      () => settle(() => this.become('failed')),
    );
  }

  private become(state: PagerState): void {
    this._state = state;
    this.changed();
  }
}
