import { skin } from '../../engine/skin/skin.ts';
import type { EffectCommonText } from '../EffectCommonText.ts';

/** The firework bursts at a fixed height behind the text, so the main group takes the screen's height unscaled. */
export const Common_EffectCommonText = skin<EffectCommonText>(({ Group, Box, Label }) => (
  <Group width={750}>
    <Group part="Group_Main" left={0} right={0} top={0} bottom={0}>
      <Group part="effectBackground" left={0} right={0} top={0} bottom={0}>
        <Box color={0x000000} alpha={0.65} left={0} right={0} top={0} bottom={0} />
      </Group>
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
