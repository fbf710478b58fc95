import { skin } from '../../engine/skin/skin.ts';
import { fill } from '../../ui/skins/look.ts';
import { scenePicture } from '../sceneLook.ts';
import type { EffectFamousBanquetFireworks } from './EffectFamousBanquetFireworks.ts';

export const FamousBanquet_EffectFamousBanquetFireworks = skin<EffectFamousBanquetFireworks>(({ Group, Box }) => (
  <Group {...fill}>
    <Box color={0x0a1233} alpha={0.62} {...fill} />
    <Group part="m_pMainGroup" {...scenePicture}>
      <Group part="grp_main" {...fill} />
    </Group>
  </Group>
));
