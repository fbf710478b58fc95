/*
 * Edits the greeting of the company in a popup. The field starts with the present greeting, or the
 * usual words if there is none, and the button sends the text if it differs and then closes the
 * window.
 */
import { Config } from '../../core/tables/Config.ts';
import { text } from '../../core/words.ts';
import type { TextInput } from '../../engine/kit/TextInput.ts';
import { lumo } from '../../lumo.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import { closeWindow } from '../../ui/panel/closeWindow.ts';

const USUAL_GREETING = 731412;
/** The limit counts bytes, and an ideograph takes three. */
const BYTES_PER_LETTER = 3;

/** What the company's guests read; an empty one brings back the usual words. */
export class VipEditGreetingPanel extends BasePanel {
  declare input: TextInput;
  declare btnSure: ComButton;

  constructor() {
    super();
    this.initApp('role/VipVisitor/VipEditGreetingSkin');
  }

  override onCreate(): void {
    super.onCreate();
    const { input } = this;
    const before = lumo.RoleModule.greetings || text(USUAL_GREETING);
    // Rounded down so that a full field of ideographs stays within the bytes: a limit of 100 would
    // give 33 letters.
    input.maxChars = Math.floor(Number(Config.CompanySystem.Visit_Message_Word_Limit?.Value) / BYTES_PER_LETTER);
    input.text = before;
    this.tap(this.btnSure, () => {
      // The comparison comes before the trim, so untouched usual words are not stored as a
      // greeting. A text of nothing but spaces is sent as an empty one.
      if (input.text !== before) lumo.RoleModule.GReqSetGreetings(input.text.trim());
      closeWindow(this);
    });
  }
}
