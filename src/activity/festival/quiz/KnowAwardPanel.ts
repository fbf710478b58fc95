/*
 * Fills one list with the three medals followed by the rows of the reward table, and leaves it to
 * KnowAwardItem to draw either kind.
 */
import { text } from '../../../core/words.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../../ui/pieces/ListBox.tsx';
import type { QuizReward } from './KnowAwardItem.ts';

const SETTLED = 723281;
const MEDALS = [1, 2, 3];

/** The medals with their holders, and what each place wins. */
export class KnowAwardPanel extends BasePanel {
  declare rewards: ListBox<QuizReward>;
  declare refreshTime_label: Label;

  constructor(viewData?: unknown) {
    super(viewData);
    this.initApp('activity/Knowledge/KnowAwardSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.refreshTime_label.text = text(SETTLED);
    lumo.ActivityReItem.explainIn(this, this.rewards);
    // Medals are wrapped as { rank }, the key by which a row knows them. If the table is missing,
    // the medals stand alone.
    this.rewards.items = [...MEDALS.map((rank) => ({ rank })), ...(lumo.GameConfig.select('AnswerRankReward') ?? [])];
  }
}
