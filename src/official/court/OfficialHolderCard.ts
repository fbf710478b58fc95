/*
 * Shows a post together with the person who holds it, or, while it is vacant, a link to its
 * election. A call of show() switches between the two states and remembers the post and the
 * holder's id, which the tap handlers read later. The handlers are attached once, so the card can
 * be shown again for another post.
 */
import { notify, text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import type { AnySkin } from '../../engine/skin/skin.ts';
import { lumo } from '../../lumo.ts';
import type { RoleHead, RoleLooks } from '../../ui/icons/RoleHead.ts';
import { CComponent } from '../../ui/panel/CComponent.ts';
import { DataUserOfficialInfo as Store } from '../model/DataUserOfficialInfo.ts';
import { treeOf } from '../model/posts.ts';
import { postTitle, showPerson } from '../people.ts';

export interface Holder extends RoleLooks {
  rid: number;
  nick: string | null;
  /** In words. */
  level: string;
  clan_name: string | null;
}

/** A high post with its holder, or the way to its election: the head of a row in the union and in the court. */
export class OfficialHolderCard extends CComponent {
  declare Head: RoleHead;
  declare Lbl_Post: Label;
  declare Img_Mine: Image;
  declare Group_Holder: Group;
  declare Lbl_Name: Label;
  declare Lbl_Level: Label;
  declare Lbl_Clan: Label;
  declare Lbl_Election: Label;

  private post = 0;
  private rid = 0;

  protected override usualSkin(): AnySkin {
    return lumo.OfficialHolderCardSkin;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    // An id of 0 stands for a vacant post, and the tap then does nothing.
    this.tap(this.Head, () => this.rid && showPerson(this.rid));
    this.tap(this.Lbl_Election, () => {
      const { post } = this;
      // The tree goes first, so that the election opens on top of it and showElection can find it
      // below and turn it to the right group.
      notify(lumo.OfficialCommand.OFFICIAL_MAIN, { type: treeOf(post) });
      notify(lumo.OfficialCommand.OFFICIAL_ELECTION, { id: post });
    });
  }

  show(post: number, holder?: Holder): void {
    [this.post, this.rid] = [post, holder?.rid ?? 0];
    this.Lbl_Post.text = postTitle(post);
    this.Img_Mine.visible = Boolean(holder) && Store.GetMyPosition(treeOf(post)) === post;
    this.Group_Holder.visible = Boolean(holder);
    this.Lbl_Election.visible = !holder;
    // The labels keep their old words on this path, which does not show because their group is
    // hidden.
    if (!holder) return this.Head.setHeadwithHanger('FOfficial_headBg_vote_png');
    this.Head.role = holder;
    this.Lbl_Name.text = holder.nick;
    this.Lbl_Level.text = holder.level;
    // Both null and an empty clan name count as having no clan.
    this.Lbl_Clan.text = holder.clan_name || text('official.noClan');
  }
}
