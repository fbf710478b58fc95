import { Image } from '../../../../engine/kit/Image.ts';
import { MinimapTexture } from '../../../../map/nav/MinimapTexture.ts';

/** Its pictures stand upright, while the whole map stands on a corner. */
const HOUSE = { width: 46, height: 46, anchorX: 23, anchorY: 28, rotation: -45 } as const;

/** The competition's small map: what stands on a block is drawn as a house. */
export class CompetitionMap extends MinimapTexture {
  protected override drawBlockRect(row: number, col: number, colour: number): void {
    const { x, y } = this.getXY(col, row);
    const house = new Image(`FCompetition_On_${this.paintOf(colour)}_png`);
    Object.assign(house, { ...HOUSE, x: x + this.cellWidth / 3, y: y + this.cellHeight / 3 });
    // Those nearer to the viewer stand before the others.
    const depth = col - row;
    const behind = this.houses.findIndex((other) => other.depth > depth);
    const place = behind < 0 ? this.houses.length : behind;
    this.houses.splice(place, 0, { house, depth });
    this.drawing.addChildAt(house, place + 1);
  }

  /** Its ground is a picture. */
  protected override drawGround(): void {}

  private houses: { house: Image; depth: number }[] = [];

  override drawTexture(): void {
    this.houses = [];
    super.drawTexture();
  }
}
