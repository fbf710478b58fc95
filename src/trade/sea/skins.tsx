/*
 * Lays out the sea trade: the map with its sailing boats, the harbours, the row of owned and
 * unowned boats, the boat picker, the tip over a boat, and the popup that confirms a voyage. A
 * `part` is the name under which the view's code reaches an element, as the tests do with
 * `ContentGroup` or `m_pBar`, so renaming one here means renaming it there. Values that change are
 * left to the views; fixed captions come from `text`. Two skins hold others as components:
 * `TradeMapViewSkin` takes two `TradeMap`s and the picker, and `PortTravelViewSkin` takes
 * `TradePortTopBoatInfo`. Parts with `visible={false}` stay hidden until a view shows them.
 */
import { skin } from '../../engine/skin/skin.ts';
import { aboveFoot } from '../../ui/skins/aboveFoot.ts';
import { colours, fill, outlined } from '../../ui/skins/look.ts';
import { FOOT_BAR } from '../../ui/windows/bars.ts';
import { centred, PORT_SIZE, SailingBoat, SeaTitleBar, SeaWorld, UpperDock, world } from './pieces.tsx';
import type { PortTravelView } from './PortTravelView.ts';
import type { TradeBoatTips } from './TradeBoatTips.ts';
import type { TradeMap } from './TradeMap.ts';
import type { TradeMapBoatItem } from './TradeMapBoatItem.ts';
import type { TradeMapBoatSelectView } from './TradeMapBoatSelectView.ts';
import type { TradeMapView } from './TradeMapView.ts';
import type { TradePort } from './TradePort.ts';
import type { TradePortTopBoatInfo } from './TradePortTopBoatInfo.ts';

/**
 * The ids go straight into part names, picture names and the picker's group names: 6 gives
 * `Group_Boat6`, `FTrade_Boat6_png` and the name "6". An id added here needs a picture of that
 * name, and appears on both maps and in the picker at once.
 */
const BOATS = [1, 2, 3, 4, 5, 6];
/**
 * Shared by the halo and picture of a newly bought boat and by the picture in the boat's
 * information, so that they keep one size and one middle.
 */
const boatPicture = centred(147, 131);

/**
 * Since `TradeMapViewSkin` places this map twice, as `m_pMap0` and `m_pMap1`, each boat has two
 * sprites, and code that moves or hides a boat has to say on which map.
 */
export const TradeMapSkin = skin<TradeMap>(() => (
  <SeaWorld>
    {BOATS.map((id) => (
      <SailingBoat part={`Group_Boat${id}`} source={`FTrade_Boat${id}_png`} />
    ))}
  </SeaWorld>
));

/**
 * Later children lie on top, so the order matters: `Layer_Mask` shades the map and docks but not
 * the picker in `Layer_View`, and `Layer_Top` plays over everything without taking taps.
 * `Group_Cancel` shares the bottom edge with the boat list and covers it when shown.
 * `Group_BuyBoat` starts at x 830, 80 past the right edge of the 750 wide view. Inside it the
 * offsets cancel out (-24 + 24 and 192 - 192), so the picture sits on the group's own point, while
 * turning the inner group swings it about a point 192 lower.
 */
