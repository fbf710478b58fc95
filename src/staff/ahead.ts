// Staff and headhunting: what others need of the classes that are still to come. See docs/ahead.md.
import { unbuilt } from '../core/unbuilt.ts';

// ──

export const HeadhuntingCenterCommand = unbuilt.command({
  MAIN: 'HeadhuntingCenter_main',
});

// ──

export const HeadhuntingModule = {
  poach_staff_info: null as { staff_id: number } | null,
  panel_type: 0,
  RemoveStaffInWnd: unbuilt.ignore,
  clear: unbuilt.ignore,
};

// ──

export const StaffCommand = unbuilt.command(
  {
    STAFF_CENTER: 'staff_center',
    STAFF_HIRE: 'staff_hire',
    STAFF_TRAIN_UP: 'staff_train_up',
    STAFF_TRAIN_UP_STAR: 'staff_train_up_star',
  },
  {
    showStaffAdjustIn: unbuilt.sayMissing,
  },
);

// ──

export const StaffData = {
  getType: (position: number) => [
    Math.floor(position / 100000) % 100,
    Math.floor(position / 1000) % 100,
    position % 1000,
  ],
  getStaffName: unbuilt.gives(''),
  GetStaffScore: unbuilt.gives(0),
  GetIdleStaffNum: unbuilt.gives(0),
  GetAthleticsStaff: unbuilt.none,
  GetAthleticsStaffList: unbuilt.none,
  GetBuildStaffList: unbuilt.none,
  /** As nobody can be hired yet, no shop is said to lack its keeper or its staff. */
  GetShopkeeperData: unbuilt.gives<object | null>({}),
  isShopStaffNotFull: unbuilt.gives(false),
  addStaffToList: unbuilt.ignore,
  removeFromStaffList: unbuilt.ignore,
  setLeisureByBuildingId: unbuilt.ignore,
  SetAllShopKeeperData: unbuilt.ignore,
  declineStaffLoyal: unbuilt.ignore,
  clear: unbuilt.ignore,
};

// ──

export const StaffModel = {
  loadData: <Staff>(staff: Staff) => staff,
};

// ──

export const StaffModule = {
  GResStaffByUserItem: unbuilt.ignore,
};
