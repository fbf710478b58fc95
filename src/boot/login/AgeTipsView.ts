/*
 * Fills a small notice window with its text in the current language; its one button leaves through
 * the history of UpManager.
 */
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';

/** For which ages the game is made. */
export class AgeTipsView extends BasePanel {
  declare lbl_tip: Label;
  declare btn: ComButton;

  constructor() {
    super();
    this.initApp('setting/AgeTipsView');
  }

  override onCreate(): void {
    super.onCreate();
    const { Language, UpManager, Utils } = lumo;
    // Set as a rich label, so the translation may carry markup.
    Utils.setRichLabel(this.lbl_tip, Language.getLanguage('ageTips'));
    this.btn.text = Language.getLanguage('sureBtn');
    this.tap(this.btn, () => UpManager.history());
  }
}
