import { EngineEvent } from '../../engine/events.ts';

/** A tap on a link of a rich text. */
export class RichTextEvent extends EngineEvent {
  static readonly Link = 'link';

  constructor(
    type: string,
    bubbles = false,
    _cancelable = false,
    /** The link's argument, as whoever wrote the text put it there. */
    readonly text = '',
  ) {
    super(type, bubbles, text);
  }
}
