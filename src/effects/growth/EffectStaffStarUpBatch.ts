import { text } from '../../core/words.ts';
import { EffectStaffStarUpItem, type StarResult } from './EffectStaffStarUpItem.ts';
import { play, preload } from './moves.ts';
import { StaffResultList } from './StaffResultList.ts';

/** Who of a batch has gained a star. */
export class EffectStaffStarUpBatch extends StaffResultList<StarResult[], StarResult> {
  constructor() {
    super('buttonsOnly');
    preload('staffUp1', 'staffStarUpF', 'staffStarUpS');
  }

  get haveSuccess(): boolean {
    return this.m_pShowData.some(({ status }) => status);
  }

  override SetData(results: StarResult[]): void {
    this.Lbl_Title.text = text('staff.result.stars');
    this.initView(results);
  }

  protected makeCard(): EffectStaffStarUpItem {
    return new EffectStaffStarUpItem();
  }

  protected playSummary(): void {
    const { haveSuccess } = this;
    this.atFrame(35, () => play(haveSuccess ? 'staffStarUpS' : 'staffStarUpF'));
    this.atFrame(haveSuccess ? 135 : 35, this.showCloseBtn);
  }
}
