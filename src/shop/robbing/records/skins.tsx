/*
 * Lays out the robbing lists, their rows and the records of past duels. Each skin is typed by the
 * class that it serves, and the name in a part attribute is the field through which that class
 * reaches the piece. Renaming a part therefore means renaming the field as well. Texts and
 * pictures that change are left out here, since the classes set them.
 */
import { skin } from '../../../engine/skin/skin.ts';
import { colours, fill } from '../../../ui/skins/look.ts';
import type { FightRecordRow } from './FightRecordRow.ts';
import type { RobbedRecordBase } from './RobbedRecordBase.ts';
import type { LoneRobbedShopItem, RobbedShopListItem } from './RobbedShopListItem.ts';
import type { RobbedShopListView } from './RobbedShopListView.ts';

/**
 * The banner draws its own backdrop; the parts entry hands that inner picture to the view as
 * imgAbout, so that the view can set its source.
 */
export const RobbedShopListSkin = skin<RobbedShopListView>(({ Page, Banner, Body, ListBox }) => (
  <Page>
    <Banner board parts={{ backdrop: 'imgAbout' }}>
      <Body part="lblAbout" size={26} textAlign="center" />
    </Banner>
    <ListBox part="m_pListView" emptyPicture="FCat_Shield_png" />
  </Page>
));

/**
 * The halo comes first so that the building is drawn over it. The icon takes 4 + 192 = 196 of the
 * group's 204 in height.
 */
export const RobbedShopListItemSkin = skin<RobbedShopListItem>(
  ({ ListRow, Group, Image, Column, Heading, Body, Rich, Meter }, { text }) => (
    <ListRow well gap={20}>
      <Group width={200} height={204}>
        <Image source="FCommon_Halo_png" {...fill} />
        <Image part="imgIcon" width={168} height={192} horizontalCenter={0} y={4} />
      </Group>
      <Column grow gap={4}>
        <Heading part="lblName" size={28} fit="shrink" />
        <Body part="lblCompany" textColor={colours.soft} fit="shrink" />
        <Rich part="lblCustomers" size={26} bold />
        <Meter part="timeLeft" bare caption={text(508589)} />
        <Body part="lblPlace" size={21} height={44} verticalAlign="middle" />
      </Column>
    </ListRow>
  ),
);

/**
 * Keeps all part names of the ordinary row, because LoneRobbedShopItem runs the inherited drawing
 * code on it, and adds imgScene for its own.
 */
export const LoneRobbedShopSkin = skin<LoneRobbedShopItem>(
  ({ ListRow, Group, Image, Row, Heading, Body, Rich, Meter }, { text }) => (
    <ListRow column well height={604} gap={8}>
      <Group width={632} height={330}>
        <Image part="imgScene" {...fill} />
        <Image part="imgIcon" width={238} height={272} x={16} y={34} />
      </Group>
      <Row>
        <Heading part="lblName" size={34} fit="shrink" grow />
        <Body part="lblPlace" size={21} height={44} verticalAlign="middle" />
      </Row>
      <Body part="lblCompany" size={26} textColor={colours.soft} fit="shrink" />
      <Rich part="lblCustomers" size={44} bold />
      <Meter part="timeLeft" bare caption={text(508589)} />
    </ListRow>
  ),
);

export const RobbedRecordBaseSkin = skin<RobbedRecordBase>(({ Page, Image, ListBox }) => (
  <Page>
    <Image source="FNoticeScene_Duels_png" />
    <ListBox part="m_pListView" emptyPicture="FCat_Shield_png" />
  </Page>
));

/**
 * The negative left lets the outcome icon stand out 4 beyond the edge of the building's picture.
 */
export const RobbedRecordItemSkin = skin<FightRecordRow>(
  ({ Card, Group, Image, Icon, Column, Row, Rich, Small, ComButton }, { text }) => (
    <Card well parts={{ plate: 'imgPlate' }}>
      <Group width={146} height={167}>
        <Image part="imgBuilding" {...fill} />
        <Icon part="imgOutcome" size={60} left={-4} bottom={0} />
      </Group>
      <Column grow gap={6}>
        <Rich part="lblStory" size={24} />
        <Row>
          <Small part="lblTime" textColor={colours.soft} grow />
          <ComButton part="btnSee" currentState="SBlue" text={text(715005)} />
        </Row>
      </Column>
    </Card>
  ),
);

/**
 * The same skin object under a second name, so a change to the layout above shows in both.
 */
export const Development_DevelopmentStrikeRecordItem = RobbedRecordItemSkin;
