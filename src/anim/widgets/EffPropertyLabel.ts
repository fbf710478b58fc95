/*
 * Brings in one property line: the icon bounces in, the name follows while the icon still moves,
 * and the text swells up once the name stands. SetData fills the line, stores its finished look
 * and makes it transparent; play and SpeedEffect both build on that, so it comes first.
 */
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import type { ViewStates } from '../../core/utils/layout.ts';
import { lumo } from '../../lumo.ts';
import { CComponent } from '../../ui/panel/CComponent.ts';
import { enter, sized } from '../actions/enter.ts';

/** One property: icon, name and text, coming in one after the other. */
export class EffPropertyLabel extends CComponent {
  declare info_icon: Image;
  declare info_name: Label;
  declare info_label: Label;

  nextAnim: (() => unknown) | null = null;
  stateMap: ViewStates = {};

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('effects', 'items/EffPropertyLabelSkin');
  }

  SetData({ icon, name, label }: { icon: string; name: string; label: string }): void {
    this.info_icon.source = icon;
    this.info_name.text = name;
    this.info_label.text = label;
    this.stateMap = {};
    // Comes before the parts turn transparent, so that the stored look is the visible one. The
    // last argument has to match the one in SpeedEffect.
    lumo.Utils.saveViewState(this.stateMap, this, true);
    for (const part of [this.info_icon, this.info_name, this.info_label]) part.alpha = 0;
  }

  play(): void {
    enter(
      this.info_icon,
      { x: 88, alpha: 0 },
      0,
      [81, { x: 50, alpha: 0.25 }],
      [81, { x: -20, alpha: 0.5, scaleY: 0.75 }],
      [81, { x: 35, alpha: 0.75, scaleX: 0.735, scaleY: 0.872 }],
      [81, {}],
    );
    // The name begins with the icon's second move.
    const name = enter(
      this.info_name,
      { x: 95, alpha: 0 },
      81 + 42,
      [81, { x: -7, alpha: 0.5 }],
      [125, { x: 12 }],
      [81, {}],
    );
    name.call(() => {
      const { info_label } = this;
      const label = enter(
        info_label,
        { alpha: 0, ...sized(0.713) },
        0,
        [81, { alpha: 0.5, ...sized(1.689) }],
        [81, {}],
      );
      // The text is the last to arrive, so its end is the end of the whole line.
      label.call(() => this.nextAnim?.());
    });
  }

  SpeedEffect(): void {
    lumo.Utils.resetViewState(this.stateMap, this, true);
  }
}
