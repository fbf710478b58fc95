/*
 * Shows one chosen cup in full and all cups as a strip of cards, and lets the player claim the
 * chosen one's award. Opening wires up the controls and asks SquareModule for the figures; its
 * refresh message then picks a cup. A choice passes through onChange, which marks the row, hands
 * the strip its cards and has the offer worked out by offerOf. The amount and kind of that offer
 * stay in fields, since the claim sends them. The part that needs figures stays hidden until an
 * offer has been worked out.
 */
import { whereabouts } from '../../core/whereabouts.ts';
import { text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import { TouchEvent } from '../../engine/events.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import type { List } from '../../engine/kit/List.ts';
import { lumo } from '../../lumo.ts';
import type { CardStrip } from '../../ui/controls/CardStrip.tsx';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { Countdown } from '../../ui/pieces/Countdown.ts';
import type { Rich } from '../../ui/pieces/Rich.ts';
import { colours } from '../../ui/skins/look.ts';
import { cupName, offerOf, sinceYesterday } from './cupOffer.ts';
import { cooldownFields, cupImage, SquareCupType, SuqareCupRewardCashType } from './cups.ts';
import { SquareCupItem } from './SquareCupItem.ts';
import { type CupRow, SquareModule } from './SquareModule.ts';

/**
 * The intro is a base to which the cup's type is added: type 1 reads 721041, type 6 reads 721046.
 */
const TEXT = { intro: 721040, unmet: 721097, cooling: 721098, claimed: 721099 };

/** The square: the chosen cup on its pedestal, all cups in a strip, and what the chosen one asks and pays. */
export class SquareView extends BasePanel {
  declare strip: CardStrip<CupRow>;
  declare list_Card: List;
  declare img_cup: Image;
  declare img_rays: Image;
  declare lbl_name: Label;
  declare up_label: Label;
  /** All that needs the server's figures. */
  declare details: Group;
  declare rich_label: Rich;
  /** Says whether the condition is met. */
  declare m_pUpgradeCondition: Label;
  declare lbl_award: Label;
  declare AwardRoot: Rich;
  declare cooldown: Countdown;
  declare AcceptBtn: ComButton;
  declare img_desc: Image;
  declare DescInfo: Group;
  declare ContentLabel: Label;
  /** Stands for the cups when their figures did not come. */

  cur_cup_type = SquareCupType.ConstructionReward;
  reward_cash = 0;
  reward_cash_type = SuqareCupRewardCashType.SCRCT_CASH;
  /**
   * Holds only whether the condition is met; cooling is judged apart in RefreshBtnState.
   */
  accept_enable = false;

  constructor() {
    super();
    this.initApp('Square/SquareViewSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.strip.rowClass = SquareCupItem;
    this.strip.onItemTap(({ cup_type }) => this.onChange(cup_type));
    this.cooldown.format = (seconds) => lumo.TimeUtil.FormatTime(seconds, 3);
    this.every(1000, this.wakeCups);
    this.tap(this.AcceptBtn, this.ClickAcceptBtn);
    this.tap(this.img_desc, this.showDescription, { spring: true });
    // The question mark is excepted because its own tap opens the description, which this listener
    // would otherwise be free to hide again.
    this.listen(this, TouchEvent.TAP, ({ target }: TouchEvent) => {
      if (target !== this.img_desc) this.DescInfo.visible = false;
    });
    this.hear(lumo.SquareCommand.REFRESH_MAIN, this.RefreshWindowOpened);
    this.atEnd(() => {
      SquareModule.CleanData();
      SquareModule.updateSigns();
    });
    // The picture and texts depend on the cup's type alone, so the pedestal is filled before the
    // figures arrive.
    this.showCup();
    SquareModule.OpenSquareView();
    this.showGuideWithType(lumo.GuideUI.SquareView);
  }

  override onrefresh(): void {
    this.RefreshWindowOpened();
  }

  /**
   * With an empty list nothing is touched, so the details stay hidden until a later refresh brings
   * rows.
   */
  RefreshWindowOpened(): void {
    const [first] = SquareModule.cup_data_list;
    if (!first) return;
    const isGuided = lumo.TaskGuidanceUtil.isInGuide('entrepreneurSquare');
    const type = isGuided ? SquareCupType.ConstructionReward : first.cup_type;
    // A renewed view keeps the cup that was chosen; otherwise the choice goes to the head of the
    // sorted list, or to the construction cup while the guide is running.
    this.onChange(whereabouts.isRenewing ? this.cur_cup_type : type);
    // This must follow onChange, which sets the cup_select marks that are searched here.
    this.strip.scrollToItem(SquareModule.cup_data_list.findIndex(({ cup_select }) => cup_select));
  }

  onChange(type: SquareCupType): void {
    this.cur_cup_type = type;
    for (const row of SquareModule.cup_data_list) row.cup_select = row.cup_type === type;
    // The strip gets shallow copies in a new array, so a later change to the module's rows shows
    // only after the next call of onChange.
    this.strip.items = SquareModule.cup_data_list.map((row) => ({ ...row }));
    this.DescInfo.visible = false;
    this.RefreshInfo();
  }

  private showCup(): void {
    this.img_cup.source = cupImage(this.cur_cup_type);
    this.lbl_name.text = cupName(this.cur_cup_type);
    this.up_label.text = text(TEXT.intro + this.cur_cup_type);
  }

  RefreshInfo(): void {
    const { Utils } = lumo;
    const { condition, isMet, amount, kind } = offerOf(this.cur_cup_type);
    // These three are stored before RefreshBtnState runs, as it reads accept_enable, and
    // ClickAcceptBtn later sends the other two.
    this.accept_enable = isMet;
    this.reward_cash = amount;
    this.reward_cash_type = kind;

    this.showCup();
    this.details.visible = true;
    this.rich_label.text = condition;
    this.m_pUpgradeCondition.text = text(isMet ? 'square.met' : 'square.unmet');
    this.m_pUpgradeCondition.textColor = isMet ? colours.met : colours.unmet;
    const coin = kind === SuqareCupRewardCashType.SCRCT_CASH ? Utils.getRichCash() : Utils.getRichSilver();
    this.AwardRoot.text = coin + Utils.ConvertNumberCommon(amount);
    this.img_desc.visible = this.cur_cup_type === SquareCupType.ProgressiveReward;
    this.RefreshBtnState(this.cur_cup_type);
  }

  /**
   * Cooling takes precedence over the condition: a cup that is met but has 60 seconds left shows
   * the countdown in place of the award and gives cooling as the reason. A null reason leaves the
   * button free, and only then do the rays show.
   */
  RefreshBtnState(type: SquareCupType): void {
    const isCooling = SquareModule.GetCupCdTime(type) > 0;
    this.cooldown.until = isCooling ? SquareModule[cooldownFields[type]] : null;
    this.cooldown.visible = isCooling;
    this.AwardRoot.visible = !isCooling;
    this.lbl_award.text = text(isCooling ? 'square.again' : 'square.award');
    this.AcceptBtn.whyNot = isCooling ? text(TEXT.cooling) : this.accept_enable ? null : text(TEXT.unmet);
    this.img_rays.visible = this.AcceptBtn.whyNot === null;
  }

  /** No card must go on saying that it cools, be it the chosen one or not. */
  private wakeCups(): void {
    // Looks for a row still flagged as cooling whose time has run out.
    const hasCooled = ({ is_cd, cup_type }: CupRow) => is_cd && SquareModule.GetCupCdTime(cup_type) <= 0;
    if (!this.details.visible || !SquareModule.cup_data_list.some(hasCooled)) return;
    SquareModule.CupSortList();
    // Passing the present type keeps the player's choice although the sorting may have moved its
    // card.
    this.onChange(this.cur_cup_type);
  }

  ClickAcceptBtn(): void {
    if (!SquareModule.ClickAcceptEnable) return;
    // The thanks wait for the claim to succeed; a refused one brings no such message.
    SquareModule.ReceiveAward(this.cur_cup_type, this.reward_cash, this.reward_cash_type).for(this, () =>
      lumo.MessageTip.AddMessageInfo(text(TEXT.claimed)),
    );
  }

  private showDescription(): void {
    this.ContentLabel.text = sinceYesterday();
    this.DescInfo.visible = true;
  }
}
