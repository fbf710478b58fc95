import { piece, skin } from '../../../../engine/skin/skin.ts';
import { colours, fill, outlined } from '../../../../ui/skins/look.ts';
import { FigureInputSkin } from '../../../../ui/skins/widgets.tsx';
import type { BcBlockInfo } from './BcBlockInfo.ts';
import type { BmMiniMap } from './BmMiniMap.ts';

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

const [WIDTH, HEIGHT] = [690, 900];
/** The upper corner of the map, which stands on its tip. */
const TIP = { x: WIDTH / 2, y: 92 };

const Meaning = piece<{ colour: string; of: string }, BmMiniMap>(
  ({ colour, of }, { Row, Group, Box, Image, Small }, { text }) => (
    <Row width={196} gap={8}>
      <Group width={28} height={28}>
        <Box color={colours.white} {...fill} />
        <Image source={`Minimap_${colour}_png`} width={22} height={22} x={3} y={3} />
      </Group>
      <Small text={text(of)} bold textColor={colours.edge} grow fit="shrink" />
    </Row>
  ),
);

export const BcMiniMapSkin = skin<BmMiniMap>(
  ({ Group, Image, Label, Box, Row, TextInput, ComButton, Heading }, { text }) => (
    <Group width={WIDTH} height={HEIGHT}>
      <Heading part="AreaNameLabel" left={24} top={20} width={300} fit="shrink" />
      <Image source="FMap_Sea_png" left={24} right={24} y={66} height={640} />
      <Group part="grpMinimap" {...fill} touchThrough>
        <Image source="FMap_Shore_png" x={TIP.x} y={TIP.y - 25} width={406} height={406} rotation={45} />
        {/* Reaches out beyond the outermost blocks. */}
        <Image source="FMap_Ground_png" x={TIP.x} y={TIP.y - 9} width={386} height={386} rotation={45} />
        <Image part="minimapBg" source="FMap_Ground_png" {...TIP} width={370} height={370} rotation={45} />
        <Box part="rectMask" x={TIP.x} y={TIP.y + 5} width={370} height={370} rotation={45} />
      </Group>
      <Group left={44} right={24} y={630} layout="tile" columns={3} gap={10}>
        <Meaning colour="yellow" of="competition.map.shop" />
        <Meaning colour="purple" of="competition.map.building" />
        <Meaning colour="red" of="competition.map.closed" />
        <Meaning colour="green" of="competition.map.fixedShop" />
        <Meaning colour="otherPublic" of="competition.map.fixedBuilding" />
      </Group>
      <Row horizontalCenter={0} y={722} gap={14}>
        <Label text="X" size={27} bold textColor={colours.heading} />
        <TextInput part="InputX" skin={FigureInputSkin} kind="number" maxChars={4} />
        <Label text="Y" size={27} bold textColor={colours.heading} />
        <TextInput part="InputY" skin={FigureInputSkin} kind="number" maxChars={4} />
      </Row>
      <ComButton part="JumpToBtn" currentState="Yellow" text={text(598950)} horizontalCenter={0} y={800} />
    </Group>
  ),
);
