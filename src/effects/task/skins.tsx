import { skin } from '../../engine/skin/skin.ts';
import { fill } from '../../ui/skins/look.ts';
import { around, MIDDLE, point, scenePicture, triumphant } from '../sceneLook.ts';
import type { EffectTaskFinish } from './EffectTaskFinish.ts';

/** Below the middle, where the reward comes up, and far from the messages. */
export const EffectTaskfinish = skin<EffectTaskFinish>(({ Group, Image, Label }, { text }) => (
  <Group {...fill}>
    <Group part="m_pMainGroup" {...scenePicture}>
      <Group part="EffectGroup" {...point(MIDDLE, 895)} />
      <Image part="ImageGrass" source="FTaskEffect_Laurel_png" {...around(MIDDLE, 835, 360, 240)} visible={false} />
      <Image part="ImageBG" source="FBadgeEffect_Ribbon_png" {...around(MIDDLE, 949, 580, 145)} visible={false} />
      <Label part="Title" text={text(743030)} {...around(MIDDLE, 935, 520, 100)} {...triumphant} visible={false} />
    </Group>
  </Group>
));
