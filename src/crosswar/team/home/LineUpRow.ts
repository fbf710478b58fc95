/*
 * Gives a list row two buttons that swap its entry with a neighbour in the team. Subclasses supply
 * the captions, the array to reorder and moved, which is called after each swap; they also call
 * showMember when data arrives. The row does not redraw itself, so moved has to bring about a
 * refresh that renews the indexes.
 */
import { ListItemRenderer } from '../../../core/ListItemRenderer.ts';
import { known, text } from '../../../core/words.ts';
import { fitAlike, type Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import type { ComButton } from '../../../ui/controls/ComButton.ts';
import type { RoleHead } from '../../../ui/icons/RoleHead.ts';

const TEXT = { company: 714401, strength: 714501 };

/** One of a team whose order its leader decides. */
export abstract class LineUpRow<Member extends { index: number }> extends ListItemRenderer<Member> {
  declare btn_up: ComButton;
  declare btn_down: ComButton;
  declare roleHead: RoleHead;
  declare label_name: Label;
  declare label_score: Label;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('CrossWar', 'CrossWarTeamEditItemSkin');
  }

  protected abstract readonly captions: { up: number; down: number };
  protected abstract readonly team: unknown[];
  protected abstract moved(): void;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.btn_up.text = text(this.captions.up);
    this.btn_down.text = text(this.captions.down);
    fitAlike([this.btn_up.ylb_text, this.btn_down.ylb_text]);
    this.tap(this.btn_up, this.clickUp);
    this.tap(this.btn_down, this.clickDown);
  }

  protected showMember(nick: string | null, score: number): void {
    const { index } = this.data!;
    // The first row cannot go up and the last cannot go down: in a team of five, index 0 hides
    // btn_up and index 4 hides btn_down.
    this.btn_up.visible = index > 0;
    this.btn_down.visible = index < this.team.length - 1;
    this.label_name.text = known`${text(TEXT.company)}  ${nick}`;
    this.label_score.text = `${text(TEXT.strength)}  ${lumo.Utils.ConvertNumberCommon(score)}`;
  }

  private clickUp(): void {
    this.moveBy(-1);
  }

  private clickDown(): void {
    this.moveBy(1);
  }

  private moveBy(step: number): void {
    const [{ team }, from] = [this, this.data!.index];
    // Past either end there is no entry, so nothing is swapped and moved is not called.
    if (!team[from + step]) return;
    [team[from], team[from + step]] = [team[from + step], team[from]];
    this.moved();
  }
}
