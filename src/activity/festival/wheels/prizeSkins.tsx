import { Rect } from '../../../engine/geometry.ts';
import { skin } from '../../../engine/skin/skin.ts';
import { fill } from '../../../ui/skins/look.ts';
import type { CoinLuckyRollerItem } from '../CoinLuckyRollerItem.ts';

/** The light is seen on the plate alone. */
const PLATE = new Rect(0, 0, 130, 130);

const prize = (plate: string, light: string) =>
  skin<CoinLuckyRollerItem>(({ Group, Image, Label, ItemIcon }) => (
    <Group width={130} height={162}>
      <Group part="IconGroup" width={130} height={130} anchorX={65} anchorY={65} x={65} y={65}>
        <Image source={plate} {...fill} />
        <ItemIcon part="ItemIcon" />
      </Group>
      <Group mask={PLATE} left={0} right={0} top={0} height={130} touchThrough>
        <Image part="ImgSaoguang" source={light} x={-15} y={-200} width={160} height={80} />
      </Group>
      <Label part="ItemNum" size={34} bold left={0} right={0} bottom={-8} textAlign="center" fit="shrink" />
    </Group>
  ));

export const CoinLuckyRollerItemSkin = prize('FCommon_ItemFrame5_png', 'FCommonEffect_Sweep_png');
export const FestivalRollerItemSkin = prize('FCommon_ItemFrame4_png', 'FCommonEffect_Sweep_png');
export const LuckyRollerItemSkin = prize('FCommon_ItemFrame3_png', 'FCommonEffect_Sweep_png');
