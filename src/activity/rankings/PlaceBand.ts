import { text } from '../../core/words.ts';
import type { GResRewards } from '../../net/messages.ts';
import { lumo } from '../../lumo.ts';
import { RankRewardRow } from '../awards/RankRewardRow.ts';

const TEXT = { place: 'rankings.place', places: 'rankings.places' };

/** A range of places with what the server gives for them. */
export abstract class PlaceBand<Row> extends RankRewardRow<Row> {
  constructor(skinName: string) {
    super();
    this.skinName = lumo.Utils.getAppSkin('activity', skinName);
  }

  protected showBand(first: number, last: number, rewards: GResRewards | null): void {
    const place = first === last ? text(TEXT.place, first) : text(TEXT.places, first, last);
    this.showReward(place, first, lumo.ActivityData.parseReward(rewards));
  }
}
