/*
 * Lays out the block panel and the small map. Part names tie the elements to the fields of
 * BcBlockInfo and BmMiniMap, which fill and switch them, so a name must change in both places. The
 * block panel flows with its page, while the small map is placed by fixed measures around TIP.
 */
import { piece, skin } from '../../../../engine/skin/skin.ts';
import { colours, fill, outlined } from '../../../../ui/skins/look.ts';
import { FigureInputSkin } from '../../../../ui/skins/widgets.tsx';
import type { BcBlockInfo } from './BcBlockInfo.ts';
import type { BmMiniMap } from './BmMiniMap.ts';

/**
 * The removal group and both buttons start hidden, because BcBlockInfo.show decides on them only
 * once the block is known. The dashes stand until the counts of people arrive. BtnBuild has no
 * text here, since it depends on whether a house stands on the block.
 */
export const BcBlockInfoSkin = skin<BcBlockInfo>(
  ({ Page, Group, Image, Column, Icon, Body, Card, Stat, Actions, ComButton, LocationTip, BlockPreview }, { text }) => (
    <Page>
      <Group grow minHeight={380}>
        <Image source="FLand_Scene_png" {...fill} />
        <BlockPreview part="preview" horizontalCenter={0} bottom={8} scaleX={1.15} scaleY={1.15} />
        <LocationTip part="m_pLocationTip" left={14} top={14} />
        <Column part="GroupRemoveBtn" right={10} bottom={16} width={116} gap={0} visible={false}>
          <Icon part="img_remove" source="FLand_Remove_png" size={84} />
          <Body text={text('land.remove')} textAlign="center" fit="shrink" {...outlined} />
        </Column>
      </Group>
      <Card column gap={12}>
        <Stat bare part="lblAreaPeo" icon="FLand_Residents_png" caption={text('land.residents')} text="–" />
        <Stat bare part="lblExtendPeo" icon="FLand_People_png" caption={text('land.people')} text="–" />
      </Card>
      <Actions minHeight={88}>
        <ComButton part="BtnDiscard" currentState="Blue" text={text(599035)} visible={false} />
        <ComButton part="BtnBuild" currentState="Yellow" visible={false} />
      </Actions>
    </Page>
  ),
);

/**
 * Fixed measures for the small map's skin; TIP lies halfway across, at x 345.
 */
const [WIDTH, HEIGHT] = [690, 900];
/** The upper corner of the map, which stands on its tip. */
const TIP = { x: WIDTH / 2, y: 72 };

/**
 * One entry of the legend. Its picture name is built on the same pattern as the houses in
 * CompetitionMap, so a colour has to be spelt alike in both. Three entries of 204 with two gaps of
 * 6 take 624 of the 640 pixels between the margins.
 */
const Meaning = piece<{ picture: string; of: string }, BmMiniMap>(
  ({ picture, of }, { Row, Image, Small }, { text }) => (
    <Row width={204} gap={6}>
      <Image source={`FCompetition_On_${picture}_png`} width={40} height={40} />
      <Small text={text(of)} bold grow fit="shrink" />
    </Row>
  ),
);

/**
 * The part minimapBg draws nothing and only marks a place: BmMiniMap copies its position and adds
 * 5, so the map starts at 345, 77. The mask begins higher, at y 37, and its turned square of 426
 * has a diagonal of about 602, which ends near 640, where the background picture ends too. The map
 * and the mask share the group grpMinimap, hence the same coordinates. The inputs take four
 * characters, so 9999 is the largest number that can be typed.
 */
export const BcMiniMapSkin = skin<BmMiniMap>(
  ({ Group, Image, Label, Box, Row, TextInput, ComButton, Heading }, { text }) => (
    <Group width={WIDTH} height={HEIGHT}>
      <Image source="FCompetition_Map_png" x={16} y={14} width={658} height={626} />
      <Heading part="AreaNameLabel" {...outlined} stroke={5} size={30} left={36} top={26} width={230} fit="shrink" />
      <Group part="grpMinimap" {...fill} touchThrough>
        <Group part="minimapBg" {...TIP} width={370} height={370} rotation={45} />
        <Box part="rectMask" x={TIP.x} y={TIP.y - 35} width={426} height={426} rotation={45} />
      </Group>
      <Group left={30} right={20} y={648} layout="tile" columns={3} gap={6}>
        <Meaning picture="yellow" of="competition.map.shop" />
        <Meaning picture="purple" of="competition.map.building" />
        <Meaning picture="red" of="competition.map.closed" />
        <Meaning picture="green" of="competition.map.fixedShop" />
        <Meaning picture="otherPublic" of="competition.map.fixedBuilding" />
      </Group>
      <Row horizontalCenter={0} y={744} gap={14}>
        <Label text="X" size={27} bold textColor={colours.heading} />
        <TextInput part="InputX" skin={FigureInputSkin} kind="number" maxChars={4} />
        <Label text="Y" size={27} bold textColor={colours.heading} />
        <TextInput part="InputY" skin={FigureInputSkin} kind="number" maxChars={4} />
      </Row>
      <ComButton part="JumpToBtn" currentState="Yellow" text={text(598950)} horizontalCenter={0} y={812} />
    </Group>
  ),
);
