/*
 * Builds the page of rules from the RULES table, once, when the panel is created. The place of a
 * rule in the table gives its texts and its picture, and its stage gives the time shown. The two
 * point races also get figures from the config written into their descriptions.
 */
import { ActivityDot } from '../../../core/ActivityDot.ts';
import { rich, text } from '../../../core/words.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../../ui/pieces/ListBox.tsx';
import { PCWData } from '../PCWData.ts';
import { PCWST, PointRule } from '../stages.ts';
import { advancing, beacon, exchangeRate, pointRule } from '../terms.ts';
import { PCWRuleItem, type Rule } from './PCWRuleItem.ts';

const TEXT = { firstTitle: 717411, firstDescription: 717412, perRule: 10 };
/** The rules in their order, each with the stage that it is about. */
const RULES: { stage?: PCWST; isRace?: boolean }[] = [
  {},
  { stage: PCWST.SIGNUP },
  { stage: PCWST.POINT_RACE_CG, isRace: true },
  { stage: PCWST.SENIOR_RACE_CG, isRace: true },
  { stage: PCWST.QUARTER_RACE_CG },
  { stage: PCWST.QUARTER_RACE_CG },
  { stage: PCWST.SHOW_TIME_CG },
];

/**
 * The order counts, as these go into the description one after another: first the exchange rate,
 * then the points needed for the prize (0 if there is no such rule), then how many advance.
 */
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
    this.lbl_time.text = `${PCWData.whenBegins(PCWST.SIGNUP)}-${PCWData.whenBegins(PCWST.RACE_END)}`;
    this.list_rule.rowClass = PCWRuleItem;
    // Each rule has its texts 10 apart: n = 2 takes title 717431, description 717432 and picture
    // Rule2. Moving an entry in RULES therefore gives it other words and another picture. An entry
    // without a stage gets an empty time.
    this.list_rule.items = RULES.map(({ stage, isRace }, n) => ({
      title: text(TEXT.firstTitle + n * TEXT.perRule),
      des: rich(TEXT.firstDescription + n * TEXT.perRule, ...(stage && isRace ? figuresOf(stage) : [])),
      time: stage ? PCWData.whenBegins(stage) : '',
      picture: `FPersonalCW_Rule${n}_png`,
    }));
  }
}
