import type { Container } from '../../engine/display/Container.ts';
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';

/** Draws what stands lower on the map over what stands higher. */
export function sortByDepth(layer: Container): void {
  const depth = (child: DisplayObject): number => {
    const object = child as DisplayObject & { sort_value?: number; sortValue?: number };
    return (object.sort_value = child.x + 10000 * child.y + (object.sortValue ?? 0));
  };
  const sorted = layer.children.map((child) => [depth(child), child] as const).sort(([a], [b]) => a - b);
  layer.arrange(sorted.map(([, child]) => child));
}
