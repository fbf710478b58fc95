import { skin } from '../../engine/skin/skin.ts';
import { colours, fill, fillTab } from '../../ui/skins/look.ts';
import type { MapArea } from './MapArea.ts';
import type { MapDistrict } from './MapDistrict.ts';
import type { MapServerSelect } from './MapServerSelect.ts';
import type { MapServerSelectItem } from './MapServerSelectItem.ts';

const [WIDTH, HEIGHT] = [690, 990];

const pressed = { touchEnabled: true } as const;

/** The district as seen from the air, and the plate below it. */
export const MapDistrictSkin = skin<MapDistrict>(({ Group, Image, Label }) => (
  <Group width={232} height={310}>
    <Image part="imgArea" width={232} height={230} {...pressed} />
    <Group part="touchArea" x={6} y={204} width={220} {...pressed}>
      <Image source="FCommon_ListItemBg_png" {...fill} states={{ selected: { source: 'FCommon_ListItemSelBg_png' } }} />
      <Group layout="column" gap={3} horizontalAlign="center" left={10} right={10} top={10} bottom={12} touchThrough>
        <Label
          part="lblName"
          size={24}
          bold
          textColor={colours.heading}
          maxWidth={200}
          fit="shrink"
          textAlign="center"
          states={{ locked: { textColor: colours.quiet } }}
        />
        <Group part="grpWealth" layout="row" gap={6} verticalAlign="middle" touchThrough>
          <Image part="imgInfo" source="FMap_WealthyIndex_png" width={28} height={28} {...pressed} />
          <Label part="labelWealth" size={22} textColor={colours.text} />
        </Group>
        <Group part="grp_blockInfo" layout="row" gap={4} verticalAlign="middle" {...pressed}>
          <Image part="imgBlock" source="Item_9100_png" width={26} height={26} />
          <Label part="lblBlock" size={20} textColor={colours.quiet} />
        </Group>
      </Group>
    </Group>
  </Group>
));

/** A sea with the districts in it, the player's own town in the middle. */
export const MapareaSkin = skin<MapArea>(({ Group, Image, Label, Box, MapDistrict }) => (
  <Group width={WIDTH} height={HEIGHT} touchEnabled>
    <Image part="AreaMapBg" source="FMap_AreaBg_png" {...fillTab} />
    <Box part="AreaMask" {...fillTab} radius={18} />
    <MapDistrict part="BusinessArea" skin={MapDistrictSkin} mapType={4} x={70} y={8} />
    <MapDistrict part="CBDArea" skin={MapDistrictSkin} mapType={5} x={388} y={8} />
    <MapDistrict part="DevelopmentArea" skin={MapDistrictSkin} mapType={3} x={-2} y={338} />
    <MapDistrict part="DreamIsland" skin={MapDistrictSkin} mapType={1} x={229} y={338} />
    <MapDistrict part="EmpolderArea" skin={MapDistrictSkin} mapType={2} x={460} y={338} />
    <MapDistrict part="ClanArea" skin={MapDistrictSkin} mapType={50} x={70} y={668} />
    <MapDistrict part="IslandArea" skin={MapDistrictSkin} mapType={11} x={388} y={668} />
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
