import { Container } from '../display/Container.ts';
import { DisplayObject } from '../display/DisplayObject.ts';
import type { Component } from '../kit/Component.ts';
import { report } from '../report.ts';
import type { SkinElement } from './jsx-runtime.ts';
import { Binding, type AnySkin } from './skin.ts';

type Values = Record<string, unknown>;

interface StateChange {
  object: DisplayObject;
  states: Record<string, Values>;
}

interface Bound {
  object: DisplayObject;
  key: string;
  binding: Binding;
}

/** Widgets that put what stands between their tags somewhere else than directly inside themselves. */
interface TakesSkinChildren {
  addSkinChild(child: DisplayObject): void;
}

/** A skin that a widget has taken: what it made, and what states and data still change. */
export class BuiltSkin {
  readonly children: DisplayObject[] = [];
  private readonly changes: StateChange[] = [];
  private readonly bound: Bound[] = [];
  private undo: (() => void)[] = [];
  /** Every state that the skin names. */
  readonly states = new Set<string>();

  constructor(
    private readonly host: Component,
    skin: AnySkin,
  ) {
    const { root } = skin;
    for (const element of elements(root.props.children)) {
      const child = this.create(element);
      if (child) this.children.push(child);
    }
    this.apply(host, root.props);
  }

  /** Puts the looks of a state over the plain ones; what the state before had changed goes back first. */
  setState(state: string): void {
    for (const step of this.undo.reverse()) step();
    this.undo = [];
    for (const { object, states } of this.changes) {
      const values = Object.hasOwn(states, state) ? states[state] : null;
      if (!values) continue;
      const target = object as unknown as Values;
      for (const key of Object.keys(values)) {
        if (object === this.host && isSide(key)) {
          const size = this.host.setSkinSize(key, values[key] as number);
          this.undo.push(() => this.host.setSkinSize(key, size));
          continue;
        }
        const before = hasOwnSize(object, key) ? target[key] : NaN;
        write(object, key, values[key]);
        this.undo.push(() => write(object, key, before));
      }
    }
  }

  follow(data: unknown): void {
    for (const { object, key, binding } of this.bound) {
      if (binding.followsData) write(object, key, evaluate(binding, data));
    }
  }

  private create(element: SkinElement): DisplayObject | null {
    const Type = element.type as new () => DisplayObject;
    try {
      const object = new Type();
      const { part } = element.props;
      if (typeof part === 'string') (this.host as unknown as Values)[part] = object;
      // A widget without a skin of its own takes the usual one first: its attributes may mean its parts.
      if ('takeUsualSkin' in object && !element.props.skin && !element.props.skinName) {
        (object as unknown as Component).takeUsualSkin();
      }
      this.apply(object, element.props);
      for (const inner of elements(element.props.children)) {
        const child = this.create(inner);
        if (!child) continue;
        if ('addSkinChild' in object) (object as unknown as TakesSkinChildren).addSkinChild(child);
        else if (object instanceof Container) object.addChild(child);
      }
      if (typeof part === 'string') this.host.skinPartAdded(part, object);
      for (const [inner, name] of Object.entries((element.props.parts ?? {}) as Record<string, string | undefined>)) {
        if (name) this.handOver(name, (object as unknown as Values)[inner]);
      }
      return object;
    } catch (error) {
      report(`a skin of ${this.host.constructor.name} has a broken element <${Type?.name ?? element.type}>`, error);
      return null;
    }
  }

  private handOver(name: string, part: unknown): void {
    if (!(part instanceof DisplayObject)) throw new Error(`there is nothing to be the part "${name}"`);
    (this.host as unknown as Values)[name] = part;
    this.host.skinPartAdded(name, part);
  }

  private apply(object: DisplayObject, props: Readonly<Values>): void {
    for (const key of Object.keys(props)) {
      const value = props[key];
      if (key === 'children' || key === 'part' || key === 'parts' || value === undefined) continue;
      if (key === 'states') {
        const states = value as Record<string, Values>;
        this.changes.push({ object, states });
        for (const state of Object.keys(states)) this.states.add(state);
      } else if (value instanceof Binding) {
        this.bound.push({ object, key, binding: value });
        if (!value.followsData) write(object, key, evaluate(value, null));
      } else if (object === this.host && isSide(key)) {
        this.host.setSkinSize(key, value as number);
      } else {
        write(object, key, value);
      }
    }
  }
}

function isSide(key: string): key is 'width' | 'height' {
  return key === 'width' || key === 'height';
}

/** False for a side that follows the content or the parent; what a state writes there must not stay. */
function hasOwnSize(object: DisplayObject, key: string): boolean {
  if (key === 'width') return object.hasWrittenWidth;
  return key !== 'height' || object.hasWrittenHeight;
}

function elements(children: unknown): SkinElement[] {
  const list = Array.isArray(children) ? children.flat(Infinity) : [children];
  return list.filter((child): child is SkinElement => typeof child === 'object' && child !== null);
}

function evaluate(binding: Binding, data: unknown): unknown {
  if (binding.followsData && (data === null || data === undefined)) return null;
  try {
    return binding.evaluate(data);
  } catch (error) {
    report('a value bound to data could not be read', error);
    return null;
  }
}

function write(object: DisplayObject, key: string, value: unknown): void {
  (object as unknown as Values)[key] = value;
}
