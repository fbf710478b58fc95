import { AppConfig, type ListedServer } from '../core/platform/AppConfig.ts';
import { queryTail } from '../core/platform/query.ts';
import type { Group } from '../engine/display/Group.ts';
import { Box } from '../engine/kit/Box.ts';
import { Collection } from '../engine/kit/Collection.ts';
import type { Label } from '../engine/kit/Label.ts';
import { List } from '../engine/kit/List.ts';
import { lumo } from '../lumo.ts';
import type { CCButton } from '../ui/CCButton.ts';
import type { ComButton } from '../ui/ComButton.ts';
import { GPanel } from '../ui/GPanel.ts';
import type { YTabBar } from '../ui/YTabBar.ts';
import type { Client } from './Client.ts';

/** A server as the lists show it, with the player's company on it. */
export interface ServerRecord extends ListedServer {
  id: number;
  /** Absent where the player has no company. */
  nick?: string | null;
  level?: number;
  /** From the combined platform's list. */
  isNew?: boolean;
}

/** Where the servers of a range come from. */
export enum ServerRangeType {
  WithRole,
  Platform,
  Combined,
}

/** One row on the left: positions in the list by ascending id, counted from 1. */
export interface ServerRange {
  t: ServerRangeType;
  start: number;
  end: number;
  sel: boolean;
}

interface ListReply {
  error?: number;
  data?: ServerRecord[];
}

const FULL = 4;
const NO_LIST = 10002;
/** What the panel keeps free on both sides. */
const MARGIN = 16;

const byId = (a: ServerRecord, b: ServerRecord): number => a.id - b.id;
const newestFirst = (a: ServerRecord, b: ServerRecord): number => b.id - a.id;

/** Lets the player choose the game server, before the login: ranges on the left, their servers on the right. */
export class ServerListPanel extends GPanel {
  /** Servers in a range. */
  static readonly STEP = 50;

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

  private m_iSelectIndex = 0;
  private m_iRequestCount = 0;
  private isCom = false;
  private m_pOldList: ServerRecord[] = [];
  private m_pNewList: ServerRecord[] = [];
  private m_pRoleList: ServerRecord[] = [];
  private m_pLeftList = new Collection<ServerRange>();
  private m_pRightList = new Collection<ServerRecord>();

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

    this.m_pAreaList.rowClass = lumo.ServerLeftItem;
    this.m_pAreaList.on(List.ITEM_TAP, this.onAreaSelect, this);
    this.m_pServerList.rowClass = lumo.ServerRightItem;
    this.m_pServerList.on(List.ITEM_TAP, ({ item }) => this.onServerSelect(item as ServerRecord), this);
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
    if (!this.m_bIsClose && this.m_iRequestCount === (this.isCom ? 2 : 1)) this.comData();
  }

  private comData(): void {
    this.tell('');
    this.m_pRoleList = [...this.comRoleData(this.m_pNewList, true), ...this.comRoleData(this.m_pOldList, false)];
    this.m_pLeftList.source = [
      ...(this.m_pRoleList.length > 0 ? [{ t: ServerRangeType.WithRole, start: 0, end: 0, sel: false }] : []),
      ...this.comLeftList(this.m_pNewList, true),
      ...this.comLeftList(this.m_pOldList, false),
    ];
    this.m_pAreaList.dataSource = this.m_pLeftList;
    this.m_pAreaList.selectedIndex = this.m_iSelectIndex;
    this.onAreaSelect();
  }

  /** The servers with a company of the player's, the newest first. */
  private comRoleData(list: ServerRecord[], isNew: boolean): ServerRecord[] {
    list.sort(newestFirst);
    const own = list.filter((server) => server.nick);
    for (const server of own) server.isNew = isNew;
    return own;
  }

  private comLeftList(list: ServerRecord[], isNew: boolean): ServerRange[] {
    const t = isNew ? ServerRangeType.Combined : ServerRangeType.Platform;
    const { STEP } = ServerListPanel;
    const count = Math.ceil(list.length / STEP);
    return Array.from({ length: count }, (_, i) => {
      const range = count - 1 - i;
      return { t, start: range * STEP + 1, end: (range + 1) * STEP, sel: false };
    });
  }

  private makeRightList(list: ServerRecord[], start: number, end: number, isNew: boolean): ServerRecord[] {
    const servers = list.toSorted(byId).slice(start - 1, end);
    for (const server of servers) server.isNew = isNew;
    return servers.sort(newestFirst);
  }

  // ── Choices ────────────────────────────────────────────────────────────────────────────────────────────────────

  private onAreaSelect(): void {
    const index = this.m_pAreaList.selectedIndex;
    const range = this.m_pLeftList.getItemAt(index);
    if (!range) return;
    const before = this.m_pLeftList.getItemAt(this.m_iSelectIndex);
    if (before) {
      before.sel = false;
      this.m_pLeftList.itemUpdated(before);
    }
    range.sel = true;
    this.m_pLeftList.itemUpdated(range);
    this.m_iSelectIndex = index;
    const isNew = range.t === ServerRangeType.Combined;
    this.m_pRightList.source =
      range.t === ServerRangeType.WithRole
        ? this.m_pRoleList
        : this.makeRightList(isNew ? this.m_pNewList : this.m_pOldList, range.start, range.end, isNew);
    this.m_pServerList.dataSource = this.m_pRightList;
  }

  private onServerSelect(server: ServerRecord): void {
    if (server.status === FULL && !server.nick) {
      lumo.MessageTip.AddMessageInfo2Tag('fullServer');
      return;
    }
    lumo.SourceUtils.IsNewPlatform = server.isNew ?? false;
    AppConfig.CurServer = server;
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
