/*
 * Draws the smugglers' sea, moves our boat and the other players' along their courses, and marks
 * what the harbours offer. Data supplies times and distances, which are turned into a point on a
 * path and the seconds left for the rest of it. Taps on boats go to the view, which decides whose
 * line and tips to show, while a tap on a harbour may open the start popup. One tips view is
 * shared by all boats and is moved from one to another, so it must be taken off a boat before that
 * boat is removed.
 */
import { notify } from '../../../core/words.ts';
import { Group } from '../../../engine/display/Group.ts';
import { TouchEvent } from '../../../engine/events.ts';
import { Image } from '../../../engine/kit/Image.ts';
import type { AnySkin } from '../../../engine/skin/skin.ts';
import { lumo } from '../../../lumo.ts';
import type { OtherSmuggler } from '../../../net/messages.ts';
import { HOME_PORT } from '../../sea/chart.ts';
import { SeaDrawing } from '../../sea/SeaDrawing.ts';
import { BlackMarketCommand } from '../BlackMarketCommand.ts';
import { BlackMarketData as Data } from '../BlackMarketData.ts';
import { BlackMarketModel } from '../BlackMarketModel.ts';
import { smallShipPicture } from '../pictures.ts';
import { VoyageLeg } from '../voyage.ts';
import type { TradeBmMapView } from './TradeBmMapView.ts';

/**
 * Used for both the group and the picture inside it. The anchor is the centre, 32 of 64 and 25 of
 * 50, so the middle of the boat follows the path; the picture sits at 32, 25 to fill its group
 * exactly.
 */
const OTHER_BOAT = { width: 64, height: 50, anchorX: 32, anchorY: 25 };

/**
 * True while no voyage is running and goods have been picked, which is when a harbour can be
 * chosen.
 */
const isChoosing = (): boolean => Data.isEnd() && Data.selectGoodsId !== 0;

/** One copy of the smugglers' sea: our boat, the other players', and what each harbour would pay. */
export class TradeBmMap extends SeaDrawing<TradeBmMapView> {
  declare Group_Boat1: Group;
  declare grp_others: Group;
  /** A tap area for each harbour, in front of all boats. */
  declare grp_clk: Group;

  /**
   * Counts the boats added since the last clear, not those still at sea.
   */
  otherNum = 0;

  protected override usualSkin(): AnySkin {
    return lumo.TradeBmMapSkin;
  }

  override onCreate(): void {
    super.onCreate();
    this.Group_Boat1.name = 'boat_1';
    this.onBoatTap(this.Group_Boat1, () => this.view.onShowBoatLineAndTips(true));
    // Decided once, at creation: the wiring below picks its tap targets by this, so a later change
    // of goods does not rewire them.
    this.grp_clk.visible = Data.selectGoodsId !== 0;
    this.layOthersBehindHarbours();
    for (const { index, ImgGroup } of this.ports) {
      // Harbour numbers start at 1 and child positions at 0, so harbour 3 uses child 2. The areas
      // must stand in the skin in the order of the harbour numbers.
      const area = Object.assign(this.grp_clk.getChildAt(index - 1)!, { name: `place_${index}` });
      this.tap(this.grp_clk.visible ? area : ImgGroup, () => this.choosePort(index), { spring: true });
    }
    this.listen(this, TouchEvent.TAP, (tap) => {
      // With the tap areas shown, the player is choosing a harbour, so boats beneath the finger
      // are not looked for.
      const position = this.grp_clk.visible ? -1 : this.otherBoatAt(tap);
      if (position < 0) this.view.hideBoatLineAndTips();
      else this.view.onShowOtherTips(position);
    });
  }

  getBoatView(): Group {
    return this.Group_Boat1;
  }

  getOtherBoat(position: number): Group | null {
    return this.grp_others.getChildByName(`otherBoat${position}`) as Group | null;
  }

  private onBoatTap(boat: Group, show: () => void): void {
    this.tap(boat, (event) => {
      // Without this the map's own tap listener would run as well, and could hide the tips just
      // opened.
      event.stopPropagation();
      show();
    });
  }

