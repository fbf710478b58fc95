import { fetchCelebrations } from '../../anim/celebration/behindWindows.ts';
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Mediator } from '../../engine/notify.ts';
import { MOMENT } from '../../engine/resource/showWhenWhole.ts';
import { classNameOf, lumo } from '../../lumo.ts';
import { BaseMediator } from './BaseMediator.ts';
import { GPanel } from './GPanel.ts';
import { leaveSeat, takeSeat } from './mediatorSeats.ts';

/** One row of the guide's table, as far as panels read it. */
export interface GuideStep {
  NodeType?: number;
  Key?: string;
  Type?: number;
  Param?: number;
  /** A panel that picks the node may say on which side of it the arrow stands. */
  ArrowPos?: number;
  offsetX?: number;
  offsetY?: number;
  /** The editor's step is about the surroundings, and wants so many items, by type. */
  IsEvir?: boolean;
  Param2?: Record<number, number>;
  TabBack?: boolean;
  TabParam?: number;
  tag?: number;
}

const standing = new Set<BasePanel>();

/** Base of the feature panels: hears notifications while it is open, and releases all it registered when it closes. */
export class BasePanel<Data = unknown> extends GPanel<Data> {
  /** Set by the panel's mediator. */
  declare BaseMediatorName?: string;
  private ownMediator: Mediator | null = null;

  override onCreate(): void {
    this.m_pHeight = this.height;
    standing.add(this);
    this.atEnd(() => standing.delete(this));
    this.seatMediator();
    this.resize();
    this.later(this.childrenCompleted);
    this.after(MOMENT, () => fetchCelebrations(classNameOf(this)));
  }

  /** What `regNotification` lists arrives also where the panel names no mediator. */
  private seatMediator(): void {
    const mediator =
      this.mediator() ?? (this.regNotification().length ? new BaseMediator(this, `Panel${this.hashCode}`) : null);
    if (!mediator) return;
    this.ownMediator = mediator;
    takeSeat(mediator);
    this.atEnd(() => {
      this.ownMediator = null;
      leaveSeat(mediator);
    });
  }

  override comeIntoView(): void {
    if (this.ownMediator) takeSeat(this.ownMediator);
  }

  /** Of several panels that are set up by the same code, only the one most in view hears: the answer is meant for it. */
  override leavesToAnother(name: string): boolean {
    return [...standing].some((other) => this.isKin(other) && other.hears(name) && other.prominence > this.prominence);
  }

  private isKin(other: BasePanel): boolean {
    if (other.constructor === this.constructor) return true;
    return other.onCreate === this.onCreate && this.onCreate !== BasePanel.prototype.onCreate;
  }

  /** Refreshes the page when such a fact changes before the player's eyes: an hour has come, an event is over. */
  protected refreshOnChange(fact: () => unknown): void {
    let known = fact();
    this.every(1000, () => {
      const now = fact();
      if (now === known) return;
      known = now;
      this.onrefresh();
    });
  }

  private get prominence(): number {
    if (this.isTabbedAway) return 0;
    return lumo.UpManager.CurrentPanel?.contains(this) ? 2 : 1;
  }

  override onDestroy(mediatorName?: string): void {
    this.m_bIsClose = true;
    this.viewData = null as Data;
    this.lan = null;
    lumo.EventManager.removeEventListeners(this);
    const name = mediatorName ?? this.BaseMediatorName;
    const isOwn = name === this.ownMediator?.mediatorName;
    this.endChores();
    if (name && !isOwn) lumo.ApplicationFacade.getInstance().removeMediator(name);
  }

  removeSelf(): void {
    lumo.UpManager.close();
  }

  /** Lets the tutorial point at a control of this panel, when it is the panel's turn. */
  showGuideWithType(
    kind: number,
    node: DisplayObject | null = null,
    deferred = true,
    ignoreEffects = false,
  ): boolean | undefined {
    const [guide, data] = [lumo.TaskGuide, lumo.TaskData];
    // A dialogue reads its next line from the step: nobody else may move that meanwhile.
    const mayPoint = (): boolean => {
      const isCelebrating = !ignoreEffects && lumo.EffectManager.getIsPlaying();
      if (isCelebrating) guide.askAgain = () => !this.m_bIsClose && this.showGuideWithType(kind, node, deferred);
      return data.IsGuiding && !data.IsTalk && !isCelebrating;
    };
    if (guide.IsClose || !mayPoint() || guide.endIfDone()) return undefined;
    const step = lumo.TaskGuidanceUtil.stepIn(kind);
    if (!step) return undefined;
    const current = lumo.UpManager.CurrentPanel;
    const point = (): void => {
      if (!mayPoint() || this.m_bIsClose || lumo.UpManager.CurrentPanel !== current) return;
      guide.ShowArrowInScene(node ?? this.guideTarget(step as GuideStep), step);
    };
    if (!deferred) {
      point();
      return undefined;
    }
    lumo.Utils.callLater(point);
    return true;
  }

  private guideTarget(step: GuideStep): DisplayObject | null {
    if (!step.NodeType && step.Key) return (this as unknown as Record<string, DisplayObject>)[step.Key] ?? null;
    return step.Type === lumo.GuideType.Panel ? this.getGuideNode(step) : null;
  }

  /**
   * Leads the guide to the control that a step means, where no member's name says it: a panel may scroll to it, choose what
   * it needs, and turn the arrow by the step's `ArrowPos` and `offsetY`.
   */
  getGuideNode(_step: GuideStep): DisplayObject | null {
    return null;
  }
}
