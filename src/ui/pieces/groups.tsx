import type { Group } from '../../engine/display/Group.ts';
import type { Image, ImageSource } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import type { Scroller } from '../../engine/kit/Scroller.ts';
import type { Bound, Children, Parts, Piece, Props, Tags } from '../../engine/skin/skin.ts';
import { cast, colours, fill, inTheEvening, sizes } from '../skins/look.ts';
import { BOARDS_AT_LEFT, COUNTER_BOARD } from './counterBoard.ts';
import { HOSTS_AT_RIGHT } from './hostsAtRight.ts';
import { definePieces, type AnyHost, type GroupProps } from './host.ts';
import { PLATE } from './Well.ts';

const plates = {
  white: 'FCommon_ListItemBg_png',
  inset: 'FCommon_Inset_png',
  gold: 'FCommon_ListItemBg2_png',
};

export type CardProps<Host> = GroupProps<Host> & {
  look?: keyof typeof plates;
  /** What it holds stands one below the other. */
  column?: boolean;
  /** Golden while true: the player's own row, a reward that waits. */
  marked?: Bound<boolean>;
  /**
   * The first thing that it holds, a picture or a head, stands on a coloured ground that reaches to the edges: at the left
   * end, or in a column at the top.
   */
  well?: boolean;
  parts?: Parts<Host, { plate: Image; content: Group }>;
};

export type Scene =
  | 'Town'
  | 'Sunset'
  | 'Park'
  | 'Clan'
  | 'Site'
  | 'Feast'
  | 'Fair'
  | 'Stage'
  | 'Market'
  | 'Office'
  | 'School'
  | 'Stalls'
  | 'Store'
  | 'Hall'
  | 'Studio';

export type Presenter =
  | 'Banker'
  | 'Treasurer'
  | 'Broker'
  | 'Investor'
  | 'Foreman'
  | 'Architect'
  | 'Courier'
  | 'Sailor'
  | 'Captain'
  | 'Officer'
  | 'Herald'
  | 'Operator'
  | 'Concierge'
  | 'Teacher'
  | 'Chronicler'
  | 'Hostess'
  | 'Showman'
  | 'Player'
  | 'Shopkeeper'
  | 'Grocer'
  | 'Scout'
  | 'Friend'
  | 'Champion'
  | 'Manager';

export interface GroupPieces<Host> {
  Row: Piece<GroupProps<Host>>;
  Column: Piece<GroupProps<Host>>;
  /** Things of one size, as many in a line as fit. */
  Tiles: Piece<GroupProps<Host>>;
  /** Takes the room that is left, and so pushes what follows to the end. */
  Space: Piece<GroupProps<Host>>;
  /** A thin rule across a column. */
  Line: Piece<Props<Host, Image>>;
  /** A column that takes the height that is left, and scrolls when it holds more. */
  Scroll: Piece<Omit<Props<Host, Scroller>, 'parts'> & { parts?: Parts<Host, { content: Group }> }>;
  /** A row on a plate. */
  Card: Piece<CardProps<Host>>;
  /** A column under a heading. */
  Section: Piece<GroupProps<Host> & { title?: Bound<string>; parts?: Parts<Host, { title: Label; content: Group }> }>;
  /** The top of a screen: who presents it and its picture in a scene, and beside them a column whose letters turn light. */
  Banner: Piece<
    GroupProps<Host> & {
      scene?: Scene;
      /** Stands in the scene's light, at the side that it has, his head above the edge, behind the picture. */
      presenter?: Presenter;
      /** A picture of the feature's own in place of the scene. */
      backdrop?: string;
      /** The backdrop has somebody at his counter, and a board that takes the letters. */
      board?: boolean | 'popup';
      picture?: Bound<ImageSource>;
      pictureSize?: number;
      /** For a picture that is not square. */
      pictureWidth?: number;
      /** `stand` is the picture's box, for what code puts there in its place. A `backdrop` gets its picture from code. */
      parts?: Parts<Host, { picture: Image; stand: Group; backdrop: Image }>;
    }
  >;
  /** The buttons at the foot of a screen. */
  Actions: Piece<GroupProps<Host>>;
}

/** Whether letters and pictures with letters are all that it holds, and none is the name of the screen. */
function isSpoken(things: Children): boolean {
  if (!things) return true;
  if (!('props' in things)) return things.every(isSpoken);
  return hasLetters(things.type) && Number((things.props as { size?: number }).size ?? 0) < sizes.title;
}

const hasLetters = (type: unknown): boolean => 'recolour' in (type as { prototype: object }).prototype;

/** What a person says is set a little larger. */
function said(things: Children): Children {
  if (!things) return things;
  if (!('props' in things)) return things.map(said);
  const { type, props } = things;
  return (props as { size?: number }).size === sizes.body ? { type, props: { ...props, size: 28 } } : things;
}

