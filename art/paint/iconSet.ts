import { createRequire } from 'node:module';
import { group, path, rect, type Svg } from './svg.ts';

interface IconSet {
  icons: Record<string, { body: string } | undefined>;
  aliases?: Record<string, { parent: string } | undefined>;
}

const require = createRequire(import.meta.url);
let iconSet: IconSet | undefined;

/** Another version may draw its things otherwise. */
export const iconSetVersion = (require('@iconify-json/fluent-emoji/package.json') as { version: string }).version;

/** Things that the icon set lacks, in its style and its square of 32. */
const ours: Record<string, Svg | undefined> = {
  gavel: group(
    rect(14.3, 11.3, 3.4, 20.7, '#c98a4b', 1.7) +
      rect(6.7, 3.3, 18.6, 10, '#a5642f', 2) +
      rect(4.7, 2.3, 4, 12, '#7c4b23', 1.7) +
      rect(23.3, 2.3, 4, 12, '#7c4b23', 1.7) +
      rect(14, 3.3, 4, 10, '#f3c95b'),
    'translate(2 2) scale(0.9) rotate(-42 16 16)',
  ),
  'blue-lock':
    path('M7 15 V11 a9 9 0 0 1 18 0 V15 H20.5 V11 a4.5 4.5 0 0 0 -9 0 V15 Z', '#1b4f97') +
    rect(3.5, 13.5, 25, 17, '#2484f2', 4) +
    path('M16 18 a3 3 0 0 1 1.6 5.5 V27 H14.4 V23.5 A3 3 0 0 1 16 18 Z', '#ffffff'),
};

/** The drawing of a thing, in a square of 32. */
export function iconDrawing(name: string): Svg {
  if (ours[name]) return ours[name];
  iconSet ??= require('@iconify-json/fluent-emoji/icons.json') as IconSet;
  const found = iconSet.icons[name] ?? iconSet.icons[iconSet.aliases?.[name]?.parent ?? ''];
  if (!found) throw new Error(`the icon set has no "${name}"`);
  return found.body;
}
