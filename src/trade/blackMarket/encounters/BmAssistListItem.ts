/*
 * Draws a clan mate's boat as a tile with two uses. A tap on the tile opens the menu about that
 * player, and a tap on its button sends ASSISTANDLOOT_VIEW with the boat, in the form
 * BmAssistAndLoot takes for helping.
 */
import { ListItemRenderer } from '../../../core/ListItemRenderer.ts';
import { known, notify, text } from '../../../core/words.ts';
import type { TouchEvent } from '../../../engine/events.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import type { AssistedBoat } from '../../../net/messages.ts';
import type { ComButton } from '../../../ui/controls/ComButton.ts';
import type { RoleHead } from '../../../ui/icons/RoleHead.ts';
import { aboutPlayer, toggleMenu } from '../../../ui/menu/rowMenu.ts';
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
    this.tap(this, this.showMenu);
    this.tap(this.btn_assist, this.assist);
  }

  protected override dataChanged(): void {
    const boat = this.data;
    if (!boat) return;
    this.roleHead.role = boat;
    this.label_name.text = known`${boat.nick} Lv ${boat.company_level}`;
    // Three helpers out of ten read 3/10 after the label.
    this.label_times.text = `${text(HELPERS)}${boat.assist_times}/${boat.assist_max_times}`;
    this.label_income.text = lumo.Utils.ConvertNumberCommon(boat.expect_income);
  }

  private showMenu(): void {
    const { rid, level, company_level } = this.data!;
    // A level of 0, or none, gives way to company_level. The menu is placed at half the tile's
    // width.
    toggleMenu(this, aboutPlayer(rid, level || company_level), { x: this.width / 2, withInvitation: true });
  }

  private assist(event: TouchEvent): void {
    // The button lies inside the tile, so without this the same tap could open the menu too.
    event.stopPropagation();
    if (this.data) notify(BlackMarketCommand.ASSISTANDLOOT_VIEW, { showType: 1, viewData: this.data });
  }
}
