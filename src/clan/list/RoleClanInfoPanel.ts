import { Config } from '../../core/tables/Config.ts';
import { text } from '../../core/words.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { ConfigProto } from '../../net/ConfigProto.ts';
import type { GResClanQuery } from '../../net/messages.ts';
import { request } from '../../net/request.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import { closeWindow } from '../../ui/panel/closeWindow.ts';
import { clanSetting } from '../model/clanSetting.ts';
import { percent, placesAt } from '../model/figures.ts';
import type { ClanSkillRecord } from '../model/records.ts';

const TEXT = { back: 390005, apply: 300312, gone: 742030, name: 311201, levelTooLow: 310014 };

export interface ClanWanted {
  clanId: number | null | undefined;
  /** Only the list of clans knows them. */
  skill_list?: ClanSkillRecord[];
}

/** The card of any clan. Who has none can apply here. */
export class RoleClanInfoPanel extends BasePanel<ClanWanted> {
  declare imgEmblem: Image;
  declare lblName: Label;
  declare lblPresident: Label;
  declare lblMembers: Label;
  declare lblNotice: Label;
  declare lblOfPresident: Label;
  declare lblOfVice: Label;
  declare lblOfDirector: Label;
  declare lblOfMember: Label;
  declare lblFull: Label;
  declare btnApply: ComButton;

  constructor(wanted: ClanWanted) {
    super(wanted);
    this.initApp('clan/RoleClanInfoPanelSkin');
  }

  override onCreate(): void {
    super.onCreate();
    const isMember = lumo.ClanInfo.ClanId > 0;
    this.btnApply.currentState = isMember ? 'Blue' : 'Yellow';
    this.btnApply.text = text(isMember ? TEXT.back : TEXT.apply);
    this.btnApply.gray = !isMember && this.isTooSmall;
    this.btnApply.visible = this.knowsOfClans;
    this.showCross();
    this.tap(this.btnApply, () => (isMember ? closeWindow(this) : this.apply()));
    request(ConfigProto.PRO_REQ_CLAN_QUERY, { clan_id: Number(this.viewData.clanId ?? 0) }).for(this, {
      shows: (clan) => clan.rid && this.showClan(clan),
      answered: ({ rid }) => {
        if (rid) return lumo.MainTaskModule.ReqTaskFinishByKey('openClanView');
        lumo.MessageTip.AddMessageError2Tag(TEXT.gone);
        closeWindow(this);
      },
    });
  }

  private get isTooSmall(): boolean {
    return lumo.RoleData.CompanyLevel < clanSetting('Clan_Join_Need_Level');
  }

  private get knowsOfClans(): boolean {
    return lumo.RoleData.CompanyLevel >= lumo.ConfigFunctionLimit.GetBtnVisibleCompanyLevel('ClanBtn');
  }

  /** For a member the button leads back. The cross stays wherever the button is hidden. */
  private showCross(): void {
    lumo.PopUpComponent.setCloseVisible(this, !lumo.ClanInfo.ClanId || !this.btnApply.visible);
  }

  private showClan({ clan_head, out_notice, name, level, nick, num_people, max_member }: GResClanQuery): void {
    const { skill_list } = this.viewData;
    const places = max_member || (skill_list ? placesAt(level, skill_list) : Math.max(placesAt(level, []), num_people));
    this.imgEmblem.source = lumo.IconHelper.getClanIcon(clan_head);
    this.lblName.text = text(TEXT.name, name ?? '', level);
    this.lblPresident.text = nick ?? '';
    this.lblMembers.text = `${num_people}/${places}`;
    this.lblNotice.text = out_notice || text('clan.noNotice');
    this.lblFull.visible = max_member > 0 && num_people >= max_member;
    this.btnApply.visible = !this.lblFull.visible && this.knowsOfClans;
    this.showCross();
    [this.lblOfPresident, this.lblOfVice, this.lblOfDirector, this.lblOfMember].forEach((label, n) => {
      label.text = percent(lumo.ClanInfo.additionOf(n + 1, Config.ClanLevel[level] ?? null));
    });
  }

  private apply(): void {
    if (this.isTooSmall)
      return lumo.MessageTip.AddMessageInfo(text(TEXT.levelTooLow, clanSetting('Clan_Join_Need_Level')));
    const clanId = Number(this.viewData.clanId);
    lumo.UpManager.history(false);
    lumo.ClanMudule.SendJoinClanRes(clanId);
  }
}
