import { skin } from '../../engine/skin/skin.ts';
import { colours, fill, popupFrame } from '../../ui/skins/look.ts';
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
    <Image part="AreaMapBg" source="FMap_AreaBg_png" width={WIDTH} height={HEIGHT} />
    <Box part="AreaMask" width={WIDTH} height={HEIGHT} radius={14} />
    <MapDistrict part="BusinessArea" skin={MapDistrictSkin} mapType={4} picture="BusinessArea" x={70} y={8} />
    <MapDistrict part="CBDArea" skin={MapDistrictSkin} mapType={5} picture="CBDArea" x={388} y={8} />
    <MapDistrict part="DevelopmentArea" skin={MapDistrictSkin} mapType={3} picture="DevelopmentArea" x={-2} y={338} />
    <MapDistrict part="DreamIsland" skin={MapDistrictSkin} mapType={1} picture="DreamIsland" x={229} y={338} />
    <MapDistrict part="EmpolderArea" skin={MapDistrictSkin} mapType={2} picture="EmpolderArea" x={460} y={338} />
    <MapDistrict part="ClanArea" skin={MapDistrictSkin} mapType={50} picture="ClanArea" x={70} y={668} />
    <MapDistrict part="IslandArea" skin={MapDistrictSkin} mapType={11} picture="IslandArea" x={388} y={668} />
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

export const Maparea_MapServerSelect = skin<MapServerSelect>(({ Group, Image, List, Scroller, PopUpComponent }) => (
  <Group width={620} height={640}>
    <Image {...popupFrame} />
    <Scroller left={36} right={36} top={112} bottom={36} horizontalPolicy="off">
      <List part="serverList" gap={12} />
    </Scroller>
    <PopUpComponent left={0} right={0} top={0} />
  </Group>
));

export const Maparea_MapServerSelectItem = skin<MapServerSelectItem>(({ Group, Image, Label }, { data }) => (
  <Group height={96}>
    <Group part="ContentGroup" {...fill}>
      <Image source="FCommon_ListItemBg_png" {...fill} />
      <Label
        text={data((row) => row.text)}
        size={27}
        bold
        textColor={colours.heading}
        left={24}
        width={270}
        verticalCenter={0}
        fit="shrink"
      />
      <Image source="FMainUI_Land_png" right={190} width={36} height={36} verticalCenter={0} />
      <Label
        text={data((row) => String(row.landCount))}
        size={25}
        textColor={colours.text}
        right={130}
        width={54}
        verticalCenter={0}
      />
      <Image source="FMap_WealthyIndex_png" right={96} width={32} height={32} verticalCenter={0} />
      <Label
        text={data((row) => String(row.wealth))}
        size={25}
        textColor={colours.text}
        right={16}
        width={74}
        verticalCenter={0}
      />
    </Group>
  </Group>
));
