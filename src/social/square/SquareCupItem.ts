/*
 * Draws one cup of the square from a CupRow. SquareModule has already decided whether the cup can
 * be claimed or is cooling, so the item only turns these flags into pictures, colours and words.
 */
import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { cupName } from './cupOffer.ts';
import { cupImage } from './cups.ts';
import type { CupRow } from './SquareModule.ts';

const TEXT = { claim: 721013, unmet: 721014, cooling: 721017 };
const NAME = { ready: 0xfff35d, waiting: 0x85f5ff };

export class SquareCupItem extends ListItemRenderer<CupRow> {
  declare Icon: Image;
  declare CupName: Label;
  declare Bg: Image;
  /** The frame of the chosen cup. */
  declare ItemBg: Image;
  declare AcceptGroup: Group;
  declare AcceptLabel: Label;
  declare CupEnable: Label;

  constructor() {
    super();
    this.skinName = 'Square/SquareCupIconSkin';
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { cup_type, enable, is_cd, cup_select } = this.data;
    // The grey pictures carry the same name with a prefix, so each cup needs both.
    this.Icon.source = (enable ? '' : 'Gray_') + cupImage(cup_type);
    this.Bg.source = enable ? 'FSquare_ItemBg1_png' : 'FSquare_ItemBg2_png';
    this.ItemBg.visible = cup_select;
    this.CupName.text = cupName(cup_type);
    this.CupName.textColor = enable ? NAME.ready : NAME.waiting;
    this.AcceptGroup.visible = enable;
    this.AcceptLabel.text = text(TEXT.claim);
    // Takes the place of the claim button, so just one of the two shows.
    this.CupEnable.visible = !enable;
    // The cooldown alone chooses the words: a cup that cools says so even if its condition is no
    // longer met.
    this.CupEnable.text = text(is_cd ? TEXT.cooling : TEXT.unmet);
  }
}
