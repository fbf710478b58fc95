/*
 * Draws one row of a chat, either as a head, name strip and bubble or as a dividing caption. An
 * heir passes a Speech to `speak`, which stores a copy of the speaker and sets the skin state
 * before it fills the head, the text, the name strip and the bubble. Rank, badges and badge tips
 * are read from that stored copy, so nothing may be drawn ahead of it. Since one row can be filled
 * again and again, each pass sets every part it uses anew, including those it hides.
 */
import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { text } from '../../core/words.ts';
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Group } from '../../engine/display/Group.ts';
import { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import type { AnySkin } from '../../engine/skin/skin.ts';
import { lumo } from '../../lumo.ts';
import type { RoleHead } from '../../ui/icons/RoleHead.ts';
import { toggleMenu } from '../../ui/menu/rowMenu.ts';
import type { MenuEntry } from '../../ui/menu/UIMenu.ts';
import type { Rich } from '../../ui/pieces/Rich.ts';
import { colours } from '../../ui/skins/look.ts';
import { RichTextEvent } from '../../ui/text/RichTextEvent.ts';
import type { ChatRoleInfo } from './records.ts';

/** What a row shows. */
export interface Speech {
  /**
   * Decides the skin state, the order of the name strip and which side's bubble pictures are used.
   */
  isOwn: boolean;
  /** Without a nick only head and bubble are drawn; without a level, no badges. */
  speaker: ChatRoleInfo;
  /** Cleaned mark-up with face codes, as the model keeps it. */
  said: string;
  /** Before the nick: the channel. */
  tag?: { name: string; colour: number };
  /** In place of the speaker's head. */
  picture?: string;
}

const GAME_MASTER_TIP = 742039;
const GAME_MASTER_INK = 0xce4e54;
const TIP_STATE = 5;
/** For tag, nick, level and badges, and between any two of them. */
const [NAME_LINE, GAP] = [540, 6];
const BADGE = 40;
/**
 * For rank 1. The frame name is complete, while bubble and flag still get an ending: a line of
 * one's own yields FChat_ChatBgFirstBubbleSelf_png and FChat_ChatBgFirstL_png.
 */
const FIRST = { frame: 'FChat_ChatBgFirstBg_png', bubble: 'FChat_ChatBgFirstBubble', flag: 'FChat_ChatBgFirst' };
/**
 * For ranks 2 to 10, with the same endings.
 */
const TOP_TEN = { frame: 'FChat_ChatBgFirstTenBg_png', bubble: 'FChat_ChatBgTenBubble', flag: 'FChat_ChatBgFirstTen' };

/**
 * A line of any chat: head, name with badges, and a bubble on the speaker's side; or a divider. An heir calls `speak` or
 * `divide` from its `dataChanged`, and answers `headClick`.
 */
export abstract class ChatBubbleRow<Line> extends ListItemRenderer<Line> {
  /**
   * `declare` makes no field here, so constructing the row writes no undefined over these parts.
   */
  declare grpContent: Group;
  declare headIcon: RoleHead;
  /** The frame of the ten best. */
  declare headBg: Image;
  declare grpName: Group;
  declare grpChatType: Group;
  declare lblChatType: Label;
  declare lblNick: Label;
  declare image_gm: Image;
  declare grpInfo: Group;
  declare LvlNum: Label;
  declare label_icon: Group;
  declare grpChat: Group;
  declare chatContentBg: Image;
  declare img_bubbleFlag: Image;
  declare lblContent: Rich;
  declare grpRedPacket: Group;
  /** The packet as it looks opened, and still shut. */
  declare grpRedPacketClick: Image;
  declare grpRedPacketnoClick: Image;
  declare lbl_redPacketWord: Label;
  declare lblRedPacketState: Label;
  declare grpSplit: Group;
  declare lblSplit: Label;

  /**
   * Empty until the first `speak`, so that the rank tests find no rank instead of failing.
   */
  private speaker: ChatRoleInfo = {};
  /** The room that the name leaves for badges. */
  private ChatIconWidth = 0;

  protected override usualSkin(): AnySkin {
    return lumo.ChatItemSkin;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    // Tag and nick act as further handles for the head; the heir's `headClick` answers all three.
    for (const part of [this.headIcon, this.grpChatType, this.lblNick]) this.tap(part, () => this.headClick());
    this.tap(this.image_gm, this.showGmInfo);
    this.listen(this.lblContent, RichTextEvent.Link, (link) => lumo.ChatUtil.HandleItemClick(link.text));
  }

  /** A tap on the head or the name. */
  protected headClick(): void {}

  protected showMenu(entries: readonly MenuEntry[], withInvitation = false): void {
    toggleMenu(this.headIcon, entries, { x: this.headIcon.width, withInvitation });
  }

  /**
   * Swaps the two groups and leaves the content as it was; `speak` swaps them back, so one row can
   * change between both forms.
   */
  protected divide(caption: string): void {
    this.grpContent.visible = false;
    this.grpSplit.visible = true;
    this.lblSplit.text = caption;
  }

  protected speak(speech: Speech): void {
    // Has to come first: the frame, the bubble and the badges below all read `this.speaker`.
    this.speaker = dealWithData(speech.speaker);
    // `showTip` later reads this state back to learn whose line it is.
    this.currentState = speech.isOwn ? 'my' : 'other';
    this.grpContent.visible = true;
    this.grpSplit.visible = false;
    this.RefreshHead(speech);
    this.RefreshDataInfo(speech);
    this.RefreshNickData(speech);
    this.refreshState(speech);
  }

  private RefreshHead({ speaker, picture }: Speech): void {
    const { head, rid, head_url, hanger_id, gm } = speaker;
    // A given picture wins over the game master's head, and that over the speaker's own.
    const fixed = picture ?? (gm === 1 ? 'FRoleHead_Admin_png' : null);
    if (fixed) this.headIcon.setHeadwithHanger(fixed, hanger_id ?? 0);
    else this.headIcon.setHeadId(head || 1, rid ?? 0, head_url ?? 0, hanger_id ?? 0);
    // The frame needs a hanger_id of exactly 0; with another, or with none given, the source is
    // emptied.
    this.headBg.source = this.isSpecialRole() && hanger_id === 0 ? this.ranked.frame : '';
  }

  private RefreshNickData({ speaker, tag, isOwn }: Speech): void {
    const { grpName, grpChatType, lblNick, image_gm, grpInfo, label_icon } = this;
    grpName.visible = Boolean(speaker.nick);
    grpChatType.visible = Boolean(tag);
    this.lblChatType.text = tag ? `[${tag.name}]` : '';
    this.lblChatType.textColor = tag?.colour ?? colours.white;
    lblNick.text = speaker.nick ?? '';
    image_gm.visible = speaker.gm === 1;
    grpInfo.visible = Boolean(speaker.level) && speaker.gm !== 1;
    this.LvlNum.text = `Lv ${speaker.level ?? 0}`;

    const named = [grpChatType, lblNick, image_gm, grpInfo];
    // Texts and visibility are set above because this sum reads both. With a tag 60 wide, a nick
    // of 100 and a level of 50, the room is 540 - 66 - 106 - 56 = 312; hidden parts take neither
    // width nor gap.
    const room = named.reduce((left, part) => left - (part.visible ? part.preferredWidth + GAP : 0), NAME_LINE);
    // Kept in the field because `showTip` must ask with the same width that the badges were chosen
    // by.
    this.ChatIconWidth = grpInfo.visible ? room : 0;
    this.setRichTextState(lumo.ChatUtil.getChatIconText(this.speaker, isOwn, this.ChatIconWidth));
    const inOrder = [...named, label_icon];
    // One's own strip runs backwards, from badges to tag. Places are filled from 0 upwards, so a
    // later move doesn't disturb a part already placed. `inOrder` is a fresh array, which the
    // reversal may change.
    for (const [place, part] of (isOwn ? inOrder.reverse() : inOrder).entries()) grpName.setChildIndex(part, place);
  }

  /** Each mark becomes a picture of its own, which can be tapped. */
  private setRichTextState(marks: string): void {
    const { label_icon: strip } = this;
    // Takes the word characters after each [img], so "[img]a_png[/img][img]b_png[/img]" gives
    // a_png and b_png.
    const pictures = Array.from(marks.matchAll(/\[img\](\w+)/g), ([, picture]) => picture);
    strip.visible = pictures.length > 0;
    // Images are added only when a row needs more than it ever had, and then reused. Each keeps
    // its place for good, which is why the tap handler may hold on to `place`.
    for (let place = strip.numChildren; place < pictures.length; place++) {
      const image = strip.addChild(new Image());
      image.width = image.height = BADGE;
      this.tap(image, () => this.showTip(place, image));
    }
    // Surplus images from an earlier, longer strip are hidden and emptied, not removed.
    for (const [place, image] of (strip.children as readonly Image[]).entries()) {
      image.visible = place < pictures.length;
      image.source = pictures[place] ?? '';
    }
  }

  private showTip(place: number, badge: Image): void {
    const { speaker } = this;
    // The tapped place is an index into the list of codes, so this list must run in the same order
    // as the pictures from `getChatIconText`.
    const code = lumo.ChatUtil.getChatIconTip(speaker, this.currentState === 'my', this.ChatIconWidth)[place];
    // Every code but the privilege card gets a text bubble; the card plays an effect with the
    // speaker's card number.
    if (code !== lumo.ChatIconConfig.privilegeCard) return pointOut(lumo.ChatUtil.getChatTipStr(speaker, code), badge);
    const card = { item_id: Number(speaker.precious_card), show: true };
    lumo.EffectManager.startupEffect(lumo.IEffectType.MainRolePrivilegeCard, card);
  }

  private showGmInfo(): void {
    pointOut(text(GAME_MASTER_TIP), this.image_gm);
  }

  private RefreshDataInfo({ speaker, said }: Speech): void {
    // Undoes what a red packet left in a reused row; an heir that shows a packet has to do so
    // after `speak`.
    this.grpChat.visible = true;
    this.grpRedPacket.visible = false;
    this.lblContent.textColor = speaker.gm === 1 ? GAME_MASTER_INK : colours.text;
    this.lblContent.text = lumo.ChatUtil.ConvertFaceStr(said);
  }

  private refreshState({ speaker, isOwn }: Speech): void {
    const isMaster = speaker.gm === 1;
    // The game master's bubble goes before any rank, and comes without a flag.
    this.chatContentBg.source = isMaster ? `FChat_GM_Bg_${isOwn ? 'Self' : 'Other'}_png` : this.getBubbleBg(isOwn);
    this.img_bubbleFlag.source = isMaster ? '' : this.getBubbleFlag(isOwn);
  }

  /** One of the ten best. */
  private isSpecialRole(): boolean {
    const { rank } = this.speaker;
    // A missing rank or a rank of 0 is none; 10 still counts, 11 doesn't.
    return Boolean(rank) && Number(rank) <= 10;
  }

  /**
   * Meaningful only after `isSpecialRole` has said yes, since anything but 1 yields the set for
   * the ten.
   */
  private get ranked(): typeof FIRST {
    return this.speaker.rank === 1 ? FIRST : TOP_TEN;
  }

  private getBubbleBg(isOwn: boolean): string {
    if (this.isSpecialRole()) return `${this.ranked.bubble}${isOwn ? 'Self' : ''}_png`;
    return isOwn ? 'FChat_ChatBgSelf_png' : 'FChat_ChatBgOther_png';
  }

  private getBubbleFlag(isOwn: boolean): string {
    return this.isSpecialRole() ? `${this.ranked.flag}${isOwn ? 'L' : 'R'}_png` : '';
  }
}

/** Each landmark once, the lowest first. */
function dealWithData(speaker: ChatRoleInfo): ChatRoleInfo {
  // Works on a copy, so the model's record keeps its own list. [7, 3, 7] becomes [3, 7], and a
  // missing list becomes an empty one.
  return { ...speaker, clan_land_mark_id: [...new Set(speaker.clan_land_mark_id)].sort((a, b) => a - b) };
}

function pointOut(tip: string, at: DisplayObject): void {
  // An empty tip opens nothing.
  if (!tip) return;
  // One bubble is shared by all rows, so its state is set anew before each showing.
  const bubble = lumo.PurchaseTipsView.instance;
  bubble.resetState(TIP_STATE);
  bubble.showTips(`<color=#8A7452>${tip}</color>`, at);
}
