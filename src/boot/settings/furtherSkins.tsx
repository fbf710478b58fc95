import { skin } from '../../engine/skin/skin.ts';
import { colours, fill } from '../../ui/skins/look.ts';
import type { FAQItem, FAQView } from './FAQView.ts';
import type { ExpandButton } from '../main/ExpandButton.ts';
import type { ExpandPanel1 } from '../main/ExpandPanel1.ts';

const page = { width: 690, height: 860 };

export const ExpandSmallIconSkin = skin<ExpandButton>(({ Group, Image, Label }) => (
  <Group width={120} height={150}>
    <Image source="FCommon_ListItemBg_png" {...fill} />
    <Image part="imgIcon" width={88} height={88} horizontalCenter={0} top={10} />
    <Image part="RedDot" source="FCommon_RedDot_png" right={2} top={2} visible={false} />
    <Label
      part="labelDisplay"
      size={22}
      bold
      textColor={colours.text}
      left={6}
      right={6}
      bottom={12}
      textAlign="center"
      fit="shrink"
    />
  </Group>
));

const rows = { layout: 'tile', columns: 5, gap: 14, rowGap: 15, padding: 15 } as const;

export const SecretaryMoreSkin = skin<ExpandPanel1>(({ Group }) => (
  <Group width={page.width} height={520}>
    <Group part="topGroup" {...rows} left={0} top={0} />
    <Group part="bottomGroup" {...rows} left={0} top={360} />
  </Group>
));

export const SecretaryFAQSkin = skin<FAQView>(({ Group, Scroller, List }) => (
  <Group {...page}>
    <Scroller left={10} right={10} top={10} bottom={10} horizontalPolicy="off">
      <List part="list" gap={10} />
    </Scroller>
  </Group>
));

export const SecretaryFaqTitleItemSkin = skin<FAQItem>(({ Group, Image, Label }) => (
  <Group>
    <Image source="FCommon_ListItemBg_png" {...fill} />
    <Group layout="column" gap={8} left={20} right={20} top={16} bottom={18} touchThrough>
      <Label part="Title" size={24} bold textColor={colours.heading} left={0} right={0} />
      <Label part="Message" size={22} textColor={colours.text} left={0} right={0} />
    </Group>
  </Group>
));
