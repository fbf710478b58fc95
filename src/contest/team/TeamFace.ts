import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { AnySkin } from '../../engine/skin/skin.ts';
import { lumo } from '../../lumo.ts';
import { StaffPortrait } from '../../staff/widgets/StaffPortrait.ts';

/** A member on the card of his seat, which is wider than high: his face at the left, his name beside it. */
export class TeamFace extends StaffPortrait {
  /** The frame of who is ticked, behind his head. */
  declare m_pChosen: Image;

  protected override usualSkin(): AnySkin {
    return lumo.TeamFaceSkin;
  }

  override setHeadBg(savvy: number): void {
    this.m_pHeadBg.source = `FMember_Ground${savvy}_png`;
  }

  protected override get opener(): DisplayObject {
    return this.m_pLook;
  }
}
