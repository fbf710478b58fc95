/*
 * Decides who may hand out the clan's goods to a company, and offers the paid surveys of its shops
 * or its staff. Both surveys go through one dialog that names the price; on consent the gold is
 * checked, and the request itself is passed along as the purchase to carry out.
 */
import { MoneyEvent } from '../../core/MoneyEvent.ts';
import { MoneyTypeConfig } from '../../core/MoneyTypeConfig.ts';
import { Config } from '../../core/tables/Config.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { RoleCard } from '../../net/messages.ts';

const TEXT = { staffTitle: 119721, staffQuestion: 119722, shopTitle: 119731, shopQuestion: 119732, survey: 119733 };
/** The officers' right to hand out the warehouse's goods. */
const ALLOT_POWER = 5;

export const shopSurveyGold = (): number => Number(Config.System.Shop_Survey_Need_Gold?.Value);

/**
 * Holds only for a company in the player's own clan. The president may allot at once, a vice
 * president or director only while power 5 is open to that rank, and any other position gets
 * false.
 */
export function mayAllotTo({ clan_id }: RoleCard): boolean {
  const { ClanInfo: clan, ClanPosition } = lumo;
  if (!clan_id || clan_id !== clan.ClanId) return false;
  if (clan.Position === ClanPosition.VicePresident) return clan.isRoutineOpen(ALLOT_POWER);
  if (clan.Position === ClanPosition.Director) return clan.isDirectorOpen(ALLOT_POWER);
  return clan.Position === ClanPosition.President;
}

export function offerShopSurvey(rid: number): void {
  offer(TEXT.shopTitle, TEXT.shopQuestion, shopSurveyGold(), null, () => lumo.ShopSurvey.GeqShopSurvey(rid));
}

export function offerStaffSurvey(card: RoleCard): void {
  const { HeadhuntingModule } = lumo;
  offer(TEXT.staffTitle, TEXT.staffQuestion, HeadhuntingModule.surveyPrice.amount, MoneyEvent.StaffCompanySurvey, () =>
    HeadhuntingModule.HeadhuntingCompanySurveyReq(card, false),
  );
}

/** The dialog names the price, so the gold check does not ask again. */
function offer(title: number, question: number, gold: number, reason: MoneyEvent | null, buy: () => unknown): void {
  const { Utils, MoneyManager } = lumo;
  lumo.UpManager.offer(
    `${text(question)}\n${Utils.getRichGold()}${Utils.ConvertNumberCommon(gold)}`,
    text(TEXT.survey),
    () => MoneyManager.MoneyCheck(MoneyTypeConfig.MTC_GOLD, gold, reason, buy, '', true),
    text(title),
    'Yellow',
  );
}
