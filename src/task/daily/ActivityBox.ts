import type { Row } from '../../core/tables/Config.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import type { AnySkin } from '../../engine/skin/skin.ts';
import { Tween } from '../../engine/time/Tween.ts';
import { lumo } from '../../lumo.ts';
import { CComponent } from '../../ui/panel/CComponent.ts';

const SHAKE = { swings: 6, degrees: 5, frames: 5, pause: 50 };

/** A box on the bar of the day's activity. It shakes while it can be opened. */
export class ActivityBox extends CComponent {
  declare box: Image;
  declare boxOpen: Image;
  declare lblScore: Label;

  private isShaking = false;

  constructor(readonly row: Row<'TaskDailyReward'>) {
    super();
    this.name = `btn${row.Index}`;
    this.takeUsualSkin();
    this.lblScore.text = row.Score;
  }

  protected override usualSkin(): AnySkin {
    return lumo.ActivityBoxSkin;
  }

  update(): void {
    const isOpened = lumo.TaskData.isBoxOpened(this.row.Index);
    const canOpen = lumo.TaskData.canOpenBox(this.row.Index);
    this.boxOpen.visible = isOpened;
    this.box.visible = !isOpened;
    this.box.source = canOpen ? 'FTaskCenter_BoxCanOpen_png' : 'FTaskCenter_BoxClose_png';
    if (canOpen === this.isShaking) return;
    this.isShaking = canOpen;
    Tween.removeTweens(this.box);
    this.box.rotation = 0;
    if (canOpen) this.shake();
  }

  private shake(): void {
    const { swings, degrees, frames, pause } = SHAKE;
    const script = lumo.NTweenAction.create(this.box, 0, 0, true);
    for (let swing = 1; swing <= swings; swing++) script.next(swing * frames).rotateTo(swing % 2 ? degrees : -degrees);
    const rests = (swings + 1) * frames;
    script
      .next(rests)
      .rotateTo(0)
      .wait(swings * frames + pause)
      .loop(true)
      .play();
  }
}
