import { figure, text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import { lumo } from '../../lumo.ts';
import type { SelectProgress } from '../../ui/bars/SelectProgress.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import { Countdown } from '../../ui/pieces/Countdown.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import type { HolderRow } from './CompanyHolderListItem.ts';

const NOTICE = 720153;

export interface Range {
  least: number;
  most: number;
  step: number;
}

/** What the dividend and the capital tab share: a sum to choose, a button, a wait between two turns, and the holders. */
export abstract class AmountTab extends BasePanel {
  declare grpSlider: Group;
  declare m_pSelectProgress: SelectProgress;
  declare m_pDoBtn: ComButton;
  declare group_time: Group;
  declare lbl_cdTime: Countdown;
  declare m_pListView: ListBox<HolderRow>;

  /** The mark of the money that pays, and how much of it there is. */
  protected abstract get purse(): { mark: string; balance: number };

  protected abstract act(): void;

  protected get chosen(): number {
    return Math.floor(this.m_pSelectProgress.getValue());
  }

  override onCreate(): void {
    super.onCreate();
    const slider = this.m_pSelectProgress;
    slider.canAutoChangeTipText(false);
    slider.sliderCanUseStep(true);
    slider.addChangeCallBack(() => this.showChosen());
    this.lbl_cdTime.format = lumo.Utils.formatTime;
    this.listen(this.lbl_cdTime, Countdown.END, () => {
      this.onrefresh();
      lumo.CompanyModule.ReqShareholder();
    });
    this.tap(this.m_pDoBtn, this.act);
    for (const news of [lumo.CompanyCommand.refresh_CompanyCapitalPanel, lumo.MenuCommand.UPDATEINFO]) {
      this.hear(news, () => this.onrefresh());
    }
  }

  /** Puts the countdown in the place of slider and button for as long as the wait lasts, and says whether it does. */
  protected showWait(until: number): boolean {
    this.lbl_cdTime.until = until;
    const isWaiting = this.lbl_cdTime.secondsLeft > 0;
    this.group_time.visible = isWaiting;
    this.grpSlider.visible = this.m_pDoBtn.visible = !isWaiting;
    return isWaiting;
  }

  /** Out of reach it turns grey, but the button still says what is lacking. A sum already chosen is kept. */
  protected offer({ least, most, step }: Range): void {
    const slider = this.m_pSelectProgress;
    const top = Math.max(least, most);
    slider.offer(least, top, Math.min(top, Math.max(least, this.chosen)));
    slider.setStepValue(step);
    slider.setGray(least > most);
    this.m_pDoBtn.gray = least > most || this.m_pDoBtn.whyNot !== null;
  }

  protected showChosen(): void {
    const { mark, balance } = this.purse;
    const sum = figure(this.chosen);
    const { Utils, UIColorTypeStr } = lumo;
    this.m_pSelectProgress.setTipText(
      mark + (this.chosen > balance ? Utils.getColorStr(sum, UIColorTypeStr.Red) : sum),
    );
  }

  protected confirm(question: number, agreed: () => void): void {
    lumo.UpManager.offer(text(question), '', agreed, text(NOTICE));
  }
}
