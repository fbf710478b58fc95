import { skin } from '../../../engine/skin/skin.ts';
import { colours, fill, inTheEvening, outlined } from '../../../ui/skins/look.ts';
import type { FightRecordRow } from './FightRecordRow.ts';
import type { RobbedRecordBase } from './RobbedRecordBase.ts';
import type { RobbedShopListItem } from './RobbedShopListItem.ts';
import type { RobbedShopListView } from './RobbedShopListView.ts';

export const RobbedShopListSkin = skin<RobbedShopListView>(({ Page, Banner, Body, ListBox }) => (
  <Page>
    <Banner board parts={{ backdrop: 'imgAbout' }}>
      <Body part="lblAbout" size={26} textAlign="center" />
    </Banner>
    <ListBox part="m_pListView" emptyPicture="FCat_Shield_png" />
  </Page>
));

const onGround = { ...outlined, stroke: 4, strokeColor: 0x3a1a2e } as const;

/** The shop in the light, and how many customers have changed sides. */
export const RobbedShopListItemSkin = skin<RobbedShopListItem>(
  ({ Group, Image, Column, Label, Rich, Meter }, { text }) => (
    <Group height={230}>
      <Image part="imgGround" source="FRobbed_Held_png" />
      <Image part="imgIcon" width={164} height={188} x={15} y={6} />
      <Column left={214} right={26} verticalCenter={-4} gap={4}>
        <Label part="lblName" size={30} {...onGround} fit="shrink" />
        <Label part="lblCompany" size={21} {...onGround} stroke={3} fit="shrink" />
        <Rich part="lblCustomers" size={30} bold textColor={colours.white} recolour={inTheEvening} />
        <Meter part="timeLeft" bare colour="yellow" caption={text(508589)} recolour={inTheEvening} />
        <Label part="lblPlace" size={21} bold textColor={colours.white} height={40} verticalAlign="middle" />
      </Column>
    </Group>
  ),
);

export const RobbedRecordBaseSkin = skin<RobbedRecordBase>(({ Page, Image, ListBox }) => (
  <Page>
    <Image source="FNoticeScene_Duels_png" />
    <ListBox part="m_pListView" emptyPicture="FCat_Shield_png" />
  </Page>
));

export const RobbedRecordItemSkin = skin<FightRecordRow>(
  ({ Card, Group, Image, Icon, Column, Rich, Small, ComButton }, { text }) => (
    <Card well parts={{ plate: 'imgPlate' }}>
      <Group width={122} height={140}>
        <Image part="imgBuilding" {...fill} />
        <Icon part="imgOutcome" size={60} left={-4} bottom={0} />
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
