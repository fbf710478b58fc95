/*
 * Turns a notice into a picture and a sentence, and leads its link on to the matching screen. One
 * table keyed by the notice's type serves both halves: the renderer takes the line and the picture
 * from it, and follow takes isVote. A type that the table lacks is treated as a call to stand for
 * the post.
 */
import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { notify, rich } from '../../core/words.ts';
import type { Image } from '../../engine/kit/Image.ts';
import { lumo } from '../../lumo.ts';
import type { OfficialTip } from '../../net/messages.ts';
import type { Rich } from '../../ui/pieces/Rich.ts';
import { RichTextEvent } from '../../ui/text/RichTextEvent.ts';
import { DataUserOfficialInfo as Store } from '../model/DataUserOfficialInfo.ts';
import { treeOf } from '../model/posts.ts';
import { clanPositionName } from '../people.ts';

/**
 * Just type and official_id are certain to be there, hence the defaults for nick, position and rid
 * where they are read.
 */
type Notice = Pick<OfficialTip, 'type' | 'official_id'> & Partial<OfficialTip>;

const MAY_STAND = 741186;
/** What a member of the player's clan is in, by the notice's type. */
const ABOUT_A_MEMBER: Record<number, { line: number; picture: string; isVote: boolean } | undefined> = {
  1: { line: 741184, picture: 'FOfficial_HintVote_png', isVote: false },
  2: { line: 741185, picture: 'FOfficial_tanhezhong_png', isVote: true },
  3: { line: 741182, picture: 'FOfficial_public_vote_png', isVote: true },
};

/** One of the hall's notices. Its link leads through the tree to the election or the vote. */
export class VoteTipItem extends ListItemRenderer<Notice> {
  declare kind_image: Image;
  declare info_label: Rich;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('Official', 'VoteTipItemSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.listen(this.info_label, RichTextEvent.Link, () => this.data && follow(this.data));
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { type, official_id, nick, position = 0 } = this.data;
    const [about, post] = [ABOUT_A_MEMBER[type], lumo.ConfigOfficial.postName(official_id)];
    this.kind_image.source = about?.picture ?? 'FOfficial_HintStand_png';
    this.info_label.text = about ? rich(about.line, nick ?? '', clanPositionName(position), 1, post) : rich(MAY_STAND, 1, post);
  }
}

function follow({ type, official_id, rid = 0 }: Notice): void {
  const { OfficialCommand } = lumo;
  notify(OfficialCommand.OFFICIAL_MAIN, { type: treeOf(official_id) });
  // Type 1 has an entry but isVote is false, so it goes to the election together with the types
  // that have no entry.
  if (!ABOUT_A_MEMBER[type]?.isVote) return notify(OfficialCommand.OFFICIAL_ELECTION, { id: official_id });
  const holding = Store.GetOfficialDataByRid(official_id, rid);
  // If that rid has no holding at the post, the player is left at the tree opened above.
  if (holding) lumo.OfficialModule2.openDelatePanel(holding.unique_id);
}
