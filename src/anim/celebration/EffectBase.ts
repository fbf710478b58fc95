import { Container } from '../../engine/display/Container.ts';
import { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { TouchEvent } from '../../engine/events.ts';
import type { ViewStates } from '../../core/utils/layout.ts';
import { attempt } from '../../engine/faults.ts';
import { Image } from '../../engine/kit/Image.ts';
import { resources } from '../../engine/resource/Resources.ts';
import { MOMENT } from '../../engine/resource/showWhenWhole.ts';
import { whenWhole } from '../../engine/resource/whenWhole.ts';
import { clock } from '../../engine/time/Clock.ts';
import { lumo } from '../../lumo.ts';
import { showMaskByName } from '../../ui/windows/masks.ts';
import { CComponent } from '../../ui/panel/CComponent.ts';
import type { EffectRecord } from './effectViews.ts';

/**
 * Whether a picture that is seen from the start is still on its way: a ground, which may be faded in, or whatever is not
 * hidden: a skin hides only what comes up later, or perhaps never. That has time, and so have sprites.
 */
function awaitsPicture(object: DisplayObject, isSeen = true): boolean {
  const isShown = isSeen && object.visible;
  if (object instanceof Container) return object.children.some((child) => awaitsPicture(child, isShown));
  if (!(object instanceof Image) || object.texture) return false;
  const { source } = object;
  return typeof source === 'string' && (isShown || source.endsWith('_jpg')) && resources.isComing(source);
}

/** Base of every full-screen celebration: filled while it waits, played when its turn comes, closed exactly once. */
export class EffectBase extends CComponent {
  /** From its start until the first tap, or until its own animation has settled. */
  m_pWorking = false;
  /** Handed back to the queue when the effect closes. */
  is_endRefresh = false;
  m_pViewStateMap: ViewStates = {};
  m_pViewData: EffectRecord = null;
  protected closed = false;
  private hasBegun = false;
  private isBroken = false;
  private isRunning = false;

  constructor() {
    super();
    this.tap(this, this.onClickEffect);
  }

  /** A late answer finds it gone. */
  get m_bIsClose(): boolean {
    return this.closed;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.listen(this.stage!, DisplayObject.RESIZE, this.resize);
    this.resize();
    this.SetData(this.m_pViewData);
  }

  /** Taken off without a close: nothing that comes late may let the queue go on. */
  discard(): void {
    this.closed = true;
    this.removeFromParent();
  }

  onInitData(record: EffectRecord): void {
    this.m_pViewData = record;
  }

  onClickEffect(_event?: TouchEvent): void {
    if (this.m_pWorking) this.SpeedEffect();
    else this.EndEffect();
    this.m_pWorking = false;
  }

  /** Fills texts and pictures, while the effect is still hidden. */
  SetData(_record: EffectRecord): void {}

  PlayEffect(refresh: boolean): void {
    this.is_endRefresh = refresh;
    this.hasBegun = true;
    if (this.isBroken) this.takeAway();
    else this.startWhole();
  }

  /** Unseen until its pictures are there, the ground above all. Meanwhile it holds the touches back that it would take. */
  private startWhole(): void {
    const since = clock.now();
    const isWhole = (): boolean => !awaitsPicture(this, clock.now() - since < MOMENT);
    if (isWhole()) return this.start();
    this.veiled = true;
    // By then the player would think that his tap was not heard. One that awaits no ground begins anyway, and may have none.
    const lightUp = this.touchEnabled && awaitsPicture(this, false) ? this.dimAfter(MOMENT) : () => {};
    const show = (): void => {
      this.veiled = false;
      this.start();
      lightUp();
    };
    this.atEnd(whenWhole(isWhole, this.patience, show));
  }

  private start(): void {
    attempt(this, () => {
      this.playOn();
      this.StartEffect();
    });
  }

  /** Dims the screen below it, until the returned function is called. */
  private dimAfter(milliseconds: number): () => void {
    let lightUp = (): void => {};
    const stopWaiting = this.after(milliseconds, () => {
      showMaskByName('celebration', true);
      const light = this.atEnd(() => showMaskByName('celebration', false));
      // The scene fades in: before it covers the screen, that would be bright once more.
      lightUp = () => void this.after(MOMENT, light);
    });
    return () => {
      stopWaiting();
      lightUp();
    };
  }

  /** Milliseconds that it may wait for its ground in its turn. */
  protected get patience(): number {
    return 1000;
  }

  /** One that fails while it waits is closed in its turn, so that what it holds back is released in order. */
  takeAway(): boolean {
    this.isBroken = true;
    if (this.hasBegun) this.closeAnyway();
    return true;
  }

  /** The queue goes on even where the effect's own close throws before it gets that far. */
  closeAnyway(): void {
    if (!this.closed) attempt(null, () => this.onClose());
    EffectBase.prototype.onClose.call(this);
  }

  /** From now on it plays, or has to wait behind another. */
  playOn(): void {
    if (!this.isRunning && !this.isBroken) this.run();
    this.isRunning = true;
  }

  /** What a few play also while they wait behind another, unseen. */
  protected run(): void {}

  StartEffect(): void {
    this.m_pWorking = true;
  }

  /** Jumps to the final look. */
  SpeedEffect(): void {}

  EndEffect(): void {}

  onClose(): void {
    // A second close would let the queue go on once too often.
    if (this.closed) return;
    this.closed = true;
    lumo.Utils.removeAllTween(this);
    const { EffectManager } = lumo;
    EffectManager.m_pActionsArr = EffectManager.m_pActionsArr.filter((effect) => effect !== this);
    this.removeFromParent();
    attempt(null, () => this.EndEffect());
    EffectManager.endEffect(this.is_endRefresh);
    this.is_endRefresh = false;
    lumo.EventManager.removeEventListeners(this);
    lumo.UpManager.cleanPopUI();
  }

  resize(): void {}

  protected override onLeaveStage(): void {
    lumo.Utils.removeAllTween(this);
    lumo.EventManager.removeEventListeners(this);
    this.m_pViewStateMap = {};
    this.m_pViewData = null;
    super.onLeaveStage();
  }

  saveViewState(target: Container = this): void {
    lumo.Utils.saveViewState(this.m_pViewStateMap, target, true);
  }

  resetViewState(target: Container = this): void {
    lumo.Utils.resetViewState(this.m_pViewStateMap, target, true);
    this.visible = true;
  }
}
