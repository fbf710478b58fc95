// Staff and headhunting: what others need of the classes that are still to come. See docs/ahead.md.
import { unbuilt } from '../core/unbuilt.ts';

// ──

export const HeadhuntingCenterCommand = unbuilt.command({
  MAIN: 'HeadhuntingCenter_main',
  SECOND: 'HeadhuntingCenter_second',
});

// ──

export const HeadhuntingModule = {
  poach_staff_info: null as { staff_id: number } | null,
  panel_type: 0,
  RemoveStaffInWnd: unbuilt.ignore,
  clear: unbuilt.ignore,
};
