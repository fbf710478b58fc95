/*
 * Turns a CollectRank into what HomeRankItem asks of a row: the value as formatted text behind a
 * worded caption, and the level as it came. The constructor picks the row's skin by name.
 */
import { text } from '../../../../core/words.ts';
import { lumo } from '../../../../lumo.ts';
import type { CollectRank } from '../../../../net/messages.ts';
import { HomeRankItem } from '../shared/HomeRankItem.ts';

const COLLECTED = 734211;

/** One player in the ranking of lovers' day. */
export class ChnValentineRankItem extends HomeRankItem<CollectRank> {
  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('activity/ChnValentine', 'ChnValentineItem');
  }

  protected scoreOf({ value }: CollectRank): string {
    return text(COLLECTED) + lumo.Utils.ConvertNumberCommon(value);
  }

  protected levelOf({ level }: CollectRank): number {
    return level;
  }
}