/** On a scene, names and large figures look cast. */
function lettered(props: { size?: number; bold?: boolean }): object {
  const { size = 0, bold } = props;
  if (!bold || size < sizes.heading) return { recolour: inTheEvening };
  const { stroke, strokeColor } = cast(0x10243f);
  return { recolour: inTheEvening, stroke, strokeColor, size: size === sizes.title ? 40 : size };
}

/** The same things with letters for an evening scene, also those that code colours later. */
function lit(things: Children, group: unknown): Children {
  if (!things) return things;
  if (!('props' in things)) return things.map((thing) => lit(thing, group));
  const { type, props } = things;
  const inside = type === group && { children: lit(props.children as Children, group) };
  return { type, props: { ...props, ...(hasLetters(type) ? lettered(props) : inside) } };
}

/** How far a presenter's head and shoulders rise above the scene. */
const OUTSIDE = 20;
/** How broad the tail of a bubble is where it begins. */
const TAIL = 20;

const { left, right, top, bottom } = COUNTER_BOARD;
/** Within the board's golden frame, in a page and in a popup. */
const boards = [658, 572].map((width) => {
  const scale = width / 658;
  return {
    height: Math.round(264 * scale),
    words: {
      left: Math.round((left + 18) * scale),
      right: Math.round((right + 18) * scale),
      top: Math.round((top + 14) * scale),
      bottom: Math.round((bottom + 14) * scale),
    },
  };
});

const ground = { left: -7, right: 12, top: 0, bottom: 0 };
const edge = { width: 22, right: -10, top: 0, bottom: 0 };

/** The same in a column. */
function onTopWell(things: Children, { Group, Well, Row }: Tags<AnyHost>): Children {
  const [first, ...others] = [things].flat(9) as Children[];
  return [
    <Group left={-15} right={-15}>
      <Well form="WellTop" {...fill} />
      <Row left={8} right={8} top={6} bottom={6} horizontalAlign="center" children={first} />
    </Group>,
    ...others,
  ];
}

/** The first thing with the ground that it stands on, and the others. */
function onWell(
  things: Children,
  marked: Bound<boolean> | undefined,
  { Group, Well, Image, Row }: Tags<AnyHost>,
): Children {
  const [first, ...others] = [things].flat(9) as Children[];
  return [
    <Group top={-11} bottom={-7.5}>
      <Well form="Well" {...ground} />
      <Well form="WellEdge" {...edge} />
      {marked !== undefined && [
        <Image source="FWell_WellGold_png" visible={marked} {...ground} />,
        <Image source="FWell_WellEdgeGold_png" visible={marked} {...edge} />,
      ]}
      <Row verticalCenter={0} paddingRight={10} children={first} />
    </Group>,
    ...others,
  ];
}

