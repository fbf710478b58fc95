import type { DisplayObject } from '../../src/engine/display/DisplayObject.ts';
import { Component } from '../../src/engine/kit/Component.ts';
import { Image } from '../../src/engine/kit/Image.ts';
import { Label } from '../../src/engine/kit/Label.ts';
import { TextInput } from '../../src/engine/kit/TextInput.ts';
import { lumo } from '../../src/lumo.ts';
import { shown, textOf } from '../support/play/looking.ts';
import { isControl } from './controls.ts';
import { Round } from './Round.ts';
import type { Books, NamedSample } from './sample.ts';
import { nameOf, windowOf } from './sight.ts';

const MINUTE = 60_000;
/** The hidden page is woken this often: more seldom than by a browser, which finds the same and takes half the time. */
const NAP = 30 * MINUTE;
/** Seconds by which two clocks on the screen may differ, for one was read after the other. */
const GRACE = 90;
const CLOCK = /\d+(?::\d\d)+|(?:\d+\s(?:d|h|min|m|s)\b ?)+/g;

/** Something to see, and the part of the screen that shows it. */
export interface Sight {
  name: string;
  says: string;
}

/**
 * Leaves a screen open for a day and a half, and answers in what it differs then from the same screen opened afresh;
 * and then, in what it has not followed purse and bag.
 * What has closed meanwhile, or cannot be opened again, is let alone.
 */
export async function day(sample: NamedSample, books: Books): Promise<string[]> {
  const round = await Round.begin({ sample, language: 'En', books, manners: '' }, false);
  try {
    await round.open();
    await passDay(round);
    const old = sightsOf(round);
    await round.audit();
    const fresh = await openAnew(round);
    if (old && fresh) for (const one of differences(old, fresh)) round.tell(one);
    if (fresh) for (const one of await trade(round)) round.tell(`with new money and goods, ${one}`);
  } catch (error) {
    round.tell(`the sample does not get to its screen: ${(error as Error).message}`);
  }
  await round.end();
  return [...new Set(round.faults.map(({ fault }) => `after a day, ${fault}`))];
}

/** Ends right after the second midnight: by then the screens have had their news, and the markets none since. */
async function passDay(round: Round): Promise<void> {
  const { time } = round.game;
  time.skip(new Date(time.date()).setHours(48, -2, 0, 0) - time.date(), NAP);
  time.skip(4 * MINUTE);
  // The purse counts what midnight has taken.
  await round.wait(1500);
}

async function openAnew(round: Round): Promise<Sight[] | undefined> {
  const isThere = await round.open().then(
    () => true,
    () => false,
  );
  if (!isThere) return undefined;
  // What was chosen and unfolded in a page has been put back at midnight.
  lumo.UpManager.CurrentPanel?.beginDay();
  await round.wait(700);
  return sightsOf(round);
}

/** Money goes and goods come while the screen is open, and it has to follow by itself. */
async function trade(round: Round): Promise<string[]> {
  await round.game.push('GResMoneyInfo', { gold: 3, silver: 4, cash: 5 });
  await round.game.push('GResAddItems', { list: lumo.BagData.liveStacks().map((stack) => ({ ...stack })) });
  await round.wait(1200);
  const old = sightsOf(round);
  lumo.UpManager.refreshCurrentPanel();
  await round.wait(500);
  const fresh = sightsOf(round);
  return old && fresh ? differences(old, fresh) : [];
}

/** What the sample's window shows now; nothing once it has closed. */
export function sightsOf(round: Round): Sight[] | undefined {
  const view = round.visitor.find(round.setting.sample.view);
  if (!view) return undefined;
  return sightsIn(windowOf(view), (part) => round.allows('aged', part));
}

/** The words in their colours, the pictures with their dots, and the looks of all that can be tapped. */
export function sightsIn(window: DisplayObject, isSpared = (_part: DisplayObject): boolean => false): Sight[] {
  return shown(window).flatMap((part) => {
    if (part.parent instanceof TextInput || isSpared(part)) return [];
    const says = [textOf(part) && `"${textOf(part)}"${coloursOf(part)}`];
    if (part instanceof Image && typeof part.source === 'string') says.push(part.source);
    if (isControl(part)) {
      const isOff = part instanceof lumo.ComButton && part.gray;
      says.push(`a control${isOff ? ' in grey' : ''} ${part instanceof Component ? part.currentState : ''}`.trim());
    }
    return says.filter(Boolean).map((one) => ({ name: nameOf(part), says: one }));
  });
}

/** A price is red for whoever cannot pay it. */
function coloursOf(part: DisplayObject): string {
  if (!(part instanceof Label)) return '';
  const colours = part.runs.map(({ colour = part.textColor }) => `#${colour.toString(16)}`);
  return ` in ${[...new Set(colours)].join(', ')}`;
}

export function differences(old: Sight[], fresh: Sight[]): string[] {
  const news = [...fresh];
  const gone = old.filter((one) => {
    const at = news.findIndex((other) => other.name === one.name && isSame(other.says, one.says));
    if (at >= 0) news.splice(at, 1);
    return at < 0;
  });
  const names = new Set([...gone, ...news].map(({ name }) => name));
  return [...names].map((name) => {
    const tell = (all: Sight[]): string => all.find((one) => one.name === name)?.says ?? 'nothing';
    const hint = gone.some((one) => one.name === name) ? '' : ' (what it makes itself belongs in `arrange`)';
    return `${name} shows ${tell(gone)}, and ${tell(news)} when the sample is played again${hint}`;
  });
}

/** Two clocks that were read within some seconds say the same. */
function isSame(one: string, other: string): boolean {
  if (one === other) return true;
  const [times, others] = [one, other].map((text) => text.match(CLOCK)?.map(secondsOf) ?? []);
  if (!times.length || one.replace(CLOCK, '') !== other.replace(CLOCK, '')) return false;
  return times.every((time, n) => Math.abs(time - others[n]) <= GRACE);
}

const UNITS: Record<string, number> = { d: 86400, h: 3600, min: 60, m: 60, s: 1 };

function secondsOf(clock: string): number {
  if (clock.includes(':')) return clock.split(':').reduce((sum, part) => sum * 60 + Number(part), 0);
  return [...clock.matchAll(/(\d+)\s(\w+)/g)].reduce((sum, [, count, unit]) => sum + Number(count) * UNITS[unit], 0);
}
