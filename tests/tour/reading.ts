import { text } from '../../src/core/words.ts';
import type { DisplayObject } from '../../src/engine/display/DisplayObject.ts';
import { layoutQueue } from '../../src/engine/display/layoutQueue.ts';
import { Rect } from '../../src/engine/geometry.ts';
import { BitmapLabel } from '../../src/engine/kit/BitmapLabel.ts';
import { Box } from '../../src/engine/kit/Box.ts';
import { Image } from '../../src/engine/kit/Image.ts';
import { Label } from '../../src/engine/kit/Label.ts';
import { ProgressBar } from '../../src/engine/kit/ProgressBar.ts';
import { Scroller } from '../../src/engine/kit/Scroller.ts';
import { TextInput } from '../../src/engine/kit/TextInput.ts';
import { lumo } from '../../src/lumo.ts';
import { TO_FRAME } from '../../src/ui/pieces/frames.tsx';
import { RichLabel } from '../../src/ui/text/RichLabel.ts';
import type { Liberty } from './sample.ts';
import { lineage, shown } from '../support/play/looking.ts';
import { nameOf } from './sight.ts';

/** Something wrong with a part; a sample can allow it where it has a liberty. */
export interface Flaw {
  says: string;
  parts: DisplayObject[];
  liberty?: Liberty;
}

const SMALLEST = 16;
/** Only the names of companies and clans are words of so many letters: where not even small ones fit, they may break. */
const NAME = 16;
/** By so many pixels letters may touch an edge or each other: the fonts of devices differ by more. */
const SLACK = 2;
/** So many pixels above or below a line, another or a button still seems to touch it. */
const ROOM = 3;
/** A large amount with its unit, and what a tycoon may have in its place. */
const AMOUNT = /(?<![\w.,])\d[\d.,]*(?:[KMBT]\b|[万亿])/g;
const FORTUNE = 865_432_100;

const UNFILLED = /\bundefined\b|\bnull\b|NaN|Infinity|\[object \w+\]|##Not Exist##|%[sd](?![a-z])|\{\d\}/;
const MARKUP = /<\/?(?:font|color|size|clk|br|[biu])\b[^<>]*>|\[\/?img\]|&(?:lt|gt|amp);/;
const CHINESE = /[\p{Script=Han}，。：；！？（）]/u;

/** A name that tries everything. Its Cyrillic letters are found again wherever it is shown. */
export const SLY_NAME = 'Ж%sЯ<font color="#123456">Ю</font><color=123456>Ю</color>[img]Ю[/img]';
const SLY_COLOUR = 0x123456;

const quote = ({ text }: { text: string }): string => JSON.stringify(text.length > 40 ? `${text.slice(0, 40)}…` : text);
const tell = (label: Label | BitmapLabel): string => `${nameOf(label)} ${quote(label)}`;

/** Texts that should never reach a player. */
export function wording(root: DisplayObject, isEnglish: boolean): Flaw[] {
  return shown(root).flatMap((label): Flaw | Flaw[] => {
    if (label instanceof Image && String(label.source).includes('Ю')) {
      return { says: `${nameOf(label)}: a player's name was read as a picture; put it in with rich()`, parts: [label] };
    }
    if (!(label instanceof Label || label instanceof BitmapLabel)) return [];
    const flaw = (says: string, liberty?: Liberty): Flaw => ({
      says: `${tell(label)} ${says}`,
      parts: [label],
      liberty,
    });
    if (/[ЖЮ]/.test(label.text)) {
      if (label instanceof Label && label.runs.some(({ colour }) => colour === SLY_COLOUR)) {
        return flaw("reads a player's name as mark-up; put it in with rich()");
      }
      const isFilledIn = /Ж(?![%％]s|[%％]?(?:…|\.\.\.|$))/.test(label.text);
      return isFilledIn ? flaw('fills in the "%s" of a player\'s name; give all values to one text() or rich()') : [];
    }
    const unfilled = UNFILLED.exec(label.text);
    if (unfilled) return flaw(`shows "${unfilled[0]}": a value is missing`, 'wording');
    if (MARKUP.test(label.text)) return flaw('shows bare mark-up: it needs a rich label', 'wording');
    if (isEnglish && CHINESE.test(label.text))
      return flaw('is Chinese in the English game: give it a text key (in a rule: `named`)', 'wording');
    return [];
  });
}

/** One line of a label, where its letters are on the stage. */
interface Ink {
  label: Label;
  /** Its place in the order of painting. */
  order: number;
  whole: Rect;
  /** What masks and scrollers leave of it. */
  seen: Rect | null;
}

/** Where each text of a window stands: one that has moved a moment later is still on its way, or is meant to run. */
export function placesOfTexts(root: DisplayObject): Map<DisplayObject, string> {
  const labels = shown(root).filter((object) => object instanceof Label);
  return new Map(labels.map((label) => [label, JSON.stringify(label.globalMatrix)]));
}

