/*
 * Lays the garden scenery under the scene's picture area. The bursts go into `grp_main`, which
 * fills that area, so their positions count from its corner.
 */
import { skin } from '../../engine/skin/skin.ts';
import { fill } from '../../ui/skins/look.ts';
import { Scenery } from '../scenery.tsx';
import { scenePicture } from '../sceneLook.ts';
import type { EffectFamousBanquetFireworks } from './EffectFamousBanquetFireworks.ts';

export const FamousBanquet_EffectFamousBanquetFireworks = skin<EffectFamousBanquetFireworks>(({ Group }) => (
  <Group {...fill}>
    <Scenery place="garden" />
    <Group part="m_pMainGroup" {...scenePicture}>
      <Group part="grp_main" {...fill} />
    </Group>
  </Group>
));
