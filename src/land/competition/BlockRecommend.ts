import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { RecommendedShop } from '../../net/messages.ts';
import { BlockCompetition } from './BlockCompetition.ts';

const NOTHING_FITS = 599071;

/** The kinds of shop that would do best on the tapped block, as far as the company can build them. */
export class BlockRecommend extends BlockCompetition {
  protected override ask(): void {
    this.lblAbout.text = text('land.aboutRecommended');
    this.ListView.rowClass = lumo.BlockRecommendItem;
    lumo.SceneOperModel.getLandRecommendList(this.tile).for(this, {
      shows: ({ recommend_shops }) => {
        const shops = recommend_shops.filter(isOpen).sort((a, b) => b.industry_addition - a.industry_addition);
        this.RefreshBlockData(shops, NOTHING_FITS);
      },
    });
  }
}

function isOpen({ building_type }: RecommendedShop): boolean {
  const smallest = lumo.ConfigBuildingSize.GetConfigByKey(building_type, 1);
  return smallest !== null && smallest.NeedCompanyLevel <= lumo.RoleData.CompanyLevel;
}
