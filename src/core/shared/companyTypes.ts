/** Sort keys of the shop list. */
export enum ShopOrderType {
  SOT_STAFF_NUM = 1,
  SOT_INVENTORY = 2,
  SOT_POPULARITY = 3,
}

/** Sort and filter kinds of the headhunting lists. */
export enum HeadhuntingFilerType {
  Order_Level = 1,
  Order_Skill = 2,
  Order_Loyal = 3,
  Order_Star_Level = 4,
  Filter_Level = 5,
  Filter_Skill = 6,
  Filter_Salary = 7,
  Filter_Loyal = 8,
  Filter_Savvy = 9,
  Filter_Post = 10,
}

/** The department whose team negotiates. */
export enum DepartmentSign {
  NEGOTIATION_TEAM = 1,
  PUBLICK_DEPARTMENT = 2,
  MARKETING_DEPARTMENT = 3,
  DEVELOPMENT_DEPARTMENT = 4,
}

/** Where an item is used: from the bag, or on a member of staff. */
export enum PropUseType {
  PUT_BAG = 1,
  PUT_STAFF = 2,
}

export enum BagTabConfig {
  BTC_LIST = 1,
  BTC_PIECE = 2,
}

export enum BagSwitchType {
  BST_LIST = 1,
  BST_ITEM = 2,
}

/** The rows of the sort-and-filter popup. */
export enum UIOrganizeHelperType {
  ORDER = 0,
  FILTER = 1,
}