export const groups = definePieces<keyof GroupPieces<unknown>>({
  Row: (props, { Group }) => <Group layout="row" snug gap={12} verticalAlign="middle" {...props} />,
  Column: (props, { Group }) => <Group layout="column" snug gap={8} horizontalAlign="justify" {...props} />,
  Tiles: (props, { Group }) => <Group layout="tile" snug gap={12} horizontalAlign="center" {...props} />,
  Space: (props, { Group }) => <Group grow touchThrough {...props} />,
  Line: (props, { Image }) => <Image source="FCommon_Split1_png" height={2} left={0} right={0} {...props} />,

  Scroll: ({ children, parts, gap = 12, ...rest }, { Scroller, Column }) => (
    <Scroller grow horizontalPolicy="off" {...rest}>
      <Column part={parts?.content} gap={gap} left={0} top={0} children={children} />
    </Scroller>
  ),

  Card: ({ children, parts, look = 'white', column, marked, well, gap = column ? 8 : 16, ...rest }, tags) => {
    const { Group, Image, FrameImage, Row, Column } = tags;
    const inside = { part: parts?.content, left: 18, right: 18, top: 14, bottom: 17, gap, children };
    if (well && column) Object.assign(inside, { top: 3, children: onTopWell(children, tags) });
    else if (well) Object.assign(inside, { left: 10, children: onWell(children, marked, tags) });
    return (
      <Group {...rest}>
        <FrameImage part={parts?.plate} name={PLATE} source={plates[look]} {...fill} />
        {marked !== undefined && <Image source={plates.gold} visible={marked} {...fill} />}
        {column ? <Column {...inside} /> : <Row {...inside} />}
      </Group>
    );
  },

  Section: ({ children, parts, title, gap = 10, ...rest }, { Column, Row, Group, FrameImage, Heading, Image }) => (
    <Column gap={8} paddingTop={2} {...rest}>
      <Row gap={4}>
        <Group>
          <FrameImage source="FCommon_Ribbon_png" {...fill} />
          <Heading
            part={parts?.title}
            text={title}
            size={25}
            textColor={colours.white}
            recolour={inTheEvening}
            left={16}
            right={34}
            top={2}
            bottom={4}
          />
        </Group>
        <Image source="FCommon_Split1_png" height={2} grow />
      </Row>
      <Column part={parts?.content} gap={gap} grow children={children} />
    </Column>
  ),

  Banner: (props, { Group, Image, Row, Column }) => {
    const {
      children,
      parts,
      picture,
      pictureSize = 170,
      gap = 10,
      scene = 'Town',
      backdrop,
      board,
      presenter,
      ...rest
    } = props;
    const { pictureWidth = pictureSize + 16, ...others } = rest;
    const image = <Image part={parts?.picture} source={picture} width={pictureWidth} height={pictureSize + 16} />;
    const scenery = parts?.backdrop ? (
      <Image part={parts.backdrop} {...fill} />
    ) : (
      <Image source={backdrop ?? `FHead_${scene}_png`} {...fill} />
    );
    if (board) {
      const { height, words } = boards[board === 'popup' ? 1 : 0];
      const isLeft = backdrop !== undefined && BOARDS_AT_LEFT.includes(backdrop);
      const place = isLeft ? { ...words, left: words.right, right: words.left } : words;
      return (
        <Group height={height} {...others}>
          {scenery}
          <Column {...place} gap={gap} verticalAlign="middle" children={lit(children, Group)} />
        </Group>
      );
    }
    const isRight = !backdrop && HOSTS_AT_RIGHT.includes(scene);
    /** What stands in the light, and the words beside it. */
    const side = (shown: Children, words: Children): Children => (isRight ? [words, shown] : [shown, words]);
    if (!presenter) {
      const left = 20 + (pictureSize - pictureWidth) / 2;
      const shine = pictureSize + 96;
      const stand = (
        <Group part={parts?.stand} width={pictureSize + 40} height={pictureSize + 24}>
          <Image source="FHead_Shine_png" width={shine} height={shine} x={-28} y={-36} />
          <Group x={left} y={4} children={image} />
        </Group>
      );
      return (
        <Group {...others}>
          {scenery}
          <Row gap={16} left={14} right={20} top={16} bottom={16}>
            {side(stand, <Column grow gap={gap} children={lit(children, Group)} />)}
          </Row>
        </Group>
      );
    }
    const high = Math.max(pictureSize + 24, 128);
    // Who presents is about as wide as he is high, and the picture stands before his shoulder.
    const tall = high + 66;
    const hasPicture = picture !== undefined || parts?.picture !== undefined;
    const shoulder = Math.round(tall * 0.64) - 6;
    const wide = hasPicture ? shoulder + pictureWidth : Math.round(tall * 0.95) - 8;
    const at = (far: number) => (isRight ? { right: far } : { left: far });
    const host = { source: `FHost_${presenter}_png`, width: (tall * 180) / 190, height: tall, y: -14 };
    const room = <Group width={wide} height={high} />;
    const speaks = isSpoken(children);
    const words = speaks ? (
      <Group grow>
        <Image source="FCommon_Bubble_png" {...fill} />
        {isRight ? (
          <Group right={0} width={0} height={TAIL} verticalCenter={0}>
            <Image source="FCommon_BubbleTail_png" x={-2} y={TAIL} rotation={-90} />
          </Group>
        ) : (
          <Image source="FCommon_BubbleTail_png" x={2} verticalCenter={0} rotation={90} />
        )}
        <Column gap={gap} left={18} right={16} top={12} bottom={14} children={said(children)} />
      </Group>
    ) : (
      <Column grow gap={gap} children={lit(children, Group)} />
    );
    return (
      <Group {...others}>
        <Group {...fill} top={OUTSIDE} children={scenery} />
        {/* His head looks out over the edge, and he looks at the words. */}
        <Group {...at(8)} bottom={4} width={wide} height={tall - 14}>
          <Image {...host} {...(isRight && { x: wide, scaleX: -1 })} />
        </Group>
        {hasPicture && <Group part={parts?.stand} {...at(14 + shoulder)} bottom={8} children={image} />}
        <Row
          gap={16}
          {...(isRight ? { left: speaks ? 18 : 28, right: 14 } : { left: 14, right: 18 })}
          top={OUTSIDE + 12}
          bottom={12}
        >
          {side(room, words)}
        </Row>
      </Group>
    );
  },

  Actions: (props, { Row }) => <Row horizontalAlign="center" paddingTop={8} {...props} />,
});
