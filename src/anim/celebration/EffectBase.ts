import type { Container } from '../../engine/display/Container.ts';
import type { TouchEvent } from '../../engine/events.ts';
import type { ViewStates } from '../../core/utils/layout.ts';
import { attempt } from '../../engine/faults.ts';
import { lumo } from '../../lumo.ts';
import { CComponent } from '../../ui/panel/CComponent.ts';
import type { EffectRecord } from './effectViews.ts';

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
    else attempt(this, () => this.StartEffect());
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
