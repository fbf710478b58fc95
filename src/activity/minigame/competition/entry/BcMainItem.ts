/*
 * Draws one saved game as a tile: picture, number, points, and income against the target, with a
 * frame when it is chosen. `BcMain` adds the target and the choice to the server's game, and
 * `dataChanged` passes both on to the parts.
 */
import { ListItemRenderer } from '../../../../core/ListItemRenderer.ts';
import { figure, text } from '../../../../core/words.ts';
import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Image } from '../../../../engine/kit/Image.ts';
import type { Label } from '../../../../engine/kit/Label.ts';
import { lumo } from '../../../../lumo.ts';
import type { CompetitionGame } from '../../../../net/messages.ts';
import type { Meter } from '../../../../ui/pieces/Meter.tsx';
import type { Rich } from '../../../../ui/pieces/Rich.ts';

export interface ListedGame extends CompetitionGame {
  isSelect: boolean;
  target: number;
}

const TEXT = { title: 370008, points: 370009, income: 370010 };

/** One saved game. */
export class BcMainItem extends ListItemRenderer<ListedGame> {
  declare img_plan: Image;
  declare label_title: Label;
  declare label_points: Rich;
  declare label_income: Rich;
  declare bar: Meter;
  declare grp_select: DisplayObject;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('activity/BusinessCompetition', 'BcMainItemSkin');
  }

  /**
   * The frame's visibility is the state itself; there is no second field that could differ from
   * it.
   */
  get isSelect(): boolean {
    return this.grp_select.visible;
  }

  set isSelect(isSelect: boolean) {
    this.grp_select.visible = isSelect;
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { type, bc_points, incomme, target, isSelect } = this.data;
    const [points, income, wanted] = [bc_points, incomme, target].map(figure);
    // Any income other than 0 changes the building site into the finished picture; the target
    // plays no part.
    this.img_plan.source = incomme ? 'FCompetition_Built_png' : 'FCompetition_Site_png';
    this.label_title.text = text(TEXT.title, type);
    this.label_points.text = `<color=#5A4636>${text(TEXT.points)}</color><color=#C36C6C>${points}</color>`;
    this.label_income.text = `<color=#5A4636>${text(TEXT.income)}</color><color=#C36C6C>${income}/${wanted}</color>`;
    // Takes the raw numbers, not the formatted ones above.
    this.bar.progress = [incomme, target];
    this.isSelect = isSelect;
  }
}
