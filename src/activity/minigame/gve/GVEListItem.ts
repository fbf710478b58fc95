/*
 * Draws one chapter of the daily team fight as a list row. The captions are set once, when the
 * skin's parts exist; dataChanged fills in the rest from the row's data. Pictures and the
 * chapter's name are found by the chapter's number, and the mask depends on the company's level at
 * the moment of drawing.
 */
import { ListItemRenderer } from '../../../core/ListItemRenderer.ts';
import { text } from '../../../core/words.ts';
import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import type { Row } from '../../../core/tables/Config.ts';
import { chapterName } from './GVEModule.ts';

const TEXT = { level: 723616, score: 723617, reward: 723618 };

export type Chapter = Row<'DailyGve'> & { isHolding: boolean };

export class GVEListItem extends ListItemRenderer<Chapter> {
  declare imgGround: Image;
  declare imgIcon: Image;
  declare imgName: Image;
  declare lblName: Label;
  declare lblLevelTitle: Label;
  declare lblScoreTitle: Label;
  declare lblRewardTitle: Label;
  declare lblLevel: Label;
  declare lblScore: Label;
  declare lblReward: Label;
  declare holding: DisplayObject;
  declare grayMask: DisplayObject;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('activity/GVE', 'GVEListItemSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.lblLevelTitle.text = text(TEXT.level);
    this.lblScoreTitle.text = text(TEXT.score);
    this.lblRewardTitle.text = text(TEXT.reward);
  }

  protected override dataChanged(): void {
    // Without data the row keeps what it last showed.
    if (!this.data) return;
    const { Type, NeedLevel, RecommendScore, Reward, isHolding } = this.data;
    // The number is part of the resource's name: Type 3 gives FGVE_Chapter3_png, and chapterName
    // looks up text 723700 + 3 = 723703.
    this.imgGround.source = `FGVE_Chapter${Type}_png`;
    this.imgIcon.source = `GVE_Icon${Type}_png`;
    this.imgName.source = `GVE_NameText${Type}_png`;
    this.lblName.text = chapterName(Type);
    this.lblLevel.text = String(NeedLevel);
    this.lblScore.text = lumo.Utils.ConvertNumberCommon(RecommendScore);
    this.lblReward.text = lumo.Utils.ConvertNumberCommon(Reward.silver ?? 0);
    this.holding.visible = isHolding;
    // The needed level itself is enough: with NeedLevel 30, a company of level 29 sees the mask
    // and one of level 30 does not.
    this.grayMask.visible = lumo.RoleData.CompanyLevel < NeedLevel;
  }
}
