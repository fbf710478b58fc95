import { skin } from '../../engine/skin/skin.ts';
import { colours, sizes } from '../../ui/skins/look.ts';
import { PlotView } from '../block/pieces.tsx';
import { IDLE_LAND_ICON } from '../block/places.ts';
import type { BlockItemView } from './BlockItemView.ts';
import type { PublicListItem } from './PublicListItem.ts';
import type { PublicListPanel } from './PublicListPanel.ts';

export const PublicListSkin = skin<PublicListPanel>(({ Page, Card, Icon, Rich, ListBox, ComButton }, { text }) => (
  <Page>
    <ListBox part="list" parts={{ line: 'NoticeLbl' }} emptyPicture="FLand_Estate_png" />
    <Card look="inset">
      <Icon source="FLand_Estate_png" size={64} />
      <Rich part="TipsLbl" size={sizes.small} grow />
      <ComButton part="m_pSortBtn" currentState="SBlue" text={text('land.sort')} />
    </Card>
  </Page>
));

export const PublicListItemSkin = skin<PublicListItem>(
  ({ ListRow, Image, Row, Column, Icon, Heading, Body, Small, Tag }) => (
    <ListRow>
      <PlotView>
        <Image part="imgIcon" width={133} height={152} horizontalCenter={0} bottom={-22} />
      </PlotView>
      <Column grow gap={6}>
        <Row>
          <Heading part="lblName" grow />
          <Icon part="img_isConfig" source="FActivity_BcForbid_png" size={36} visible={false} />
          <Tag colour="blue" parts={{ label: 'lblSize' }} />
        </Row>
        <Row>
          <Small part="lblRange" grow />
          <Small part="lblStaff" />
        </Row>
        <Body part="lblRate" bold textColor={colours.met} />
        <Row>
          <Body part="lblPlace" />
        </Row>
      </Column>
    </ListRow>
  ),
);

export const BlockItemSkin = skin<BlockItemView>(({ ListRow, Image, Icon, Column, Heading, Body }) => (
  <ListRow>
    <PlotView>
      <Image source={IDLE_LAND_ICON} width={126} height={144} horizontalCenter={0} bottom={2} />
    </PlotView>
    <Column grow gap={6}>
      <Heading part="lblPlace" />
      <Body part="lblPeople" />
      <Body part="lblTime" textColor={colours.gold} />
    </Column>
    <Icon source="FCommon_LocationPin_png" size={44} />
  </ListRow>
));
