/** The departments by their types. */
export enum DepartmentType {
  Personnel = 1,
  Administration,
  Relations,
  Finance,
  Marketing,
  Purchase,
  Investment,
  Development,
}

/** Each department's column in the tables of the company's levels, at its type less one. */
export const departmentColumns = [
  'Hr',
  'Administration',
  'Pr',
  'Finance',
  'Sales',
  'Purchase',
  'Investment',
  'Research',
] as const;

export const departmentTypes: readonly DepartmentType[] = departmentColumns.map((_, index) => index + 1);

/** The position code of a department's post. */
export const departmentPost = (type: number, slot: number): number => 100000 + 1000 * type + slot;

/** The gold that a hunt for a department's post costs; a privilege card lowers it to so many thousandths. */
export const huntPrice = (hireGold: number, thousandths: number): number => Math.ceil((hireGold * thousandths) / 1000);

/** The cash that comes back for the gold of a hunt that found nobody; the rate is per mille. */
export function huntRebate(gold: number, exchange: { Value1: number; Value2: number }, rate: number): number {
  return Math.floor((Math.floor(gold / exchange.Value2) * exchange.Value1 * rate) / 1000);
}

const YIELDS = [
  'StaffScoreAdd',
  'TrainNum',
  'AdvertisingNum',
  'GetSilverNum',
  'ConsumeWillingCompatibilityDegree',
  'PurchaseNum',
  'InvestmentNum',
  'ResearchNum',
] as const;

/** The column of the departments' levels that says what this one is for. Per mille is shown as a percentage. */
export const departmentYield = (type: number) => ({
  column: YIELDS[type - 1],
  isPerMille: type === DepartmentType.Personnel || type === DepartmentType.Marketing,
});
