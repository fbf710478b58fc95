import { skin } from '../../engine/skin/skin.ts';
import { fill } from '../../ui/skins/look.ts';
import { around, MIDDLE, scenePicture, triumphant } from '../sceneLook.ts';
import type { RedPacketScene } from './RedPacketScene.ts';

/** The packet's group has no size: animations are placed about its origin. */
export const EffectLoginRedPackSkin = skin<RedPacketScene<unknown>>(({ Group, Box, Image, Label }) => (
  <Group {...fill}>
    <Box color={0x200a14} alpha={0.7} {...fill} touchEnabled />
    <Group part="m_pMainGroup" {...scenePicture}>
      <Image source="FCommonEffect_LightBg_png" {...around(MIDDLE, 640, 1100, 1100)} alpha={0.7} />
      <Group part="m_pRedPackGroup" x={MIDDLE} y={640} />
      <Label part="lblGreeting" {...triumphant} size={40} {...around(MIDDLE, 1110, 600, 60)} />
    </Group>
  </Group>
));
