/*
 * Offers a few amounts as radio buttons along a bar and reports which one is chosen. A tap and a
 * caller's assignment both end in the selectIndex setter, which stores the index, tells the
 * listener at once and leaves the marking of buttons and the placing of the tip to callLater. The
 * buttons are named by their index in the data, so setDatas has to come before a choice can be
 * reported with its amount.
 */
import type { Group } from '../../engine/display/Group.ts';
import type { EngineEvent } from '../../engine/events.ts';
import { RadioButton } from '../../engine/kit/RadioButton.ts';
import type { Label } from '../../engine/kit/Label.ts';
import type { Point } from '../../engine/geometry.ts';
import type { AnySkin } from '../../engine/skin/skin.ts';
import { lumo } from '../../lumo.ts';
import { CComponent } from '../panel/CComponent.ts';
import type { CoinRadio } from '../controls/CoinRadio.ts';
import type { ProgressTip } from './ProgressTip.ts';

interface CoinChoice {
  Value: number | string;
  /** Shown in the value's place. */
  Text?: string;
  clearStroke?: boolean;
}

/** How far the tip stands above the bar. */
const TIP_Y = -85;

/** A few amounts spread over a bar, one of them chosen. */
export class CoinProgress extends CComponent {
  /** Left out at both ends when the choices are spread. */
  static readonly PADDING_BORDER = 55;

  declare lb_ProgDesc: Label;
  declare Group_Radio: Group;

  private _data: readonly CoinChoice[] = [];
  private _selectIndex = 0;
  /**
   * How many buttons exist now, which may differ from the length of the data until makeRadios has
   * run.
   */
  m_pNowRadioNum = 0;
  funcObj: unknown = null;
  funcSelect: ((index: number, choice: CoinChoice) => unknown) | null = null;
  m_pTipsView: ProgressTip | null = null;

  protected override usualSkin(): AnySkin {
    return lumo.CoinProgressSkin;
  }

  /** With a kind of money its coin stands before every amount. */
  setDatas(choices: readonly CoinChoice[], type = 0): void {
    // Stored before makeRadios, which takes the number of buttons from it.
    this._data = choices;
    this.takeUsualSkin();
    this.makeRadios();
    for (const [i, { Value, Text, clearStroke }] of choices.entries()) {
      const { richText } = this.radioAt(i)!;
      if (clearStroke) richText.stroke = 0;
      // A type of 0 means no coin. Text wins over Value even when it is an empty string, since
      // only null and undefined fall through.
      richText.text = (type ? lumo.Utils.getCoinIcon(type) : '') + String(Text ?? Value);
    }
  }

  private makeRadios(): void {
    const count = this._data.length;
    // With an unchanged count the buttons and their listeners stay, and setDatas just writes new
    // texts on them.
    if (count === this.m_pNowRadioNum) return;
    this.removeRadios();
    const { PADDING_BORDER } = CoinProgress;
    // With a width of 510 and five choices the spacing is (510 - 110) / 4 = 100, and the inner
    // three sit at -100, 0 and 100 from the centre. A single choice divides by zero, but it takes
    // the left end and the result goes unused.
    const spacing = (this.width - 2 * PADDING_BORDER) / (count - 1);
    for (let i = 0; i < count; i++) {
      const choice = new lumo.CoinRadio();
      this.Group_Radio.addChild(choice);
      choice.verticalCenter = 0;
      if (i === 0) {
        choice.currentState = 'Left';
        choice.left = 20;
      } else if (i === count - 1) {
        choice.currentState = 'Right';
        choice.right = 20;
      } else {
        choice.horizontalCenter = PADDING_BORDER + i * spacing - this.width / 2;
      }
      choice.radio.value = i;
      // The hash code gives each bar a group of its own, so that choosing on one does not clear
      // another.
      choice.radio.groupName = `coin${this.hashCode}`;
      choice.radio.on(RadioButton.CHANGE, this.onRadio, this);
    }
    this.m_pNowRadioNum = count;
  }

