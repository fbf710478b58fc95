/*
 * Draws the clan's card and the player's standing, and offers icons that open the other clan
 * views. The icons are made once from a table; the same table is evaluated again at each refresh
 * to decide which of them the player may see. Refreshes come from two clan events and from changes
 * in the lit red dots, and do nothing without a clan. Taps are judged by the player's post at that
 * moment, and the group number is edited in place.
 */
import { ClanPosition, ClanRight } from '../../core/shared/clanTypes.ts';
import { Config } from '../../core/tables/Config.ts';
import { figure, known, note, notify, text } from '../../core/words.ts';
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Group } from '../../engine/display/Group.ts';
import { TouchEvent } from '../../engine/events.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { TextInput } from '../../engine/kit/TextInput.ts';
import { lumo } from '../../lumo.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import { clanSetting } from '../model/clanSetting.ts';
import { percent, placesAt, typedNumber } from '../model/figures.ts';
import { ClanManagerSkill } from './ClanManagerSkill.ts';
import type { GuideStep } from '../../ui/panel/BasePanel.ts';

const TEXT = {
  level: 330301,
  nextDonationLevel: 300551,
  mayLeave: 730055,
  mayNotLeave: 730064,
  group: 300922,
  noGroup: 300923,
  officersOnly: 310007,
};
const CASH_COLOUR = { plenty: 0x209d0f, none: 0xfe0000 };
const GROUP_DIGITS_SHOWN = 9;
const GUIDE_AFTER = 500;
/** The icons that bear a red dot, by index. */
const [EXCHANGE, APPLICANTS] = [5, 8];

/**
 * `isOffered` is left out for functions that are open to everyone; readers have to take its
 * absence as true.
 */
type Entry = [index: number, picture: string, caption: number, opens: string, isOffered?: boolean];

/**
 * Built anew on each call, because the rights may have changed since. The icons appear in the
 * order of the rows, while the index is their identity: 5 stands before 4 here, and guides and red
 * dots go by the index.
 */
function functions(): Entry[] {
  const { ClanCommand: open, ClanInfo } = lumo;
  return [
    [0, 'UpgradeClan_png', 320114, open.ClanUpgradeView, ClanInfo.may(ClanRight.Upgrade)],
    [1, 'UpgradeHead_png', 320115, open.HeadUpgradeView],
    [2, 'Prefecture_png', 320116, open.ClanAreaView],
    [3, 'GoldDonate_png', 320117, open.ClanGoldDonationView],
    [EXCHANGE, 'Convert_png', 320119, open.ClanSilverExchangeView],
    [4, 'Warehouse_png', 320118, open.ClanWarehouseItemListView],
    [6, 'Invest_png', 320120, open.ClanInvestSelect, ClanInfo.isViceUp()],
    [7, 'SendEmail_png', 320121, open.ClanMailView, ClanInfo.may(ClanRight.Mail)],
    [APPLICANTS, 'Join_png', 320122, open.ClanMemberVerifyView, ClanInfo.may(ClanRight.Verify)],
    [9, 'OrderClan_png', 320123, open.ClanListPanel],
  ];
}

/** So many functions have room for large houses, in rows of four or of three. */
const [FEW, LEAST] = [8, 6];

/** The hub's first tab: the clan's card, the player's standing, and the way to everything else. */
export class ClanInfoSubView extends BasePanel {
  declare imgEmblem: Image;
  declare imgEditEmblem: Image;
  declare lblName: Label;
  declare lblLevel: Label;
  declare lblPresident: Label;
  declare lblMembers: Label;
  declare lblUpkeep: Label;
  declare lblCash: Label;
  declare grpCash: Group;
  declare imgTitle: Image;
  declare lblPost: Label;
  declare grpPostAddition: Group;
  declare lblPostAddition: Label;
  declare lblTitleAddition: Label;
  declare lblLandmarkAddition: Label;
  declare lblContribution: Label;
  declare lblPoints: Label;
  declare grpTip: Group;
  declare lblTip: Label;
  declare grpNotice: Group;
  declare lblNotice: Label;
  declare imgEditNotice: Image;
  declare grpIcons: Group;
  declare inputQQ: TextInput;
  declare lblQQ: Label;
  declare btnRules: ComButton;
  declare btnLeave: ComButton;

  /**
   * Keyed by the index from `functions`, and filled once by `initUI`.
   */
  private readonly icons = new Map<number, ClanManagerSkill>();

  constructor() {
    super();
    this.initApp('clan/ClanInfoSubViewSkin');
  }

  override onCreate(): void {
    super.onCreate();
    // Has to come before the first refresh, which looks up every icon in the map and would fail on
    // a missing one.
    this.initUI();
    this.onrefresh();
    this.hear(lumo.ClanCommand.refresh_ClanInfoSubView, () => this.onrefresh());
    this.hear(lumo.ClanCommand.refresh_ClanMainView, () => this.onrefresh());
    // Joined into one string, so that two lists with the same entries compare as equal.
    this.refreshOnChange(() => lumo.RedPoint.litTypes.join());
    this.atEnd(() => (lumo.ClanData.curr_activity = undefined));
  }

