/*
 * Shows a grid of buttons for further functions and fits it to the platform, the settings and the
 * company's level. openEntries() works out the list afresh at each call. initWithMenuLans() builds
 * the upper group from it, on creation and on each refresh, while markNews() only sets the red
 * spots of buttons that are already there. The buttons of the lower group are not made here, just
 * shown or hidden.
 */
import { text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import { lumo } from '../../lumo.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import { ExpandButton } from './ExpandButton.ts';
import { ExpandMediator } from './ExpandMediator.ts';

/** One further function: its button's name, its label's text key, its picture, and how many messages wait there. */
interface MenuEntry {
  /**
   * Also the key into the table of limits, and how markNews() finds the button again.
   */
  name: string;
  lan: number;
  icon: string;
  count?: number;
}

const COLUMNS = 5;
const ROW = 165;
const MARGIN = 15;

/** The page of further functions: help, settings, accounts, customer service. */
export class ExpandPanel1 extends BasePanel {
  declare topGroup: Group;
  declare bottomGroup: Group;

  constructor() {
    super();
    this.initApp('sSecretary/SecretaryMoreSkin');
  }

  override mediator(): ExpandMediator {
    return new ExpandMediator(this);
  }

  override onCreate(): void {
    super.onCreate();
    this.initWithMenuLans();
    this.hear(lumo.ToolBarCommand.SecretaryPop, this.markNews);
    this.later(() => (lumo.ApplicationMediator.app().isClickListerner = true));
  }

  override onrefresh(): void {
    this.initWithMenuLans();
  }

  initWithMenuLans(): void {
    this.topGroup.removeChildren();
    for (const { name, lan, icon } of openEntries()) {
      const button = this.topGroup.addChild(new ExpandButton());
      button.name = name;
      button.show(icon, text(lan));
      // openEntries() has already left out what this level may not see; this second limit only
      // greys. With a grey limit of 4, a company at level 3 sees the button in grey.
      button.gray = lumo.RoleData.CompanyLevel < lumo.ConfigFunctionLimit.GetBtnGrayCompanyLevel(name);
    }
    this.markNews();
    for (const button of this.bottomGroup.children) button.visible = isOpen(button);
    for (const group of [this.topGroup, this.bottomGroup]) {
      // Six buttons need two rows: 2 * 165 + 15 = 345. An empty group still keeps the 15 of the
      // margin.
      group.height = Math.ceil(group.numChildren / COLUMNS) * ROW + MARGIN;
    }
  }

  /** Somebody may write while the page is open. */
  private markNews(): void {
    for (const { name, count } of openEntries()) {
      // An entry may have opened since the buttons were made; it has no button until the next
      // rebuild.
      const button = this.topGroup.getChildByName(name) as ExpandButton | null;
      if (button) button.RedDot.visible = Boolean(count);
    }
  }
}

function openEntries(): MenuEntry[] {
  const { AppConfig, Utils, SourceUtils, NativeHelper, RedPoint, RedPointType } = lumo;
  const isOrvant = ['orvantios', 'orvantandroid'].includes(AppConfig.PLATFORM);
  // An entry whose condition fails leaves false in its place, so the others keep their order on
  // every platform.
  const entries: (MenuEntry | false)[] = [
    { name: 'FAQ', lan: 10000002, icon: 'FSecretary_Faq_png' },
    { name: 'Setting', lan: 211, icon: 'FSecretary_206_png' },
    !AppConfig.Reviewing && { name: 'Exchange', lan: 350, icon: 'FSecretary_Exange_png' },
    Utils.isCanSwitch() && { name: 'Switch', lan: 256, icon: 'FSecretary_Switch_png' },
    // Only the app can tie an account to another service.
    NativeHelper.isNative() &&
      SourceUtils.isShowBuild() && { name: 'Binding', lan: 265, icon: 'FSecretary_Binding_png' },
    isOrvant && !AppConfig.IS_PRAMM && { name: 'authentication', lan: 266, icon: 'FSecretary_Authentication_png' },
    { name: 'GMChat', lan: 742111, icon: 'FSecretary_Kefu_png', count: Number(RedPoint.isLit(RedPointType.GMChat)) },
    SourceUtils.isShowKefu() && {
      name: 'kefu',
      lan: 268,
      icon: 'FSecretary_Kefu_png',
      count: NativeHelper.Kefu_Msg_Count,
    },
  ];
  // The false ones go first, since isOpen() needs an entry with a name.
  return entries.filter((entry): entry is MenuEntry => entry !== false && isOpen(entry));
}

/**
 * Reaching the limit is enough: a button with limit 4 shows from level 4 on. Serves entries and
 * finished buttons alike, as both carry a name.
 */
const isOpen = ({ name }: { name: string }): boolean =>
  lumo.RoleData.CompanyLevel >= lumo.ConfigFunctionLimit.GetBtnVisibleCompanyLevel(name);
