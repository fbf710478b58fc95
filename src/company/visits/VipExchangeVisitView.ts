/*
 * Shows the visitors of the company page by page, with a meter of the customers they brought.
 * Opening resets the page number in lumo.RoleModule and asks for the first page; the refresh that
 * follows fills the list, and scrolling to its end asks for more. The page number and the list
 * live in the module, not here, so the panel must reset the number on both opening and closing.
 */
import { Config } from '../../core/tables/Config.ts';
import { notify } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import { Scroller } from '../../engine/kit/Scroller.ts';
import { lumo } from '../../lumo.ts';
import type { Visitor } from '../../net/messages.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import type { Meter } from '../../ui/pieces/Meter.tsx';
import { offerHelp } from '../helpBubble.tsx';

/** Who has visited the company, and the customers that they brought. */
export class VipExchangeVisitView extends BasePanel {
  declare traffic: Meter;
  declare visitors: ListBox<Visitor>;
  declare btnGreeting: ComButton;
  declare btnTip: Group;
  declare grpTip: Group;

  constructor(data?: unknown) {
    super(data);
    this.initApp('role/VipVisitor/VipExchangeVisitSkin');
  }

  override onCreate(): void {
    super.onCreate();
    const { RoleModule, RoleCommand } = lumo;
    const { scroller } = this.visitors;
    // Reads the page number at each call, since it moves on between requests.
    const loadPage = (): unknown => RoleModule.GReqDreamVisitList(RoleModule.company_visit_page);
    offerHelp(this);
    this.tap(this.btnGreeting, () => notify(RoleCommand.ROLE_GREETINGS));
    this.hear(RoleCommand.ROLE_VIP_VISIT_REFRESH, this.showVisitors);
    // One pixel of slack, because a scroll position can stop a fraction short of the maximum.
    this.listen(scroller, Scroller.CHANGE_END, () => scroller.scrollY >= scroller.maxScrollY - 1 && loadPage());
    this.atEnd(() => (RoleModule.company_visit_page = 0));

    // An answer that came after the last closing has turned a page.
    RoleModule.company_visit_page = 0;
    this.showTraffic();
    loadPage();
  }

  private showTraffic(): void {
    // A company level without a row in the table counts as a limit of 0.
    const limit = Config.CompanyLevel[lumo.RoleData.CompanyLevel]?.VisitCustomerLimit ?? 0;
    this.traffic.progress = [lumo.RoleModule.visit_traffic, limit];
  }

  private showVisitors(): void {
    // The flag has to fall before the board is updated, or the board would still be drawn with a
    // new visitor waiting.
    lumo.RoleModule.has_new_visitor = false;
    lumo.MapBlockManager.updateBoard();
    this.showTraffic();
    // Most traffic first, and the later visit first among equals: traffic 5 at time 20 stands
    // before traffic 5 at time 10. toSorted makes a copy, so the module's own list keeps its
    // order.
    this.visitors.items = lumo.RoleModule.company_visit_list.toSorted(
      (a, b) => b.traffic - a.traffic || b.time - a.time,
    );
  }
}
