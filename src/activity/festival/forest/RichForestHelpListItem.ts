/*
 * Writes one line of the helper list: who watered, how long ago, and how much growth that gave.
 * The age is worked out when the row gets its data and does not tick on by itself.
 */
import { ListItemRenderer } from '../../../core/ListItemRenderer.ts';
import { text } from '../../../core/words.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import type { GPlantHelpInfo } from '../../../net/messages.ts';

const TEXT = { help: 717814, days: 720011 };
const [HOUR, DAY] = [3600, 86400];

/** How long ago that was; less than an hour counts as one. */
function timeSince(seconds: number): string {
  // 600 seconds are raised to 3600, as is a negative age; from 86400 on whole days count, so
  // 180000 seconds make 2 days.
  if (seconds < DAY) return lumo.Utils.formatTime3(Math.max(HOUR, seconds));
  return text(TEXT.days, Math.floor(seconds / DAY)).trimEnd();
}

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
    this.lbl_name.text = text(TEXT.help, nick ?? '', timeSince(lumo.Utils.getServerTime() - time), add_grow);
  }
}
