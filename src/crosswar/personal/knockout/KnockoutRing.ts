import type { Image } from '../../../engine/kit/Image.ts';
import type { AnySkin } from '../../../engine/skin/skin.ts';
import { Ease } from '../../../engine/time/Tween.ts';
import { lumo } from '../../../lumo.ts';
import { hideMenu, toggleMenu } from '../../../ui/menu/rowMenu.ts';
import type { MenuEntry } from '../../../ui/menu/UIMenu.ts';
import { UIMenuType } from '../../../ui/menu/UIMenuType.ts';
import { CComponent } from '../../../ui/panel/CComponent.ts';
import type { RingState } from '../PCWData.ts';

const ROUND_ENTRIES = [UIMenuType.PCWKnockout1, UIMenuType.PCWKnockout2, UIMenuType.PCWKnockout3];

/** One tie of the bracket, named by its id: the rounds that each side has won, and the way to their replays. */
export class KnockoutRing extends CComponent {
  /** Dims the bracket while the menu of rounds is open. */
  declare m_pBg: Image;
  declare m_pRecord: Image;
  declare m_pLeftNum: Image;
  declare m_pRightNum: Image;

  canSeeNum = 0;

  protected override usualSkin(): AnySkin {
    return lumo.KnockoutRingSkin;
  }

  setData({ canSeeNum, leftNum, rightNum }: RingState): void {
    this.canSeeNum = canSeeNum;
    this.showScore(this.m_pLeftNum, leftNum);
    this.showScore(this.m_pRightNum, rightNum);
  }

  private showScore(digit: Image, score: number): void {
    const source = `FAthletice_Num${score}_png`;
    const hasChanged = Boolean(digit.source) && digit.source !== source;
    digit.source = source;
    if (!hasChanged) return;
    digit.scaleX = digit.scaleY = 2.4;
    this.tween(digit).to({ scaleX: 1, scaleY: 1 }, 420, Ease.backOut);
  }

  /** Opens the menu of rounds. */
  showRound(): void {
    const { m_pBg, m_pRecord } = this;
    const entries = ROUND_ENTRIES.map((type, n): MenuEntry => [
      type,
      [Number(this.name), n + 1, hideMenu],
      this.canSeeNum <= n,
    ]);
    const gone = (): void => void (m_pBg.visible = false);
    toggleMenu(m_pRecord, entries, { x: m_pRecord.width / 2, y: 0, above: true, gone });
    m_pBg.visible = lumo.UIMenuManager.Instance.isShow();
  }
}
