import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import { Image, type ImageSource } from '../../engine/kit/Image.ts';
import { pictures } from '../../engine/resource/pictures.ts';
import type { Texture } from '../../engine/resource/Texture.ts';
import { classNameOf, featureOf, lumo } from '../../lumo.ts';
import type { ViewName } from '../panel/viewNames.ts';
import { firstPages, framePictures, guests, seasons, tones, type Tone } from '../skins/tones.ts';

const FRAME = new Set<ImageSource>(framePictures.map((name) => `FCommon_${name}_png`));
/** What goes with the land of a window's page. */
const OF_LAND = new Set<ImageSource>(
  ['HorizonHigh', 'Horizon', 'HorizonLow', 'Paper'].map((name) => `FCommon_${name}_png`),
);

/** On the upper edge of a window. */
const CROWN: ImageSource = 'FCommon_Crown_png';

const toneOf = new Map<string, Tone>(
  Object.values(tones).flatMap((tone) => Object.keys(tone.features).map((feature) => [feature, tone] as const)),
);

const landOfPage = new Map<string, string>(
  Object.entries({ ...seasons, ...guests }).flatMap(([land, pages]) => pages.map((page) => [page, land] as const)),
);

interface Owner {
  feature: string;
  window: DisplayObject;
}

/** The window decides, not what it has borrowed from other features. */
function ownerOf(object: DisplayObject): Owner | undefined {
  let found: Owner | undefined;
  for (let at: DisplayObject | null = object; at; at = at.parent) {
    const feature = (at as { feature?: string }).feature ?? featureOf(at);
    if (toneOf.has(feature)) found = { feature, window: at };
  }
  return found;
}

/** The window that this stands in. A question that any feature may ask belongs to the window below it. */
function ownerAround(object: DisplayObject): Owner | undefined {
  const owners = [...lumo.UpManager.panels, object].map(ownerOf);
  return owners.reverse().find((owner) => owner);
}

const featureAround = (object: DisplayObject): string => ownerAround(object)?.feature ?? '';

/** The tone of the window that this stands in. */
export const toneAround = (object: DisplayObject): Tone => toneOf.get(featureAround(object)) ?? tones.Common;

/** The page's own, or else one of the feature's lands for any time of year: always the same for the same page. */
function landOf(feature: string, page: string): string {
  const own = landOfPage.get(page);
  if (own) return own;
  const lands = (toneOf.get(feature)?.features[feature] ?? ['Common']).filter((land) => !(land in seasons));
  return lands[[...page].reduce((sum, letter) => (sum * 31 + letter.charCodeAt(0)) % 9973, 0) % lands.length];
}

/** What crowns the window that this stands in, and lies at the foot of its pages: that of the first, whichever is chosen. */
function landAround(object: DisplayObject): string {
  const owner = ownerAround(object);
  if (!owner) return landOf('', '');
  const { viewStrs = [] } = owner.window as { viewStrs?: readonly ViewName[] };
  const page = viewStrs[0] ?? classNameOf(owner.window);
  return landOf(owner.feature, firstPages[page as ViewName] ?? page);
}

/**
 * A part of a window's frame. It is named in the house's blue, and shown in the tone of its window. Until that picture has
 * come the blue one stands in, so that no window is ever without its frame.
 */
export class FrameImage extends Image {
  /** Code has named another picture. */
  static readonly CHANGE = 'frameChange';
  /** What its pages are papered with. */
  static readonly PAPER = 'FCommon_Paper_png';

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
    // Which crown it is shows only in the window: until then none is fetched.
    if (!this.stage) return source === CROWN || source === FrameImage.PAPER ? null : source;
    const named = (name: string): string => (source as string).replace('Common', name);
    if (source === CROWN || OF_LAND.has(source)) return named(landAround(this));
    return FRAME.has(source) ? named(toneAround(this).name) : source;
  }

  protected override onEnterStage(): void {
    super.onEnterStage();
    this.show();
  }
}
