import { Config, type Row } from '../../core/tables/Config.ts';
import { ConfigProto } from '../../net/ConfigProto.ts';
import { lumo } from '../../lumo.ts';
import { request } from '../../net/request.ts';
import { IncomeGuideFunc } from './IncomeGuideFunc.ts';

const MOST_SHOWN = 6;

export class IncomeGuideData {
  /** No message carries these figures, so the suggestions that go by them stay hidden. */
  static addtion_data: { wealth_index: number; staff_collect: number; landmark: number } | null = null;

  static ask() {
    // Whoever looks here may have done a task by it.
    const answered = () => void lumo.MainTaskModule.ReqTaskList();
    return request(ConfigProto.GReqExpectedIncomeGuide, {}, { aside: true, answered });
  }

  static getConfigById(id: number): Row<'GuideIncome'> | undefined {
    return Config.GuideIncome[id];
  }

  /** The suggestions that apply, the most pressing first. */
  static initGuideData(): Row<'GuideIncome'>[] {
    return Object.values(Config.GuideIncome)
      .filter(({ Id }) => IncomeGuideFunc.applies(Id))
      .sort((a, b) => a.Order - b.Order || a.Id - b.Id)
      .slice(0, MOST_SHOWN);
  }
}
