import { Rect } from '../../engine/geometry.ts';
import { skin } from '../../engine/skin/skin.ts';
import { colours, fill, sizes } from '../../ui/skins/look.ts';
import type { BlockItemView } from './BlockItemView.ts';
import type { PublicListItem } from './PublicListItem.ts';
import type { PublicListPanel } from './PublicListPanel.ts';

export const PublicListSkin = skin<PublicListPanel>(({ Page, Card, Icon, Rich, ListBox, ComButton }, { text }) => (
  <Page>
    <ListBox part="list" rowSpacing={2} parts={{ line: 'NoticeLbl' }} emptyPicture="FCat_Shovel_png" />
    <Card look="inset">
      <Icon source="FLand_Estate_png" size={64} />
      <Rich part="TipsLbl" size={sizes.small} grow />
      <ComButton part="m_pSortBtn" currentState="SBlue" text={text('land.sort')} />
    </Card>
  </Page>
));

const row = { width: 658, height: 212 } as const;
const lawn = { source: 'FLand_Lawn_png', x: 8, y: 22 } as const;

/** A building rises from its lawn over the edge of the row, beside what it brings. */
export const PublicListItemSkin = skin<PublicListItem>(
  ({ Group, Image, FrameImage, Row, Icon, Label, Heading, Small, Tag }) => (
    <Group {...row}>
      <Group part="ContentGroup" {...fill}>
        <FrameImage source="FCommon_ListItemBg_png" {...fill} top={14} />
        <Image {...lawn} />
        <Image part="imgIcon" width={180} height={206} x={43} y={0} />
        <Icon part="img_isConfig" source="FActivity_BcForbid_png" size={40} x={16} y={30} visible={false} />
        <Row left={274} right={16} y={24}>
          <Heading part="lblName" size={29} fit="shrink" grow />
          <Tag colour="blue" parts={{ label: 'lblSize' }} />
        </Row>
        <Small part="lblPlace" size={22} x={274} y={54} height={40} verticalAlign="middle" />
        <Label part="lblRate" size={38} bold textColor={colours.met} left={274} right={16} y={104} fit="shrink" />
        <Row left={274} right={18} y={160}>
          <Small part="lblRange" size={23} grow />
          <Small part="lblStaff" size={23} />
        </Row>
      </Group>
    </Group>
  ),
);

/** Above the sign the picture of idle land is empty: taps there are meant for the row before. */
const WITHIN_ROW = new Rect(0, 34, 219, 212);

export const BlockItemSkin = skin<BlockItemView>(({ Group, Image, FrameImage, Icon, Heading, Body }) => (
  <Group {...row}>
    <Group part="ContentGroup" {...fill}>
      <FrameImage source="FCommon_ListItemBg_png" {...fill} top={14} />
      <Image {...lawn} />
      <Image part="imgIdle" width={219} height={250} x={24} y={-34} mask={WITHIN_ROW} />
      <Heading part="lblPlace" size={30} left={274} right={80} y={32} fit="shrink" />
      <Icon source="FCommon_LocationPin_png" size={56} right={16} y={26} />
      <Heading part="lblPeople" size={30} left={274} right={16} y={84} fit="shrink" />
      <Body part="lblTime" size={24} textColor={colours.gold} left={274} right={16} y={140} fit="shrink" />
    </Group>
  </Group>
));
