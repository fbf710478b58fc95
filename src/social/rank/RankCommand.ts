import { FeatureCommand } from '../../core/FeatureCommand.ts';
import { note, text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { unbuiltView } from '../../ui/panel/viewNames.ts';

const TITLE = 400700;

export class RankCommand extends FeatureCommand {
  static readonly RANK_INFO = this.answers('rank_info', () => {
    const { AppConfig, SourceUtils, UpManager } = lumo;
    const hostKeepsOne = SourceUtils.isWanBa() && AppConfig.OPEN_DATA;
    const tabs = [
      { title: 400780, view: unbuiltView('RankWorld') },
      { title: 400701, view: unbuiltView('RankCompany') },
      ...(hostKeepsOne ? [{ title: 744200, view: unbuiltView('QQRank') }] : []),
      { title: 400702, view: unbuiltView('RankClan') },
      { title: 400750, view: unbuiltView('RankShop') },
      { title: 400760, view: unbuiltView('RankBuilding') },
      { title: 400770, view: unbuiltView('RankDreamLand') },
    ];
    const [titles, views] = [tabs.map(({ title }) => text(title)), tabs.map(({ view }) => view)];
    UpManager.tabView(text(TITLE), titles, views, 0);
    UpManager.setTitleIcon('Rank');
  });

  static readonly RANK_WORLD_REFRESH = note('rank_world_refresh');
  static readonly RANK_SHOP_REFRESH = note('rank_shop_refresh');
  static readonly RANK_BUILDING_REFRESH = note('rank_building_refresh');
  static readonly RANK_DREAM_LAND_REFRESH = note('rank_dream_land_refresh');
  static readonly RANK_QQRank_REFRESH = note('rank_QQrank_refresh');
}
