import { clock } from '../../engine/time/Clock.ts';
import { lumo } from '../../lumo.ts';
import type { GResLandList, RequestOf } from '../../net/messages.ts';

export type LandRequest = RequestOf<1106001> | RequestOf<1152003>;

interface Question {
  request: LandRequest;
  answered: (answer: GResLandList) => void;
  target: object;
}

/** After so many milliseconds a question counts as refused: an error answer does not say which request it belongs to. */
const PATIENCE = 5000;

/**
 * Asks for land one part of the map after the other. Answers name neither map nor place, so with two questions under way
 * the land of one map could be taken for that of the other.
 */
export class LandQueue {
  private asked: (Question & { line: unknown; forget: () => void }) | null = null;
  /** What is wanted by now; an older question that still waits is of no use any more. */
  private next: Question | null = null;

  ask(request: LandRequest, answered: Question['answered'], target: object): void {
    this.next = { request, answered, target };
    // A connection that is gone answers nothing.
    if (this.asked?.line !== lumo.CSocket.getInstance()) this.send();
  }

  /** Whoever asked is gone. */
  drop(target: object): void {
    if (this.next?.target === target) this.next = null;
    if (this.asked?.target === target) this.asked.answered = () => {};
  }

  private send(): void {
    this.asked?.forget();
    this.asked = null;
    const question = this.next;
    this.next = null;
    if (!question) return;
    const forget = clock.after(PATIENCE, () => {
      // Coming to rest at the same place must ask again.
      if (!this.next) lumo.SceneData.req_land_xy = '';
      this.send();
    });
    this.asked = { ...question, line: lumo.CSocket.getInstance(), forget };
    lumo.CSocket.requestWithCallback(question.request, this.onAnswer, this);
  }

  private onAnswer(answer: GResLandList): void {
    const { asked, next } = this;
    this.send();
    if (!next) asked?.answered(answer);
  }
}
