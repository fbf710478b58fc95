import type { BanquetFortune } from '../../../data/schema/messages.d.ts';
import { rich, text } from '../../core/words.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import type { Rich } from '../../ui/pieces/Rich.ts';
import { FamousBanquetData } from '../FamousBanquetData.ts';
import { rewardWords } from '../prices.ts';
import type { FortuneAnswer } from './FamousBanquetFortuneItem.ts';

const QUESTIONS = 90057000;
const TEXT = { social: 725171, atmosphere: 725172, left: 725193 };

/** A little question with two answers: what comes of it is luck. */
export class FamousBanquetFortune extends BasePanel<BanquetFortune> {
  declare lbl_question: Rich;
  declare lbl_time: Label;
  declare list_answer: ListBox<FortuneAnswer>;

  /** 0 while nothing is chosen. */
  private answer = 0;

  constructor(fortune: BanquetFortune) {
    super(fortune);
    this.initApp('FamousBanquet/FamousBanquetFortuneSkin');
  }

  override onCreate(): void {
    super.onCreate();
    const { fortune_type } = this.viewData;
    this.lbl_question.text = text(this.firstText + 1);
    this.list_answer.items = [1, 2].map((id) => ({ fortune_type, id }));
    this.list_answer.onItemTap(({ id }) => this.choose(id));
    this.every(1000, this.showTime);
    this.showTime();
  }

  private get firstText(): number {
    return QUESTIONS + 10 * this.viewData.fortune_type;
  }

  private showTime(): void {
    const lasts = Number(lumo.Config.SystemStr.Party_Mystical_End_Time?.Value);
    const left = this.viewData.create_time + lasts - lumo.Utils.getServerTime();
    if (left > 0) this.lbl_time.text = text(TEXT.left, lumo.Utils.diffTimeFormat('mm:ss', left));
    else lumo.UpManager.dismiss(this);
  }

  private choose(answer: number): void {
    if (this.answer) return;
    this.markAnswer(answer);
    FamousBanquetData.GReqBanquetFortune(this.viewData.fortune_id, answer).for(this, {
      answered: ({ reward_id }) => {
        this.markAnswer(answer);
        this.showResult(reward_id);
      },
      failed: (why) => why !== 'silence' && this.markAnswer(0),
    });
  }

  private markAnswer(answer: number): void {
    this.answer = answer;
    this.list_answer.list.selectedIndex = answer - 1;
  }

  private showResult(reward: number): void {
    const row = lumo.Config.PartyMysticalReward[reward];
    const gain =
      rewardWords(row?.Reward ?? '') ||
      (row?.Atmosphere ? text(TEXT.atmosphere) + row.Atmosphere : '') ||
      (row?.SocialPoint ? text(TEXT.social) + row.SocialPoint : '');
    this.lbl_question.text = rich(this.firstText + this.answer + 3, lumo.RoleData.Nick, gain);
    this.list_answer.touchChildren = false;
  }
}
