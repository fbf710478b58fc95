import type { Label } from '../../engine/kit/Label.ts';
import { type Bound, type Part, piece, skin } from '../../engine/skin/skin.ts';
import { colours, fill } from '../../ui/skins/look.ts';
import type { RoleCardShopSurvey } from './RoleCardShopSurvey.ts';
import { RoleCardShopSurveyItem } from './RoleCardShopSurveyItem.ts';

/** The combo lies over the page, so that its open list covers the rows. */
export const Role_RoleCardShopSurvey = skin<RoleCardShopSurvey>(
  ({ Group, Page, Row, Icon, Body, ListBox, SelectTag, ComButton }, { text }) => (
    <Group width={690} height={960}>
      <Page {...fill} height={NaN} room="FRoom_OfficeWalls_png">
        <Row height={62} horizontalAlign="right">
          <ComButton part="btnSort" currentState="SBlue" text={text('land.sort')} />
        </Row>
        <ListBox inRoom="light" part="shops" rowClass={RoleCardShopSurveyItem} emptyPicture="FCat_Glass_png" />
        <Row>
          <Icon source="FVisits_Detective_png" size={76} />
          <Body part="lblHint" textColor={colours.soft} grow />
          <ComButton part="btnSurvey" currentState="Yellow" text={text(712151)} />
        </Row>
      </Page>
      <SelectTag part="companies" x={16} y={16} width={460} />
    </Group>
  ),
);

const Figure = piece<
  { part: Part<RoleCardShopSurveyItem, Label>; caption: Bound<string>; colour?: number; width?: number },
  RoleCardShopSurveyItem
>(({ part, caption, colour = colours.text, width = 130 }, { Column, Small, Heading }) => (
  <Column width={width} gap={0}>
    <Small text={caption} />
    <Heading part={part} size={24} textColor={colour} fit="shrink" />
  </Column>
));

export const Role_RoleCardShopSurveyItem = skin<RoleCardShopSurveyItem>(
  ({ ListRow, Image, Icon, Column, Row, Heading, Body }, { text }) => (
    <ListRow well>
      <Image part="imgShop" width={126} height={144} />
      <Column grow gap={0}>
        <Heading part="lblName" />
        <Row part="btnPlace" height={52} gap={6} touchEnabled>
          <Icon source="FVisits_Pin_png" size={30} />
          <Body part="lblPlace" size={21} underline textColor={colours.met} fit="auto" />
        </Row>
        <Row gap={10}>
          <Figure part="lblIncome" caption={text(712105)} colour={colours.gold} width={190} />
          <Figure part="lblCustomers" caption={text(712106)} />
          <Figure part="lblStrength" caption={text(712107)} />
        </Row>
      </Column>
    </ListRow>
  ),
);
