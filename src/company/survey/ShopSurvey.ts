import { freshAtLogout } from '../../core/atLogout.ts';
import { dictionary } from '../../core/tables/KeyedTable.ts';
import { notify } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { ConfigProto } from '../../net/ConfigProto.ts';
import type { ShopSurveyTarget, SurveyedShop } from '../../net/messages.ts';
import { query, request } from '../../net/request.ts';

interface SurveyedShops {
  list: SurveyedShop[];
  clanId: number;
  clanLevel: number;
}

/** Looks into the shops of other companies, for as long as a survey lasts. */
export class ShopSurvey {
  static CompanyList: ShopSurveyTarget[] = [];
  /** By the company's id. */
  static ShopSurveyList = dictionary<SurveyedShops>();

  static readonly clear = freshAtLogout(this);

  /** Costs gold: the caller has asked and checked. */
  static GeqShopSurvey(target_rid: number) {
    const open = (): void => notify(lumo.RoleCommand.SHOP_SURVEY, target_rid);
    const openIfPaid = ({ list }: { list: ShopSurveyTarget[] }): void => {
      if (list.some((company) => company.target_rid === target_rid)) open();
    };
    return request(
      ConfigProto.GeqShopSurvey,
      { target_rid },
      { pays: true, answered: open, reads: () => this.GeqShopSurveyCompanyList().for({}, openIfPaid) },
    );
  }

  static GeqShopSurveyCompanyList() {
    return query(ConfigProto.GeqShopSurveyTarget, {}, ({ list }) => {
      this.CompanyList = list;
      notify(lumo.RoleCommand.CanSelectCompany);
    });
  }

  static GReqShopSurveyList(target_rid: number) {
    return query(ConfigProto.GReqShopSurveyList, { target_rid }, (answer) => {
      this.ShopSurveyList[target_rid] = {
        list: answer.list,
        clanId: answer.target_clan_id,
        clanLevel: answer.target_clan_level,
      };
      notify(lumo.RoleCommand.ShopSurveyRefresh, answer);
    });
  }
}
