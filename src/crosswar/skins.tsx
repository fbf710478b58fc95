import { skin } from '../engine/skin/skin.ts';
import { fill } from '../ui/skins/look.ts';
import type { CrossWarRecord } from './CrossWarRecord.ts';
import type { CrossWarSearchItem } from './CrossWarSearchItem.ts';

export const CrossWarRecordSkin = skin<CrossWarRecord>(({ Group, Label, Scroller, CCList }) => (
  <Group width={684} height={1000}>
    <Label part="label_tip" size={24} left={40} right={40} top={420} textAlign="center" />
    <Scroller left={12} right={12} top={12} bottom={12} horizontalPolicy="off">
      <CCList part="list_record" gap={8} />
    </Scroller>
  </Group>
));

export const CrossWarSearchItemSkin = skin<CrossWarSearchItem>(({ Group, Image, Label, CCImage }) => (
  <Group height={124}>
    <Image source="FCommon_ListItemBg_png" {...fill} />
    <Image part="ItemBg" source="FCommon_ListItemSelBg_png" {...fill} visible={false} />
    <Image source="FCommon_HeadBg_png" x={14} width={98} height={98} verticalCenter={0} />
    <CCImage part="HeadIcon" x={20} width={86} height={86} verticalCenter={-1} />
    <Label part="Name" size={26} bold left={128} right={20} top={24} fit="shrink" />
    <Group layout="row" gap={2} left={128} right={20} bottom={24}>
      <Label part="ClanName" size={22} textColor={0x5d8ca3} />
      <Label part="ClanLable" size={22} maxWidth={400} fit="shrink" />
    </Group>
  </Group>
));
