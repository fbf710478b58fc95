/*
 * Fixes the shared card panel to the week card.
 */
import { YearOrMonthCard } from './YearOrMonthCard.ts';

export class WeekCardPanel extends YearOrMonthCard {
  constructor() {
    super('Week');
  }
}
