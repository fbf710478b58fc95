import { skin } from '../../engine/skin/skin.ts';
import { fill } from '../../ui/skins/look.ts';
import { scenePicture } from '../sceneLook.ts';
import type { TreeCareScene } from './TreeCareScene.ts';

/** The tree itself is that of the page below. */
export const EffectFertilizeTreeSkin = skin<TreeCareScene>(({ Group }) => (
  <Group {...fill}>
    <Group part="m_pMainGroup" {...scenePicture} />
  </Group>
));
