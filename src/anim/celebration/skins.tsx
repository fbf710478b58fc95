import { skin } from '../../engine/skin/skin.ts';
import { fill } from '../../ui/skins/look.ts';
import type { EffectCommonText } from './EffectCommonText.ts';

/** On a tall screen the praise stands lower, and what holds back taps and light still begins at the top. */
const all = { ...fill, top: -400 } as const;

/**
 * The firework bursts at a fixed height between the ground and the text, so the main group takes the screen's height
 * unscaled.
 */
export const Common_EffectCommonText = skin<EffectCommonText>(({ Group, Box, Image, Label }) => (
  <Group width={750}>
    <Group {...all} />
    <Group part="effectBackground" {...fill}>
      <Box color={0x000000} alpha={0.65} {...all} />
      <Image part="honour" x={0} y={-25} width={750} height={820} />
    </Group>
    <Group part="Group_Main" {...fill}>
      <Label
        part="successText"
        x={375}
        y={595}
        width={690}
        height={110}
        anchorX={345}
        anchorY={55}
        size={68}
        bold
        textColor={0xffe08a}
        stroke={8}
        strokeColor={0x8a3d0a}
        textAlign="center"
        verticalAlign="middle"
        fit="shrink"
      />
    </Group>
  </Group>
));
