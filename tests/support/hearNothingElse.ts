import type { ManualTime } from '../../src/engine/time/ManualTime.ts';
import { ConfigProto } from '../../src/net/ConfigProto.ts';
import { answerRequest } from '../../src/net/endings.ts';
import { askAfterAnswers } from '../../src/net/request.ts';

/** The server answers only what was asked ten seconds later: nobody who still waits gets an answer any more. */
export function hearNothingElse(time: ManualTime): void {
  time.advance(10_000);
  askAfterAnswers();
  answerRequest(ConfigProto.getResProtocol(ConfigProto.PRO_REQ_HEARTBEAT), {});
}
