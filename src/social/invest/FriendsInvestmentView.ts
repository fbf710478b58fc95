import { MoneyEvent } from '../../core/MoneyEvent.ts';
import { MoneyTypeConfig } from '../../core/MoneyTypeConfig.ts';
import { Config } from '../../core/tables/Config.ts';
import { markup, notify, rich, text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { CheckBox } from '../../ui/controls/CheckBox.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { Rich } from '../../ui/pieces/Rich.ts';
import { RichTextEvent } from '../../ui/text/RichTextEvent.ts';
import { type Rid, SocialData } from '../friends/SocialData.ts';
import { SocialFriendsModule } from '../friends/SocialFriendsModule.ts';
import { StakeKind, stakeOf } from './stakes.ts';

const TEXT = { offer: 740603, warning: 740605, special: 740607, normal: 740608, limit: 740623, question: 740649 };

/** Chinese paragraphs begin two characters in. */
const indented = (words: string): string => (lumo.Language.isEnglish() ? words : `\u3000\u3000${words}`);

export interface InvestmentOffer {
  rid: Rid;
  name: string;
  investment_id: number | string;
  /** Marks the message that brought the offer as handled. */
  callback?: (() => void) | null;
}

/** A friend asks for gold, and pays back more on reaching a higher level. */
export class FriendsInvestmentView extends BasePanel<InvestmentOffer> {
  declare MsgLab: Rich;
  declare AlertLab: Label;
  declare Check1: CheckBox;
  declare Check2: CheckBox;
  declare Check3: CheckBox;
  /** The cards on which the boxes stand: all of a card takes the tap. */
  declare Choice1: Group;
  declare Choice2: Group;
  declare Choice3: Group;
  declare VeryGoodBtnLab: Rich;
  declare GoodBtnLab: Rich;
  declare ConfirmBtn: ComButton;

  /** 3 special, 2 normal, 1 ignore. */
  selected_index = 3;

  constructor(offer: InvestmentOffer) {
    super(offer);
    this.initApp('SocialFriends/FriendsInvestmentSkin');
  }

  private get terms() {
    return Config.FriendInvestment[Number(this.viewData.investment_id)];
  }

  override onCreate(): void {
    super.onCreate();
    const { Utils } = lumo;
    const { terms, viewData: offer } = this;
    const link = markup`<u><color=#4EAA26FF><clk="">${offer.name}</clk></color></u>`;
    const choice = (key: number, kind: StakeKind): string => {
      const { gold, rate } = stakeOf(terms, kind);
      return rich(key, markup(Utils.getRichGold()), gold, rate);
    };
    this.MsgLab.maxLines = 12;
    this.MsgLab.text = indented(rich(TEXT.offer, link, terms.CompanyLevel, link, terms.TargetLevel));
    this.AlertLab.text = indented(text(TEXT.warning, Utils.formatTime3(terms.RestoreTime)));
    this.VeryGoodBtnLab.text = choice(TEXT.special, StakeKind.Special);
    this.GoodBtnLab.text = choice(TEXT.normal, StakeKind.Normal);
    // A card has room for four lines above its box, and for six small ones.
    for (const words of [this.VeryGoodBtnLab, this.GoodBtnLab]) {
      if (words.label.numLines > 4) Object.assign(words, { size: 18, lineSpacing: 0 });
    }

    this.listen(this.MsgLab, RichTextEvent.Link, () => notify(lumo.RoleCommand.ROLE_CARDINFO, offer.rid));
    for (const index of [1, 2, 3] as const) this.tap(this[`Choice${index}`], () => this.select(index));
    this.tap(this.ConfirmBtn, this.ConfirmBtnClick);
    this.select(this.selected_index);
  }

  private select(chosen: number): void {
    this.selected_index = chosen;
    for (const index of [1, 2, 3] as const) this[`Check${index}`].setSelect(index === chosen);
  }

  ConfirmBtnClick(): void {
    if (SocialData.GoodSortNum >= SocialData.limitOf('FriendInvestment')) {
      return lumo.MessageTip.AddMessageError2Tag(TEXT.limit);
    }
    const kind: StakeKind = this.selected_index - 1;
    const { gold } = stakeOf(this.terms, kind);
    const question = rich(TEXT.question, markup(lumo.Utils.getRichGold()), gold);
    const send = () => this.send(kind);
    lumo.MoneyManager.MoneyCheck(MoneyTypeConfig.MTC_GOLD, gold, MoneyEvent.FriendInvestmentCost, send, question);
  }

  /** An investment that the server refuses leaves its message in the list, for another try. */
  private send(kind: StakeKind): void {
    if (this.m_bIsClose) return;
    const { rid, investment_id, callback } = this.viewData;
    const handled = (): void => callback?.();
    lumo.UpManager.dismiss(this);
    if (kind === StakeKind.Ignore) handled();
    else SocialFriendsModule.GReqFriendInvest(rid, Number(investment_id), kind, handled);
  }
}
