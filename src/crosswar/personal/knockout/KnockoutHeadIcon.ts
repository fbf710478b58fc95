import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import type { AnySkin } from '../../../engine/skin/skin.ts';
import { lumo } from '../../../lumo.ts';
import type { RoleHead } from '../../../ui/icons/RoleHead.ts';
import { CComponent } from '../../../ui/panel/CComponent.ts';
import { type Competitor, PCWData } from '../PCWData.ts';

/** One of the last eight in his slot. */
export class KnockoutHeadIcon extends CComponent {
  declare head: RoleHead;
  declare lbl_name: Label;
  declare lbl_serverName: Label;
  declare img_bg: Image;
  declare img_rank: Image;
  /** Tells the player which of them he is. */
  declare img_mine: Image;

  protected override usualSkin(): AnySkin {
    return lumo.KnockoutHeadIconSkin;
  }

  setData(competitor: Competitor): void {
    this.head.role = competitor;
    this.lbl_name.text = competitor.nick;
    this.lbl_serverName.text = competitor.server_name;
    const { AppConfig, RoleData } = lumo;
    this.img_mine.visible = competitor.rid === RoleData.RoleID && competitor.server_id === Number(AppConfig.Server.id);
  }

  updateWinInfo({ isWin, winCount }: Competitor, hasChampion: boolean): void {
    this.img_bg.source = `FPersonalCW_HeadFrame${isWin ? 'Win' : 'Lose'}_png`;
    this.img_rank.source = PCWData.getRankImg(winCount);
    this.img_rank.visible = hasChampion;
  }
}
