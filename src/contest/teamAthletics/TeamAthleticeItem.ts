import { Config } from '../../core/tables/Config.ts';
import { text } from '../../core/words.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { ClanGveProgress } from '../../net/messages.ts';
import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { SEATS } from '../replay/battle.ts';
import { stageName, winsToPass } from './stages.ts';

const TEXT = { mark: 307205, reward: 307206, state: 307209 };
const BANNERS = 3;
const FACES = {
  left: [10108, 11001, 10115, 10904, 10601, 10202, 10403, 10701, 11002, 10905],
  right: [10113, 10407, 10112, 10901, 10506, 10504, 10806, 10802, 11004, 10902],
};

/** The banner of one stage. */
export class TeamAthleticeItem extends ListItemRenderer<ClanGveProgress> {
  declare Bg: Image;
  declare StaffImgLeft: Image;
  declare StaffImgRight: Image;
  declare WinImage: Image;
  declare NameLbl: Label;
  declare MarkText: Label;
  declare MarkContent: Label;
  declare RewardText: Label;
  declare RewardContent: Label;
  declare StateText: Label;
  declare StateContent: Label;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('clan', 'Athletice/TeamAthleticeItemSkin');
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { stage, progress } = this.data;
    const first = lumo.ConfigClanGve.GetConfigByKey(stage, 1) ?? {};
    const strength = SEATS.reduce((sum, seat) => sum + (lumo.ClanUtil.GetNpcAthletics(first, seat) ?? 0), 0);
    this.Bg.source = `FClan_TeamAthleticeItemBG${(stage - 1) % BANNERS}_png`;
    showFace(this.StaffImgLeft, FACES.left[stage - 1]);
    showFace(this.StaffImgRight, FACES.right[stage - 1]);
    this.NameLbl.text = stageName(stage);
    this.MarkText.text = text(TEXT.mark);
    this.MarkContent.text = lumo.Utils.ConvertNumberCommon(strength / stage, 0);
    this.RewardText.text = text(TEXT.reward);
    this.RewardContent.text = lumo.ClanArenaData.getRewardMsg(Config.ClanGveMission[stage].Reward);
    this.StateText.text = text(TEXT.state);
    this.StateContent.text = `${progress}/${winsToPass()}`;
    this.WinImage.visible = progress >= winsToPass();
    this.StateText.visible = this.StateContent.visible = !this.WinImage.visible;
  }
}

function showFace(image: Image, face?: number): void {
  image.visible = Boolean(face);
  if (face) image.source = `StaffHalf_${face}_png`;
}
