import { Refusal } from './rule.ts';

type Send = () => void;

/** How long answers are gathered before they go out in a random order. */
const MIXING_MS = 40;

/** What tests do to the answers of one player: errors, answers held back, answers in a random order. */
export class Trouble {
  private readonly errors = new Map<number, Refusal[]>();
  private readonly held = new Map<number, Send[]>();
  private waiting: Send[] = [];
  isMixing = false;

  failNext(request: number, code: number, msg?: string): void {
    this.errors.set(request, [...(this.errors.get(request) ?? []), new Refusal(code, msg)]);
  }

  takeError(request: number): Refusal | undefined {
    return this.errors.get(request)?.shift();
  }

  hold(request: number): void {
    if (!this.held.has(request)) this.held.set(request, []);
  }

  /** Sends what was held back and holds no more. */
  release(request: number): number {
    const answers = this.held.get(request) ?? [];
    this.held.delete(request);
    for (const send of answers) send();
    return answers.length;
  }

  deliver(request: number, send: Send): void {
    const held = this.held.get(request);
    if (held) held.push(send);
    else if (this.isMixing) this.mix(send);
    else send();
  }

  private mix(send: Send): void {
    this.waiting.push(send);
    if (this.waiting.length > 1) return;
    setTimeout(() => {
      const answers = this.waiting;
      this.waiting = [];
      while (answers.length) answers.splice(Math.floor(Math.random() * answers.length), 1)[0]();
    }, MIXING_MS);
  }
}
