import { skin } from '../../engine/skin/skin.ts';
import { colours, fill, sizes } from '../../ui/skins/look.ts';
import { PlacePill } from '../../ui/skins/placePill.tsx';
import type { BlockItemView } from './BlockItemView.ts';
import type { PublicListItem } from './PublicListItem.ts';
import type { PublicListPanel } from './PublicListPanel.ts';

export const PublicListSkin = skin<PublicListPanel>(({ Page, Card, Icon, Rich, ListBox, ComButton }, { text }) => (
  <Page>
    <ListBox part="list" tiles={2} parts={{ line: 'NoticeLbl' }} emptyPicture="FCat_Shovel_png" />
    <Card look="inset">
      <Icon source="FLand_Estate_png" size={64} />
      <Rich part="TipsLbl" size={sizes.small} grow />
      <ComButton part="m_pSortBtn" currentState="SBlue" text={text('land.sort')} />
    </Card>
  </Page>
));

const card = { width: 324, height: 316 } as const;

/** A building on its lawn. Its link stands in the sky: in the card's middle a tap is meant for the card. */
export const PublicListItemSkin = skin<PublicListItem>(
  ({ Group, Image, FrameImage, Row, Icon, Label, Heading, Small, Tag }) => (
    <Group {...card}>
      <Group part="ContentGroup" {...fill}>
        <FrameImage source="FCommon_ListItemBg_png" {...fill} />
        <Image source="FLand_Lawn_png" x={8} y={8} />
        <Image part="imgIcon" width={160} height={183} horizontalCenter={0} y={26} />
        <PlacePill />
        <Row right={12} y={160}>
          <Icon part="img_isConfig" source="FActivity_BcForbid_png" size={36} visible={false} />
          <Tag colour="blue" parts={{ label: 'lblSize' }} />
        </Row>
        <Heading part="lblName" size={25} left={12} right={12} y={208} textAlign="center" fit="shrink" />
        <Label
          part="lblRate"
          size={27}
          bold
          textColor={colours.met}
          left={12}
          right={12}
          y={238}
          textAlign="center"
          fit="shrink"
        />
        <Row left={16} right={16} y={276}>
          <Small part="lblRange" size={20} grow />
          <Small part="lblStaff" size={20} />
        </Row>
      </Group>
    </Group>
  ),
);

export const BlockItemSkin = skin<BlockItemView>(({ Group, Image, FrameImage, Icon, Heading, Body }) => (
  <Group {...card}>
    <Group part="ContentGroup" {...fill}>
      <FrameImage source="FCommon_ListItemBg_png" {...fill} />
      <Image source="FLand_Lawn_png" x={8} y={8} />
      <Image part="imgIdle" width={168} height={192} horizontalCenter={0} y={12} />
      <Icon source="FCommon_LocationPin_png" size={52} right={18} y={20} />
      <Heading part="lblPlace" size={26} left={12} right={12} y={208} textAlign="center" fit="shrink" />
      <Body part="lblPeople" left={12} right={12} y={240} textAlign="center" fit="shrink" />
      <Body
        part="lblTime"
        size={21}
        textColor={colours.gold}
        left={12}
        right={12}
        y={274}
        textAlign="center"
        fit="shrink"
      />
    </Group>
  </Group>
));
