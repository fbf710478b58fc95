import { ActivityDot } from '../../../core/ActivityDot.ts';
import { rich, text } from '../../../core/words.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../../ui/pieces/ListBox.tsx';
import { PCWData } from '../PCWData.ts';
import { PCWST, PointRule } from '../stages.ts';
import { advancing, beacon, exchangeRate, pointRule } from '../terms.ts';
import { dateOf, PCWRuleItem, type Rule } from './PCWRuleItem.ts';

const TEXT = { firstTitle: 717411, firstDescription: 717412, perRule: 10 };
const DAY = 86400;
/** The rules in their order, each with the day of the season that it is about. */
const RULES: { day?: number; race?: PCWST }[] = [
  {},
  { day: 0 },
  { day: 1, race: PCWST.POINT_RACE_CG },
  { day: 2, race: PCWST.SENIOR_RACE_CG },
  { day: 3 },
  { day: 3 },
  { day: 4 },
];

const figuresOf = (race: PCWST): number[] => [
  ...exchangeRate(race),
  pointRule(PointRule.Prize, race)?.NeedPoint ?? 0,
  advancing(race),
];

export class PCWRuleView extends BasePanel {
  declare lbl_time: Label;
  declare list_rule: ListBox<Rule>;

  constructor(viewData?: unknown) {
    super(viewData);
    this.initApp('PersonalCrossWar/PCWRuleViewSkin');
  }

  override onCreate(): void {
    super.onCreate();
    beacon.shown(ActivityDot.PCWRule);
    const start = PCWData.create_time;
    const last = Object.values(lumo.Config.SingleCompetitionTime).find(({ Stage }) => Stage === PCWST.RACE_END);
    this.lbl_time.text = `${dateOf(start)}-${dateOf(start + (last?.StartTime ?? 0))}`;
    this.list_rule.rowClass = PCWRuleItem;
    this.list_rule.items = RULES.map(({ day, race }, n) => ({
      title: text(TEXT.firstTitle + n * TEXT.perRule),
      des: rich(TEXT.firstDescription + n * TEXT.perRule, ...(race ? figuresOf(race) : [])),
      time: day === undefined ? 0 : start + day * DAY,
      picture: `FPersonalCW_Rule${n}_png`,
    }));
  }
}
