/*
 * Shows the clan's figures and the icons that lead to its management. On creation a table pairs
 * each icon with its caption, picture, command and the condition on which it is offered, and the
 * offered ones become children of the group in the skin. The figures come from the shared data in
 * lumo.ClanInfo and are written again on each refresh. The choice of icons is made once, so it
 * holds the player's post and the state of the vote as they were at creation.
 */
import { ClanPosition } from '../../core/shared/clanTypes.ts';
import { figure, known, notify, text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import { percent } from '../model/figures.ts';
import { ClanManagerSkill } from './ClanManagerSkill.ts';

const TEXT = { level: 740211, founded: 300504 };
/**
 * Gold donation opens the same view without this argument, so the number alone tells the two icons
 * apart.
 */
const DRAWINGS_TAB = 1;

/** Each is the key of its caption. */
export enum ClanManagerIconType {
  Impeach = 300520,
  MemInvest = 300517,
  ClanUpgrade = 300515,
  GoldDonate = 300512,
  OtherClan = 300514,
  SendMail = 300518,
  HeadUpgrade = 300511,
  JoinVerify = 300516,
  DrawDonate = 300513,
}

/**
 * The order of the rows is the order of the icons on the page. A row without a fourth value is
 * offered whatever the player's post, since the loop that reads it takes true as the default.
 */
function entries(): [type: ClanManagerIconType, picture: string, go: () => void, isOffered?: boolean][] {
  const { ClanCommand: open, ClanInfo } = lumo;
  const Type = ClanManagerIconType;
  // In state 1 a vote is running: the icon is offered whatever the post and leads to the vote.
  // Otherwise only the vice president gets it, and it leads to the conditions first.
  const isVoting = ClanInfo.ImpeachmentState === 1;
  const leads = ClanInfo.isViceUp();
  const impeach = (): void => notify(isVoting ? open.ImpeachmentView : open.CheckImpeachmentView);
  return [
    [Type.Impeach, 'FClan_Buying_png', impeach, isVoting || ClanInfo.Position === ClanPosition.VicePresident],
    [Type.MemInvest, 'FClan_Invest_png', () => notify(open.ClanInvestSelect), leads],
    [Type.ClanUpgrade, 'FClan_UpgradeClan_png', () => notify(open.ClanUpgradeView), leads],
    [Type.GoldDonate, 'FClan_GoldDonate_png', () => notify(open.ClanGoldDonationView)],
    [Type.OtherClan, 'FClan_OrderClan_png', () => notify(open.ClanListPanel)],
    [Type.SendMail, 'FClan_SendEmail_png', () => notify(open.ClanMailView), leads],
    [Type.HeadUpgrade, 'FClan_UpgradeHead_png', () => notify(open.HeadUpgradeView)],
    [Type.JoinVerify, 'FClan_Join_png', () => notify(open.ClanMemberVerifyView), leads],
    [Type.DrawDonate, 'FClan_PlanDonate_png', () => notify(open.ClanGoldDonationView, DRAWINGS_TAB)],
  ];
}

/** The clan at a glance, with the icons of its management. */
export class ClanManagerSubView extends BasePanel {
  declare imgEmblem: Image;
  declare lblName: Label;
  declare lblFounded: Label;
  declare lblPresident: Label;
  declare lblMembers: Label;
  declare lblUpkeep: Label;
  declare lblPost: Label;
  declare lblContribution: Label;
  declare lblAddition: Label;
  declare lblHonor: Label;
  declare grpIcons: Group;

  constructor() {
    super();
    this.initApp('clan/ClanManagerSubViewSkin');
  }

  override onCreate(): void {
    super.onCreate();
    const icons: ClanManagerSkill[] = [];
    for (const [type, picture, go, isOffered = true] of entries()) {
      if (!isOffered) continue;
      const icon = this.grpIcons.addChild(new ClanManagerSkill());
      icon.type = type;
      icon.setSkillImge(picture);
      icon.setSkillNameLabel(text(type));
      this.tap(icon, go, { spring: true });
      icons.push(icon);
    }
    // Waits for the end of the loop, because the captions are measured against one another and
    // need their texts by then.
    ClanManagerSkill.nameAlike(icons);
    this.tap(this.imgEmblem, () => notify(lumo.ClanCommand.ClanHeadView));
    this.initData();
  }

  override onrefresh(): void {
    this.initData();
  }

  /**
   * Sends no request, so ClanInfo must be up to date before the call. It can run any number of
   * times.
   */
  initData(): void {
    const clan = lumo.ClanInfo;
    this.imgEmblem.source = lumo.IconHelper.getClanIcon(clan.ClanHead);
    this.lblName.text = `${clan.ClanName} ${text(TEXT.level, clan.ClanLevel)}`;
    this.lblFounded.text = text(TEXT.founded, lumo.Utils.formatCreateTime(clan.CreateTime));
    this.lblPresident.text = known`${clan.PresidentNick} ${text(TEXT.level, clan.PresidentLevel ?? 0)}`;
    // The limit belongs to the clan's present level: 18 members where 30 are allowed read "18/30".
    this.lblMembers.text = `${clan.Count}/${clan.getMemberNumber(clan.ClanLevel)}`;
    this.lblUpkeep.text = figure(clan.ConfigClanDetail?.MaintenanceCost ?? 0);
    this.lblPost.text = clan.getPosition(clan.Position);
    this.lblContribution.text = figure(clan.DonationNum);
    this.lblAddition.text = percent(clan.AddPositionFun());
    this.lblHonor.text = figure(clan.Honor);
  }
}
