import { atLogout } from '../../core/atLogout.ts';
import { SecretarySkill } from '../../core/shared/secretaryTypes.ts';
import { lumo } from '../../lumo.ts';
import type {
  GResPurchaseDifferentListen,
  GResPurchaseRestrictListen,
  PurchaseCenter,
  RestrictedClan,
} from '../../net/messages.ts';
import { powerDecreases, powersOf, type PurchasePowerConfig, restOfServerDay } from './terms.ts';
import { setting } from './wording.ts';

/** The centre of one type of shop, whose number is its `center_id`. */
export interface PurchaseRecord extends Omit<PurchaseCenter, 'totalDivident' | 'roleDivident'> {
  total_divident: number;
  role_divident: number;
  /** Those of whose restriction a push has told. */
  clans: RestrictedClan[];
}

/** The purchase centres, and what they do to the price at which shops buy their goods. */
export class PurchaseData {
  /** For how many seconds at most the client itself takes a different treatment to run. */
  static readonly DIFF_TIME = 86400;
  /** By power, less one. */
  static readonly m_powerDecreases = powerDecreases;

  static center_infos: PurchaseRecord[] = [];

  static {
    atLogout(() => (this.center_infos = []));
  }

  static GetShop(centerId: number): PurchaseRecord | null {
    return this.center_infos.find(({ center_id }) => center_id === Number(centerId)) ?? null;
  }

  /** Over all centres: 1 the player's investment, anything else his dividends. */
  static getTotalValue(kind: number): number {
    return this.center_infos.reduce((sum, centre) => sum + (kind === 1 ? centre.role_cash : centre.role_divident), 0);
  }

  /** `rate` is an investor's share, as a fraction. */
  static getPowerList(rate: number, rank: number): PurchasePowerConfig[] {
    return powersOf(rate, rank, setting);
  }

  /** In percent; so are the next two. */
  static getPowerDecrease(centerId: number, power: PurchasePowerConfig): number {
    const centre = this.GetShop(centerId);
    if (!centre?.yesterday_cash) return 0;
    const powers = this.getPowerList(centre.role_cash / centre.yesterday_cash, centre.self_rank);
    return powers.includes(power) ? setting(this.m_powerDecreases[power - 1]) / 10 : 0;
  }

  static getAllPowerDecrease(centerId: number): number {
    return this.m_powerDecreases.reduce((sum, _, index) => sum + this.getPowerDecrease(centerId, index + 1), 0);
  }

  /** What different treatment does to the player's price: below 0 it is cheaper. */
  static getPowerDiffrence(centerId: number): number {
    const centre = this.GetShop(centerId);
    if (centre?.open_dif_treat !== 1 || centre.dif_cd <= lumo.Utils.getServerTime()) return 0;
    if (this.isFirstPowerClan(centerId)) return -setting('Difference_Power_Price_Decrease') / 10;
    const isSpared = !this.isPurchaseCenterLimit() || secretaryBuys();
    return isSpared ? 0 : setting('Difference_Power_Price_Increase') / 10;
  }

  static isFirstPowerClan(centerId: number): boolean {
    return this.GetShop(centerId)?.rank === 1;
  }

  /** Seconds until the player's clan may buy here again; below 0 once that time has passed. */
  static purchaseShopLeft(centerId: number): number {
    const centre = this.GetShop(centerId);
    const own = centre?.restrict === 1 && centre.clans.find(({ clan_id }) => clan_id === lumo.ClanInfo.ClanId);
    return own ? own.time - lumo.Utils.getServerTime() : 0;
  }

  /** The company has outgrown the protection of newcomers. */
  static isPurchaseCenterLimit(): boolean {
    return lumo.RoleData.CompanyLevel >= setting('Rookie_Protect_Level');
  }

  static updatePurchaseDiff({ center_id, open_dif_treat, dif_cd }: GResPurchaseDifferentListen): void {
    const centre = this.GetShop(center_id);
    if (centre) Object.assign(centre, { open_dif_treat, dif_cd });
  }

  /** The answer names no end, so the latest possible is taken unless a push has told better, or until it does. */
  static beginTreatment(center_id: number): void {
    const now = lumo.Utils.getServerTime();
    const centre = this.GetShop(center_id);
    if (centre?.open_dif_treat === 1 && centre.dif_cd > now) return;
    const dif_cd = now + Math.min(restOfServerDay(now), this.DIFF_TIME);
    this.updatePurchaseDiff({ center_id, open_dif_treat: 1, dif_cd });
  }

  /** A clan's new restriction takes the place of its old one. */
  static updatePurchaseLimit({ center_id, clan }: GResPurchaseRestrictListen): void {
    const centre = this.GetShop(center_id);
    if (!centre || !clan) return;
    centre.clans = [...centre.clans.filter(({ clan_id }) => clan_id !== clan.clan_id), { ...clan }];
    centre.restrict = 1;
    centre.restrict_cd = lumo.Utils.getServerTime();
  }
}

function secretaryBuys(): boolean {
  const { skill_id, RoleDetail } = lumo.RoleData;
  return skill_id.includes(SecretarySkill.Purchase) && RoleDetail?.auto_purchase_switch === 1;
}
