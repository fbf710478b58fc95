import { type ChildProcess, fork } from 'node:child_process';
import { availableParallelism } from 'node:os';
import { type Art, GROUPS_AT_ONCE } from '../art/build.ts';
import type { Coming } from '../art/coming.ts';

/** What a painter says: first what there is to draw, then each group that is drawn. */
export type News =
  | { coming: Record<string, Coming> }
  | { group: string; list: Art['list']; files: [address: string, file: string][]; problems: string[] };

/** At the end one of them notes in the store that everything is there. */
export type Order = { group: string } | 'stepBack' | 'finish';

/** Much of what a painter has drawn stays in its memory. After so many groups another one takes its place. */
const SHIFT = 100;

/** Groups that a frugal painter has in hand. */
const FEW = 2;

/**
 * Otherwise, on Linux, each thread keeps memory to itself, and much of what a large picture took is not given back. With
 * still fewer shares they wait for each other, and with a lower threshold for maps they wait for the system.
 */
const FRUGAL = { MALLOC_ARENA_MAX: '4', MALLOC_TRIM_THRESHOLD_: '4000000', MALLOC_MMAP_THRESHOLD_: '32000000' };

/** Painters that end before their work is done are replaced so often, as long as nothing more is drawn. */
const REPLACEMENTS = 2;

interface Painter {
  process: ChildProcess;
  /** The groups that it has in hand; none before it has said what there is to draw. */
  drawing: Set<string> | undefined;
  drawn: number;
  /** What it had to complain of. */
  said: string;
}

interface Options {
  packed?: boolean;
  /** The groups to begin with, in this order. */
  first?: readonly string[];
  /** Somebody plays beside them: they take less memory, and more time. */
  isFrugal?: boolean;
  /** Told of each group before any is drawn. */
  onBegin?: (coming: Record<string, Coming>) => void;
  onDrawn?: (group: string, art: Art, done: number, total: number) => void;
}

/**
 * Fill the art store from processes of their own. Their memory is free again before the next step, and all cores draw: a
 * process gets its number of threads when it starts, and one thread alone prepares its drawings. So there are two.
 */
export class Painters {
  /** Says why when they could not draw everything. */
  readonly finished: Promise<string | undefined>;
  private isBehind = false;
  private readonly painters = new Set<Painter>();
  private readonly drawn = new Set<string>();
  /** What nobody has in hand, the next one first. */
  private waiting: string[] | undefined;
  private total = 0;
  private replacements = 0;
  private finish = (_trouble?: string): void => {};

  constructor(private readonly options: Options = {}) {
    this.finished = new Promise((done) => (this.finish = done));
    for (let n = 0; n < this.size; n++) this.hire();
  }

  /** Has a group drawn before all others. */
  hurry(group: string): void {
    if (!this.waiting?.includes(group)) return;
    this.waiting = [group, ...this.waiting.filter((other) => other !== group)];
  }

  /** From now on they leave the processor to whoever plays. */
  stepBack(): void {
    this.isBehind = true;
    for (const painter of this.painters) order(painter, 'stepBack');
  }

  stop(): void {
    for (const painter of this.painters) this.dismiss(painter);
  }

  private get size(): number {
    return availableParallelism() < 4 ? 1 : 2;
  }

  private hire(): void {
    const threads = Math.ceil(availableParallelism() / this.size);
    const memory = this.options.isFrugal ? FRUGAL : {};
    const env = { ...process.env, UV_THREADPOOL_SIZE: String(threads), ...memory };
    const words = ['drawPictures', ...(this.options.packed ? ['packed'] : [])];
    let child: ChildProcess;
    try {
      child = fork('tools/run.mjs', words, { env, stdio: ['ignore', 'inherit', 'pipe', 'ipc'] });
    } catch (error) {
      // Where memory is short. Whatever else keeps a process from starting is told later.
      return this.replace((error as NodeJS.ErrnoException).code!);
    }
    const painter: Painter = { process: child, drawing: undefined, drawn: 0, said: '' };
    this.painters.add(painter);
    // There is none where the machine can start no more processes.
    child.stderr?.on('data', (words: Buffer) => (painter.said += words.toString()));
    child.on('message', (news: News) => this.hear(painter, news));
    // Unheard, it would end the game. Also who could not be started has closed then.
    child.on('error', () => {});
    child.on('close', (code, signal) => this.leave(painter, code ?? signal));
  }

  private hear(painter: Painter, news: News): void {
    // What was on its way when he was dismissed must not hire another.
    if (!this.painters.has(painter)) return;
    if ('coming' in news) {
      painter.drawing = new Set();
      if (this.isBehind) order(painter, 'stepBack');
      if (!this.waiting) this.begin(news.coming);
    } else {
      const { group, list, files, problems } = news;
      painter.drawing!.delete(group);
      painter.drawn++;
      this.drawn.add(group);
      this.replacements = 0;
      this.options.onDrawn?.(group, { list, files: new Map(files), problems }, this.drawn.size, this.total);
    }
    if (this.drawn.size === this.total) return this.letGoBut(painter);
    this.handOut();
  }

  private begin(coming: Record<string, Coming>): void {
    const { first = [], onBegin } = this.options;
    const groups = Object.keys(coming);
    this.waiting = [...new Set([...first.filter((group) => coming[group]), ...groups])];
    this.total = groups.length;
    onBegin?.(coming);
  }

  private handOut(): void {
    const atOnce = this.options.isFrugal ? FEW : GROUPS_AT_ONCE;
    for (const painter of this.painters) {
      if (this.isBehind && isTired(painter)) {
        if (!painter.drawing!.size && this.waiting?.length) {
          this.dismiss(painter);
          this.hire();
        }
        continue;
      }
      while (painter.drawing && painter.drawing.size < atOnce && this.waiting?.length) {
        const group = this.waiting.shift()!;
        painter.drawing.add(group);
        order(painter, { group });
      }
    }
  }

  private letGoBut(last: Painter): void {
    for (const painter of this.painters) if (painter !== last) this.dismiss(painter);
    order(last, 'finish');
  }

  private dismiss(painter: Painter): void {
    this.painters.delete(painter);
    painter.process.kill();
  }

  private leave(painter: Painter, how: number | string | null): void {
    // Whoever was dismissed is gone already.
    if (!this.painters.delete(painter)) return;
    if (this.drawn.size === this.total && this.total) return this.finish();
    this.waiting?.unshift(...(painter.drawing ?? []));
    this.replace(how, painter.said.trim());
    this.handOut();
  }

  private replace(how: number | string | null, said?: string): void {
    if (this.replacements++ < REPLACEMENTS) this.hire();
    else if (!this.painters.size) this.finish(said || `Drawing broke off (${how}). Start Lumo again to go on with it.`);
  }
}

const isTired = ({ drawn }: Painter): boolean => drawn >= SHIFT;

/** Who is gone by now is missed when it has closed. */
const order = ({ process: child }: Painter, what: Order): void => void child.send(what, () => {});
