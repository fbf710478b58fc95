import type { EImageSprite } from '../../anim/images/EImageSprite.ts';
import { NTweenAction } from '../../anim/actions/NTweenAction.ts';
import { SpriteAnimation } from '../../anim/sprites/SpriteAnimation.ts';
import { debug } from '../../core/debug.ts';
import { IBuildEffectType } from '../../core/shared/mapTypes.ts';
import { Image } from '../../engine/kit/Image.ts';
import { resources } from '../../engine/resource/Resources.ts';
import { Tween } from '../../engine/time/Tween.ts';
import { lumo } from '../../lumo.ts';
import type { YProgressBar } from '../../ui/bars/YProgressBar.ts';
import type { BuildEffectData } from './BuildEffectData.ts';
import { BuildingSprite } from './BuildingSprite.ts';

const FRAMES = 20;
const SOUND = 'buildingStart';
const SHEETS = 'resource/assets/effects/buildings/buildingEffect_';
/** Kind of share: a new building. */
const SHARE_BUILDING = 2;

/** A scaffold grows out of the ground while a bar counts the seconds; fireworks greet the finished building. */
export class BuildingEffect extends BuildingSprite {
  static readonly EFFECT_SCALE = 2;
  static readonly EFFECT_BOTTOM_HEIGHT = 20;
  static readonly EFFECT_TOP_OFFSET = -10;
  static readonly load_12_12_files = [`${SHEETS}12_12.json`];
  static readonly load_24_24_files = [1, 2, 3, 4].map((n) => `${SHEETS}24_24_${n}.json`);
  /** Sheets of the effects that are on; the next building may be begun before the fireworks of the last are over. */
  private static readonly sheetsInUse: string[] = [];

  /** Whether anything in the city is under construction, or greeted with fireworks. */
  static get isAnyOn(): boolean {
    return BuildingEffect.sheetsInUse.length > 0;
  }

  /** Begins to load the scaffold of a building that is about to be bought. */
  static prepare(isGroup: boolean): void {
    for (const file of BuildingEffect.filesOf(isGroup))
      resources.loadItem(file, undefined, { type: 'sheet', priority: 0 });
  }

  private static filesOf(isGroup: boolean): string[] {
    return isGroup ? BuildingEffect.load_24_24_files : BuildingEffect.load_12_12_files;
  }

  readonly m_pSprite = new Image();
  m_pAnim: SpriteAnimation | null = null;
  m_pEImageSprite: EImageSprite | null = lumo.ImageEffect.loadSpriteAnimation(lumo.ImageEffectType.Eff_Yanhua);
  readonly m_pProgressBar: YProgressBar = new lumo.YProgressBar();
  m_pEffectData: BuildEffectData | null = null;
  /** Seconds that it takes. */
  private readonly seconds = Number(lumo.Config.BuildingSystem.Build_Need_Time?.Value ?? 0) || 1;
  private files: string[] = [];

  constructor() {
    super();
    this.m_pSprite.y = BuildingEffect.EFFECT_BOTTOM_HEIGHT;
    const [bar, fireworks] = [this.m_pProgressBar, this.m_pEImageSprite!];
    fireworks.scaleX = fireworks.scaleY = 4;
    fireworks.y = -244;
    bar.skinName = lumo.Utils.getComSkin('ProgressBar', 'YProgressBarSkin');
    bar.currentState = 'EffectBar';
    bar.maximum = this.seconds;
    bar.valueVisible(false);
  }

  showEffect(data: BuildEffectData): void {
    this.m_pEffectData = data;
    const { building_type, scale_size } = data.buildInfo;
    const size = lumo.ConfigBuildingSize.GetConfigByKey(building_type, scale_size);
    const isGroup = data.type === IBuildEffectType.Four;
    this.sizeWidth = size?.SizeWidth ?? lumo.AppConfig.MAP_BLOCK_SIZE;
    this.sizeHeight = size?.SizeHeight ?? lumo.AppConfig.MAP_BLOCK_SIZE;
    const bar = this.m_pProgressBar;
    const scale = isGroup ? 1 : this.sizeWidth / lumo.AppConfig.MAP_BLOCK_SIZE;
    this.scaleX = this.scaleY = BuildingEffect.EFFECT_SCALE * scale;
    // The bar keeps its size on the screen.
    bar.scaleX = bar.scaleY = 1 / this.scaleX;
    bar.y = isGroup ? -20 : -30;
    if (isGroup) bar.width *= 1.5;
    this.files = BuildingEffect.filesOf(isGroup);
    BuildingEffect.sheetsInUse.push(...this.files);
    const name = isGroup ? 'buildingEffect_24_24' : 'buildingEffect_12_12';
    this.m_pAnim = new SpriteAnimation(this.m_pSprite, name, 3);
    this.m_pAnim.loadFiles(this.files, this.onResLoadComplete, this);
  }