/** Texts that are cut, too small, or on top of another. Only those are judged that stand where they stood `before`. */
export function misfits(root: DisplayObject, before: Map<DisplayObject, string>): Flaw[] {
  const now = placesOfTexts(root);
  const painted = shown(root).filter((object) => opacity(object) > 0.3);
  const flaws: Flaw[] = [];
  const inks: Ink[] = [];
  painted.forEach((label, order) => {
    if (!(label instanceof Label) || !label.text.trim() || before.get(label) !== now.get(label)) return;
    const flaw = (liberty: Liberty, says: string) =>
      flaws.push({ says: `${tell(label)} ${says}`, parts: [label], liberty });
    const { lines } = label['placedAt'](label.width, label.height);
    const pieces = lines.flatMap((line) => line.pieces).filter(({ text, box }) => !box && text.trim());
    const [origin, unit] = [label.localToGlobal(0, 0), label.localToGlobal(0, 1)];
    const size = Math.min(...pieces.map(({ style }) => style.size)) * Math.hypot(unit.x - origin.x, unit.y - origin.y);
    if (size > 0 && Math.round(size) < SMALLEST) {
      flaw('small', `is drawn at size ${Math.round(size)}, below ${SMALLEST}: give it more room or fewer words`);
    }
    const drawn = pieces.map(({ text }) => text).join('');
    if (drawn.endsWith('…') && letters(drawn) !== letters(label.text)) {
      flaw('cut', 'is cut short with "…": give it more room, or let it wrap');
    }
    const broken = lines.slice(1).some((line, n) => {
      const [end, start] = [lines[n].pieces.at(-1)?.text ?? '', line.pieces[0]?.text ?? ''];
      const joint = (/\w+$/.exec(end)?.[0] ?? ' ') + (/^\w+/.exec(start)?.[0] ?? ' ');
      return /^\w+$/.test(joint) && joint.length < NAME && label.text.includes(joint);
    });
    if (broken) flaw('cut', 'breaks in the middle of a word or a number: give it more width');
    // The box of a slanted line is much larger than its letters.
    if (lineage(label).some(({ rotation }) => rotation !== 0)) return;
    const frames = framesOf(label, root);
    // This notice stands beneath its window, and is no matter of room.
    const hasFailed = label.text === text('listFailed');
    for (const { x, y, width, height } of lines) {
      if (width === 0) continue;
      const whole = onStage(label, new Rect(x, y + height * 0.15, width, height * 0.7));
      const seen = frames.reduce<Rect | null>((left, { rect }) => left && common(left, rect), whole);
      inks.push({ label, order, whole, seen });
      const cutter = cutBy(whole, frames) ?? (seen && tooNarrowGround(label, whole, painted.slice(0, order)));
      if (cutter && hasFailed)
        flaw('cut', 'is right: the server refused what the window asked for (its error is logged)');
      else if (cutter) flaw('cut', `runs out of ${cutter.name}: give it a width, or more room`);
    }
  });
  // A button covers more than its letters do.
  const buttons = painted.flatMap((button, order): Ink | Ink[] => {
    if (!(button instanceof lumo.ComButton)) return [];
    const whole = button.globalBounds;
    return { label: button.ylb_text, order, whole, seen: partUnder(button, whole, root) };
  });
  inks.forEach((lower, n) => {
    for (const upper of [...inks.slice(n + 1), ...buttons]) {
      const shared = lower.seen && upper.seen && common(withRoom(lower.seen), upper.seen);
      if (!shared || shared.width <= SLACK) continue;
      if (upper.order <= lower.order || isShadow(lower, upper)) continue;
      if (painted.slice(lower.order + 1, upper.order).some((between) => hides(between, shared, root))) continue;
      const says = `${tell(upper.label)} lies on ${tell(lower.label)}, or touches it: put them in a Row or Column`;
      flaws.push({ says, parts: [upper.label, lower.label], liberty: 'overlap' });
    }
  });
  return flaws;
}

/** What no longer fits where each large amount is as long as a tycoon's. */
export function misfitsOfTycoon(root: DisplayObject, before: Map<DisplayObject, string>): Flaw[] {
  const now = placesOfTexts(root);
  const still = [...now.keys()].filter((label) => before.get(label) === now.get(label));
  const grown = still.flatMap((label) => {
    // A `RichLabel` takes its width from its words.
    if (!(label instanceof Label) || label instanceof RichLabel || label.text.search(AMOUNT) < 0) return [];
    const { runs } = label;
    // Before the login there may be neither amounts nor the words for them.
    const fortune = lumo.Utils.ConvertNumberCommon(FORTUNE);
    label.runs = runs.map((run) => ({ ...run, text: run.text.replace(AMOUNT, fortune) }));
    return () => (label.runs = runs);
  });
  if (grown.length === 0) return [];
  layoutQueue.flush();
  const places = placesOfTexts(root);
  const flaws = misfits(root, new Map(still.map((label) => [label, places.get(label)!])));
  for (const shrink of grown) shrink();
  layoutQueue.flush();
  return flaws;
}

interface Frame {
  name: string;
  rect: Rect;
  /** The directions in which the player can bring the rest into view. */
  slidesX?: boolean;
  slidesY?: boolean;
}

