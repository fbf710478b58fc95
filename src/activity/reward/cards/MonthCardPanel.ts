/*
 * Fixes the shared card panel to the month card.
 */
import { YearOrMonthCard } from './YearOrMonthCard.ts';

export class MonthCardPanel extends YearOrMonthCard {
  constructor() {
    super('Month');
  }
}