export const TradeMapViewSkin = skin<TradeMapView>(
  ({ Group, Image, Label, List, Row, Icon, ComButton, TradeMap, TradeMapBoatSelectView }, { text }) => (
    <Group width={750} height={1334} touchEnabled>
      <Group part="m_pMapGroup" {...world}>
        <TradeMap part="m_pMap0" />
        <TradeMap part="m_pMap1" />
      </Group>
      <UpperDock />
      <SeaTitleBar title={text('sea.title')} />
      <Group part="grp_bm" right={14} top={104} width={132} height={132} visible={false}>
        <Image source="FTrade_BlackMarket_png" horizontalCenter={0} />
        <Image source="FTrade_NamePlate_png" left={0} right={0} bottom={4} height={32} />
        <Label
          text={text('sea.blackMarket')}
          size={18}
          bold
          textColor={colours.white}
          horizontalCenter={0}
          bottom={10}
        />
        <Image part="img_bmRedPoint" source="FCommon_RedDot_png" right={16} visible={false} />
      </Group>
      <Group part="Group_BoatList" name={FOOT_BAR} left={0} right={0} bottom={0} height={aboveFoot(186)} touchEnabled>
        <Image source="FTrade_Dock_png" {...fill} />
        <List part="m_pListView" layout="row" gap={4} virtual={false} x={8} y={16} />
      </Group>
      <Group part="Group_Cancel" left={0} right={0} bottom={0} height={aboveFoot(132)} visible={false} touchEnabled>
        <Image source="FTrade_Dock_png" {...fill} />
        <Row left={24} right={24} top={14} bottom={aboveFoot(4)} gap={16}>
          <Icon source="FTrade_Hot3_png" size={64} />
          <Label text={text('sea.choose')} size={23} lineSpacing={6} bold textColor={colours.white} grow />
          <ComButton part="Btn_Cancel" currentState="Blue" />
        </Row>
      </Group>
      <Image part="Layer_Mask" source="FTrade_Shade_png" {...fill} visible={false} touchEnabled />
      <Group part="Layer_View" {...fill} touchThrough>
        <TradeMapBoatSelectView part="m_pBoatSelectView" visible={false} />
      </Group>
      <Group part="Layer_Top" {...fill} touchThrough touchEnabled={false}>
        <Group part="Group_BuyBoat" x={830} y={667} width={0} height={0} visible={false}>
          <Group part="Group_Halo" {...boatPicture} />
          <Group x={-24} y={192} width={0} height={0}>
            <Image part="Img_BuyBoat" {...boatPicture} x={24} y={-192} />
          </Group>
        </Group>
        <Group part="Group_BuyTitle" x={375} y={430} width={0} height={0} visible={false}>
          <Image part="Img_BuyTitleBg" source="FTrade_Ribbon_png" {...centred(480, 104)} />
          <Label
            part="Lbl_BuyTitle"
            size={44}
            {...outlined}
            strokeColor={0x9c2f3f}
            {...centred(360, 64)}
            y={-10}
            textAlign="center"
            verticalAlign="middle"
          />
        </Group>
      </Group>
    </Group>
  ),
);

/**
 * The plate under the name has no width of its own: the label plus 15 on either side sets it, and
 * the picture fills that, so a longer name gets a longer plate. `Img_Hot` and `grp_bmHot` sit at
 * nearly the same spot (x 48, y -14 and -12) and would cover each other if both were shown. Taps
 * belong to `ImgGroup`; the rest of the square lets them through to the map.
 */
export const TradePortSkin = skin<TradePort>(({ Group, Image, Label }) => (
  <Group width={PORT_SIZE} height={PORT_SIZE} touchThrough>
    <Group part="ImgGroup" width={PORT_SIZE} height={PORT_SIZE}>
      <Image part="Img_Icon" source="FTrade_PortIcon_png" {...centred(92, 82)} x={48} y={42} />
    </Group>
    <Group horizontalCenter={0} y={78} height={30}>
      <Image part="Img_TextBg" source="FTrade_NamePlate_png" {...fill} />
      <Label part="labelDisplay" size={19} bold textColor={colours.white} left={15} right={15} verticalCenter={0} />
    </Group>
    <Group part="Group_Tips" x={72} y={40} width={30} height={30} visible={false}>
      <Image source="FCommon_RedDot_png" {...fill} />
      <Label part="LblTipsNum" size={20} bold textColor={colours.white} horizontalCenter={0} verticalCenter={0} />
    </Group>
    <Image part="Img_State" {...centred(46, 52)} x={14} y={0} visible={false} />
    <Image part="Img_Hot" {...centred(64)} x={48} y={-14} visible={false} />
    <Group part="grp_bmHot" {...centred(72, 56)} x={48} y={-12} visible={false}>
      <Image part="Img_bmHot" {...fill} />
      <Label part="label_rate" size={20} {...outlined} horizontalCenter={0} verticalCenter={-4} />
    </Group>
  </Group>
));

/**
 * `ContentGroup` wraps the whole row, so the view can move or scale it as one without touching the
 * size that the list lays out. The meter runs from x 8 to 62 and the count from 62 to 118, just
 * inside the width of 119. The VIP plate lies over the same strip, and its picture and label are
 * separate parts, so hiding it takes both.
 */
