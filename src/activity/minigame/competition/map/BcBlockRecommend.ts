/*
 * Fills the panel of BcBlockCompetition with recommended kinds of shop instead of rivals. Only the
 * heading and the request differ; the rows and the tip for an empty list still go through
 * RefreshBlockData.
 */
import { text } from '../../../../core/words.ts';
import { lumo } from '../../../../lumo.ts';
import type { GResBcLandRecommendList, RecommendedShop } from '../../../../net/messages.ts';
import { BcBlockCompetition } from './BcBlockCompetition.ts';

const NOTHING_FITS = 599071;

/** The kinds of shop that would do best on the tapped block, as far as the company can build them. */
export class BcBlockRecommend extends BcBlockCompetition {
  protected override get about(): string {
    return text('competition.aboutRecommended');
  }

  protected override initView(): void {
    const { ActivityBcData, ActivityBcModule, BlockRecommendItem, MapBlockManager } = lumo;
    const { col, row } = this.tile;
    if (!MapBlockManager.getBlock(col, row)) return;
    this.ListView.rowClass = BlockRecommendItem;
    const asked = ActivityBcModule.GReqBcLandRecommendList(ActivityBcData.curVisitFile ?? 0, col, row);
    const shows = ({ recommend_shops }: GResBcLandRecommendList): void => {
      // Highest industry_addition first, sorted on the new array that filter returns.
      const shops = recommend_shops.filter(isOpen).sort((a, b) => b.industry_addition - a.industry_addition);
      this.RefreshBlockData(shops, NOTHING_FITS);
    };
    asked.for(this, { shows });
  }
}

function isOpen({ building_type }: RecommendedShop): boolean {
  // The smallest size decides for the whole kind. If it needs company level 5, a company at 5 sees
  // the kind and one at 4 does not; a kind without a size 1 is dropped.
  const smallest = lumo.ConfigBuildingSize.GetConfigByKey(building_type, 1);
  return smallest !== null && smallest.NeedCompanyLevel <= lumo.RoleData.CompanyLevel;
}
