import type { Group } from '../../engine/display/Group.ts';
import { Box } from '../../engine/kit/Box.ts';
import { Collection } from '../../engine/kit/Collection.ts';
import type { Label } from '../../engine/kit/Label.ts';
import type { List } from '../../engine/kit/List.ts';
import { lumo } from '../../lumo.ts';
import type { CCButton } from '../../ui/controls/CCButton.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { GPanel } from '../../ui/panel/GPanel.ts';
import type { YTabBar } from '../../ui/controls/YTabBar.ts';
import type { Client } from '../Client.ts';
import { ServerRanges } from './ServerRanges.ts';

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

  private ranges: ServerRanges | null = null;

  constructor() {
    super();
    this.initApp('setting/ServerListSkin');
  }

  override onCreate(): void {
    const { EventManager, Language, LoadControl } = lumo;
    this.m_pHeight = this.height;
    const shade = this.addChildAt(new Box(0), 0);
    shade.alpha = 0.5;
    shade.touchEnabled = true;
    shade.left = shade.right = shade.top = shade.bottom = 0;
    this.resize();
    this.stage?.on(GPanel.RESIZE, this.resize, this);

    this.m_pTitleLbl0.text = Language.getLanguage('server');
    this.setData([Language.getLanguage('list')]);
    const button = this.m_pSwitchBtn;
    button.text = Language.getLanguage(LoadControl.IS_LOADING ? 'sureBtn' : 'switchBtn');
    button.changeCurrentState(LoadControl.IS_LOADING ? 'SBlue' : 'Blue');
    button.visible = LoadControl.IS_LOADING;
    EventManager.addTouchTapListener(button, this, this.SwitchBtnClick);
    EventManager.addTouchScaleListener(this.m_pCloseBtn0, this, this.history);
    EventManager.addTouchScaleListener(this.m_pBackBtn, this, this.history);
    EventManager.addTouchTapListener(this.m_pStateLbl, this, this.request);

    this.ranges = new ServerRanges(this.m_pAreaList, this.m_pServerList, () => this.onServerSelect());
    this.request();
  }

  setData(titles: string[]): void {
    this.tabBar.dataSource = new Collection(titles.map((title) => ({ title, enabled: true })));
  }

  // ── The lists ──────────────────────────────────────────────────────────────────────────────────────────────────

  /** A tap on the sentence that tells of a failure asks again. */
  private request(): void {
    this.tell('reqServer');
    const hasCombined = lumo.SourceUtils.isComposePlatform();
    this.ranges?.load(hasCombined, (isShown) => this.tell(isShown ? '' : 'listFail'));
  }

  private tell(key: string): void {
    this.m_pStateLbl.text = lumo.Language.getLanguage(key);
    this.m_pStateLbl.visible = key !== '';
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
    this.ranges?.close();
    this.stage?.off(GPanel.RESIZE, this.resize, this);
    lumo.EventManager.removeEventListeners(this);
    this.removeFromParent();
  }
}
