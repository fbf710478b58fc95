/*
 * Picks one icon for a building and shows it over the map. setInfo and refresh settle
 * target_show_state from news, from the square's reward or from urgentState, and ExcuteState turns
 * that state into a look from the table or hides the group. The pulse runs beside this:
 * triggerAnim plays one round of tweens, rest books the next one with the clock, and stopAnim ends
 * both. For a shop, setInfo already looks things up by buildingId, so the id has to be set before
 * it is called.
 */
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import { clock } from '../../engine/time/Clock.ts';
import { Tween } from '../../engine/time/Tween.ts';
import { lumo } from '../../lumo.ts';
import { BuildingType, NpcBuildType } from '../../ui/sharedEnums.ts';
import { BuildingNameBoardState as State } from './BuildingNameBoardState.ts';
import { type BoardBuilding, IBoardItem } from './IBoardItem.ts';
import { urgentState } from './urgentState.ts';

interface Look {
  icon: string;
  /** On a plate, or the icon alone. */
  plate: boolean;
  /**
   * Handed on as the board's offsetHeight.
   */
  offset: number;
  scale?: number;
}

const onPlate = (icon: string, offset = -24): Look => ({ icon, plate: true, offset });
const alone = (icon: string, offset = -30): Look => ({ icon, plate: false, offset });

/** After the money bags of all shops have gone with one, the next tap may still mean a bag. */
const SETTLING_TIME = 1000;

/** The air below its tail, and how much of a sign the tail may cover. */
const FOOT = 22 + 14;

/** A birthday present has an icon of its own. */
const BIRTHDAY_BUILDING = 2095;

/**
 * A state without an entry here, such as NONE, hides the board. The entries are functions, so
 * config, activity and reward are read anew whenever a state is shown.
 */
const looks: { readonly [S in State]?: (type: number) => Look } = {
  [State.Suspend]: () => onPlate('FMainUI_Mortgage_png', -5),
  [State.Stockout]: () => onPlate('FMainUI_Stockout_png', -5),
  [State.NotEnoughStaff]: () => onPlate('FMainUI_NotEnoughStaff_png'),
  [State.Mortgage]: () => onPlate('FMainUI_Mortgage_png', -5),
  [State.Compete]: () => alone('FMainUI_Compete_png'),
  [State.Gift]: (type) => {
    const icon = type === BIRTHDAY_BUILDING ? 'FMainUI_Gift_png' : 'FMainUI_Anniversary_png';
    // A type without a row in BuildingSpecial gets an offset of 0, not the -30 that alone falls
    // back on.
    return alone(icon, Number(lumo.Config.BuildingSpecial[type]?.ImagePosY ?? 0));
  },
  [State.INFO]: () => alone('FMainUI_Info_png'),
  [State.Visit]: () => {
    const hasRedPacket = lumo.ActivityData.GetRedPacketOpen();
    return onPlate(hasRedPacket ? 'FActivity_RedPack_png' : 'FCommon_ThumbIcon_png', -30);
  },
  [State.newVisit]: () => onPlate('FShop_PopulationIcon_png', -30),
  [State.Event]: () => alone('mapEvent_Tip'),
  // The reward is itself the name of the icon. The scale is added by spreading, as onPlate takes
  // none.
  [State.SquareIcon]: () => ({ ...onPlate(lumo.SquareModule.isSquareReward() || '', -130), scale: 0.5 }),
  [State.NoShopKeeper]: () => onPlate('FBoardItem_NoShopKeeper_png'),
  [State.PopulationOverload]: () => onPlate('FBoardItem_PopulationOver_png'),
  [State.ShopCanUpgrade]: () => onPlate('FBoardItem_ShopCanLvUp_png'),
  [State.LowPopularity]: () => onPlate('FBoardItem_LowPublicize_png'),
  [State.NotEnoughCharge]: () => onPlate('FBoardItem_NoCharge_png'),
};

/** An icon over a building: the most urgent thing there is to tell about it. */
export class ImageBoardItem extends IBoardItem {
  declare groupMain: Group;
  declare groupBg: DisplayObject;
  declare imgIcon: Image;
  target_show_state = State.NONE;
  /** It belongs to a building that has something to give: the square, or a building of an event. */
  isFresh = false;
  /**
   * With -Infinity the time gone by is infinite, so hasJustChanged is false until income has been
   * taken.
   */
  private emptiedAt = -Infinity;
  /** Calls the next pulse off. */
  animHandle: (() => void) | null = null;

  constructor() {
    super();
    this.className = 'lumo.ImageBoardItem';
    this.state = State.WARNING;
    this.skinName = lumo.Utils.getAppSkin('common', 'BuildingNBNormalImage');
  }

  override get showState(): State {
    return this.target_show_state;
  }

  override get hasJustChanged(): boolean {
    return clock.now() - this.emptiedAt < SETTLING_TIME;
  }

