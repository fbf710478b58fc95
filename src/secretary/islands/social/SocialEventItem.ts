/*
 * Draws one row of the event list and supplies the count of meetings left. The row's type picks
 * the scene, name and lock, while the figures come from the shared SocialEventData. A dinner row
 * may hand its time line over to a countdown that runs once a second. The helpers are exported, so
 * that the list and the ticket page go by the same rules as the row.
 */
import { ListItemRenderer } from '../../../core/ListItemRenderer.ts';
import { rich, text } from '../../../core/words.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import type { Rich } from '../../../ui/pieces/Rich.ts';
import { lime } from '../wording.ts';
import { SocialEventData, SocialEventType } from './SocialEventData.ts';

const TEXT = { brings: 726610, endsIn: 726612, isOver: 726613, ofMeeting: 726615, ofBanquet: 726616, left: 726655 };

/**
 * Depends on the numeric order of the enum: whatever is numbered up to and including Dinner is
 * open.
 */
export const isOpen = (type: SocialEventType): boolean => type <= SocialEventType.Dinner;

export const meetingsADay = (): number => SocialEventData.setting('Social_Meeting_Perday_Times');

/**
 * Held at zero, so that 4 meetings out of 3 read 0/3 and not -1/3.
 */
export const meetingsLeft = (): string =>
  rich(TEXT.left, lime(`${Math.max(0, meetingsADay() - SocialEventData.meeting_times)}/${meetingsADay()}`));

/** A kind of event on the plaza. */
export class SocialEventItem extends ListItemRenderer<{ type: SocialEventType }> {
  declare imgScene: Image;
  declare grpLock: Group;
  declare lblName: Label;
  declare lblTime: Rich;
  declare lblBrings: Label;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('sceneOper/island', 'SocialEventItemSkin');
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { type } = this.data;
    const isMeeting = type === SocialEventType.Meeting;
    this.imgScene.source = `SocialEventItem_${type}_jpg`;
    this.lblName.text = SocialEventData.getTabLanByType(type);
    this.grpLock.visible = !isOpen(type);
    this.lblBrings.text = isOpen(type) ? text(TEXT.brings, text(isMeeting ? TEXT.ofMeeting : TEXT.ofBanquet)) : '';
    // Empty for all but the meeting; a dinner may fill it below.
    this.lblTime.text = isMeeting ? meetingsLeft() : '';
    if (type !== SocialEventType.Dinner) return;
    // From -1 to 0 neither test matches and the line stays empty.
    if (SocialEventData.banquet_left_time < -1) this.lblTime.text = rich(TEXT.isOver);
    if (SocialEventData.banquet_left_time > 0) this.countDown();
  }

  /**
   * Each tick measures afresh against the server's clock, so a late tick does not make the
   * remaining time drift.
   */
  private countDown(): void {
    const tick = (): void => {
      const left = SocialEventData.banquetEndTime - lumo.Utils.getServerTime();
      this.lblTime.text = left > 0 ? rich(TEXT.endsIn, lime(lumo.Utils.formatTime(left))) : rich(TEXT.isOver);
      if (left <= 0) stop();
    };
    // The timer is set before the first direct tick, because a tick that finds no time left calls
    // `stop`, which must exist by then.
    const stop = this.every(1000, tick);
    tick();
  }
}
