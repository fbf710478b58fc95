import { skin } from '../../engine/skin/skin.ts';
import { colours } from '../../ui/skins/look.ts';
import type { GainEffect } from './GainEffect.ts';

/** The icon stands 100 to the left of the middle: there it meets its bar when the whole has arrived. */
export const GainEffectSkin = skin<GainEffect>(({ Group, Image, Label, ItemIcon }) => (
  <Group width={460} height={110}>
    <Group part="MainGroup" width={460} height={110} anchorX={130} anchorY={55} x={130} y={55}>
      <Group part="IconEffectGroup" x={130} y={55} scaleX={0.5} scaleY={0.5} />
      <Label
        part="Number"
        x={188}
        y={30}
        width={270}
        height={50}
        size={40}
        bold
        textColor={colours.white}
        stroke={6}
        strokeColor={colours.edge}
        verticalAlign="middle"
        fit="shrink"
      />
      <Group part="IconType" width={90} height={90} anchorX={45} anchorY={45} x={130} y={55}>
        <Image part="IconImg" horizontalCenter={0} verticalCenter={0} />
        <ItemIcon part="item_icon" scaleX={0.6} scaleY={0.6} horizontalCenter={0} verticalCenter={0} visible={false} />
      </Group>
    </Group>
  </Group>
));
