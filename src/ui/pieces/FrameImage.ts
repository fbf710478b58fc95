import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import { Image, type ImageSource } from '../../engine/kit/Image.ts';
import { pictures } from '../../engine/resource/pictures.ts';
import type { Texture } from '../../engine/resource/Texture.ts';
import { pageOf } from '../../core/pageOf.ts';
import { classNameOf, featureOf, lumo } from '../../lumo.ts';
import { framePictures, tones, type Tone } from '../skins/tones.ts';

const FRAME = new Set<ImageSource>(framePictures.map((name) => `FCommon_${name}_png`));
const HORIZON = new Set<ImageSource>(['High', '', 'Low'].map((size) => `FCommon_Horizon${size}_png`));

const toneOf = new Map<string, Tone>(
  Object.values(tones).flatMap((tone) => Object.keys(tone.features).map((feature) => [feature, tone] as const)),
);

/** The window decides, not what it has borrowed from other features. */
function featureOfWindow(object: DisplayObject): string | undefined {
  let found: string | undefined;
  for (let at: DisplayObject | null = object; at; at = at.parent) {
    const feature = (at as { feature?: string }).feature ?? featureOf(at);
    if (toneOf.has(feature)) found = feature;
  }
  return found;
}

/** That of the window that this stands in. A question that any feature may ask belongs to the window below it. */
function featureAround(object: DisplayObject): string {
  const windows = [...lumo.UpManager.panels, object].map(featureOfWindow);
  return windows.reverse().find((feature) => feature) ?? '';
}

/** The tone of the window that this stands in. */
export const toneAround = (object: DisplayObject): Tone => toneOf.get(featureAround(object)) ?? tones.Common;

/** What lies at the foot of the page that this stands in: always the same for the same page. */
function landAround(object: DisplayObject): string {
  const feature = featureAround(object);
  const lands = toneOf.get(feature)?.features[feature] ?? ['Common'];
  const page = pageOf(object);
  const letters = page ? [...classNameOf(page)] : [];
  return lands[letters.reduce((sum, letter) => (sum * 31 + letter.charCodeAt(0)) % 9973, 0) % lands.length];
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
    return (source as string).replace('Common', HORIZON.has(source) ? landAround(this) : toneAround(this).name);
  }

  protected override onEnterStage(): void {
    super.onEnterStage();
    this.show();
  }
}
