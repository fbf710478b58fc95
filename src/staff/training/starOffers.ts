/*
 * Works out what a try for the next star costs and how likely it is, for one member or many, and
 * writes both at a button.
 */
import { MoneyEvent } from '../../core/MoneyEvent.ts';
import { Config } from '../../core/tables/Config.ts';
import type { Label } from '../../engine/kit/Label.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { starOfferOf } from '../model/prices.ts';
import type { StaffModel } from '../model/StaffModel.ts';
import { type Bill, describeChances, saleOf, sumOf } from './paying.ts';

/**
 * The top is reached where the table has no row for one star more.
 */
export const hasAllStars = ({ stars }: StaffModel): boolean => !Config.StaffStar[stars + 1];

const offerOf = ({ stars }: StaffModel, money: number) => starOfferOf(Config.StaffStar[stars], money);

/** For one try each. */
export function starBillOf(staff: readonly StaffModel[], money: number): Bill {
  // The discount is applied to each price before summing, so any rounding happens per head.
  const prices = staff.map((one) => saleOf('StaffStarDiscount', money, offerOf(one, money).amount));
  return { money, amount: sumOf(prices), reason: MoneyEvent.StaffUpStar };
}

export function showStarOffer(button: ComButton, label: Label, staff: readonly StaffModel[], money: number): void {
  // With nobody ticked there is no price, and the chance becomes empty too.
  button.price = staff.length ? starBillOf(staff, money) : null;
  label.text = describeChances(staff.map((one) => offerOf(one, money).chance));
}
