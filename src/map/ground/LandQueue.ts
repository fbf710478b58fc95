import { lumo } from '../../lumo.ts';
import type { GResLandList, RequestOf } from '../../net/messages.ts';
import { isWaiting, request } from '../../net/request.ts';

export type LandRequest = RequestOf<1106001> | RequestOf<1152003>;

interface Question {
  message: LandRequest;
  answered: (answer: GResLandList) => void;
  target: object;
}

/**
 * Asks for land one part of the map after the other. Answers name neither map nor place, so with two questions under way
 * the land of one map could be taken for that of the other.
 */
export class LandQueue {
  /** The last one that was sent. */
  private asked: Question | null = null;
  /** What is wanted by now; an older question that still waits is of no use any more. */
  private next: Question | null = null;

  ask(message: LandRequest, answered: Question['answered'], target: object): void {
    this.next = { message, answered, target };
    if (!this.asked || !isWaiting(this.asked.message.protocol)) this.sendNext();
  }

  /** Whoever asked is gone. */
  drop(target: object): void {
    if (this.next?.target === target) this.next = null;
    if (this.asked?.target === target) this.asked = null;
  }

  private sendNext(): void {
    const question = this.next;
    if (!question) return;
    this.asked = question;
    this.next = null;
    const { protocol, ...fields } = question.message;
    request(protocol, fields, {
      // The map that last asked for this part may be gone, and its answer with it.
      again: true,
      free: () => this.sendNext(),
      answered: (answer) => this.asked === question && question.answered(answer),
      failed: (why) => {
        // Coming to rest at the same place must ask again.
        if (this.asked === question || why === 'disconnected') lumo.SceneData.req_land_xy = '';
        // The map stays bare until it has come, and nobody else asks.
        if (this.asked === question && why === 'silence')
          this.ask(question.message, question.answered, question.target);
      },
    });
  }
}
