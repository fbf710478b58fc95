/** Families of main tasks: the task's id rounded down to a thousand. */
export enum TaskType {
  HIRE = 1000,
  BUY_LAND = 2000,
  BUILD_SHOP = 3000,
  PROMOTE = 4000,
  PUBLIC = 5000,
  UPGRADE_COMPANY = 6000,
  UPGRADE_STAFF = 8000,
  UPGRADE_SHOP = 12000,
  BUILD_ENV = 37000,
}
