import type { DisplayObject } from '../../src/engine/display/DisplayObject.ts';
import { TextInput } from '../../src/engine/kit/TextInput.ts';
import { lumo } from '../../src/lumo.ts';
import { shown } from '../support/play/looking.ts';
import { makeGood } from './makeGood.ts';
import { type Control, controlsOf, findControl, takersOfMiddles } from './controls.ts';
import type { Round } from './Round.ts';
import { Rounds } from './Rounds.ts';
import { type Books, type NamedSample, Stuck } from './sample.ts';
import { isShown, nameOf } from './sight.ts';
import { tapUnheard } from './unheard.ts';

/** What can become of a request. A request is given up after ten seconds of silence. */
const MISHAPS = [
  { says: 'refused', befall: 'refuse', seconds: 0 },
  { says: 'unanswered', befall: 'lose', seconds: 11 },
] as const;
/** Of a tap that sets off a flood of requests, as the login does, only the first meet a mishap. */
const MOST_REQUESTS = 3;
type Mishap = (typeof MISHAPS)[number];

/**
 * Plays a sample through all that a screen owes, and answers what is wrong, a line for each fault. Both languages are
 * read and tapped. What does not depend on the language is done once: sly names in Chinese, mishaps in English. With a
 * server of other manners, there are no mishaps.
 */
export async function tour(sample: NamedSample, language: 'Cn' | 'En', books: Books, manners = ''): Promise<string[]> {
  const rounds = new Rounds({ sample, language, books, manners });
  const isEnglish = language === 'En';
  const { controls, opening } = await readScreen(rounds);
  if (controls) {
    const requests = await tapAll(rounds, controls, !isEnglish);
    const mishaps = isEnglish && !manners ? MISHAPS : [];
    for (const mishap of mishaps) {
      for (const [control, sent] of requests) {
        for (const request of sent) await tapInVain(rounds, control, request, mishap, request === sent[0]);
      }
    }
    if (opening) for (const mishap of mishaps) await openInVain(rounds, opening, mishap);
    for (const [control, sent] of mishaps.length ? requests : []) {
      for (const request of sent) await tapUnheard(rounds, control, request);
    }
  }
  return await rounds.end();
}

/** Answers the screen's controls, and the last request of its opening. */
async function readScreen(rounds: Rounds): Promise<{ controls?: Control[]; opening?: string }> {
  const found = await rounds.play({}, async (round) => {
    const seen = { controls: controlsOf(round.view), opening: round.game.requests.at(-1) };
    for (const taker of takersOfMiddles(round.view)) {
      round.tell(`${nameOf(taker)} takes the taps into the middle of its row: put it at the row's top or end`);
    }
    await round.readAll();
    if (round.view instanceof lumo.EffectBase) {
      await round.readOnTallPhone();
      // What was still flying in has its place by now.
      await round.visitor.wait(1500);
      if (isShown(round.view)) await round.readAll();
      await round.readOnTallPhone();
      // The longer words are English.
    } else if (round.setting.language === 'En') round.tryOnTallPhone();
    return seen;
  });
  return found ?? {};
}

/** Each control meets the screen as the sample left it; a round goes on for as long as taps leave it so. */
async function tapAll(rounds: Rounds, controls: Control[], isSly: boolean): Promise<Map<Control, string[]>> {
  const requests = new Map<Control, string[]>();
  if (!isSly && controls.length === 0) return requests;
  let left: Control[] | undefined = controls;
  do {
    const untapped: Control[] = left;
    left = await rounds.play({ isSly, when: isSly ? "with a rival's sly name" : '' }, async (round) => {
      round.readWords();
      const [window, untouched, waiting] = [round.uppermost(), round.looks(), [...untapped]];
      for (let control; (control = waiting.shift());) {
        const target = findControl(round.view, control);
        if (!target || round.allows('untapped', target)) continue;
        round.when = `after a tap on ${control.name}`;
        const sent = await round.press(target);
        if (sent?.length) requests.set(control, sent.slice(0, MOST_REQUESTS));
        if (sent?.length || !round.view.stage) break;
        if (round.uppermost() !== window && (round.setting.sample.stays || !(await round.leave(window)))) break;
        if (round.hasLoggedOut || round.looks() !== untouched) break;
      }
      return waiting;
    });
  } while (left?.length);
  return requests;
}

async function openInVain(rounds: Rounds, request: string, { says, befall, seconds }: Mishap): Promise<void> {
  await rounds.play({ when: `opened with ${request} ${says}`, opensItself: true }, async (round) => {
    round.spoil(request, befall);
    // The screen need not come, nor its parts be there for the sample's next step.
    await round.open().catch((error) => (error instanceof Stuck ? undefined : Promise.reject(error)));
    if (seconds) await round.game.skip({ seconds });
    round.readWords();
    await makeGood(round, request, befall === 'refuse');
  });
}

async function tapInVain(
  rounds: Rounds,
  control: Control,
  request: string,
  mishap: Mishap,
  isFirst: boolean,
): Promise<void> {
  const fail = async (round: Round): Promise<DisplayObject | undefined> => {
    const target = findControl(round.view, control);
    round.spoil(request, mishap.befall);
    if (!target || !(await round.press(target))?.includes(request)) return undefined;
    if (mishap.seconds) await round.game.skip({ seconds: mishap.seconds });
    round.readWords();
    return target;
  };
  const when = `after a tap on ${control.name} with ${request} ${mishap.says}`;
  await rounds.play({ when }, async (round) => {
    const [window, typed] = [round.uppermost(), typedIn(round.view)];
    const target = await fail(round);
    round.isMoot = !target;
    if (!target || !isFirst || !round.view.stage || round.allows('once', target)) return;
    if (!(await round.leave(window)) || !isShown(target)) return;
    if (typed.trim() && !typedIn(round.view).trim())
      return round.tell(`what was typed is gone: empty the field in "done", not at the tap (or allow "once")`);
    // A chosen tab is not chosen again, and an emptied field has nothing to send.
    if (('selected' in target && target.selected) || typedIn(round.view) !== typed) return;
    // It fails once more, for an answer would put right whatever the first failure has left behind.
    if (await fail(round)) return;
    round.tell(`${control.name} stays locked and does not ask again: let the request undo it (or allow "once")`);
  });
}

const typedIn = (view: DisplayObject): string =>
  shown(view)
    .flatMap((one) => (one instanceof TextInput ? one.text : []))
    .join('\n');
