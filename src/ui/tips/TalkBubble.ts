import type { Group } from '../../engine/display/Group.ts';
import type { Label } from '../../engine/kit/Label.ts';
import type { AnySkin } from '../../engine/skin/skin.ts';
import { lumo } from '../../lumo.ts';
import { CComponent } from '../panel/CComponent.ts';

/** A speech bubble as large as what is said. */
export class TalkBubble extends CComponent {
  declare group_bubble: Group;
  declare lbl_talk_text: Label;
  private said = '';

  protected override usualSkin(): AnySkin {
    return lumo.TalkBubbleSkin;
  }

  set text(text: string) {
    if (text === this.said) return;
    this.said = text;
    this.lbl_talk_text.maxWidth = 320;
    this.lbl_talk_text.text = text;
    this.group_bubble.width = this.lbl_talk_text.width + 30;
    this.group_bubble.height = this.lbl_talk_text.height + 30;
  }
}
