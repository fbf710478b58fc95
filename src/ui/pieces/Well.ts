import type { Container } from '../../engine/display/Container.ts';
import { FrameImage } from './FrameImage.ts';

/** The name under which a well finds the plate of its card. */
export const PLATE = 'plate';

/** Plates that tell something, and the colour that goes with them. All others have the tone of the window. */
const COLOURS: Readonly<Record<string, string | undefined>> = {
  FCommon_ListItemBg2_png: 'Gold',
  FCommonEx1_ListItemBg2_png: 'Gold',
  FRank_Place1_png: 'Gold',
  FRank_Place2_png: 'Silver',
  FRank_Place3_png: 'Bronze',
  FCommon_RowWon_png: 'Won',
  FCommon_RowLost_png: 'Lost',
};

/** A part of the coloured ground at the left end of a card, on which its picture stands. */
export class Well extends FrameImage {
  private plate: FrameImage | null = null;
  private slice = 'Well';

  /** The ground itself, its slanting end, or a ground that lies at the top. */
  set form(form: 'Well' | 'WellEdge' | 'WellTop') {
    this.slice = form;
    this.paint();
  }

  private paint(): void {
    const colour = COLOURS[this.plate?.source as string];
    this.source = colour ? `FWell_${this.slice}${colour}_png` : `FCommon_${this.slice}_png`;
  }

  protected override onEnterStage(): void {
    if (!this.plate) {
      let card: Container | null = this.parent;
      while (card && !card.getChildByName(PLATE)) card = card.parent;
      this.plate = (card?.getChildByName(PLATE) as FrameImage | undefined) ?? null;
      this.plate?.on(FrameImage.CHANGE, this.paint, this);
    }
    this.paint();
    super.onEnterStage();
  }
}
