import { PostChange } from '../../core/shared/clanTypes.ts';
import { rich } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { TouchEvent } from '../../engine/events.ts';
import type { Point } from '../../engine/geometry.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { RoleHead } from '../icons/RoleHead.ts';
import { CComponent } from '../panel/CComponent.ts';
import { confirm, menuActions } from './menuActions.ts';
import { menuPictures } from './menuPictures.ts';
import { UIMenuType } from './UIMenuType.ts';

type Actions = typeof menuActions;
/** What an entry needs to know; callers may hand over more. */
type DataOf<T extends UIMenuType> = [...Parameters<Actions[T]>, ...unknown[]];

/** A grey entry still acts: whoever it asks refuses, and says why. */
export type MenuEntry = [type: UIMenuType, data: readonly unknown[], gray?: boolean];

/** Room between two buttons. */
const GAP = 4;
/** Room that stays free between the menu and the screen's edges. */
const MARGIN = 8;

const YELLOW = [
  UIMenuType.AllotCar,
  UIMenuType.Allot,
  UIMenuType.InvestMember,
  UIMenuType.AppointVicePresident,
  UIMenuType.TransferPresident,
  UIMenuType.AppointDirector,
];
const RED = [
  UIMenuType.ImpeachmentPresident,
  UIMenuType.CheckImpeachment,
  UIMenuType.Dismiss,
  UIMenuType.Expel,
  UIMenuType.ExpelConsortium,
  UIMenuType.FireMember,
];
/** Whoever opened the menu closes it when the replay has come. */
const REPLAYS = [UIMenuType.PCWKnockout1, UIMenuType.PCWKnockout2, UIMenuType.PCWKnockout3];

/** One entry. */
export class MenuButton extends CComponent {
  declare label: Label;
  declare btnBg: Image;
  declare picture: Image;
  itemData: readonly unknown[] = [];
  gray = false;

  constructor(public itemType: UIMenuType) {
    super();
    this.skinName = lumo.Utils.getAppSkin('common', 'UIMenuItemSkin');
  }
}

