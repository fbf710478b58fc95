/** What runs on a target frame by frame; `isLife` is true while it does. */
export interface Action {
  isLife: boolean;
  onDestroy(): void;
}

interface Target {
  readonly hashCode: number;
}

/** At most one running action for each target, with what its caller wants remembered. */
export class ActionManager {
  static m_qActions = new Map<number, Action>();
  static m_qAttrs = new Map<number, unknown>();

  /** False when an action was running: it stays, and is stopped. */
  static create(target: Target, ActionClass: new () => Action, attributes: unknown): boolean {
    this.m_qAttrs.set(target.hashCode, attributes);
    const action = this.m_qActions.get(target.hashCode);
    if (!action) this.m_qActions.set(target.hashCode, new ActionClass());
    if (!action?.isLife) return true;
    action.isLife = false;
    return false;
  }

  static removeAction(target: Target): void {
    const action = this.m_qActions.get(target.hashCode);
    if (!action) return;
    action.onDestroy();
    this.m_qActions.delete(target.hashCode);
    this.m_qAttrs.delete(target.hashCode);
  }

  static removeActions(): void {
    for (const action of this.m_qActions.values()) action.onDestroy();
    this.m_qActions.clear();
    this.m_qAttrs.clear();
  }
}
