import { text } from '../../../../core/words.ts';
import type { Label } from '../../../../engine/kit/Label.ts';
import { lumo } from '../../../../lumo.ts';
import type { KoiPrize } from '../../../../net/messages.ts';
import { BasePanel } from '../../../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../../../ui/pieces/ListBox.tsx';
import { KOI_TABS, setTabDot } from './tabDots.ts';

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
    const { DoubleElevenData: koi } = lumo;
    if (koi.koi_red_dot) {
      setTabDot(KOI_TABS.draws, false);
      koi.koi_red_dot = false;
      lumo.MenuBtnData.RefreshBtn('DoubleEleven');
    }
    this.hear(lumo.ActivityCommand.FancyCarpDrawView_Refresh, () => this.show());
    this.show();
    koi.askDetails();
  }

  override onrefresh(): void {
    lumo.DoubleElevenData.askDetails();
  }

  private show(): void {
    const { koi_start_time, koi_list } = lumo.DoubleElevenData;
    this.lblKoiStart.text = koi_start_time ? text(KOI_START, lumo.Utils.dateFormat('MM-dd hh:mm', koi_start_time)) : '';
    this.draws.items = koi_list;
  }
}
