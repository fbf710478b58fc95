/*
 * Draws one suggestion of the income guide as a row of a list. When the row is handed another
 * record, its texts, picture and button are set anew from the id of that record. The taps on the
 * button and on the title's link are wired once and read the record only at the moment of the tap,
 * so a reused row leads to what it shows now. IncomeGuideFunc decides where that is.
 */
import { Language } from '../../core/Language.ts';
import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import type { Row } from '../../core/tables/Config.ts';
import { rich } from '../../core/words.ts';
import type { Image } from '../../engine/kit/Image.ts';
import { lumo } from '../../lumo.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import type { Rich } from '../../ui/pieces/Rich.ts';
import { RichTextEvent } from '../../ui/text/RichTextEvent.ts';
import { IncomeGuideFunc } from './IncomeGuideFunc.ts';

/** A suggestion's texts are these plus ten times its id. */
const TEXT = { title: 770001, tip: 770002, button: 770003 };

export class AddExectedIncomeItem extends ListItemRenderer<Row<'GuideIncome'>> {
  declare img_icon: Image;
  declare TitleLabel: Rich;
  declare TipLabel: Rich;
  declare GoBtn: ComButton;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('company', 'AddExectedIncomeItemSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.tap(this.GoBtn, () => this.data && IncomeGuideFunc.OnIncomeGuideGoTo(this.data.Id));
    this.listen(this.TitleLabel, RichTextEvent.Link, () => this.data && IncomeGuideFunc.onLinkClick(this.data.Id));
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { Id } = this.data;
    // For id 401 this looks up 770003 + 4010 = 774013. Without such a text the caption is empty
    // and the button is hidden further down.
    const caption = Language.IsExist(TEXT.button + 10 * Id) ?? '';
    this.img_icon.source = `FIncomeGuide_${Id}_png`;
    this.TitleLabel.text = rich(TEXT.title + 10 * Id);
    this.TipLabel.text = rich(TEXT.tip + 10 * Id);
    // The most pressing advice is the one to follow first.
    this.GoBtn.currentState = this.itemIndex === 0 ? 'SYellow' : 'SBlue';
    this.GoBtn.visible = caption !== '';
    this.GoBtn.text = caption;
  }
}
