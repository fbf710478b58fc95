/*
 * Turns a director's row into the price line shown above the hunt button. Tickets give a bare fee;
 * gold gives a fee when success is certain, and otherwise the price with the odds. Callers are
 * expected to have ruled out Closed, which would be treated like gold.
 */
import { MoneyEvent } from '../../../core/MoneyEvent.ts';
import { MoneyTypeConfig } from '../../../core/MoneyTypeConfig.ts';
import type { Row } from '../../../core/tables/Config.ts';
import { inColour, markup, rich } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import { colours } from '../../../ui/skins/look.ts';
import { priceFigure } from '../figures.ts';

/** The values of a director's `HuntingOpen`. */
export enum HuntPayment {
  Closed,
  Gold,
  Tickets,
}

const TICKET = 9086;
const FEE = 599428;
const CHANCE = 599423;
const TRIES = 599424;
/**
 * Rates count in thousandths: 250 is shown as 25, and at 1000 or more the odds are left out.
 */
const CERTAIN = 1000;

/** What the hunt for a director costs and how likely it is to find one, as mark-up. */
export function huntOffer(row: Row<'BuildingPublicDirector'>): string {
  if (row.HuntingOpen === HuntPayment.Tickets) {
    const tickets = row.HuntingTicket;
    return rich(FEE, markup`[img]Item_9086_png[/img]${priceFigure(tickets, lumo.BagData.GetNum(TICKET) >= tickets)}`);
  }
  const [gold, rate] = [row.HuntingCost, row.HuntingRate];
  // A hunt that costs nothing counts as payable without asking MoneyManager.
  const canPay = gold <= 0 || lumo.MoneyManager.CheckMoney(MoneyTypeConfig.MTC_GOLD, gold, MoneyEvent.StaffHeadHire);
  const price = markup`${markup(lumo.Utils.getRichGold2Cost(MoneyEvent.StaffHeadHire))}${priceFigure(gold, canPay)}`;
  if (rate >= CERTAIN) return rich(FEE, price);
  // Rounded up, so 250 gives 4 tries and 300 gives 4 as well. A rate of 0 would divide to
  // Infinity, so the phrase is dropped.
  const tries = rate > 0 ? rich(TRIES, inColour(Math.ceil(CERTAIN / rate), colours.gold)) : '';
  return rich('department.huntOdds', price, markup(rich(CHANCE, inColour(rate / 10, colours.gold)) + tries));
}
