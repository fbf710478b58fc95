import type { Container, Graphics, Renderer } from 'pixi.js';

// What PixiJS keeps for itself. Another version may keep it otherwise, so nobody else here reads or sets it.

type RenderGroup = NonNullable<Container['renderGroup']>;

/** Whatever is painted apart and lies side by side; the first thing that is not ends the row. */
export function layersOf(root: Container): Container[] {
  const holder = root.renderGroup?.renderGroupChildren[0]?.root.parent;
  const end = holder?.children.findIndex((child) => !child.renderGroup) ?? 0;
  return holder ? holder.children.slice(0, end < 0 ? undefined : end) : [];
}

export const isPaintedApart = ({ renderGroup }: Container): boolean => !!renderGroup;

export const isSeen = ({ renderGroup }: Container): boolean =>
  Boolean(renderGroup?.isRenderable && renderGroup.instructionSet.instructionSize);

/** Which layers look different from the last frame. */
export function changedLayers(
  root: Container,
  layers: Container[],
  resting: ReadonlySet<Container>,
): (layer: Container) => boolean {
  const group = root.renderGroup;
  const above = group ? updatesOf(group) : [];
  // What holds the layers has moved or got others: all of them may look different.
  if (!group || group.structureDidChange || above.some((view) => !layers.includes(view))) return () => true;
  const changed = new Set(
    layers.filter((layer) => above.includes(layer) || hasChanged(layer.renderGroup!, resting.has(layer))),
  );
  return (layer) => changed.has(layer);
}

/** Whether something that is painted apart looks different from the last frame. */
export const looksDifferent = ({ renderGroup }: Container): boolean => hasChanged(renderGroup!, false);

/** Of a layer at rest only what comes, goes, or gets another picture; also when it moves as a whole. */
function hasChanged(group: RenderGroup, isResting: boolean, isInner = false): boolean {
  if (group.structureDidChange || (group.isCachedAsTexture && group.textureNeedsUpdate)) return true;
  const matters = isResting && isInner ? isRegrouped : isShown;
  return (
    some(group.childrenRenderablesToUpdate, matters) ||
    Object.values(group.childrenToUpdate).some((list) => some(list, matters)) ||
    group.renderGroupChildren.some((inner) => hasChanged(inner, isResting, true))
  );
}

function some({ list, index }: { list: Container[]; index: number }, matters: (view: Container) => boolean): boolean {
  for (let i = 0; i < index; i++) if (matters(list[i])) return true;
  return false;
}

/** What is hidden may move as it likes. */
export const isShown = (view: Container): boolean => view.globalDisplayStatus === 7;
const isRegrouped = (view: Container): boolean => isShown(view) && 'regrouped' in view && !!view.regrouped;

const updatesOf = ({ childrenToUpdate }: RenderGroup): Container[] =>
  Object.values(childrenToUpdate).flatMap(({ list, index }) => list.slice(0, index));

/** Pixi does not notice by itself that what this holds is arranged otherwise. */
export function regroup(view: Container): void {
  const group = view.renderGroup ?? view.parentRenderGroup;
  if (group) group.structureDidChange = true;
}

/** All batches and kept bitmaps are made again. */
export function rebuild({ renderGroup }: Container): void {
  if (renderGroup) rebuildGroup(renderGroup);
}

function rebuildGroup(group: RenderGroup): void {
  group.structureDidChange = true;
  group.textureNeedsUpdate = true;
  for (const inner of group.renderGroupChildren) rebuildGroup(inner);
}

/** The batches of a group hold on to everything in it until they are made again. */
export function dropBatches({ renderGroup: group }: Container): void {
  if (!group) return;
  group.instructionSet.destroy();
  group.structureDidChange = true;
  if (group.isCachedAsTexture) {
    const options = group.textureOptions;
    group.disableCacheAsTexture();
    group.enableCacheAsTexture(options);
  }
}

/** A mask is not painted itself; once it masks nothing it is an ordinary object again. */
export function showAgain(mask: Container): void {
  mask.includeInBuild = true;
  mask.measurable = true;
  mask.renderable = true;
  skipClear(mask);
}

/** What is perfectly clear costs as much as anything else, unless it is left out. A mask works at any alpha. */
export function skipClear(view: Container): void {
  view.culled = view.alpha === 0 && view.includeInBuild;
}

export const isPainted = (view: Container): boolean => view.visible && !view.culled && view.includeInBuild;

export const isRedrawn = (shape: Graphics): boolean => shape.didViewUpdate;

/** A shape comes into a batch only when it is shown. */
export const isBatched = (shape: Graphics, { uid }: Renderer): boolean => !!shape._gpuData[uid];
