import { LuckyRollerLogType } from '../../core/shared/activityTypes.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import { FruitRollerLogItem } from './FruitRollerLogItem.ts';
import { LuckyRollerLogItem } from './LuckyRollerLogItem.ts';

/** Which wheel's log is wanted. */
export interface LogRequest {
  log_type: LuckyRollerLogType;
  /** The activity, for the lucky rollers. */
  id?: number;
  /** 0 for the lucky roller of recharging, 1 for that of spending. */
  sub_type?: number;
  /** A draw is still spinning, asked for at `getRewardTime`: the log must not give it away. */
  isPlayingAnimation?: boolean;
  getRewardTime?: number;
}

type Shows = (answer: { List: { time: number }[] }) => void;

const ASK: Record<LuckyRollerLogType, (log: LogRequest, shows: Shows) => unknown> = {
  [LuckyRollerLogType.LUCKYROLLER]: ({ id, sub_type }, shows) =>
    lumo.WheelData.GetWheelRewardList(id ?? 0, sub_type ?? 0, shows),
  [LuckyRollerLogType.COINLUCKYROLLER]: (_, shows) => lumo.WheelData.GetCoinLuckRollerLog(shows),
  [LuckyRollerLogType.FESTIVAL_ROLLER]: (_, shows) => lumo.WheelData.GetFestivalRollerLog(shows),
  [LuckyRollerLogType.FRUITROLLER]: (_, shows) => lumo.FruitRollerData.GReqFruitMachineLogList(shows),
  [LuckyRollerLogType.ITEMROLLER]: (_, shows) => lumo.WheelData.GetItemWheelLog(shows),
};

/** Who won what at a wheel. A log that is given other data fills itself in its own `onrefresh`. */
export class LuckyRollerLog<Data = LogRequest> extends BasePanel<Data> {
  /** For heirs with a picture of what the log is about. */
  declare imgScene: Image;
  /** Introduces those who won; heirs with a picture of their own hide it. */
  declare grpWinners: Group;
  declare list: ListBox<object>;
  declare NoRewardTips: Label;
  declare ConfirmButton: ComButton;

  private hasWheelStopped = false;

  constructor(data: Data) {
    super(data);
    this.initApp('activity/LuckyRollerLogSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.tap(this.ConfirmButton, () => lumo.UpManager.history());
    this.hear(lumo.ActivityCommand.Refresh_LuckyRollerLog, () => {
      this.hasWheelStopped = true;
      this.onrefresh();
    });
    this.onrefresh();
  }

  override onrefresh(): void {
    const log = this.viewData as LogRequest;
    const Row = log.log_type === LuckyRollerLogType.FRUITROLLER ? FruitRollerLogItem : LuckyRollerLogItem;
    ASK[log.log_type](log, ({ List }) => {
      if (this.m_bIsClose) return;
      const isSpinning = log.isPlayingAnimation && !this.hasWheelStopped;
      this.show(isSpinning ? List.filter(({ time }) => time < Number(log.getRewardTime)) : List, Row);
    });
  }

  protected show(entries: readonly object[], Row: new () => LuckyRollerLogItem<{ rid: number }>): void {
    this.list.rowClass = Row;
    this.list.items = entries;
  }
}
