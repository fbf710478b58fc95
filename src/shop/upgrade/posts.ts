// What the screens of a shop's supervisors have in common. A post goes by its job number, from 2 on.
import { MoneyEvent } from '../../core/MoneyEvent.ts';
import { MoneyTypeConfig } from '../../core/MoneyTypeConfig.ts';
import { Config, type Row } from '../../core/tables/Config.ts';
import { inColour, markup, rich, text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { BasePanel } from '../../ui/panel/BasePanel.ts';
import { colours } from '../../ui/skins/look.ts';
import { jobs } from '../model/formulas.ts';
import type { ShopRecord } from '../model/records.ts';

const TEXT = { names: 500400, huntPrice: 508862, freeHunt: 593156, missing: 508813 };

export const openShop = (): ShopRecord | undefined => lumo.ShopData.GetShopData(lumo.ShopData.building_id);

export const postName = (job: number): string => text(TEXT.names + job - 1);

export const positionOf = (job: number): number => lumo.StaffPost.KEEPER - jobs.keeper + job;

export const demandsOf = (job: number): Row<'BuildingShopLevel'> => Config.BuildingShopLevel[Math.max(1, job - 1)];

/** The first vacancy that costs sales, or 0: the highest post is for the next level. */
export function neglectedJob(shop: ShopRecord): number {
  const vacant = lumo.ShopData.findFirstNullChargePositionId(shop);
  return vacant < lumo.ShopData.getLastChargeId(shop) ? vacant : 0;
}

/** What a vacancy costs follows from the shop's status, which nobody has asked for on the way here from the map. */
export function followStatus(view: BasePanel): void {
  view.hear(lumo.ShopCommand.SITUATION_VIEW_REFRESH, () => view.onrefresh());
  if (openShop()?.consume_willing === undefined && !lumo.SceneData.inBcMap) lumo.ShopData.BuildingInfoReq();
}

/** As mark-up; empty while no supervisor is missing. */
export function lossLine({ building_id, level }: ShopRecord, colour: number): string {
  const { ShopData, Utils } = lumo;
  const missing = level - 1 - ShopData.getChargeCount(building_id);
  if (missing <= 0) return '';
  const lost = Utils.ConvertNumberCommon(ShopData.getChargeSubExpectedIncome(building_id));
  return rich(TEXT.missing, inColour(missing, colour), inColour(lost, colour));
}

/** As mark-up. */
export function huntLine(job: number): string {
  const gold = demandsOf(job).HuntingCost;
  if (!gold) return rich(TEXT.freeHunt);
  const [canPay] = lumo.MoneyManager.MoneyCheckPure(MoneyTypeConfig.MTC_GOLD, gold, MoneyEvent.StaffHeadHire);
  const mark = markup(lumo.Utils.getRichGold2Cost(MoneyEvent.StaffHeadHire));
  return rich(TEXT.huntPrice, mark, inColour(gold, canPay ? colours.met : colours.unmet));
}

export function hunt(job: number): void {
  lumo.DepartmentData.GReqShopSupervisorHunting(positionOf(job), lumo.ShopData.building_id, demandsOf(job).HuntingCost);
}
