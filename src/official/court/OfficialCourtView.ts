/*
 * Lists the five highest regional posts, each with its mansion. The rows are created once and then
 * refilled by index, so the posts, the rows and MANSIONS must keep one order, with the president
 * first. News of the buildings refills only the mansions; a full refresh sets the holders as well.
 */
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { OfficialType } from '../model/enums.ts';
import { HighPostsPage, highPostsOf } from './HighPostsPage.ts';
import { PALACE } from './mansions.ts';
import { OfficialCourtItem } from './OfficialCourtItem.ts';

/** In the order of the posts. */
const MANSIONS = [PALACE, 5001, 5002, 5003, 5004];

/** The heads of the regional tree, each beside his mansion. */
export class OfficialCourtView extends HighPostsPage {
  private items: OfficialCourtItem[] = [];

  override onCreate(): void {
    super.onCreate();
    this.Group_Banner.visible = false;
    this.Lbl_About.visible = true;
    this.Lbl_About.text = text('official.court.intro');
    // The rows must exist before onrefresh, which reaches for them by index.
    this.items = highPostsOf(OfficialType.Regional).map(() => this.Group_Items.addChild(new OfficialCourtItem()));
    this.hear(lumo.OfficialCommand.COURT_BUILDINGS, this.setMansionData);
    this.onrefresh();
  }

  override onrefresh(): void {
    for (const [n, post] of highPostsOf(OfficialType.Regional).entries()) this.items[n].setOfficialId(post);
    this.setMansionData();
  }

  private setMansionData(): void {
    // A building that is not listed is passed on as undefined, and the row then hides its mansion.
    this.items.forEach((item, n) => item.setMansionData(lumo.OfficialModule.buildings[MANSIONS[n]]));
  }
}
