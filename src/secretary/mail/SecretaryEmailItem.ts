/*
 * Draws one mail as a row with its sender, a picture, a short text, the time and the marks for new
 * and unclaimed. When the row is given a mail, dataChanged passes it to SetDetailInfo, which fills
 * the labels and sends the picture one of two ways: showFriend for a friend's mail, showPicture
 * for the rest.
 */
import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { SecretaryType } from '../../core/shared/SecretaryType.ts';
import { text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import type { AnySkin } from '../../engine/skin/skin.ts';
import { lumo } from '../../lumo.ts';
import type { SecretaryMessage } from '../../net/messages.ts';
import type { RoleHead } from '../../ui/icons/RoleHead.ts';
import type { Rich } from '../../ui/pieces/Rich.ts';
import { isUnclaimed } from '../messages/SecretaryData.ts';
import { decoded } from '../messages/wording.ts';
import { ADMIN_HEAD, senderOf } from './sender.ts';

const TEXT = { from: 10000026, unclaimed: 10000027 };
/** Scratch cards came late, and are filed with the other events; so is whatever a newer server writes about. */
const TOPICS = { events: 216, last: 217 };

/** The envelope of a letter that was read. */
const READ = 0xe0dacd;

/** One mail in the list. */
export class SecretaryEmailItem extends ListItemRenderer<SecretaryMessage> {
  declare envelope: Image;
  declare IconGroup: RoleHead;
  declare MessageIconBG: Image;
  declare MessageTitle: Label;
  declare Message: Rich;
  declare MessageTime: Label;
  declare NewImg: Group;
  declare imgParcel: Image;

  protected override usualSkin(): AnySkin {
    return lumo.SecretaryEmailItemSkin;
  }

  protected override dataChanged(): void {
    if (this.data) this.SetDetailInfo(this.data);
  }

  private SetDetailInfo(mail: SecretaryMessage): void {
    const { SecretaryData, Utils } = lumo;
    const { title, portrait } = senderOf(mail);
    this.MessageTitle.text = text(TEXT.from) + title;
    // Outside a friend's mail the sender's own portrait comes first; the picture of the topic is
    // used when senderOf gives none.
    if (mail.type === SecretaryType.MFriendMail) this.showFriend(mail);
    else this.showPicture(portrait ?? topicPicture(mail.type));

    // A reward from the GM shows its title if it has one; without a title it falls back to the
    // brief text, like the other types.
    const hasTitle = mail.type === SecretaryType.MSystemGMReward && mail.title;
    const line = hasTitle ? mail.title : SecretaryData.GetBriefString(mail, mail.type);
    this.Message.label.maxLines = 2;
    this.Message.text = isUnclaimed(mail) ? line + Utils.getColorStr(text(TEXT.unclaimed), '209D0F') : line;
    this.MessageTime.text = Utils.dateFormat('yyyy-MM-dd hh:mm', mail.create_time);
    this.NewImg.visible = Boolean(mail.is_new);
    this.envelope.tint = mail.is_new ? 0xffffff : READ;
    this.imgParcel.visible = isUnclaimed(mail);
  }

  private showFriend({ gm, content, sender_head, sender_rid, head_url, hanger_id }: SecretaryMessage): void {
    if (gm) return this.IconGroup.setHeadwithHanger(ADMIN_HEAD, hanger_id);
    // Tries the fourth decoded field, then sender_head, then null. A field that is missing becomes
    // NaN and an empty one 0, and both fall through to the next choice.
    const head = Number(decoded(content?.hidden)[3]) || sender_head || null;
    // A head_url of '12' is passed on as 12, other text as true, and an empty one as false.
    this.IconGroup.role = { head, rid: sender_rid, head_url: Number(head_url) || Boolean(head_url), hanger_id };
  }

  private showPicture(picture: string): void {
    this.IconGroup.setHeadwithHanger(picture);
    this.MessageIconBG.source = 'FCommon_IconBg168_png';
  }
}

/**
 * The topic is the type in hundreds, rounded to the nearest. Type 21801 gives 218, which is above
 * the last topic, so it gets FSecretary_216_png; 21703 gives 217 and keeps its own picture.
 */
function topicPicture(type: number): string {
  const topic = Math.round(type / 100);
  const isEvent = type === SecretaryType.ScratchTicket || topic > TOPICS.last;
  return `FSecretary_${isEvent ? TOPICS.events : topic}_png`;
}