  private removeRadios(): void {
    // The listeners are taken off while the buttons can still be found by index; after
    // removeChildren they could not.
    for (let i = 0; i < this.m_pNowRadioNum; i++) this.radioAt(i)?.radio.off(RadioButton.CHANGE, this.onRadio, this);
    this.Group_Radio?.removeChildren();
    this.m_pNowRadioNum = 0;
  }

  private radioAt(index: number): CoinRadio | null {
    return this.Group_Radio.getChildAt(index) as CoinRadio | null;
  }

  getRadioByIndex(index: number): RadioButton | null {
    return this.radioAt(index)?.radio ?? null;
  }

  // ── Choice ─────────────────────────────────────────────────────────────────────────────────────────────────────

  private onRadio({ target }: EngineEvent): void {
    this.selectIndex = Number((target as RadioButton).value);
  }

  addRadioChangeListener(receiver: unknown, callback: (index: number, choice: CoinChoice) => unknown): void {
    this.funcObj = receiver;
    this.funcSelect = callback;
  }

  get selectIndex(): number {
    return this._selectIndex;
  }

  /**
   * The index is not checked: one outside the data reaches the listener with an undefined choice
   * and leaves every button unmarked.
   */
  set selectIndex(index: number) {
    this._selectIndex = index;
    lumo.Utils.callLater(() => {
      // Reads the index when it runs and not when it was queued, so after two quick changes the
      // later one is marked.
      for (let i = 0; i < this.m_pNowRadioNum; i++) this.getRadioByIndex(i)!.selected = i === this._selectIndex;
    });
    // A listener that was added with a null receiver is not called.
    if (this.funcObj) this.funcSelect?.call(this.funcObj, index, this._data[index]);
    if (this.m_pTipsView) this.setTipsViewPosition();
  }

  get selectItem(): CoinChoice | undefined {
    return this._data[this._selectIndex];
  }

  set text(text: string) {
    this.lb_ProgDesc.visible = true;
    this.lb_ProgDesc.text = text;
  }

  // ── Tip ────────────────────────────────────────────────────────────────────────────────────────────────────────

  get progressTip(): ProgressTip | null {
    return this.m_pTipsView;
  }

  /**
   * Builds the tip ahead of time and leaves it hidden until showTipsView is called.
   */
  createProgressTip(isPro = false): void {
    this.showTipsView(isPro);
    this.hideProgressTip();
  }

  showTipsView(isPro = false): void {
    // The tip is made once, so isPro counts on the first call only.
    if (!this.m_pTipsView) {
      this.m_pTipsView = new lumo.ProgressTip(isPro);
      if (!isPro) this.m_pTipsView.currentState = 'st2';
      this.m_pTipsView.y = TIP_Y;
      this.addChild(this.m_pTipsView);
    }
    this.m_pTipsView.visible = true;
    this.setTipsViewPosition();
  }

  hideProgressTip(): void {
    if (this.m_pTipsView) this.m_pTipsView.visible = false;
  }

  /** Middle of the chosen button's upper edge, on the stage. */
  getSelectPosition(): Point {
    // Without a button at that index the bar's own position serves instead.
    const radio = this.getRadioByIndex(this._selectIndex);
    return radio ? radio.localToGlobal(radio.width / 2, 0) : this.localToGlobal();
  }

  setTipsViewPosition(): void {
    lumo.Utils.callLater(() => {
      const { x, y } = this.getSelectPosition();
      // The tip may have been dropped before this runs, hence the check. A button whose middle is
      // at 300 in the bar puts a tip 120 wide at 300 - 60 = 240.
      if (this.m_pTipsView) this.m_pTipsView.x = this.globalToLocal(x, y).x - this.m_pTipsView.width / 2;
    });
  }

  protected override onLeaveStage(): void {
    // This also sets the count to 0, so a later setDatas with choices builds its buttons anew, and
    // a marking still queued finds none to touch.
    this.removeRadios();
    this.funcObj = null;
    this.funcSelect = null;
    this.m_pTipsView = null;
    this._data = [];
    super.onLeaveStage();
  }
}
