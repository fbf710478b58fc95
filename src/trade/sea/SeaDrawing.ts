import { BerZerUtils } from '../../core/BerZerUtils.ts';
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Point } from '../../engine/geometry.ts';
import type { Image } from '../../engine/kit/Image.ts';
import { Shape } from '../../engine/kit/Shape.ts';
import { clock } from '../../engine/time/Clock.ts';
import { Tween } from '../../engine/time/Tween.ts';
import { CComponent } from '../../ui/panel/CComponent.ts';
import { ConfigTradeCourseShortest } from '../ConfigTradeCourseShortest.ts';
import type { TradeBoatTips } from './TradeBoatTips.ts';
import { type MarkedLeg, readMarkers, sampleLeg, TradeMapData, unwrapped } from './TradeMapData.ts';
import type { TradePort } from './TradePort.ts';

const [LINE_WIDTH, LINE_COLOUR] = [3, 0xffae00];
const [BOB, BOB_TIME] = [2, 500];
const TIPS_ABOVE = 15;
/** From one point of a straight leg to the next. */
const STEP = 10;

/** One copy of the world: its harbours, the lanes between them, and boats that sail those. */
export abstract class SeaDrawing<View = unknown> extends CComponent {
  /** The harbours, after one spare child. */
  declare Group_Place: Group;
  declare Group_Line: Group;
  /** Markers whose names and places say how the lanes run. */
  declare Group_Rect: Group;
  declare m_pBoatTipsView: TradeBoatTips;
  [port: `m_pPlace${number}`]: TradePort;

  /** Where its left edge is on the screen. */
  global_x = 0;
  /** By boat: calls its voyage off. */
  private readonly voyages = new Map<DisplayObject, () => void>();

  /** The sea map that holds this copy. */
  protected get view(): View {
    return this.parent?.parent as View;
  }

  get ports(): TradePort[] {
    return this.Group_Place.children.slice(1) as TradePort[];
  }

  onCreate(): void {
    this.m_pBoatTipsView.visible = false;
    this.Group_Rect.visible = false;
    for (const port of this.ports) port.name = `place_${port.index}`;
    this.loadAllLine();
    ConfigTradeCourseShortest.initData();
  }

  onDestroy(): void {
    this.endChores();
    for (const port of this.Group_Place.children as TradePort[]) port.onDestroy();
    this.m_pBoatTipsView.onDestroy();
  }

  getPortView(index: number): TradePort | null {
    return this.Group_Place.getChildByName(`place_${index}`) as TradePort | null;
  }

  // ── Lanes ──────────────────────────────────────────────────────────────────────────────────────────────────────

  getCtrlPointsMap(): Record<string, MarkedLeg> {
    const legs = TradeMapData.mapCtilPointsObject;
    return Object.keys(legs).length ? legs : Object.assign(legs, readMarkers(this.Group_Rect.children));
  }

  loadAllLine(): void {
    const points = TradeMapData.mapPort2PortPointsObject;
    if (Object.keys(points).length) return;
    for (const [key, leg] of Object.entries(this.getCtrlPointsMap())) {
      points[key] = sampleLeg(key, leg, (port) => this[`m_pPlace${port}`].bezierPoint);
    }
  }

  /** Empty where no route joins the two. */
  getBoatPathPoints(from: number, to: number): Point[] {
    const path: Point[] = [];
    for (const leg of ConfigTradeCourseShortest.getCourselist(from, to) ?? []) {
      const [start, end] = leg.map(Number);
      const points = this.pointsOfLeg(Math.min(start, end), Math.max(start, end));
      path.push(...(end > start ? points : points.toReversed()).map(({ x, y }) => ({ x, y })));
    }
    return from > to ? path.reverse() : path;
  }

