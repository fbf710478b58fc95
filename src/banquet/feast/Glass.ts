import type { Group } from '../../engine/display/Group.ts';
import { Rect } from '../../engine/geometry.ts';
import type { Box } from '../../engine/kit/Box.ts';
import { Component } from '../../engine/kit/Component.ts';
import type { AnySkin } from '../../engine/skin/skin.ts';
import { lumo } from '../../lumo.ts';

/** The bowl of the drawn glass: as high as the largest glass is full. */
const BOWL = { width: 100, height: 80 };

/** A glass whose wine stands at a level, in pixels from its ground. */
export class Glass extends Component {
  declare wine: Group;
  /** From the bottle's neck down to the wine. */
  declare stream: Box;
  private _level = 0;
  private _isPoured = false;

  protected override usualSkin(): AnySkin {
    return lumo.GlassSkin;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.show();
  }

  get level(): number {
    return this._level;
  }

  set level(level: number) {
    this._level = Math.max(0, Math.min(BOWL.height, level));
    if (this.wine) this.show();
  }

  /** Whether a bottle is tilted over it. */
  get isPoured(): boolean {
    return this._isPoured;
  }

  set isPoured(isPoured: boolean) {
    this._isPoured = isPoured;
    if (this.wine) this.show();
  }

  private show(): void {
    this.stream.visible = this._isPoured;
    this.stream.height = BOWL.height - this._level - this.stream.y;
    this.wine.mask = new Rect(0, BOWL.height - this._level, BOWL.width, this._level);
    this.wine.visible = this._level > 0;
  }
}
