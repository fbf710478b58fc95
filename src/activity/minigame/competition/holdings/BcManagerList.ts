import { notify } from '../../../../core/words.ts';
import { lumo } from '../../../../lumo.ts';
import { ShopJobList } from '../../../../shop/staff/ShopJobList.ts';

/** The managers of a competition's shop, who need no training. */
export class BcManagerList extends ShopJobList {
  override onCreate(): void {
    super.onCreate();
    this.Btn_Train.visible = false;
  }

  protected override onComClick(): void {
    notify(lumo.ActivityBcCommand.BC_CREATE_MANAGER_JOB);
  }
}
