import { LuckyRollerLog } from '../../activity/rollerLog/LuckyRollerLog.ts';
import { LuckyRollerLogItem } from '../../activity/rollerLog/LuckyRollerLogItem.ts';
import { MoneyTypeConfig } from '../../core/MoneyTypeConfig.ts';
import { ActivityRewardType } from '../../core/shared/ActivityRewardType.ts';
import { ClanSkillType } from '../../core/shared/clanTypes.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { ClanSkillDonation } from '../../net/messages.ts';
import { figure } from '../economy/shown.ts';

const INVESTED = 300628;

/** Who has put the clan's cash into a skill. */
export class ClanSkillLog extends LuckyRollerLog<ClanSkillType> {
  override onCreate(): void {
    this.imgScene.source = 'FCounter_Lesson_png';
    this.imgScene.visible = true;
    this.grpWinners.visible = false;
    super.onCreate();
  }

  override onrefresh(): void {
    this.NoRewardTips.text = text('clanSkill.noLog');
    lumo.ClanMudule.GReqClanSkillDonateLog(this.viewData).for(this, {
      shows: ({ log }) => this.show(log, ClanSkillLogItem),
    });
  }
}

export class ClanSkillLogItem extends LuckyRollerLogItem<ClanSkillDonation> {
  protected override dataChanged(): void {
    if (!this.data) return;
    const { nick, time, donate_num } = this.data;
    this.NickLabel.text = nick;
    this.icon.setItemId(MoneyTypeConfig.MTC_CLAN, ActivityRewardType.Coin);
    this.Info.visible = this.RewardLabel.visible = false;
    this.lbl_record.visible = true;
    this.lbl_record.text = `${text(INVESTED)} ${lumo.Utils.getRichCash()}${figure(donate_num)}`;
    this.showTime(time);
  }
}
