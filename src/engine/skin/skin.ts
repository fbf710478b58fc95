import type { DisplayObject } from '../display/DisplayObject.ts';
import type { Component } from '../kit/Component.ts';
import type { JSX, SkinElement } from './jsx-runtime.ts';

/** Every widget that skins can use, by tag. Widgets of the game join by merging into this interface. */
export interface Widgets {}
import type { Label } from '../kit/Label.ts';

type Constructor = new (...args: never[]) => DisplayObject;
type MethodKey<W> = { [K in keyof W]-?: W[K] extends (...args: never[]) => unknown ? K : never }[keyof W];

/** Whatever can be written on a widget can be an attribute; also by state, or bound to a row's data or a text key. */
type Values<W> = { [K in Exclude<keyof W, MethodKey<W> | 'children' | 'parent' | 'stage' | 'node'>]?: W[K] };
type Attributes<W> = { [K in keyof Values<W>]?: Values<W>[K] | Binding<Values<W>[K] | AlsoShown<W, K>> };
/** A label shows a message's field as it comes: a number, or nothing where it is absent. */
type AlsoShown<W, K> = K extends 'text' ? (W extends Label ? number | null : never) : never;

/** The host's own members that a widget of this type fits. */
type PartKey<Host, W> = {
  [K in Exclude<keyof Host, keyof Component>]-?: W extends Host[K] ? (unknown extends Host[K] ? never : K) : never;
}[Exclude<keyof Host, keyof Component>];

/** The name under which the host keeps a widget of this type. */
export type Part<Host, W> = PartKey<Host, W> | InheritedPart<Host>;

/** For each widget inside another one, the host's member that it is stored as. */
export type Parts<Host, Inner> = {
  [K in keyof Inner as NonNullable<Inner[K]> extends DisplayObject ? K : never]?: PartKey<Host, NonNullable<Inner[K]>>;
};

export type Children = JSX.Element | null | undefined | false | readonly Children[];

/** What can be written in the tag of a widget. */
export type Props<Host, W> = Attributes<W> & {
  /** Stores the widget as this member of the host. */
  part?: Part<Host, W>;
  /** Stores widgets that lie inside this one as members of the host. */
  parts?: Parts<Host, Omit<W, keyof Component>>;
  /** What changes while the host is in a state; it goes back when the state ends. */
  states?: Record<string, Values<W>>;
  children?: Children;
};

/** A tag, whether it is a widget or made of other tags. */
export type Piece<P> = (props: P) => JSX.Element;

/** The tags that are made of other tags. The game's join by merging into this interface. */
// oxlint-disable-next-line no-unused-vars -- filled by the game.
export interface Pieces<Host> {}

/** Parts that kit widgets themselves look for, whatever class the host has. */
type InheritedPart<Host> = Host extends { labelDisplay?: unknown } ? 'labelDisplay' : never;

/** A widget's type is read from its prototype, so that a generic one fits a part of any kind of items. */
export type Tags<Host> = {
  [K in keyof Widgets]: Widgets[K] extends Constructor & { prototype: infer W } ? Piece<Props<Host, W>> : never;
} & Pieces<Host>;

/** A value worked out when the host's data changes, or once from the text table. */
export class Binding<T = unknown> {
  declare readonly valueType: T;

  constructor(
    readonly evaluate: (data: unknown) => unknown,
    readonly followsData: boolean,
  ) {}
}

/** A value as it stands, or bound to a row's data or a text key. */
export type Bound<T> = T | Binding<T>;

type DataOf<Host> = Host extends { data: infer D } ? NonNullable<D> : never;

interface Bindings<Host> {
  /** Follows the row's data; empty while there is none. */
  data<T>(read: (data: DataOf<Host>) => T): Binding<T>;
  /** A text of the text table, its places filled with the values. */
  text(key: string | number, ...values: (string | number)[]): Binding<string>;
}

export interface Skin<Host = never> {
  readonly root: SkinElement;
  /** Never called; keeps skins of different hosts apart. */
  readonly host?: (host: Host) => void;
}

/** Any skin, whoever it is made for. */
export type AnySkin = Skin<never>;

type Texts = (key: string, ...values: (string | number)[]) => string;
let texts: Texts = (key) => key;
let widgets: (tag: string) => unknown = () => undefined;
let skins: (name: string) => AnySkin | undefined = () => undefined;

/** Ties the mark-up to the game: its text table, its widgets by tag, its skins by name. */
export function useSkinSources(sources: {
  texts?: Texts;
  widgets?: (tag: string) => unknown;
  skins?: (name: string) => AnySkin | undefined;
}): void {
  texts = sources.texts ?? texts;
  widgets = sources.widgets ?? widgets;
  skins = sources.skins ?? skins;
}

export function skinByName(name: string): AnySkin | undefined {
  return skins(name);
}

const kit = new Map<string, unknown>();

/** Makes widgets and pieces known to skins. */
export function registerWidgets(classes: Record<string, unknown>): void {
  for (const [tag, type] of Object.entries(classes)) kit.set(tag, type);
}

/**
 * Describes how a widget looks. The root element stands for the widget itself: its attributes are set there, and its
 * children become the widget's own.
 */
export function skin<Host extends Component>(
  template: (tags: Tags<Host>, bind: Bindings<Host>) => SkinElement,
): Skin<Host> {
  let root: SkinElement | null = null;
  return {
    // Read when the skin is first used: by then every widget is known.
    get root(): SkinElement {
      root ??= template(tags as Tags<Host>, bindings as unknown as Bindings<Host>);
      return root;
    },
  };
}

/** A tag of one's own for several skins. Within one skin, any function that returns an element will do. */
export function piece<P, Host = object>(
  template: (props: P, tags: Tags<Host>, bind: Bindings<Host>) => SkinElement,
): Piece<P> {
  return (props) => template(props, tags as Tags<Host>, bindings as unknown as Bindings<Host>);
}

const tags = new Proxy(
  {},
  {
    get(_target, tag: string) {
      const type = kit.get(tag) ?? widgets(tag);
      if (!type) throw new Error(`there is no widget <${tag}>`);
      return type;
    },
  },
);

const bindings: Bindings<{ data: unknown }> = {
  data: (read) => new Binding(read as (data: unknown) => unknown, true) as never,
  text: (key, ...values) => new Binding(() => texts(String(key), ...values), false) as never,
};
