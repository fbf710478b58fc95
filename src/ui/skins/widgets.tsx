/*
 * Skins for progress bars and text inputs, each a stretched ground with named parts on top. The
 * bars share one builder and differ only in the picture of their thumb. The inputs share a ground
 * and differ in size, margins and whether they have a prompt.
 */
import type { ProgressBar } from '../../engine/kit/ProgressBar.ts';
import type { TextInput } from '../../engine/kit/TextInput.ts';
import { skin } from '../../engine/skin/skin.ts';
import { colours, fill, onBar, onPlate } from './look.ts';

/**
 * The thumb has a height but no width here, while the track fills the group. The label comes last,
 * so its figures lie over both.
 */
const bar = (source: string) =>
  skin<ProgressBar>(({ Group, Image, Label }) => (
    <Group width={300} height={28}>
      <Image source="FCommon_ProgressTrack_png" {...fill} />
      <Image part="thumb" source={source} x={0} y={0} height={28} />
      <Label part="labelDisplay" {...onBar} />
    </Group>
  ));

export const YellowBarSkin = bar('FCommon_Progress1Yellow_png');
export const BlueBarSkin = bar('FCommon_Progress1Blue_png');
export const GreenBarSkin = bar('FCommon_Progress1Green_png');

/** For a figure of a few digits. */
export const FigureInputSkin = skin<TextInput>(({ Group, Image, Label }) => (
  <Group width={110} height={64}>
    <Image source="FCommon_Input_png" {...fill} />
    <Label part="textDisplay" size={28} bold textColor={colours.text} {...onPlate(8)} />
  </Group>
));

/**
 * Prompt and text have the same size and margins, so typed letters begin where the prompt did. Of
 * the 300 across, 264 are left for them.
 */
export const InputSkin = skin<TextInput>(({ Group, Image, Label }) => (
  <Group width={300} height={60}>
    <Image source="FCommon_Input_png" {...fill} />
    <Label
      part="promptDisplay"
      size={24}
      textColor={colours.prompt}
      left={18}
      right={18}
      verticalCenter={0}
      fit="cut"
    />
    <Label part="textDisplay" size={24} left={18} right={18} verticalCenter={0} fit="cut" />
  </Group>
));

/** For several lines. */
export const SheetSkin = skin<TextInput>(({ Group, Image, Label }) => (
  <Group>
    <Image source="FCommon_Input_png" {...fill} />
    <Label part="promptDisplay" size={22} lineSpacing={4} textColor={colours.prompt} left={18} right={18} top={14} />
    <Label part="textDisplay" size={22} lineSpacing={4} left={18} right={18} top={14} bottom={14} />
  </Group>
));
