import { ListItemRenderer } from '../../../core/ListItemRenderer.ts';
import { text } from '../../../core/words.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import type { GPlantHelpInfo } from '../../../net/messages.ts';

const HELP = 717814;
const HOUR = 3600;

/** Who has watered the tree. */
export class RichForestHelpListItem extends ListItemRenderer<GPlantHelpInfo> {
  declare lbl_name: Label;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('activity/RichForest', 'RichForestHelpItemSkin');
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { nick, time, add_grow } = this.data;
    // Less than an hour counts as one.
    const since = lumo.Utils.formatTime3(Math.max(HOUR, lumo.Utils.getServerTime() - time));
    this.lbl_name.text = text(HELP, nick ?? '', since, add_grow);
  }
}
