import { Image, type ImageSource } from '../../engine/kit/Image.ts';
import { lumo } from '../../lumo.ts';

/** Ground pictures are stored smaller than the part of the map that they show; a little is left to close the seams. */
const TOWN = { apk: [1.3172, 1.3184], browser: [2.508, 2.498] };
const CITY = { apk: [1.316, 1.317], browser: [2.306, 2.3] };

/** One picture of the ground. */
export class MapBitmap extends Image {
  /** Which picture of the ground set it shows. */
  r = 0;
  c = 0;
  /** Where it lies, counted on through all repeats of the set. */
  loopRow = 0;
  loopCol = 0;
  /** The picture it was last asked to show; another one that arrives late is not wanted any more. */
  wanted = '';

  constructor(source: ImageSource = null) {
    super(source);
    this.touchEnabled = false;
    this.scale = 1;
  }

  set scale(scale: number) {
    const [x, y] = storedScale();
    this.scaleX = scale * x;
    this.scaleY = scale * y;
  }
}

function storedScale(): number[] {
  const { inIsland, MapType } = lumo.SceneData;
  if (inIsland) {
    const { scaleX } = lumo.IslandsModel;
    return [scaleX, scaleX];
  }
  const sizes = MapType === lumo.AppConfig.MAP_TOWN ? TOWN : CITY;
  return lumo.SourceUtils.isApk() ? sizes.apk : sizes.browser;
}
