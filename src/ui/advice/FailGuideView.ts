import type { Group } from '../../engine/display/Group.ts';
import type { TouchEvent } from '../../engine/events.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { BasePanel } from '../panel/BasePanel.ts';
import type { ComButton } from '../controls/ComButton.ts';
import { type FailGuideRow, FailGuideType, FailGuideUtil } from './FailGuideUtil.ts';

/** Says what is short, with a row for each way to get more. */
export class FailGuideView extends BasePanel {
  declare labelTip: Label;
  declare BtnSingle: ComButton;
  declare ItemsGroup: Group;

  /** Passed through to the feature that helps. */
  params: unknown = null;

  constructor(
    readonly handle_guide_type: FailGuideType,
    private readonly count = 1,
    skin = 'UIFailGuideMutiSkin',
  ) {
    super();
    this.initApp(`common/${count === 1 ? 'UIFailGuideSingleSkin' : skin}`);
  }

  protected get row(): FailGuideRow {
    return FailGuideUtil.FailGuideTypeConfig[this.handle_guide_type]!;
  }

  override onCreate(): void {
    super.onCreate();
    lumo.Utils.setRichLabel(this.labelTip, lumo.Language.getLanguage(this.row.LanguageID));
    if (this.count === 1) {
      this.BtnSingle.setText(this.lan?.[711002] ?? '');
      this.tap(this.BtnSingle, this.OnSingleGoBtnClick);
    } else {
      this.showWays();
    }
  }

  /** The skin holds three rows; each has its button second and its title third. */
  protected showWays(): void {
    const { WayList } = this.row;
    const rows = [...this.ItemsGroup.children] as Group[];
    rows.forEach((row, i) => {
      if (!WayList[i]) {
        row.removeFromParent();
        return;
      }
      const [button, title] = [row.getChildAt(1) as ComButton, row.getChildAt(2) as Label];
      title.text = lumo.Language.getLanguageNum(WayList[i][0]);
      button.setText(this.lan?.[711002] ?? '');
      button.name = String(i);
      this.tap(button, this.OnMutiGoBtnClick);
    });
    const missing = 76 * (3 - WayList.length);
    this.height = 507 - missing + 20;
    this.ItemsGroup.height = 220 - missing;
  }

  OnSingleGoBtnClick(): void {
    this.sendNotification(0);
  }

  /** What was tapped is named by the way's place. */
  OnMutiGoBtnClick(event: TouchEvent): void {
    const index = Number(event.currentTarget!.name);
    const [, notification] = this.row.WayList[index];
    const needsClan = this.handle_guide_type === FailGuideType.Silver && notification === 'ClanSilverExchangeView';
    if (needsClan && !lumo.ClanInfo.ClanId) lumo.MessageTip.AddMessageError2Tag(11022);
    else this.sendNotification(index);
  }

  sendNotification(index = 0): void {
    const [, notification, values = []] = this.row.WayList[index];
    // A way that the company's level has not opened leads nowhere: the player hears so, and loses nothing.
    if (!lumo.ConfigFunctionLimit.FunctionIsOpen(notification)) return;
    const [body, type] = this.params ? [...values, this.params] : values;
    lumo.UpManager.history(false);
    // Whoever was placing a building has something else to do now.
    lumo.ApplicationFacade.sendNotification('block_layout_return');
    lumo.ApplicationFacade.sendNotification(notification, body, type as string | undefined);
  }
}
