import { Sound } from '../../core/Sound.ts';
import { notify, text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Point } from '../../engine/geometry.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import type { AnySkin } from '../../engine/skin/skin.ts';
import { Tween } from '../../engine/time/Tween.ts';
import { lumo } from '../../lumo.ts';
import { IconHelper } from '../../ui/icons/IconHelper.ts';
import { CComponent2 } from '../../ui/panel/CComponent.ts';
import { TradeData } from '../TradeData.ts';
import { PORT_NAME, TradeBoatState } from '../tradeTypes.ts';
import { comeToRest, hop, isWaitingState, pulse } from './badges.ts';

const PORT_ICON = 'FTrade_PortIcon_png';
const FRAME = 1000 / 60;

/** A harbour on a sea map: its sign or a boat that lies there, and what can be earned in it. */
export class TradePort extends CComponent2 {
  /** What the map listens on. */
  declare ImgGroup: Group;
  declare Img_Icon: Image;
  declare Img_State: Image;
  declare labelDisplay: Label;
  declare Img_TextBg: Image;
  declare Group_Tips: Group;
  declare LblTipsNum: Label;
  declare Img_Hot: Image;
  declare grp_bmHot: Group;
  declare Img_bmHot: Image;
  declare label_rate: Label;

  /** The harbour's id. */
  index = 0;
  boat_list: number[] = [];
  boat_num = 0;
  isStateTweening = false;
  /** Where the state's badge rests. */
  originY = 0;
  /** What follows once the boat that leaves has gone. */
  private departed: (() => unknown) | null = null;

  protected override usualSkin(): AnySkin {
    return lumo.TradePortSkin;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.originY = this.Img_State.y;
    if (this.index) this.labelDisplay.text = text(PORT_NAME + this.index);
  }

  /** Its middle on the map, where its lanes begin. */
  get bezierPoint(): Point {
    return { x: this.x + this.width / 2, y: this.y + this.height / 2 };
  }

  get centerPoint(): Point {
    return this.localToGlobal(this.width / 2, this.height / 2);
  }

  get imgIcon(): Image {
    return this.Img_Icon;
  }

  /** Shows how many boats lie here, and one of them. */
  onrefresh(_harbour: number, count: number, boat_id = 0, black = false): void {
    this.boat_num = count;
    this.Group_Tips.visible = count > 0;
    if (count > 0) this.LblTipsNum.text = String(count);
    this.Img_Icon.source = count > 0 ? IconHelper.getTradeBoatIcon(boat_id, black) : PORT_ICON;
    // The smuggler's boat is none of the list's.
    this.setBoatImgState(count > 0 && !black ? boat_id : 0);
  }

  private setBoatImgState(boat_id: number): void {
    const state = TradeData.boatStateMap[boat_id] ?? TradeBoatState.NotOwned;
    this.Img_State.visible = state !== TradeBoatState.NotOwned;
    if (this.Img_State.visible) this.Img_State.source = IconHelper.getTradeBoatStateIcon(state);
    if (!isWaitingState(state)) return this.clearBoatStateAni();
    if (!this.isStateTweening) hop(this.Img_State);
    this.isStateTweening = true;
  }

  clearBoatStateAni(): void {
    if (this.isStateTweening) comeToRest(this.Img_State, this.originY);
    this.isStateTweening = false;
  }

  /** As a destination it is only a harbour, whatever lies in it. */
  setTravelState(): void {
    this.Group_Tips.visible = this.grp_bmHot.visible = false;
    this.Img_Icon.source = PORT_ICON;
    this.setBoatImgState(0);
  }

  setGray(gray: boolean): void {
    this.Img_Icon.source = gray ? 'gray_FTrade_PortIcon_png' : PORT_ICON;
  }

  /** How well the cargo sells here, from 0 to 3. */
  showHot(level: number): void {
    if (level > 0) {
      this.Img_Hot.source = `FTrade_Hot${level}_png`;
      pulse(this.Img_Hot);
    } else if (this.Img_Hot.visible) comeToRest(this.Img_Hot);
    this.Img_Hot.visible = level > 0;
  }

  /** The black market's bonus here, in percent. */
  setBmHot(rate: number): void {
    this.grp_bmHot.visible = rate > 0;
    this.label_rate.text = `${rate}%`;
    if (rate <= 0) return comeToRest(this.grp_bmHot);
    this.Img_bmHot.source = `FBlackMarket_Add${rate > 8 ? 3 : rate > 4 ? 2 : 1}_png`;
    pulse(this.grp_bmHot);
  }

  /** The boat gathers itself to leave. If another does already, that one is gone. */
  doStartTravelAni(done?: (() => unknown) | null): void {
    this.departed?.();
    this.departed = done ?? null;
    const icon = this.Img_Icon;
    const { x, y } = icon;
    this.enabled = false;
    Tween.removeTweens(icon);
    this.tween(icon)
      .wait(50 * FRAME)
      .call(() => Sound.loadSound('Trave', true))
      .to({ x: x + 6, y: y - 6, scaleY: 1.3 }, 15 * FRAME)
      .to({ x, y, scaleY: 1 }, 15 * FRAME)
      .wait(50 * FRAME)
      .call(() => {
        this.enabled = true;
        notify(lumo.TradeCommand.TRADE_MAP_REFRESH);
        this.departed?.();
        this.departed = null;
      });
  }

  onDestroy(): void {
    this.boat_list = [];
    this.clearBoatStateAni();
    for (const mark of [this.Img_Hot, this.grp_bmHot]) Tween.removeTweens(mark);
  }
}
