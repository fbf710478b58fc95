import { Label } from '../../engine/kit/Label.ts';
import { Ease, Tween } from '../../engine/time/Tween.ts';
import { lumo } from '../../lumo.ts';
import { BuildingSprite } from './BuildingSprite.ts';

/** What is told of a building whose construction has just ended. */
interface RadiationData {
  buildInfo: { building_type: number };
  target?: unknown;
  callback?: (() => unknown) | null;
}

/** Rises over a block that a new public building reaches: the visitors that the block gains. */
export class BuildingEffectRadiation extends BuildingSprite {
  static readonly OFFSET_X = 50;
  static readonly OFFSET_Y = -20;
  override buildWidth = 12;
  override buildHeight = 12;

  showEffect({ buildInfo, target, callback }: RadiationData): void {
    const label = new Label();
    label.x = lumo.AppConfig.MAP_BLOCK_WIDTH / 2 - BuildingEffectRadiation.OFFSET_X;
    label.y = BuildingEffectRadiation.OFFSET_Y;
    Object.assign(label, { size: 36, textColor: 0xffff00, bold: true, stroke: 3, strokeColor: 0x000000 });
    const population = Math.floor(Number(lumo.Config.BuildingPublic[buildInfo.building_type]?.PopulationPerLand ?? 0));
    const gain = `<font color='#27F21B'>+${population}</font>`;
    lumo.Utils.setRichLabel(label, lumo.Language.getLanguage(8000002) + gain);
    this.addChild(label);

    Tween.get(label)
      .to({ y: -120 }, 400, Ease.backOut)
      .wait(400)
      .to({ alpha: 0.3 }, 200)
      .call(() => {
        Tween.removeTweens(label);
        this.removeChild(label);
        this.removeFromParent();
        callback?.call(target);
        this.destroy();
      });
  }
}
