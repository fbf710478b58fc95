import type { Beginning } from '../../practice/accounts.ts';
import type { Player } from '../../practice/Player.ts';
import type { World } from '../../practice/world.ts';
import type { LumoWidgets } from '../../src/lumo.generated.ts';
import type { Visitor } from './Visitor.ts';

export type { Visitor };
export type ViewName = keyof LumoWidgets;

type Opening = (game: Visitor) => unknown;

/** What the tour would take for a fault of a label or a control. */
export type Liberty =
  /** Its text may end in "…", or run out of its frame. */
  | 'cut'
  | 'overlap'
  | 'small'
  /** Its text holds Chinese in the English game, or something that looks like a placeholder. */
  | 'wording'
  /** It is not tapped: it ends the game, or leaves the page. */
  | 'untapped'
  /** It rightly does not ask again after its request has failed. */
  | 'once'
  /** After a day or a lost answer it rightly differs from a fresh one: chance has drawn it, or midnight folds it up. */
  | 'aged';

/** One screen in one state. */
export interface Sample {
  /** Who plays; "complete" unless said. */
  like?: Beginning;
  /** A young company meets the opening dialogue; otherwise it begins after it. */
  opening?: boolean;
  /** It begins on the login screen. */
  beforeLogin?: boolean;
  /** Changes the world before the login. It runs beside the rules: only here may `practice/` be used. */
  arrange?(player: Player, world: World): void;
  /** Leads from the main screen to the view. It runs in the client. */
  open: Opening;
  /** So many milliseconds after `open` has brought it up, the view is looked at: 900 for a celebration, else 350. */
  moment?: number;
  /** Why the player cannot leave this screen, where that is meant. */
  stays?: string;
  /** The request that the screen sends again and again by itself, and that so is no tap's doing. */
  polls?: string;
  /** By liberty and by the name of a part: why that is right for the part, and for all that lies in it. */
  allow?: { [L in Liberty]?: Record<string, string> };
}

/** A sample cannot take its next step. */
export class Stuck extends Error {}

/** For `allow`: controls whose taps another sample or a played test tries. Each tap that asks the server costs logins. */
export const triedElsewhere = (...parts: string[]): Sample['allow'] => ({
  untapped: Object.fromEntries(parts.map((part) => [part, 'Its tap is tried elsewhere.'])),
});

/** In place of a sample: why a class that is a panel by descent is never a screen. */
interface NoScreen {
  noScreen: string;
}

/** What a `samples.ts` exports as `samples`: by the view's name, and for further states as "EmailView.empty". */
export type Samples = { [Name in ViewName | `${ViewName}.${string}`]?: Opening | Sample | NoScreen };

interface Book {
  /** Undefined while the client has not been told. */
  client(): unknown;
  server(player: Player, world: World): unknown;
  /** The client forgets it with the window, so it is compared before that is left. */
  isOfWindow?: boolean;
}

/** What a `samples.ts` may export as `books`: things of which client and server must tell the same after every tap. */
export type Books = Record<string, Book>;

export interface SamplesFile {
  samples?: Samples;
  books?: Books;
}

export interface NamedSample extends Sample {
  /** "EmailView.empty" */
  name: string;
  /** "EmailView" */
  view: ViewName;
}

export function samplesIn({ samples = {} }: SamplesFile): NamedSample[] {
  return Object.entries(samples as Record<string, Opening | Sample | NoScreen>).flatMap(([name, entry]) => {
    if ('noScreen' in entry) return [];
    return { ...(typeof entry === 'function' ? { open: entry } : entry), name, view: viewOf(name) };
  });
}

export const viewOf = (name: string): ViewName => name.split('.')[0] as ViewName;
