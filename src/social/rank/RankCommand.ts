/*
 * Opens the ranking window with its tabs and defines the notes that say a list has come. A list is
 * stored in `RankData` before its note goes out, so a listener finds the new rows there.
 */
import { FeatureCommand } from '../../core/FeatureCommand.ts';
import { note, text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';

const TITLE = 400700;

export class RankCommand extends FeatureCommand {
  static readonly RANK_INFO = this.answers('rank_info', () => {
    const { AppConfig, SourceUtils, UpManager } = lumo;
    // Both conditions must hold for the seventh tab, which then stands third; otherwise there are
    // six.
    const hostKeepsOne = SourceUtils.isWanBa() && AppConfig.OPEN_DATA;
    const tabs = [
      { title: 400780, view: 'RankWorld' as const },
      { title: 400701, view: 'RankCompany' as const },
      ...(hostKeepsOne ? [{ title: 744200, view: 'QQRank' as const }] : []),
      { title: 400702, view: 'RankClan' as const },
      { title: 400750, view: 'RankShop' as const },
      { title: 400760, view: 'RankBuilding' as const },
      { title: 400770, view: 'RankDreamLand' as const },
    ];
    // Both arrays come from the same `tabs`, so a title and its view share an index: 1 is 400701
    // with `RankCompany`.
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
