/*
 * Asks which buildings compete for a block and lists them, the answer passing through
 * BlockCompetitionListRes to RefreshBlockData. The heading and the request sit in members of their
 * own, about and initView, which BcBlockRecommend replaces while keeping the rest.
 */
import type { TileGID } from '../../../../core/TileGID.ts';
import { text } from '../../../../core/words.ts';
import type { Label } from '../../../../engine/kit/Label.ts';
import { lumo } from '../../../../lumo.ts';
import type { GResBcLandCompetitionList } from '../../../../net/messages.ts';
import { BasePanel } from '../../../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../../../ui/pieces/ListBox.tsx';

const NO_COMPETITORS = 599072;

/** The player's other shops that would share their customers with one on the tapped block. */
export class BcBlockCompetition extends BasePanel<TileGID> {
  declare lblAbout: Label;
  declare ListView: ListBox;
  declare lblListTip: Label;

  /** The shop on the block, 0 without one. */
  buildingId = 0;

  constructor(protected readonly tile: TileGID) {
    super(tile);
    this.initApp('sceneOper/CompeteViewSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.lblAbout.text = this.about;
    this.initView();
  }

  protected get about(): string {
    return text('competition.aboutRivals');
  }

  protected initView(): void {
    const { ActivityBcData, ActivityBcModule, CompetitionItem, MapBlockManager } = lumo;
    const { col, row } = this.tile;
    const block = MapBlockManager.getBlock(col, row);
    // Without a block nothing is requested, and neither the rows nor the tip are set.
    if (!block) return;
    this.buildingId = block.shop?.buildingId ?? 0;
    this.ListView.rowClass = CompetitionItem;
    ActivityBcModule.GReqBcLandCompetitionList(ActivityBcData.curVisitFile ?? 0, col, row).for(this, {
      shows: (answer) => this.BlockCompetitionListRes(answer),
    });
  }

  /** The editor goes on reading the types after this has closed. */
  protected BlockCompetitionListRes({ compete_lands }: GResBcLandCompetitionList): void {
    // The block's own shop is no rival to itself. Filtering makes a new array, so sorting leaves
    // the answer untouched. Pairs of compete_land_num and competive (2,5), (1,9), (2,3) are listed
    // as (1,9), (2,3), (2,5).
    const others = compete_lands
      .filter(({ building_id }) => building_id !== this.buildingId)
      .sort((a, b) => a.compete_land_num - b.compete_land_num || a.competive - b.competive);
    // Types become keys, so repeated ones fold together: 7, 7, 9 give entries for 7 and 9. An
    // empty list replaces the earlier types with none.
    lumo.CompeteModel.CompeteType = Object.fromEntries(others.map(({ building_type }) => [building_type, 1]));
    this.RefreshBlockData(others, NO_COMPETITORS);
  }

  protected RefreshBlockData(rows: readonly unknown[], emptyTip: number): void {
    this.lblListTip.text = text(emptyTip);
    this.ListView.items = rows;
  }
}
