import { lumo } from '../lumo.ts';
import { Language } from './Language.ts';
import { numbers, type Numeric } from './utils/numbers.ts';
import { richText } from './utils/richText.ts';

// ── Texts ──────────────────────────────────────────────────────────────────────────────────────────────────────────

export type TextKey = number | string;
export type TextValue = number | string;

/** Mark-up that we wrote ourselves, and that `rich` therefore lets through. */
class Markup {
  readonly #source: string;

  constructor(source: string) {
    this.#source = source;
  }

  toString(): string {
    return this.#source;
  }
}

export type { Markup };
export type RichValue = TextValue | Markup;

/** The text of this key, each "%s" or "%d" filled with the next value. A placeholder inside a value stays as it is. */
export function text(key: TextKey, ...values: TextValue[]): string {
  let next = 0;
  return Language.getLanguage(key)
    .replaceAll('%%', '%')
    .replace(/%[sd]/g, (placeholder) => (next < values.length ? String(values[next++]) : placeholder));
}

/**
 * What is known of somebody, in one line: `` known`${nick} Lv ${level}` ``. A name that the server has left out leaves
 * neither a "null" nor a gap, and line breaks in one become spaces.
 */
export const known = (words: TemplateStringsArray, ...values: (TextValue | null | undefined)[]): string =>
  String.raw({ raw: words }, ...values.map((value) => value ?? ''))
    .replace(/[\r\n]+/g, ' ')
    .trim();

/** An amount as players read it: "8,650万", "86.5M". */
export const figure = (amount: Numeric): string => numbers.ConvertNumberCommon(amount);

/** A thing's name after other words: "Small corner shop". */
export function inPhrase(key: TextKey): string {
  const name = text(key);
  return Language.isEnglish() ? name.replace(/^[A-Z](?=[a-z])/, (first) => first.toLowerCase()) : name;
}

/** Like `text`, for whatever reads mark-up (rich labels, dialogs, toasts): values are shown as they were written. */
export function rich(key: TextKey, ...values: RichValue[]): string {
  return text(key, ...values.map(escaped));
}

/** Whether a text wants a value more than the first, which a publisher may write either way. */
export const hasTwoPlaces = (key: TextKey): boolean => /%[sd]/.test(text(key, ''));

/**
 * Marks a value of `rich` as our own mark-up: `markup(Utils.getRichGold())`. As the tag of a template it vouches only
 * for what stands in the template itself, and escapes the values.
 */
export function markup(ours: string): Markup;
export function markup(ours: TemplateStringsArray, ...values: RichValue[]): Markup;
export function markup(ours: string | TemplateStringsArray, ...values: RichValue[]): Markup {
  return new Markup(typeof ours === 'string' ? ours : String.raw({ raw: ours }, ...values.map(escaped)));
}

/** A value for `rich`, in a colour of its own. */
export const inColour = (value: RichValue, colour: number): Markup =>
  markup`<color=${colour.toString(16).padStart(6, '0')}>${value}</color>`;

function escaped(value: RichValue): string {
  return value instanceof Markup ? String(value) : richText.escapeRich(value);
}

// ── Notifications ──────────────────────────────────────────────────────────────────────────────────────────────────

declare const carries: unique symbol;

/** A notification's name, which is a plain text at run time, with the type of what goes with it. */
export type Note<Body = void> = string & { readonly [carries]: (body: Body) => Body };

/** `static readonly CAR_OPEN = note<{ tab: number }>('car_open')`; without a type it has no body. */
export function note<Body = void>(name: string): Note<Body> {
  return name as Note<Body>;
}

/** Sends a notification, unless the company's level has not opened it yet. */
export function notify<Body>(
  name: Note<Body>,
  ...[body]: undefined extends Body ? [body?: NoInfer<Body>] : [body: NoInfer<Body>]
): void {
  lumo.ApplicationFacade.sendNotification(name, body);
}