  // ── Harbours ───────────────────────────────────────────────────────────────────────────────────────────────────

  /** One that is out of range is offered too: the popup says why it cannot be. */
  private choosePort(endPort: number): void {
    // The home port is no destination, and without the boat's attributes its range is unknown.
    if (endPort === HOME_PORT || !isChoosing() || !Data.getBoatAttr()) return;
    notify(BlackMarketCommand.TRAVAL_START_VIEW, { endPort });
  }

  showPortTravelState(berth: number): void {
    for (const port of this.ports) if (port.index !== berth) port.setTravelState();
    this.updateHotAndPort();
  }

  updateHotAndPort(): void {
    const range = Data.getBoatAttr()?.Voyage;
    for (const port of this.ports) {
      const course = port.index === HOME_PORT ? undefined : lumo.Config.NavigationCourse[port.index];
      // Home, a harbour without a course, and a boat not yet loaded all count as not offered, and
      // their mark is set to 0.
      const isOffered = course !== undefined && range !== undefined && isChoosing();
      // A distance equal to the range is still within reach.
      if (isOffered) port.setGray(course.Distance > range);
      port.setBmHot(isOffered ? course.CoinAddition / 10 : 0);
    }
  }

  /** Every voyage leaves from the home port. */
  doStartTravelAni(_port: number, done?: () => unknown): void {
    this.getPortView(HOME_PORT)?.doStartTravelAni(done);
  }

  // ── Our boat ───────────────────────────────────────────────────────────────────────────────────────────────────

  refreshPortTips(): void {
    const { boat_level, trade_status, destination_id, left_distance, left_time, end_time = 0 } = Data.mainData;
    const boat = this.Group_Boat1;
    // A missing end_time counts as 0, so the remainder is negative and no voyage is drawn.
    const remaining = end_time - lumo.Utils.getServerTime();
    (boat.getChildAt(0) as Image).source = smallShipPicture(boat_level);
    if (remaining > 0) {
      const isHomeward = trade_status === VoyageLeg.Back;
      // With a distance of 200 and 50 left, progress is 1 - 50 / 200 = 0.75 of the present leg.
      const progress = 1 - left_distance / (lumo.Config.NavigationCourse[destination_id]?.Distance ?? NaN);
      // The way home ends with the voyage itself, so its time is what remains until end_time. The
      // way out has its own left_time, raised to at least one second.
      const seconds = isHomeward ? remaining : Math.max(left_time, 1);
      // Reaching the end of a leg asks for the main data again, as the map does not work out our
      // boat's next leg itself.
      this.sailLeg(boat, destination_id, isHomeward, progress, seconds, () => BlackMarketModel.GReqBtTradeMain());
      if (isHomeward && this.m_pBoatTipsView.parent === boat) this.m_pBoatTipsView.onrefreshBlackView();
    } else if (trade_status === VoyageLeg.Home) {
      this.stopSailing(boat);
      boat.visible = false;
      for (const line of this.Group_Line.children) line.visible = false;
      if (boat_level) this.getPortView(HOME_PORT)?.onrefresh(HOME_PORT, 1, 0, true);
    }
    this.updateHotAndPort();
  }

  private sailLeg(boat: Group, port: number, isHomeward: boolean, progress: number, seconds: number, end: () => void) {
    const path = isHomeward ? this.getBoatPathPoints(port, HOME_PORT) : this.getBoatPathPoints(HOME_PORT, port);
    // Progress becomes a starting index: a path of 41 points at 0.75 starts from point 30, and at
    // 1 from the last, 40.
    this.sail(boat, path, Math.floor((path.length - 1) * progress), seconds, end);
  }

  onShowBoatLineAndTips(_force = true): void {
    this.hideLinesAndTips();
    // With no voyage running there is no destination to draw to, so 0 is passed in its place.
    this.showTravelLine(true, HOME_PORT, Data.isEnd() ? 0 : Data.mainData.destination_id);
    this.showTipsOn(this.Group_Boat1);
    this.m_pBoatTipsView.onrefreshBlackView();
  }

  hideBoatLineAndTips(): void {
    this.hideLinesAndTips();
    this.layOthersBehindHarbours();
  }

