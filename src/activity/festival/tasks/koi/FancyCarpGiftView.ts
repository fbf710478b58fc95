/*
 * Shows the gifts on offer under the dates of the event. `show` fills everything from
 * `DoubleElevenData`, once on creation and again on news of the gifts or the bag, when the dots on
 * the tabs are renewed as well. `onrefresh` only asks for details and leaves the showing to the
 * news.
 */
import { rich, text } from '../../../../core/words.ts';
import type { Label } from '../../../../engine/kit/Label.ts';
import { lumo } from '../../../../lumo.ts';
import type { KoiPrize } from '../../../../net/messages.ts';
import { BasePanel } from '../../../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../../../ui/pieces/ListBox.tsx';
import type { Rich } from '../../../../ui/pieces/Rich.ts';
import { renewTabDots } from './tabDots.ts';

const TEXT = { title: 734411, period: 734421, firstDraw: 734422, koiStart: 734423 };
const WITH_YEAR = 'yyyy.MM.dd hh:mm';

/** The gifts that blessings buy. Whoever takes one is in its draw. */
export class FancyCarpGiftView extends BasePanel {
  declare lblTitle: Rich;
  declare lblPeriod: Label;
  declare lblFirstDraw: Label;
  declare lblKoiStart: Label;
  declare gifts: ListBox<KoiPrize>;

  constructor(viewData?: unknown) {
    super(viewData);
    this.initApp('activity/DoubleEleven/FancyCarpGiftSkin');
  }

  override onCreate(): void {
    super.onCreate();
    // The blessings of an exchange may leave the bag after its answer.
    for (const news of [lumo.ActivityCommand.FancyCarpGift_Refresh, lumo.BagCommand.REFRESH_LIST]) {
      this.hear(news, () => {
        this.show();
        renewTabDots();
      });
    }
    this.show();
  }

  override onrefresh(): void {
    lumo.DoubleElevenData.askDetails();
  }

  private show(): void {
    const { startTime, endTime, koi_list, koi_start_time } = lumo.DoubleElevenData;
    // These are called without `lumo.Utils` in front, so they must not depend on `this`.
    const { dateFormat, dateSpan, shortDate } = lumo.Utils;
    // Taken as the first draw by its place in the list; nothing here sorts by `reward_time`.
    const first = koi_list.at(0);
    this.lblTitle.text = rich(TEXT.title);
    this.lblPeriod.text = text(TEXT.period, ...dateSpan(WITH_YEAR, startTime, endTime));
    this.gifts.items = koi_list;
    // With no prizes both labels are hidden, and the return below keeps `first.reward_time` from
    // being read.
    this.lblFirstDraw.visible = this.lblKoiStart.visible = first !== undefined;
    if (!first) return;
    this.lblFirstDraw.text = text(TEXT.firstDraw, dateFormat(WITH_YEAR, first.reward_time));
    this.lblKoiStart.text = text(TEXT.koiStart, shortDate('MM.dd hh:mm', koi_start_time));
  }
}
