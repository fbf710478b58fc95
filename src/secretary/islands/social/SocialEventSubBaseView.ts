/*
 * Shows the scene and name of one event and leads to its ranking. The type given to the
 * constructor comes back as `viewData`, which picks the picture and the name and goes along with
 * the notice that opens the ranking.
 */
import { notify } from '../../../core/words.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import { SocialEventData, type SocialEventType } from './SocialEventData.ts';

/** An event's page with the way to its ranking. */
export class SocialEventSubBaseView extends BasePanel<SocialEventType> {
  declare imgScene: Image;
  declare lblName: Label;
  declare rowRank: Group;

  constructor(type: SocialEventType) {
    super(type);
    this.initApp('sceneOper/island/SocialEventSubBaseViewSkin');
  }

  override onCreate(): void {
    super.onCreate();
    // The same picture as in the event's row: type 3 gives SocialEventItem_3_jpg.
    this.imgScene.source = `SocialEventItem_${this.viewData}_jpg`;
    this.lblName.text = SocialEventData.getTabLanByType(this.viewData);
    this.tap(this.rowRank, () => notify(lumo.IslandsCommand.SocialEventSubRankView_Open, this.viewData), {
      spring: true,
    });
  }
}
