import type { Group } from '../../engine/display/Group.ts';
import { Component } from '../../engine/kit/Component.ts';
import type { Image } from '../../engine/kit/Image.ts';
import { Label } from '../../engine/kit/Label.ts';
import type { Shape } from '../../engine/kit/Shape.ts';
import { type AnySkin, skin } from '../../engine/skin/skin.ts';
import { fill } from '../../ui/skins/look.ts';

/** Across and up the plot, each from 0 to 1. */
export interface ChartPoint {
  x: number;
  y: number;
}

const SIZE = { width: 658, height: 340 };
const PLOT = { x: 78, y: 28, width: 534, height: 268 };
const INK = { grid: 0x3d6b92, axis: 0x9fc4dd, line: 0x5ff0c0, cost: 0xffc53d, ground: 0x12304d };
const LABEL = { width: 72, height: 28 };
/** The tag stands to the right of the newest point. Past `edge` it goes left: below the line, or above one under `low`. */
const TAG = { width: 106, height: 46, gap: 12, edge: 456, low: 190 };

/**
 * A price line on a dark grid, with its axes and a tag at the newest point. It knows nothing of prices or times: it is
 * given words and places. It draws into the same few objects however long it runs.
 */
export class PriceChart extends Component {
  declare grid: Shape;
  declare m_pDrawRect: Shape;
  declare m_pXLabels: Group;
  declare m_pYLabels: Group;
  declare CostLine: Group;
  declare dashes: Shape;
  declare head: Group;
  declare tag: Group;
  declare tagPlate: Image;
  declare CurrPrice: Label;

  /** The colour of line and tag. */
  ink = INK.line;

  constructor() {
    super();
    this.takeUsualSkin();
    for (let x = 0; x < PLOT.width; x += 16) this.dashes.rect(x, -1, 9, 2);
    this.dashes.fill(INK.cost);
  }

  protected override usualSkin(): AnySkin {
    return look;
  }

  /** Evenly spread: times from the left, prices from the bottom. Each has its line of the grid. */
  setAxes(times: readonly string[], prices: readonly string[], priceSize = 23): void {
    const { grid } = this;
    // Where the times would crowd, every other line of the grid goes without.
    const every = PLOT.width / (times.length - 1) < LABEL.width ? 2 : 1;
    grid.clear();
    spread(this.m_pXLabels, times, (label, share, n) => {
      const x = share * PLOT.width;
      Object.assign(label, { x: x - LABEL.width / 2, y: PLOT.height + 11, textAlign: 'center' });
      label.visible = n % every === 0;
      grid.moveTo(x, 0).lineTo(x, PLOT.height);
    });
    spread(this.m_pYLabels, prices, (label, share) => {
      const y = (1 - share) * PLOT.height;
      Object.assign(label, { size: priceSize, x: -LABEL.width - 5, y: y - LABEL.height / 2, textAlign: 'right' });
      grid.moveTo(0, y).lineTo(PLOT.width, y);
    });
    grid.stroke(1, INK.grid, 0.7);
  }

  /** The newest point comes first, and carries the tag. */
  draw(points: readonly ChartPoint[], tag: string): void {
    const line = this.m_pDrawRect.clear();
    const places = points.map(({ x, y }) => ({ x: x * PLOT.width, y: (1 - y) * PLOT.height }));
    const [newest] = places;
    this.head.visible = places.length > 0;
    if (!newest) return;
    const trace = (): Shape =>
      places.reduce<Shape>((path, { x, y }) => path.lineTo(x, y), line.moveTo(newest.x, newest.y));
    trace().lineTo(places.at(-1)!.x, PLOT.height).lineTo(newest.x, PLOT.height).closePath().fill(this.ink, 0.24);
    trace().stroke(12, this.ink, 0.2);
    trace().stroke(4, this.ink);
    Object.assign(this.head, newest);
    const isAtEdge = newest.x > TAG.edge;
    this.tag.x = isAtEdge ? -TAG.width : TAG.gap;
    this.tag.y = !isAtEdge ? -TAG.height / 2 : newest.y > TAG.low ? -TAG.height - TAG.gap : TAG.gap;
    this.tagPlate.tint = this.ink;
    this.CurrPrice.text = tag;
  }

  /** How high the dashed line of the player's own cost lies; null hides it. */
  set cost(height: number | null) {
    this.CostLine.visible = height !== null;
    if (height !== null) this.CostLine.y = (1 - height) * PLOT.height;
  }
}

function spread(axis: Group, words: readonly string[], place: (label: Label, share: number, n: number) => void): void {
  while (axis.children.length > words.length) axis.children.at(-1)!.removeFromParent();
  words.forEach((word, n) => {
    const label = (axis.children[n] as Label | undefined) ?? axis.addChild(new Label());
    Object.assign(label, LABEL, { text: word, size: 23, textColor: INK.axis, verticalAlign: 'middle', fit: 'shrink' });
    place(label, n / (words.length - 1), n);
  });
}

const look = skin<PriceChart>(({ Group, Image, Shape, Label }, { text }) => (
  <Group {...SIZE}>
    <Image source="FStock_Board_png" {...fill} />
    <Group {...PLOT}>
      <Shape part="grid" />
      <Group part="m_pXLabels" />
      <Group part="m_pYLabels" />
      <Shape part="m_pDrawRect" />
      <Group part="CostLine" width={PLOT.width} visible={false}>
        <Shape part="dashes" />
        <Label text={text('stock.cost')} size={24} bold textColor={INK.cost} x={6} y={-30} />
      </Group>
      <Group part="head" visible={false}>
        <Image source="FStock_Spark_png" x={-20} y={-20} />
        <Group part="tag" width={TAG.width} height={TAG.height}>
          <Image part="tagPlate" source="FCommon_Pill_png" {...fill} />
          <Label
            part="CurrPrice"
            size={30}
            bold
            textColor={INK.ground}
            {...fill}
            left={5}
            right={5}
            textAlign="center"
            verticalAlign="middle"
            fit="shrink"
          />
        </Group>
      </Group>
    </Group>
  </Group>
));
