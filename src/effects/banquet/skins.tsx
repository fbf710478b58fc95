import { skin } from '../../engine/skin/skin.ts';
import { fill } from '../../ui/skins/look.ts';
import { scenePicture } from '../sceneLook.ts';
import type { EffectFamousBanquetFireworks } from './EffectFamousBanquetFireworks.ts';

export const FamousBanquet_EffectFamousBanquetFireworks = skin<EffectFamousBanquetFireworks>(({ Group, Image }) => (
  <Group {...fill}>
    <Image source="FB_Fireworks_Sky_jpg" {...fill} />
    <Group part="m_pMainGroup" {...scenePicture}>
      <Group part="grp_main" {...fill} />
    </Group>
  </Group>
));
