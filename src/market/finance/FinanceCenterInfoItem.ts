/*
 * Draws a row of the offers list and starts a purchase from it. dataChanged copies the OfferRow
 * into the controls, and both tap handlers read the row's data at the moment of the tap. A
 * purchase passes two checks, on expiry and on the number of holdings, before the player is asked;
 * agreement then leads through the money check to InvestData, which sends the request. The view
 * uses the same explanation of the limit for its own tip.
 */
import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { MoneyEvent } from '../../core/MoneyEvent.ts';
import { MoneyTypeConfig } from '../../core/MoneyTypeConfig.ts';
import { markup, notify, rich, text } from '../../core/words.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import type { RoleHead } from '../../ui/icons/RoleHead.ts';
import { aboutPlayer } from '../../ui/menu/rowMenu.ts';
import type { Countdown } from '../../ui/pieces/Countdown.ts';
import { InvestData, type OfferRow } from './InvestData.ts';

const [SHARE, HELD, LEVEL] = [721612, 721617, 340202];
const ENDED = 721752;
const PURCHASE = { question: 721701, title: 711001, agree: 711003 };
const LIMIT = { question: 721616, title: 720153, agree: 720255 };
/** Among the departments of the company's screen. */
const INVESTMENT_DEPARTMENT = 6;

/** One company's offer of its shares. */
export class FinanceCenterInfoItem extends ListItemRenderer<OfferRow> {
  declare background: Image;
  declare roleHeadIcon: RoleHead;
  declare lbl_company_name: Label;
  declare lbl_Lv: Label;
  declare lbl_share_rate: Label;
  declare lbl_have: Label;
  declare lbl_sell_time: Countdown;
  declare lbl_price: Label;
  declare lbl_sell_price: Label;
  declare btn_buy: ComButton;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('FinanceCenter', 'FinanceCenterInfoItemSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.tap(this.btn_buy, () => offerToBuy(this.data!));
    this.tap(this.roleHeadIcon, (event) => {
      // Stops the tap at the head, so that nothing further up the display tree takes it as a tap
      // of its own.
      event.stopPropagation();
      const { company_rid, company_level } = this.data!;
      this.roleHeadIcon.showMenu(aboutPlayer(company_rid, company_level), false);
    });
  }

  protected override dataChanged(): void {
    const offer = this.data;
    if (!offer) return;
    const { NumberUtil, Utils } = lumo;
    this.background.source = isOwn(offer) ? 'FCommonEx1_ListItemBg2_png' : 'FCommonEx1_ListItemBg_png';
    this.roleHeadIcon.role = { head: offer.head, rid: offer.company_rid, head_url: offer.head_url };
    this.lbl_company_name.text = offer.company_name;
    this.lbl_Lv.text = text(LEVEL, offer.company_level);
    this.lbl_share_rate.text = text(SHARE, NumberUtil.ConvertNumberPrecent(offer.sell_share));
    // InvestData puts 0 here when it finds no record for the company, so the line is hidden for a
    // company in which the player holds nothing.
    this.lbl_have.visible = offer.have_invest !== 0;
    this.lbl_have.text = text(HELD, Utils.toFixed(offer.have_invest));
    this.lbl_sell_price.text = Utils.ConvertNumberCommon(offer.sell_price);
    this.lbl_sell_time.format = Utils.FormatTime2;
    this.lbl_sell_time.until = offer.end_time;
  }
}

const isOwn = ({ company_rid }: OfferRow): boolean => company_rid === lumo.RoleData.RoleID;

function offerToBuy(offer: OfferRow): void {
  const { Utils, UpManager } = lumo;
  const { sell_id, sell_price, company_rid } = offer;
  // Asked again at the tap, because the row may have outlived its offer: the view drops ended ones
  // once a second. An id that has left SellList counts as expired too.
  if (InvestData.IsSellExpire(sell_id)) {
    lumo.MessageTip.AddMessageError2Tag(ENDED);
    return UpManager.refreshCurrentPanel();
  }
  // A further share of a company already held, or of the player's own, adds no holding and skips
  // the limit. With a limit of 3 and three counted holdings, a fourth company gets the
  // explanation, while one of the three goes on to the question. A limit of 0 turns down every new
  // holding.
  const isNewHolding = !isOwn(offer) && !InvestData.getInvest(company_rid);
  if (isNewHolding && InvestData.MyInvestList.length >= InvestData.getInvestLimit()) return explainLimit();

  const question = rich(
    PURCHASE.question,
    markup(Utils.getRichGold()),
    Utils.ConvertNumberCommon(sell_price),
    offer.company_name ?? '',
    lumo.NumberUtil.ConvertNumberPrecent(offer.sell_share),
  );
  const buy = () => InvestData.buyCompanyStock(sell_id);
  // Agreeing does not send the request directly: buy is handed to MoneyCheck together with the
  // price and the same question.
  const pay = () =>
    lumo.MoneyManager.MoneyCheck(MoneyTypeConfig.MTC_GOLD, sell_price, MoneyEvent.InvestBuyShare, buy, question);
  UpManager.offer(question, text(PURCHASE.agree), pay, text(PURCHASE.title));
}

/** Says what limits the number of holdings, and offers the way there. */
export function explainLimit(): void {
  const go = () => notify(lumo.CompanyCommand.COMPANY, { select: INVESTMENT_DEPARTMENT });
  lumo.UpManager.offer(text(LIMIT.question), text(LIMIT.agree), go, text(LIMIT.title));
}
