/*
 * Wraps a ribbon skin around one caption, so that a panel can set the name through setTitle
 * without knowing the skin.
 */
import type { Label } from '../../../engine/kit/Label.ts';
import type { AnySkin } from '../../../engine/skin/skin.ts';
import { lumo } from '../../../lumo.ts';
import { CComponent } from '../../../ui/panel/CComponent.ts';

/** A team's name on its ribbon. */
export class TeamPlate extends CComponent {
  declare caption: Label;

  protected override usualSkin(): AnySkin {
    return lumo.TeamPlateSkin;
  }

  setTitle(name: string): void {
    this.caption.text = name;
  }
}
