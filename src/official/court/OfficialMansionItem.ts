/*
 * Draws one row of a mansion's history: the holder's head and linked name, his round and his
 * declaration. The row is refilled through dataChanged whenever the list gives it another record.
 */
import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { text } from '../../core/words.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { DutyRecord } from '../../net/messages.ts';
import type { RoleHead } from '../../ui/icons/RoleHead.ts';
import type { Rich } from '../../ui/pieces/Rich.ts';
import { RichTextEvent } from '../../ui/text/RichTextEvent.ts';
import { nameLink, showCard } from '../people.ts';

/** The `round` of the holder who is in office. */
export const PRESENT = -1;
/**
 * The text shown for a holder who declared nothing. OfficialMansionView falls back on it as well.
 */
export const USUAL_DECLARATION = 741631;
const TEXT = { round: 741652, present: 741653 };

/** One who holds or held a mansion, with what he declared. */
export class OfficialMansionItem extends ListItemRenderer<DutyRecord> {
  declare Head: RoleHead;
  declare Lbl_Name: Rich;
  declare Lbl_Round: Label;
  declare Lbl_Enounce: Label;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('Official/mansion', 'MansionItemSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    // The link's text is the role id that nameLink was given, so the handler need not look at the
    // row's current data.
    this.listen(this.Lbl_Name, RichTextEvent.Link, ({ text: rid }: RichTextEvent) => showCard(rid));
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { rid, nick, round, head_id, head_url, enounce } = this.data;
    this.Head.role = { head: head_id, rid, head_url };
    this.Lbl_Name.text = nameLink(rid, nick);
    // PRESENT is only a marker and must not reach the text as a number; a past round, say 3, is
    // filled in.
    this.Lbl_Round.text = round === PRESENT ? text(TEXT.present) : text(TEXT.round, round);
    // Line breaks would only push the holders before him away.
    this.Lbl_Enounce.text = (enounce || text(USUAL_DECLARATION)).replace(/\s+/g, ' ');
  }
}
