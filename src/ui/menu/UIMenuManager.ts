import type { Point } from '../../engine/geometry.ts';
import { lumo } from '../../lumo.ts';
import type { MenuEntry, UIMenu } from './UIMenu.ts';

/** The one menu that most lists share; it lies above all panels. */
export class UIMenuManager {
  private static instance: UIMenuManager | null = null;
  private menu: UIMenu | null = null;

  static get Instance(): UIMenuManager {
    return (UIMenuManager.instance ??= new UIMenuManager());
  }

  get menuItem(): UIMenu {
    // A new login empties the layers, and the menu is gone with them.
    if (!this.menu?.parent) {
      this.menu = new lumo.UIMenu();
      this.menu.visible = false;
      lumo.ApplicationMediator.app().topLevel.addChild(this.menu);
    }
    return this.menu;
  }

  /** The point is one of the stage: the menu stands beside it, or with `above` over it. */
  ShowMenu(
    entries: readonly MenuEntry[] | null | undefined,
    point: Point,
    withInvitation = false,
    withoutSocial = false,
    above = false,
  ): void {
    if (!entries?.length) return;
    if (above) this.setTopState();
    else this.setRightState();
    this.menuItem.ShowMenu(entries, withInvitation, withoutSocial, above);
    this.menuItem.placeAt(point);
  }

  isShow(): boolean {
    return Boolean(this.menu?.parent && this.menu.visible);
  }

  HiddenMenu(): void {
    if (this.menu) this.menu.visible = false;
  }

  setTopState(): void {
    this.menuItem.currentState = 'top';
  }

  setRightState(): void {
    this.menuItem.currentState = 'right';
  }

  removeMenu(): void {
    this.menu?.removeFromParent();
    this.menu = null;
  }
}
