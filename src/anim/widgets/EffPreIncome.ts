/*
 * Shows the expected income with its change, and brings the parts in one by one. SetData writes
 * the texts and places them, and the next commit stores the finished look and hides the parts.
 * Both play and SpeedEffect force that commit first, so either may follow SetData directly.
 */
import type { Image } from '../../engine/kit/Image.ts';
import { Component } from '../../engine/kit/Component.ts';
import type { Label } from '../../engine/kit/Label.ts';
import type { AnySkin } from '../../engine/skin/skin.ts';
import type { ViewStates } from '../../core/utils/layout.ts';
import { lumo } from '../../lumo.ts';
import { enter, sized } from '../actions/enter.ts';

/** Where the change stands, unless the figure before it needs the room. */
const CHANGE_X = 400;

/** The expected income, and by how much it rises or falls. */
export class EffPreIncome extends Component {
  declare labelPre: Label;
  declare textPreLast: Label;
  declare textPreAdd: Label;
  declare imagePreIcon: Image;
  declare arrowImage: Image;

  /** Called when the line has come in. */
  callNext: (() => unknown) | null = null;
  stateMap: ViewStates = {};

  protected override usualSkin(): AnySkin {
    return lumo.EffPreIncomeSkin;
  }

  setDatas(lastAdd: number, add: number): void {
    this.SetData({ lastAdd, add });
  }

  SetData({ lastAdd, add }: { lastAdd?: number | null; add?: number | null }): void {
    this.takeUsualSkin();
    const change = add ?? 0;
    const { Language, Utils } = lumo;
    this.labelPre.text = Language.getLanguage(291283);
    this.textPreLast.text = Utils.ConvertNumberCommon(lastAdd ?? 0);
    this.imagePreIcon.source = change >= 0 ? 'FCommonEffect_IncomeAdd_png' : 'FCommonEffect_IncomeSub_png';
    // The sign is put in front by hand and the number goes in without it, so -1500 does not get
    // two. No change counts as a rise and shows a plus.
    this.textPreAdd.text = (change >= 0 ? '+' : '-') + Utils.ConvertNumberCommon(Math.abs(change));
    const last = this.textPreLast;
    // Taking the anchor off again gives the true left edge, so repeated calls do not push the text
    // along: x 120 and width 60 become anchor 30 and x 150, and next time 150 - 30 is 120 again.
    const left = last.x - last.anchorX;
    standAt(last, left);
    // With left edge 120, a figure 60 wide ends at 180 and the change stays at 400; one 300 wide
    // pushes it to 430.
    standAt(this.textPreAdd, Math.max(CHANGE_X, left + last.width + 10));
    this.stateMap = {};
    this.invalidateProperties();
  }

  protected override commitProperties(): void {
    super.commitProperties();
    // Stored while the parts are still visible, as this is the look that SpeedEffect brings back.
    lumo.Utils.saveViewState(this.stateMap, this);
    for (const part of [this.imagePreIcon, this.labelPre, this.textPreLast, this.textPreAdd, this.arrowImage]) {
      part.visible = false;
    }
  }

  play(): void {
    this.validateProperties();
    const { labelPre, textPreLast, textPreAdd } = this;
    enter(this.arrowImage, { y: -95, alpha: 0 }, 0, [125, { y: 21, alpha: 0.5 }], [81, {}]);
    enter(this.imagePreIcon, { x: -153, alpha: 0 }, 206, [167, { x: 28, alpha: 0.58 }], [100, {}]);
    textPreLast.visible = textPreAdd.visible = true;
    textPreLast.alpha = textPreAdd.alpha = 0;
    const rightEdge = this.width - labelPre.width - labelPre.x;
    enter(labelPre, { x: rightEdge, alpha: 0 }, 167, [100, { x: -27, alpha: 0.68 }], [100, {}]).call(() => {
      enter(textPreLast, { alpha: 0, ...sized(0) }, 0, [100, {}]).call(() => {
        const shrink = enter(
          textPreAdd,
          { alpha: 0, ...sized(1.8) },
          0,
          [100, { alpha: 0.87, ...sized(0.89) }],
          [100, {}],
        );
        // Looked up only when the last move ends, so callNext may still be set while the line is
        // playing.
        shrink.call(() => this.callNext?.());
      });
    });
  }

  SpeedEffect(): void {
    this.validateProperties();
    lumo.Utils.resetViewState(this.stateMap, this);
  }
}

/** Puts a text's left edge there, and lets it grow and shrink about its middle. */
function standAt(label: Label, left: number): void {
  label.anchorX = label.width / 2;
  label.x = left + label.anchorX;
}