  /** One that the chart lacks is sailed straight. */
  private pointsOfLeg(one: number, other: number): Point[] {
    const [from, to] = [one, other].map((port) => this.getPortView(port)?.bezierPoint);
    if (!from || !to) return [];
    const middle = { x: (from.x + to.x) / 2, y: (from.y + to.y) / 2 };
    return (TradeMapData.mapPort2PortPointsObject[`${one}-${other}`] ??= BerZerUtils.getBerZerPoints(
      Math.ceil(Math.hypot(to.x - from.x, to.y - from.y) / (2 * STEP)),
      from,
      to,
      [middle],
    ));
  }

  showTravelLine(visible: boolean, from: number, to: number): void {
    const name = `line_${from}-${to}`;
    const line = this.Group_Line.getChildByName(name) ?? this.Group_Line.addChild(this.dashedLine(from, to));
    Object.assign(line, { name, visible });
  }

  /** Every curve has an even count of points, so the jump over the edge always falls between two dashes. */
  private dashedLine(from: number, to: number): Shape {
    const line = new Shape();
    const path = this.getBoatPathPoints(from, to);
    for (let n = 1; n < path.length; n += 2) line.moveTo(path[n - 1].x, path[n - 1].y).lineTo(path[n].x, path[n].y);
    return line.stroke(LINE_WIDTH, LINE_COLOUR);
  }

  /** Hides every route line, and the tip box. */
  protected hideLinesAndTips(): void {
    for (const line of this.Group_Line.children) line.visible = false;
    this.m_pBoatTipsView.visible = false;
  }

  // ── Boats: each a group whose first child is its picture, drawn facing left ────────────────────────────────────

  /** Hangs the tip box over a boat, in front of all others. */
  protected moveTipsTo(boat: Group): void {
    const tips = this.m_pBoatTipsView;
    if (tips.parent !== boat) boat.addChild(tips);
    tips.x = boat.width / 2;
    tips.y = -TIPS_ABOVE;
    boat.parent?.setChildIndex(boat, boat.parent.numChildren - 1);
  }

  /** Takes a boat from that point of a path to its end, in place of any voyage that it was on. */
  protected sail(boat: Group, path: readonly Point[], start: number, seconds: number, arrived: () => void): void {
    this.stopSailing(boat);
    const way = unwrapped(path, this.width);
    const last = way.length - 1;
    const first = Math.max(0, Math.min(start || 0, last));
    const began = clock.now();
    // By the clock and not by frames: a boat is where it should be after the page was out of sight.
    const place = (): void => {
      const step = first + (last - first) * Math.min(1, (clock.now() - began) / (seconds * 1000) || 0);
      const [from, to, share] = [way[Math.floor(step)], way[Math.ceil(step)], step % 1];
      // Past an edge it comes in at the other: there the neighbouring copy shows it.
      boat.x = (((from.x + (to.x - from.x) * share) % this.width) + this.width) % this.width;
      boat.y = from.y + (to.y - from.y) * share;
    };
    boat.visible = way.length > 0;
    if (boat.visible) {
      place();
      Tween.get(boat, { loop: true }).follow(1000, place);
      this.bob(boat, way[0].x > way[last].x);
    }
    const stopWaiting = this.after(seconds * 1000, () => {
      if (way.length) place();
      this.stopSailing(boat);
      arrived();
    });
    const stop = this.atEnd(() => {
      stopWaiting();
      this.voyages.delete(boat);
      Tween.removeTweens(boat);
      Tween.removeTweens(boat.getChildAt(0));
    });
    this.voyages.set(boat, stop);
  }

  protected stopSailing(boat: Group): void {
    this.voyages.get(boat)?.();
  }

  private bob(boat: Group, headsLeft: boolean): void {
    const hull = boat.getChildAt(0) as Image;
    const y = boat.height / 2;
    Object.assign(hull, { y, scaleX: headsLeft ? 1 : -1 });
    Tween.get(hull, { loop: true })
      .to({ y: y - BOB }, BOB_TIME)
      .to({ y }, BOB_TIME)
      .to({ y: y + BOB }, BOB_TIME)
      .to({ y }, BOB_TIME);
  }
}
