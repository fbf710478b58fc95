import { skin } from '../../engine/skin/skin.ts';
import { colours, fill, inTheEvening } from '../../ui/skins/look.ts';
import { HelpBubble, HelpButton } from '../helpBubble.tsx';
import type { RoleTitleList } from './RoleTitleList.ts';
import { RoleTitleListItem } from './RoleTitleListItem.ts';

/** Framed certificates hang on the wall of the study. */
export const Role_RoleTitleList = skin<RoleTitleList>(
  ({ Group, Page, Image, Row, Column, Icon, Meter, Small, ListBox }, { text }) => (
    <Group width={690} height={900}>
      <Page room="FRoom_PortraitWalls_png">
        <Group>
          <Image source="FRoleTitles_Plank_png" {...fill} />
          <Row left={16} right={10} top={8} bottom={14}>
            <Icon source="FRoleTitles_Shelf_png" size={88} />
            <Column grow gap={2}>
              <Meter part="total" bare colour="yellow" caption={text(118523)} recolour={inTheEvening} />
              <Small text={text(118524)} size={22} textColor={colours.title} />
            </Column>
            <HelpButton />
          </Row>
        </Group>
        <ListBox inRoom="light" part="titles" rowClass={RoleTitleListItem} tiles={2} rowSpacing={6} />
      </Page>
      <HelpBubble x={670} y={110} text={text('titles.tip')} />
    </Group>
  ),
);

const INK = { name: 0x6b3a1c, words: 0x6a5448 };

export const Role_RoleTitleListItem = skin<RoleTitleListItem>(
  ({ Group, Image, Row, Column, Icon, Heading, Rich, Small, Tag, Countdown, ComButton }, { text, data }) => (
    <Group width={324} height={296}>
      <Group part="ContentGroup" {...fill}>
        <Image
          source={data(({ isActivate }) => (isActivate ? 'FRoleTitles_Held_png' : 'FRoleTitles_Lacking_png'))}
          {...fill}
        />
        <Icon part="imgIcon" size={108} x={28} y={26} />
        <Column left={140} right={30} top={32} gap={0}>
          <Heading part="lblName" size={25} textColor={INK.name} textAlign="center" maxLines={2} />
          <Rich part="lblAddition" size={21} bold textAlign="center" />
        </Column>
        <Rich
          part="lblCondition"
          size={21}
          textColor={INK.words}
          textAlign="center"
          lineSpacing={1}
          left={32}
          right={32}
          top={140}
        />
        <Column width={256} horizontalCenter={0} bottom={30} gap={2}>
          <Tag part="markHeld" colour="green" text={text(118509)} />
          <Countdown part="lblTime" size={21} textAlign="center" />
          <Row horizontalAlign="center">
            <ComButton part="btnGet" currentState="SBlue" />
            <Small part="lblLook" text={text(118526)} size={22} textColor={colours.text} underline touchEnabled />
          </Row>
        </Column>
      </Group>
    </Group>
  ),
);
