import { debug } from '../../core/debug.ts';
import { report } from '../../engine/report.ts';
import { resources } from '../../engine/resource/Resources.ts';
import { clock } from '../../engine/time/Clock.ts';
import { Tween } from '../../engine/time/Tween.ts';
import { lumo } from '../../lumo.ts';
import { doComHaolAnim, type EffectEntry, effects, type HaloEntry, type SheetEntry } from './effectCatalogue.ts';
import { EffectFiles } from './EffectFiles.ts';
import { EImageSprite } from '../images/EImageSprite.ts';
import { SpriteAnimation } from './SpriteAnimation.ts';

type Callback = () => unknown;
type Sprite = EImageSprite | null | undefined;

/**
 * Plays the sprite effects. Whoever gets a sprite places it, runs it, and removes it exactly once; the files of an effect
 * go with its last sprite.
 */
export class ImageEffect extends EffectFiles {
  static m_pEffConfig: Record<string, EffectEntry> | null = null;
  /** The animation of each living sprite, by the sprite's `hashCode`; halos have none. */
  static readonly m_pAnimMap = new Map<number, SpriteAnimation>();
  /** How many sprites of an effect are alive. */
  static readonly m_pEffCounte = new Map<string, number>();
  static readonly doComHaolAnim = doComHaolAnim;

  static loadConfig(): void {
    ImageEffect.m_pEffConfig ??= effects;
  }

  private static entry(name: string): EffectEntry | undefined {
    ImageEffect.loadConfig();
    return ImageEffect.m_pEffConfig![name];
  }

  /** A hidden sprite, whose pictures are on their way. The callback never comes before this call has returned. */
  static loadSpriteAnimation(
    name: string,
    onLoaded?: Callback | null,
    reverse = false,
    target?: unknown,
  ): EImageSprite {
    const sprite = new EImageSprite(name);
    sprite.visible = false;
    const entry = ImageEffect.entry(name);
    if (!entry) {
      report(`there is no sprite effect ${name}`);
      return sprite;
    }
    sprite.eff_config = entry;
    ImageEffect.modifyCount(name, true);
    const loaded = (): unknown => onLoaded?.call(target);
    if ('anim' in entry) ImageEffect.loadHalo(sprite, entry, loaded);
    else ImageEffect.loadSheets(sprite, entry, loaded, reverse);
    return sprite;
  }

  private static loadHalo(sprite: EImageSprite, entry: HaloEntry, loaded: Callback): void {
    sprite.anchorX = entry.anchorOffsetX;
    sprite.anchorY = entry.anchorOffsetY;
    let returned = false;
    resources.load(entry.source, (texture) => (sprite.source = texture));
    resources.loadItem(entry.source, () => {
      if (returned) loaded();
      else clock.callLater(loaded);
    });
    returned = true;
  }

  private static loadSheets(sprite: EImageSprite, entry: SheetEntry, loaded: Callback, reverse: boolean): void {
    const animation = new SpriteAnimation(sprite, entry.actionName, entry.fHold, entry.fType);
    animation.isRepeat = entry.isRepeat;
    animation.anim.numFrames = entry.numFrames ?? 0;
    animation.isReverse = reverse;
    ImageEffect.m_pAnimMap.set(sprite.hashCode, animation);
    animation.loadFiles(entry.fileload(entry.actionName, entry.filesNum), loaded);
  }

  /** Shows the sprite and plays it. What plays once is hidden at its end, before the callback. */
  static runAction(sprite: EImageSprite, onEnd?: Callback | null, target?: unknown, restart = true): void {
    sprite.visible = true;
    const animation = ImageEffect.m_pAnimMap.get(sprite.hashCode);
    if (!animation) {
      if (sprite.eff_config && 'anim' in sprite.eff_config) sprite.eff_config.anim(sprite);
      return;
    }
    const frame = animation.anim.getFrame();
    if (frame) sprite.source = frame;
    const ended = (): void => {
      sprite.visible = false;
      onEnd?.call(target);
    };
    animation.runAction(null, ended, null, restart);
  }

