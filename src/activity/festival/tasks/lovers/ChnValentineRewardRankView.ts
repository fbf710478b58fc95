/*
 * Lists the reward tiers from ChnValentineData and, above them, the player's own place from
 * ChnValentineRewardRankData. The place is drawn at once from what is stored and again when the
 * ranking has been answered.
 */
import { text } from '../../../../core/words.ts';
import { lumo } from '../../../../lumo.ts';
import type { RankReward } from '../../../../net/messages.ts';
import { BasePanel } from '../../../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../../../ui/pieces/ListBox.tsx';
import type { Rich } from '../../../../ui/pieces/Rich.ts';

const TEXT = { mine: 745404, unranked: 340206 };

/** What the places in the ranking of lovers' day bring. */
export class ChnValentineRewardRankView extends BasePanel {
  declare itemList: ListBox<RankReward>;
  declare label_myRank: Rich;

  constructor(viewData?: unknown) {
    super(viewData);
    this.initApp('activity/ChnValentine/ChnValentineRewardRankSkin');
  }

  override onCreate(): void {
    super.onCreate();
    // Set once, on opening: a refresh rewrites the player's place and leaves the tiers alone.
    this.itemList.items = lumo.ChnValentineData.rewardData;
    this.hear(lumo.ActivityCommand.ChnValentineRewardRankView_Refresh, () => this.onrefresh());
    lumo.ChnValentineRewardRankData.getRankList();
    this.onrefresh();
  }

  override onrefresh(): void {
    const { myRank, isKnown } = lumo.ChnValentineRewardRankData;
    // Until the ranking has come, nobody knows whether the player is in it.
    const unranked = isKnown ? text(TEXT.unranked) : '';
    // A myRank of 7 ends the line in 7. At -1 it ends in the words for being unranked, or in
    // nothing while isKnown is false.
    this.label_myRank.text = `<color=#3ed5e3>${text(TEXT.mine)}</color>${myRank < 0 ? unranked : myRank}`;
  }
}
