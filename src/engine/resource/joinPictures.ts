import { painter } from '../painter.ts';
import { Rect } from '../geometry.ts';
import { alphaOf } from './Loader.ts';
import { Texture, TextureSource } from './Texture.ts';

/** A picture, and where its corner lies, in units of the game. */
export interface Layer {
  texture: Texture;
  x: number;
  y: number;
}

/**
 * Paints pictures over one another, the lowest first, into one that belongs to the caller: what lies hidden in it costs
 * no frame any more. Null where pictures have no pixels, as outside a browser. Grey ones come out in colour.
 */
export async function joinPictures(layers: readonly Layer[]): Promise<Layer | null> {
  const seen = layers.map(({ texture, x, y }) => {
    const { trim, width, height } = texture;
    return trim ? new Rect(x + trim.x, y + trim.y, trim.width, trim.height) : new Rect(x, y, width, height);
  });
  const left = Math.min(...seen.map((rect) => rect.x));
  const top = Math.min(...seen.map((rect) => rect.y));
  const width = Math.max(...seen.map((rect) => rect.right)) - left;
  const height = Math.max(...seen.map((rect) => rect.bottom)) - top;
  const scale = layers[0].texture.frame.width / seen[0].width;

  const canvas = globalThis.document?.createElement('canvas');
  const context = canvas?.getContext('2d');
  if (!canvas || !context || !hasPixels(layers)) return null;
  canvas.width = Math.ceil(width * scale);
  canvas.height = Math.ceil(height * scale);
  layers.forEach(({ texture: { source, frame } }, i) => {
    // On whole pixels the seams between the layers stay sharp.
    const [x, y] = [Math.round((seen[i].x - left) * scale), Math.round((seen[i].y - top) * scale)];
    const from = [frame.x, frame.y, frame.width, frame.height] as const;
    context.drawImage(source.handle.pixels!, ...from, x, y, frame.width, frame.height);
  });
  const bitmap = await createImageBitmap(canvas);
  const handle = painter().upload(bitmap, bitmap.width, bitmap.height);
  await painter().sendAhead(handle);
  const source = new TextureSource(handle, bitmap.width, bitmap.height, () => alphaOf(bitmap));
  const whole = new Rect(0, 0, bitmap.width, bitmap.height);
  return { texture: new Texture(source, whole, bitmap.width / scale, bitmap.height / scale), x: left, y: top };
}

export function hasPixels(layers: readonly Layer[]): boolean {
  return layers.every(({ texture }) => texture.source.handle.pixels);
}
