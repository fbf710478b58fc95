/*
 * Fills one page of a shop's posts and the line about what vacancies cost. The pager calls
 * `dataChanged` with the page number, from which each cell gets its job number; that number then
 * picks the holder, the name and the look of the cell.
 */
import type { DepartmentJobItem } from '../../company/departments/upgrade/DepartmentJobItem.ts';
import { text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import { lumo } from '../../lumo.ts';
import type { StaffModel } from '../../staff/model/StaffModel.ts';
import { UIPageDelegate } from '../../ui/controls/UIPage.ts';
import type { Rich } from '../../ui/pieces/Rich.ts';
import { colours } from '../../ui/skins/look.ts';
import { jobs } from '../model/formulas.ts';
import type { ShopRecord } from '../model/records.ts';
import { lossLine, postName } from './posts.ts';

export const JOBS_A_PAGE = 10;
const BEYOND_ITS_SIZE = 508858;

/**
 * What each page is given. A place without a holder is `undefined`, and `max_charge_id` is the
 * highest job that can be filled now.
 */
export interface ShopPosts {
  shop: ShopRecord;
  /** By job number. */
  charge_data_list: readonly (StaffModel | undefined)[];
  max_charge_id: number;
}

/** Ten posts of a shop, and what its vacancies cost. */
export class ShopUpgradeJobPanel extends UIPageDelegate {
  declare grpRows: Group;
  declare lblLoss: Rich;
  /** The last of the page's posts that can be filled. */
  appointCell: DepartmentJobItem | null = null;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('shop', 'ShopUpgradeJobSkin');
  }

  get cells(): DepartmentJobItem[] {
    return this.grpRows.children.flatMap((row) => (row as Group).children as DepartmentJobItem[]);
  }

  override dataChanged(_entry: unknown, page: number, { shop, charge_data_list, max_charge_id }: ShopPosts): void {
    const topLevel = lumo.ShopData.GetShopLimitLevel(shop.building_type, shop.scale_size);
    // Cleared first, so that a page without vacancies does not keep a cell from an earlier
    // filling.
    this.appointCell = null;
    for (const [place, cell] of this.cells.entries()) {
      // Pages and places count from 0: page 1, place 3 is the 13th job after the first
      // supervisor's.
      const job = JOBS_A_PAGE * page + place + jobs.firstSupervisor;
      const holder = charge_data_list[job];
      Object.assign(cell, { m_iType: lumo.DepartmentJobItem.JOB_SHOP, m_iIndex: job - 1, m_pStaffInfo: holder });
      cell.setJobName(job > topLevel ? text(BEYOND_ITS_SIZE) : postName(job));
      // The limit is tested before the holder, so a post beyond it is grey in either case.
      if (job > max_charge_id) cell.setGrayImg();
      else if (holder) cell.setHeadImg(holder.head, holder.savvy);
      else (this.appointCell = cell).setAppoint();
    }
    this.lblLoss.text = lossLine(shop, colours.unmet);
  }
}
