import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { ListItemRenderer } from '../../core/ListItemRenderer.ts';

/** One goal of a new server, and from when to when it counts. The row is as high as its texts need. */
export class NSActivityNoticeItem extends ListItemRenderer<{ index: number }> {
  declare label_title: Label;
  declare label_content: Label;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('activity', 'NSActivityNoticeItemSkin');
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { index } = this.data;
    const start = lumo.ActivityData.ServerStartTime;
    const times = [start, start + Number(lumo.Config.NewServerGoalTaskNotice[index].Time)];
    const content = lumo.Language.getLanguage(722220 + Number(index));
    lumo.Utils.setRichLabel(this.label_title, lumo.Language.getLanguage(722200 + Number(index)));
    lumo.Utils.setRichLabel(
      this.label_content,
      lumo.Utils.stringFormat(content, ...times.map((time) => lumo.TimeUtil.FormatLocalTime(time))),
    );
  }
}
