import { MoneyEvent } from '../../core/MoneyEvent.ts';
import { Config } from '../../core/tables/Config.ts';
import { whereabouts } from '../../core/whereabouts.ts';
import { markup, notify, rich, text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { ConfigProto } from '../../net/ConfigProto.ts';
import type { ClanGveEntry, GResClanGve } from '../../net/messages.ts';
import { type Closable, request } from '../../net/request.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { CComponent } from '../../ui/panel/CComponent.ts';
import type { Rich } from '../../ui/pieces/Rich.ts';
import { contestSetting, dressComputer } from '../athletics/missions.ts';
import { offerCall } from '../offerCall.ts';
import { isWon, stageName, winsToPass } from './stages.ts';
import { TeamNpcItem } from './TeamNpcItem.ts';

const TEXT = {
  rule: 307301,
  progress: 307209,
  needsLevel: 307386,
  levelTooLow: 307387,
  leftAfterWin: 307302,
  left: 308106,
  passed: 307281,
  challenge: 308303,
  teamIncomplete: 308110,
  noneLeft: 308315,
  beaten: 308312,
  nextStage: 308208,
  call: 307352,
  callTooSoon: 307385,
  callPrompt: 307384,
  callTitle: 321682,
  called: 321684,
};
const OPPONENTS = 9;
const NOBODY = -1;
/** The row of `MessagePush` that prices the call. */
const CALL = 3;

/** The opponents of one stage. */
export class TeamAthleticeNpcPanel extends CComponent {
  declare m_pBackBtn: Image;
  declare lblStage: Label;
  declare ShowMsg: Rich;
  declare ProgressLab: Label;
  declare m_pGroup: Group;
  declare AlterMsg: Rich;
  declare ChallengeBtn: ComButton;

  readonly items: TeamNpcItem[];
  selected = NOBODY;
  private stageNumber = 0;
  private entries = new Map<number, ClanGveEntry>();

  constructor(
    private readonly tab: Closable,
    private readonly backToList: () => void,
  ) {
    super();
    this.skinName = lumo.Utils.getAppSkin('clan', 'Athletice/TeamAthleticsNpcSkin');
    this.items = Array.from({ length: OPPONENTS }, (_, index) => this.m_pGroup.addChild(new TeamNpcItem(index + 1)));
    this.ShowMsg.text = rich(TEXT.rule, markup`<color=#F3E093>${winsToPass()}</color>`);
    for (const item of this.items) this.tap(item, () => this.select(item.opponent), { spring: true });
    this.tap(this.m_pBackBtn, backToList, { spring: true });
    this.tap(this.ChallengeBtn, () => (this.hasWon ? this.callForHelp() : this.challenge()));
    this.every(1000, this.showButton);
  }

  setStage(stage: number): void {
    this.stageNumber = stage;
    this.lblStage.text = stageName(stage);
    // What is held may be of another stage, or old.
    lumo.ClanInfo.GveData = {};
    this.refresh();
    lumo.ClanMudule.GReqGveStage(stage);
  }

  refresh(): void {
    const { stage, list = [] } = lumo.ClanInfo.GveData;
    this.entries = new Map(stage === this.stageNumber ? list.map((entry) => [entry.npc_id, entry]) : []);
    this.ProgressLab.text = `${text(TEXT.progress)}${this.wins}/${winsToPass()}`;
    for (const item of this.items) item.show(this.stageNumber, this.entries.get(item.opponent));
    const present = this.items.slice(0, lumo.ConfigClanGve.GetLevelNpcNum(this.stageNumber));
    const free = present.map(({ opponent }) => opponent).filter((opponent) => !this.entries.get(opponent)?.head);
    if (!whereabouts.isRenewing || !free.includes(this.selected)) this.select(free[0] ?? NOBODY);
    this.showButton();
  }

  private get wins(): number {
    return [...this.entries.values()].filter(isWon).length;
  }

  private get isPassed(): boolean {
    return this.wins >= winsToPass();
  }

  private get hasWon(): boolean {
    return [...this.entries.values()].some((entry) => isWon(entry) && entry.rid === lumo.RoleData.RoleID);
  }

  private get cooldown(): number {
    return Math.max(0, Math.ceil((lumo.ClanInfo.PushCD ?? 0) - lumo.Utils.getServerTime()));
  }

  /** The company level that the stage asks, while the player is below it. */
  private get missingLevel(): number {
    const level = Config.ClanGveMission[this.stageNumber]?.NeedLevel ?? 0;
    return lumo.RoleData.CompanyLevel < level ? level : 0;
  }

  private select(opponent: number): void {
    this.selected = opponent;
    for (const item of this.items) item.m_pSelectBg.visible = item.opponent === opponent;
  }

  private showButton(): void {
    this.ChallengeBtn.text = text(this.hasWon ? TEXT.call : TEXT.challenge);
    this.ChallengeBtn.whyNot = this.obstacle();
    this.AlterMsg.text = this.message();
  }

  private obstacle(): string | null {
    if (this.isPassed) return text(TEXT.passed);
    return this.missingLevel ? text(TEXT.levelTooLow, this.missingLevel) : null;
  }

  private message(): string {
    const left = (caption: number) => `${text(caption)}<color=#E3CF89FF>${lumo.ClanInfo.GveTimes}</color>`;
    if (this.hasWon) return this.cooldown ? lumo.TimeUtil.FormatTime(this.cooldown, 3) : left(TEXT.leftAfterWin);
    if (this.isPassed) return text(TEXT.passed);
    return this.missingLevel ? text(TEXT.needsLevel) + this.missingLevel : left(TEXT.left);
  }

  private challenge(): void {
    const { ClanCommand, ClanInfo, MessageTip } = lumo;
    if (!lumo.ClanUtil.GetTeamSize()) return MessageTip.AddMessageError2Tag(TEXT.teamIncomplete);
    if (ClanInfo.GveTimes < 1) return MessageTip.AddMessageError2Tag(TEXT.noneLeft);
    if (this.selected === NOBODY) return MessageTip.AddMessageError2Tag('teamAthletics.choose');
    if (isWon(this.entries.get(this.selected))) return MessageTip.AddMessageError2Tag(TEXT.beaten);

    const answered = ({ next_stage }: GResClanGve): void => {
      ClanInfo.GveData.next_stage = next_stage;
      ClanInfo.GveTimes--;
    };
    // He may have turned to another stage meanwhile.
    const readStage = () => lumo.ClanMudule.GReqGveStage(this.stageNumber);
    const reads = () => [lumo.ClanMudule.SendClanInfo(), readStage()];
    request(ConfigProto.GReqClanGve, { stage: this.stageNumber, npc_id: this.selected }, { answered, reads }).for(
      this.tab,
      ({ next_stage, battle }) => {
        if (next_stage > 0) {
          MessageTip.AddMessageInfo(rich(TEXT.nextStage, stageName(next_stage)));
          return this.backToList();
        }
        dressComputer(battle);
        const callback = (): void => lumo.MainTaskModule.CheckFinishTask(lumo.TaskKey.joinClanGve);
        notify(ClanCommand.AthleticeVsView, { battle, callback });
        readStage();
      },
    );
  }

  private callForHelp(): void {
    const { MessageTip, MsgRule, OnlineMessageModule, OnlineMessageType } = lumo;
    if (this.cooldown) return MessageTip.AddMessageError2Tag(TEXT.callTooSoon);
    const [stage, missing, kind] = [this.stageNumber, winsToPass() - this.wins, OnlineMessageType.ClanSea];
    const terms = { kind, row: CALL, title: TEXT.callTitle, prompt: TEXT.callPrompt, reason: MoneyEvent.Pushing };
    offerCall(this.tab, terms, () => {
      MessageTip.AddMessageInfo2Tag(TEXT.called);
      OnlineMessageModule.pushChatOnClanChannel(kind, stageName(stage), missing, `${MsgRule.ClanGveClk},${stage}`);
      lumo.ClanInfo.PushCD = lumo.Utils.getServerTime() + contestSetting('Gve_Push_CD');
      this.showButton();
    });
  }
}
