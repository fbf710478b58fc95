import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { ClanGveEntry } from '../../net/messages.ts';
import type { CCImage } from '../../ui/controls/CCImage.ts';
import { CComponent } from '../../ui/panel/CComponent.ts';
import { isWon, stageName } from './stages.ts';

/** One opponent of a stage, or the member who has taken him on. */
export class TeamNpcItem extends CComponent {
  declare HeadImg: CCImage;
  declare HeadBg: Image;
  declare Bg: Image;
  declare Name: Label;
  declare Stste: Image;
  declare WarImg: Image;
  declare m_pSelectBg: Image;

  constructor(readonly opponent = 1) {
    super();
    this.skinName = lumo.Utils.getAppSkin('clan', 'Athletice/TeamNpcItemSkin');
  }

  show(stage: number, entry?: ClanGveEntry): void {
    const { ClanUtil, ConfigClanGve, IconHelper } = lumo;
    const row = ConfigClanGve.GetConfigByKey(stage, this.opponent);
    this.visible = Boolean(row);
    if (!row) return;
    const member = entry?.head ? entry : undefined;
    if (member) IconHelper.loadRoleHeadImage(this.HeadImg, member.head, member.rid, member.head_url);
    else this.HeadImg.source = IconHelper.getRoleHead(ClanUtil.GetNpcHead(row, 0) ?? 1);
    this.Name.text = member?.nick ?? stageName(stage, this.opponent);
    this.Stste.visible = Boolean(member);
    this.WarImg.visible = !member;
    this.Stste.source = isWon(member) ? 'FClan_status4_png' : 'FClan_status3_png';
    this.HeadBg.source = isWon(member) ? 'FStaff_SavvyBg4_png' : 'FCommon_HeadBg_png';
    this.Bg.source = isWon(member) ? 'FClan_TeamAthleticeNPC_BG0_png' : 'FClan_TeamAthleticeNPC_BG1_png';
  }
}
