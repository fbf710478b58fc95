import { notify } from '../../core/words.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { StaffModel } from '../../staff/model/StaffModel.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import { SUPERVISORS_TAB } from '../ShopCommand.ts';
import type { ShopStaffRow } from './ShopStaffItem.ts';

/** The supervisors of the open shop. The business competition lists its own through an heir. */
export class ShopJobList extends BasePanel {
  declare m_pListView: ListBox<ShopStaffRow>;
  declare Lbl_NullTips: Label;
  declare Btn_Job: ComButton;
  declare Btn_Train: ComButton;

  constructor() {
    super();
    this.initApp('shop/ShopJobList');
  }

  /** A competition's come by their job numbers, with gaps. */
  private get supervisors(): StaffModel[] {
    return Object.values(lumo.StaffData.getBuildShopCharge(lumo.ShopData.building_id));
  }

  override onCreate(): void {
    super.onCreate();
    this.tap(this.Btn_Job, this.onComClick);
    this.tap(this.Btn_Train, () => notify(lumo.StaffCommand.STAFF_TRAIN_UP, { list: this.supervisors }));
    this.onrefresh();
  }

  override onrefresh(): void {
    this.m_pListView.items = this.supervisors;
  }

  protected onComClick(): void {
    notify(lumo.ShopCommand.shop_upgrade_view, { index: SUPERVISORS_TAB });
  }
}