  /** So no boat hides what a harbour is called, and what it pays. */
  private layOthersBehindHarbours(): void {
    const harbours = this.getChildIndex(this.Group_Place);
    // Moved just when it lies in front: from index 6 with the harbours at 3 it goes to 3, and the
    // harbours shift to 4.
    if (this.getChildIndex(this.grp_others) > harbours) this.setChildIndex(this.grp_others, harbours);
  }

  /** A harbour in front of it would keep the tap. -1 where none lies. */
  private otherBoatAt({ stageX, stageY }: TouchEvent): number {
    // The position found is the index in Data.otherBoats, which also forms the boat's name. Where
    // two boats overlap, the earlier entry wins.
    return Data.otherBoats.findIndex((_, position) => this.getOtherBoat(position)?.hitTestPoint(stageX, stageY));
  }

  private showTipsOn(boat: Group): void {
    this.moveTipsTo(boat);
    this.m_pBoatTipsView.visible = true;
    // The tap areas are raised last, so they stay in front of the boat that was just brought
    // forward.
    for (const layer of [boat.parent === this ? boat : this.grp_others, this.grp_clk]) {
      this.setChildIndex(layer, this.numChildren - 1);
    }
  }

  // ── Other players' boats ───────────────────────────────────────────────────────────────────────────────────────

  loadOtherBoats(): void {
    Data.otherBoats.forEach((other, position) => {
      // Boats already home or already drawn are passed over, so repeated calls add no duplicates.
      // As boats are known by position, they must be cleared before the list is replaced, or a tap
      // would show another player's details.
      if (other.end_time <= lumo.Utils.getServerTime() || this.getOtherBoat(position)) return;
      const boat = this.grp_others.addChild(Object.assign(new Group(), OTHER_BOAT, { name: `otherBoat${position}` }));
      boat.addChild(Object.assign(new Image(smallShipPicture(other.boat_level)), OTHER_BOAT, { x: 32, y: 25 }));
      this.onBoatTap(boat, () => this.view.onShowOtherTips(position));
      this.otherNum++;
      // Out and back each take half the voyage. From 0 to 600 a leg is 300: with 400 left the boat
      // is outbound with 100 to go, and with 200 left it is homeward with 200 to go.
      const leg = (other.end_time - other.start_time) / 2;
      const remaining = other.end_time - lumo.Utils.getServerTime();
      this.sailOther(boat, other, remaining < leg, remaining < leg ? remaining : remaining - leg);
    });
  }

  clearOtherBoats(): void {
    // The shared tips are moved back to the map first, or they would leave the display together
    // with their boat.
    if (this.grp_others.contains(this.m_pBoatTipsView)) {
      this.hideLinesAndTips();
      this.addChild(this.m_pBoatTipsView);
    }
    // Iterates over a copy, because removing a boat changes the children while the loop runs.
    for (const boat of [...this.grp_others.children]) {
      this.stopSailing(boat as Group);
      boat.removeFromParent();
    }
    this.otherNum = 0;
  }

  /** It turns at its destination, and is gone when it is home. */
  private sailOther(boat: Group, other: OtherSmuggler, isHomeward: boolean, seconds: number): void {
    const leg = (other.end_time - other.start_time) / 2;
    // An outbound boat with 100 of 300 seconds left starts at 1 - 100 / 300, two thirds of the
    // way.
    this.sailLeg(boat, other.destination_id, isHomeward, 1 - seconds / leg, seconds, () => {
      // The second call uses the full leg, so progress is 0 and the boat starts back from its
      // destination.
      if (!isHomeward) return this.sailOther(boat, other, true, leg);
      if (this.m_pBoatTipsView.parent === boat) this.addChild(this.m_pBoatTipsView).visible = false;
      boat.removeFromParent();
    });
  }

  onShowOtherTips(position: number): void {
    const boat = this.getOtherBoat(position);
    // The boat may have reached home and been removed since its position was looked up.
    if (!boat) return;
    this.hideLinesAndTips();
    this.showTipsOn(boat);
    this.m_pBoatTipsView.onrefreshOtherView(Data.otherBoats[position]);
  }
}
