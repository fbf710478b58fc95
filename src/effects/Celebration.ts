import { EffectBase } from '../anim/celebration/EffectBase.ts';
import type { DisplayObject } from '../engine/display/DisplayObject.ts';
import type { Group } from '../engine/display/Group.ts';
import { attempt } from '../engine/faults.ts';
import { lumo } from '../lumo.ts';

/** What a tap on the scene does. */
export type TapRule =
  /** Nothing: it plays to its end. */
  | 'ignored'
  /** Closes it while it is working, for a company that has seen it often enough. */
  | 'fromLevel25'
  | 'any'
  /** Closes it once `settle` has been called. */
  | 'onceSettled'
  /** Only its own controls act. */
  | 'buttonsOnly'
  /** Goes through to the screen below. */
  | 'noTouches';

interface Staging {
  /** Its path among the effects' skins. */
  skin: string;
  taps: TapRule;
  /** The scene shrinks on a low stage, but does not grow on a high one: what is wider than `CORE` would lose its sides. */
  capped?: boolean;
  /** It has something to tap of its own, whatever a tap beside that does. */
  hasControls?: boolean;
}

const SKIP_LEVEL = 25;
/** So much of a picture's width is on every phone, however high: figures and words keep to it. */
const CORE = 640;

/** A picture grows with the stage's height, but not past its sides. */
export function fitToStage(picture: Group, most = Infinity): void {
  const { stageWidth, stageHeight } = lumo.ApplicationMediator.app();
  picture.scaleX = picture.scaleY = Math.min(stageHeight / picture.height, stageWidth / CORE, most);
}

/** Base of the game's celebrations: fitted to the stage, tapped by a rule, and closed once with all that it started. */
export abstract class Celebration<Result = unknown> extends EffectBase {
  /** The whole picture, which is fitted to the stage. */
  declare m_pMainGroup?: Group;
  /** What lies behind it, and covers the stage. */
  declare ground?: DisplayObject;
  declare m_pViewData: Result;
  private isClosing = false;

  constructor(private readonly staging: Staging) {
    super();
    this.skinName = lumo.Utils.getAppSkin('effects', staging.skin);
    this.touchEnabled = staging.taps !== 'noTouches';
    // Otherwise a picture that moves away under the finger would take the tap with it.
    this.touchChildren = staging.taps === 'buttonsOnly' || Boolean(staging.hasControls);
  }

  abstract override SetData(record: Result): void;

  override resize(): void {
    const { stageWidth, stageHeight } = lumo.ApplicationMediator.app();
    this.width = stageWidth;
    this.height = stageHeight;
    const picture = this.m_pMainGroup;
    if (!picture?.height) return;
    fitToStage(picture, this.staging.capped ? 1 : Infinity);
    if (this.ground) this.ground.scaleX = this.ground.scaleY = Math.max(1, stageHeight / picture.height);
  }

  /** The animation has come to rest. */
  protected settle(): void {
    this.m_pWorking = false;
  }

  override onClickEffect(): void {
    if (this.closesOnTap) this.onClose();
  }

  private get closesOnTap(): boolean {
    const { taps } = this.staging;
    if (taps === 'fromLevel25') return this.m_pWorking && lumo.RoleData.CompanyLevel >= SKIP_LEVEL;
    return taps === 'any' || (taps === 'onceSettled' && !this.m_pWorking);
  }

  /** Not to be overridden: `beforeClose` and `afterClose` run once, however often this is called. */
  override onClose(): void {
    if (this.isClosing || this.closed) return;
    this.isClosing = true;
    const record = this.m_pViewData;
    attempt(null, () => this.beforeClose(record));
    super.onClose();
    attempt(null, () => this.afterClose(record));
  }

  /** The parts still stand, and the next celebration has not begun. */
  protected beforeClose(_record: Result): void {}

  /** The scene has gone, and the queue has moved on. */
  protected afterClose(_record: Result): void {}
}