export const TradeMapBoatItemSkin = skin<TradeMapBoatItem>(({ Group, Image, Label, Meter, Rich }) => (
  <Group width={119} height={162}>
    <Group part="ContentGroup" {...fill}>
      <Image source="FTrade_Berth_png" {...fill} />
      <Image part="Img_Icon" {...centred(98, 87)} x={60} y={48} />
      <Label part="Lbl_Name" size={20} bold fit="shrink" textAlign="center" left={4} right={4} y={98} />
      <Meter part="m_pBar" bare slim colour="yellow" x={8} y={119} width={54} />
      <Rich part="Lbl_Count" size={17} bold textAlign="center" x={62} width={56} y={128} />
      <Group horizontalCenter={0} y={122} height={32}>
        <Image part="imgVip" source="FTrade_NamePlate_png" {...fill} />
        <Label part="Lbl_VipNeed" size={21} bold left={14} right={14} verticalCenter={0} />
      </Group>
      <Image part="Img_State" {...centred(39, 44)} x={22} y={16} />
    </Group>
  </Group>
));

/**
 * The boats are told apart by `name`, which must be a string, hence `String(id)`. They get no
 * places of their own here: the six lie on one spot until the view's code spreads them over the
 * fan. With `touchThrough` on both outer groups, the empty space around the buoys does not catch
 * taps meant for what lies below.
 */
export const TradeMapBoatSelectSkin = skin<TradeMapBoatSelectView>(({ Group, Image }) => (
  <Group {...centred(270)} touchThrough>
    <Image source="FTrade_Fan_png" horizontalCenter={0} y={0} />
    <Group part="Group_Boats" width={229} height={229} horizontalCenter={0} verticalCenter={0} touchThrough>
      {BOATS.map((id) => (
        <Group name={String(id)} {...centred(92)}>
          <Image source="FTrade_Lifebuoy_png" x={-10} y={-10} />
          <Image source={`FTrade_Boat${id}_png`} width={90} height={80} x={1} y={0} />
        </Group>
      ))}
    </Group>
  </Group>
));

/**
 * The title and `grp_roleInfo` share the strip at the top, so the view has to hide one when it
 * shows the other. The box stops 12 above the bottom to leave room for its tail. The line with the
 * harbours fits exactly: 138 + 6 + 28 + 6 + 138 = 316, which is 340 less 12 on either side, so a
 * wider label or arrow needs a wider tip.
 */
export const TradeBoatTipsSkin = skin<TradeBoatTips>(
  ({ Group, Image, Label, Row, Column, Icon, Heading, RoleHead }, { text }) => {
    // Attributes written after the spread win: the name and server set `fit="cut"` after it, while
    // the title keeps `shrink`. `as const` keeps the literal types that the attributes ask for.
    const white = { bold: true, textColor: colours.white, fit: 'shrink' } as const;
    return (
      <Group width={340}>
        <Group part="Group_Main" width={340} height={210}>
          <Image source="FTrade_TipBox_png" left={0} right={0} top={0} bottom={12} />
          <Image source="FTrade_TipTail_png" horizontalCenter={0} bottom={0} />
          <Label part="m_pTipTitle" text={text('sea.ourBoat')} size={25} {...white} horizontalCenter={0} y={13} />
          <Row part="grp_roleInfo" left={10} right={12} y={4} height={48} gap={10} visible={false}>
            <RoleHead part="roleHead" width={44} height={44} />
            <Label part="label_nick" size={20} {...white} fit="cut" />
            <Label part="label_server" size={20} {...white} fit="cut" />
          </Row>
          <Column left={12} right={12} y={66} gap={8}>
            <Row gap={6} height={36}>
              <Heading part="LblStartPort" size={20} width={138} fit="shrink" textAlign="center" />
              <Icon source="FTrade_Arrow_png" size={28} />
              <Heading part="LblEndPort" size={20} width={138} fit="shrink" textAlign="center" />
            </Row>
            <Row gap={8} height={36} horizontalAlign="center">
              <Icon source="FTrade_Clock_png" size={32} />
              <Heading part="LblEndTime" size={26} textColor={colours.gold} />
            </Row>
            <Row part="GroupGoods" gap={8} height={34} horizontalAlign="center">
              <Icon part="Img_GoodsIcon" size={34} />
              <Heading part="LblGoodsNum" size={21} />
            </Row>
          </Column>
        </Group>
      </Group>
    );
  },
);

/** How wide the paper is that tells of the boat beside it. */
const MANIFEST = 306;

/**
 * `MANIFEST` splits the width: the boat has what is left of it, and the paper, 294 wide and 12
 * from the edge, starts exactly 306 from the right. The scales multiply, so the boat's picture is
 * drawn at 1.32 × 1.3 = 1.716 while its halo stays at 1.32. The scaled group has no size, so both
 * grow around its point. In the lower lines `Space` takes up the slack and pushes the values to
 * the right.
 */
