import { colours } from '../../ui/skins/look.ts';
import type { StaffRow } from '../widgets/StaffTicks.ts';
import { StaffTickCard } from '../widgets/StaffTickCard.ts';

/** The figure that a page is about, and a word on it. */
export interface TrainStanding {
  picture: string;
  figure: string;
  remark: string;
  tone: 'met' | 'unmet' | 'soft';
}

/** The standing is worked out only for the rows that come into view. */
export type TrainRow = StaffRow & { standing?: () => TrainStanding };

export class StaffTrainItem extends StaffTickCard {
  protected override showEnd(staff: TrainRow): void {
    if (!staff.standing) return;
    const { picture, figure, remark, tone } = staff.standing();
    this.showFigure(picture, figure);
    this.showRemark(remark, colours[tone]);
  }
}
