/*
 * Puts sample states and texts into the controls that the skin lays out. `onCreate` walks groups
 * of the skin by position, so the nesting and order there are part of the contract with this
 * class. The rich texts are different: the skin holds only plain labels for them, and `showTexts`
 * builds a rich text from each and adds it to the panel. Taps on links and on one label are
 * answered by messages and tips.
 */
import type { Group } from '../../engine/display/Group.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { BasePanel } from '../panel/BasePanel.ts';
import type { CheckBox } from '../controls/CheckBox.ts';
import type { ComButton } from '../controls/ComButton.ts';
import type { ExpenseProgressBar } from '../bars/ExpenseProgressBar.ts';
import type { PagePoint } from '../controls/PagePoint.ts';
import type { SelectTag } from '../filter/SelectTag.ts';
import type { Star } from '../controls/Star.ts';
import type { TalkBubble } from '../tips/TalkBubble.ts';
import type { TipsView } from '../tips/TipsView.ts';

/** Buttons, boxes, tags and rich texts on one page, for whoever draws or changes them. */
export class ControlsView extends BasePanel {
  declare uButtons: Group;
  declare uGray: ComButton;
  declare uLight: ComButton;
  declare uTick: CheckBox;
  declare uStars: Group;
  declare uDots: PagePoint;
  declare uExpense: ExpenseProgressBar;
  declare uBubble: TalkBubble;
  declare uTips: TipsView;
  declare uTags: Group;
  declare uRich: Label;
  declare uLinks: Label;
  declare uShort: Label;
  declare uTapMe: Label;

  constructor(viewData?: unknown) {
    super(viewData);
    this.initApp('common/ControlsViewSkin');
  }

  override onCreate(): void {
    super.onCreate();
    // `uButtons` holds rows and the rows hold the buttons, so one `flatMap` gives them as a flat
    // list. Each button gets the name of its state as its caption, such as 'SBlue'. The casts are
    // not checked at run time, so nothing else may stand in these groups.
    const rows = this.uButtons.children as Group[];
    for (const button of rows.flatMap((row) => row.children) as ComButton[]) button.setText(button.currentState);
    this.uGray.gray = true;
    this.uLight.showRedPoint(true);
    this.uLight.playEffect();
    this.uTick.setSelect(true);
    // The place in the list picks the child: 3 goes to child 0, 7 to child 1 and 10 to child 2, so
    // the skin must hold three stars.
    [3, 7, 10].forEach((stars, i) => (this.uStars.getChildAt(i) as Star).setStaffStar(stars, true));
    this.uDots.setPageNum(5, 2);
    this.uExpense.setProgress(1234567, 3000000, '1,234,567');
    this.uBubble.text = '今天生意不错，再开一家店吧！ Business is good today.';
    // Set before the text, so that the width mode is already in force when the text arrives.
    this.uTips.isAutoWidth = true;
    this.uTips.text = '经营加成<color=209D0F>+48%</color>';
    // The first tag gets 0 for all its entries, which is neither value of `ArraySort`. The second
    // gets 0, 1, 2, 0, 1, so that it mixes entries without a direction, with `UPPER` and with
    // `LOWER`.
    for (const [i, tag] of (this.uTags.children as SelectTag[]).entries()) {
      tag.dataSource = ['收入', '等级', '名称很长的一种排序方式', 'Popularity', '时间'].map((title, n) => ({
        title,
        sort: i ? n % 3 : 0,
      }));
    }
    this.showTexts();
    lumo.TipsManager.registerTips(
      this.uTapMe,
      '领导力决定<color=209D0F>店员</color>的经营效率，可以通过培训提升。',
      20,
      -20,
    );
  }

  private showTexts(): void {
    const rich = this.addChild(new lumo.RichText(this.uRich));
    rich.text =
      '花费[img]FCommon_Gold_png[/img]<color=E43571>1,234,567,890</color>升级<br>' +
      'Costs [img]FCommon_Cash_png[/img]<color=209D0F>500</color> and [img]FCommon_Silver_png[/img]20';
    const links = this.addChild(new lumo.CCRichText(this.uLinks));
    // Only the name goes through `escapeRich`, since it holds characters that are also markup. The
    // `clk` and `color` tags must stay outside the call, or they would be escaped too.
    links.text =
      `<color=3AA0E8><clk=15,7>${lumo.Utils.escapeRich('<b>Anna</b> %s')}</clk></color>在拍卖行以` +
      '[img]FCommon_Gold_png[/img]9,999,999,999的价格买下了<color=E43571><clk=40>红色跑车</clk></color>，真是大手笔！';
    links.on(lumo.RichTextEvent.Link, (event) => lumo.MessageTip.AddMessageInfo(event.text));
    const short = this.addChild(new lumo.CCRichText(this.uShort));
    // The limit of one line is set before the long text, which goes to `subText` here and not to
    // `text`.
    short.limitHeight(1);
    short.subText = '这一行文字太长了[img]FCommon_Cash_png[/img]，放不下的部分会变成省略号，后面的都看不见。';
  }
}
