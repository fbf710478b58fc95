import { gathered } from '../core/FeatureCommand.ts';
import { ActivityRewardType } from '../core/shared/ActivityRewardType.ts';
import { note, text } from '../core/words.ts';
import { lumo } from '../lumo.ts';
import type { AwardRecord } from './awards/AwardItemInfo.ts';
import { ActivityBoardCommand } from './commands/ActivityBoardCommand.ts';
import { ActivityCollectCommand } from './commands/ActivityCollectCommand.ts';
import { ActivityDrawCommand } from './commands/ActivityDrawCommand.ts';
import { ActivityFestivalCommand } from './commands/ActivityFestivalCommand.ts';
import { ActivityFriendCommand } from './commands/ActivityFriendCommand.ts';
import { ActivityOfferCommand } from './commands/ActivityOfferCommand.ts';
import { ActivityRankingCommand } from './commands/ActivityRankingCommand.ts';
import { ActivityTierCommand } from './commands/ActivityTierCommand.ts';
import { showHub } from './hub/showHub.ts';
import type { LogRequest } from './rollerLog/LuckyRollerLog.ts';

const TITLE = { item: 720259, car: 720260, winners: 744108, notices: 724300, centre: 235, festival: 713001 };

/** Opens the hubs and the popups that all activities share. Each theme has its notifications in `commands/`. */
export class ActivityCommand extends gathered(
  ActivityBoardCommand,
  ActivityRankingCommand,
  ActivityDrawCommand,
  ActivityCollectCommand,
  ActivityFestivalCommand,
  ActivityFriendCommand,
  ActivityTierCommand,
  ActivityOfferCommand,
) {
  static readonly AwardItemInfo = this.answers('AwardItemInfo', showAward);
  static readonly LuckyRollerLog = this.answers('LuckyRollerLog', (log: LogRequest) =>
    lumo.UpManager.popSmallView(new lumo.LuckyRollerLog(log), text(TITLE.winners)),
  );
  static readonly Refresh_LuckyRollerLog = note('Refresh_LuckyRollerLog');
  static readonly ActivityNoticePanel = this.answers('ActivityNoticePanel', () =>
    lumo.UpManager.popView(new lumo.ActivityNoticePanel(), text(TITLE.notices)),
  );

  /** Each hub opens on the activity of this type, where one is named. */
  static readonly Act_Activities = this.answers('Act_Activities', showCentre);
  static readonly LuckyDial = this.answers('LuckyDial', showCentre);
  static readonly LanternAndLover = this.answers('LanternAndLover', (type: number | undefined) =>
    showHub(new lumo.LanternAndLoverPanel(), lumo.MenuBtnData.getNowTitle() || text(TITLE.festival), type),
  );
  static readonly LanternAndLoverPanel_Refresh = note('LanternAndLoverPanel_Refresh');
  static readonly LanternAndLoverPanel_JumpToView = note<number>('LanternAndLoverPanel_JumpToView');

  static readonly SevenDays_Refresh = note('SevenDays_Refresh');
  static readonly Signature = this.answers('Signature');
  static readonly Signature_Refresh = note('Signature_Fresh');
  /** The state of the sign-in has changed. */
  static readonly SignatureView = note('SignatureView');
}

function showCentre(type: number | undefined): void {
  showHub(new lumo.ActivityCenter(), text(TITLE.centre), type);
}

/** A drawing is shown as the building it becomes; money needs no words. */
function showAward(award: AwardRecord): void {
  const { itemId, itemType } = award;
  if (itemType === ActivityRewardType.Car) {
    lumo.UpManager.popSmallView(new lumo.AwardItemInfo(award), text(TITLE.car));
  } else if (itemType === ActivityRewardType.Item) {
    const type = lumo.Config.BuildingDrawMap[itemId]?.PublicType;
    const view = type ? new lumo.PreviewBuildingPanel({ type, itemId }) : new lumo.AwardItemInfo(award);
    lumo.UpManager.popSmallView(view, text(TITLE.item));
  }
}
