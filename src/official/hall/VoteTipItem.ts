/*
 * Draws one row of the hall's boards and follows its link. The type of the tip decides both: it
 * picks the sentence in dataChanged and, in follow, whether the tap leads to the election or to
 * the vote on a holder.
 */
import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { notify, rich } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { OfficialTip } from '../../net/messages.ts';
import type { Rich } from '../../ui/pieces/Rich.ts';
import { RichTextEvent } from '../../ui/text/RichTextEvent.ts';
import { treeOf } from '../model/posts.ts';
import { clanPositionName } from '../people.ts';

/** A notice of the server's, or a post that the hall suggests. */
export type Tip = Partial<OfficialTip> & { official_id: number; type: number };

const [STANDS, IS_IMPEACHED, FACES_REFERENDUM] = [1, 2, 3];
/**
 * Types without an entry, such as the 0 that the hall gives its suggestions, fall through to
 * SUGGESTION.
 */
const NOTICES: Record<number, number | undefined> = {
  [STANDS]: 741184,
  [IS_IMPEACHED]: 741185,
  [FACES_REFERENDUM]: 741182,
};
const SUGGESTION = 741186;
const LINK = 1;

/** A line of the hall about an election or a vote, with a link to it. */
export class VoteTipItem extends ListItemRenderer<Tip> {
  declare info_label: Rich;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('Official', 'VoteTipItemSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    // The label comes from the skin and can be listened to once the children exist.
    this.listen(this.info_label, RichTextEvent.Link, this.follow);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { type, nick, position = 0, official_id } = this.data;
    const [notice, post] = [NOTICES[type], lumo.ConfigOfficial.postName(official_id)];
    this.info_label.text = notice
      ? rich(notice, nick ?? '', clanPositionName(position), LINK, post)
      : rich(SUGGESTION, LINK, post);
  }

  private follow(): void {
    if (!this.data) return;
    const { type, official_id: id, rid = 0 } = this.data;
    const { OfficialCommand, DataUserOfficialInfo } = lumo;
    notify(OfficialCommand.OFFICIAL_MAIN, { type: treeOf(id) });
    // Standing and suggested posts lead to the election; the other two need a holder, found by
    // post and `rid`. If none is found, the request for the main window is all that goes out.
    if (type !== IS_IMPEACHED && type !== FACES_REFERENDUM) return notify(OfficialCommand.OFFICIAL_ELECTION, { id });
    const holder = DataUserOfficialInfo.GetOfficialDataByRid(id, rid);
    if (holder) lumo.OfficialModule2.openDelatePanel(holder.unique_id);
  }
}