  override onrefresh(): void {
    if (!lumo.ClanInfo.ClanId) return;
    this.updateInfo();
    this.setFunctionIcon();
  }

  override getGuideNode({ Param }: GuideStep): DisplayObject | null {
    const icon = this.icons.get(Number(Param));
    // A hidden icon gives null, so a guide is not pointed at something the player cannot see.
    return icon?.visible ? icon : null;
  }

  initUI(): void {
    const { ClanCommand, ClanInfo } = lumo;
    // Makes all ten icons whether offered or not. A right gained later then needs no more than a
    // change of visibility.
    for (const [index, picture, caption, opens] of functions()) {
      const icon = this.grpIcons.addChild(new ClanManagerSkill());
      icon.setSkillImge(picture);
      icon.setSkillNameLabel(text(caption));
      // Sets the icon's type and the map's key in one go, so the two agree.
      this.icons.set((icon.type = index), icon);
      this.tap(icon, () => notify(note(opens)), { spring: true });
    }
    ClanManagerSkill.nameAlike([...this.icons.values()]);
    // The post is read at the tap, so a change of president counts without setting this up again.
    this.tap(this.imgEmblem, () => ClanInfo.Position === ClanPosition.President && notify(ClanCommand.ClanHeadView));
    this.tap(this.grpCash, () => notify(ClanCommand.ClanCashLogView));
    this.tap(this.btnRules, () => notify(ClanCommand.ClanRulesPanel));
    this.tap(this.btnLeave, this.leave);
    this.tap(this.grpNotice, () =>
      ClanInfo.isViceUp()
        ? notify(ClanCommand.ClanNoticePanel)
        : lumo.MessageTip.AddMessageError2Tag(TEXT.officersOnly),
    );
    // Listens on the whole view: a tap on the underlined figure opens or closes the tip, and a tap
    // elsewhere closes it. The underline doubles as the sign that there is something to explain.
    this.listen(this, TouchEvent.TAP, ({ target }) => {
      const isOnFigure = this.grpPostAddition.contains(target) && this.lblPostAddition.underline;
      this.grpTip.visible = isOnFigure && !this.grpTip.visible;
    });
    // The prompt may show a shortened number, so the field gets the whole one for editing, or
    // stays empty if there is none.
    this.listen(this.inputQQ, TextInput.FOCUS_IN, () => {
      this.inputQQ.text = Number(ClanInfo.QQNumber) > 0 ? String(ClanInfo.QQNumber) : '';
    });
    this.listen(this.inputQQ, TextInput.FOCUS_OUT, this.saveGroup);
  }

  setFunctionIcon(): void {
    const { RedPoint, RedPointType } = lumo;
    for (const [index, , , , isOffered = true] of functions()) this.icons.get(index)!.visible = isOffered;
    const offered = [...this.icons.values()].filter(({ visible }) => visible);
    // Ten icons use the basic state, seven or eight use "few", and six use "least". Six is the
    // lowest count, since four of the ten rows depend on a right or a post.
    this.currentState = offered.length > FEW ? '' : offered.length > LEAST ? 'few' : 'least';
    this.icons.get(APPLICANTS)!.imgDot.visible = RedPoint.isLit(RedPointType.ClanVerify);
    this.icons.get(EXCHANGE)!.imgDot.visible = RedPoint.isLit(RedPointType.ClanSilverExchange);
  }

  updateInfo(): void {
    const { ClanInfo: clan, IconHelper } = lumo;
    this.imgEmblem.source = IconHelper.getClanIcon(clan.ClanHead);
    this.imgEditEmblem.visible = clan.Position === ClanPosition.President;
    this.lblName.text = clan.ClanName;
    this.lblLevel.text = text(TEXT.level, '', clan.ClanLevel);
    this.lblPresident.text = known`${clan.PresidentNick}  Lv ${clan.PresidentLevel}`;
    this.lblMembers.text = `${clan.Count}/${placesAt(clan.ClanLevel, clan.ClanSkill)}`;
    this.lblUpkeep.text = figure(clan.ConfigClanDetail?.MaintenanceCost ?? 0);
    this.lblCash.text = figure(clan.CashStorage);
    // Exactly 0 already takes the warning colour, although the additions below are lost only under
    // 0.
    this.lblCash.textColor = clan.CashStorage > 0 ? CASH_COLOUR.plenty : CASH_COLOUR.none;

    this.imgTitle.source = IconHelper.getClanTitle(clan.MemberLevel || 1);
    this.lblPost.text = clan.getPosition(clan.Position);
    this.lblContribution.text = figure(clan.DonationNum);
    this.lblPoints.text = lumo.Utils.ConvertNumberCommon(clan.DistributePoint);
    this.showAdditions();

    this.lblNotice.text = clan.InsideNotice || text('clan.noNotice');
    this.imgEditNotice.visible = clan.isViceUp();
    this.btnRules.showRedPoint(lumo.RedPoint.isLit(lumo.RedPointType.ClanRules));
    this.showGroup();
    this.after(GUIDE_AFTER, () => this.showGuideWithType(lumo.GuideUI.ClanSubInfo));
  }

