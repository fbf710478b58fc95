import { AppConfig } from '../core/platform/AppConfig.ts';
import type { List } from '../engine/kit/List.ts';
import { lumo } from '../lumo.ts';
import { BasePanel } from '../ui/BasePanel.ts';
import type { ComButton } from '../ui/ComButton.ts';
import type { Client } from './Client.ts';
import { type ServerRecord, ServerRanges } from './ServerRanges.ts';

interface ListReply {
  error?: number;
  data?: unknown;
}

/** The combined platform has no list for this player. */
const NO_LIST = 10002;

/** In the game: the other servers. Choosing one leaves this one. */
export class ServerPanel extends BasePanel {
  declare m_pAreaList: List;
  declare m_pServerList: List;
  declare m_pSwitchBtn: ComButton;

  private main: ServerRecord[] = [];
  private combined: ServerRecord[] = [];
  /** Lists that are still on their way. */
  private awaited = 1;
  private ranges: ServerRanges | null = null;

  constructor() {
    super();
    this.initApp('setting/ServerSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.m_pSwitchBtn.visible = false;
    this.ranges = new ServerRanges(this.m_pAreaList, this.m_pServerList, () => this.enter());
    const { RoleData, SourceUtils } = lumo;
    const hasCombined = SourceUtils.isComposePlatform() && !AppConfig.Reviewing && !AppConfig.NO_ComposePlatform;
    if (hasCombined) this.awaited = 2;
    RoleData.getServerList((reply: ListReply) => {
      this.main = listOf(reply);
      this.arrived();
    }, this);
    if (!hasCombined) return;
    RoleData.getComServerList((reply: ListReply) => {
      if (Number(reply.error) !== NO_LIST) this.combined = listOf(reply);
      this.arrived();
    }, this);
  }

  private arrived(): void {
    if (--this.awaited === 0 && !this.m_bIsClose) this.ranges?.show(this.main, this.combined);
  }

  private enter(): void {
    (lumo.AppMediator.app().root as Client).reloadGame();
    lumo.NativeHelper.switchServer();
  }

  override onDestroy(): void {
    super.onDestroy();
    lumo.ImageManager.putUI('FOfficial_2_json');
  }
}

function listOf({ data }: ListReply): ServerRecord[] {
  return Array.isArray(data) ? data : [];
}
