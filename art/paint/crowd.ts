import { mix } from './colour.ts';
import { iconDrawing } from './iconSet.ts';
import { at, type Svg } from './svg.ts';

/** The icon set's people are black shapes. These are blue, with light on them. */
export function crowd(size: number): Svg {
  const inBlue = (found: string): string => {
    const [red, green, blue] = [1, 3, 5].map((i) => parseInt(found.slice(i, i + 2), 16));
    return mix('#0f5ca3', '#8fd4fb', Math.min(1, (red + green + blue) / 300));
  };
  return at(0, 0, iconDrawing('busts-in-silhouette').replace(/#[0-9a-fA-F]{6}\b/g, inBlue), size / 32);
}
