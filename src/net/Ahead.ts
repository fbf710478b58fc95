import { type Hold, hold, letGo } from './holds.ts';
import type { RequestId } from './messages.ts';
import type { RequestOptions } from './options.ts';

/** In the order in which the player did it. */
let shown: Ahead[] = [];

/** What shows of a deed before its answer: what it changes, and what it holds back. */
export class Ahead {
  #undo: (() => unknown) | undefined;
  #held: readonly Hold[] = [];
  /** By its place among all that was sent: who asks after it knows of it for certain. Before its good answer, nobody does. */
  #toldFrom = Infinity;

  /** `attempt` takes a step for whoever has asked. */
  constructor(
    private readonly options: RequestOptions<object>,
    private readonly attempt: (step: () => unknown) => void,
  ) {}

  show(): void {
    if (shown.includes(this)) return;
    this.#held = this.options.hold ?? [];
    hold(...this.#held);
    this.#make();
  }

  #make(): void {
    if (!shown.includes(this)) shown.push(this);
    this.attempt(() => (this.#undo = this.options.change?.()));
  }

  /** Takes some of it back, the newest first. Gives how to make again what still holds then. */
  static #hide(some: Ahead[]): () => void {
    for (const one of some.toReversed()) one.attempt(() => one.#undo?.());
    return () => {
      for (const one of some.splice(0)) if (shown.includes(one)) one.#make();
    };
  }

  /** Later changes rest on this one, and what others hold as well stays held. */
  takeBack(): void {
    const open = shown.filter((one) => one.#toldFrom === Infinity);
    if (!open.includes(this)) return;
    const showLater = Ahead.#hide(this.options.change ? open.slice(open.indexOf(this)) : []);
    shown = shown.filter((one) => one !== this);
    showLater();
    this.letGo();
    hold(...open.flatMap((one) => one.#held));
  }

  /** It has been carried out. Whoever was sent before it, from `oldest` on, may still be answered as if it had not. */
  stay(place: number, oldest: number): void {
    if (!shown.includes(this)) this.#make();
    this.#toldFrom = place;
    shown = shown.filter((one) => one.#toldFrom > oldest);
  }

  /** Takes back what the answer to such a question may know nothing of, while it is stored. Gives how to show that again. */
  static hideFrom(id: RequestId, place: number): () => void {
    return Ahead.#hide(shown.filter((one) => one.options.toldBy?.includes(id) && place < one.#toldFrom));
  }

  /** No animation will. */
  letGo(): void {
    const held = this.#held;
    this.#held = [];
    for (const name of held) this.attempt(() => letGo(name));
  }
}
