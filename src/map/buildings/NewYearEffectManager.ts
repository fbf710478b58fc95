import type { Container } from '../../engine/display/Container.ts';
import { Rect } from '../../engine/geometry.ts';
import { lumo } from '../../lumo.ts';

/** Tells the festive effects of the town when another part of it is seen, and which places are on the screen. */
export class NewYearEffectManager {
  /** In the order in which they came. */
  static EffectList: { callBack: () => unknown; target: unknown }[] = [];
  static NewYearLayer: Container | null = null;
  static m_pRect = new Rect();

  static addEffectToScene(layer: Container): void {
    const { stageWidth, stageHeight } = lumo.ApplicationMediator.app();
    this.NewYearLayer = layer;
    this.m_pRect = new Rect(0, 0, stageWidth, stageHeight);
    for (const { callBack, target } of [...this.EffectList]) callBack.call(target);
  }

  /** Whether a place on the layer can be seen. */
  static inScene([x, y]: readonly [x: number, y: number]): boolean {
    const place = this.NewYearLayer?.localToGlobal(x, y);
    return place !== undefined && this.m_pRect.contains(place.x, place.y);
  }

  static clear(): void {
    this.EffectList = [];
  }
}
