import { rich, text } from '../../../../core/words.ts';
import type { Label } from '../../../../engine/kit/Label.ts';
import { lumo } from '../../../../lumo.ts';
import { ConfigProto } from '../../../../net/ConfigProto.ts';
import type { GResDailyFeastInfo, GResGetDailyFeastReward } from '../../../../net/messages.ts';
import { request } from '../../../../net/request.ts';
import type { ComButton } from '../../../../ui/controls/ComButton.ts';
import { BasePanel } from '../../../../ui/panel/BasePanel.ts';
import type { Rich } from '../../../../ui/pieces/Rich.ts';

const TEXT = { about: 723902, closed: 723981, eaten: 723982, leadership: 723983, charm: 723984 };

/** Lunch and dinner on the house: a meal adds leadership and charm. */
export class DailyFeastView extends BasePanel {
  declare lblAbout: Rich;
  declare lblTime: Label;
  declare btnEat: ComButton;

  /** Lunch or dinner, as the server told. */
  private feastType = 0;

  constructor(viewData?: unknown) {
    super(viewData);
    this.initApp('activity/DailyFeast/DailyFeastViewSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.lblAbout.text = rich(TEXT.about);
    this.lblTime.text = lumo.DailyFeastData.getOpenTime();
    this.btnEat.gray = true;
    this.tap(this.btnEat, this.eat);
    // A meal may begin or end.
    this.refreshOnChange(() => lumo.DailyFeastData.checkInTime());
    this.onrefresh();
  }

  override onrefresh(): void {
    const shows = ({ isCanGet, feastType }: GResDailyFeastInfo): void => {
      this.btnEat.gray = !isCanGet;
      this.feastType = feastType;
    };
    lumo.DailyFeastData.GReqDailyFeastInfo().for(this, { shows });
  }

  private eat(): void {
    const { DailyFeastData, MessageTip, RoleData } = lumo;
    if (this.btnEat.gray) {
      return MessageTip.AddMessageError2Tag(DailyFeastData.checkInTime() ? TEXT.eaten : TEXT.closed);
    }
    const answered = ({ addLeadership, addCharm }: GResGetDailyFeastReward): void => {
      RoleData.LeaderExp += addLeadership;
      RoleData.CharmExp += addCharm;
      if (addLeadership) MessageTip.AddMessageInfo(text(TEXT.leadership, addLeadership));
      if (addCharm) MessageTip.AddMessageInfo(text(TEXT.charm, addCharm));
    };
    const reads = (): void => RoleData.reload();
    request(ConfigProto.GReqGetDailyFeastReward, { feastType: this.feastType }, { answered, reads }).for(this, {
      free: () => this.onrefresh(),
    });
  }
}
