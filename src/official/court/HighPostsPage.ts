import type { Group } from '../../engine/display/Group.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { OfficialType } from '../model/enums.ts';
import { GROUPS, presidentOf, TOP_LEVEL } from '../model/posts.ts';

/** The president, then the heads of the four groups. */
export const highPostsOf = (tree: OfficialType): number[] => [
  presidentOf(tree),
  ...GROUPS.map((group) => presidentOf(tree) + 100 * group + TOP_LEVEL),
];

/** A page of the hall with a row for each of a tree's five highest posts. */
export abstract class HighPostsPage extends BasePanel {
  declare Group_Banner: Group;
  declare Lbl_Heading: Label;
  declare Lbl_Intro: Label;
  /** In place of the banner, where the rows' own pictures need the room. */
  declare Lbl_About: Label;
  declare Group_Items: Group;

  constructor() {
    super();
    this.initApp('Official/mansion/OfficialCourtViewSkin');
  }
}
