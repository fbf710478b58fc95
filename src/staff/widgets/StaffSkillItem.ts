import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import type { AnySkin } from '../../engine/skin/skin.ts';
import { lumo } from '../../lumo.ts';
import { CComponent2 } from '../../ui/panel/CComponent.ts';

/** One skill with its level, or an empty socket. It takes any size. */
export class StaffSkillItem extends CComponent2 {
  declare m_pIcon: Image;
  declare m_pLevel: Label;

  private skillId = 0;
  private isGray = false;

  constructor() {
    super();
    this.takeUsualSkin();
  }

  protected override usualSkin(): AnySkin {
    return lumo.StaffSkillCellSkin;
  }

  /** Without a level it shows none. */
  setSkill(skillId: number, level = 0, gray = false): void {
    this.skillId = skillId;
    this.m_pLevel.text = String(level);
    this.m_pLevel.visible = level > 0;
    this.gray = gray;
  }

  setEmpty(): void {
    this.setSkill(0);
  }

  setLevelColor(colour: number): void {
    this.m_pLevel.textColor = colour;
  }

  /** A skill that he lacks, or that does not count. */
  get gray(): boolean {
    return this.isGray;
  }

  set gray(gray: boolean) {
    this.isGray = gray;
    this.m_pIcon.source = this.skillId
      ? lumo.IconHelper.getStaffSkillIcon(this.skillId, gray)
      : 'FStaffSkill_Empty_png';
  }
}
