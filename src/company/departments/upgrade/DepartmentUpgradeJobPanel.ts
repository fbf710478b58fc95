/*
 * Fills one page of a department's posts, using the item views that the skin already holds. The
 * pager hands over a page number together with the data of the whole department; each item gets
 * its own slot and one of three looks: held, open to an appointment, or grey. On the way the page
 * remembers a post that can be filled, which the department's panel later asks for as the target
 * of its guide.
 */
import type { Department } from '../../../../data/schema/messages.d.ts';
import type { Group } from '../../../engine/display/Group.ts';
import { lumo } from '../../../lumo.ts';
import type { StaffModel } from '../../../staff/model/StaffModel.ts';
import { UIPageDelegate } from '../../../ui/controls/UIPage.ts';
import { postName } from '../figures.ts';
import type { DepartmentJobItem } from './DepartmentJobItem.ts';

export const POSTS_A_PAGE = 10;

export interface DepartmentPosts {
  departmentInfo: Department;
  /** By slot. */
  staff_list: readonly (StaffModel | undefined)[];
  /** The vacant slots. */
  cur_need_position: readonly number[];
}

/** Ten posts of a department. */
export class DepartmentUpgradeJobPanel extends UIPageDelegate {
  /** Rows of posts. */
  declare grpRows: Group;
  private openPost: DepartmentJobItem | null = null;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('department', 'departmentUpgradeJobSkin');
  }

  get items(): DepartmentJobItem[] {
    return this.grpRows.children.flatMap((row) => (row as Group).children as DepartmentJobItem[]);
  }

  override dataChanged(_entry: unknown, page: number, posts: DepartmentPosts): void {
    const { departmentInfo, staff_list, cur_need_position } = posts;
    // Cleared first: if the view is filled again and no post on it is vacant, the item found
    // before must not remain.
    this.openPost = null;
    for (const [index, item] of this.items.entries()) {
      // Slots count from 1, pages and items from 0. On page 2 the item at index 3 gets slot 10 * 2
      // + 3 + 1 = 24.
      const slot = POSTS_A_PAGE * page + index + 1;
      const holder = staff_list[slot];
      Object.assign(item, { departmentInfo, staff_list, m_iIndex: slot });
      item.setJobName(postName(slot));
      if (holder) {
        item.setHeadImg(holder.head, holder.savvy);
      } else if (cur_need_position.includes(slot)) {
        item.setAppoint();
        this.openPost = item;
      } else {
        item.setGrayImg();
      }
    }
  }

  /** The last of the page's posts that can be filled. */
  getAppointView(): DepartmentJobItem | null {
    return this.openPost;
  }
}
