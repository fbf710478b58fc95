import { lumo } from '../../../lumo.ts';
import { OfficialStriveRankPage } from './OfficialStriveRankPage.ts';

export class OfficialStriveIndustryRank extends OfficialStriveRankPage {
  protected get posts(): number[] {
    return [lumo.ConfigOfficial.PresidentId.Trade, 1103, 1203, 1303, 1403];
  }
}
