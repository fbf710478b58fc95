/*
 * Maps each department type to the actions of its feature buttons, which open views by sending
 * commands through notify. The place in an array carries meaning: CompanyDepartmentPanel and
 * DepartmentInfoPanel use it to pick the button, its name, and the picture and text of the duty.
 * Moving or adding an entry therefore means changing those along with it.
 */
import { DepartmentType } from '../../../core/shared/departments.ts';
import { notify } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';

const NO_CLAN = 307012;
/**
 * The publicity and the purchase buttons open the same view and differ in this tab number.
 */
const [PUBLICITY_TAB, PURCHASE_TAB] = [0, 1];

/**
 * A ClanId of 0 or none ends in the message instead of the view.
 */
function exchangeSilver(): void {
  if (lumo.ClanInfo.ClanId) notify(lumo.ClanCommand.ClanSilverExchangeView);
  else lumo.MessageTip.AddMessageError2Tag(NO_CLAN);
}

/** What each department's buttons do, in their order. */
export const featuresOf: Record<number, readonly (() => void)[]> = {
  [DepartmentType.Personnel]: [
    () => notify(lumo.StaffCommand.STAFF_MANAGE_LOYAL),
    () => notify(lumo.StaffCommand.STAFF_FIRE),
  ],
  [DepartmentType.Administration]: [() => notify(lumo.StaffCommand.STAFF_TRAIN_BASE)],
  [DepartmentType.Relations]: [
    () => notify(lumo.ShopCommand.SHOP_PUBLICIZE_VIEW, PUBLICITY_TAB),
    () => notify(lumo.RobbedCommand.RobbedRelationsView),
  ],
  [DepartmentType.Finance]: [exchangeSilver, () => notify(lumo.CompanyCommand.COMPANYREPORT)],
  [DepartmentType.Marketing]: [
    // No company is chosen yet.
    () => notify(lumo.RoleCommand.SHOP_SURVEY),
    () => notify(lumo.BuildingCommand.BUILDING_VIEW),
    () => notify(lumo.RobbedCommand.RobbedMarketingView),
  ],
  [DepartmentType.Purchase]: [() => notify(lumo.ShopCommand.SHOP_PUBLICIZE_VIEW, PURCHASE_TAB)],
  [DepartmentType.Investment]: [() => notify(lumo.SocialInvestCommand.INVEST_DIVIDENT)],
  [DepartmentType.Development]: [
    () => notify(lumo.DevelopmentCommand.DevelopmentResearchPanel),
    () => notify(lumo.DevelopmentCommand.DepartmentStaffView),
  ],
};