/** What a text must stay inside, the nearest first. */
function framesOf(label: DisplayObject, root: DisplayObject): Frame[] {
  const masks = lineage(label).flatMap((holder): Frame | Frame[] => {
    const { mask } = holder;
    if (!mask) return [];
    const rect = mask instanceof Rect ? onStage(holder, mask) : mask.globalBounds;
    const frame = {
      rect,
      get name() {
        return nameOf(holder);
      },
    };
    if (holder instanceof Scroller) {
      const slidesX = holder instanceof lumo.UIPage || (holder.horizontalPolicy !== 'off' && holder.maxScrollX > 0);
      return Object.assign(frame, { slidesX, slidesY: holder.verticalPolicy !== 'off' });
    }
    const slides = lineage(holder).some((at) => at instanceof TextInput);
    return Object.assign(frame, { slidesX: slides, slidesY: slides });
  });
  const { width, height } = label.stage!;
  const isPopup = root instanceof lumo.GPanel && root.hasBox && root._popType === lumo.UpManager.STYLE_UP;
  const popup = isPopup ? [{ name: 'its window', rect: onStage(root, new Rect(0, 0, root.width, root.height)) }] : [];
  // What stands at the head of a page may rise above it.
  const pages = lineage(label).flatMap((column): Frame | [] => {
    const edge = TO_FRAME[column.name];
    if (!edge) return [];
    const [wide, high] = [column.width + 2 * edge.aside, height + column.height + edge.below];
    return { name: 'its page', rect: onStage(column, new Rect(-edge.aside, -height, wide, high)) };
  });
  return [...masks, ...pages, ...popup, { name: 'the screen', rect: new Rect(0, 0, width, height) }];
}

function cutBy(ink: Rect, frames: Frame[]): Frame | undefined {
  let [slidesX, slidesY] = [false, false];
  return frames.find((frame) => {
    const { rect } = frame;
    slidesX ||= frame.slidesX ?? false;
    slidesY ||= frame.slidesY ?? false;
    const isOutX = ink.x < rect.x - SLACK || ink.right > rect.right + SLACK;
    const isOutY = ink.y < rect.y - SLACK || ink.bottom > rect.bottom + SLACK;
    return (isOutX && !slidesX) || (isOutY && !slidesY);
  });
}

/** The button, pill or card under the middle of a line, if the line sticks out at its side. */
function tooNarrowGround(label: Label, ink: Rect, below: DisplayObject[]): { name: string } | undefined {
  const holders = lineage(label);
  const ground = below.findLast((one) => {
    const stretches = one instanceof Box || (one instanceof Image && one.grid);
    if (!stretches || !holders.includes(one.parent!)) return false;
    const box = one.globalBounds;
    return box.contains(ink.x + ink.width / 2, ink.y) && box.contains(ink.x + ink.width / 2, ink.bottom);
  });
  // A bar's filling is as long as its value says.
  if (!ground || ground.mask || holders.some((one) => one instanceof ProgressBar || one instanceof lumo.YProgressBar))
    return undefined;
  const { x, right } = ground.globalBounds;
  return ink.x < x - SLACK || ink.right > right + SLACK ? { name: 'the ground it lies on' } : undefined;
}

/** The same words a few pixels aside are an outline or a shadow. */
function isShadow(lower: Ink, upper: Ink): boolean {
  const apart = Math.hypot(lower.whole.x - upper.whole.x, lower.whole.y - upper.whole.y);
  return lower.label.text === upper.label.text && apart <= 6;
}

/** Whether a picture lies over that place, as the ground of a menu lies over the list below it. */
function hides(object: DisplayObject, place: Rect, root: DisplayObject): boolean {
  if (!(object instanceof Box || (object instanceof Image && object.source)) || opacity(object) < 0.5) return false;
  const covered = partUnder(object, place, root);
  return covered !== null && covered.width >= place.width - SLACK && covered.height >= place.height - SLACK;
}

const withRoom = ({ x, y, width, height }: Rect): Rect => new Rect(x, y - ROOM, width, height + 2 * ROOM);

/** What of that place the object takes, as far as masks and scrollers leave it. */
export function partUnder(object: DisplayObject, place: Rect, root: DisplayObject): Rect | null {
  const rects = [object.globalBounds, ...framesOf(object, root).map(({ rect }) => rect)];
  return rects.reduce<Rect | null>((left, rect) => left && common(left, rect), place);
}

const letters = (text: string): string => text.replace(/\s/g, '');

export const opacity = (object: DisplayObject): number => lineage(object).reduce((all, { alpha }) => all * alpha, 1);

function onStage(object: DisplayObject, rect: Rect): Rect {
  const [a, b] = [object.localToGlobal(rect.x, rect.y), object.localToGlobal(rect.right, rect.bottom)];
  return new Rect(Math.min(a.x, b.x), Math.min(a.y, b.y), Math.abs(b.x - a.x), Math.abs(b.y - a.y));
}

export function common(a: Rect, b: Rect): Rect | null {
  const [x, y] = [Math.max(a.x, b.x), Math.max(a.y, b.y)];
  const [right, bottom] = [Math.min(a.right, b.right), Math.min(a.bottom, b.bottom)];
  return right > x && bottom > y ? new Rect(x, y, right - x, bottom - y) : null;
}
