import { NTweenAction } from '../../anim/actions/NTweenAction.ts';
import { type EffLabel, EffLabelType } from '../../anim/widgets/EffAddLabel.ts';
import { notify } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { Ease } from '../../engine/time/Tween.ts';
import { lumo } from '../../lumo.ts';
import { Celebration } from '../Celebration.ts';
import { EffectLabel, shadeOf } from './EffectLabel.ts';

/** Frames: until the lines begin, from one label to the next, and from the last to the end. */
const FRAMES = { first: 8, each: 10, rest: 69 };
const LINGER = 450;
/** How long the income is seen, and how long it takes to leave, in milliseconds. */
const INCOME = { rests: 1800, leaves: 200 };
const COPY_ALPHA = 0.6;

/** What has raised the expected income sweeps in line by line, while the rise itself rolls up. */
export class EffectExpIncome extends Celebration<EffLabel[]> {
  declare m_pMainGroup: Group;
  /** Behind the lines, which come to rest above the city. */
  declare shade: Image;
  declare groupExpIncome: Group;
  declare lblExpIncomeTitle: Label;
  declare lblExpIncomeOld: Label;
  declare lblAdd: Label;
  declare lblExpIncomeUp: Label;

  private readonly labels: EffectLabel[] = [];
  private income: { old: number; rise: number } | null = null;

  constructor() {
    super({ skin: 'shop/EffectExpIncomSkin', taps: 'fromLevel25', capped: true });
  }

  override SetData(entries: EffLabel[]): void {
    for (const [line, type] of entries) {
      if (type === EffLabelType.Income) {
        const [old, rise] = line.split('+').map((figure) => Number.parseInt(figure, 10));
        this.income = { old, rise };
      } else {
        this.copyLabel(line);
        this.copyLabel(line);
      }
    }
    // What has nothing to show is not waited for either.
    this.groupExpIncome.visible = this.income !== null;
    this.shade.visible = this.labels.length > 0;
  }

  private copyLabel(line: string): void {
    const label = this.m_pMainGroup.addChild(new EffectLabel(this.labels.length + 1));
    label.setData(line);
    this.labels.push(label);
  }

  override StartEffect(): void {
    super.StartEffect();
    this.showShade();
    NTweenAction.create(this.m_pMainGroup, 0, 0, true)
      .wait(FRAMES.first)
      .call(() => this.labelAction())
      .wait(FRAMES.each * this.labels.length + FRAMES.rest)
      .play(() => this.overAction());
    if (this.income) this.showExpIncomeAnimation(this.income);
  }

  private showShade(): void {
    const lines = this.labels.length / 2;
    if (!lines) return;
    Object.assign(this.shade, shadeOf(lines), { alpha: 0 });
    this.tween(this.shade).to({ alpha: 1 }, 150);
  }

  private labelAction(): void {
    this.labels.forEach((label, n) => {
      const pair = FRAMES.each * Math.floor(n / 2);
      if (n % 2) label.StartTween(pair + 12);
      else label.StartTween(pair + 9, COPY_ALPHA);
    });
  }

  private showExpIncomeAnimation({ old, rise }: { old: number; rise: number }): void {
    const panel = this.groupExpIncome;
    this.lblExpIncomeOld.text = lumo.Utils.formatNumber2(old);
    Object.assign(panel, { scaleX: 0.6, scaleY: 0.6, alpha: 0.8 });
    this.tween(panel)
      .to({ scaleX: 1, scaleY: 1, alpha: 1 }, 300, Ease.backOut)
      .wait(INCOME.rests - 300)
      .to({ scaleX: 0.6, scaleY: 0.6, alpha: 0 }, INCOME.leaves, Ease.backOut);
    this.showRollExpIncomeAddNum(rise);
  }

  private showRollExpIncomeAddNum(rise: number): void {
    const label = this.lblExpIncomeUp;
    lumo.UIAnimUtil.DoMoneyValue(label, 0, rise, 0.5, (value) => lumo.Utils.formatNumber2(Math.floor(value)));
    this.atEnd(() => lumo.ActionManager.removeAction(label));
  }

  private overAction(): void {
    this.after(LINGER, this.onClose);
  }

  protected override beforeClose(): void {
    notify(lumo.MenuCommand.UPDATEINFO);
  }
}
