import { BasePanel } from '../../../ui/panel/BasePanel.ts';

/** The server keeps no ranking of social events, and the page says so. */
export class SocialEventSubRankView extends BasePanel {
  constructor() {
    super();
    this.initApp('sceneOper/island/SocialEventSubRankViewSkin');
  }
}
