/*
 * Fixes the shared card panel to the year card.
 */
import { YearOrMonthCard } from './YearOrMonthCard.ts';

export class YearCardPanel extends YearOrMonthCard {
  constructor() {
    super('Year');
  }
}
