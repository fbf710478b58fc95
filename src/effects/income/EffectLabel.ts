import { NTweenAction } from '../../anim/actions/NTweenAction.ts';
import { EffLabelType } from '../../anim/widgets/EffAddLabel.ts';
import { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { colours } from '../../ui/skins/look.ts';

const HEIGHT = 80;
/** The look of the small yellow figures, whose font has no words. The line comes to rest at two thirds of it. */
const LETTERS = { size: 52, bold: true, textColor: 0xffe066, stroke: 7, strokeColor: colours.onYellow };
/** The rows lie so far apart, upwards from below the first. */
const ROWS = { foot: 580, apart: 60 };
/** The soft edge of what lies behind them. */
const SOFT = 42;

/** Where the shade behind so many lines lies. */
export function shadeOf(lines: number) {
  const height = ROWS.apart * lines + 2 * SOFT;
  return { y: ROWS.foot - ROWS.apart / 2 + SOFT - height, height };
}

/** The sweep was drawn that much larger than the screen. */
const DRAWN = 1.44;

/** One line of the income celebration. Odd counts are the faint copies that sweep in ahead of the even ones. */
export class EffectLabel extends Label {
  labelType = EffLabelType.Normal;

  constructor(public count: number) {
    super();
    const width = lumo.ApplicationMediator.app().stageWidth + 50;
    Object.assign(this, {
      width,
      height: HEIGHT,
      anchorX: width / 2,
      anchorY: HEIGHT / 2,
      alpha: 0,
      touchEnabled: false,
    });
    Object.assign(this, LETTERS, { textAlign: 'center', verticalAlign: 'middle', fit: 'shrink' });
  }

  setData(text: string): void {
    this.text = text;
  }

  StartTween(frame: number, alpha = 1): void {
    const middle = lumo.ApplicationMediator.app().stageWidth / 2;
    const isCopy = this.count % 2 === 1;
    const sweep = NTweenAction.create(this);
    sweep
      .set()
      .alphaTo(0)
      .orderTo(0, ROWS.foot - ROWS.apart * Math.ceil(this.count / 2))
      .wait(frame);
    sweep
      .next(frame + 4)
      .alphaTo(alpha)
      .scaleTo(153, 95)
      .orderToX(100 / DRAWN);
    if (!isCopy) sweep.call(() => lumo.Sound.loadSound('EffIncome1', true));
    sweep
      .next(frame + 8)
      .scaleTo(50 / DRAWN, 95 / DRAWN)
      .orderToX((middle + 200) / DRAWN);
    sweep
      .next(frame + 12)
      .scaleTo(95 / DRAWN)
      .orderToX(middle / DRAWN);
    sweep
      .set()
      .orderToX(middle)
      .play(() => isCopy && this.removeFromParent());
  }
}
