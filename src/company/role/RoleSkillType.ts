/** The role's skills. Their values are in thousandths, but for `TrainRate` and `SilverManagement`, which count. */
export enum RoleSkillType {
  BussinessManager = 1,
  TrainRate = 2,
  EnvironmentMaster = 3,
  PurchasingManagement = 4,
  InventoryManagement = 5,
  OperatingManagement = 6,
  ScaleManagement = 7,
  PriceStrategy = 8,
  SilverManagement = 9,
  ConstructionManagement = 10,
  SalaryAdministration = 11,
}
