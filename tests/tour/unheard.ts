import { type RequestName, requestId } from '../../practice/rule.ts';
import type { DisplayObject } from '../../src/engine/display/DisplayObject.ts';
import { Scroller } from '../../src/engine/kit/Scroller.ts';
import { onlyAsks } from '../../src/net/protocols.ts';
import { shown } from '../support/play/looking.ts';
import { type Control, findControl } from './controls.ts';
import { differences, sightsOf } from './day.ts';
import type { Round } from './Round.ts';
import type { Rounds } from './Rounds.ts';
import { windowOf } from './sight.ts';

/** After so many seconds the client has given an answer up, and after some more it has read what is true. */
const PATIENCE = 13;

/**
 * The server does what a tap asks for, and its answer gets lost. Once that is given up, the open window must show what
 * it shows when the sample is played again. What differs after a good answer as well is the tap's own doing.
 */
export async function tapUnheard(rounds: Rounds, control: Control, request: string): Promise<void> {
  if (onlyAsks(requestId(request as RequestName))) return;
  const when = `after a tap on ${control.name} with the answer to ${request} lost`;
  const lost = await rounds.play({ when }, async (round) => {
    round.spoil(request, 'loseAnswer');
    return await tapAndCompare(round, control, request);
  });
  if (!lost?.length) return;
  await rounds.play({ when }, async (round) => {
    const usual = (await tapAndCompare(round, control, request)).map(partIn);
    for (const one of lost) if (!usual.includes(partIn(one))) round.tell(one);
  });
}

const partIn = (difference: string): string => difference.split(' shows ', 1)[0];

/** In what the window differs from a fresh one; in nothing when it has closed, or cannot be opened again. */
async function tapAndCompare(round: Round, control: Control, request: string): Promise<string[]> {
  const target = findControl(round.view, control);
  const scrollBack = target && bringIntoView(round, target);
  round.isMoot = !target || !(await round.press(target))?.includes(request);
  if (round.isMoot) return [];
  scrollBack?.();
  await round.game.skip({ seconds: PATIENCE });
  await round.wait(1500);
  const old = sightsOf(round);
  if (!old || !(await round.leave())) return [];
  const isThere = await round.visitor.show(round.setting.sample).then(
    () => true,
    () => false,
  );
  const fresh = isThere && sightsOf(round);
  return fresh ? differences(old, fresh) : [];
}

/** Lists make only the rows in view, so the window must be looked at where it began. Answers how to get back there. */
function bringIntoView({ view, visitor }: Round, target: DisplayObject): () => void {
  const starts = shown(windowOf(view)).flatMap((one) => (one instanceof Scroller ? [[one, one.scrollY] as const] : []));
  visitor.reach(target);
  const moved = starts.filter(([scroller, start]) => scroller.scrollY !== start);
  return () => moved.forEach(([scroller, start]) => (scroller.scrollY = start));
}
