import { skin } from '../../engine/skin/skin.ts';
import { PieceWindow } from '../../ui/icons/itemsSkins.tsx';
import { colours, fill, outlined } from '../../ui/skins/look.ts';
import type { RewardItem } from '../RewardItem.ts';

const centred = { horizontalCenter: 0, verticalCenter: 0 };
const inCorner = { ...outlined, stroke: 4, left: 8, right: 10, y: 94, textAlign: 'right', fit: 'shrink' } as const;

export const SecretaryRewardItemSkin = skin<RewardItem>(({ Group, Box, Image, Label }, { text }) => (
  <Group width={130} height={176}>
    <Group part="m_pGroup" width={130} height={176}>
      <Image part="Bg" source="FCommon_IconBg168_png" width={130} height={130} />
      <Group width={130} height={126} touchThrough>
        <Image source="FCommonEffect_MapBag_png" {...centred} visible={false} states={{ gift: { visible: true } }} />
        <Image part="img_icon" width={84} height={84} {...centred} states={{ gift: { verticalCenter: -10 } }} />
        <Box
          part="Icon_mask"
          width={104}
          height={104}
          radius={10}
          {...centred}
          visible={false}
          states={{ gift: { height: 74, verticalCenter: -18 } }}
        />
        <Group part="m_pDrawingGroup" {...fill} visible={false}>
          <Image source="FCommonEffect_Drawing_png" {...centred} />
          <Image part="m_pDrawingImg" width={90} height={103} {...centred} />
        </Group>
        <Group part="m_pChipGroup" width={162.5} height={162.5} scaleX={0.8} scaleY={0.8} visible={false}>
          <Image source="FCommonEffect_PartBack_png" {...fill} />
          <PieceWindow />
        </Group>
      </Group>
      <Label part="lbl_time" size={20} {...outlined} stroke={3} horizontalCenter={0} y={8} visible={false} />
      <Label part="ylblTip" size={20} textColor={colours.soft} horizontalCenter={0} y={139} visible={false} />
      <Label part="reward_num" size={22} {...inCorner} />
      <Label
        part="TitleName"
        size={23}
        bold
        stroke={3}
        strokeColor={colours.white}
        left={-18}
        right={-18}
        y={139}
        textAlign="center"
        fit="shrink"
        visible={false}
      />
      <Label part="chargeNum" size={24} {...inCorner} visible={false} />
      <Group part="NeedGroup" x={-8} y={-8} visible={false}>
        <Image source="FCommon_Badge_png" {...fill} />
        <Label text={text('recommended')} size={20} bold textColor={colours.white} left={12} right={12} y={6} />
      </Group>
    </Group>
  </Group>
));
