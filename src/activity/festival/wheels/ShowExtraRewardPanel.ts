/*
 * Shows the contents of one reward bundle as tiles. The constructor passes the bundle on as view
 * data and names the skin; `onCreate` later parses it into entries and hands them to `showPrizes`.
 * Heirs such as the score gift's panel run this `onCreate` first, then wire the button.
 */
import { lumo } from '../../../lumo.ts';
import type { GResRewards } from '../../../net/messages.ts';
import type { ComButton } from '../../../ui/controls/ComButton.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../../ui/pieces/ListBox.tsx';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { type PrizePlace, prizePlaces } from '../../awards/PrizeStage.tsx';
import type { ServerRewardEntry } from '../../awards/rewardEntries.ts';
import { columnsFor, heightFor } from './prizeTiles.ts';

/** What a milestone, a pool or a gift holds. Heirs show the button and let it claim. */
export class ShowExtraRewardPanel extends BasePanel<GResRewards | null> {
  declare imgPlace: Image;
  declare btn_get: ComButton;
  declare lbl_tip: Label;
  declare m_ListView: ListBox<ServerRewardEntry>;
  /** Where the gift comes from. */
  protected readonly place: PrizePlace = 'capsule';

  constructor(rewards: GResRewards | null) {
    super(rewards);
    this.initApp('mall/TimeLimit/ShowExtraRewardPanelSkin');
  }

  override onCreate(): void {
    super.onCreate();
    // Read here rather than in the constructor, where an heir's own `place` would not be set yet.
    this.imgPlace.source = prizePlaces[this.place];
    this.showPrizes(lumo.ActivityData.ParseServerGResRewards(this.viewData));
  }

  /**
   * Columns and height come from the same count as the items, so a new list must pass through
   * here.
   */
  protected showPrizes(prizes: readonly ServerRewardEntry[]): void {
    this.m_ListView.items = prizes;
    this.m_ListView.tiles = columnsFor(prizes.length);
    this.m_ListView.height = heightFor(prizes.length);
  }
}
