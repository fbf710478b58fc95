import { text } from '../../../../core/words.ts';
import { lumo } from '../../../../lumo.ts';
import { ConfigProto } from '../../../../net/ConfigProto.ts';
import type { RankReward } from '../../../../net/messages.ts';
import { isWaiting } from '../../../../net/request.ts';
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
    this.itemList.items = lumo.ChnValentineData.rewardData;
    this.hear(lumo.ActivityCommand.ChnValentineRewardRankView_Refresh, () => this.onrefresh());
    this.onrefresh();
  }

  override onrefresh(): void {
    const { myRank } = lumo.ChnValentineRewardRankData;
    // Until the ranking has come, nobody knows whether the player is in it.
    const unranked = isWaiting(ConfigProto.GReqNewSingleCollectTaskRank) ? '' : text(TEXT.unranked);
    this.label_myRank.text = `<color=#3ed5e3>${text(TEXT.mine)}</color>${myRank < 0 ? unranked : myRank}`;
  }
}
