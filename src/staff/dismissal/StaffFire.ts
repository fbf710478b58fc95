import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { StaffPost } from '../model/posts.ts';
import { StaffFilterUtil, type StaffPreset } from '../model/StaffFilterUtil.ts';
import type { StaffModel } from '../model/StaffModel.ts';
import { StaffTickList } from '../widgets/StaffTickList.ts';
import { askToDismiss, severanceOf } from './dismissal.ts';
import { StaffFireItem } from './StaffFireItem.ts';

/** Dismisses several at once. Those who would be missed least stand first. */
export class StaffFire extends StaffTickList {
  constructor() {
    super();
    this.initApp('staff/StaffFireSkin');
  }

  protected get rowClass() {
    return StaffFireItem;
  }

  protected get preset(): StaffPreset {
    return StaffFilterUtil.allFilterData;
  }

  protected get whyEmpty(): string {
    return text('staff.nobodyYet');
  }

  protected records(): StaffModel[] {
    const hasPost = ({ position }: StaffModel): number => Number(position !== StaffPost.IDLE);
    return lumo.StaffData.everybody.sort((a, b) => hasPost(a) - hasPost(b) || a.score - b.score);
  }

  protected override showTicks(): void {
    super.showTicks();
    this.Btn_Com.price = this.ticks.size ? severanceOf(this.ticked) : null;
  }

  protected act(ticked: StaffModel[]): void {
    askToDismiss(ticked);
  }
}
