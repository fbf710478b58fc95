import { skin } from '../../engine/skin/skin.ts';
import { fill } from '../../ui/skins/look.ts';
import { around, scenePicture, triumphant } from '../sceneLook.ts';
import type { EffectDice } from './EffectDice.ts';

/** The die comes to rest where the sprite has rolled it. */
export const EffDiceSkin = skin<EffectDice>(({ Group, Box, Image, Label }) => (
  <Group width={750}>
    <Group part="effectBackground" {...fill}>
      <Box color={0x071a2e} alpha={0.7} {...fill} />
      <Image source="FPraise_Dice_png" horizontalCenter={0} verticalCenter={-112} />
      <Group part="forward" width={640} height={160} horizontalCenter={0} verticalCenter={292} visible={false}>
        <Image source="FBadgeEffect_Ribbon_png" {...fill} />
        <Label part="steps" {...around(320, 66, 470, 100)} {...triumphant} size={76} />
      </Group>
    </Group>
    <Group part="m_pMainGroup" {...scenePicture}>
      <Image part="img_face" source="Expedition_Dice1_png" {...around(375, 648, 242, 242)} visible={false} />
    </Group>
  </Group>
));
