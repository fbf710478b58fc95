import { skin } from '../../engine/skin/skin.ts';
import type { TalkFailStaffItem } from './TalkFailStaffItem.ts';
import type { TalkFailTipItem } from './TalkFailTipItem.ts';
import type { TalkFailTipView } from './TalkFailTipView.ts';
import { colours, fill } from '../skins/look.ts';

export const TalkFailTipSkin = skin<TalkFailTipView>(({ Group, Image, Scroller, CCList }) => (
  <Group width={684} height={1070}>
    <Image source="FCommon_Inset_png" left={12} right={12} top={14} height={184} />
    <Group part="m_pStaffGrp" layout="row" gap={10} horizontalAlign="center" left={12} right={12} top={28} />
    <Scroller left={12} right={12} top={210} bottom={12} horizontalPolicy="off">
      <CCList part="m_pListView" gap={8} />
    </Scroller>
  </Group>
));

export const TalkFailTipItemSkin = skin<TalkFailTipItem>(({ Group, Image, Label, ComButton }) => (
  <Group height={112}>
    <Image source="FCommon_ListItemBg_png" {...fill} />
    <Image part="img_icon" x={16} width={80} height={80} verticalCenter={0} />
    <Group layout="column" gap={4} left={112} right={170} verticalCenter={0}>
      <Label part="TitleLbl" size={26} bold textColor={colours.heading} left={0} right={0} fit="shrink" />
      <Label part="TipLbl" size={21} left={0} right={0} maxLines={2} />
    </Group>
    <ComButton part="m_pComBtn" currentState="SYellow" right={16} verticalCenter={0} />
  </Group>
));

export const TalkFailStaffItemSkin = skin<TalkFailStaffItem>(({ Group, Image, Label, StaffHeadIcon }) => (
  <Group width={98} height={158}>
    <Image part="m_pHeadBg" left={0} right={0} top={0} height={98} />
    <StaffHeadIcon part="m_pIcon" x={5} y={5} width={88} height={84} />
    <Label part="m_pNameLbl" size={19} bold left={0} right={0} top={104} textAlign="center" fit="shrink" />
    <Label
      part="m_pScoreLbl"
      size={20}
      textColor={colours.met}
      left={0}
      right={0}
      bottom={0}
      textAlign="center"
      fit="shrink"
    />
  </Group>
));
