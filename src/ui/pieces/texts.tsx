/*
 * Gives the engine's labels, images and inputs the looks of this game, as templates that skins use
 * like tags. Nearly all defaults stand before the caller's attributes, so what a skin names itself
 * wins. `Tag` and `Sign` pass those attributes to their outer group and keep the words in an inner
 * label, which is reached through `parts.label`.
 */
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import type { TextInput } from '../../engine/kit/TextInput.ts';
import type { Bound, Parts, Piece, Props } from '../../engine/skin/skin.ts';
import { colours, fill, sizes } from '../skins/look.ts';
import { InputSkin, SheetSkin } from '../skins/widgets.tsx';
import { definePieces, type GroupProps, type LabelProps } from './host.ts';

/**
 * The keys are also the type of a tag's `colour`, so a new entry can be used at once; it gets
 * white letters, as only yellow has its own.
 */
const tints = { yellow: 0xffc53d, blue: 0x3aa0e8, green: 0x3bb37a, red: 0xf0647a, violet: 0x9a7be0, grey: 0x8fa5b5 };

export interface TextPieces<Host> {
  /** The one thing that a screen is about. */
  Title: Piece<LabelProps<Host>>;
  /** Names, captions and figures. */
  Heading: Piece<LabelProps<Host>>;
  /** What is read. */
  Body: Piece<LabelProps<Host>>;
  /** Hints and dates. */
  Small: Piece<LabelProps<Host>>;
  /** A word on a coloured pill. */
  Tag: Piece<
    GroupProps<Host> & { text?: Bound<string>; colour?: keyof typeof tints; parts?: Parts<Host, { label: Label }> }
  >;
  /** Words on a wooden sign, which are read before any ground. */
  Sign: Piece<GroupProps<Host> & { text?: Bound<string>; parts?: Parts<Host, { label: Label }> }>;
  /** A square picture. */
  Icon: Piece<Props<Host, Image> & { size?: number }>;
  /** To write in: a line, or with `multiline` and a height several. */
  Field: Piece<Props<Host, TextInput>>;
}

/**
 * The type argument asks for a template for each name in `TextPieces`, so one that is missing does
 * not compile.
 */
export const texts = definePieces<keyof TextPieces<unknown>>({
  Title: (props, { Label }) => <Label size={sizes.title} bold fit="auto" {...props} />,
  Heading: (props, { Label }) => <Label size={sizes.heading} bold fit="auto" {...props} />,
  Body: (props, { Label }) => <Label size={sizes.body} lineSpacing={6} {...props} />,
  Small: (props, { Label }) => <Label size={sizes.small} textColor={colours.soft} {...props} />,

  Tag: ({ text, colour = 'yellow', parts, ...rest }, { Group, Image, Label }) => (
    <Group minHeight={34} {...rest}>
      <Image source="FCommon_Pill_png" tint={tints[colour]} {...fill} />
      <Label
        part={parts?.label}
        text={text}
        size={sizes.small}
        bold
        textColor={colour === 'yellow' ? colours.onYellow : colours.white}
        fit="auto"
        textAlign="center"
        verticalAlign="middle"
        left={14}
        right={14}
        top={4}
        bottom={4}
      />
    </Group>
  ),

  // `Heading` brings its size, weight and a `fit` of its own, which `wrap` replaces here.
  Sign: ({ text, parts, ...rest }, { Group, Image, Heading }) => (
    <Group {...rest}>
      <Image source="FCommon_Sign_png" {...fill} />
      <Heading
        part={parts?.label}
        text={text}
        textColor={colours.onYellow}
        textAlign="center"
        fit="wrap"
        left={24}
        right={24}
        top={16}
        bottom={22}
      />
    </Group>
  ),

  // A `width` or `height` in the attributes comes later and beats `size`.
  Icon: ({ size = 48, ...rest }, { Image }) => <Image width={size} height={size} {...rest} />,
  // `multiline` changes only the skin; without a height of its own the field stays 72 high.
  Field: (props, { TextInput }) => (
    <TextInput skin={props.multiline ? SheetSkin : InputSkin} height={72} left={0} right={0} {...props} />
  ),
});
