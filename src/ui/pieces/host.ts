import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import type { Scroller } from '../../engine/kit/Scroller.ts';
import type { TextInput } from '../../engine/kit/TextInput.ts';
import { piece, type Piece, type Pieces, type Props, type Tags } from '../../engine/skin/skin.ts';
import type { RoleHead } from '../icons/RoleHead.ts';
import type { PopUpComponent } from '../panel/PopUpComponent.ts';
import type { RankBadge } from './RankBadge.tsx';

/** Stands for whoever uses a piece: it has a part of each kind, so that handing parts on is checked here too. */
export interface AnyHost {
  group: Group;
  image: Image;
  label: Label;
  scroller: Scroller;
  input: TextInput;
  head: RoleHead;
  bar: PopUpComponent;
  rank: RankBadge;
}

export type GroupProps<Host> = Omit<Props<Host, Group>, 'parts'>;
export type LabelProps<Host> = Omit<Props<Host, Label>, 'parts' | 'children'>;

type Names = keyof Pieces<AnyHost>;
type Template<K extends Names> = (
  props: Parameters<Pieces<AnyHost>[K]>[0],
  tags: Tags<AnyHost>,
) => ReturnType<Piece<never>>;

/** Pieces by their names, each checked against what it promises to skins. */
export function definePieces<K extends Names>(templates: { [N in K]: Template<N> }): Record<string, unknown> {
  return Object.fromEntries(Object.entries(templates).map(([name, template]) => [name, piece(template as never)]));
}
