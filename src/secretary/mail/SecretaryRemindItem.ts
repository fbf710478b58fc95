/*
 * Draws one reminder as a row and follows the links in its text. dataChanged fills the row when it
 * is given a reminder. A tapped link goes to SecretaryModule first, and if that does not take it,
 * to the action listed for the reminder's type.
 */
import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import type { AnySkin } from '../../engine/skin/skin.ts';
import { lumo } from '../../lumo.ts';
import type { SecretaryMessage } from '../../net/messages.ts';
import type { Rich } from '../../ui/pieces/Rich.ts';
import { RichTextEvent } from '../../ui/text/RichTextEvent.ts';
import { keyOf, Offset } from '../messages/wording.ts';

/** A newer server may report on topics that have no picture here; those get the first. */
const TOPICS = { first: 101, last: 124 };

/** One reminder. Only its links can be tapped. */
export class SecretaryRemindItem extends ListItemRenderer<SecretaryMessage> {
  declare imgTopic: Image;
  declare MessageTitle: Label;
  declare Message: Rich;
  declare MessageTime: Label;
  declare NewImg: Group;

  protected override usualSkin(): AnySkin {
    return lumo.SecretaryRemindItemSkin;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.listen(this.Message, RichTextEvent.Link, this.LinkClick);
  }

  protected override dataChanged(): void {
    if (this.data) this.SetDetailInfo(this.data);
  }

  private SetDetailInfo(reminder: SecretaryMessage): void {
    const { type, title, create_time, is_new } = reminder;
    // The hundreds of the type, rounded down: 12403 gives 124 and keeps its picture, 12503 gives
    // 125 and gets that of 101.
    const topic = Math.floor(type / 100);
    this.imgTopic.source = `FSecretary_${topic > TOPICS.last ? TOPICS.first : topic}_png`;
    // The reminder's own title goes first, then the one in the language table; if both are missing
    // the label is empty.
    this.MessageTitle.text = title || (lumo.Language.IsExist(keyOf(type, Offset.title)) ?? '');
    this.Message.text = lumo.SecretaryData.GetBriefString(reminder, type, false);
    this.MessageTime.text = lumo.Utils.dateFormat('yyyy-MM-dd hh:mm', create_time);
    this.NewImg.visible = Boolean(is_new);
  }

  private LinkClick(link: RichTextEvent): void {
    const reminder = this.data;
    // A true result means the link has been dealt with, so the action for the type must not run as
    // well.
    if (!reminder || lumo.SecretaryModule.clickHyperlinks(link.text)) return;
    lumo.SecretaryData.func_list[reminder.type]?.func?.(reminder);
  }
}
