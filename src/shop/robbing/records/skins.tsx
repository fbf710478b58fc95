import { skin } from '../../../engine/skin/skin.ts';
import { colours } from '../../../ui/skins/look.ts';
import type { FightRecordRow } from './FightRecordRow.ts';
import type { RobbedRecordBase } from './RobbedRecordBase.ts';
import type { RobbedShopListItem } from './RobbedShopListItem.ts';
import type { RobbedShopListView } from './RobbedShopListView.ts';

export const RobbedShopListSkin = skin<RobbedShopListView>(({ Page, Banner, Body, ListBox }) => (
  <Page>
    <Banner parts={{ picture: 'imgAbout' }} pictureSize={80}>
      <Body part="lblAbout" />
    </Banner>
    <ListBox part="m_pListView" />
  </Page>
));

export const RobbedShopListItemSkin = skin<RobbedShopListItem>(
  ({ ListRow, Image, Row, Column, Heading, Body, Rich, Meter }, { text }) => (
    <ListRow>
      <Image part="imgIcon" width={119} height={136} />
      <Column grow gap={4}>
        <Row>
          <Heading part="lblName" fit="shrink" grow />
          <Body part="lblPlace" size={21} height={44} verticalAlign="middle" />
        </Row>
        <Body part="lblCompany" textColor={colours.soft} fit="shrink" />
        <Rich part="lblCustomers" />
        <Meter part="timeLeft" bare caption={text(508589)} />
      </Column>
    </ListRow>
  ),
);

export const RobbedRecordBaseSkin = skin<RobbedRecordBase>(({ Page, ListBox }) => (
  <Page>
    <ListBox part="m_pListView" emptyPicture="FRobbed_Swords_png" />
  </Page>
));

export const RobbedRecordItemSkin = skin<FightRecordRow>(
  ({ Card, Group, Image, Icon, Column, Rich, Small, ComButton }, { text }) => (
    <Card parts={{ plate: 'imgPlate' }}>
      <Group width={92} height={104}>
        <Image part="imgBuilding" width={91} height={104} />
        <Icon part="imgOutcome" size={56} x={-10} y={52} />
      </Group>
      <Column grow gap={6}>
        <Rich part="lblStory" size={21} />
        <Small part="lblTime" textColor={colours.soft} />
      </Column>
      <ComButton part="btnSee" currentState="SBlue" width={118} text={text(715005)} />
    </Card>
  ),
);

export const Development_DevelopmentStrikeRecordItem = RobbedRecordItemSkin;
