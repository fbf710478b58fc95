/** The choice lists of `RadioList` that the code names. */
export class RadioListKey {
  static readonly RLK_ROLE_VIP_SILVER = 'Role_VIP_Silver';
  static readonly RLK_SKILL_SILVER = 'Role_Skill_Silver';
  static readonly RLK_SHOP_PURCHASE_CASH = 'Shop_Purchase_Cash';
  static readonly RLK_COMPANY_DIVIDEND_CASH = 'Company_Dividend_Cash';
  static readonly RLK_COMPANY_CAPTITAL_PERSONALCASH = 'Company_Capital_PersonalCash';
  static readonly RLK_CLAN_SKILL_CASH = 'Clan_Skill_Cash';
  static readonly RLK_MALL_PURCHASE = 'Mall_Purchase';
}
