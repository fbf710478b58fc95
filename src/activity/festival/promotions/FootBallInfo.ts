/*
 * Shows the sign-up form of a draw and sends it once it is filled in, affordable and confirmed.
 * Opening the panel asks the server for the details; they arrive as an event, which fills in the
 * price and the rewards and opens the join button. Pressing that button runs the checks on the
 * form, then the money check, then a confirming dialog, and only after these the request. The
 * price kept from the latest details is the one the money check is given.
 */
import { ActivityTyps } from '../../../core/shared/activityTypes.ts';
import { MoneyEvent } from '../../../core/MoneyEvent.ts';
import { MoneyTypeConfig } from '../../../core/MoneyTypeConfig.ts';
import { markup, rich, text } from '../../../core/words.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { TextInput } from '../../../engine/kit/TextInput.ts';
import { lumo } from '../../../lumo.ts';
import type { GResSuperFootballFestivalInfo } from '../../../net/messages.ts';
import type { ComButton } from '../../../ui/controls/ComButton.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import type { Rich } from '../../../ui/pieces/Rich.ts';
import { cast } from '../../../ui/skins/look.ts';
import type { ActivityReItem } from '../../awards/ActivityReItem.ts';
import { isMobile, isNumber } from './digits.ts';

const TEXT = {
  rule: 724101,
  price: 724107,
  joined: 724132,
  joinedAlready: 724133,
  badMobile: 723897,
  badAccount: 723898,
  noSex: 724115,
  noCity: 724116,
  sure: 723808,
};

/** 1 and 2, as they travel. */
type Sex = 1 | 2;

/** The player signs up for a draw of the football festival. */
export class FootBallInfo extends BasePanel {
  declare lblRule: Rich;
  declare lblPrice: Rich;
  declare grpRewards: Group;
  declare inputAccount: TextInput;
  declare inputMobile: TextInput;
  declare inputCity: TextInput;
  declare btnMan: ComButton;
  declare btnWoman: ComButton;
  declare btnJoin: ComButton;

  private money = 0;
  private sex: Sex | null = null;
  private hasJoined = false;

  constructor() {
    super();
    this.initApp('activity/FootBallInfoSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.hear(lumo.ActivityCommand.FootBallInfo_Refresh, this.refresh);
    this.tap(this.btnMan, () => this.choose(1));
    this.tap(this.btnWoman, () => this.choose(2));
    this.tap(this.btnJoin, this.join);
    lumo.ActivityReItem.explainIn(this, this.grpRewards);
    // Stays disabled until the first details arrive: before that the price is still 0, and the
    // money check would be made against it.
    this.btnJoin.disabled = true;
    lumo.ActivityData.getActivityDetailedInfo([ActivityTyps.FootBallInfo]);
  }

  private refresh({ is_join, money, rewards }: GResSuperFootballFestivalInfo): void {
    this.money = money;
    this.lblRule.text = rich(TEXT.rule, money);
    this.lblPrice.text = rich('promotions.price', text(TEXT.price), markup(lumo.Utils.getRichGold()), money);
    const entries = lumo.ActivityData.parseReward(rewards);
    // The icons already stand in the group and are matched to the rewards by place. With two
    // rewards and four icons, the third and fourth find no entry and are hidden; rewards beyond
    // the last icon are not shown.
    for (const [place, icon] of (this.grpRewards.children as ActivityReItem[]).entries()) {
      const one = entries.at(place);
      icon.visible = one !== undefined;
      if (!one) continue;
      const name = lumo.IconHelper.ActivityRewardName(one.type, one.typeId);
      icon.setReward(one.type, one.typeId, lumo.Utils.ConvertNumberCommon(one.value), name, one.etime);
      Object.assign(icon.lbl_name, { ...cast(), visible: true, maxLines: 3 });
    }
    this.btnJoin.disabled = false;
    if (is_join) this.showJoined();
  }

  private showJoined(): void {
    this.hasJoined = true;
    // Grayed but not disabled: should a tap still reach join(), lack() answers it with the message
    // that the player has joined already.
    this.btnJoin.gray = true;
    this.btnJoin.text = text(TEXT.joined);
  }

  private choose(sex: Sex): void {
    this.sex = sex;
    this.btnMan.changeCurrentState(sex === 1 ? 'SYellow' : 'SBlue');
    this.btnWoman.changeCurrentState(sex === 2 ? 'SYellow' : 'SBlue');
  }

  /**
   * Gives the text number of the first thing that stands in the way, or null when the form can be
   * sent. The order decides which message a player with several gaps sees first. A city made of
   * blanks counts as empty.
   */
  private lack(): number | null {
    if (this.hasJoined) return TEXT.joinedAlready;
    if (!isMobile(this.inputMobile.text)) return TEXT.badMobile;
    if (!isNumber(this.inputAccount.text)) return TEXT.badAccount;
    if (!this.sex) return TEXT.noSex;
    return this.inputCity.text.trim() ? null : TEXT.noCity;
  }

  private join(): void {
    const lack = this.lack();
    if (lack) return lumo.MessageTip.AddMessageError2Tag(lack);
    // Copied before the dialog opens, so that what is sent is what was checked, even if a field
    // changes meanwhile. Number() loses nothing to rounding, as isNumber lets through 15 digits at
    // most, and the sex cannot be null after lack().
    const form = {
      qq_number: Number(this.inputAccount.text),
      call_number: Number(this.inputMobile.text),
      sex_number: this.sex!,
      city: this.inputCity.text.trim(),
    };
    lumo.MoneyManager.MoneyCheck(MoneyTypeConfig.MTC_GOLD, this.money, MoneyEvent.FootBallInfo, () => {
      lumo.UpManager.dialog(text(TEXT.sure), (ok: boolean) => {
        if (ok) lumo.PromotionData.GReqSuperFootballFestivalReward(form).for(this, () => this.showJoined());
      });
    });
  }
}
