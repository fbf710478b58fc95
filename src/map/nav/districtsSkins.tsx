/*
 * Lays out the picker of districts, the popup that asks for a server, and one row of its list. One
 * function builds an island above its plate in three sizes, and the picker sets seven of these on
 * a sea in rows of two, three and two. The part names tie the layouts to the view classes, which
 * reach their controls by them, so a part and its member have to be renamed together.
 */
import { skin } from '../../engine/skin/skin.ts';
import { colours, fill, fillTab } from '../../ui/skins/look.ts';
import type { MapArea } from './MapArea.ts';
import type { MapDistrict } from './MapDistrict.ts';
import type { MapServerSelect } from './MapServerSelect.ts';
import type { MapServerSelectItem } from './MapServerSelectItem.ts';

/**
 * The x values further down add up to this width. The middle row is 6 + 214 + 3 + 244 + 3 + 214 +
 * 6 = 690, and the outer rows leave 60 free on either side. Another width needs other x values.
 */
const [WIDTH, HEIGHT] = [690, 990];

/** From one row of districts to the next, and how far down in it their islands reach. */
const TOP = 12;
/**
 * At a height of 990 the rows begin at 12, at (990 - 316) / 2 - 1 = 336 and at 990 - 14 - 316 =
 * 660, so they stand 324 apart. A district is 316 high, which leaves 8 between two rows.
 */
const [PITCH, SHORE] = [324, 244];

/**
 * Shared by the parts that take touches of their own, such as the wealth icon, which opens a tip
 * where the island starts a journey.
 */
const pressed = { touchEnabled: true } as const;

/** The district as seen from the air, and the plate below it, in a column so wide. */
const districtSkin = (wide: number, island: number) =>
  skin<MapDistrict>(({ Group, Image, Label }) => (
    <Group width={wide} height={PITCH - 8}>
      <Image
        part="imgArea"
        width={island}
        height={(island * 230) / 232}
        x={(wide - island) / 2}
        y={SHORE - island}
        {...pressed}
      />
      <Group part="touchArea" x={2} y={SHORE - 14} width={wide - 4} {...pressed}>
        <Image source="FMap_DistrictPlate_png" {...fill} states={{ selected: { source: 'FMap_OwnPlate_png' } }} />
        <Group layout="column" gap={0} horizontalAlign="center" left={8} right={8} top={6} bottom={10} touchThrough>
          <Label
            part="lblName"
            size={25}
            bold
            textColor={colours.white}
            maxWidth={wide - 20}
            fit="shrink"
            textAlign="center"
          />
          <Group part="grpWealth" layout="row" gap={6} verticalAlign="middle" touchThrough>
            <Image part="imgInfo" source="FMap_WealthyIndex_png" width={26} height={26} {...pressed} />
            <Label part="labelWealth" size={23} bold textColor={0xffd95c} />
          </Group>
          <Group part="grp_blockInfo" layout="row" gap={4} verticalAlign="middle" {...pressed}>
            <Image part="imgBlock" source="Item_9100_png" width={26} height={26} />
            <Label part="lblBlock" size={20} textColor={0xd3e7f7} />
          </Group>
        </Group>
      </Group>
    </Group>
  ));

/**
 * The island is wider than its column: (236 - 256) / 2 lets it stand out by 10 on each side, and
 * 244 - 256 puts its top 12 above the district's own.
 */
export const MapDistrictSkin = districtSkin(236, 256);
/**
 * The largest island stands out by 20 on each side and starts 244 - 284 = 40 above its district,
 * so it covers 32 pixels of the row behind, beyond the gap of 8.
 */
export const MapTownSkin = districtSkin(244, 284);
/**
 * This island stays within its row, with its top at 244 - 220 = 24, and stands out by only 3 on
 * each side.
 */
export const MapOutskirtsSkin = districtSkin(214, 220);

/** A sea with the districts in it, the player's own town in the middle. */
export const MapareaSkin = skin<MapArea>(({ Group, Image, Label, Box, MapDistrict }) => (
  <Group width={WIDTH} height={HEIGHT} touchEnabled>
    <Image part="AreaMapBg" source="FMap_AreaBg_png" {...fillTab} />
    <Box part="AreaMask" {...fillTab} radius={18} />
    {/* The rows keep to their shallows on a high screen. From the front to the back: islands that reach up into the row
        behind take no touches from its plates. */}
    <MapDistrict part="ClanArea" skin={MapDistrictSkin} mapType={50} x={60} bottom={14} />
    <MapDistrict part="IslandArea" skin={MapDistrictSkin} mapType={11} x={394} bottom={14} />
    <MapDistrict part="DreamIsland" skin={MapTownSkin} mapType={1} x={223} verticalCenter={-1} />
    <MapDistrict part="DevelopmentArea" skin={MapOutskirtsSkin} mapType={3} x={6} verticalCenter={-1} />
    <MapDistrict part="EmpolderArea" skin={MapOutskirtsSkin} mapType={2} x={470} verticalCenter={-1} />
    <MapDistrict part="BusinessArea" skin={MapDistrictSkin} mapType={4} x={60} top={TOP} />
    <MapDistrict part="CBDArea" skin={MapDistrictSkin} mapType={5} x={394} top={TOP} />
    <Group part="MapInfoTips" width={412} height={64} visible={false}>
      <Image source="FCommon_Tip_png" {...fill} />
      <Label part="lblInfo" size={22} textColor={colours.text} x={16} width={380} y={18} />
    </Group>
    <Group part="MapInfoAptitude" width={412} height={64} visible={false}>
      <Image source="FCommon_Tip_png" {...fill} />
      <Label part="AptitudeLabel" size={22} textColor={colours.text} x={16} width={560} y={18} />
    </Group>
  </Group>
));

/** The district in its sea, and below it each server's own. */
export const Maparea_MapServerSelect = skin<MapServerSelect>(
  ({ Popup, Group, Image, Body, Scroller, List }, { text }) => (
    <Popup>
      <Group height={269}>
        <Image source="FNoticeScene_Sea_png" {...fill} />
        <Image part="imgDistrict" width={312} height={309} x={214} verticalCenter={-22} />
      </Group>
      <Body text={text('map.chooseServer')} />
      <Scroller part="scroller" horizontalPolicy="off">
        <List part="serverList" gap={12} />
      </Scroller>
    </Popup>
  ),
);

/**
 * The bindings read text, landCount and wealth from the entry the row is given. The two numbers
 * are turned into strings, so a server without land shows a 0.
 */
export const Maparea_MapServerSelectItem = skin<MapServerSelectItem>(
  ({ ListRow, Column, Heading, Row, Icon, Small }, { data, text }) => (
    <ListRow>
      <Column grow gap={4}>
        <Heading text={data((row) => row.text)} />
        <Row gap={8}>
          <Icon source="FMainUI_Land_png" size={28} />
          <Small text={text('minimap.mine')} textColor={colours.soft} />
          <Small text={data((row) => String(row.landCount))} bold />
          <Icon source="FMap_WealthyIndex_png" size={28} />
          <Small text={text('map.wealth')} textColor={colours.soft} />
          <Small text={data((row) => String(row.wealth))} bold />
        </Row>
      </Column>
      <Icon source="FCommon_Go_png" size={44} />
    </ListRow>
  ),
);
