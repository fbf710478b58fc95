import { text } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import type { CARD_TABS } from './PrivilegeCardData.ts';

const TEXT = { cards: 239, Month: 710300, Week: 710600, Year: 710200 };

/** Without a tab, the first one where a reward waits. */
export function openCards(tab: number | undefined): void {
  const titles = [TEXT.Month, TEXT.Week, TEXT.Year].map((key) => text(key));
  const waiting = () => lumo.PrivilegeCardData.CheckPrivilegeCardInfo();
  const views = ['MonthCardPanel', 'WeekCardPanel', 'YearCardPanel'] as const;
  const window = lumo.UpManager.tabView(text(TEXT.cards), titles, views, tab ?? waiting().at(0));
  for (const at of views.keys()) window?.markTab(at, () => waiting().includes(at));
}

export function openCard(card: (typeof CARD_TABS)[number]): void {
  const title = text(TEXT[card]);
  lumo.UpManager.tabOneView(title, title, 'YearOrMonthCard', card);
}
