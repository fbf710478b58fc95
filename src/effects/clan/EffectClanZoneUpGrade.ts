/*
 * Shows on the upgrade card how much area the clan's district has gained. A tap while the card is
 * still at work jumps to the final look; later taps go to the base class.
 */
import { Config } from '../../core/tables/Config.ts';
import { text } from '../../core/words.ts';
import { Tween } from '../../engine/time/Tween.ts';
import { lumo } from '../../lumo.ts';
import { UpgradeCard } from '../upgrade/UpgradeCard.ts';

const TEXT = { title: 321491, area: 321410 };
const FANFARE = 'DepartmentUpgrade-2';

/** The clan's district has grown. `level` is the one that it had before. */
export class EffectClanZoneUpGrade extends UpgradeCard<{ level: number }> {
  private titleY = 0;

  constructor() {
    super('onceSettled');
  }

  override SetData({ level }: { level: number }): void {
    // Level 3 reads rows 3 and 4, and both must exist. Sizes are sides of a square: from 10 to 12,
    // the area before is 100 and the gain 44.
    const [pre_config, cur_config] = [Config.ClanDistrictLevel[level], Config.ClanDistrictLevel[level + 1]];
    const before = pre_config.Size ** 2;
    const area = { name: text(TEXT.area), before: `${before}`, amount: cur_config.Size ** 2 - before };
    this.showCard('Prefecture_png', text(TEXT.title), [area]);
    lumo.Sound.fetch(FANFARE);
  }

  protected override onBackingShown(): void {
    lumo.Sound.loadSound(FANFARE, true);
  }

  override StartEffect(): void {
    this.validateNow();
    // Read after the layout is brought up to date and before the animation starts, so that
    // `SpeedEffect` can put the title back at its resting height.
    this.titleY = this.m_pTitleName.y;
    super.StartEffect();
  }

  override onClickEffect(): void {
    if (this.m_pWorking) this.SpeedEffect();
    else super.onClickEffect();
  }

  /** To the final look at once; the card then waits for a second tap. */
  override SpeedEffect(): void {
    for (const part of [this.m_pBg, this.m_pIconBg, this.m_pTitle, this.m_pTitleName, this.FeatureText1Group]) {
      Tween.removeTweens(part);
      Object.assign(part, { visible: true, alpha: 1, scaleX: 1, scaleY: 1 });
    }
    this.m_pTitleName.y = this.titleY;
    this.playWordAnimation();
    this.settle();
  }
}
