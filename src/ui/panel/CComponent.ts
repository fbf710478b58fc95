import { withChores } from '../../core/chores.ts';
import { Component } from '../../engine/kit/Component.ts';
import { lumo } from '../../lumo.ts';

type Texts = Readonly<Record<string | number, string | undefined>>;

/** Base of the game's widgets: knows the text table, and lets its skin go when it leaves the stage. */
export class CComponent extends withChores(Component) {
  /** The texts of the running language, by key. */
  lan: Texts | null;
  protected m_pParam: unknown = null;

  constructor() {
    super();
    this.lan = lumo.Language.getInstance().getObject();
  }

  set param(param: unknown) {
    this.m_pParam = param;
  }

  protected override onLeaveStage(): void {
    this.cleanUp();
    super.onLeaveStage();
  }

  /** Without `full` the widget keeps its skin and can be shown again. */
  protected cleanUp(full = true): void {
    if (full) {
      this.m_pParam = null;
      this.skinName = '';
    }
    this.lan = null;
  }
}

/** Keeps its skin, and can be taken off the stage and put back. */
export class CComponent2 extends CComponent {
  protected override cleanUp(): void {
    super.cleanUp(false);
  }
}
