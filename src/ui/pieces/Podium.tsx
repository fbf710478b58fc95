import type { Image } from '../../engine/kit/Image.ts';
import { skin, type AnySkin } from '../../engine/skin/skin.ts';
import { CComponent2 } from '../panel/CComponent.ts';
import { fill } from '../skins/look.ts';
import type { ListBox } from './ListBox.tsx';
import type { Medallist, PodiumPlace } from './PodiumPlace.tsx';
import { PODIUM, type PodiumScene } from './podiumSteps.ts';

/** The first three of a ranking on their steps. The steps stay empty until somebody is known to stand there. */
export class Podium extends CComponent2 {
  declare ground: Image;
  declare first: PodiumPlace;
  declare second: PodiumPlace;
  declare third: PodiumPlace;
  private hasHonoured = false;
  private tapped: ((index: number, place: PodiumPlace) => void) | null = null;

  constructor() {
    super();
    this.takeUsualSkin();
  }

  protected override usualSkin(): AnySkin {
    return look;
  }

  private get places(): PodiumPlace[] {
    return [this.first, this.second, this.third];
  }

  set scene(scene: PodiumScene) {
    this.ground.source = `FPodium_${scene}_png`;
  }

  /** Shows the first three of the list that lies below. The first time that it has any, it is moved on to the fourth. */
  honour<T>(box: ListBox<T>, medallist: (item: T) => Medallist): void {
    this.medallists = box.items.slice(0, this.places.length).map(medallist);
    if (box.items.length) this.later(() => this.leadOn(box));
  }

  /** For a list of another kind. */
  set medallists(medallists: readonly Medallist[]) {
    for (const [index, place] of this.places.entries()) place.medallist = medallists[index];
  }

  private leadOn<T>(box: ListBox<T>): void {
    const { length } = this.places;
    box.leadIn = box.items.length > length ? length : 0;
    if (this.hasHonoured) return;
    this.hasHonoured = true;
    box.scrollToItem(length);
  }

  /** Told with the place in the ranking, from 0. */
  onPlaceTap(listener: (index: number, place: PodiumPlace) => void): void {
    this.tapped = listener;
    if (this.stage) this.listenToTaps();
  }

  protected override onEnterStage(): void {
    super.onEnterStage();
    if (this.tapped) this.listenToTaps();
  }

  private listenToTaps(): void {
    for (const [index, place] of this.places.entries()) {
      this.tap(place, () => this.tapped?.(index, place), { spring: true });
    }
  }
}

const look = skin<Podium>(({ Group, Image, PodiumPlace }) => (
  <Group width={PODIUM.width} height={PODIUM.height}>
    <Image part="ground" source="FPodium_Gala_png" {...fill} />
    <PodiumPlace part="second" place={2} />
    <PodiumPlace part="third" place={3} />
    <PodiumPlace part="first" place={1} />
  </Group>
));
