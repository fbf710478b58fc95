import { CompanyHeadquartersOfficerPage } from './CompanyHeadquartersOfficerPage.ts';
import { PublicBuildingOfficer } from './PublicBuildingOfficer.ts';

/** The two directors of the headquarters. */
export class CompanyHeadquartersOfficer extends PublicBuildingOfficer {
  constructor() {
    super();
    this.pages.pageRender = CompanyHeadquartersOfficerPage;
  }
}
