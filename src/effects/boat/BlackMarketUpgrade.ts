/*
 * Celebrates a new level of the boat or of one part, on the shared upgrade card. `SetData` picks
 * picture, title and texts by the kind of upgrade, and passes the card an empty list because the
 * gains are laid out here as rows of words and drawn figures. `StartEffect` then fades the panel
 * with those rows in, on the times that the card is given.
 */
import { NTweenAction } from '../../anim/actions/NTweenAction.ts';
import type { EImageSprite } from '../../anim/images/EImageSprite.ts';
import { text } from '../../core/words.ts';
import { Group } from '../../engine/display/Group.ts';
import { BitmapLabel } from '../../engine/kit/BitmapLabel.ts';
import { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { colours } from '../../ui/skins/look.ts';
import { type CardTimes, UpgradeCard } from '../upgrade/UpgradeCard.ts';

const TEXT = { boat: 690431, part: 690432, firstGain: 690433 };
const FIGURES = { font: 'BlackMarketFnt_fnt', scaleX: 0.85, scaleY: 0.85 };
/** Brings each level's boat to the same width. */
const BOAT_SCALES = [2.2, 2, 1.5, 1.4, 1.22];
const PART_SCALE = 3.4;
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
    lumo.Sound.fetch(FANFARE);
    if (upgrade.type === 'ship') {
      this.showCard(`FBlackMarket_Boat${upgrade.level}_png`, text(TEXT.boat), []);
      // The first level has index 0, so level 4 takes 1.4. A level beyond the table keeps the
      // picture at its own size.
      this.m_pIcon.scaleX = this.m_pIcon.scaleY = BOAT_SCALES[upgrade.level - 1] ?? 1;
      // Order decides the wording: the first value goes into text 690433, the second into 690434.
      // The keys of `addAttr` are not looked at.
      this.showGains(Object.values(upgrade.addAttr).map((gain, line) => text(TEXT.firstGain + line, gain)));
    } else {
      this.showCard(`FBlackMarket_equip${upgrade.partId}_png`, text(TEXT.part), []);
      this.m_pIcon.scaleX = this.m_pIcon.scaleY = PART_SCALE;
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
    this.FeatureTextLayout.setLayout({ layout: 'tile', columns: Math.min(2, lines.length), gap: 12 });
    // The split looks ahead to the plus and so keeps it: "Speed +400" gives "Speed " and "+400". A
    // line without a plus leaves the figure empty.
    for (const line of lines) {
      // The drawn font has figures only: the words before the plus are set in ordinary type.
      const [words, figure = ''] = line.split(/(?=\+)/);
      const row = this.FeatureTextLayout.addChild(new Group());
      row.setLayout({ layout: 'row', gap: 8, horizontalAlign: 'center', verticalAlign: 'middle' });
      // Two such rows and the gap of 12 take 632, which fits the panel's 690.
      row.width = 310;
      row.addChild(Object.assign(new Label(), { text: words, size: 30, bold: true, textColor: colours.title }));
      row.addChild(Object.assign(new BitmapLabel(), FIGURES, { text: figure }));
    }
  }
}
