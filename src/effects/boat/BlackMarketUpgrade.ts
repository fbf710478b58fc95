import { NTweenAction } from '../../anim/actions/NTweenAction.ts';
import type { EImageSprite } from '../../anim/images/EImageSprite.ts';
import { text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import { BitmapLabel } from '../../engine/kit/BitmapLabel.ts';
import { lumo } from '../../lumo.ts';
import { type CardTimes, UpgradeCard } from '../upgrade/UpgradeCard.ts';

const TEXT = { boat: 690431, part: 690432, firstGain: 690433 };
const FANFARE = 'DepartmentUpgrade-2';

type Upgrade =
  | { type: 'ship'; level: number; addAttr: Record<string, number> }
  | { type: 'parts'; partId: number; addValue: string };

/** The smuggling boat, or one of its parts, has risen a level. */
export class BlackMarketUpgrade extends UpgradeCard<Upgrade> {
  declare FeatureTextGroup: Group;
  /** The column that holds the lines. */
  declare FeatureTextLayout: Group;

  protected override readonly times: CardTimes = { linesFadeIn: [88, 101], roll: 108, end: 200 };

  constructor() {
    super('ignored', 'activity/BlackMarketUpgradeSkin');
  }

  override SetData(upgrade: Upgrade): void {
    lumo.Sound.loadSound(FANFARE);
    if (upgrade.type === 'ship') {
      this.showCard(`FBlackMarket_Boat${upgrade.level}_png`, text(TEXT.boat), []);
      this.showGains(Object.values(upgrade.addAttr).map((gain, line) => text(TEXT.firstGain + line, gain)));
    } else {
      this.showCard(`FBlackMarket_equip${upgrade.partId}_png`, text(TEXT.part), []);
      this.m_pIcon.scaleX = this.m_pIcon.scaleY = 2;
      this.showGains([text(TEXT.part + upgrade.partId, upgrade.addValue)]);
    }
  }

  override StartEffect(): void {
    super.StartEffect();
    const [from, to] = this.times.linesFadeIn;
    NTweenAction.create(this.FeatureTextGroup).wait(from).set().alphaTo(0).next(to).alphaTo(1).play();
  }

  protected override adornPlate(): EImageSprite[] {
    return [];
  }

  protected override onBackingShown(): void {
    lumo.Sound.loadSound(FANFARE, true);
  }

  private showGains(lines: readonly string[]): void {
    this.FeatureTextLayout.setLayout({ layout: 'column', gap: 18, horizontalAlign: lines.length > 1 ? 'left' : 'center' });
    for (const line of lines) {
      const look = { font: 'BlackMarketFnt_fnt', text: line, scaleX: 0.7, scaleY: 0.7 };
      this.FeatureTextLayout.addChild(Object.assign(new BitmapLabel(), look));
    }
  }
}
