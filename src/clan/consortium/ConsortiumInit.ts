import { notify } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';

/** What a company without a consortium meets: why it would want one. */
export class ConsortiumInit extends BasePanel {
  declare btnCreate: ComButton;
  /** Hidden: nothing can read a code yet. */
  declare btnScan: ComButton;

  constructor() {
    super();
    this.initApp('Consortium/ConsortiumInitSkin');
  }

  override onCreate(): void {
    super.onCreate();
    const { ConsortiumCommand, UpManager } = lumo;
    lumo.MainTaskModule.ReqTaskFinishByKey(lumo.TaskKey.openConsortiumCreateView);
    this.btnScan.visible = false;
    this.tap(this.btnScan, () => notify(ConsortiumCommand.JOIN));
    this.tap(this.btnCreate, () => {
      UpManager.close(false);
      notify(ConsortiumCommand.CREATE);
    });
    this.hear(ConsortiumCommand.INIT_CLOSE, () => UpManager.dismiss(this));
  }
}
