import { whereabouts } from '../../core/whereabouts.ts';
import { notify, text } from '../../core/words.ts';
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { ConfigProto } from '../../net/ConfigProto.ts';
import { letGo } from '../../net/holds.ts';
import { request } from '../../net/request.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import type { UIPage } from '../../ui/controls/UIPage.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import { AthleticeWayItem } from './AthleticeWayItem.ts';
import { advanceFrontier, contestSetting, dressComputer, lastMission } from './missions.ts';

const TEXT = { challenge: 308303, left: 307102, teamIncomplete: 308110, noneLeft: 308111 };
const TEAM_TAB = 1;

/** The player's team against the computer's, building by building. */
export class AthleticsSubView extends BasePanel {
  declare Challenge: ComButton;
  declare m_pPageView: UIPage;
  declare AlterLbl: Label;
  declare AlterNum: Label;

  /** The first mission that was still to be won when the pages were drawn. */
  private frontier = 0;

  constructor() {
    super();
    this.initApp('clan/Athletice/AthleticsSubSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.Challenge.text = text(TEXT.challenge);
    this.AlterLbl.text = text(TEXT.left);
    this.tap(this.Challenge, this.challenge);
    this.m_pPageView.pageRender = AthleticeWayItem;
    this.m_pPageView.verticalPolicy = 'off';
    this.m_pPageView.addChangeListener((page) => {
      const { ClanInfo } = lumo;
      ClanInfo.Type = page + 1;
      ClanInfo.Stage = ClanInfo.Althletice[ClanInfo.Type] ?? 1;
    });
    this.hear(lumo.ClanCommand.refresh_ClanMainView, this.showTimes);
    this.onrefresh();
  }

  override onrefresh(): void {
    // He has turned back to an earlier building.
    if (whereabouts.isRenewing && this.m_pPageView.nowPage < this.m_pPageView.pageNum - 1) return this.showTimes();
    const { ClanInfo } = lumo;
    const last = lastMission();
    if (ClanInfo.PassedType > last.Type) [ClanInfo.PassedType, ClanInfo.PassedStage] = [last.Type, last.Mission];
    if (!ClanInfo.PassedType) ClanInfo.PassedType = ClanInfo.PassedStage = 1;
    // The frontier's page is the one that shows, so it is also the one that is fought on.
    if (ClanInfo.Type !== ClanInfo.PassedType)
      [ClanInfo.Type, ClanInfo.Stage] = [ClanInfo.PassedType, ClanInfo.PassedStage];
    // An earlier mission that he has chosen here stays chosen; from one that is won by now he goes on.
    else if (whereabouts.isRenewing && ClanInfo.Althletice[ClanInfo.Type] !== this.frontier)
      ClanInfo.Stage = ClanInfo.Althletice[ClanInfo.Type] ?? ClanInfo.Stage;
    this.frontier = ClanInfo.PassedStage;
    for (let type = 1; type < ClanInfo.Type; type++) ClanInfo.Althletice[type] = 1;
    ClanInfo.Althletice[ClanInfo.Type] = ClanInfo.Stage;

    const pages = ClanInfo.PassedType;
    this.m_pPageView.setDataPrivider(null, pages - 1, pages, pages !== this.m_pPageView.pageNum);
    this.m_pPageView.scrollEnable = pages > 1;
    this.showTimes();
    this.showGuideWithType(lumo.GuideUI.AthleticsSubView);
  }

  override getGuideNode(): DisplayObject | null {
    return lumo.ClanUtil.GetTeamSize() ? this.Challenge : lumo.UpManager.getTabViewWithIndex(TEAM_TAB);
  }

  private showTimes(): void {
    this.AlterNum.text = `${lumo.ClanInfo.Times}/${contestSetting('Pve_Challenge_Times')}`;
  }

  private challenge(): void {
    const { ClanInfo, MessageTip } = lumo;
    // News of the clan turn to the frontier, and the pages do not follow.
    const type = (ClanInfo.Type = this.m_pPageView.nowPage + 1);
    const mission = (ClanInfo.Stage = ClanInfo.Althletice[type]);
    if (!lumo.ConfigClanPve.GetConfigByKey(type, mission)) return;
    if (!lumo.ClanUtil.GetTeamSize()) return MessageTip.AddMessageError2Tag(TEXT.teamIncomplete);
    if (ClanInfo.Times < 1) return MessageTip.AddMessageError2Tag(TEXT.noneLeft);

    let endsType = false;
    const callback = (): void => {
      if (endsType) lumo.Sound.loadSound('VsCarnet', true);
      letGo('coins');
      lumo.MainTaskModule.CheckFinishTask(lumo.TaskKey.pveWin);
    };
    request(
      ConfigProto.GReqClanPve,
      { type, mission },
      {
        hold: ['items', 'coins'],
        answered({ state }) {
          ClanInfo.Times--;
          if (state === 1 && type === ClanInfo.PassedType && mission === ClanInfo.PassedStage)
            endsType = advanceFrontier();
        },
        reads: () => lumo.ClanMudule.SendClanInfo(),
      },
    ).for(this, ({ state, battle }) => {
      dressComputer(battle);
      if (state === 1) this.onrefresh();
      else this.showTimes();
      notify(lumo.ClanCommand.AthleticeVsView, { battle, callback });
    });
  }
}
