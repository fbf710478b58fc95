/*
 * Joins two lists, of areas and of servers, to a ServerRanges that fills them and calls enter once
 * a server is chosen. A failed load leaves an offer to ask again, which runs load once more.
 */
import { AppConfig } from '../../core/platform/AppConfig.ts';
import type { List } from '../../engine/kit/List.ts';
import { lumo } from '../../lumo.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import type { Client } from '../Client.ts';
import { ServerRanges } from '../login/ServerRanges.ts';

/** In the game: the other servers. Choosing one leaves this one. */
export class ServerPanel extends BasePanel {
  declare m_pAreaList: List;
  declare m_pServerList: List;
  declare servers: ListBox;
  declare m_pSwitchBtn: ComButton;

  /**
   * This null is assigned when super() returns, so ranges created during super() would be lost.
   */
  private ranges: ServerRanges | null = null;

  constructor() {
    super();
    this.initApp('setting/ServerSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.m_pSwitchBtn.visible = false;
    this.ranges = new ServerRanges(this.m_pAreaList, this.m_pServerList, () => this.enter());
    this.load();
  }

  private load(): void {
    const { Reviewing, NO_ComposePlatform } = AppConfig;
    const hasCombined = lumo.SourceUtils.isComposePlatform() && !Reviewing && !NO_ComposePlatform;
    // The old offer is withdrawn before asking, so it does not stay up while a new answer is
    // awaited.
    this.servers.askAgain = null;
    this.ranges?.load(hasCombined, (isShown) => {
      if (!isShown) this.servers.askAgain = () => this.load();
    });
  }

  private enter(): void {
    // The reload is started first and the native side told second; the test holds this order.
    (lumo.AppMediator.app().root as Client).reloadGame();
    lumo.NativeHelper.switchServer();
  }

  override onDestroy(): void {
    super.onDestroy();
    this.ranges?.close();
    lumo.ImageManager.putUI('FOfficial_2_json');
  }
}
