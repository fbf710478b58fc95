/*
 * Lays out the page with the small map and the rows of its list of areas. The map is a square
 * turned by 45 degrees, so the constants work out its tip and half diagonal first, and the arrows
 * take their places from these. Elements with a part name are the ones that the view classes
 * reach, as GroupSelectMap is; the rest is mere drawing. Later elements lie over earlier ones,
 * which is why the two lists of choices come last.
 */
import { skin } from '../../engine/skin/skin.ts';
import { colours, fill } from '../../ui/skins/look.ts';
import { FigureInputSkin } from '../../ui/skins/widgets.tsx';
import type { ThumbAreaItem } from './ThumbAreaItem.ts';
import type { ThumbnailView } from './ThumbnailView.ts';

const [WIDTH, HEIGHT] = [690, 990];
/** The upper corner of the map, which stands on its tip, and half of its diagonal. */
const TIP = { x: WIDTH / 2, y: 122 };
/**
 * Enlarges the whole group of the map, so sizes inside that group stay unscaled, while lengths
 * used outside it, such as HALF, must already contain it.
 */
const SCALE = 1.15;
/**
 * Half the diagonal of a square is its side divided by the root of two: 370 * 1.15 = 425.5 gives
 * about 301. The map thus reaches from y 122 down to about 724. The 370 must stay the size of
 * minimapBg.
 */
const HALF = (370 * SCALE) / Math.SQRT2;

/** The colours of the map, by whose the land is. */
const legend = [
  ['yellow', 'minimap.mine'],
  ['purple', 'minimap.myBuildings'],
  ['green', 'minimap.taken'],
  ['otherPublic', 'minimap.buildings'],
] as const;

/**
 * The anchor is half of 72, so x and y mean the middle of an arrow and a rotation turns it on the
 * spot.
 */
const arrow = { width: 72, height: 72, anchorX: 36, anchorY: 36, touchEnabled: true } as const;
/**
 * The middles of the map's edges lie half of HALF, about 150, from the centre line; 50 more sets
 * the arrows outside, at about 145 and 545.
 */
const beside = { left: WIDTH / 2 - HALF / 2 - 50, right: WIDTH / 2 + HALF / 2 + 50 };
/**
 * The upper edges have their middle at about 272 and the lower ones at about 573; the arrows stand
 * 44 above and 54 below these, at about 228 and 627.
 */
const at = { above: TIP.y + HALF / 2 - 44, below: TIP.y + 1.5 * HALF + 54 };

export const ThumbAreaItemSkin = skin<ThumbAreaItem>(({ Group, Label }) => (
  <Group height={60}>
    <Group part="ContentGroup" {...fill}>
      <Label
        part="lblAreaName"
        size={24}
        textColor={colours.text}
        left={16}
        right={16}
        verticalCenter={0}
        fit="shrink"
      />
    </Group>
  </Group>
));

/**
 * The boxes for choosing end at 24 + 64 = 88, and their lists open just below, at 92.
 */
export const ThumbnailViewSkin = skin<ThumbnailView>(
  ({ Group, Ground, Row, Image, Icon, Label, Small, Box, List, Scroller, TextInput, ComButton }, { text }) => {
    const field = { source: 'FCommon_Input_png', ...fill } as const;
    const drop = { source: 'FCommon_DropArrow_png', tint: colours.heading, right: 14, verticalCenter: 0 } as const;
    // The 44 on the right keeps the name clear of the drop arrow; a longer name shrinks instead of
    // running under it.
    const name = {
      size: 25,
      bold: true,
      textColor: colours.heading,
      left: 18,
      right: 44,
      verticalCenter: 0,
      fit: 'shrink',
    } as const;
    // Takes touches itself, so that a tap beside the rows does not go through to the map beneath.
    const choices = { source: 'FCommon_Card_png', ...fill, touchEnabled: true } as const;
    // The squares turn about their upper corner, so a larger one must start higher to stay
    // centred: the shore is 36 wider than the map, its diagonal about 51 longer, and y -25 puts
    // half of that above the tip.
    return (
      <Group width={WIDTH} height={HEIGHT}>
        {/* On a high screen. */}
        <Ground left={16} right={16} top={796} bottom={194} />
        <Image source="FMap_Sea_png" left={24} right={24} y={104} height={692} />
        <Box color={colours.edge} alpha={0.75} left={32} right={32} y={756} height={34} radius={17} />
        <Row horizontalCenter={0} y={761} gap={16} touchThrough>
          {legend.map(([colour, caption]) => (
            <Row gap={6}>
              <Group width={24} height={24}>
                <Box color={colours.white} {...fill} />
                <Icon source={`Minimap_${colour}_png`} size={18} x={3} y={3} />
              </Group>
              <Small text={text(caption)} size={20} bold textColor={colours.white} />
            </Row>
          ))}
        </Row>
        <Group part="grpMinimap" {...TIP} scaleX={SCALE} scaleY={SCALE} touchThrough>
          <Image source="FMap_Shore_png" y={-25} width={406} height={406} rotation={45} />
          {/* Reaches out beyond the outermost blocks. */}
          <Image source="FMap_Ground_png" y={-9} width={386} height={386} rotation={45} />
          <Image part="minimapBg" source="FMap_Ground_png" width={370} height={370} rotation={45} />
          {/* As far as the ground reaches: a street runs around the outermost blocks. */}
          <Box part="rectMask" y={-6} width={384} height={384} rotation={45} />
        </Group>
        <Image part="btn_decY" source="FMap_Move2_png" {...arrow} x={beside.left} y={at.above} rotation={-90} />
        <Image part="btn_addX" source="FMap_Move2_png" {...arrow} x={beside.right} y={at.above} />
        <Image part="btn_decX" source="FMap_Move1_png" {...arrow} x={beside.left} y={at.below} rotation={90} />
        <Image part="btn_addY" source="FMap_Move1_png" {...arrow} x={beside.right} y={at.below} />
        <Group horizontalCenter={0} bottom={110} height={72} layout="row" gap={14} verticalAlign="middle" touchThrough>
          <Label text="X" size={27} bold textColor={colours.heading} />
          <TextInput part="InputX" skin={FigureInputSkin} kind="number" maxChars={4} />
          <Label text="Y" size={27} bold textColor={colours.heading} />
          <TextInput part="InputY" skin={FigureInputSkin} kind="number" maxChars={4} />
        </Group>
        <ComButton part="JumpToBtn" currentState="Yellow" text={text(598950)} horizontalCenter={0} bottom={18} />
        <Group part="GroupSelectMap" x={24} y={24} width={310} height={64} touchEnabled>
          <Image {...field} />
          <Label part="AreaNameLabel" {...name} />
          <Image {...drop} />
        </Group>
        <Group part="GroupSelectServer" right={24} y={24} width={310} height={64} touchEnabled>
          <Image {...field} />
          <Label part="ServerNameLabel" {...name} />
          <Image {...drop} />
        </Group>
        <Group part="GroupArea" x={24} y={92} width={310}>
          <Image {...choices} />
          <List part="ListArea" left={0} right={0} top={0} gap={0} />
        </Group>
        <Group part="GroupServer" right={24} y={92} width={310}>
          <Image {...choices} />
          <Scroller {...fill} horizontalPolicy="off">
            <List part="ListServer" gap={0} />
          </Scroller>
        </Group>
      </Group>
    );
  },
);