  /** A post gives its whole addition only to those who have donated enough, and a clan in debt gives nothing. */
  private showAdditions(): void {
    const { ClanInfo: clan, GameConfig } = lumo;
    const whole = clan.AddPositionFun();
    const reached = GameConfig.selectOne('ClanDonateAddition', { type: clan.RoleDonateLevel });
    const canRise = Boolean(GameConfig.selectOne('ClanDonateAddition', { type: clan.RoleDonateLevel + 1 }));
    // The percentage counts in thousandths: a whole of 8 at 600 gives 8 * 600 / 1000 = 4.8.
    // Without a row for the donation level, 1000 applies and the whole is earned.
    const earned = (whole * (reached?.AdditionPercent ?? 1000)) / 1000;
    // The price of the next level; at the top, where no next row exists, that of the present one.
    const goal = (Config.ClanLevel[clan.ClanLevel + 1] ?? Config.ClanLevel[clan.ClanLevel])?.UpgradeClanCash ?? 0;
    // An equal share of the goal, less what the player has given: 1,000,000 among 20 members is
    // 50,000, and after 30,000 donated 20,000 are lacking. The `|| 1` prevents a division by zero,
    // and the maximum keeps generous donors at 0.
    const lacking = Math.max(0, goal / (clan.getMemberNumber(clan.ClanLevel) || 1) - clan.GetRoleDonateNum());
    this.lblTip.text = text(TEXT.nextDonationLevel, figure(Math.ceil(lacking)), percent(whole));

    const isInDebt = clan.CashStorage < 0;
    // Inside this function the parameter `figure` hides the imported formatter of the same name;
    // it is a finished text here.
    const unlessInDebt = (figure: string): string => (isInDebt ? percent(0) : figure);
    this.lblPostAddition.underline = canRise && !isInDebt;
    // While a higher donation level exists, both values are told, such as 4.8 of 8; otherwise the
    // whole stands alone.
    this.lblPostAddition.text = unlessInDebt(canRise ? `${percent(earned)}/${percent(whole)}` : percent(whole));
    this.lblTitleAddition.text = unlessInDebt(percent((Config.ClanHonorLevel[clan.MemberLevel]?.Addition ?? 0) / 10));
    this.lblLandmarkAddition.text = unlessInDebt(percent(clan.LandMarkAdd / 10));
  }

  private showGroup(): void {
    const { QQNumber = 0 } = lumo.ClanInfo;
    const digits = String(QQNumber);
    // Ten digits such as 1234567890 become 123456789.. while nine are shown in full.
    const number = digits.length > GROUP_DIGITS_SHOWN ? `${digits.slice(0, GROUP_DIGITS_SHOWN)}..` : digits;
    // Field and label get the same words, because just one of them is visible, depending on the
    // player's post.
    this.inputQQ.prompt = this.lblQQ.text = text(TEXT.group) + (QQNumber > 0 ? number : text(TEXT.noGroup));
    this.inputQQ.visible = lumo.ClanInfo.isViceUp();
    this.lblQQ.visible = !this.inputQQ.visible;
  }

  private saveGroup(): void {
    const number = typedNumber(this.inputQQ.text);
    // Emptied before anything else, so that the prompt with the stored number shows again even if
    // nothing is sent.
    this.inputQQ.text = '';
    // An unchanged number sends no request. Where none is stored, -1 takes its place in the
    // comparison.
    if (number === (lumo.ClanInfo.QQNumber || -1)) return;
    lumo.ClanMudule.editClanQQNumber(number).for(this, () => this.showGroup());
  }

  private leave(): void {
    const { ClanInfo, ClanMudule, UpManager, Utils } = lumo;
    const cooldown = clanSetting('Join_Leave_CD');
    // With a cooldown of 86400 and a member who joined 3600 seconds ago, 82800 remain. A missing
    // join time counts as 0, which lies so far back that no wait is left.
    const wait = cooldown - (Utils.getServerTime() - (ClanInfo.JoinTime ?? 0));
    // Leaving goes through a question first, and the request is made only on agreement.
    if (wait <= 0) return UpManager.dialog(text(TEXT.mayLeave), (isAgreed) => isAgreed && ClanMudule.QuitClan());
    UpManager.tell(text(TEXT.mayNotLeave, Utils.formatTime3(cooldown), Utils.formatTime3(wait)));
  }
}
