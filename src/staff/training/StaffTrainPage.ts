import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { StaffFilterUtil, type StaffPreset } from '../model/StaffFilterUtil.ts';
import type { StaffModel } from '../model/StaffModel.ts';
import type { TrainingWish } from '../StaffCommand.ts';
import { StaffTicks } from '../widgets/StaffTicks.ts';
import { StaffTrainItem, type TrainRow, type TrainStanding } from './StaffTrainItem.ts';

const NO_MORE_AT_ONCE = 710051;

/** Base of the training pages: those who qualify stand first, and as many as one batch takes are ticked. */
export abstract class StaffTrainPage extends StaffTicks<TrainingWish | undefined> {
  /** The wish by which the list is filtered; the popup may be opened again with another. */
  private followedWish: TrainingWish | undefined;

  constructor(skin: string, wish?: TrainingWish) {
    super(wish);
    this.followedWish = wish;
    this.initApp(`staff/staffTrain/${skin}`);
  }

  /** What his row says on this page. */
  protected abstract standingOf(staff: StaffModel): TrainStanding;
  /** Prices and chances for those who are ticked. */
  protected abstract showOffers(ticked: StaffModel[]): void;

  protected get rowClass() {
    return StaffTrainItem;
  }

  protected get preset(): StaffPreset {
    return StaffFilterUtil.startingOn(StaffFilterUtil.allFilterData, this.viewData);
  }

  protected get whyEmpty(): string {
    return text(lumo.StaffData.staff_list_count ? 'staff.train.nobody' : 'staff.nobodyYet');
  }

  protected override get most(): number {
    return lumo.RoleData.GetPeopleLimit();
  }

  protected override get tooManyText(): number {
    return NO_MORE_AT_ONCE;
  }

  protected records(): StaffModel[] {
    const offered = lumo.StaffData.recordsOf(this.viewData?.list).sort((a, b) => b.score - a.score);
    const hindered = new Set(offered.filter((staff) => !this.mayTick(staff)));
    return [...offered.filter((staff) => !hindered.has(staff)), ...hindered];
  }

  override onCreate(): void {
    super.onCreate();
    this.hear(lumo.StaffCommand.STAFF_TRAIN_CHOOSE_REFRESH, () => this.onrefresh());
    this.atEnd(() => lumo.UIMsgAnimManager.clearQueue());
  }

  override onrefresh(): void {
    if ((this.viewData ?? null) !== (this.followedWish ?? null)) {
      this.followedWish = this.viewData;
      this.organizer.startAgain(this.preset);
      this.ticks.clear();
    }
    super.onrefresh();
  }

  protected override listChanged(): void {
    if (!this.ticks.size) this.tickFromTop();
  }

  protected override rowOf(staff: StaffModel): TrainRow {
    return Object.assign(super.rowOf(staff), {
      isSelect: this.mayTick(staff) ? this.ticks.has(staff.staff_id) : undefined,
      standing: () => this.standingOf(staff),
    });
  }

  protected override showTicks(): void {
    super.showTicks();
    this.showOffers(this.ticked);
  }
}

export const idsOf = (staff: readonly StaffModel[]): number[] => staff.map(({ staff_id }) => staff_id);
