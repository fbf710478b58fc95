/*
 * Draws one record as a thumb, a sentence with a link, and a time. New data runs dataChanged,
 * which takes picture and sentence from describe, and a tap on the link hands the same data to
 * follow. A subclass can change those two methods and keep the wiring.
 */
import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { rich } from '../../core/words.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { Rich } from '../../ui/pieces/Rich.ts';
import { RichTextEvent } from '../../ui/text/RichTextEvent.ts';
import { showPerson } from '../people.ts';
import { AGAINST, IN_FAVOUR, type VoteRow } from './clanSums.ts';

export const BACKED = 741193;
const TEXT = { inFavour: 741197, against: 741200 };

export class VoteInfoItem extends ListItemRenderer<VoteRow> {
  declare side_image: Image;
  declare info_label: Rich;
  declare time_label: Label;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('Official', 'VoteInfoItemSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    // The data is read at the tap, not when the listener is set, so the link follows whatever
    // record the row shows by then.
    this.listen(this.info_label, RichTextEvent.Link, () => this.data && this.follow(this.data));
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    [this.side_image.source, this.info_label.text] = this.describe(this.data);
    this.time_label.text = lumo.Utils.dateFormat('yyyy-MM-dd hh:mm', this.data.time);
  }

  /** The thumb is for the holder: a vote in favour of removing him turns it down. */
  protected describe({ type, nick, num }: VoteRow): [picture: string, line: string] {
    const amount = lumo.Utils.ConvertNumberCommon(num);
    if (type === IN_FAVOUR) return ['FOfficial_ThumbDown_png', rich(TEXT.inFavour, 1, nick ?? '', amount)];
    if (type === AGAINST) return ['FOfficial_ThumbUp_png', rich(TEXT.against, 1, nick ?? '', amount)];
    // A backer's row comes with type undefined, which equals neither 0 nor 1 and so ends up here.
    return ['FOfficial_ThumbUp_png', rich(BACKED, 1, nick ?? '', amount)];
  }

  protected follow({ rid }: VoteRow): void {
    // With rid missing or 0 the tap does nothing.
    if (rid) showPerson(rid);
  }
}
