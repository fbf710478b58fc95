import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { HighPostsPage, highPostsOf } from '../court/HighPostsPage.ts';
import { OfficialType } from '../model/enums.ts';
import { OfficialUnionItem } from './OfficialUnionItem.ts';

/** The heads of the trade tree, each with the company that he keeps sealed. */
export class OfficialUnionView extends HighPostsPage {
  override onCreate(): void {
    super.onCreate();
    this.Lbl_Heading.text = text('official.union.heading');
    this.Lbl_Intro.text = text('official.union.intro');
    const rows = highPostsOf(OfficialType.Trade).map((post) => {
      const row = this.Group_Items.addChild(new OfficialUnionItem());
      row.setOfficialId(post);
      return row;
    });
    this.hear(lumo.OfficialCommand.OFFICIAL_UNION_REFRESH, () => rows.forEach((row) => row.onrefresh()));
    lumo.OfficialModule2.GReqIndustryDepartment();
  }
}
