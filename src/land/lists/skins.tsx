import { Rect } from '../../engine/geometry.ts';
import { skin } from '../../engine/skin/skin.ts';
import { colours, fill, sizes } from '../../ui/skins/look.ts';
import type { BlockItemView } from './BlockItemView.ts';
import type { PublicListItem } from './PublicListItem.ts';
import type { PublicListPanel } from './PublicListPanel.ts';

export const PublicListSkin = skin<PublicListPanel>(({ Page, Card, Icon, Rich, ListBox, ComButton }, { text }) => (
  <Page>
    <ListBox part="list" tiles={2} rowSpacing={9} parts={{ line: 'NoticeLbl' }} emptyPicture="FCat_Shovel_png" />
    <Card look="inset">
      <Icon source="FLand_Estate_png" size={64} />
      <Rich part="TipsLbl" size={sizes.small} grow />
      <ComButton part="m_pSortBtn" currentState="SBlue" text={text('land.sort')} />
    </Card>
  </Page>
));

/** Two stand side by side, and two lines of them are seen whole. */
const TILE = { width: 325, height: 380 };
const below = { textAlign: 'center', fit: 'shrink', left: 14, right: 14 } as const;
const lawn = { source: 'FLand_Lawn_png', x: 8, width: 309 } as const;

/** A building rises from its lawn over the edge of its card, above what it brings. */
export const PublicListItemSkin = skin<PublicListItem>(
  ({ Group, Image, FrameImage, Row, Icon, Label, Heading, Small, Tag }) => (
    <Group {...TILE}>
      <Group part="ContentGroup" {...fill}>
        <FrameImage source="FCommon_ListItemBg_png" {...fill} top={10} />
        <Image {...lawn} y={18} height={206} />
        <Image part="imgIcon" width={206} height={236} x={60} y={-4} />
        <Icon part="img_isConfig" source="FActivity_BcForbid_png" size={44} x={18} y={28} visible={false} />
        <Row right={16} y={26}>
          <Tag colour="blue" parts={{ label: 'lblSize' }} />
        </Row>
        <Heading part="lblName" size={29} {...below} y={230} />
        <Small part="lblPlace" size={21} horizontalCenter={0} y={258} height={40} verticalAlign="middle" />
        <Label part="lblRate" size={32} bold textColor={colours.met} {...below} y={298} />
        <Row left={18} right={18} y={341}>
          <Small part="lblRange" size={21} grow />
          <Small part="lblStaff" size={21} />
        </Row>
      </Group>
    </Group>
  ),
);

/** Above the sign the picture of idle land is empty: taps there are meant for the land before. */
const ON_LAWN = new Rect(0, 69, 271, 218);

/** A large view of the land over where it is and what it is worth. Four are seen whole. */
export const BlockItemSkin = skin<BlockItemView>(({ Group, Image, FrameImage, Icon, Heading, Body }) => (
  <Group {...TILE}>
    <Group part="ContentGroup" {...fill}>
      <FrameImage source="FCommon_ListItemBg_png" {...fill} />
      <Image {...lawn} y={8} height={218} />
      <Image part="imgIdle" width={271} height={309} x={28} y={-61} mask={ON_LAWN} />
      <Icon source="FCommon_LocationPin_png" size={60} right={12} y={14} />
      <Heading part="lblPlace" size={30} {...below} y={238} />
      <Heading part="lblPeople" size={27} textColor={colours.met} {...below} y={279} />
      <Body part="lblTime" size={22} textColor={colours.gold} bold {...below} y={322} />
    </Group>
  </Group>
));
