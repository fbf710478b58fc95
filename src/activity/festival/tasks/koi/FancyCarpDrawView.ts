/*
 * Lists the draws and puts out the red dot once the player has them in view. What is already held
 * shows at once; `onrefresh` then asks for details, and the refresh command shows them again.
 */
import { text } from '../../../../core/words.ts';
import type { Label } from '../../../../engine/kit/Label.ts';
import { lumo } from '../../../../lumo.ts';
import type { KoiPrize } from '../../../../net/messages.ts';
import { BasePanel } from '../../../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../../../ui/pieces/ListBox.tsx';
import { renewTabDots } from './tabDots.ts';

const KOI_START = 734423;

/** The draws, with who has won them. */
export class FancyCarpDrawView extends BasePanel {
  declare lblKoiStart: Label;
  declare draws: ListBox<KoiPrize>;

  constructor(viewData?: unknown) {
    super(viewData);
    this.initApp('activity/DoubleEleven/FancyCarpDrawSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.hear(lumo.ActivityCommand.FancyCarpDrawView_Refresh, () => this.show());
    this.onrefresh();
  }

  override onrefresh(): void {
    this.show();
    lumo.DoubleElevenData.askDetails();
  }

  /**
   * Must not ask for details itself, or every refresh would lead to the next request.
   */
  private show(): void {
    const { koi_start_time, koi_list } = lumo.DoubleElevenData;
    // A start time of 0 means that none is known, and the label stays empty.
    this.lblKoiStart.text = koi_start_time ? text(KOI_START, lumo.Utils.shortDate('MM-dd hh:mm', koi_start_time)) : '';
    this.draws.items = koi_list;
    // While another tab is in front the dot stays lit, as the draws have not been seen.
    if (!this.isTabbedAway) this.putOutDot();
  }

  /** Also of a koi that is drawn before the player's eyes. */
  private putOutDot(): void {
    if (!lumo.DoubleElevenData.koi_red_dot) return;
    // Cleared before the two calls below, so that what they redraw finds the dot already out.
    lumo.DoubleElevenData.koi_red_dot = false;
    renewTabDots();
    lumo.MenuBtnData.RefreshBtn('DoubleEleven');
  }
}
