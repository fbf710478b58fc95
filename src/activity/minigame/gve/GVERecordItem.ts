/*
 * Words one past fight as a line with its chapter, outcome and time, and opens that fight's result
 * on request. The silver comes from the chapter's present configuration, not from the record.
 */
import { MoneyTypeConfig } from '../../../core/MoneyTypeConfig.ts';
import { markup, rich } from '../../../core/words.ts';
import { CrossWarRecordItem } from '../../../crosswar/team/records/CrossWarRecordItem.ts';
import { lumo } from '../../../lumo.ts';
import type { GveRecord } from '../../../net/messages.ts';
import { chapterName } from './GVEModule.ts';

const TEXT = { paid: 723634, won: 723635, lost: 723636 };

export class GVERecordItem extends CrossWarRecordItem<GveRecord> {
  override clickFind(): void {
    lumo.GVEModule.GReqGveOnePKLog(this.data!.record_id);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { guanqia_id, win, reward_tag, time } = this.data;
    const name = chapterName(guanqia_id);
    // A chapter that has no row, or no silver in its reward, counts as 0.
    const silver = lumo.Config.DailyGve[guanqia_id]?.Reward.silver ?? 0;
    // A win with reward_tag 0 names the silver (723634), a win with any other tag gets the plain
    // text (723635), and a defeat gets 723636 whatever its tag.
    const line =
      win && !reward_tag
        ? rich(
            TEXT.paid,
            name,
            markup(lumo.Utils.getCoinIcon(MoneyTypeConfig.MTC_SILVER) + lumo.Utils.ConvertNumberCommon(silver)),
          )
        : rich(win ? TEXT.won : TEXT.lost, name);
    this.showBattle(line, time, win);
  }
}
