/*
 * Shows which buildings count towards the constellation titles and how many the player holds. The
 * kinds come from the configuration and the held ones from RoleModule; both are read once, in
 * onCreate, so a building gained while the window is open does not change it.
 */
import { text } from '../../../core/words.ts';
import type { Mediator } from '../../../engine/notify.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import type { ComButton } from '../../../ui/controls/ComButton.ts';
import { BaseMediator } from '../../../ui/panel/BaseMediator.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../../ui/pieces/ListBox.tsx';
import type { StarBuilding } from './ConstellationRoleTitleItem.ts';

const COUNT = 118527;

/** The buildings that earn the constellation titles, and which of them the player has. */
export class ConstellationRoleTitleView extends BasePanel {
  declare lblTitle: Label;
  declare list_item: ListBox<StarBuilding>;
  declare btn_activate: ComButton;

  constructor(viewData?: unknown) {
    super(viewData);
    this.initApp('activity/ConstellationRoleTitle/RoleConstellationUISkin');
  }

  override onCreate(): void {
    super.onCreate();
    const held = lumo.RoleModule.costellation_building;
    // The setting is a list parted by bars, such as "2053|2058". The pieces must become numbers,
    // because includes compares strictly and would not find the text "2053" among numeric kinds.
    const kinds = String(lumo.Config.SystemStr.Role_Title_Constellation_Building?.Value ?? '')
      .split('|')
      .map(Number);
    this.lblTitle.text = text(COUNT, held.length, kinds.length);
    // The rows keep the order of the setting, held or not.
    this.list_item.items = kinds.map((id) => ({ id, isLock: !held.includes(id) }));
    this.tap(this.btn_activate, () => lumo.UpManager.history());
  }

  override mediator(): Mediator<unknown> {
    return new BaseMediator(this, 'ConstellationRoleTitleViewMediator');
  }
}
