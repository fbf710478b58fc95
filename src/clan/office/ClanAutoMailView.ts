/*
 * Lists the clan's four automatic mails and lets them be edited together. The list arrives through
 * refresh_ClanAutoMailView, upon which showMails builds an item for each slot. One button then
 * switches all the items to editing and, at the next tap, gathers and sends their contents.
 */
import { text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import { lumo } from '../../lumo.ts';
import type { GResClanAutoMailList } from '../../net/messages.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import { ClanAutoMailItem } from './ClanAutoMailItem.ts';

const TEXT = { edit: 303391, save: 303392 };
/** For each occasion its title; the usual words and the caption of its box follow. */
const SLOTS = [303311, 303321, 303331, 303341];

/** The mails that the clan sends by itself. */
export class ClanAutoMailView extends BasePanel {
  declare grpMails: Group;
  declare btnEdit: ComButton;

  private items: ClanAutoMailItem[] = [];
  private isEditing = false;

  constructor() {
    super();
    this.initApp('ClanFunction/ClanAutoMailSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.hear(lumo.ClanCommand.refresh_ClanAutoMailView, this.showMails);
    this.tap(this.btnEdit, () => (this.isEditing ? this.save() : this.setEditing(true)));
    lumo.ClanMudule.GReqClanAutoMailList();
  }

  /**
   * While he edits, the new words exist in the items alone, and showMails would throw those items
   * away.
   */
  override get losesWhenRedrawn(): boolean {
    return this.isEditing;
  }

  private showMails({ list }: GResClanAutoMailList): void {
    this.grpMails.removeChildren();
    this.items = SLOTS.map((title, place) => {
      const item = this.grpMails.addChild(new ClanAutoMailItem());
      // Entries are matched by their position in the list. A slot without one gets its place plus
      // 1 as type and an unticked box.
      const { type = place + 1, mail, auto = 0 } = list[place] ?? {};
      // An empty mail shows the usual words as well. For place 1 the title is 303321, the words
      // 303322 and the caption 303323.
      item.setItemData({ place, type, mail: mail || text(title + 1), auto, title, caption: title + 2 });
      return item;
    });
    this.btnEdit.visible = true;
    this.setEditing(false);
  }

  private setEditing(isEditing: boolean): void {
    this.isEditing = isEditing;
    this.btnEdit.text = text(isEditing ? TEXT.save : TEXT.edit);
    for (const item of this.items) item.setEnable(isEditing);
  }

  private save(): void {
    // Each item is sent, changed or not.
    const mails = this.items.map((item) => item.getEditData());
    lumo.ClanMudule.GReqClanEditClanAutoMail(mails).for(this, () => this.setEditing(false));
  }
}
