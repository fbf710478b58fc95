/*
 * Joins the menu bar to the other features by notifications, in both directions. On registration,
 * taps on the bar's controls are bound to the commands that open other views. The way back runs
 * through one table keyed by notification name: its keys are the interests the mediator lists, and
 * its functions pass the notification's body on to the bar or to shared data.
 */
import { notify } from '../../core/words.ts';
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Notification } from '../../engine/notify.ts';
import { lumo } from '../../lumo.ts';
import { BaseMediator } from '../../ui/panel/BaseMediator.ts';
import { MenuBtnData } from './MenuBtnData.ts';
import type { MenuPanel } from './MenuPanel.ts';

type Reaction = (bar: MenuPanel, body: Notification['body']) => void;

/** Of the loan panel. */
const CREDIT_TAB = 3;

/** Turns taps on the menu bar into what features hear, and tells the bar what they say. */
export class MenuPanelMediator extends BaseMediator<MenuPanel> {
  static readonly NAME = 'MenuPanelMediator';
  /**
   * Filled once the base constructor has returned, with names read from lumo at that moment, so
   * the command tables must be on lumo before a mediator is created.
   */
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
    // While inBcMap is true, the || stops before notify and the tap sends nothing. The balances
    // below send a different command in that state instead.
    bar.tap(bar.img_logo, () => lumo.SceneData.inBcMap || notify(lumo.RoleCommand.ROLE_INFO), { spring: true });
    bar.tap(bar.grpVip, () => lumo.SceneData.inBcMap || notify(lumo.RoleCommand.ROLE_VIP), { spring: true });
    const { cptPreIncome, cptSiliver, cptGold, cptCash, cptBindingGold } = bar;
    for (const balance of [cptPreIncome, cptSiliver, cptGold, cptCash, cptBindingGold]) {
      bar.tap(balance, () => {
        if (lumo.SceneData.inBcMap) notify(lumo.ActivityBcCommand.BC_CREATE_DERECTION);
        else notify(lumo.RoleCommand.ROLE_MONEY_INFO);
      });
    }
    this.lead([cptPreIncome.btn_Add2, cptPreIncome.imgArrow, cptPreIncome.img_Icon], () =>
      notify(lumo.CompanyCommand.ExpectedIncome),
    );
    this.lead([cptGold.btn_Add2, cptGold.img_Icon], () => notify(lumo.MallCommand.MALL_RECHARGE));
    for (const { btn_Add2, img_Icon } of [cptCash, cptSiliver]) {
      this.lead([btn_Add2, img_Icon], () => notify(lumo.BankCommand.LOAN_PANEL, { index: CREDIT_TAB }));
    }
    this.lead([cptBindingGold.btn_Add2, cptBindingGold.img_Icon], () => notify(lumo.TaskCommand.TASK_DAILY));
  }

  /** Controls on a bar that open something else than the bar does. */
  private lead(controls: DisplayObject[], open: () => void): void {
    // These controls belong to a balance that has a tap handler of its own. Without
    // stopPropagation one tap on the plus sign could also reach that handler and open a second
    // view.
    for (const control of controls) {
      this.viewComponent.tap(control, (event) => {
        event.stopPropagation();
        open();
      });
    }
  }
}

function reactions(): Record<string, Reaction> {
  const { ActivityCommand, MenuCommand: says, RoleCommand } = lumo;
  return {
    // Only an explicit false turns the animation off; a notification without a body still
    // animates.
    [says.UPDATEINFO]: (bar, animate) => bar.UpdateRoleInfo(animate !== false),
    [says.ChangeBcMap]: (bar) => {
      bar.ResetMoney();
      bar.UpdateRoleInfo(false);
    },
    [RoleCommand.ROLE_VIP_POP]: (bar) => bar.setVipPop(),
    [says.RefreshActivity]: (bar) => bar.refreshActivity(),
    [says.SetMenuToolBarVisible]: (bar, shown) => bar.setMenuToolBarVisible(shown),
    [ActivityCommand.ActivityInviteRedPoint]: (bar, shown) => bar.UpdataInviteFriendsRedPoint(shown),
    [ActivityCommand.ActivityFundPoint]: (_, isShown) => lumo.VentureFundData.showPoint(isShown),
    [ActivityCommand.RedWarsBtnEffect]: (bar) => bar.doRedBtnAni(false),
    [ActivityCommand.OnlineAward_Refresh]: refreshAward,
    [says.MenuAddBtn]: (bar, button) => bar.addMenuBtn(button),
    // The body is taken apart here, so a sender must pass an object; without one this throws.
    [says.MenuRefreshBtn]: (bar, { name, type, auto }) => bar.refreshMenuBtn(name, type, auto),
    [says.MenuRemoveBtn]: (bar, name) => bar.removeMenuBtn(name),
    [RoleCommand.ROLE_HEAD_WINDOW_REFRESH]: (bar) => bar.updateHeadWindow(),
  };
}

/**
 * The order of the checks matters. 'remove' ends the timer whether or not the award is open. With
 * the award closed, any other body, 'update' included, removes the button. With it open, only
 * 'update' does something.
 */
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
