import type { Group } from '../../engine/display/Group.ts';
import type { Image, ImageSource } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import type { Bound, Children, Parts, Piece, Tags } from '../../engine/skin/skin.ts';
import type { RoleHead, RoleLooks } from '../icons/RoleHead.ts';
import { colours, fill } from '../skins/look.ts';
import type { CardProps } from './groups.tsx';
import { definePieces, type AnyHost, type GroupProps, type LabelProps } from './host.ts';
import type { RankBadge } from './RankBadge.tsx';

interface PlayerParts {
  plate: Image;
  head: RoleHead;
  name: Label;
  detail: Label;
}

/** What a label shows: also a message's field as it comes. */
type Words = LabelProps<AnyHost>['text'];

interface PlayerProps {
  role?: Bound<RoleLooks | null>;
  name?: Words;
  /** A line below the name. */
  detail?: Words;
  /** More lines below that. */
  below?: Children;
}

type RowProps<Host> = Omit<CardProps<Host>, 'part' | 'parts' | 'name'>;

export interface RowPieces<Host> {
  /** Picture, caption and figure; the attributes are the figure's. What it holds stands behind the figure. */
  Stat: Piece<
    LabelProps<Host> & {
      icon?: Bound<ImageSource>;
      caption?: Bound<string>;
      /** Without a plate, for a card or a banner. */
      bare?: boolean;
      parts?: Parts<Host, { row: Group; icon: Image; caption: Label }>;
      children?: Children;
    }
  >;
  /** The root of a list's row: a card that gives under the finger. With `selectable` it shows the list's choice. */
  ListRow: Piece<RowProps<Host> & { selectable?: boolean; parts?: CardProps<Host>['parts'] }>;
  /** A list's row with a head and a name; what it holds stands at its end. */
  PlayerRow: Piece<RowProps<Host> & PlayerProps & { selectable?: boolean; parts?: Parts<Host, PlayerParts> }>;
  /** A list's row with place, name and score; with a head, where `role` or its part is given. */
  RankRow: Piece<
    RowProps<Host> &
      PlayerProps & {
        rank?: Bound<number>;
        score?: Words;
        parts?: Parts<Host, PlayerParts & { rank: RankBadge; score: Label }>;
      }
  >;
}

function names(
  { name, detail, below }: PlayerProps,
  parts: Parts<AnyHost, PlayerParts> | undefined,
  { Column, Heading, Small }: Tags<AnyHost>,
): Children {
  return (
    <Column grow gap={4}>
      <Heading part={parts?.name} text={name} size={30} maxLines={4} />
      {(detail !== undefined || !!parts?.detail) && <Small part={parts?.detail} text={detail} />}
      {below}
    </Column>
  );
}

/** A head's frames are drawn for its own size, so it is scaled as a whole. */
const headScale = (scale: number) => ({ scaleX: scale, scaleY: scale });

export const rows = definePieces<keyof RowPieces<unknown>>({
  Stat: ({ icon, caption, bare, parts, children, ...figure }, { Card, Row, Icon, Heading, Body }) => {
    const hasIcon = icon !== undefined || !!parts?.icon;
    const Caption = bare ? Body : Heading;
    const Plate: Piece<GroupProps<AnyHost>> = (props) =>
      bare ? <Row {...props} /> : <Card well={hasIcon} {...props} />;
    return (
      <Plate part={parts?.row}>
        {hasIcon && <Icon part={parts?.icon} source={icon} size={bare ? 34 : 60} />}
        <Caption part={parts?.caption} text={caption} size={24} textColor={colours.heading} fit="auto" grow />
        <Heading textAlign="right" {...figure} />
        {children}
      </Plate>
    );
  },

  ListRow: ({ children, parts, look, column, marked, well, gap, selectable, ...rest }, { Group, Card, Image }) => (
    <Group {...rest}>
      {/* Every row has this part: it is what shrinks under the finger. */}
      <Group part={'ContentGroup' as 'group'} {...fill}>
        <Card {...fill} {...{ parts, look, column, marked, well, gap, children }} />
        {selectable && (
          <Image source="FCommon_Chosen_png" {...fill} visible={false} states={{ selected: { visible: true } }} />
        )}
      </Group>
    </Group>
  ),

  PlayerRow: ({ role, name, detail, below, parts, children, ...rest }, tags) => (
    <tags.ListRow well parts={parts?.plate && { plate: parts.plate }} {...rest}>
      <tags.RoleHead part={parts?.head} role={role} {...headScale(0.92)} />
      {names({ name, detail, below }, parts, tags)}
      {children}
    </tags.ListRow>
  ),

  RankRow: ({ rank, score, role, name, detail, below, parts, children, ...rest }, tags) => (
    <tags.ListRow well gap={12} {...rest}>
      <tags.RankBadge part={parts?.rank} rank={rank} />
      {(role !== undefined || !!parts?.head) && <tags.RoleHead part={parts?.head} role={role} {...headScale(0.72)} />}
      {names({ name, detail, below }, parts, tags)}
      <tags.Heading part={parts?.score} text={score} textColor={colours.gold} textAlign="right" />
      {children}
    </tags.ListRow>
  ),
});
