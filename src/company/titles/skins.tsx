/*
 * Lays out the title list's page and a single row of it. Each `part` names the field of the panel
 * or row class that the element fills, so a part and its `declare` have to be renamed together.
 */
import { skin } from '../../engine/skin/skin.ts';
import { colours, fill, sizes } from '../../ui/skins/look.ts';
import { HelpBubble, HelpButton } from '../helpBubble.tsx';
import type { RoleTitleList } from './RoleTitleList.ts';
import { RoleTitleListItem } from './RoleTitleListItem.ts';

/**
 * `height={NaN}` comes after the spread of `fill` and so replaces any height given there. The
 * bubble is a sibling of the page, placed by its own x and y.
 */
export const Role_RoleTitleList = skin<RoleTitleList>(
  ({ Group, Page, Banner, Row, Meter, Small, ListBox }, { text }) => (
    <Group width={690} height={900}>
      <Page {...fill} height={NaN} room="FRoom_Office_png">
        <Banner scene="Hall" presenter="Officer" picture="FRoleTitles_Shelf_png" pictureSize={88}>
          <Row>
            <Meter part="total" bare colour="yellow" caption={text(118523)} grow />
            <HelpButton />
          </Row>
          <Small text={text(118524)} />
        </Banner>
        <ListBox inRoom="light" part="titles" rowClass={RoleTitleListItem} />
      </Page>
      <HelpBubble x={660} y={166} text={text('titles.tip')} />
    </Group>
  ),
);

/**
 * The right-hand column holds the parts for both states; `dataChanged` shows either the tag and
 * countdown or the button, and the link below it for constellation titles.
 */
export const Role_RoleTitleListItem = skin<RoleTitleListItem>(
  ({ ListRow, Column, Icon, Heading, Rich, Small, Tag, Countdown, ComButton }, { text, data }) => (
    <ListRow well marked={data(({ isActivate }) => isActivate)} gap={14}>
      <Icon part="imgIcon" size={118} />
      <Column grow gap={2}>
        <Heading part="lblName" />
        <Rich part="lblAddition" size={20} bold />
        <Rich part="lblCondition" size={sizes.small} textColor={colours.soft} lineSpacing={2} />
      </Column>
      <Column width={150} gap={6}>
        <Tag part="markHeld" colour="green" text={text(118509)} />
        <Countdown part="lblTime" size={21} textAlign="center" />
        <ComButton part="btnGet" currentState="SBlue" />
        <Small part="lblLook" text={text(118526)} textColor={colours.text} underline textAlign="center" touchEnabled />
      </Column>
    </ListRow>
  ),
);