/** Buttons beside a player, a clan or a shop in a list: what can be done with them. */
export class UIMenu extends CComponent {
  declare m_pGroup: Group;
  declare img_tail: Image;
  declare face: RoleHead;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('common', 'UIMenuSkin');
    this.about = null;
  }

  static getMenuItem<T extends UIMenuType>(type: T, ...data: DataOf<T>): MenuEntry {
    return [type, data];
  }

  static getButtonState(type: UIMenuType): string {
    const colour = YELLOW.includes(type) ? 'Yellow' : RED.includes(type) ? 'Red' : 'Blue';
    return `FCommon_ButtonS${colour}_png`;
  }

  /** Of whom it is about; none unless his head is on view. */
  set about(head: RoleHead | null) {
    this.face.visible = head !== null;
    if (head) this.face.looksLike(head);
  }

  /** Adds what is open to the player, and shows the list; with `above` it stands over the point, not beside it. */
  ShowMenu(entries: readonly MenuEntry[], withInvitation = false, withoutSocial = false, above = false): void {
    this.about = null;
    // The list stays the caller's own.
    const all = [...entries];
    if (withInvitation) addInvitation(all);
    if (!withoutSocial) this.setRoleMenuData(all);
    this.showButtons(all);
    this.anchorX = above ? this.width / 2 : 0;
    this.anchorY = above ? this.height : this.height / 2;
    this.visible = true;
    lumo.TweenAnim.get(this)
      .to({ scaleX: 0.95, scaleY: 0.95 }, 100)
      .to({ scaleX: 1.1, scaleY: 1.1 }, 100)
      .to({ scaleX: 1, scaleY: 1 }, 100);
  }

  /** A long menu near an edge moves in, so that all of it can be seen and reached; its tail stays at the point. */
  placeAt({ x, y }: Point): void {
    const { stageWidth, stageHeight } = lumo.ApplicationMediator.app();
    const { width, height, anchorX, anchorY, face } = this;
    const top = face.visible ? face.y : 0;
    this.x = Math.max(anchorX + MARGIN, Math.min(x, stageWidth - MARGIN - width + anchorX));
    this.y = Math.max(anchorY + MARGIN - top, Math.min(y, stageHeight - MARGIN - height + anchorY));
    if (this.currentState === 'top') this.img_tail.horizontalCenter = x - this.x;
    else this.img_tail.verticalCenter = y - this.y;
  }

  private showButtons(entries: readonly MenuEntry[]): void {
    lumo.EventManager.removeEventListeners(this);
    this.m_pGroup.removeChildren();
    let y = 0;
    for (const [type, data, gray = false] of entries) {
      const button = this.m_pGroup.addChild(new MenuButton(type));
      button.itemData = data;
      button.gray = gray;
      button.label.text = lumo.Language.getLanguage(type);
      button.btnBg.source = gray ? 'Gray_FCommon_Button_png' : UIMenu.getButtonState(type);
      button.picture.source = `${gray ? 'gray_' : ''}FMenu_${menuPictures[type]}_png`;
      if (!gray && YELLOW.includes(type)) button.currentState = 'yellow';
      button.y = y;
      y += button.height + GAP;
      // Pressed, it shrinks towards its middle.
      lumo.Utils.setAnchorCenter(button);
      lumo.EventManager.addTouchScaleListener(button, this, this.onClick);
    }
    this.m_pGroup.height = y - GAP;
  }

  /** Adds visits, friendship, rivalry and blocking for the player whom the list is about. */
  setRoleMenuData(entries: MenuEntry[]): void {
    const about = aboutWhom(entries);
    if (!about) return;
    const [rid, level] = about;
    const role = lumo.RoleData;
    if (isPlayer(rid)) return;
    const add = (type: UIMenuType, gray = false, ...more: unknown[]) => entries.push([type, [rid, ...more], gray]);

    if (role.CompanyLevel >= Number(lumo.Config.CompanySystem.Visit_Level_Limit.Value)) {
      if (lumo.RoleModule.checkCompanyVisitCd()) add(UIMenuType.VistDreamIsLand, true, true);
      else add(UIMenuType.VistDreamIsLand);
    }
    const openLevel = lumo.ConfigFunctionLimit.GetBtnVisibleCompanyLevel('Friend');
    if (role.CompanyLevel < openLevel) return;
    if (level && level < openLevel) {
      add(UIMenuType.FriendNotOpen, true);
      add(UIMenuType.RivalNotOpen, true);
      return;
    }
    const social = lumo.SocialData;
    const applied = Boolean(social.checkIsSendedApply(rid));
    if (social.checkIsFriend(rid)) add(UIMenuType.DeleteFriends);
    else add(UIMenuType.AddFriend, applied, applied);
    if (social.checkIsRival(rid)) add(UIMenuType.DeleteRival);
    else
      add(UIMenuType.SetRival, social.RivalList.length >= lumo.Config.CompanyLevel[role.CompanyLevel].FriendRivalNum);
    add(social.isBlack(rid) ? UIMenuType.RemoveShield : UIMenuType.AddShield);
  }

  onClick(event: TouchEvent): void {
    const { itemType, itemData, gray } = event.currentTarget as MenuButton;
    const isReplay = REPLAYS.includes(itemType);
    if (isReplay && gray) return;
    if (!isReplay) this.visible = false;
    if (itemType === UIMenuType.AddConsortium && gray) {
      lumo.MessageTip.AddMessageInfo2Tag(331083);
      return;
    }
    const action = menuActions[itemType] as (this: UIMenu, ...data: readonly unknown[]) => void;
    action.apply(this, itemData as unknown[]);
  }

  // ── Clan posts ─────────────────────────────────────────────────────────────────────────────────────────────────

  HandleTransferPresident(rid: number, nick: string): void {
    if (holdsBackPosts()) return;
    // The text table writes this text's line break as a bare "n". The nick comes after: it may hold one of its own.
    const text = lumo.Language.getLanguage(310004).replace('n', '\n');
    askForPost(lumo.Utils.stringFormat(text, lumo.Utils.escapeRich(nick)), PostChange.President, rid, nick);
  }

  HandleAppointVicePresident(rid: number, nick: string): void {
    const { ClanRoles, ConfigClanDetail } = lumo.ClanInfo;
    if ((ClanRoles.vicepresidents ?? 0) < (ConfigClanDetail?.VicePresidentNumber ?? 0)) {
      askForPost(rich(310005, nick, lumo.Language.getLanguage(300006)), PostChange.VicePresident, rid, nick);
    } else {
      lumo.MessageTip.AddMessageInfo2Tag(310006);
    }
  }

  HandleAppointDirector(rid: number, nick: string): void {
    const { ClanRoles, ConfigClanDetail } = lumo.ClanInfo;
    if ((ClanRoles.directors ?? 0) < (ConfigClanDetail?.DirectorNumber ?? 0)) {
      askForPost(rich(310005, nick, lumo.Language.getLanguage(300007)), PostChange.Director, rid, nick);
    } else {
      lumo.MessageTip.AddMessageInfo2Tag(310006);
    }
  }

  HandleDismiss(rid: number, nick: string): void {
    askForPost(rich(310013, nick), PostChange.Dismiss, rid, nick);
  }

  HandleExpel(rid: number, nick: string, donated: number, lastOnline: number): void {
    if (holdsBackPosts()) return;
    const { Break_UpperLimit, Fire_Member_Need_Storage_Percent } = lumo.Config.ClanSystem;
    let text = lumo.Language.getLanguage(310031);
    if (lumo.Utils.getServerTime() - lastOnline <= Number(Break_UpperLimit.Value)) {
      const perMille = Number(Fire_Member_Need_Storage_Percent.Value);
      const price = lumo.Utils.ConvertNumberCommon((donated * perMille) / 1000);
      text = lumo.Utils.stringFormat(lumo.Language.getLanguage(310003), `${perMille / 10}%`, price);
    }
    askForPost(text, PostChange.Expel, rid, nick);
  }

  /** Hands over the lead of a cross-server team. */
  ChangeLeader(rid: number, nick: string): void {
    const changed = () => lumo.CrossWarModule.changeLeader(rid);
    lumo.UpManager.ask(rich(714171, nick), lumo.Language.getLanguage(714991), changed);
  }

  protected override onLeaveStage(): void {
    lumo.EventManager.removeEventListeners(this);
    super.onLeaveStage();
  }
}

