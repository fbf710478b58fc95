// What a caller can say about a request. Nothing is decided here.

import type { Hold } from './holds.ts';
import type { RequestId } from './messages.ts';

/**
 * Why no good answer came. After "silence" there is none to come: the server has left it out, or it fell with a line that
 * has been replaced since. "disconnected" is the end of the session.
 */
export type Failure = 'refused' | 'silence' | 'disconnected';

export interface Outcomes<Answer> {
  /**
   * Shows what the server says, and does nothing else: stores it, draws it. It may run at any time and any number of
   * times, for what an open window shows is asked again when news has been lost.
   */
  shows?: (answer: Answer) => void;
  /**
   * Goes on from here, after `shows`: once, for whoever has asked. With `isKnown` a record has told of what it `addsTo`
   * before: count nothing twice.
   */
  answered?: (answer: Answer, isKnown: boolean) => void;
  failed?: (why: Failure) => void;
  /** It has been carried out: runs after `answered`, and after a lost answer once the state shows what it `addsTo`. */
  done?: () => void;
  /**
   * The waiting is over, one way or the other: runs once, before this part's `answered` or `failed`. After a lost answer it
   * comes last, with the word to the player.
   */
  free?: () => void;
}

export interface RequestOptions<Answer> extends Outcomes<Answer> {
  /** Changes the model ahead of the answer and returns how to undo that. It may be made again, over newer state. */
  change?: () => () => unknown;
  /**
   * The questions that tell of what `change` writes. One that was sent before the answer to this may bring the old state
   * back: once that is stored the change is made again, even if this has been answered meanwhile. So it has to set a state
   * that was fixed at the tap, and may neither count nor pay.
   */
  toldBy?: readonly RequestId[];
  /** Held from the tap on, and let go on failure. After an answer that is up to the animation which tells of it. */
  hold?: readonly Hold[];
  /** Key of what the player reads when the answer carries an error; otherwise the error is the key. */
  refusal?: number;
  /**
   * Loads the state that this changes, in place of `answered`, and on failure: nobody knows for certain what the server
   * did, and who is refused often saw something old.
   */
  reads?: () => unknown;
  /**
   * What the answer will add to. Has it moved since the request was sent, a record was quicker, and `isKnown` is true. After
   * a lost answer, the same tells that it is done: so let `reads` ask for it, unless the state at the login tells it.
   */
  addsTo?: () => unknown;
  /**
   * Costs something: tapped again before he knows how it has ended, it is meant once, whatever he has bought in between. What
   * `addsTo` something need not say so.
   */
  pays?: true;
  /** Asked again on purpose: one like the last that is still on its way is no double tap. */
  again?: boolean;
  /** Only asks, though others of its id change something. */
  asks?: boolean;
  /** Goes along with what the player does, such as the mark of what he has read: he is not told when its answer is lost. */
  aside?: boolean;
  /** Goes out whatever of its id is still on its way: `isAnswer` tells their answers apart. */
  atOnce?: boolean;
  /** Tells the answer from news that come under the same id. */
  isAnswer?: (message: Answer) => boolean;
}

/** Whatever can close before its answer comes. */
export interface Closable {
  readonly m_bIsClose?: boolean;
}

/** A request on its way. A model returns it, so that the panel that asked can add its own part. */
export interface Asked<Answer> {
  /** Runs after the model's part, and only while the view is open. */
  for(view: Closable, part: Outcomes<Answer> | ((answer: Answer) => void)): void;
}
