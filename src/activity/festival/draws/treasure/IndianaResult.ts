/*
 * Shows how a treasure of a past round ended: its shares, and the winner if there is one. All of
 * it is read once from the detail given at the start, and the panel listens for no news. The
 * wording of shares and rounds comes from the same helpers that the other treasure panels use.
 */
import { rich, text } from '../../../../core/words.ts';
import type { Label } from '../../../../engine/kit/Label.ts';
import { lumo } from '../../../../lumo.ts';
import type { GResItemDetailInfo } from '../../../../net/messages.ts';
import type { ItemIcon } from '../../../../ui/icons/ItemIcon.ts';
import { BasePanel } from '../../../../ui/panel/BasePanel.ts';
import type { Meter } from '../../../../ui/pieces/Meter.tsx';
import type { Rich } from '../../../../ui/pieces/Rich.ts';
import { awaitsDraw } from './TimelimitIndianaData.ts';
import { roundWord, shareSold } from './wording.ts';

const TEXT = { soldOut: 716904, about: 716952, shares: 716953, winner: 716954, nobody: 716955 };

/** Who has won a treasure of a round that is over, if anybody. */
export class IndianaResult extends BasePanel<GResItemDetailInfo> {
  declare lbl_describe: Label;
  declare lbl_name: Label;
  declare lbl_count: Label;
  declare item_icon: ItemIcon;
  declare progress: Meter;
  declare lbl_countTip: Label;
  declare lbl_gainer: Rich;

  constructor(detail: GResItemDetailInfo) {
    super(detail);
    this.initApp('activity/TimelimitIndiana/IndianaResult');
  }

  override onCreate(): void {
    super.onCreate();
    const { itemId, num, round, allTime, timeLimit, isGet, getServer, getName } = this.viewData;
    const name = lumo.IconHelper.getItemName(itemId);
    this.lbl_describe.text = text(TEXT.about, roundWord(round), name);
    this.lbl_name.text = name;
    this.lbl_count.text = `×${lumo.Utils.ConvertNumberCommon(num)}`;
    this.item_icon.setItemId(itemId);
    this.progress.progress = [allTime, timeLimit];
    this.progress.figure.text = shareSold(this.viewData);
    // With 60 of 100 sold the text gets 60 and 40, the sold shares and the rest.
    this.lbl_countTip.text = text(TEXT.shares, allTime, timeLimit - allTime);
    // A winner goes first, with empty text for a server or name that is absent. Without one,
    // awaitsDraw tells a treasure whose draw is still due from one that nobody won; the latter
    // text is given timeLimit.
    if (isGet) this.lbl_gainer.text = rich(TEXT.winner, getServer ?? '', getName ?? '');
    else this.lbl_gainer.text = awaitsDraw(this.viewData) ? rich(TEXT.soldOut) : rich(TEXT.nobody, timeLimit);
  }
}
