/*
 * Fills a list row with the titles of a group of posts, one to a line, beside the name of their
 * duty.
 */
import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { text } from '../../core/words.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';

const TEXT = { post: 741046, titles: 1004000 };

/** Names the posts of one election group; a president stands alone, without a heading. */
export class OfficialElectionItem extends ListItemRenderer<readonly { OfficialId: number }[]> {
  declare lblGroup: Label;
  declare lblPosts: Label;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('Official', 'OfficialElectionItemSkin');
  }

  protected override dataChanged(): void {
    const posts = this.data?.map(({ OfficialId }) => OfficialId) ?? [];
    // Without posts the row keeps what it showed, since posts[0] is read below.
    if (!posts.length) return;
    const { ConfigOfficial } = lumo;
    // A single post is not enough: the first part of its election type must be 0 as well.
    const isAlone = posts.length === 1 && Number(ConfigOfficial.GetElectionType(posts[0])[0]) === 0;
    this.currentState = isAlone ? 'Small' : 'Group';
    this.lblGroup.text = isAlone ? '' : ConfigOfficial.dutyName(posts[0]);
    // The title's key is the base plus the post: 1004000 + 1201 = 1005201.
    this.lblPosts.text = posts.map((post) => text(TEXT.post, text(TEXT.titles + post).trim())).join('\n');
  }
}
