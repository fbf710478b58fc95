/*
 * Shows one automatic mail as a letter with its words and a box for sending it. The view that owns
 * it first calls setItemData, then switches writing on or off with setEnable, and collects the
 * result with getEditData. The edited words and the tick live in the controls alone until they are
 * collected.
 */
import { text } from '../../core/words.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { TextInput } from '../../engine/kit/TextInput.ts';
import { lumo } from '../../lumo.ts';
import type { ClanAutoMail } from '../../net/messages.ts';
import type { CheckBox } from '../../ui/controls/CheckBox';
import { CComponent } from '../../ui/panel/CComponent.ts';
import { clanSetting } from '../model/clanSetting.ts';
import type { CountedInput } from './CountedInput.ts';

const TEXT = { count: 303302, editFirst: 303395 };
/** By the place of the mail: to a new member, to one who gets a post or loses it, and to one who has to go. */
const LETTERS = [
  ['FClan_NoteYellow_png', 'FClan_Position4_png'],
  ['FClan_NoteBlue_png', 'FClan_Position1_png'],
  ['FClan_NoteYellow_png', 'FClan_Position3_png'],
  ['FClan_NoteBlue_png', 'FClan_Expel_png'],
];

interface Slot extends ClanAutoMail {
  /** Which of the four it is, from 0. */
  place: number;
  title: number;
  caption: number;
}

export class ClanAutoMailItem extends CComponent {
  declare imgPaper: Image;
  declare imgSign: Image;
  declare lblTitle: Label;
  declare lblCaption: Label;
  declare imgEditing: Image;
  declare words: CountedInput;
  declare box: CheckBox;

  private type = 0;
  private isEditable = false;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('ClanFunction', 'ClanAutoMailItemSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.listen(this.words.input, TextInput.FOCUS_IN, () => (this.imgEditing.visible = true));
    this.listen(this.words.input, TextInput.FOCUS_OUT, () => (this.imgEditing.visible = false));
  }

  /**
   * The place has to be from 0 to 3, since LETTERS holds a pair of pictures for just those.
   */
  setItemData({ place, type, mail, auto, title, caption }: Slot): void {
    this.type = type;
    [this.imgPaper.source, this.imgSign.source] = LETTERS[place];
    this.lblTitle.text = text(title);
    this.lblCaption.text = text(caption);
    // Has to come before begin, which writes the count at once with the caption it finds.
    this.words.caption = TEXT.count;
    // These words are also what the field falls back to when it is left empty.
    this.words.begin(mail ?? '', clanSetting('Email_Content_Num'));
    this.box.setSelect(Boolean(auto));
    this.box.addOnClickListener(this, (isTicked) => {
      // Outside editing a tap is undone by setting the box to the opposite of what it reports:
      // ticked goes back to unticked, and a message asks to edit first.
      if (this.isEditable) return;
      this.box.setSelect(!isTicked);
      lumo.MessageTip.AddMessageInfo2Tag(TEXT.editFirst);
    });
  }

  setEnable(isEditable: boolean): void {
    // One assignment keeps the flag that the box checks in step with the field's own touch
    // setting.
    this.isEditable = this.words.input.touchEnabled = isEditable;
    this.words.lblCount.visible = isEditable;
  }

  getEditData(): ClanAutoMail {
    // The tick travels as 1 or 0, and the type is the one that setItemData was given.
    return { type: this.type, mail: this.words.input.text, auto: Number(this.box.isSelect()) };
  }
}
