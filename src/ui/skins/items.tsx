import { skin } from '../../engine/skin/skin.ts';
import type { ItemIcon } from '../ItemIcon.ts';

/** A framed picture with its number. What does not fit into the frame stands out on both sides. */
export const ItemIconSkin = skin<ItemIcon>(({ Group, Box, Label, CCImage }) => (
  <Group width={130} height={130}>
    <CCImage part="m_pItemBg" source="FCommon_IconBg168_png" left={0} right={0} top={0} bottom={0} />
    <CCImage part="m_pItemIcon" horizontalCenter={0} verticalCenter={0} />
    <Group part="m_pDrawingGroup" left={0} right={0} top={0} bottom={0} visible={false}>
      <CCImage source="FCommonEffect_Drawing_png" left={7} right={7} top={7} bottom={9} />
      <CCImage part="m_pDrawingImg" width={91} height={104} horizontalCenter={0} verticalCenter={-2} />
    </Group>
    <Group part="m_pChipGroup" left={0} right={0} top={0} bottom={0} visible={false}>
      <CCImage part="m_pChipBg" source="FCommonEffect_PartBack_png" left={0} right={0} top={0} bottom={0} />
      <CCImage part="m_pChipIcon" />
      <Box part="m_pChipMask" width={98} height={98} radius={12} horizontalCenter={0} verticalCenter={0} />
    </Group>
    <CCImage part="img_bag" source="FCommonEffect_MapBag_png" horizontalCenter={0} verticalCenter={0} visible={false} />
    <CCImage
      part="img_icon"
      width={110}
      height={110}
      horizontalCenter={0}
      verticalCenter={0}
      states={{ gift: { width: 74, height: 74, verticalCenter: -14 } }}
    />
    <Box part="Icon_mask" width={74} height={62} radius={8} horizontalCenter={0} verticalCenter={-20} visible={false} />
    <CCImage
      part="m_pQuestion_Img"
      source="FCommonEffect_Question_png"
      horizontalCenter={0}
      verticalCenter={0}
      visible={false}
    />
    <Label
      part="label_time"
      size={18}
      bold
      textColor={0xffffff}
      stroke={3}
      strokeColor={0x24577f}
      top={8}
      left={8}
      right={8}
      textAlign="center"
      fit="shrink"
      visible={false}
    />
    <Label
      part="lbl_num"
      size={22}
      bold
      textColor={0xffffff}
      stroke={4}
      strokeColor={0x24577f}
      bottom={8}
      left={8}
      right={10}
      textAlign="right"
      fit="shrink"
    />
  </Group>
));
