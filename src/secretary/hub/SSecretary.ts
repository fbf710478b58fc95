/*
 * Shows the secretaries in a strip and, for the chosen one, her figure, traits, talk and buttons.
 * The assistants' answer becomes the list in `secretaries`; defaultIcon picks one of them, refills
 * the strip and passes her on to selectSecretaryIcon, which draws the rest. Taps go by the state
 * stored for each button and end in a request, a question or a notification to another view.
 * Requests finish by updating or reloading the answer and running defaultIcon again, so nearly
 * every change on the page goes through that method.
 */
import { IGoldType } from '../../core/shared/paidGoods.ts';
import { SecretaryBtnState, SecretarySkill } from '../../core/shared/secretaryTypes.ts';
import { notify, text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import { TouchEvent } from '../../engine/events.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { clock } from '../../engine/time/Clock.ts';
import { Tween } from '../../engine/time/Tween.ts';
import { lumo } from '../../lumo.ts';
import { hold, letGo } from '../../net/holds.ts';
import type { GResAssistantView } from '../../net/messages.ts';
import { request } from '../../net/request.ts';
import type { CardStrip } from '../../ui/controls/CardStrip.tsx';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { Rich } from '../../ui/pieces/Rich.ts';
import {
  figureOfSecretary,
  hasBriefcase,
  secretariesOf,
  type Secretary,
  skillLine,
  skillText,
  skillValue,
  traitsOf,
} from './secretaries.ts';
import { SecretaryIconItem } from './SecretaryIconItem.ts';

const TEXT = {
  name: 111931,
  character: 111932,
  ok: 720251,
  skill: 9999003,
  man: 9999004,
  woman: 9999005,
  price: 9999006,
  accompanies: 9999007,
  askToAccompany: 9999009,
  tooSmallToVisit: 9999017,
  visitsOn: 9999018,
  visitsOff: 9999019,
  noStocksYet: 9999024,
  briefcase: 9999033,
  briefcaseTaken: 9999034,
  comeTomorrow: 9999035,
  accompany: 9999091,
  noAuctionsYet: 9999163,
  talk: 10000004,
  firstTalk: 13000101,
};
const TAB = { auctionAssistant: 1, stockAssistant: 2 };
const ICONS_IN_VIEW = 4;
/**
 * The pause between opening the stock list and moving on to the assistant's tab.
 */
const STOCK_DELAY = 100;
const DAY = 86400;

const highlighted = (words: string): string => `<color=#f7e081>${words}</color>`;
const inform = (key: number, ...values: string[]): void => lumo.MessageTip.AddMessageInfo(text(key, ...values));
const object = (key: number): void => lumo.MessageTip.AddMessageError(text(key));
const ask = (question: string, agreed: () => void): void => lumo.UpManager.dialog(question, (yes) => yes && agreed());
/**
 * A missing level becomes NaN, and no comparison with NaN holds, so where no limit is configured
 * nobody is held back.
 */
const isBelow = (level: unknown): boolean => lumo.RoleData.CompanyLevel < Number(level);
const goodsFor = (skill: SecretarySkill) => lumo.ConfigBuyGift.getBuySecConfig(IGoldType.sec, skill);

/** The hub's first page: the secretaries, what each can do, and what she has to say. */
export class SSecretary extends BasePanel {
  declare ui_girl_image: Image;
  declare ImgGroup: Group;
  declare Mask: Group;
  declare TalkGroup: Group;
  declare TalkContent: Rich;
  declare msg_title0: Rich;
  declare msg_title1: Rich;
  declare msg_title2: Rich;
  declare img_desc: Image;
  declare DescInfo: Group;
  declare ContentLabel0: Label;
  declare m_pListIcon: CardStrip<Secretary>;
  declare BtnGroup: Group;
  declare btn1: ComButton;
  declare btn2: ComButton;
  declare EmployGroup: Group;
  declare employBtn: ComButton;
  declare label_need: Label;

  /** How far each figure is lifted. */
  private readonly Img_Height = [-62, -12, -119, -122, -112, -102, -102, -12];
  private msg_list: string[] = [];
  /**
   * Runs on without a reset, even when the lines are shuffled anew; getTalk brings it into range.
   */
  private read_id = 0;
  private secretaries: Secretary[] = [];
  /**
   * One of the objects in `secretaries`, or null when no match was found. After a new answer it
   * still belongs to the old list, so it is looked up again by its skill.
   */
  current_select: Secretary | null = null;
  /**
   * Stays null until the first answer, which is how the page knows whether a skill can be located
   * at once or has to wait.
   */
  private secretary_skill_data: GResAssistantView | null = null;
  /** Waits for the first answer. */
  private m_pFunc: (() => void) | null = null;
  /** The skill that is being paid for. */
  private buy_skill_id = SecretarySkill.None;
  /**
   * What a tap on each button means at present. setButtonState writes it together with the
   * caption, so the two cannot part.
   */
  private readonly states = new Map<ComButton, SecretaryBtnState>();

  constructor() {
    super();
    this.initApp('sSecretary/secretarySkin');
  }

  /** For her celebration. */
  static introduce(index: number, skill: SecretarySkill) {
    return { ...traitsOf(index), figure: figureOfSecretary(index), skill: skillLine(skill) };
  }

  override onCreate(): void {
    super.onCreate();
    const { SSecretaryCommand } = lumo;
    this.ImgGroup.mask = this.Mask;
    this.m_pListIcon.rowClass = SecretaryIconItem;
    this.m_pListIcon.onItemTap((secretary) => this.onChange(secretary));
    // The state is looked up at the tap and not here, because it changes with the chosen
    // secretary.
    for (const button of [this.btn1, this.btn2]) this.tap(button, () => this.onBtnClick(this.states.get(button)));
    this.tap(this.employBtn, this.onEmploy);
    this.tap(this.img_desc, this.onClickDesc, { spring: true });
    this.listen(this, TouchEvent.TAP, this.onThisClick);
    this.hear(SSecretaryCommand.SSecretary_Buy_Skill, this.GResAssistantBuy);
    this.hear(SSecretaryCommand.SSecretary_Locate_Skill, (skill) => {
      const locate = (): void => this.locationSecretaryIcon(Number(skill), true);
      // Before the first answer the list is empty and nothing could be found in it, so the search
      // is kept for later. Only the last skill asked for is remembered.
      if (this.secretary_skill_data) locate();
      else this.m_pFunc = locate;
    });
    this.atEnd(() => {
      // The payment may have been cancelled, and nobody says so.
      if (this.buy_skill_id) letGo('labels');
      lumo.SecretaryData.CheckMesssagePop();
    });
    // Her figure and a line of talk can be shown before the server has answered.
    this.showFigure(lumo.RoleData.SecretaryID);
    this.changeTalkContent();
    this.GReqAssistantView();
  }

  override onrefresh(): void {
    this.readMessage();
    // With an answer at hand the page is only redrawn around the chosen skill; the server is asked
    // again only if the first answer never came.
    if (this.secretary_skill_data) this.defaultIcon(this.current_select?.skill_id);
    else this.GReqAssistantView();
  }

  // ── The strip and the chosen one ───────────────────────────────────────────────────────────────────────────────

  private setSecretaryIcon(answer: GResAssistantView): void {
    this.secretaries = secretariesOf(answer);
    this.defaultIcon(this.current_select?.skill_id);
  }

  /**
   * Chooses by skill and falls back in steps: the skill given, or the companion's when it is
   * undefined, and then the one chosen before. If neither is in the list, current_select becomes
   * null and the texts and buttons stay as they were.
   */
  private defaultIcon(skill: SecretarySkill = lumo.RoleData.secretary_skill_id || SecretarySkill.None): void {
    const withSkill = (id: unknown): Secretary | undefined => this.secretaries.find(({ skill_id }) => skill_id === id);
    const chosen = withSkill(skill) ?? withSkill(this.current_select?.skill_id);
    for (const secretary of this.secretaries) secretary.selected = secretary === chosen;
    // The rows get copies, while current_select points at the originals. A new `selected` flag
    // therefore reaches the strip only through a new list.
    this.m_pListIcon.items = this.secretaries.map((secretary) => ({ ...secretary }));
    this.current_select = chosen ?? null;
    if (chosen) this.selectSecretaryIcon(chosen);
  }

  private locationSecretaryIcon(skill: SecretarySkill, select: boolean): void {
    const place = this.secretaries.findIndex(({ skill_id }) => skill_id === skill);
    // With eight secretaries the last page starts at 4: the one at place 5 scrolls the strip to 4,
    // and the one at place 3 scrolls it to 0. A skill that isn't found has place -1 and also leads
    // to 0.
    const lastPage = this.secretaries.length - ICONS_IN_VIEW;
    if (select) this.defaultIcon(skill);
    this.m_pListIcon.scrollToItem(place >= ICONS_IN_VIEW ? lastPage : 0);
  }

  /**
   * The strip hands over its own copy, so only the skill is taken from it and the original is
   * looked up.
   */
  private onChange({ skill_id }: Secretary): void {
    this.defaultIcon(skill_id);
    this.changeTalkContent();
    this.DescInfo.visible = false;
  }

  private showFigure(index: number): void {
    this.ui_girl_image.source = figureOfSecretary(index);
    const place = lumo.AppConfig.IsChecking
      ? { x: 225, y: -55 }
      : { x: 245, y: (this.Img_Height[index - 1] ?? 0) - 60 };
    Object.assign(this.ui_girl_image, place);
  }

  private selectSecretaryIcon(secretary: Secretary): void {
    const { index, sex, skill_id } = secretary;
    const { name, character, hobby } = traitsOf(index);
    const who = text('secretary.who', name, text(sex === 1 ? TEXT.man : TEXT.woman), hobby);
    this.showFigure(index);
    this.msg_title0.text = text(TEXT.name) + highlighted(who);
    this.msg_title1.text = text(TEXT.character) + highlighted(character);
    this.msg_title2.text = text(TEXT.skill) + highlighted(skillLine(skill_id));
    // For these skills the explanation cannot be opened, as its picture is the only way to it.
    this.img_desc.visible = ![SecretarySkill.None, SecretarySkill.Reward, SecretarySkill.StaffGrade].includes(skill_id);
    this.setSecretaryButton(secretary);
  }

  // ── Buttons ────────────────────────────────────────────────────────────────────────────────────────────────────

  private setSecretaryButton(secretary: Secretary): void {
    const { have, servant, skill_id } = secretary;
    this.BtnGroup.visible = this.TalkGroup.visible = have;
    this.EmployGroup.visible = !have;
    // A secretary not yet employed has a price in place of talk and buttons. Without goods for her
    // skill the employ button goes too and the price stays blank. The states of btn1 and btn2 are
    // left alone, since their group is hidden.
    if (!have) {
      const goods = goodsFor(skill_id);
      this.employBtn.visible = Boolean(goods);
      this.label_need.text = goods ? text(TEXT.price, goods.Money, goods.RechargeGold) : '';
      return;
    }
    // The present companion can be talked to; any other employed secretary can be asked to
    // accompany the player.
    this.setButtonState(this.btn1, servant ? SecretaryBtnState.Talk : SecretaryBtnState.Together, secretary);
    // A caption in the language table decides whether a skill has a button at all, so a skill
    // without that text shows none.
    this.btn2.visible = Boolean(skill_id && lumo.Language.IsExist(skillText(skill_id, 'button')));
    const use = skill_id === SecretarySkill.Reward ? SecretaryBtnState.Reward : SecretaryBtnState.Skill;
    if (this.btn2.visible) this.setButtonState(this.btn2, use, secretary);
  }

  private setButtonState(button: ComButton, state: SecretaryBtnState, secretary: Secretary): void {
    const { skill_id, msg } = secretary;
    const isVisiting = skill_id === SecretarySkill.Visit && msg.auto_visit_switch === 1;
    const isWaiting = hasBriefcase(secretary);
    const caption = {
      [SecretaryBtnState.Talk]: TEXT.talk,
      [SecretaryBtnState.Together]: TEXT.accompany,
      [SecretaryBtnState.Skill]: skillText(skill_id, isVisiting ? 'whileOn' : 'button'),
      [SecretaryBtnState.Reward]: isWaiting ? TEXT.briefcase : TEXT.briefcaseTaken,
    }[state];
    this.states.set(button, state);
    button.text = text(caption);
    // The reason is set only for a briefcase already taken and is cleared in every other case,
    // because the same button serves one secretary after another.
    button.whyNot = state === SecretaryBtnState.Reward && !isWaiting ? text(TEXT.comeTomorrow) : null;
    button.showRedPoint(state === SecretaryBtnState.Reward && isWaiting);
  }

  private onBtnClick(state: SecretaryBtnState | undefined): void {
    if (!this.current_select) return;
    const { index, skill_id } = this.current_select;
    if (state === SecretaryBtnState.Talk) this.changeTalkContent();
    else if (state === SecretaryBtnState.Reward) this.GReqSecretaryBriefcase();
    else if (state === SecretaryBtnState.Skill) this.switchSkill(skill_id);
    else ask(text(TEXT.askToAccompany, traitsOf(index).name), () => this.GReqAssistantSet(skill_id));
  }

  /**
   * Visits are switched here on the page, while the other three skills lead to views of their own.
   * Any other skill does nothing.
   */
  private switchSkill(skill: SecretarySkill): void {
    if (skill === SecretarySkill.Visit) this.switchVisits();
    else if (skill === SecretarySkill.Stock) openStockAssistant();
    else if (skill === SecretarySkill.Purchase) notify(lumo.SSecretaryCommand.SSecretary_AutoPurchaseLog, skill);
    else if (skill === SecretarySkill.Auction) notify(lumo.AuctionCommand.AUCTION_INIT, TAB.auctionAssistant);
  }

  private switchVisits(): void {
    // The level is checked before the question, so a company that is too small is told why and
    // nothing is sent.
    if (isBelow(lumo.Config.CompanySystem.Visit_Level_Limit?.Value)) return object(TEXT.tooSmallToVisit);
    const isOn = this.secretary_skill_data?.auto_visit_switch === 1;
    const question = text(skillText(SecretarySkill.Visit, isOn ? 'switchOff' : 'switchOn'));
    // The opposite of the present state is sent: 0 while visits are on, otherwise 1.
    ask(question, () => this.GReqAutoVisitSwitch(isOn ? 0 : 1, SecretarySkill.Visit));
  }

  private onEmploy(): void {
    const skill = this.current_select?.skill_id;
    if (!skill) return;
    const level = Number(lumo.Config.AuctionSystem.Join_Level?.Value);
    // Only the auction skill can lead to a notice first. If auctions need level 10, a company at 8
    // is told so and can still go on to buy, while one at 10 goes straight to the payment.
    if (skill !== SecretarySkill.Auction || !isBelow(level)) return this.GReqAssistantBuy(skill);
    lumo.UpManager.ask(text(TEXT.noAuctionsYet, level), text(TEXT.ok), () => this.GReqAssistantBuy(skill));
  }

  // ── Requests ───────────────────────────────────────────────────────────────────────────────────────────────────

  private GReqAssistantView(then?: () => void): void {
    lumo.SecretaryModule.loadAssistants().for(this, {
      shows: (answer) => {
        this.secretary_skill_data = answer;
        this.setSecretaryIcon(answer);
      },
      answered: () => {
        // Both callbacks count on the list that `shows` puts in place. m_pFunc is emptied after
        // its run, or each later answer would pull the choice back to that skill.
        then?.();
        this.m_pFunc?.();
        this.m_pFunc = null;
      },
    });
  }

  private GReqAssistantSet(secretary_skill_id: SecretarySkill): void {
    const { ConfigProto, RoleData, SourceUtils } = lumo;
    const answered = (): void => void (RoleData.secretary_skill_id = secretary_skill_id);
    // This reading redraws without a word. The message about the new companion belongs to the
    // other callback alone, so a mere reload does not repeat it.
    const reads = (): void => this.GReqAssistantView(() => this.defaultIcon(secretary_skill_id));
    request(ConfigProto.GReqAssistantSet, { secretary_skill_id }, { answered, reads }).for(this, () =>
      this.GReqAssistantView(() => {
        // The companion may have changed her place in the strip, so the list is loaded first and
        // then scrolled to her.
        this.locationSecretaryIcon(secretary_skill_id, true);
        inform(TEXT.accompanies, SourceUtils.getSecName(RoleData.accompanySecID() ?? RoleData.SecretaryID));
      }),
    );
  }

  private GReqAutoVisitSwitch(value: number, skill: SecretarySkill): void {
    const answered = (): void => inform(value ? TEXT.visitsOn : TEXT.visitsOff);
    const reads = (): void => this.GReqAssistantView(() => this.defaultIcon(skill));
    request(lumo.ConfigProto.GReqAutoVisitSwitch, { switch: value }, { answered, reads }).for(this, () => {
      // The new value is written into the answer held here, so the page can be redrawn without
      // another request.
      if (this.secretary_skill_data) this.secretary_skill_data.auto_visit_switch = value;
      this.defaultIcon(skill);
    });
  }

  private GReqSecretaryBriefcase(): void {
    const reads = (): void => this.GReqAssistantView(() => this.defaultIcon(SecretarySkill.Reward));
    const asked = request(lumo.ConfigProto.GReqSecretaryBriefcase, {}, { answered() {}, reads });
    asked.for(this, ({ get_briefcase_time }) => {
      // The new time replaces the old one in the held answer before the redraw, and whoever is
      // chosen by then stays chosen.
      if (this.secretary_skill_data) this.secretary_skill_data.get_briefcase_time = get_briefcase_time;
      this.defaultIcon(this.current_select?.skill_id);
    });
  }

  /** She is paid for on the platform. The gold that comes with her waits for her celebration. */
  private GReqAssistantBuy(skill: SecretarySkill): void {
    const goods = goodsFor(skill);
    // Without goods nothing is held back, so there is nothing to let go later.
    if (!goods) return;
    hold('labels');
    // While this is set, closing the page lets the labels go. It must be set along with the hold,
    // or a cancelled payment would keep them back.
    this.buy_skill_id = skill;
    lumo.BuyGoldData.recharge(goods.Idx);
  }

  private GResAssistantBuy(skill: SecretarySkill): void {
    // Cleared first, so that closing the page from now on no longer releases labels that are
    // waiting for the celebration.
    this.buy_skill_id = SecretarySkill.None;
    this.GReqAssistantView(() => this.locationSecretaryIcon(skill, true));
  }

  // ── Talk and explanation ───────────────────────────────────────────────────────────────────────────────────────

  private addMsg(): string[] {
    const length = Number(lumo.Config.System.Secretary_Dialogue_Num?.Value ?? 0);
    // The keys lie 100 apart: a configured 3 reads 13000101, 13000201 and 13000301. Keys without
    // text add nothing, and a key with several lines adds them all.
    const lines = Array.from({ length }, (_, n) => lumo.Language.IsExist(TEXT.firstTalk + 100 * n) ?? []).flat();
    const shuffled: string[] = [];
    // Each line goes to a random place among those already there: with two lines placed, the third
    // goes to 0, 1 or 2. Every order is equally likely that way.
    for (const line of lines) shuffled.splice(Math.floor(Math.random() * (shuffled.length + 1)), 0, line);
    return shuffled;
  }

  private readMessage(): void {
    this.msg_list = this.addMsg();
  }

  private getTalk(): string {
    if (!this.msg_list.length) this.readMessage();
    // The remainder makes the talk go round: with five lines, read_id 7 gives the line at 2. With
    // no lines at all the remainder is NaN, nothing is found and the talk is empty.
    return this.msg_list[this.read_id++ % this.msg_list.length] ?? '';
  }

  private changeTalkContent(): void {
    this.TalkContent.text = this.getTalk();
    this.TalkAction();
  }

  private TalkAction(): void {
    this.GroupAction(this.TalkGroup);
  }

  private GroupAction(bubble: Group): void {
    const sized = (scale: number) => ({ scaleX: scale, scaleY: scale });
    // A running animation is removed before the new one starts, or quick taps would leave two of
    // them pulling at the same alpha and scale.
    Tween.removeTweens(bubble);
    bubble.alpha = 0;
    this.tween(bubble)
      .wait(50)
      .to({ alpha: 1, ...sized(1.1) }, 100)
      .to(sized(0.9), 100)
      .to(sized(1), 80);
  }

  private onClickDesc(event: TouchEvent): void {
    const skill = this.current_select?.skill_id;
    if (!skill) return;
    // The page itself listens for taps and closes the explanation. Without this stop the same tap
    // would open it and close it again at once.
    event.stopPropagation();
    // The setting is in seconds and the text wants days: 604800 gives 7.
    const days = Number(lumo.Config.System.Dead_Account_Time?.Value) / DAY;
    this.ContentLabel0.text = text(
      skillText(skill, 'about'),
      skill === SecretarySkill.Purchase ? days : skillValue(skill),
    );
    this.DescInfo.visible = !this.DescInfo.visible;
    this.GroupAction(this.DescInfo);
  }

  private onThisClick(): void {
    this.DescInfo.visible = false;
  }
}

/** The assistant's tab lists what the first tab has fetched. */
function openStockAssistant(): void {
  const { ConfigFunctionLimit, StockCommand } = lumo;
  if (isBelow(ConfigFunctionLimit.GetOpenLevelByViewName(StockCommand.StockView))) return object(TEXT.noStocksYet);
  // The list has to be opened before its second tab is asked for, since that tab depends on what
  // the first one loads.
  notify(StockCommand.StockListAll);
  clock.after(STOCK_DELAY, () => notify(StockCommand.StockListAll, TAB.stockAssistant));
}
