/*
 * Lays out the smugglers' chart: one skin for a single map, and one for the view that holds two of
 * them beneath the dock, the title bar and the cancel bar. Part names tie the elements to the
 * fields their components declare.
 */
import { skin } from '../../../engine/skin/skin.ts';
import { aboveFoot } from '../../../ui/skins/aboveFoot.ts';
import { colours, fill } from '../../../ui/skins/look.ts';
import { chartedPorts } from '../../sea/chart.ts';
import { centred, PORT_SIZE, SailingBoat, SeaTitleBar, SeaWorld, UpperDock, world } from '../../sea/pieces.tsx';
import { BLACK_COIN } from '../pictures.ts';
import type { TradeBmMap } from './TradeBmMap.ts';
import type { TradeBmMapView } from './TradeBmMapView.ts';

/**
 * Later children lie on top: the others' boats, then the player's own, then one touch area for
 * each charted port, centred on its harbour.
 */
export const TradeBmMapSkin = skin<TradeBmMap>(({ Group }) => (
  <SeaWorld>
    <Group part="grp_others" {...world} touchThrough />
    <SailingBoat part="Group_Boat1" />
    <Group part="grp_clk" {...world} touchThrough>
      {chartedPorts.map(({ x, y }) => (
        <Group {...centred(PORT_SIZE)} x={x} y={y} touchEnabled />
      ))}
    </Group>
  </SeaWorld>
));

/**
 * The cancel bar starts hidden; the view's showChoice decides when it appears.
 */
export const TradeBmMapViewSkin = skin<TradeBmMapView>(
  ({ Group, Image, Row, Icon, Body, ComButton, TradeBmMap }, { text }) => (
    <Group width={750} height={1334} touchEnabled>
      <Group part="m_pMapGroup" {...world}>
        <TradeBmMap part="m_pMap0" />
        <TradeBmMap part="m_pMap1" />
      </Group>
      <UpperDock />
      <SeaTitleBar title={text('blackMarket.chart')} />
      <Group part="Group_Cancel" left={0} right={0} bottom={0} height={aboveFoot(132)} visible={false} touchEnabled>
        <Image source="FTrade_Dock_png" {...fill} />
        <Row left={24} right={24} top={14} bottom={aboveFoot(4)} gap={16}>
          <Icon source={BLACK_COIN} />
          <Body text={text('blackMarket.chooseHarbour')} bold textColor={colours.white} grow />
          <ComButton part="Btn_Cancel" currentState="Blue" text={text(104552)} />
        </Row>
      </Group>
    </Group>
  ),
);
