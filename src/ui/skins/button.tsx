/*
 * Builds one button skin whose size, picture and letters all follow a single state name. `looks`
 * crosses three sizes with four colours, and group, background and label each take their own part
 * from the same twelve names, so one state changes all three together.
 */
import { skin } from '../../engine/skin/skin.ts';
import type { ComButton } from '../ComButton.ts';

/**
 * Width, height and letter size. State "SRed" gives a group of 140 by 62, white letters of 24 and
 * the picture `FCommon_ButtonSRed_png`, so each pair needs its picture.
 */
const sizes = { '': [220, 80, 30], M: [180, 70, 27], S: [140, 62, 24] } as const;
const colours = { Blue: 0xffffff, Yellow: 0x7a4306, Red: 0xffffff, Green: 0xffffff };

/** "SBlue" and the like: what each size and colour of button gives to one part of its skin. */
function looks<T>(look: (name: string, size: readonly [number, number, number], textColor: number) => T) {
  return Object.fromEntries(
    Object.entries(sizes).flatMap(([size, numbers]) =>
      Object.entries(colours).map(([colour, textColor]) => [size + colour, look(size + colour, numbers, textColor)]),
    ),
  );
}

export const ComButtonSkin = skin<ComButton>(({ Group, Image, Label }) => (
  <Group width={220} height={80} states={looks((_, [width, height]) => ({ width, height }))}>
    <Image
      part="yimg_BtnBg"
      source="FCommon_ButtonBlue_png"
      left={0}
      right={0}
      top={0}
      bottom={0}
      states={looks((name) => ({ source: `FCommon_Button${name}_png` }))}
    />
    <Label
      part="ylb_text"
      size={30}
      bold
      textColor={0xffffff}
      left={10}
      right={10}
      verticalCenter={-3}
      textAlign="center"
      fit="shrink"
      states={looks((_, [, , size], textColor) => ({ size, textColor }))}
    />
    <Image part="img_redPoint" source="FCommon_RedDot_png" right={-6} top={-6} visible={false} />
  </Group>
));
