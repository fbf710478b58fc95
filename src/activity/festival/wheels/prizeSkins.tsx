/*
 * Lays out one prize of a wheel, 130 by 130, and gives that one layout to three skin names, so a
 * change here shows on all three.
 */
import { Rect } from '../../../engine/geometry.ts';
import { skin } from '../../../engine/skin/skin.ts';
import { fill, outlined } from '../../../ui/skins/look.ts';
import type { CoinLuckyRollerItem } from '../CoinLuckyRollerItem.ts';

/** The light is seen on the plate alone. */
const PLATE = new Rect(16, 16, 98, 98);

/**
 * Picture and icon share a group anchored at its centre, 65 by 65, so it can turn or grow in place
 * while the count stays still. The sweep starts out of sight: y -200 plus height 80 ends at -120,
 * above the mask's top at 16.
 */
const prize = skin<CoinLuckyRollerItem>(({ Group, Image, Label, ItemIcon }) => (
  <Group width={130} height={130} verticalCenter={0}>
    <Group part="IconGroup" width={130} height={130} anchorX={65} anchorY={65} x={65} y={65}>
      <Image source="FWheels_Prize_png" {...fill} />
      <ItemIcon part="ItemIcon" horizontalCenter={0} verticalCenter={0} />
    </Group>
    <Group mask={PLATE} {...fill} touchThrough>
      <Image part="ImgSaoguang" source="FCommonEffect_Sweep_png" x={-15} y={-200} width={160} height={80} />
    </Group>
    {/* Never under its neighbour, wherever the wheel stops. */}
    <Label
      part="ItemNum"
      {...outlined}
      stroke={5}
      size={36}
      left={13}
      right={13}
      bottom={8}
      textAlign="right"
      fit="shrink"
    />
  </Group>
));

export const CoinLuckyRollerItemSkin = prize;
export const FestivalRollerItemSkin = prize;
export const LuckyRollerItemSkin = prize;
