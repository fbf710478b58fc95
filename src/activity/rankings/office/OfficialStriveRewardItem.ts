import { ListItemRenderer } from '../../../core/ListItemRenderer.ts';
import type { Row } from '../../../core/tables/Config.ts';
import { text } from '../../../core/words.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import { lumo } from '../../../lumo.ts';
import type { Rich } from '../../../ui/pieces/Rich.ts';
import { winnersStep } from '../../../ui/skins/look.ts';
import { entriesOfCell } from '../../awards/RankRewardRow.ts';

const CAPTIONS = 715201;

/** What an office, or having a clanmate in one, wins. */
export class OfficialStriveRewardItem extends ListItemRenderer<Row<'ActivityOfficialStrive'>> {
  declare label_rank: Rich;
  declare imgPlate: Image;
  declare rewardGroup: Group;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('activity/OfficialStrive', 'OfficialStriveRewardItem');
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    this.label_rank.text = text(CAPTIONS + this.data.Type);
    const rewards = entriesOfCell(this.data.Reward);
    this.imgPlate.source = winnersStep(this.data.Type, rewards.length < 3);
    lumo.ActivityReItem.fill(this.rewardGroup, rewards);
  }
}
