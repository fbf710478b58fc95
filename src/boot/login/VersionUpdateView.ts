import { AppConfig } from '../../core/platform/AppConfig.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';

/** What the game is called in the stores where it has a successor. */
const NAMES: Record<string, string | undefined> = {
  orvantios: 'Lumora3',
  orvantios2: 'Marlowe',
  kivoios14: 'Corvanti',
};

/** Tells players of some store builds where the game goes on. */
export class VersionUpdateView extends BasePanel {
  declare lbl_tip: Label;
  declare btn: ComButton;

  constructor() {
    super();
    this.initApp('setting/VersionUpdateViewSkin');
  }

  override onCreate(): void {
    super.onCreate();
    const { Language, UpManager, Utils } = lumo;
    const name = NAMES[AppConfig.PLATFORM] ?? 'Lumo';
    Utils.setRichLabel(this.lbl_tip, Language.getLanguage('versionUpdateText').replace('name', name));
    this.btn.text = Language.getLanguage('sureBtn');
    this.tap(this.btn, () => UpManager.history());
  }
}
