import type { Group } from '../../engine/display/Group.ts';
import { lumo } from '../../lumo.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';

/** The panel has to stand still before the shell can lay a page over it. */
const DELAY = 200;

/** The help page, or the customer service's, which the app shell shows over this panel. */
export class RaidersPanel extends BasePanel<boolean | undefined> {
  declare web_group: Group;

  constructor(private readonly isCustomerService = false) {
    super(isCustomerService);
    this.initApp('activity/RaidersPanel');
  }

  override onCreate(): void {
    super.onCreate();
    this.visible = false;
    const address = this.address();
    this.after(DELAY, () => {
      const { x, y } = this.web_group.localToGlobal();
      lumo.NativeHelper.openSiteHelp(address, x, y, this.web_group.width, this.web_group.height);
      this.visible = true;
    });
  }

  private address(): string {
    const { GAME_HELP_CONFIG, CUSTOMER_SERVICE_SITE, Server } = lumo.AppConfig;
    const { RoleID, Nick, Head } = lumo.RoleData;
    const page = this.isCustomerService ? `${CUSTOMER_SERVICE_SITE}/lumo/index` : GAME_HELP_CONFIG;
    // A nick may hold what would end its parameter, or half of a character that was cut.
    const nick = encodeURIComponent(Nick.replace(/\p{Cs}/gu, '\ufffd'));
    return `${encodeURI(page)}?server_id=${Server.id}&rid=${Number(RoleID)}&nick=${nick}&head_id=${Head}`;
  }

  override onDestroy(): void {
    lumo.NativeHelper.closeSiteHelp();
    super.onDestroy();
  }
}
