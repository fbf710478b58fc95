import { type RequestName, requestId } from '../../practice/rule.ts';
import { text } from '../../src/core/words.ts';
import { DisplayObject } from '../../src/engine/display/DisplayObject.ts';
import { taps } from '../../src/engine/display/TouchInput.ts';
import { TabBar } from '../../src/engine/kit/TabBar.ts';
import { lumo } from '../../src/lumo.ts';
import { onlyAsks } from '../../src/net/protocols.ts';
import { lineage, shown, textOf } from '../support/play/looking.ts';
import { differences, type Sight, sightsOf } from './day.ts';
import type { Round } from './Round.ts';
import { isShown, windowOf } from './sight.ts';

/**
 * A question of the opening has failed. The window may neither be silent about that nor take it for an answer: it offers to
 * ask again, and a tap on that brings the answer, or it shows what it shows when the sample is played again. What differs
 * each time is chance. Whose search is refused has his answer, and sees what he saw.
 */
export async function makeGood(round: Round, request: string, isRefused: boolean): Promise<void> {
  const { visitor, setting } = round;
  const view = visitor.find(setting.sample.view);
  if (!view || view instanceof lumo.EffectBase || setting.sample.stays || !onlyAsks(requestId(request as RequestName)))
    return;
  const findOffer = () => shown(windowOf(view)).find((one) => textOf(one) === text('listFailed'));
  // What stood behind it in the queue is answered only now.
  await visitor.wait(350);
  const offer = findOffer();
  if (offer?.parent) {
    await visitor.tap(offer.parent);
    const left = view.stage && findOffer();
    if (left && !round.allows('aged', left)) round.tell('a tap on its offer to ask again brings nothing');
    return;
  }
  if (isRefused && isTappedIn(view)) return;
  const old = sightsOf(round);
  const fresh = await playAgain(round);
  const lacks = old && fresh ? differences(old, fresh) : [];
  if (!lacks.length) return;
  const other = await playAgain(round);
  const byChance = other ? differences(fresh!, other).map(partIn) : [];
  const lack = lacks.find((one) => !byChance.includes(partIn(one)));
  if (lack) round.tell(`${lack}: say that it did not load, and offer to ask again`);
}

/** The sample's last tap was on something that still shows there. A tab has turned the page. */
function isTappedIn(view: DisplayObject): boolean {
  const line = taps.on instanceof DisplayObject && isShown(taps.on) ? lineage(taps.on) : [];
  return line.includes(view) && !line.some((one) => one instanceof TabBar);
}

const partIn = (difference: string): string => difference.split(' shows ', 1)[0];

async function playAgain(round: Round): Promise<Sight[] | undefined> {
  if (!(await round.leave())) return undefined;
  return await round.visitor.show(round.setting.sample).then(
    () => sightsOf(round),
    () => undefined,
  );
}
