import { lumo } from '../../../lumo.ts';
import { OfficialStriveRankPage } from './OfficialStriveRankPage.ts';

export class OfficialStriveAreaRank extends OfficialStriveRankPage {
  protected get posts(): number[] {
    return [lumo.ConfigOfficial.PresidentId.Regional, 2103, 2203, 2303, 2403];
  }
}
