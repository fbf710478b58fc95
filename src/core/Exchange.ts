import { Config, type Row } from './tables/Config.ts';

type Rate = Row<'Exchange'> | undefined;

/** The exchange rates by name; what the two values of a row mean is for each feature to know. */
export class Exchange {
  static get Cd_Gold(): Rate {
    return Config.Exchange.Cd_Gold;
  }

  static get Cash_Gold(): Rate {
    return Config.Exchange.Cash_Gold;
  }

  static get Silver_Gold(): Rate {
    return Config.Exchange.Silver_Gold;
  }

  static get Silver_VIP(): Rate {
    return Config.Exchange.Silver_VIP;
  }

  static get Gold_VIP(): Rate {
    return Config.Exchange.Gold_VIP;
  }

  static get RoleSkil_Silver(): Rate {
    return Config.Exchange.RoleSkil_Silver;
  }

  static get RolePrestige_Cash(): Rate {
    return Config.Exchange.RolePrestige_Cash;
  }

  static get PurchaseCd_Gold(): Rate {
    return Config.Exchange.PurchaseCd_Gold;
  }

  static get DonationNum_Cash(): Rate {
    return Config.Exchange.DonationNum_Cash;
  }
}
