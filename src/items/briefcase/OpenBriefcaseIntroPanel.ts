import type { Label } from '../../engine/kit/Label.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';

/** What briefcases are, and where they come from. */
export class OpenBriefcaseIntroPanel extends BasePanel {
  declare lblDesc: Label;

  constructor() {
    super();
    this.initApp('bag/OpenBriefcaseIntroSkin');
  }
}