  // ── Scaffold ───────────────────────────────────────────────────────────────────────────────────────────────────

  onResLoadComplete(): void {
    const anim = this.m_pAnim;
    const first = anim?.anim.getFrame();
    if (!anim || !first) {
      // Without pictures the building simply stands.
      this.finish();
      return;
    }
    this.m_pSprite.source = first;
    this.addChild(this.m_pSprite);
    this.buildHeight = this.m_pSprite.height * this.scaleX;
    this.showBottomEffect();
    anim.anim.numFrames = FRAMES;
    anim.isRepeat = true;
    anim.runAction();
    this.showProgress();
    // The sound may arrive when the scaffold has gone, and then nobody would stop it.
    lumo.Sound.loadSound(SOUND, false, 0, 0, () => this.m_pAnim && lumo.Sound.play(SOUND, 0, 0));
    Tween.get(this.m_pSprite)
      .wait(1000)
      .to({ y: BuildingEffect.EFFECT_TOP_OFFSET }, 50 + 1000 * (this.seconds - 1))
      .call(this.finish, this);
  }

  /** What stays as it is, behind the part that grows. */
  showBottomEffect(): void {
    const { anim } = this.m_pAnim!;
    const [bottom, center] = ['bottom', 'center'].map(
      (part) => new Image(anim.getFrameByName(`${anim.actionName}_${part}`)),
    );
    this.addChildAt(bottom, 0);
    this.addChildAt(center, 1);
    this.anchorX = bottom.width / 2;
    this.anchorY = bottom.height / 2;
  }

  showProgress(): void {
    const bar = this.m_pProgressBar;
    const tell = (left: number) => () => void (bar.text = `${left}s`);
    bar.x = this.anchorX - (bar.width * bar.scaleX) / 2;
    bar.text = '';
    this.addChild(bar);
    const script = NTweenAction.create(bar).set().valueTo(0).alphaTo(0).next(30).alphaTo(1).call(tell(this.seconds));
    for (let second = 1; second <= this.seconds; second++) {
      script
        .next(60 * second)
        .valueTo(second)
        .call(tell(this.seconds - second));
    }
    script
      .next(60 * this.seconds + 10)
      .alphaTo(0)
      .play();
  }

  // ── The building stands ────────────────────────────────────────────────────────────────────────────────────────

  private finish(): void {
    const data = this.m_pEffectData;
    const fireworks = this.m_pEImageSprite;
    if (!data || !fireworks) return;
    this.stopScaffold();
    this.addChild(fireworks);
    lumo.Sound.loadSound('buildingFinish', true);
    data.callback?.call(data.target, data);
    fireworks.x = this.anchorX - 376;
    lumo.ImageEffect.runAction(fireworks, this.ImageEffectCallback, this);
  }

  private stopScaffold(): void {
    // By the end of the fireworks the hammering may be the next building's.
    if (!this.m_pAnim) return;
    this.m_pAnim.removeAction();
    this.m_pAnim = null;
    Tween.removeTweens(this.m_pSprite);
    Tween.removeTweens(this.m_pProgressBar);
    this.removeChildren();
    lumo.Sound.stop(SOUND);
  }

  ImageEffectCallback(): void {
    const type = this.m_pEffectData?.buildInfo.building_type;
    this.removeFromParent();
    lumo.ActivityData.WanBaShowShare(SHARE_BUILDING, type, 0);
  }

  /** Over, or the map was left in the middle of it. */
  protected override onLeaveStage(): void {
    super.onLeaveStage();
    this.m_pEffectData = null;
    this.stopScaffold();
    lumo.ImageEffect.removeAction(this.m_pEImageSprite);
    this.m_pEImageSprite = null;
    const { sheetsInUse } = BuildingEffect;
    for (const file of this.files) {
      sheetsInUse.splice(sheetsInUse.indexOf(file), 1);
      if (!sheetsInUse.includes(file)) debug(`cleanEffect:${file},${resources.destroy(file)}`);
    }
    this.files = [];
  }
}
