// The company and its departments: what others need of the classes that are still to come. See docs/ahead.md.
import { unbuilt } from '../core/unbuilt.ts';
import { lumo } from '../lumo.ts';

// ──

export const CompanyAwardItemType = {
  LAND: 1,
  STAFFNUM: 2,
  HR: 3,
  STAFFSCOREADDITION: 4,
  LEVELADDITION: 5,
  VISITCUSTOMERLIMIT: 6,
};

// ──

export const CompanyCommand = unbuilt.command(
  {
    COMPANYREPORT: 'companyr_report',
    COMPANY: 'company',
    DIVIDEND: 'dividend',
    ExpectedIncome: 'ExpectedIncome',
  },
  {
    refresh_CompanyCapitalPanel: 'refresh_CompanyCapitalPanel',
    refresh_CompanyInfoPanel: 'refresh_CompanyInfoPanel',
  },
);

// ──

export const CompanyModule = {
  ShareholderResp: unbuilt.ignore,
};

// ──

export const ConfigCompanyLevel = {
  GetAwardNum: unbuilt.gives(0),
  GetNeedNum: (level: number, _need: 1): number => lumo.Config.CompanyLevel[level]?.Income ?? 0,
  GetLevelLimit: (): number => Math.max(...Object.values(lumo.Config.CompanyLevel).map((row) => row.CompanyLv)),
  checkCompanyCanUpgrade: unbuilt.gives(false),
  getNeedRedPointDepartments: unbuilt.none,
};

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
