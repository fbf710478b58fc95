import { skin } from '../../engine/skin/skin.ts';
import { fill } from '../../ui/skins/look.ts';
import { MIDDLE, scenePicture } from '../sceneLook.ts';
import type { RedPacketScene } from './RedPacketScene.ts';

/** The packet's group has no size: animations are placed about its origin. */
export const EffectLoginRedPackSkin = skin<RedPacketScene<unknown>>(({ Group, Box }) => (
  <Group {...fill}>
    <Box color={0x200a14} alpha={0.7} {...fill} touchEnabled />
    <Group part="m_pMainGroup" {...scenePicture}>
      <Group part="m_pRedPackGroup" x={MIDDLE} y={640} />
    </Group>
  </Group>
));
