import { ActivityTyps } from '../../../core/shared/activityTypes.ts';
import { Config, type Row } from '../../../core/tables/Config.ts';
import { notify, text } from '../../../core/words.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import type { GResOfficialStriveDataInfos } from '../../../net/messages.ts';
import type { ComButton } from '../../../ui/controls/ComButton.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../../ui/pieces/ListBox.tsx';
import type { Rich } from '../../../ui/pieces/Rich.ts';
import { holdersIn } from './OfficialStriveRankPage.ts';

const TEXT = { about: 715201, tip: 715206, isOver: 744599 };

/** The race for office: its dates and prizes, and the way to those who hold the posts now. */
export class OfficialStriveInfo extends BasePanel {
  declare img_bg: Image;
  declare lbl_des: Rich;
  declare lbl_tip: Label;
  declare lbl_time: Label;
  declare itemList: ListBox<Row<'ActivityOfficialStrive'>>;
  declare img_rank: ComButton;

  data: GResOfficialStriveDataInfos | null = null;

  constructor(viewData?: unknown) {
    super(viewData);
    this.initApp('activity/OfficialStrive/OfficialStriveInfo');
  }

  override onCreate(): void {
    super.onCreate();
    this.img_bg.source = 'FActivity_OfficialStrive_jpg';
    this.lbl_des.text = text(TEXT.about);
    this.lbl_tip.text = text(TEXT.tip);
    this.itemList.items = Object.values(Config.ActivityOfficialStrive);
    lumo.ActivityReItem.explainIn(this, this.itemList);
    this.tap(this.img_rank, this.openHolders);
    this.hear(lumo.ActivityCommand.OfficialStriveRefresh, (answer) => this.setEndTime(answer));
    lumo.ActivityData.getActivityDetailedInfo([ActivityTyps.OfficialStrive]);
  }

  setEndTime(answer: GResOfficialStriveDataInfos): void {
    this.data = answer;
    this.lbl_time.text = lumo.Utils.dateSpan('yyyy.MM.dd hh:mm', answer.startTime, answer.countTime).join(' - ');
  }

  private openHolders(): void {
    if (!this.data) return;
    if (this.data.endTime <= lumo.Utils.getServerTime()) return lumo.MessageTip.AddMessageInfo2Tag(TEXT.isOver);
    notify(lumo.ActivityCommand.OfficialStriveRank, holdersIn(this.data));
  }
}