export const TradePortTopBoatInfoSkin = skin<TradePortTopBoatInfo>(
  ({ Group, Image, Label, Row, Column, Icon, Heading, Small, Rich, Space }, { text }) => {
    // Growing and aligned right, a value fills the rest of its line and ends at the paper's edge.
    // The lease time sets `size={20}` after the spread and so is smaller than the 23 given here.
    const figure = { size: 23, textAlign: 'right', grow: true } as const;
    return (
      <Group height={246}>
        <Image source="FHarbour_Berth_png" {...fill} />
        <Group left={0} right={MANIFEST} top={0} bottom={0}>
          {/* The boat's bounce ends at the scale that it has here. */}
          <Group horizontalCenter={6} y={122} width={0} height={0} scaleX={1.32} scaleY={1.32}>
            <Group part="Group_BigHalo" {...centred(147, 167)} />
            <Image part="Img_Icon" {...boatPicture} scaleX={1.3} scaleY={1.3} />
          </Group>
        </Group>
        <Image part="Img_BoatState" source="FTrade_ShipState2_png" x={18} y={18} width={46} height={52} />
        <Group right={12} width={MANIFEST - 12} top={8} bottom={8}>
          <Image source="FHarbour_Manifest_png" {...fill} />
          <Column left={16} right={16} verticalCenter={-3} gap={2}>
            <Row gap={6} height={46}>
              <Heading part="Lbl_BoatName" size={30} grow fit="shrink" />
              <Icon source="FTrade_Wheel_png" size={30} />
              <Rich part="Lbl_Count" bold width={62} textAlign="right" />
            </Row>
            <Row gap={4} height={40}>
              <Small text={text('sea.lease')} />
              <Rich part="Lbl_TimeVal" bold {...figure} size={20} />
            </Row>
            <Row gap={6} height={40}>
              <Small text={text('sea.hold')} />
              <Space />
              <Group part="Group_BoatGoods" width={36} height={36}>
                <Icon part="Img_BoatGoods" size={36} />
              </Group>
              <Heading part="Lbl_VolumeVal" size={23} fit="shrink" />
            </Row>
            <Row height={40}>
              <Small text={text('sea.worth')} />
              <Heading part="Lbl_GoodsCost" {...figure} />
            </Row>
            <Row gap={4} height={40}>
              <Small text={text('sea.speed')} fit="shrink" />
              <Space />
              <Group part="m_pHelpTips" width={76} height={30} visible={false}>
                <Image source="FTrade_NamePlate_png" {...fill} />
                <Label
                  part="Lbl_HelpTips"
                  size={20}
                  bold
                  textColor={colours.white}
                  horizontalCenter={0}
                  verticalCenter={0}
                />
              </Group>
              <Heading part="Lbl_VelocityVal" size={23} fit="shrink" />
              <Icon part="Img_Help" source="FCommon_Help_png" size={40} />
            </Row>
          </Column>
        </Group>
      </Group>
    );
  },
);

/**
 * The last step before a boat leaves: tapping `m_pButton` takes the freight from the player's cash
 * and sends the boat off. The boat's information on top is the same component as elsewhere,
 * reached through `m_pPortTopInfo`.
 */
export const PortTravelViewSkin = skin<PortTravelView>(
  ({ Popup, Group, Image, Label, Body, Stat, Actions, ComButton, TradePortTopBoatInfo }, { text }) => {
    // Both names stand on the route picture, one 6 from its left edge and one 6 from its right. A
    // long name shrinks to 196 instead of running into the other. `outlined` is spread first, so
    // whatever it shares with the settings after it gives way to them.
    const harbour = { ...outlined, size: 25, width: 196, bottom: 10, textAlign: 'center', fit: 'shrink' } as const;
    return (
      <Popup>
        <TradePortTopBoatInfo part="m_pPortTopInfo" />
        <Group height={190}>
          <Image source="FTrade_Route_png" />
          <Label part="LblStartPort" {...harbour} x={6} />
          <Label part="LblEndPort" {...harbour} right={6} />
        </Group>
        <Stat part="Lbl_CostTime" icon="FTrade_Clock_png" caption={text('sea.time')} />
        <Stat part="Lbl_CostVal" icon="FCommon_Cash_png" caption={text('sea.freight')} />
        <Body part="Lbl_TravelVal" textAlign="center" />
        <Actions>
          <ComButton part="m_pButton" currentState="Yellow" />
        </Actions>
      </Popup>
    );
  },
);
