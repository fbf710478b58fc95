/*
 * Lays out the finished task scene in a 700 by 480 group held 345 above the bottom edge. The
 * burst's group comes first, so the burst lies behind laurel, ribbon and title. The title starts
 * hidden, as its script brings it in later.
 */
import { skin } from '../../engine/skin/skin.ts';
import { fill } from '../../ui/skins/look.ts';
import { around, point, triumphant } from '../sceneLook.ts';
import type { EffectTaskFinish } from './EffectTaskFinish.ts';

const SIZE = { width: 700, height: 480 };
/**
 * Comes to 350; the pieces take their x from it, so they follow a change of width.
 */
const MIDDLE = SIZE.width / 2;

/** Just above the strip with the next task, and below the middle, where the reward comes up. */
export const EffectTaskfinish = skin<EffectTaskFinish>(({ Group, Image, Label }, { text }) => (
  <Group {...fill}>
    <Group part="m_pMainGroup" {...SIZE} horizontalCenter={0} bottom={345}>
      <Group part="EffectGroup" {...point(MIDDLE, 300)} />
      <Image part="ImageGrass" source="FTaskEffect_Laurel_png" {...around(MIDDLE, 262, 560, 560)} />
      <Image part="ImageBG" source="FBadgeEffect_Ribbon_png" {...around(MIDDLE, 395, 680, 170)} />
      <Label
        part="Title"
        text={text(743030)}
        {...around(MIDDLE, 378, 660, 120)}
        {...triumphant}
        size={94}
        visible={false}
      />
    </Group>
  </Group>
));
