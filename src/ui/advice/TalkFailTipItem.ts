/*
 * Shows one piece of advice in a list and carries out what its button promises. The tip's index
 * does double duty: it picks the title and, on a tap, the entry in the table of actions. Training
 * actions also turn the tip's department into the list of staff that is sent along.
 */
import { DepartmentSign } from '../../core/shared/companyTypes.ts';
import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { ComButton } from '../controls/ComButton.ts';

/** What a tip is about; its title is the text of `TITLES` plus this. */
export enum FailTip {
  /**
   * The numbers are offsets into the title texts, so they can't be renumbered freely: Company
   * gives 307403 and Mall 307403 + 13 = 307416.
   */
  Company = 0,
  Personnel = 1,
  ClanSkill = 2,
  Train = 3,
  Stars = 4,
  Skills = 5,
  Mall = 13,
}

const TITLES = 307403;

export interface TalkFailTip {
  icon: string;
  /** Text key. */
  tip: number;
  index: FailTip;
  /** Percent that are added now; -1 when none is to be shown. */
  add: number;
  isBtn: boolean;
  /** The department whose team is to be trained. */
  Dpsign: number;
}

/** One way to a stronger negotiation team, with a button that leads there. */
export class TalkFailTipItem extends ListItemRenderer<TalkFailTip> {
  declare TitleLbl: Label;
  declare TipLbl: Label;
  declare img_icon: Image;
  declare m_pComBtn: ComButton;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('common', 'TalkFailTipItemSkin');
  }

  /**
   * The tap is bound once, while the data may change later; onTap therefore looks at the data of
   * the moment.
   */
  protected override childrenCreated(): void {
    super.childrenCreated();
    this.m_pComBtn.text = lumo.Language.getLanguage(307451);
    this.tap(this.m_pComBtn, this.onTap);
  }

  protected override dataChanged(): void {
    const tip = this.data;
    if (!tip) return;
    this.TitleLbl.text = lumo.Language.getLanguage(TITLES + tip.index);
    // An add of 12 puts "12%" behind the text and 0 still puts "0%"; only -1 leaves the number
    // out.
    this.TipLbl.text = lumo.Language.getLanguage(tip.tip) + (tip.add === -1 ? '' : `${tip.add}%`);
    this.img_icon.source = tip.icon;
    this.m_pComBtn.visible = tip.isBtn;
  }

  private onTap(): void {
    // Skills has no action, and the optional call lets such a tip pass without an error.
    if (this.data) actions[this.data.index]?.(this.data);
  }
}

const send = (name: string, body?: unknown, type?: string): void =>
  lumo.ApplicationFacade.sendNotification(name, body, type);

const actions: Partial<Record<FailTip, (tip: TalkFailTip) => void>> = {
  [FailTip.Mall]() {
    lumo.DotUtils.sendActivityDot(lumo.ActivityDot.JumpShop, 2);
    send(lumo.MallCommand.MALL_TOOLS);
  },
  [FailTip.Company]: () => send(lumo.CompanyCommand.COMPANY),
  [FailTip.Personnel]: () => send(lumo.CompanyCommand.COMPANY, { select: 0 }),
  [FailTip.ClanSkill]() {
    if (!Number(lumo.ClanInfo.ClanId)) {
      lumo.MessageTip.AddMessageError2Tag(11022);
      return;
    }
    const clan = lumo.ClanMudule;
    // Both selections are set before CheckJoinClan is called, so they are in place by the time it
    // runs.
    clan.INFO_TAG = 2;
    clan.SKILL_SELECT = 2;
    clan.CheckJoinClan();
  },
  [FailTip.Train]: (tip) => send(lumo.StaffCommand.STAFF_TRAIN_UP, { list: teamToTrain(tip.Dpsign) }, 'StaffTrainBase'),
  [FailTip.Stars]: (tip) =>
    send(lumo.StaffCommand.STAFF_TRAIN_UP_STAR, { list: teamToTrain(tip.Dpsign) }, 'StaffTrainBase'),
};

/**
 * A sign outside these four, such as the -1 that tips carry by default, gives undefined as the
 * list.
 */
function teamToTrain(sign: number): unknown {
  switch (sign) {
    case DepartmentSign.NEGOTIATION_TEAM:
      return lumo.StaffData.GetAthleticsStaffList();
    case DepartmentSign.PUBLICK_DEPARTMENT:
      return lumo.RobbedModule.GetRobbedStaffList();
    case DepartmentSign.MARKETING_DEPARTMENT:
      return lumo.RobbedModule.GetMarketStaffList();
    case DepartmentSign.DEVELOPMENT_DEPARTMENT:
      return lumo.DevelopmentData.GetDevelopmentNegoTeam();
    default:
      return undefined;
  }
}
