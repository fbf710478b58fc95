import { Collection } from '../../../engine/kit/Collection.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { List } from '../../../engine/kit/List.ts';
import { Scroller } from '../../../engine/kit/Scroller.ts';
import type { AnySkin } from '../../../engine/skin/skin.ts';
import { lumo } from '../../../lumo.ts';
import { CComponent } from '../../../ui/panel/CComponent.ts';
import type { SkillCell } from './staffSkillItem.ts';

/** So many cells are in view; blank ones make up for skills that are not there. */
const IN_VIEW = 5;

/** Skills in a strip that scrolls sideways, with an arrow at each end beyond which there is more. */
export class SkillStrip extends CComponent {
  declare scroller: Scroller;
  declare list: List;
  declare imgLeft: Image;
  declare imgRight: Image;
  private overflows = false;

  protected override usualSkin(): AnySkin {
    return lumo.SkillStripSkin;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.listen(this.scroller, Scroller.CHANGE, this.showArrows);
  }

  show(skills: readonly { skill_id: number; level: number }[], state: SkillCell['state'], leastCells = IN_VIEW): void {
    const length = Math.max(leastCells, skills.length);
    this.list.dataSource = new Collection(Array.from({ length }, (_, index) => ({ ...skills[index], state })));
    this.overflows = length > IN_VIEW;
    this.scroller.scrollX = 0;
    this.showArrows();
  }

  private showArrows(): void {
    const { scrollX, maxScrollX } = this.scroller;
    this.imgLeft.visible = this.overflows && scrollX > 0;
    this.imgRight.visible = this.overflows && (scrollX <= 0 || scrollX < maxScrollX - 1);
  }
}
