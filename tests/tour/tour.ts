import type { RequestName } from '../../practice/rule.ts';
import type { DisplayObject } from '../../src/engine/display/DisplayObject.ts';
import { Component } from '../../src/engine/kit/Component.ts';
import { TextInput } from '../../src/engine/kit/TextInput.ts';
import { lumo } from '../../src/lumo.ts';
import { read, shown } from '../support/play/looking.ts';
import { type Control, controlsOf, findControl } from './controls.ts';
import { Round, type Setting } from './Round.ts';
import type { Books, NamedSample } from './sample.ts';
import { isShown } from './sight.ts';
import { Stuck } from './Visitor.ts';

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
 * read and tapped. What does not depend on the language is done once: sly names in Chinese, mishaps in English.
 */
export async function tour(sample: NamedSample, language: 'Cn' | 'En', books: Books): Promise<string[]> {
  const faults = new Map<string, string>();
  const tell = (fault: string, when: string): void => {
    // One label with ever new words is one fault.
    const kind = fault.replace(/^(\S+) ".*?"/, '$1');
    if (!faults.has(kind)) faults.set(kind, when ? `${when}: ${fault}` : fault);
  };
  await new Tour({ sample, language, books, tell }).run();
  return [...faults.values()];
}

class Tour {
  constructor(private readonly setting: Setting) {}

  async run(): Promise<void> {
    let controls: Control[] | undefined;
    let opening: string | undefined;
    await this.round('', false, async (round) => {
      await round.open();
      opening = round.game.requests.at(-1);
      const found = controlsOf(round.view);
      await round.readAll();
      controls = found;
    });
    if (!controls) return;

    const isEnglish = this.setting.language === 'En';
    const requests = await this.tapAll(controls, !isEnglish);
    if (!isEnglish) return;
    for (const mishap of MISHAPS) {
      if (opening) await this.openInVain(opening, mishap);
      for (const [control, sent] of requests) {
        for (const request of sent) await this.tapInVain(control, request, mishap, request === sent[0]);
      }
    }
  }

  /** Each control meets the screen as the sample left it; a game goes on for as long as taps leave it so. */
  private async tapAll(controls: Control[], isSly: boolean): Promise<Map<Control, string[]>> {
    const requests = new Map<Control, string[]>();
    const waiting = [...controls];
    if (!isSly && waiting.length === 0) return requests;
    let isOpened;
    do {
      isOpened = await this.round(isSly ? "with a rival's sly name" : '', isSly, async (round) => {
        await round.open();
        round.readWords();
        const window = round.uppermost();
        const untouched = looks(round.view);
        for (let control; (control = waiting.shift());) {
          const target = findControl(round.view, control);
          if (!target || round.allows('untapped', target)) continue;
          round.when = `after a tap on ${control.name}`;
          const sent = await round.press(target);
          if (sent?.length) requests.set(control, sent.slice(0, MOST_REQUESTS));
          if (sent?.length || !round.view.stage) return;
          if (round.uppermost() !== window && (this.setting.sample.stays || !(await round.leave(window)))) return;
          if (round.hasLoggedOut || looks(round.view) !== untouched) return;
        }
      });
    } while (isOpened && waiting.length > 0);
    return requests;
  }

  private async openInVain(request: string, { says, befall, seconds }: Mishap): Promise<void> {
    await this.round(`opened with ${request} ${says}`, false, async (round) => {
      round.game[befall](request as RequestName);
      // The screen need not come, nor its parts be there for the sample's next step.
      await round.open().catch((error) => (error instanceof Stuck ? undefined : Promise.reject(error)));
      if (seconds) await round.game.skip({ seconds });
      round.readWords();
    });
  }

  private async tapInVain(control: Control, request: string, mishap: Mishap, isFirst: boolean): Promise<void> {
    const when = `after a tap on ${control.name} with ${request} ${mishap.says}`;
    const fail = async (round: Round): Promise<DisplayObject | undefined> => {
      const target = findControl(round.view, control);
      round.game[mishap.befall](request as RequestName);
      if (!target || !(await round.press(target))?.includes(request)) return undefined;
      if (mishap.seconds) await round.game.skip({ seconds: mishap.seconds });
      round.readWords();
      return target;
    };
    await this.round(when, false, async (round) => {
      await round.open();
      const [window, typed] = [round.uppermost(), typedIn(round.view)];
      const target = await fail(round);
      if (!target || !isFirst || !round.view.stage || round.allows('once', target)) return;
      if (!(await round.leave(window)) || !isShown(target)) return;
      // A chosen tab is not chosen again, and an emptied field has nothing to send.
      if (('selected' in target && target.selected) || typedIn(round.view) !== typed) return;
      // It fails once more, for an answer would put right whatever the first failure has left behind.
      if (await fail(round)) return;
      round.tell(`${control.name} stays locked and does not ask again: let the request undo it (or allow "once")`);
    });
  }

  /** False when the sample could not be followed. */
  private async round(when: string, isSly: boolean, act: (round: Round) => Promise<void>): Promise<boolean> {
    const round = await Round.begin(this.setting, isSly);
    try {
      round.when = when;
      await act(round);
      await round.audit();
      return true;
    } catch (error) {
      const why = error instanceof Stuck ? error.message : (error as Error).stack?.split('\n', 3).join('');
      round.tell(`the sample does not get to its screen: ${why}`);
      return false;
    } finally {
      await round.end();
    }
  }
}

/** All that tells one state of a view from another. */
function looks(view: DisplayObject): string {
  const states = shown(view).map((one) => (one instanceof Component ? one.currentState : ''));
  return JSON.stringify([isShown(view), read(view), states, lumo.UpManager.panelSize]);
}

const typedIn = (view: DisplayObject): string =>
  shown(view)
    .flatMap((one) => (one instanceof TextInput ? one.text : []))
    .join('\n');
