/*
 * Lays out the window for choosing a server and the two kinds of row in it. Ranges of servers
 * stand in a narrow list on the left, and the servers of the chosen range in a scroller on the
 * right, with a legend of the seals below. A message label lies over the right side for when there
 * is no list to show. The skins hold only layout and part names; the views fill in texts, pictures
 * and rows.
 */
import { BackBtnSkin, CloseBtnSkin } from '../../ui/panel/popSkins.tsx';
import { skin } from '../../engine/skin/skin.ts';
import { cast, fill, onPlate } from '../../ui/skins/look.ts';
import { CROWN_FITS, CROWN_RISE } from '../../ui/skins/tones.ts';
import type { ServerLeftItem } from './ServerLeftItem.ts';
import type { ServerListPanel } from './ServerListPanel.ts';
import type { ServerRightItem } from './ServerRightItem.ts';

/** As high above the window, and as large on it, as on every other. */
const crown = { anchorY: CROWN_RISE, scaleX: 690 / CROWN_FITS, scaleY: 690 / CROWN_FITS } as const;
/** What stands in for the list keeps to the sky. */
const overHouses = { left: 30, right: 30, top: 10, height: 158, textAlign: 'center', verticalAlign: 'middle' } as const;
/**
 * Each word names both a picture and a text: 'new' gives FSetting_SL_new_png and server.new. A
 * further seal needs both.
 */
const SEALS = ['new', 'hot', 'full'] as const;

/**
 * The two lists line up through equal top and bottom edges: in a window 900 high, 420 and 136
 * leave 344 for each. The left one ends at 220 and the right one starts at 232, a gap of 12.
 * Inside the right one, the message runs from 10 to 168, just where the picture at the foot begins
 * (344 - 58 - 118). It comes after the scroller, so it lies on top, and it takes touches because a
 * tap on it asks for the list again.
 */
export const ServerListSkin = skin<ServerListPanel>(
  (
    { Group, Row, Image, FrameImage, Icon, Small, Label, List, ListBox, Scroller, CCButton, ComButton, YTabBar },
    { text },
  ) => (
    <Group width={750} height={1334}>
      <Group part="m_pGroup" width={690} height={900} horizontalCenter={0} verticalCenter={0}>
        <Image source="FCommon_PopupTab_png" {...fill} touchEnabled />
        <FrameImage source="FCommon_Crown_png" {...crown} horizontalCenter={0} />
        <Group left={0} right={0} height={78} touchThrough>
          <Label part="m_pTitleLbl0" size={38} {...cast()} stroke={5} horizontalCenter={0} verticalCenter={-12} />
        </Group>
        <CCButton part="m_pBackBtn" skin={BackBtnSkin} left={12} y={8} />
        <CCButton part="m_pCloseBtn0" skin={CloseBtnSkin} right={12} y={8} />
        <YTabBar part="tabBar" x={15} y={96} gap={0} />
        <ListBox parts={{ list: 'm_pAreaList' }} left={30} top={420} bottom={136} width={190} />
        <Image source="FNoticeScene_Cities_png" width={630} height={239} x={30} y={172} />
        <Group left={232} right={30} top={420} bottom={136}>
          <FrameImage source="FCommon_Inset_png" {...fill} />
          <FrameImage source="FCommon_Horizon_png" left={10} right={10} bottom={58} height={118} />
          <Scroller left={10} right={10} top={10} bottom={62} horizontalPolicy="off">
            <List part="m_pServerList" gap={8} />
          </Scroller>
          <Row horizontalCenter={0} bottom={12} gap={8}>
            {SEALS.map((seal) => [
              <Icon source={`FSetting_SL_${seal}_png`} size={36} />,
              <Small text={text(`server.${seal}`)} />,
            ])}
          </Row>
          <Label part="m_pStateLbl" size={24} {...overHouses} touchEnabled />
        </Group>
        <ComButton part="m_pSwitchBtn" horizontalCenter={0} bottom={46} />
      </Group>
    </Group>
  ),
);

/**
 * The background is a part of its own, so the view can reach it as well as the label.
 */
export const ServerLeftItemSkin = skin<ServerLeftItem>(({ Group, Image, Label }) => (
  <Group height={68}>
    <Image part="m_pBgImg" source="FSetting_ListBtn_png" {...fill} />
    <Label part="m_pLabel" size={24} bold {...onPlate(8)} fit="shrink" />
  </Group>
));

/**
 * The middle column grows to take the width that the city and the state picture leave. The row has
 * a least height, not a fixed one, which leaves room for a role name of two lines. The state
 * picture has no source here, so it is up to the view to give it one.
 */
export const ServerRightItemSkin = skin<ServerRightItem>(({ Group, ListRow, Icon, Column, Heading, Small, Image }) => (
  <ListRow minHeight={112} gap={12}>
    <Group width={76} height={76}>
      <Icon source="FSetting_City_png" size={76} />
      <Icon part="m_pPointImg" source="FCommon_PointSC_png" size={26} right={-4} bottom={-4} />
    </Group>
    <Column part="m_pServerGrp" gap={2} grow>
      <Heading part="m_pServerName" size={24} />
      <Small part="m_pRoleName" maxLines={2} />
    </Column>
    <Image part="m_pStateImg" />
  </ListRow>
));