function isPlayer(rid: unknown): boolean {
  return Number(rid) === Number(lumo.RoleData.RoleID);
}

/** Id and level (0 when it is not told) of the player whose card the menu offers; others are about a clan or a shop. */
function aboutWhom(entries: readonly MenuEntry[]): readonly [rid: number, level?: number | null] | undefined {
  return entries.find(([type]) => type === UIMenuType.OtherRoleInfo)?.[1] as [number, number | null] | undefined;
}

/** The leader of a consortium may ask others in. */
function addInvitation(entries: MenuEntry[]): void {
  const { ConsortiumRid, ConsortiumId } = lumo.ConsortiumData;
  const about = aboutWhom(entries);
  if (!about || !ConsortiumId || !isPlayer(ConsortiumRid)) return;
  const [rid, level] = about;
  if (isPlayer(rid)) return;
  const tooSmall = !!level && level < Number(lumo.Config.System.Consortium_Join_Level.Value);
  entries.splice(2, 0, [UIMenuType.AddConsortium, about, tooSmall]);
}

/** A president who may be voted out has to wait with some changes. */
function holdsBackPosts(): boolean {
  const { Position, ImpeachmentState } = lumo.ClanInfo;
  if (Position !== lumo.ClanPosition.President || ImpeachmentState !== 1) return false;
  lumo.MessageTip.AddMessageInfo2Tag(306581);
  return true;
}

function askForPost(text: string, state: PostChange, rid: number, nick: string): void {
  confirm(text, () => {
    const clan = lumo.ClanMudule;
    // Shown at once. Should the server refuse, the list that follows puts it right.
    if (state !== PostChange.Expel) clan.DealReturnData({ state, rid, nick });
    clan.SendClanRoleManager(rid, state);
  });
}
