// What the skins of both sea maps are made of. They share their lanes, so their harbours must lie alike.
import type { Group } from '../../engine/display/Group.ts';
import { Binding, type Bound, type Children, type Part, piece } from '../../engine/skin/skin.ts';
import { lumo } from '../../lumo.ts';
import { fill, outlined, TITLE_BAR } from '../../ui/skins/look.ts';
import type { Image } from '../../engine/kit/Image.ts';
import { chartedPorts, laneMarkers, SEA_HEIGHT, SEA_WIDTH } from './chart.ts';
import type { SeaDrawing } from './SeaDrawing.ts';

export const PORT_SIZE = 96;
/** A measured width would break the wrap. */
export const world = { width: SEA_WIDTH, height: SEA_HEIGHT } as const;

/** A box of that size whose place is its middle. */
export const centred = (width: number, height = width) => ({ width, height, anchorX: width / 2, anchorY: height / 2 });

/** The root of a drawing's skin: lanes and harbours, the boats that are given, and the tip box. */
export const SeaWorld = piece<{ children?: Children }, SeaDrawing>(
  ({ children }, { Group, TradePort, TradeBoatTips }) => (
    <Group {...world}>
      <Group part="Group_Rect" visible={false}>
        {laneMarkers().map(({ name, x, y }) => (
          <Group name={name} x={x} y={y} />
        ))}
      </Group>
      <Group part="Group_Line" {...world} touchThrough touchChildren={false} />
      <Group part="Group_Place" {...world} touchThrough>
        <TradePort visible={false} />
        {chartedPorts.map(({ id, x, y }) => (
          <TradePort part={`m_pPlace${id}`} index={id} x={x - PORT_SIZE / 2} y={y - PORT_SIZE / 2} />
        ))}
      </Group>
      {children}
      <TradeBoatTips part="m_pBoatTipsView" visible={false} />
    </Group>
  ),
);

const [BOAT_WIDTH, BOAT_HEIGHT] = [92, 82];

/** A boat that `sail` can move. */
export const SailingBoat = piece<{ part: string; source?: string }>(({ part, source }, { Group, Image }) => (
  <Group part={part as Part<object, Group>} {...centred(BOAT_WIDTH, BOAT_HEIGHT)} visible={false}>
    <Image source={source} {...centred(BOAT_WIDTH, BOAT_HEIGHT)} x={BOAT_WIDTH / 2} y={BOAT_HEIGHT / 2} />
  </Group>
));

/** Behind a notch the map ends below such a dock as stands at its foot. */
export const UpperDock = piece((_, { Image }) => {
  const EDGE = 10;
  const height = new Binding<number>(() => lumo.AppConfig.notch + EDGE, false);
  const visible = new Binding<boolean>(() => lumo.AppConfig.notch > 0, false);
  return <Image source="FTrade_Dock_png" left={0} right={0} y={EDGE} height={height} scaleY={-1} visible={visible} />;
});

/** The name of a sea map between its two ways out. */
export const SeaTitleBar = piece<{ title: Bound<string> }, { Img_Back: Image; Img_Close: Image }>(
  ({ title }, { Group, Image, Label }) => (
    <Group name={TITLE_BAR} left={0} right={0} top={0} height={104} touchThrough>
      <Group horizontalCenter={0} top={16} width={320} height={72}>
        <Image source="FTrade_Plate_png" {...fill} />
        <Label
          text={title}
          size={34}
          {...outlined}
          fit="shrink"
          textAlign="center"
          left={20}
          right={20}
          verticalCenter={-2}
        />
      </Group>
      <Image part="Img_Back" source="FCommon_Back_png" x={18} y={16} width={72} height={72} />
      <Image part="Img_Close" source="FCommon_Close_png" right={18} y={16} width={72} height={72} />
    </Group>
  ),
);
