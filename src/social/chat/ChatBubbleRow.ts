import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { text } from '../../core/words.ts';
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { TouchEvent } from '../../engine/events.ts';
import { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import type { AnySkin } from '../../engine/skin/skin.ts';
import { lumo } from '../../lumo.ts';
import type { RoleHead } from '../../ui/icons/RoleHead.ts';
import type { MenuEntry } from '../../ui/menu/UIMenu.ts';
import type { Rich } from '../../ui/pieces/Rich.ts';
import { colours } from '../../ui/skins/look.ts';
import { RichTextEvent } from '../../ui/text/RichTextEvent.ts';
import type { ChatBadge } from './ChatUtil.ts';
import type { ChatRoleInfo } from './records.ts';

/** What a row shows. */
export interface Speech {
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
 * A line of any chat: head, name with badges, and a bubble on the speaker's side; or a divider. An heir calls `speak` or
 * `divide` from its `dataChanged`, and answers `headClick`.
 */
export abstract class ChatBubbleRow<Line> extends ListItemRenderer<Line> {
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
  declare grpIcons: Group;
  declare grpChat: Group;
  declare chatContentBg: Image;
  declare img_bubbleFlag: Image;
  declare lblContent: Rich;
  declare grpRedPacket: Group;
  declare imgRedPacket: Image;
  declare lbl_redPacketWord: Label;
  declare lblRedPacketState: Label;
  declare grpSplit: Group;
  declare lblSplit: Label;

  private speaker: ChatRoleInfo = {};
  private badges: ChatBadge[] = [];

  protected override usualSkin(): AnySkin {
    return lumo.ChatItemSkin;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    for (const part of [this.headIcon, this.grpChatType, this.lblNick]) this.tap(part, this.headClick);
    this.tap(this.image_gm, () => showTip(text(GAME_MASTER_TIP), this.image_gm));
    this.listen(this.lblContent, RichTextEvent.Link, (link) => lumo.ChatUtil.HandleItemClick(link.text));
  }

  /** A tap on the head or the name. */
  protected headClick(_event: TouchEvent): void {}

  /** Opens beside the head. While one is open the tap goes on to the window, which puts it away. */
  protected showMenu(entries: readonly MenuEntry[], event: TouchEvent, withInvitation = false): void {
    const menus = lumo.UIMenuManager.Instance;
    if (menus.isShow()) return;
    const { headIcon } = this;
    menus.ShowMenu(entries, headIcon.localToGlobal(headIcon.width, headIcon.height / 2), withInvitation);
    event.stopPropagation();
  }

  protected divide(caption: string): void {
    this.grpContent.visible = false;
    this.grpSplit.visible = true;
    this.lblSplit.text = caption;
  }

  protected speak(speech: Speech): void {
    this.speaker = speech.speaker;
    this.currentState = speech.isOwn ? 'my' : 'other';
    this.grpContent.visible = true;
    this.grpSplit.visible = false;
    this.RefreshHead(speech);
    this.RefreshNickData(speech);
    this.RefreshBubble(speech);
  }

  private RefreshHead({ speaker, picture }: Speech): void {
    const { head, rid, head_url, hanger_id, gm } = speaker;
    const fixed = picture ?? (gm === 1 ? 'FRoleHead_Admin_png' : null);
    if (fixed) this.headIcon.setHeadwithHanger(fixed, hanger_id ?? 0);
    else this.headIcon.setHeadId(head || 1, rid ?? 0, head_url ?? 0, hanger_id ?? 0);
    const standing = standingOf(speaker);
    this.headBg.source = standing && hanger_id === 0 ? RANKED[standing].frame : '';
  }

  private RefreshNickData({ speaker, tag, isOwn }: Speech): void {
    const { grpName, grpChatType, lblNick, image_gm, grpInfo, grpIcons } = this;
    grpName.visible = Boolean(speaker.nick);
    grpChatType.visible = Boolean(tag);
    this.lblChatType.text = tag ? `[${tag.name}]` : '';
    this.lblChatType.textColor = tag?.colour ?? colours.white;
    lblNick.text = speaker.nick ?? '';
    image_gm.visible = speaker.gm === 1;
    grpInfo.visible = Boolean(speaker.level) && speaker.gm !== 1;
    this.LvlNum.text = `Lv.${speaker.level ?? 0}`;

    const named = [grpChatType, lblNick, image_gm, grpInfo];
    const room = named.reduce((left, part) => left - (part.visible ? part.preferredWidth + GAP : 0), NAME_LINE);
    const landmarks = [...new Set(speaker.clan_land_mark_id)].sort((a, b) => a - b);
    const worn = { ...speaker, clan_land_mark_id: landmarks };
    this.showBadges(grpInfo.visible ? lumo.ChatUtil.getBadges(worn, isOwn, room) : []);
    const inOrder = [...named, grpIcons];
    for (const [place, part] of (isOwn ? inOrder.reverse() : inOrder).entries()) grpName.setChildIndex(part, place);
  }

  private showBadges(badges: ChatBadge[]): void {
    const { grpIcons } = this;
    this.badges = badges;
    grpIcons.visible = badges.length > 0;
    for (let place = grpIcons.numChildren; place < badges.length; place++) {
      const image = grpIcons.addChild(new Image());
      image.width = image.height = BADGE;
      this.tap(image, () => this.explain(this.badges[place].code, image));
    }
    for (const [place, image] of (grpIcons.children as readonly Image[]).entries()) {
      image.visible = place < badges.length;
      image.source = badges[place]?.picture ?? '';
    }
  }

  private explain(code: number, badge: Image): void {
    const { speaker } = this;
    if (code !== lumo.ChatIconConfig.privilegeCard) return showTip(lumo.ChatUtil.getChatTipStr(speaker, code), badge);
    const card = { item_id: Number(speaker.precious_card), show: true };
    lumo.EffectManager.startupEffect(lumo.IEffectType.MainRolePrivilegeCard, card);
  }

  private RefreshBubble({ speaker, said, isOwn }: Speech): void {
    const isMaster = speaker.gm === 1;
    const standing = isMaster ? null : standingOf(speaker);
    const ranked = standing && RANKED[standing];
    const side = isOwn ? 'Self' : 'Other';
    this.grpChat.visible = true;
    this.grpRedPacket.visible = false;
    const usual = isMaster ? `FChat_GM_Bg_${side}_png` : `FChat_ChatBg${side}_png`;
    this.chatContentBg.source = ranked ? `${ranked.bubble}${isOwn ? 'Self' : ''}_png` : usual;
    this.img_bubbleFlag.source = ranked ? `${ranked.flag}${isOwn ? 'L' : 'R'}_png` : '';
    this.lblContent.textColor = isMaster ? GAME_MASTER_INK : colours.text;
    this.lblContent.text = lumo.ChatUtil.ConvertFaceStr(said);
  }
}

const RANKED = {
  first: { frame: 'FChat_ChatBgFirstBg_png', bubble: 'FChat_ChatBgFirstBubble', flag: 'FChat_ChatBgFirst' },
  topTen: { frame: 'FChat_ChatBgFirstTenBg_png', bubble: 'FChat_ChatBgTenBubble', flag: 'FChat_ChatBgFirstTen' },
};

function standingOf({ rank }: ChatRoleInfo): keyof typeof RANKED | null {
  if (!rank || rank > 10) return null;
  return rank === 1 ? 'first' : 'topTen';
}

function showTip(tip: string, at: DisplayObject): void {
  if (!tip) return;
  const bubble = lumo.PurchaseTipsView.instance;
  bubble.resetState(TIP_STATE);
  bubble.showTips(`<color=#8A7452>${tip}</color>`, at);
}
