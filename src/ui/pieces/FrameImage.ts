import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import { Image, type ImageSource } from '../../engine/kit/Image.ts';
import { pictures } from '../../engine/resource/pictures.ts';
import type { Texture } from '../../engine/resource/Texture.ts';
import { featureOf, lumo } from '../../lumo.ts';
import { framePictures, tones, type Tone } from '../skins/tones.ts';

const FRAME = new Set<ImageSource>(framePictures.map((name) => `FCommon_${name}_png`));
const HORIZON = new Set<ImageSource>(['High', '', 'Low'].map((size) => `FCommon_Horizon${size}_png`));

const toneOf = new Map<string, Tone>(
  Object.values(tones).flatMap((tone) => tone.features.map((feature) => [feature, tone] as const)),
);

/** The window decides, not what it has borrowed from other features. */
function toneOfWindow(object: DisplayObject): Tone | undefined {
  let tone: Tone | undefined;
  for (let at: DisplayObject | null = object; at; at = at.parent) {
    tone = toneOf.get((at as { feature?: string }).feature ?? featureOf(at)) ?? tone;
  }
  return tone;
}

/** The tone of the window that this stands in. A question that any feature may ask has that of the window below it. */
export function toneAround(object: DisplayObject): Tone {
  const windows = [...lumo.UpManager.panels, object].map(toneOfWindow);
  return windows.reverse().find((tone) => tone) ?? tones.Common;
}

/**
 * A part of a window's frame. It is named in the house's blue, and shown in the tone of its window. Until that picture has
 * come the blue one stands in, so that no window is ever without its frame.
 */
export class FrameImage extends Image {
  /** Code has named another picture. */
  static readonly CHANGE = 'frameChange';

  /** As code has named it. No initialiser: the constructor of `Image` may write it. */
  declare private named: ImageSource;

  override get source(): ImageSource {
    return this.named ?? null;
  }

  override set source(source: ImageSource) {
    const isNew = source !== this.named;
    this.named = source;
    this.show();
    if (isNew) this.emit(FrameImage.CHANGE);
  }

  private show(): void {
    const { source, toned } = this;
    if (toned === source || !FRAME.has(source) || pictures().get(toned as string)) {
      super.source = toned;
      return;
    }
    super.source = source;
    const arrived = (texture: Texture | null): void => {
      if (texture && toned === this.toned) super.source = toned;
    };
    pictures().load(toned as string, arrived, { patient: () => this.stage !== null });
  }

  private get toned(): ImageSource {
    const { source } = this;
    if (!this.stage || (!FRAME.has(source) && !HORIZON.has(source))) return source;
    return (source as string).replace('Common', toneAround(this).name);
  }

  protected override onEnterStage(): void {
    super.onEnterStage();
    this.show();
  }
}
