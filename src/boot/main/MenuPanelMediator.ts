import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Notification } from '../../engine/notify.ts';
import { lumo } from '../../lumo.ts';
import { BaseMediator } from '../../ui/panel/BaseMediator.ts';
import { MenuBtnData } from './MenuBtnData.ts';
import type { MenuPanel } from './MenuPanel.ts';

type Reaction = (bar: MenuPanel, body: Notification['body']) => void;

/** The body of the loan panel's tab for credits. */
const CREDIT = { index: 3 };

/** Turns taps on the menu bar into what features hear, and tells the bar what they say. */
export class MenuPanelMediator extends BaseMediator<MenuPanel> {
  static readonly NAME = 'MenuPanelMediator';
  private readonly reactions = reactions();

  constructor(bar: MenuPanel) {
    super(bar, MenuPanelMediator.NAME);
  }

  override listNotificationInterests(): string[] {
    return Object.keys(this.reactions);
  }

  protected override react({ name, body }: Notification): void {
    this.reactions[name]?.(this.viewComponent, body);
  }

  override onRegister(): void {
    const bar = this.viewComponent;
    if (!lumo.SourceUtils.isSuper()) bar.img_logo.mask = bar.img_LogoMask;
    bar.tap(bar.img_logo, () => openOutsideContest('role_info'), { spring: true });
    bar.tap(bar.grpVip, () => openOutsideContest('role_vip'), { spring: true });
    const { cptPreIncome, cptSiliver, cptGold, cptCash, cptBindingGold } = bar;
    for (const balance of [cptPreIncome, cptSiliver, cptGold, cptCash, cptBindingGold]) {
      bar.tap(balance, () => open(lumo.SceneData.inBcMap ? 'BC_CREATE_DERECTION' : 'role_money_info'));
    }
    this.leadTo('ExpectedIncome', [cptPreIncome.btn_Add2, cptPreIncome.imgArrow, cptPreIncome.img_Icon]);
    this.leadTo('mall_recharge', [cptGold.btn_Add2, cptGold.img_Icon]);
    for (const balance of [cptCash, cptSiliver]) {
      this.leadTo('loan_panel', [balance.btn_Add2, balance.img_Icon], CREDIT);
    }
    this.leadTo('task_daily', [cptBindingGold.btn_Add2, cptBindingGold.img_Icon]);
  }

  /** Controls on a bar that open something else than the bar does. */
  private leadTo(view: string, controls: DisplayObject[], body?: object): void {
    for (const control of controls) {
      this.viewComponent.tap(control, (event) => {
        event.stopPropagation();
        open(view, body);
      });
    }
  }
}

function open(view: string, body?: unknown): void {
  lumo.ApplicationFacade.sendNotification(view, body);
}

function openOutsideContest(view: string): void {
  if (!lumo.SceneData.inBcMap) open(view);
}

function reactions(): Record<string, Reaction> {
  const { MenuCommand: says } = lumo;
  const roleCommand = lumo.RoleCommand;
  return {
    [says.UPDATEINFO]: (bar, animate) => bar.UpdateRoleInfo(animate !== false),
    [says.ChangeBcMap]: (bar) => {
      bar.ResetMoney();
      bar.UpdateRoleInfo(false);
    },
    [roleCommand.ROLE_VIP_POP]: (bar) => bar.setVipPop(),
    [says.RefreshActivity]: (bar) => bar.refreshActivity(),
    [says.SetMenuToolBarVisible]: (bar, shown) => bar.setMenuToolBarVisible(shown),
    ActivityInviteRedPoint: (bar, shown) => bar.UpdataInviteFriendsRedPoint(shown),
    RedWarsBtnEffect: (bar) => bar.doRedBtnAni(false),
    OnlineAward_Refresh: refreshAward,
    [says.MenuAddBtn]: (bar, button) => bar.addMenuBtn(button),
    [says.MenuRefreshBtn]: (bar, { name, type, auto }) => bar.refreshMenuBtn(name, type, auto),
    [says.MenuRemoveBtn]: (bar, name) => bar.removeMenuBtn(name),
    [roleCommand.ROLE_HEAD_WINDOW_REFRESH]: (bar) => bar.updateHeadWindow(),
  };
}

function refreshAward(bar: MenuPanel, body: unknown): void {
  if (body === 'remove') {
    bar.removeNewTimer();
  } else if (!lumo.OnlineAwardData.isOpen()) {
    MenuBtnData.RemoveBtn('OLAwardBtn');
  } else if (body === 'update') {
    bar.updateOLBtn();
    MenuBtnData.RefreshBtn('OLAwardBtn');
  }
}
