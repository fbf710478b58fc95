import { skin } from '../../engine/skin/skin.ts';
import { fill } from '../../ui/skins/look.ts';
import { around, MIDDLE, scenePicture, triumphant } from '../sceneLook.ts';
import { Scenery } from '../scenery.tsx';
import type { RedPacketScene } from './RedPacketScene.ts';

/** The packet's group has no size: animations are placed about its origin. */
export const EffectLoginRedPackSkin = skin<RedPacketScene<unknown>>(({ Group, Label }) => (
  <Group {...fill}>
    <Scenery place="fortune" touchEnabled />
    <Group part="m_pMainGroup" {...scenePicture}>
      <Group part="m_pRedPackGroup" x={MIDDLE} y={640} />
      <Label part="lblGreeting" {...triumphant} size={40} {...around(MIDDLE, 0, 600, 60)} />
    </Group>
  </Group>
));
