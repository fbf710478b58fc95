import type { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { skin } from '../../engine/skin/skin.ts';
import { lumo } from '../../lumo.ts';
import { colours, fill, inTheEvening } from '../../ui/skins/look.ts';
import type { HeadChoice, RoleHeadChange } from './RoleHeadChange.ts';
import { RoleHeadWindowItem } from './RoleHeadWindowItem.ts';
import type { RoleHeadWindowView } from './RoleHeadWindowView.ts';

export const Role_RoleHeadWindowView = skin<RoleHeadWindowView>(
  ({ Page, Group, Image, Row, RoleHeadView, Body, ListBox }, { text }) => (
    <Page room="FRoom_Office_png">
      <Group>
        <Image source="FHead_Profile_png" {...fill} />
        <Row gap={24} left={24} right={24} top={16} bottom={16}>
          <RoleHeadView part="headView" />
          <Body text={text('frames.intro')} recolour={inTheEvening} grow />
        </Row>
      </Group>
      <ListBox inRoom="light" part="windows" rowClass={RoleHeadWindowItem} />
    </Page>
  ),
);

/** The frame is what is chosen, so it is seen from near. */
export const Role_RoleHeadWindowItem = skin<RoleHeadWindowItem>(
  ({ ListRow, RoleHead, Column, Heading, Small, Countdown, Tag, ComButton }, { text }) => (
    <ListRow well>
      <RoleHead part="head" scaleX={1.4} scaleY={1.4} />
      <Column grow gap={4}>
        <Heading part="lblName" size={30} />
        <Small part="lblDescription" />
        <Countdown part="lblTime" size={20} />
      </Column>
      <Tag part="markWorn" colour="green" text={text(107003)} width={140} />
      <ComButton part="btnUse" currentState="SBlue" />
    </ListRow>
  ),
);

const HeadTile = skin<ListItemRenderer<HeadChoice>>(({ Group, Image, Icon, Tag }, { text, data }) => (
  <Group width={314} height={316}>
    <Image source="FCommon_ListItemBg_png" {...fill} />
    <Icon source={data(({ head }) => lumo.IconHelper.getBigRoleHead(head))} size={290} horizontalCenter={0} y={9} />
    <Image source="FCommon_Chosen_png" {...fill} visible={data(({ isChosen }) => isChosen)} />
    <Tag
      colour="green"
      text={text('heads.current')}
      visible={data(({ isCurrent }) => isCurrent)}
      horizontalCenter={0}
      bottom={14}
    />
  </Group>
));

export const RoleHeadChangeSkin = skin<RoleHeadChange>(
  ({ Page, ListBox, Heading, Row, Body, Cost, Actions, ComButton }, { text }) => (
    <Page room="FRoom_OfficeWalls_png">
      <ListBox isShort part="heads" rowSkin={HeadTile} tiles={2} />
      <Heading part="lblFree" textColor={colours.met} textAlign="center" />
      <Row part="grpCost" horizontalAlign="center">
        <Body part="lblCost" />
        <Cost part="cost" />
      </Row>
      <Actions>
        <ComButton part="btnSure" currentState="Yellow" text={text(119635)} />
      </Actions>
    </Page>
  ),
);
