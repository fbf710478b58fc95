/*
 * Builds the practice desk as one HTML string from a snapshot of the world that the caller passes
 * in, and changes nothing itself. Icons are read from an installed package on the first call and
 * shared by later ones. Small helpers inside the page function turn text, icons and dates into
 * markup, and the seat cards and season tiles are put together from them. Choices go back as form
 * posts, while the play buttons leave theirs to the browser script.
 */
import { readFile } from 'node:fs/promises';
import { createRequire } from 'node:module';
import type { Season } from '../kit/calendar.ts';
import { type Language, textIn, translated } from '../kit/texts.ts';
import type { Account } from '../world.ts';

/**
 * The order here is the order of the cards, and the posted value of "afresh" is checked against
 * this same list.
 */
export const SEATS = ['new', 'complete', 'tycoon'] as const;
export type Seat = (typeof SEATS)[number];
const STEPS = ['minutes', 'hour', 'midnight', 'day', 'week'] as const;
export type Step = (typeof STEPS)[number];

interface DeskState {
  accountOf(seat: Seat): Account;
  now: number;
  choice: Season | 'turning';
  season: Season;
}

const SEAT_ICONS: Record<Seat, string> = { new: 'seedling', complete: 'department-store', tycoon: 'cityscape' };
/**
 * Key order is the order of the tiles. The Record type makes a season without an icon a compile
 * error.
 */
const SEASON_ICONS: Record<Season | 'turning', string> = {
  turning: 'spiral-calendar',
  sales: 'shopping-bags',
  winter: 'snowman',
  fairs: 'red-paper-lantern',
  games: 'game-die',
  opening: 'party-popper',
  pioneers: 'compass',
  quiet: 'teacup-without-handle',
};

/**
 * Holds the promise, not its result, so requests that come while the file is still being read
 * share that one read.
 */
let iconSet: Promise<Record<string, { body: string }>> | undefined;

/** The flat drawings of the set that the game's own things come from: thirty times smaller, so the desk is there at once. */
async function readIcons() {
  const file = createRequire(import.meta.url).resolve('@iconify-json/fluent-emoji-flat/icons.json');
  return (JSON.parse(await readFile(file, 'utf8')) as { icons: Record<string, { body: string }> }).icons;
}

/**
 * Numeric references suit both text and quoted attributes: & becomes &#38; and a double quote
 * becomes &#34;.
 */
const escaped = (text: string): string => text.replace(/[&<>"']/g, (mark) => `&#${mark.charCodeAt(0)};`);

export async function deskPage(language: Language, { accountOf, now, choice, season }: DeskState): Promise<string> {
  const icons = await (iconSet ??= readIcons());
  const locale = language === 'En' ? 'en' : 'zh-Hans';
  // Escapes after the values are filled in, so pass them raw; a value escaped beforehand would
  // show its references as text.
  const say = (key: string, ...values: (string | number)[]): string =>
    escaped(textIn(language, `desk.${key}`, ...values));
  const icon = (name: string): string => `<svg viewBox="0 0 32 32" aria-hidden="true">${icons[name].body}</svg>`;
  const date = (options: Intl.DateTimeFormatOptions): string => new Date(now).toLocaleString(locale, options);

  const seatCard = (seat: Seat): string => {
    const { name, role } = accountOf(seat);
    // Compact form follows the locale: 1,234,567 reads 1.2M in English and 123.5万 in Chinese.
    const cash = role.cash.toLocaleString(locale, { notation: 'compact', maximumFractionDigits: 1 });
    const state = role.rid
      ? `<b>${escaped(translated(role.nick, language))}</b> ${say('standing', role.company_level, cash)}`
      : `<b>${say('unfounded')}</b> ${say('unfoundedHint')}`;
    // The play button has type "button" and so never submits the form; the script reads its
    // data-account. The other one submits its own name and value.
    return `<article class="${seat}">
      <div class="picture">${icon(SEAT_ICONS[seat])}</div>
      <h3>${say(seat)}</h3>
      <p>${say(`${seat}Hint`)}</p>
      <p class="state">${state}</p>
      <button type="button" class="${seat === 'complete' ? 'main' : ''}" data-account="${escaped(name)}">${say('play')}</button>
      <button class="quiet" name="afresh" value="${seat}">${say('afresh')}</button>
    </article>`;
  };
  // Compares with the choice, not the season in force, so "turning" stays pressed whichever season
  // it has reached.
  const seasonTile = ([name, picture]: [string, string]): string =>
    `<button class="tile" name="season" value="${name}" aria-pressed="${name === choice}">
      ${icon(picture)}<b>${say(name)}</b><span>${say(`${name}Hint`)}</span>
    </button>`;

  return `<!doctype html>
<html lang="${locale}">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>Lumo · ${say('title')}</title>
<link rel="icon" href="data:,">
<link rel="stylesheet" href="/desk/desk.css">
<script type="module" src="/desk/desk.js"></script>
<header>
  <h1>Lumo <span>${say('title')}</span></h1>
  <a href="/desk?language=${language === 'En' ? 'Cn' : 'En'}">${say('otherLanguage')}</a>
  <a href="/">${say('toGame')}</a>
</header>
<form method="post" action="/desk?language=${language}">
  <section>
    <h2>${say('who')}<button type="button" class="quiet" id="own" hidden>${say('own')}</button></h2>
    <div class="seats">${SEATS.map(seatCard).join('')}</div>
  </section>
  <section>
    <h2>${say('clock')}<small>${say('clockHint')}</small></h2>
    <div class="clock">
      ${icon('mantelpiece-clock')}
      <time><b>${date({ timeStyle: 'short', hourCycle: 'h23' })}</b>${date({ dateStyle: 'full' })}</time>
      <div>${STEPS.map((step) => `<button name="clock" value="${step}">${say(step)}</button>`).join('')}</div>
    </div>
  </section>
  <section>
    <h2>${say('season')}<small>${say('seasonHint', textIn(language, `desk.${season}`))}</small></h2>
    <div class="seasons">${Object.entries(SEASON_ICONS).map(seasonTile).join('')}</div>
  </section>
</form>
</html>`;
}