  /** An animation stays on its frame, a halo is hidden. */
  static stopAction(sprite: Sprite): void {
    if (!sprite) return;
    const animation = ImageEffect.m_pAnimMap.get(sprite.hashCode);
    sprite.visible = animation !== undefined;
    if (animation) animation.stopAction();
    else Tween.removeTweens(sprite);
  }

  static removeAction(sprite: Sprite): void {
    if (!sprite) return;
    const counted = sprite.eff_config !== null;
    sprite.eff_config = null;
    ImageEffect.m_pAnimMap.get(sprite.hashCode)?.removeAction();
    ImageEffect.m_pAnimMap.delete(sprite.hashCode);
    Tween.removeTweens(sprite);
    sprite.removeFromParent();
    if (!counted) return;
    ImageEffect.modifyCount(sprite.EFF_NAME, false);
    ImageEffect.removeSprite(sprite.EFF_NAME);
  }

  static removeActionList(sprites: readonly Sprite[] | null | undefined): void {
    for (const sprite of sprites ?? []) ImageEffect.removeAction(sprite);
  }

  /** Ends all animations; sprites and files stay with their owners. */
  static removeActions(): void {
    for (const animation of ImageEffect.m_pAnimMap.values()) animation.removeAction();
    ImageEffect.m_pAnimMap.clear();
  }

  private static modifyCount(name: string, add: boolean): void {
    const count = (ImageEffect.m_pEffCounte.get(name) ?? 0) + (add ? 1 : -1);
    if (count > 0) ImageEffect.m_pEffCounte.set(name, count);
    else ImageEffect.m_pEffCounte.delete(name);
  }

  static isUsedByName(name: string): number | undefined {
    return ImageEffect.m_pEffCounte.get(name);
  }

  /** Destroys the files of an effect that has no sprite left. */
  private static removeSprite(name: string): void {
    const files = ImageEffect.filesOf(name);
    // Two halos share one picture.
    const used = [...ImageEffect.m_pEffCounte.keys()].flatMap((other) => ImageEffect.filesOf(other));
    for (const file of files) {
      if (used.includes(file)) continue;
      resources.destroy(file);
      debug(`cleanEffectRes:${file}`);
    }
  }

  private static filesOf(name: string): string[] {
    const entry = ImageEffect.entry(name)!;
    return 'anim' in entry ? [entry.source] : entry.fileload(entry.actionName, entry.filesNum);
  }

  // ── Settings; those of a sprite only mean something to animations ──────────────────────────────────────────────

  /** Holds for all sprites of the effect that are made from now on. */
  static setIsRepeat(name: string, repeat: boolean): void {
    const entry = ImageEffect.entry(name);
    if (entry && 'isRepeat' in entry) entry.isRepeat = repeat;
  }

  /** Puts the sprite on the frame where its play ends. */
  static getLastFrame(sprite: EImageSprite): void {
    const animation = ImageEffect.m_pAnimMap.get(sprite.hashCode);
    if (animation) sprite.source = animation.anim.getLastFrame();
  }

  static setFramesToHold(sprite: EImageSprite, steps: number): void {
    const animation = ImageEffect.m_pAnimMap.get(sprite.hashCode);
    if (animation) animation.framesToHold = steps;
  }

  static setIsReverse(sprite: EImageSprite, reverse: boolean): void {
    const animation = ImageEffect.m_pAnimMap.get(sprite.hashCode);
    if (animation) animation.isReverse = reverse;
  }

  static setNumFrames(sprite: EImageSprite, count: number): void {
    const animation = ImageEffect.m_pAnimMap.get(sprite.hashCode);
    if (animation) animation.anim.numFrames = count;
  }

  /** Covers the screen while the map changes; without a kind with the clouds that the player has chosen. */
  static playMapChangeCloud(onCovered: Callback, kind?: number): void {
    lumo.MapChangeCloud.play(onCovered, kind);
  }
}
