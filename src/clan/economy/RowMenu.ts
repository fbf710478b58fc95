import { TouchEvent } from '../../engine/events.ts';
import { lumo } from '../../lumo.ts';
import type { MenuEntry } from '../../ui/menu/UIMenu.ts';
import { UIMenuType } from '../../ui/menu/UIMenuType.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';

/** What every list offers about another player. */
export const aboutPlayer = ({ rid, level }: { rid: number; level: number }): MenuEntry[] => [
  [UIMenuType.OtherRoleInfo, [rid, level]],
  [UIMenuType.SendEmail, [rid, level]],
];

/** The menu beside the rows of a list. Any touch on the popups closes it, and so does the end of its panel. */
export class RowMenu {
  /** The touch at hand has closed a menu. */
  wasOpen = false;
  private readonly box: Pick<ListBox, 'list'>;

  constructor(panel: BasePanel, box: Pick<ListBox, 'list'>) {
    this.box = box;
    panel.atEnd(RowMenu.hide);
    panel.listen(lumo.ApplicationMediator.app().popUpLevel, TouchEvent.BEGIN, () => {
      this.wasOpen = lumo.UIMenuManager.Instance.isShow();
      RowMenu.hide();
    });
  }

  static hide(): void {
    lumo.UIMenuManager.Instance.HiddenMenu();
  }

  /** `across` says how far into a row of that width the menu stands. */
  open(index: number, entries: readonly MenuEntry[], across: (width: number) => number): void {
    const row = this.box.list.rowAt(index);
    if (row) lumo.UIMenuManager.Instance.ShowMenu(entries, row.localToGlobal(across(row.width), row.height / 2));
  }
}
