import { ListItemRenderer } from '../../../core/ListItemRenderer.ts';
import { notify, text } from '../../../core/words.ts';
import type { TouchEvent } from '../../../engine/events.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import type { AssistedBoat } from '../../../net/messages.ts';
import type { ComButton } from '../../../ui/controls/ComButton.ts';
import type { RoleHead } from '../../../ui/icons/RoleHead.ts';
import { BlackMarketCommand } from '../BlackMarketCommand.ts';

const HELPERS = 690219;

export class BmAssistListItem extends ListItemRenderer<AssistedBoat> {
  declare roleHead: RoleHead;
  declare label_name: Label;
  declare label_times: Label;
  declare label_income: Label;
  declare btn_assist: ComButton;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('BlackMarket', 'BmAssistListItemSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.tap(this, this.toggleMenu);
    this.tap(this.btn_assist, this.assist);
  }

  protected override dataChanged(): void {
    const boat = this.data;
    if (!boat) return;
    this.roleHead.role = boat;
    this.label_name.text = `${boat.nick} Lv ${boat.company_level}`;
    this.label_times.text = `${text(HELPERS)}${boat.assist_times}/${boat.assist_max_times}`;
    this.label_income.text = lumo.Utils.ConvertNumberCommon(boat.expect_income);
  }

  private toggleMenu(): void {
    const menus = lumo.UIMenuManager.Instance;
    if (!this.data || menus.isShow()) return menus.HiddenMenu();
    const { OtherRoleInfo, SendEmail } = lumo.UIMenuType;
    const mate = [this.data.rid, this.data.level || this.data.company_level];
    menus.ShowMenu(
      [OtherRoleInfo, SendEmail].map((type) => [type, mate]),
      this.localToGlobal(this.width - 500, this.height / 2),
    );
  }

  private assist(event: TouchEvent): void {
    event.stopPropagation();
    lumo.UIMenuManager.Instance.HiddenMenu();
    if (this.data) notify(BlackMarketCommand.ASSISTANDLOOT_VIEW, { showType: 1, viewData: this.data });
  }
}