  /**
   * At scale 1 a sign of 100 lifts the board by 100 - 36 = 64, and a sign of 30 by nothing. It
   * reckons with m_pScaleY because scaleY changes during a pulse and the board would move with it.
   */
  override liftOver(sign: number): number {
    return Math.max(0, sign - FOOT * this.m_pScaleY);
  }

  private get isSquare(): boolean {
    return this.buildingType === NpcBuildType.EntrepreneursSquare;
  }

  override setInfo({ createBuildType, buildType }: BoardBuilding): void {
    this.buildingType = buildType;
    this.isShow = createBuildType === BuildingType.Shop;
    this.isFresh = this.isSquare || Boolean(lumo.Config.BuildingSpecial[buildType]);
    // For a building that is neither a shop nor the square, the refresh below does nothing, so
    // this call decides what is visible. It needs isShow and isFresh to be set.
    this.ExcuteState(buildType);
    this.refresh();
  }

  /** Shows what it is told to; otherwise it finds out for itself. */
  override refresh(type = this.buildingType, news?: { state?: State }): void {
    // News with a falsy state falls through, so the square asks for its reward again whatever such
    // news says.
    if (news?.state) {
      this.target_show_state = news.state;
      this.ExcuteState(type);
    } else if (this.isSquare) {
      this.target_show_state = lumo.SquareModule.isSquareReward() ? State.SquareIcon : State.NONE;
      this.ExcuteState(type);
    } else if (this.isShow || news) {
      this.RefreshShopInteractState();
    }
  }

  RefreshShopInteractState(): void {
    const before = this.target_show_state;
    this.target_show_state = urgentState(this.buildingId, this.buildingType);
    // Only a change away from INFO starts the settling time.
    if (before === State.INFO && this.target_show_state !== State.INFO) this.emptiedAt = clock.now();
    this.ExcuteState();
  }

  ExcuteState(type = this.buildingType): void {
    const state = this.target_show_state;
    const isQuiet = lumo.SceneData.inBcMap && (state === State.INFO || state === State.Event);
    const look = (this.isShow || this.isFresh) && !isQuiet ? looks[state]?.(type) : undefined;
    // Visibility and working change together here, so that the map and the pulse agree on whether
    // there is a board.
    this.groupMain.visible = this.working = look !== undefined;
    if (!look) {
      this.stopAnim();
      return;
    }
    const { icon, plate, offset, scale = 1 } = look;
    this.imgIcon.source = icon;
    this.imgIcon.scaleX = this.imgIcon.scaleY = scale;
    this.groupBg.visible = plate;
    this.offsetHeight = offset;
    // The pivot is the middle of the lower edge, so a pulse squeezes the board towards its foot
    // and the foot stays in place.
    this.anchorX = this.width / 2;
    this.anchorY = this.height;
  }

  // ── Pulse ──────────────────────────────────────────────────────────────────────────────────────────────────────

  override triggerAnim(): void {
    // A second call would otherwise run two rounds at once, each booking its own successor.
    this.stopAnim();
    if (!this.groupMain.visible) return;
    if (this.target_show_state === State.INFO) this.triggerInfoAnim();
    else this.triggerWarnAnim();
  }

  /** Income bounces like a bag of coins. */
  triggerInfoAnim(): void {
    const [x, y, d] = [this.m_pScaleX, this.m_pScaleY, 1000 / 6];
    Tween.get(this)
      .to({ scaleX: 0.9 * x }, d)
      .to({ scaleX: x }, d / 2)
      .to({ scaleY: 0.8 * y }, d / 2)
      .to({ scaleX: 0.95 * x }, d / 2)
      .to({ scaleY: y }, 1.5 * d)
      .to({ scaleX: x }, 1.5 * d)
      .call(this.rest, this);
  }

  triggerWarnAnim(): void {
    // Four steps of about 217 ms make a round of some 867 ms, which ends at the scale it began
    // with.
    const [x, y, d] = [this.m_pScaleX, this.m_pScaleY, 13000 / 60];
    Tween.get(this)
      .to({ scaleY: 0.8 * y }, d)
      .to({ scaleY: y }, d)
      .to({ scaleX: 0.9 * x }, d)
      .to({ scaleX: x }, d)
      .call(this.rest, this);
  }

  /** Of different length each time, so that the boards of a map do not pulse in step. */
  private rest(): void {
    this.animHandle = clock.after(1500 - 1500 * Math.random(), () => this.triggerAnim());
  }

  /**
   * Both halves are needed: the handle calls off a booked round, and removing the tweens stops a
   * running one before it reaches rest.
   */
  private stopAnim(): void {
    this.animHandle?.();
    this.animHandle = null;
    Tween.removeTweens(this);
  }

  /**
   * The board is used again, so the next building must not inherit its icon or its settling time.
   */
  protected override onLeaveStage(): void {
    this.stopAnim();
    this.target_show_state = State.NONE;
    this.emptiedAt = -Infinity;
    super.onLeaveStage();
  }
}
