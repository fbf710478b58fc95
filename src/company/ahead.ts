// The company and its departments: what others need of the classes that are still to come. See docs/ahead.md.
import { unbuilt } from '../core/unbuilt.ts';

// ──

// ──

// ──

// ──

// ──

// ──

// ──

// ──

// ──

export const DevelopmentCommand = unbuilt.command({
  DevelopmentResearchPanel: 'DevelopmentResearch',
  DepartmentStaffView: 'DepartmentStaffView',
});

// ──

export const DevelopmentData = {
  departmentNegoTeam: unbuilt.none(),
  GetDevelopmentNegoTeam: unbuilt.none,
  GReqPublicPressureInfo: unbuilt.ignore,
  getSynthesisRateList: unbuilt.ignore,
};

// ──
