import { Container } from '../../engine/display/Container.ts';
import { Image } from '../../engine/kit/Image.ts';
import type { CreateBuildings } from '../../map/buildings/CreateBuildings.ts';
import { SceneOperInfo } from './SceneOperInfo.ts';

/** The side of a cell, seen from straight above. */
const CELL = SceneOperInfo.CHUNKTILE_WIDTH_BLOK / Math.SQRT2;
/** It reaches beyond the cells, or a house that fills them would hide it. */
const RIM = 12;

/** The ground below the building in hand: green where it may stand, red where it may not. */
export class GroundMark extends Container {
  private readonly plate = this.addChild(new Image());

  constructor() {
    super();
    // A square that is turned onto its corner and then flattened lies on the grid.
    this.plate.rotation = -45;
    this.scaleY = SceneOperInfo.CHUNKTILE_HEIGHT_BLOCK / SceneOperInfo.CHUNKTILE_WIDTH_BLOK;
    this.visible = this.touchEnabled = this.touchChildren = false;
  }

  lieBelow(sprite: CreateBuildings | null): void {
    this.visible = sprite !== null && !sprite.isGroup();
    if (!sprite) return;
    const [width, height] = [sprite.sizeHeight, sprite.sizeWidth].map((cells) => cells * CELL + 2 * RIM);
    const source = sprite.isRight ? 'FSceneOper_GroundFree_png' : 'FSceneOper_GroundTaken_png';
    Object.assign(this.plate, { source, width, height, anchorX: width / 2, anchorY: height / 2 });
    Object.assign(this, { x: sprite.x, y: sprite.y });
  }
}
