import { AppConfig } from '../core/platform/AppConfig.ts';
import { queryTail } from '../core/platform/query.ts';
import type { Group } from '../engine/display/Group.ts';
import { Box } from '../engine/kit/Box.ts';
import { Collection } from '../engine/kit/Collection.ts';
import type { Label } from '../engine/kit/Label.ts';
import type { List } from '../engine/kit/List.ts';
import { lumo } from '../lumo.ts';
import type { CCButton } from '../ui/CCButton.ts';
import type { ComButton } from '../ui/ComButton.ts';
import { GPanel } from '../ui/GPanel.ts';
import type { YTabBar } from '../ui/YTabBar.ts';
import type { Client } from './Client.ts';
import { type ServerRecord, ServerRanges } from './ServerRanges.ts';

interface ListReply {
  error?: number;
  data?: ServerRecord[];
}

const NO_LIST = 10002;
/** What the panel keeps free on both sides. */
const MARGIN = 16;

/** Lets the player choose the game server, before the login: ranges on the left, their servers on the right. */
export class ServerListPanel extends GPanel {
  declare m_pGroup: Group;
  declare m_pTitleLbl0: Label;
  declare tabBar: YTabBar;
  declare m_pSwitchBtn: ComButton;
  declare m_pCloseBtn0: CCButton;
  declare m_pBackBtn: CCButton;
  declare m_pAreaList: List;
  declare m_pServerList: List;
  /** Says what is waited for, or that nothing came. */
  declare m_pStateLbl: Label;

  private m_iRequestCount = 0;
  private isCom = false;
  private m_pOldList: ServerRecord[] = [];
  private m_pNewList: ServerRecord[] = [];
  private ranges: ServerRanges | null = null;

  constructor() {
    super();
    this.initApp('setting/ServerListSkin');
  }

  override onCreate(): void {
    const { EventManager, Language, LoadControl, SourceUtils } = lumo;
    this.m_pHeight = this.height;
    const shade = this.addChildAt(new Box(0), 0);
    shade.alpha = 0.5;
    shade.touchEnabled = true;
    shade.left = shade.right = shade.top = shade.bottom = 0;
    this.resize();
    this.stage?.on(GPanel.RESIZE, this.resize, this);

    this.m_pTitleLbl0.text = '服务器';
    this.setData(['列表']);
    const button = this.m_pSwitchBtn;
    button.text = Language.getLanguage(LoadControl.IS_LOADING ? 'sureBtn' : 'switchBtn');
    button.changeCurrentState(LoadControl.IS_LOADING ? 'SBlue' : 'Blue');
    button.visible = LoadControl.IS_LOADING;
    EventManager.addTouchTapListener(button, this, this.SwitchBtnClick);
    EventManager.addTouchScaleListener(this.m_pCloseBtn0, this, this.history);
    EventManager.addTouchScaleListener(this.m_pBackBtn, this, this.history);
    EventManager.addTouchTapListener(this.m_pStateLbl, this, this.request);

    this.ranges = new ServerRanges(this.m_pAreaList, this.m_pServerList, () => this.onServerSelect());
    this.isCom = SourceUtils.isComposePlatform();
    this.request();
  }

  setData(titles: string[]): void {
    this.tabBar.dataSource = new Collection(titles.map((title) => ({ title, enabled: true })));
  }

  // ── The lists ──────────────────────────────────────────────────────────────────────────────────────────────────

  private request(): void {
    this.m_iRequestCount = 0;
    this.tell('reqServer');
    const { PLATFORM, VERSION, IS_TEST, channel, SERVER_CONFIG } = AppConfig;
    const values = queryTail([
      ['ver', VERSION.slice(0, 8)],
      ['open_id', lumo.LocalData.getOpenId()],
      ['platform', PLATFORM],
      ['is_test', IS_TEST],
      ['channel', channel || 0],
    ]);
    const ask = (address: string, answered: (reply: ListReply) => void): void =>
      lumo.HttpClient.getByUrl(address, answered, this, `action=server.lists${values}`, 'JSON', this.onFailed);
    ask(SERVER_CONFIG, this.onResData);
    if (this.isCom) ask(lumo.SourceUtils.getComposeServerConfig(), this.onComResData);
  }

  private tell(key: string): void {
    this.m_pStateLbl.text = lumo.Language.getLanguage(key);
    this.m_pStateLbl.visible = key !== '';
  }

  /** A tap on the sentence asks again. */
  private onFailed(): void {
    if (!this.m_bIsClose) this.tell('listFail');
  }

  private onResData({ data }: ListReply): void {
    if (!Array.isArray(data)) {
      this.onFailed();
      return;
    }
    this.m_pOldList = data;
    this.isCompleteReq();
  }

  private onComResData({ error, data }: ListReply): void {
    if (Number(error) !== NO_LIST) this.m_pNewList = data ?? [];
    this.isCompleteReq();
  }

  private isCompleteReq(): void {
    this.m_iRequestCount++;
    if (this.m_bIsClose || this.m_iRequestCount !== (this.isCom ? 2 : 1)) return;
    this.tell('');
    this.ranges?.show(this.m_pOldList, this.m_pNewList);
  }

  // ── Choices ────────────────────────────────────────────────────────────────────────────────────────────────────

  private onServerSelect(): void {
    this.history();
    (lumo.AppMediator.app().root as Client).showServer();
    lumo.NativeHelper.switchServer();
  }

  private SwitchBtnClick(): void {
    this.history();
  }

  private history(): void {
    this.onDestroy();
  }

  override resize(): void {
    const { stage } = this;
    if (!stage) return;
    this.width = stage.width;
    this.height = stage.height;
    const widest = (stage.width - 2 * MARGIN) / this.m_pGroup.width;
    this.m_pGroup.scaleX = this.m_pGroup.scaleY = Math.min(widest, this.FullScreenScale);
  }

  override onDestroy(): void {
    this.m_bIsClose = true;
    this.stage?.off(GPanel.RESIZE, this.resize, this);
    lumo.EventManager.removeEventListeners(this);
    this.removeFromParent();
  }
}
