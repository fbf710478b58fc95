import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import { lumo } from '../../lumo.ts';
import { GPanel } from './GPanel.ts';

/** One row of the guide's table, as far as panels read it. */
export interface GuideStep {
  NodeType?: number;
  Key?: string;
  Type?: number;
  TabBack?: boolean;
  TabParam?: number;
}

/** Base of the feature panels: hears notifications while it is open, and releases all it registered when it closes. */
export class BasePanel extends GPanel {
  /** Set by the panel's mediator. */
  declare BaseMediatorName?: string;

  override onCreate(): void {
    this.m_pHeight = this.height;
    const mediator = this.mediator();
    if (mediator) lumo.ApplicationFacade.getInstance().registerMediator(mediator);
    this.resize();
    lumo.Utils.callLater(this.childrenCompleted, this);
  }

  override onDestroy(mediatorName?: string): void {
    this.m_bIsClose = true;
    this.viewData = null;
    this.lan = null;
    lumo.EventManager.removeEventListeners(this);
    const name = mediatorName ?? this.BaseMediatorName;
    if (name) lumo.ApplicationFacade.getInstance().removeMediator(name);
    const clan = lumo.ClanInfo;
    if (clan.IsOpenClanView) clan.IsOpenClanView = false;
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
    const playing = (): boolean => !ignoreEffects && lumo.EffectManager.getIsPlaying();
    if (guide.IsClose || !data.IsGuiding || playing()) return undefined;
    if (!lumo.TaskGuidanceUtil.checkIsGuideWithType(kind)) return undefined;

    const step = lumo.GuideCfg.getGuideConfig(data.CurrTaskGuidanceId, data.CurrTaskGuidanceStep);
    const current = lumo.UpManager.CurrentPanel;
    const point = (): void => {
      if (!data.IsGuiding || this.m_bIsClose || playing() || lumo.UpManager.CurrentPanel !== current) return;
      guide.ShowArrowInScene(node ?? this.guideTarget(step));
    };
    if (!deferred) {
      point();
      return undefined;
    }
    lumo.Utils.callLater(point);
    return true;
  }

  private guideTarget(step: GuideStep | null): DisplayObject | null {
    if (!step) return null;
    if (!step.NodeType && step.Key) return (this as unknown as Record<string, DisplayObject>)[step.Key] ?? null;
    return step.Type === lumo.GuideType.Panel ? this.getGuideNode(step) : null;
  }

  /** The control that a step of the guide means, where no member's name says it. */
  getGuideNode(_step: GuideStep): DisplayObject | null {
    return null;
  }
}
