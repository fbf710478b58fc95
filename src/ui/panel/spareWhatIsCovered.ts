import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import { lumo } from '../../lumo.ts';
import type { GPanel } from './GPanel.ts';

/**
 * While a panel without holes fills the screen, nothing beneath it is painted: city, bars and mask would cost a scene
 * that moves more than it costs itself. Looked at anew in every frame, as panels fade in and out.
 */
export function spareWhatIsCovered(panel: GPanel, isOpaque: () => boolean): void {
  const spared = new Set<DisplayObject>();
  const spare = (covered: readonly DisplayObject[]): void => {
    for (const object of spared) if (!covered.includes(object) && spared.delete(object)) object.veiled = false;
    for (const object of covered) if (!object.veiled && spared.add(object)) object.veiled = true;
  };
  panel.tween(spared, { loop: true }).follow(1000, () => spare(isOpaque() && fillsScreen(panel) ? beneath(panel) : []));
  panel.atEnd(() => spare([]));
}

function fillsScreen(panel: GPanel): boolean {
  const { stageWidth, stageHeight } = lumo.ApplicationMediator.app();
  const { x, y, width, height } = panel.globalBounds;
  const isSolid = panel.visible && !panel.veiled && panel.alpha === 1;
  return isSolid && x < 1 && y < 1 && x + width > stageWidth - 1 && y + height > stageHeight - 1;
}

function beneath(panel: GPanel): DisplayObject[] {
  const { mapLevel, menuLevel } = lumo.ApplicationMediator.app();
  const layer = panel.parent!;
  return [mapLevel, menuLevel, ...layer.children.slice(0, layer.getChildIndex(panel))];
}
