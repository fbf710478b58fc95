/*
 * Fills the introduction page of a single department: its texts, level, posts held, yield and a
 * list of duties that can be tapped. The subclasses differ in nothing but the type they fix, from
 * which the rest is looked up. onCreate shapes the duty list by how many features the type has,
 * then calls onrefresh, which writes the content and can run again to bring the figures up to
 * date.
 */
import { DepartmentType } from '../../../core/shared/departments.ts';
import { text } from '../../../core/words.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../../ui/pieces/ListBox.tsx';
import { buttonName, levelText, yieldName, yieldText } from '../figures.ts';
import { desks } from './desks.ts';
import { featuresOf } from './features.ts';

const SO_MANY_OF = 740455;

/** Something that a department does for the company, and the way to it. */
export interface Duty {
  picture: string;
  name: string;
  about: string;
  open: () => void;
}

/** Introduces a department, and says what it yields. A tab makes its page by name alone, so each type has its class. */
export abstract class DepartmentInfoPanel extends BasePanel {
  declare imgRoom: Image;
  declare imgDesk: Image;
  declare imgIcon: Image;
  declare lblName: Label;
  declare lblIntro: Label;
  declare lblLevel: Label;
  declare lblPosts: Label;
  declare lblYieldName: Label;
  declare lblYield: Label;
  declare duties: ListBox<Duty>;
  /**
   * A subclass sets this field after the constructor here has returned, so the constructor must
   * not read it; onCreate and onrefresh do.
   */
  protected abstract readonly type: number;

  constructor() {
    super();
    this.initApp('department/departmentInfoSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.duties.onItemTap(({ open }) => open());
    const { length } = featuresOf[this.type];
    // A single duty keeps the list's own rowSkin, which is the wide one. Two go side by side in
    // half tiles, three in thirds.
    if (length > 1) {
      this.duties.tiles = length;
      this.duties.rowSkin = length === 2 ? lumo.DutyHalfSkin : lumo.DutyThirdSkin;
    }
    this.onrefresh();
  }

  /** Posts may have been filled behind a row that was tapped. */
  override onrefresh(): void {
    const { type } = this;
    const { DepartmentData } = lumo;
    const { level } = DepartmentData.getDepartmentItem(type);
    this.imgRoom.source = `FDepartmentRoom_${type}_png`;
    [, this.imgDesk.tint] = desks[type];
    this.imgIcon.source = lumo.IconHelper.getDepartmentIcon(type);
    this.lblName.text = DepartmentData.getDepartmentName(type);
    this.lblIntro.text = DepartmentData.getDepartmentIntro(type);
    this.lblLevel.text = levelText(level);
    // Posts held are set against the level, since a department at level 5 is asked for 5 posts
    // before it can rise: with 3 held, the text gets 3 and 5.
    this.lblPosts.text = text(SO_MANY_OF, DepartmentData.countDepartmentStaffSumForMe(type), level);
    this.lblYieldName.text = yieldName(type);
    this.lblYield.text = yieldText(type, level);
    // place counts from 0 while pictures and texts count from 1: type 2, place 0 gives
    // FDepartment_Duty21_png and department.duty.2.1. The order in featuresOf thus ties action,
    // name and picture together.
    this.duties.items = featuresOf[type].map((open, place) => ({
      picture: `FDepartment_Duty${type}${place + 1}_png`,
      name: buttonName(type, place),
      about: text(`department.duty.${type}.${place + 1}`),
      open,
    }));
  }
}

export class DepartmentInfoPanel1 extends DepartmentInfoPanel {
  protected readonly type = DepartmentType.Personnel;
}

export class DepartmentInfoPanel2 extends DepartmentInfoPanel {
  protected readonly type = DepartmentType.Administration;
}

export class DepartmentInfoPanel3 extends DepartmentInfoPanel {
  protected readonly type = DepartmentType.Relations;
}

export class DepartmentInfoPanel4 extends DepartmentInfoPanel {
  protected readonly type = DepartmentType.Finance;
}

export class DepartmentInfoPanel5 extends DepartmentInfoPanel {
  protected readonly type = DepartmentType.Marketing;
}

export class DepartmentInfoPanel6 extends DepartmentInfoPanel {
  protected readonly type = DepartmentType.Purchase;
}

export class DepartmentInfoPanel7 extends DepartmentInfoPanel {
  protected readonly type = DepartmentType.Investment;
}

export class DepartmentInfoPanel8 extends DepartmentInfoPanel {
  protected readonly type = DepartmentType.Development;
}
