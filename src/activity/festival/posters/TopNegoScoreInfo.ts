/*
 * Announces the contest of negotiators with its rules and its prizes by rank, and opens the
 * ranking. The prizes come from the config tables at once; the dates and the ranking wait for the
 * details requested at the end of onCreate, which arrive through TopNegoScoreRefresh and are kept
 * for later taps.
 */
import { ActivityTyps } from '../../../core/shared/activityTypes.ts';
import { Config } from '../../../core/tables/Config.ts';
import type { Row } from '../../../core/tables/Config.ts';
import { markup, notify, rich, text } from '../../../core/words.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import type { GResTopNegoScoreList } from '../../../net/messages.ts';
import type { ListBox } from '../../../ui/pieces/ListBox.tsx';
import { PosterPage } from './PosterPage.ts';

const TEXT = { rule: 715101, more: 715102, tip: 715103 };

/** The companies with the best negotiators win prizes. */
export class TopNegoScoreInfo extends PosterPage {
  declare lblTip: Label;
  declare img_rank: Image;
  declare list: ListBox<Row<'ActivityNegotiatorRank'>>;
  /**
   * Null until the first answer; a tap on the ranking does nothing till then.
   */
  private details: GResTopNegoScoreList | null = null;

  constructor(viewData?: unknown) {
    super(viewData);
    this.initApp('activity/TopNegoScore/TopNegoScoreInfo');
  }

  override onCreate(): void {
    super.onCreate();
    this.lblRule.text = rich('nego.rule', markup(rich(TEXT.rule)), markup(rich(TEXT.more)));
    this.lblTip.text = text(TEXT.tip);
    this.list.items = Object.values(Config.ActivityNegotiatorRank);
    lumo.ActivityReItem.explainIn(this, this.list);
    this.tap(this.img_rank, this.showRanking, { spring: true });
    // Has to be in place before the request below, or a prompt answer would go unheard.
    this.hear(lumo.ActivityCommand.TopNegoScoreRefresh, this.refresh);
    lumo.ActivityData.getActivityDetailedInfo([ActivityTyps.TopNegoScore]);
  }

  private refresh(details: GResTopNegoScoreList): void {
    this.details = details;
    const start = lumo.LanternAndLoverData.festivalData[ActivityTyps.TopNegoScore]?.start_time;
    // The start comes from the festival record but the end from the details, so this line cannot
    // be written any earlier.
    this.lblTime.text = lumo.Utils.dateSpan('yyyy.MM.dd hh:mm', start, details.change_end_time).join(' - ');
  }

  private showRanking(): void {
    const { details } = this;
    // Once show_end_time is reached, exactly or later, the ranking no longer opens.
    if (!details || details.show_end_time <= lumo.Utils.getServerTime()) return;
    // A copy, so that reordering the ranking's array cannot change details.
    notify(lumo.ActivityCommand.TopNegoScoreRank, [...details.bean]);
  }
}
