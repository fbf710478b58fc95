/*
 * Registers the pictures for notices, their scenes, the settings and the help. Small helpers fix
 * the size and options of a kind of scene, so that the table states just what differs. Where a
 * known person is spread into a look, the fields written after the spread win, and an explicit
 * undefined takes away what that person would hold or do. Icons and questions are lists from which
 * the picture names are built.
 */
import {
  ages,
  agreement,
  asker,
  ASKER_HEIGHT,
  ASKER_WIDTH,
  cities,
  demolition,
  DUEL_HEIGHT,
  DUEL_WIDTH,
  duels,
  headlines,
  HEIGHT,
  languages,
  liftOff,
  safeKeeping,
  talk,
  TALK_HEIGHT,
  TALK_WIDTH,
  WIDTH,
  openSea,
  SEA_HEIGHT,
  SEA_WIDTH,
  WORLD_WIDTH,
} from '../scenery/noticeScenes.ts';
import { founders } from '../people/cast.ts';
import { guests } from '../people/workforce.ts';
import { icon } from '../paint/icon.ts';
import { path, rect } from '../paint/svg.ts';
import { iconPicture, plaque } from '../paint/widgets.ts';
import { picture, pictures } from '../recipe.ts';

/**
 * The tuples are plaque's own arguments, spread into the call further down, so the compiler checks
 * them against its signature. The key becomes part of the name: Music gives FSetting_Music_png.
 */
const icons: Record<string, Parameters<typeof plaque>> = {
  Music: ['musical-notes', 'rose'],
  Sound: ['speaker-high-volume', 'green'],
  Friends: ['bell', 'indigo'],
  Head: ['framed-picture', 'lime'],
  Push: ['incoming-envelope', 'orange'],
  Language: ['globe-with-meridians', 'gold'],
};

/** Beside what is to be read before one plays. */
export const notices = pictures('FNotice', {
  // A cutting from a newspaper: two rules above, and its foot cut with shears.
  FNotice_Cutting_png: picture(
    96,
    72,
    () =>
      path('M3 7H96V66L72 71L48 67L24 72L3 68Z', '#12283e', { 'fill-opacity': 0.22 }) +
      path('M0 0H94V62L70 67L46 63L22 68L0 64Z', '#fbf6e8') +
      rect(12, 9, 70, 4, '#33313a') +
      rect(12, 15, 70, 1.5, '#33313a'),
    { grid: [14, 20, 66, 26] },
  ),
});

/**
 * For scenes that take no arguments and fill the common notice size; those of another size call
 * picture directly.
 */
const scene = (draw: () => string) => picture(WIDTH, HEIGHT, draw, { alone: true });

/**
 * Takes whatever talk takes, so a change to its parameters shows up as a type error in the table.
 * The second argument may be followed by a changed person or directly by the names of things.
 */
const talkWith = (...look: Parameters<typeof talk>) =>
  picture(TALK_WIDTH, TALK_HEIGHT, () => talk(...look), { alone: true });

/**
 * The thing is a square of 112 at a fixed place in the asker's scene, so another icon can be named
 * without moving anything.
 */
const askFor = (thing: string) =>
  picture(ASKER_WIDTH, ASKER_HEIGHT, () => asker(icon(thing, 342, 27, 112)), { alone: true });

/** Each is fetched with its own window. */
export const noticeScenes = pictures(
  'FNoticeScene',
  {
    FNoticeScene_Age_png: scene(ages),
    FNoticeScene_Version_png: scene(liftOff),
    FNoticeScene_News_png: scene(headlines),
    FNoticeScene_Privacy_png: scene(safeKeeping),
    FNoticeScene_Agreement_png: scene(agreement),
    FNoticeScene_Language_png: scene(languages),
    FNoticeScene_Demolition_png: scene(demolition),
    FNoticeScene_Duels_png: picture(DUEL_WIDTH, DUEL_HEIGHT, duels, { alone: true }),
    FNoticeScene_Settings_png: talkWith(
      'Player',
      ['#2a4fc0', '#8a5fe8', '#ffb8d0'],
      { ...guests[10116], mood: 'beams', holds: undefined, gesture: 'triumphs' },
      'musical-notes',
      'musical-note',
    ),
    FNoticeScene_Deal_png: talkWith(
      'Banker',
      ['#1d6a5c', '#4cc39a', '#ffe9a8'],
      { ...founders[5], gesture: undefined, holds: 'scroll', aside: 24 },
      'coin',
      'handshake',
    ),
    FNoticeScene_Parcel_png: talkWith(
      'Hostess',
      ['#b02a5a', '#f0708a', '#ffe0a0'],
      'wrapped-gift',
      'coin',
      'party-popper',
    ),
    FNoticeScene_Binding_png: askFor('link'),
    FNoticeScene_Break_png: askFor('identification-card'),
    FNoticeScene_Mail_png: talkWith(
      'Courier',
      ['#1f6fc0', '#58b8f0', '#ffe6b8'],
      'love-letter',
      'closed-mailbox-with-raised-flag',
      'speech-balloon',
    ),
    FNoticeScene_Cities_png: picture(WORLD_WIDTH, 250, () => cities(250), { alone: true }),
    FNoticeScene_Sea_png: picture(WORLD_WIDTH, 310, () => cities(310, false), { alone: true }),
    FNoticeScene_Captain_png: picture(SEA_WIDTH, SEA_HEIGHT, openSea, { alone: true, grid: [1, 520, 688, 40] }),
  },
  { soft: true },
);

/**
 * A new setting needs a row in icons and no change here.
 */
export const settingIcons = pictures(
  'FSetting',
  Object.fromEntries(Object.entries(icons).map(([name, thing]) => [`FSetting_${name}_png`, plaque(...thing)])),
);

/** What each question of the help is about, in their order. */
const QUESTIONS = [
  'money-bag',
  'convenience-store',
  'chart-increasing',
  'money-with-wings',
  'shopping-bags',
  'luggage',
  'handshake',
  'mobile-phone',
  'bell',
  'office-worker',
  'star',
];

/**
 * Counting starts at 1, so the eleven entries give FFaq_1_png to FFaq_11_png. Moving an entry
 * changes which question its icon belongs to.
 */
export const questions = pictures(
  'FFaq',
  Object.fromEntries(QUESTIONS.map((thing, n) => [`FFaq_${n + 1}_png`, iconPicture(thing, 104)])),
);
