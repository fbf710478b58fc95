import { skin } from '../../../engine/skin/skin.ts';
import { colours, inTheEvening, onColour, outlined, fill } from '../../../ui/skins/look.ts';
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
      <Group part="ContentGroup" {...fill}>
        <Image part="imgGround" source="FRobbed_Held_png" />
        <Image part="imgIcon" width={164} height={188} x={15} y={6} />
        <Column left={214} right={26} verticalCenter={-4} gap={4}>
          <Label part="lblName" size={30} {...onGround} fit="shrink" />
          <Label part="lblCompany" size={21} {...onGround} stroke={3} fit="shrink" />
          <Rich part="lblCustomers" size={30} bold textColor={colours.white} recolour={onColour} />
          <Meter part="timeLeft" bare colour="yellow" caption={text(508589)} recolour={inTheEvening} />
          <Label part="lblPlace" size={21} bold textColor={colours.white} height={40} verticalAlign="middle" />
        </Column>
      </Group>
    </Group>
  ),
);

export const RobbedRecordBaseSkin = skin<RobbedRecordBase>(({ Page, Image, ListBox }) => (
  <Page>
    <Image source="FNoticeScene_Duels_png" />
    <ListBox part="m_pListView" emptyPicture="FCat_Shield_png" />
  </Page>
));

/** The building that was fought over, on green where the player won. */
export const RobbedRecordItemSkin = skin<FightRecordRow>(
  ({ Group, Image, Icon, Column, Rich, Small, ComButton }, { text }) => (
    <Group height={184}>
      <Image part="imgPlate" />
      <Image part="imgBuilding" width={134} height={154} x={30} y={2} />
      <Icon part="imgOutcome" size={70} x={6} y={106} />
      <Column left={200} right={146} verticalCenter={-4} gap={4}>
        <Rich part="lblStory" size={21} bold textColor={colours.white} recolour={onColour} lineSpacing={2} />
        <Small part="lblTime" size={20} textColor={colours.white} />
      </Column>
      <ComButton part="btnSee" currentState="SYellow" width={118} right={18} verticalCenter={-4} text={text(715005)} />
    </Group>
  ),
);

export const Development_DevelopmentStrikeRecordItem = RobbedRecordItemSkin;
