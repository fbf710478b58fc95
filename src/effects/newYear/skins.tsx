/*
 * Lays out the New Year scene, with part names that match the fields EffNewYearCountDown declares.
 */
import { skin } from '../../engine/skin/skin.ts';
import { fill } from '../../ui/skins/look.ts';
import { around, MIDDLE, point, scenePicture, triumphant } from '../sceneLook.ts';
import { Scenery } from '../scenery.tsx';
import type { EffNewYearCountDown } from './EffNewYearCountDown.ts';

/**
 * Later parts cover earlier ones, so the gift lies over the rays and the bursts. The Box at alpha
 * 0 gives the gift a steady area for taps, whatever its sprites cover: it reaches from y -217 to
 * -217 + 597 = 380, which takes in the label too. The firework group takes no touches.
 */
export const NewYearCountDownView = skin<EffNewYearCountDown>(({ Group, Box, Image, Label }, { text }) => (
  <Group {...fill}>
    <Scenery place="city" touchEnabled>
      <Group {...scenePicture}>
        <Image source="FPromotions_Fireworks_png" />
      </Group>
    </Scenery>
    <Group part="m_pMainGroup" {...scenePicture}>
      <Group part="firework_group" {...fill} touchEnabled={false} touchChildren={false} />
      <Image part="lightImage" source="FPromotions_Rays_png" {...around(MIDDLE, 760, 640, 640)} visible={false} />
      <Group part="gift_group" {...point(MIDDLE, 760)}>
        <Box color={0xffffff} alpha={0} x={-300} y={-217} width={600} height={597} touchEnabled />
        <Label
          part="label_tip"
          text={text('public.tapToTake')}
          {...around(0, 320, 600, 60)}
          {...triumphant}
          size={32}
          stroke={5}
        />
      </Group>
      <Group part="text_group" {...point(MIDDLE, 330)} alpha={0}>
        <Image source="FBadgeEffect_Ribbon_png" {...around(0, 14, 700, 160)} />
        <Label text={text('promotions.newYear')} {...around(0, 0, 530, 100)} {...triumphant} />
      </Group>
    </Group>
  </Group>
));
