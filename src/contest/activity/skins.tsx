import { skin } from '../../engine/skin/skin.ts';
import { colours, fill, inTheEvening, outlined } from '../../ui/skins/look.ts';
import type { ClanActivityItem } from './ClanActivityItem.ts';
import type { ClanActivitySubView } from './ClanActivitySubView.ts';

const line = { size: 21, bold: true, textColor: colours.white };

export const ClanActivitySubSkin = skin<ClanActivitySubView>(({ Page, ListBox }) => (
  <Page>
    <ListBox part="activities" />
  </Page>
));

export const ClanActivityItemSkin = skin<ClanActivityItem>(
  ({ Group, Box, Image, Column, Row, Icon, Title, Body, Rich, Tag }, { text }) => (
    <Group height={188}>
      <Group part="grpBanner" {...fill}>
        {/* The words are white, and may be there before their picture. */}
        <Box color={colours.frame} radius={28} left={3} right={3} top={3} bottom={3} />
        <Image part="imgBanner" {...fill} touchEnabled />
        <Image part="imgVeil" source="FClanActivity_Veil_png" {...fill} />
        <Column left={24} width={450} top={16} gap={6}>
          <Row gap={12}>
            <Title part="lblTitle" {...outlined} fit="shrink" />
            <Tag part="tagHolding" text={text('clanActivity.holding')} />
          </Row>
          <Body part="lblState" {...line} bold={false} />
        </Column>
        <Row left={24} right={20} height={44} bottom={8} gap={12}>
          <Rich part="lblCount" {...line} />
          <Rich part="lblInfo" {...line} recolour={inTheEvening} />
          <Row part="grpTime" gap={6}>
            <Icon source="FCommon_TimeSign_png" size={28} />
            <Body part="lblTime" {...line} textColor={0x85f5ff} />
          </Row>
          <Row part="grpNotice" gap={8}>
            <Icon source="FClanActivity_Lock_png" size={30} />
            <Body part="lblPrompt" {...line} />
            <Body part="lblOpens" {...line} textColor={0xffe27a} fit="shrink" />
          </Row>
        </Row>
        <Icon part="imgDot" source="FCommon_RedDot_png" size={30} right={8} top={8} />
      </Group>
      <Icon part="btnTip" source="FClanActivity_Tip_png" size={60} right={0} top={0} />
    </Group>
  ),
);
