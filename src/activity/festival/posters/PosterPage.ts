import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import type { Rich } from '../../../ui/pieces/Rich.ts';

/** A page that only announces something: a picture, the dates and what to expect. */
export abstract class PosterPage extends BasePanel {
  declare lblTime: Label;
  declare lblRule: Rich;

  /** The dates of an activity, as its page writes them. */
  protected period(type: number, joint = ' – ', format = 'yyyy.MM.dd'): string {
    const record = lumo.LanternAndLoverData.festivalData[type];
    return record ? lumo.Utils.dateSpan(format, record.start_date, record.end_date).join(joint) : '';
  }
}
