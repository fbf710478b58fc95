/*
 * Turns the holders in the role data into rows and draws each row for one of three lists.
 * holderRows adds the kind of list, the position and, where a panel gives them, the dividend
 * considered or the state of the call for capital. dataChanged then redraws the whole row, with
 * the amount depending on the kind and the stage on that state. A tap on the head opens a menu
 * that suits the type of holder.
 */
import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { figure, text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import { TouchEvent } from '../../engine/events.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { Shareholder } from '../../net/messages.ts';
import type { RoleHead } from '../../ui/icons/RoleHead.ts';
import { aboutPlayer } from '../../ui/menu/rowMenu.ts';
import { UIMenuType } from '../../ui/menu/UIMenuType.ts';
import type { Meter } from '../../ui/pieces/Meter.tsx';
import type { Rich } from '../../ui/pieces/Rich.ts';
import { CapitalFlag, dividendOf, HolderMemberType } from './holders.ts';
import { percentText } from './slices.ts';
import { dividendTax, hasSystemInvestorId, holderName, isOwnHolding, showHolder } from './terms.ts';

/** The list in which a holder's row stands. */
export enum HoldItemType {
  HIT_MAIN = 1,
  HIT_DIVIDEND,
  HIT_CAPITAL,
}

export interface HolderRow extends Shareholder {
  item_index: number;
  item_type: HoldItemType;
  /** The whole dividend that is being considered. */
  dividend_value?: number;
  /** The player has injected capital, and the others may follow. */
  capitaled_end?: boolean;
}

const TEXT = { level: 730000, worth: 400308, dividend: 400404 };
/**
 * Keyed by add_money_flag. A flag without an entry gives undefined, and showStage then hides the
 * mark.
 */
const STAGES: Record<number, { text: number; colour: number; sign: string } | undefined> = {
  [CapitalFlag.Undecided]: { text: 402262, colour: 0x286892, sign: 'FCommon_BlueSign_png' },
  [CapitalFlag.Joined]: { text: 402263, colour: 0x1cb834, sign: 'FCommonEx1_GreenSign_png' },
  [CapitalFlag.Declined]: { text: 402264, colour: 0xe41166, sign: 'FCommon_RedSign_png' },
};

/**
 * Each row is a shallow copy, so its added fields do not end up in the role data. What is in more
 * comes last and wins over a field of the same name.
 */
export const holderRows = (item_type: HoldItemType, more: Partial<HolderRow> = {}): HolderRow[] =>
  lumo.RoleData.Shareholder.map((holder, item_index) => ({ ...holder, item_index, item_type, ...more }));

export class CompanyHolderListItem extends ListItemRenderer<HolderRow> {
  declare bgImg: Image;
  declare RoleHead: RoleHead;
  declare CompanyName: Label;
  declare CompanyLevel: Label;
  declare HasStock: Label;
  declare lblShare: Label;
  declare m_pProgressBar: Meter;
  declare StockWorth: Label;
  declare StockWorthNumber: Rich;
  declare grpStage: Group;
  declare CompanyStage: Label;
  declare CompanyStageBg: Image;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('company', 'CompanyHoldersItemSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    // Attached once for the life of the item; showMenu looks up the holder at the time of the tap,
    // so new data needs no new listener.
    this.listen(this.RoleHead, TouchEvent.TAP, this.showMenu);
  }

  protected override dataChanged(): void {
    const holder = this.data;
    if (!holder) return;
    const isOwn = isOwnHolding(holder);
    // Own and foreign rows both set their picture and colour, so nothing is left over from an
    // earlier holder when the item gets other data.
    this.bgImg.source = isOwn ? 'FCommonEx1_RoleListBg2_png' : 'FCommonEx1_RoleListBg_png';
    this.CompanyName.text = holderName(holder);
    this.CompanyLevel.text = text(TEXT.level, holder.level);
    this.lblShare.text = percentText(holder.share);
    this.m_pProgressBar.colour = isOwn ? 'yellow' : 'red';
    this.m_pProgressBar.progress = [holder.share, 100];
    showHolder(this.RoleHead, holder);
    this.showAmount(holder);
    this.showStage(holder);
  }

  private showAmount(holder: HolderRow): void {
    const { item_type, share, dividend_value = 0 } = holder;
    const { Utils, CompanyModule } = lumo;
    const isDividend = item_type === HoldItemType.HIT_DIVIDEND;
    this.StockWorth.text = text(isDividend ? TEXT.dividend : TEXT.worth);
    if (!isDividend) {
      // The share is in percent: a company worth 2,000,000 makes a holding of 52.5 worth
      // 1,050,000.
      this.StockWorthNumber.text = figure(Math.round((CompanyModule.market_wealth * share) / 100));
    } else if (isOwnHolding(holder)) {
      this.StockWorthNumber.text = Utils.getRichPersonCach() + figure(dividendOf(dividend_value, share, dividendTax()));
    } else {
      // Only the player's own row is reduced by the tax and marked as personal cash. Others show
      // the part before tax: 25 percent of 20,000 is 5,000.
      this.StockWorthNumber.text = Utils.getRichCash() + figure(dividendOf(dividend_value, share));
    }
  }

  private showStage({ capitaled_end, add_money_flag }: HolderRow): void {
    // The test is on the entry found and not on the flag, since Undecided is 0 and still has a
    // mark of its own once capitaled_end is set.
    const stage = capitaled_end ? STAGES[add_money_flag] : undefined;
    this.grpStage.visible = Boolean(stage);
    if (!stage) return;
    this.CompanyStage.text = text(stage.text);
    this.CompanyStage.textColor = stage.colour;
    this.CompanyStageBg.source = stage.sign;
  }

  private showMenu(event: TouchEvent): void {
    const holder = this.data;
    // These rows return before the event is stopped, so a tap on their heads travels on to
    // whatever holds the list.
    if (!holder || isOwnHolding(holder) || hasSystemInvestorId(holder)) return;
    event.stopPropagation();
    const { member_type, member_id, level } = holder;
    if (member_type === HolderMemberType.COMPANY) this.RoleHead.showMenu(aboutPlayer(member_id, level));
    else if (member_type === HolderMemberType.CLAN) this.RoleHead.showMenu([[UIMenuType.LookClanInfo, [member_id]]]);
  }
}
