import { DisplayObject } from '../display/DisplayObject.ts';

/** One element of a skin, as written; nothing is made until a widget takes the skin. */
export interface SkinElement {
  readonly type: unknown;
  readonly props: Readonly<Record<string, unknown>>;
}

export function jsx(type: unknown, props: Record<string, unknown>): SkinElement {
  // A function that makes no widget is a piece: it stands for the element that it returns.
  const isPiece = typeof type === 'function' && !(type.prototype instanceof DisplayObject);
  return isPiece ? type(props) : { type, props };
}

export const jsxs = jsx;
export const jsxDEV = jsx;

export function Fragment(): never {
  throw new Error('a skin has one root element, not a fragment');
}

/** The compiler looks for the types of mark-up in this very place. */
export namespace JSX {
  export type Element = SkinElement;
  export type ElementType = (props: never) => SkinElement;
  export interface ElementChildrenAttribute {
    children: unknown;
  }
  /** There are no tags but the widgets handed to a skin. */
  export interface IntrinsicElements {}
}
