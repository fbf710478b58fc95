/*
 * Opens the charity centre and the lottery as tabbed panels, each behind a company level check,
 * and holds the names by which the data tells views to refresh. A handler asks isOpen first, then
 * hands titles, view names and a starting tab to UpManager.
 */
import { FeatureCommand } from '../../core/FeatureCommand.ts';
import { note, text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';

const TEXT = { tooEarly: 300099, centre: 340500, give: 340501, ranking: 340201 };

/**
 * On a refusal it also tells the player which level is needed, so callers simply return.
 */
function isOpen(button: string): boolean {
  const level = lumo.ConfigFunctionLimit.GetBtnVisibleCompanyLevel(button);
  if (lumo.RoleData.CompanyLevel >= level) return true;
  lumo.MessageTip.AddMessageInfo(text(TEXT.tooEarly, level));
  return false;
}

function openCentre(tab: number): void {
  if (!isOpen('Charity')) return;
  const titles = [text(TEXT.give), text(TEXT.ranking)];
  lumo.UpManager.tabView(text(TEXT.centre), titles, ['CharityReward', 'CharityRankList'], tab);
}

export class CharityCommand extends FeatureCommand {
  static readonly CHARITY_MAIN = this.answers('charity_main', () => openCentre(0));
  /**
   * A body with index 1 opens the ranking; without an index the giving tab opens.
   */
  static readonly CHARITY_TOP = this.answers('charity_top', (body: { index?: number } | undefined) =>
    openCentre(body?.index ?? 0),
  );

  static readonly CHARITY_TICKET = this.answers('charity_ticket', () => {
    if (!isOpen('Ticket')) return;
    const titles = [text('lottery.buy'), text('lottery.results')];
    const hasWon = lumo.RedPoint.isLit(lumo.RedPointType.Lottery);
    // A lit lottery point becomes 1 and opens the results; otherwise 0 opens buying.
    lumo.UpManager.tabView(text('lottery.title'), titles, ['TicketBetView', 'TicketRewardView'], Number(hasWon));
  });

  static readonly CHARITY_TOP_REFRESH = this.answers('charity_top_refresh');
  static readonly CHARITY_TICKET_REFRESH = this.answers('charity_ticket_refresh');
  static readonly CHARITY_Ranl_REFRESH = note('charity_ranl_refresh');
}
