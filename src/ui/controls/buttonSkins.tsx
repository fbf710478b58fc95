import { skin } from '../../engine/skin/skin.ts';
import type { ComButton } from './ComButton.ts';
import { cast, colours, fill, onButton } from '../skins/look.ts';

type Size = readonly [width: number, height: number, text: number];

/** The outlines of the letters, by the colour that they stand on. */
const outlines = { Blue: 0x14548c, Yellow: 0xa04c00, Red: 0x9c2440, Green: 0x12643e };

/**
 * The text button in the sizes that stand before the colour in its states: "SBlue", "MYellow", "Red". A `main` one is
 * yellow in the state that buttons usually have, "SBlue", and without any.
 */
export const comButton = (sizes: Record<'' | 'M' | 'S', Size>, { main = false } = {}) => {
  /** What each state gives to one part of the skin. */
  const looks = <T,>(look: (name: string, size: Size, strokeColor: number) => T): Record<string, T> =>
    Object.fromEntries(
      Object.entries(sizes).flatMap(([size, numbers]) =>
        (Object.keys(outlines) as (keyof typeof outlines)[]).map((colour) => {
          const drawn = main && size + colour === 'SBlue' ? 'Yellow' : colour;
          return [size + colour, look(size + drawn, numbers, outlines[drawn])];
        }),
      ),
    );
  const [width, height, size] = sizes[''];
  const usual = main ? 'Yellow' : 'Blue';
  return skin<ComButton>(({ Group, Image, Label }) => (
    <Group width={width} height={height} states={looks((_, [width, height]) => ({ width, height }))}>
      <Image
        part="yimg_BtnBg"
        source={`FCommon_Button${usual}_png`}
        {...fill}
        states={looks((name) => ({ source: `FCommon_Button${name}_png` }))}
      />
      <Label
        part="ylb_text"
        size={size}
        {...onButton}
        {...cast(outlines[usual])}
        left={14}
        right={14}
        states={looks((_, [, , size], strokeColor) => ({ size, strokeColor }))}
      />
      <Image part="img_redPoint" source="FCommon_RedDot_png" right={-6} top={-6} visible={false} />
    </Group>
  ));
};

/** A button that turns something on and off: "SRed" is off. Its knob tells as much as its word. */
export const SwitchSkin = skin<ComButton>(({ Group, Image, Label }) => {
  const off = <T,>(look: T) => ({ SRed: look });
  return (
    <Group width={156} height={64}>
      <Image
        part="yimg_BtnBg"
        source="FCommon_SwitchOn_png"
        left={0}
        right={0}
        verticalCenter={0}
        states={off({ source: 'FCommon_SwitchOff_png' })}
      />
      <Label
        part="ylb_text"
        size={21}
        {...onButton}
        left={16}
        right={56}
        states={off({ left: 56, right: 16, textColor: colours.soft })}
      />
      <Image part="img_redPoint" source="FCommon_RedDot_png" right={-6} top={-6} visible={false} />
    </Group>
  );
});

export const ComButtonSkin = comButton({ '': [220, 80, 33], M: [180, 70, 29], S: [140, 62, 26] });
