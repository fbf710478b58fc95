import type { AppMediator } from '../../src/core/AppMediator.ts';
import { Container } from '../../src/engine/display/Container.ts';
import type { DisplayObject } from '../../src/engine/display/DisplayObject.ts';
import { Rect } from '../../src/engine/geometry.ts';
import { Box } from '../../src/engine/kit/Box.ts';
import { Image } from '../../src/engine/kit/Image.ts';
import { resources } from '../../src/engine/resource/Resources.ts';
import { classNameOf, lumo } from '../../src/lumo.ts';
import type { MapBase } from '../../src/map/ground/MapBase.ts';
import { GPanel } from '../../src/ui/panel/GPanel.ts';
import { BuildingType } from '../../src/ui/sharedEnums.ts';

/** In units of the stage, both ways: whatever is smaller is a dot of paint. */
const SMALL = 24;
/** What is paler than that is fading in, or away. */
const PALE = 0.5;
/** Half of the least that a building takes. */
const PLOT = 40;

/**
 * What players see at this moment without the picture that it was given, or still with that of somebody else. Nothing
 * counts that lies outside the screen, under a window's shade or behind an opaque ground.
 */
export function lateOnStage(app: AppMediator): string[] {
  const late = new Set<string>();
  const covers: Rect[] = [];
  const screen = new Rect(0, 0, app.stageWidth, app.stageHeight);

  /** `view` is the window or bar that it belongs to. */
  const look = (object: DisplayObject, clip: Rect, paleness: number, view: string): void => {
    const alpha = paleness * object.alpha;
    if (!object.visible || object.veiled || alpha < PALE) return;
    const { mask } = object;
    const within = mask instanceof Rect ? overlap(clip, boxOf(object, mask)) : clip;
    if (!within) return;
    const isCovered = (box: Rect): boolean => {
      const seen = overlap(within, box);
      return !seen || Math.min(seen.width, seen.height) < SMALL || covers.some((cover) => holds(cover, seen));
    };
    if (object instanceof Container) {
      for (const child of object.children.toReversed()) look(child, within, alpha, view);
      const what = lateBuilding(object);
      if (!what) return;
      const { x, y } = object.localToGlobal(object.anchorX, object.anchorY);
      if (!isCovered(new Rect(x - PLOT, y - PLOT, 2 * PLOT, 2 * PLOT))) late.add(what);
    } else if (object instanceof Box) {
      if (object.parent?.children.some(({ mask }) => mask === object)) return;
      // Also the shade beneath a window, and a fade from one scene to the next.
      covers.push(object.globalBounds);
    } else if (object instanceof Image) {
      const { source, texture } = object;
      if (typeof source !== 'string' || !source) return;
      const isComing = resources.isComing(source);
      if (texture && !isComing) {
        if (/_jpg$|_Paper_png$/.test(source)) covers.push(object.globalBounds);
      } else if (!isCovered(object.globalBounds)) {
        const file = resources.fileOf(source).replace(/_(json|png|jpg)$/, '');
        late.add(`${file}${texture ? ', with another picture,' : ''} in ${view}`);
      }
    }
  };

  const { effectLevel, topLevel, popUpLevel, menuLevel, mapLevel } = app;
  for (const layer of [effectLevel, topLevel, popUpLevel, menuLevel, mapLevel]) {
    for (const view of layer.children.toReversed()) {
      look(view, screen, 1, classNameOf(view instanceof GPanel ? view.pageOnView : view));
    }
  }
  const map = lumo.Utils.getMapObject() as MapBase | null;
  const isBare = map && !map.m_pObjectLayer.visible && !map.m_pScaleBuildTile;
  const isWindow = (view: DisplayObject): boolean =>
    !(view instanceof Box) && view.visible && !view.veiled && view.alpha >= PALE;
  if (isBare && ![...popUpLevel.children, ...effectLevel.children].some(isWindow)) late.add('all buildings');
  return [...late];
}

/** What is being built or has been built, and cannot be seen. */
function lateBuilding(object: Container): string | null {
  // Their code comes after the login screen.
  const { BuildingEffect, CreateBuildings } = lumo as Partial<typeof lumo>;
  if (BuildingEffect && object instanceof BuildingEffect) return object.numChildren ? null : 'scaffold';
  if (!CreateBuildings || !(object instanceof CreateBuildings) || !object.createBuildType) return null;
  if (object.children.some((child) => child instanceof Image)) return null;
  if (object.createBuildType === BuildingType.Environment) return 'greenery';
  return object.roleID === lumo.RoleData.RoleID ? 'own building' : 'building';
}

function boxOf(object: DisplayObject, { x, y, width, height }: Rect): Rect {
  return object.globalMatrix.bounds(x, y, width, height);
}

function overlap(a: Rect, b: Rect): Rect | null {
  const [x, y] = [Math.max(a.x, b.x), Math.max(a.y, b.y)];
  const [width, height] = [Math.min(a.right, b.right) - x, Math.min(a.bottom, b.bottom) - y];
  return width > 0 && height > 0 ? new Rect(x, y, width, height) : null;
}

function holds(outer: Rect, { x, y, right, bottom }: Rect): boolean {
  return outer.x <= x && outer.y <= y && outer.right >= right && outer.bottom >= bottom;
}
