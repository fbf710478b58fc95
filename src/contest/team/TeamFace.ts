import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { AnySkin } from '../../engine/skin/skin.ts';
import { lumo } from '../../lumo.ts';
import { StaffPortrait } from '../../staff/widgets/StaffPortrait.ts';

/** A member on the card of his seat, which is wider than high: his face at the left, his name beside it. */
export class TeamFace extends StaffPortrait {
  protected override usualSkin(): AnySkin {
    return lumo.TeamFaceSkin;
  }

  protected override get opener(): DisplayObject {
    return this.m_pLook;
  }
}
