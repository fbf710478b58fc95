/*
 * Stacks the 750 by 450 scene from back to front: sea, cloud, gulls, ship, then spray. Sea, cloud
 * and gulls each have a group of their own, so BmMainEffect can slide them at different speeds.
 */
import { skin } from '../../../engine/skin/skin.ts';
import type { BmMainEffect } from './BmMainEffect.ts';

export const BmMainEffectSkin = skin<BmMainEffect>(({ Group, Image }) => (
  <Group width={750} height={450}>
    <Group part="group_sea">
      <Group part="group_bg" />
      <Group part="group_effcet" />
    </Group>
    <Group part="group_cloud">
      <Image part="img_cloud" source="FBlackMarket_Cloud_png" width={220} height={84} y={84} visible={false} />
    </Group>
    <Group part="group_seagulls" y={70} height={130} visible={false} />
    <Group width={750} height={366}>
      <Image part="img_ship" />
    </Group>
    <Group part="group_shipEff" />
  </Group>
));
