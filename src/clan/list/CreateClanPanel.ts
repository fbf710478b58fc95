import { MoneyEvent } from '../../core/MoneyEvent.ts';
import { MoneyTypeConfig } from '../../core/MoneyTypeConfig.ts';
import { ClanPosition } from '../../core/shared/clanTypes.ts';
import { Config } from '../../core/tables/Config.ts';
import { markup, rich, text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import type { TextInput } from '../../engine/kit/TextInput.ts';
import { lumo } from '../../lumo.ts';
import { ConfigProto } from '../../net/ConfigProto.ts';
import type { GResClanList, GResCreateClan } from '../../net/messages.ts';
import { request } from '../../net/request.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import { addLine } from '../growth/addLine.ts';
import { clanSetting } from '../model/clanSetting.ts';
import { percent, typedNumber } from '../model/figures.ts';

const TEXT = {
  firstGain: 300422,
  levelTooLow: 300382,
  oddName: 111937,
  tooShort: 310001,
  tooLong: 310002,
  confirm: 300410,
  founded: 8010801,
  unknown: 'clan.unknownError',
};
const GAINS = 3;
const NAME = { least: 2, most: 16 };

/** Founds a clan for gold. */
export class CreateClanPanel extends BasePanel {
  declare gains: Group;
  declare inputName: TextInput;
  declare inputQQ: TextInput;
  declare btnRandom: Image;
  declare btnCreate: ComButton;
  declare btnWhyDear: Image;
  declare lblWhyDear: Label;

  constructor() {
    super();
    this.initApp('clan/CreateClanPanelSkin');
  }

  override onCreate(): void {
    super.onCreate();
    const { ClanInfo } = lumo;
    const addition = percent(ClanInfo.additionOf(ClanPosition.President, Config.ClanLevel[1]));
    for (let n = 0; n < GAINS; n++)
      addLine(this.gains, n === 1 ? rich(TEXT.firstGain + n, addition) : rich(TEXT.firstGain + n));

    this.btnCreate.visible = !ClanInfo.ClanId;
    const level = clanSetting('Clan_Found_Need_Level');
    this.btnCreate.whyNot = lumo.RoleData.CompanyLevel < level ? text(TEXT.levelTooLow, level) : null;

    this.tap(this.btnWhyDear, () => (this.lblWhyDear.visible = !this.lblWhyDear.visible));
    this.tap(this.btnRandom, this.suggestName, { spring: true });
    this.tap(this.btnCreate, this.create);
    // The list of clans tells the price, and may still be on its way.
    this.hear(lumo.ClanCommand.refresh_ClanListPanel, this.showPrice);
    this.hear(lumo.ClanCommand.refresh_ClanMainView, () => lumo.UpManager.dismiss(this));
    this.showPrice();
    this.suggestName();
    lumo.MainTaskModule.ReqTaskFinishByKey('openClanView');
  }

  /** 1 when there are so many clans that another costs the dearer price. */
  get is_expensive(): number {
    return lumo.ClanInfo.CanCreateClan ? 0 : 1;
  }

  private showPrice(): void {
    if (lumo.ClanInfo.CanCreateClan === undefined) return void (this.btnWhyDear.visible = false);
    this.btnWhyDear.visible = this.is_expensive === 1;
    this.btnCreate.price = { money: MoneyTypeConfig.MTC_GOLD, amount: this.price };
  }

  private get price(): number {
    return clanSetting(this.is_expensive ? 'Build_Clan_Num_Limit_Create_Need_Gold' : 'Create_Gold');
  }

  /** What the player has typed meanwhile stays. */
  private suggestName(): void {
    const before = this.inputName.text;
    request(ConfigProto.PRO_REQ_CLAN_NAME).for(this, ({ clan_name }) => {
      if (this.inputName.text === before) this.inputName.text = clan_name ?? '';
    });
  }

  /** The list beneath keeps its own pages, also one that is still on its way. */
  private askForPrice(): void {
    const answered = ({ can_create }: GResClanList): void => void (lumo.ClanInfo.CanCreateClan = can_create);
    this.btnCreate.enabled = false;
    request(ConfigProto.PRO_REQ_CLAN_LIST, { current_num: 1 }, { again: true, answered }).for(this, {
      free: () => (this.btnCreate.enabled = true),
      answered: () => {
        this.showPrice();
        this.create();
      },
    });
  }

  private create(): void {
    const { ClanInfo, MessageTip, MoneyManager, Utils } = lumo;
    if (ClanInfo.CanCreateClan === undefined) return this.askForPrice();
    const name = this.inputName.text;
    if (!name || !Utils.hasNameEnable(name)) return MessageTip.AddMessageError2Tag(TEXT.oddName);
    if (name.length < NAME.least) return MessageTip.AddMessageError2Tag(TEXT.tooShort);
    if (name.length > NAME.most) return MessageTip.AddMessageError2Tag(TEXT.tooLong);
    const prompt = rich(TEXT.confirm, markup(Utils.getRichGold()), this.price);
    const wish = { clan_name: name, qq_number: typedNumber(this.inputQQ.text), is_expensive: this.is_expensive };
    const found = (): void => this.found(wish);
    MoneyManager.MoneyCheck(MoneyTypeConfig.MTC_GOLD, this.price, MoneyEvent.ClanBuilding, found, prompt);
  }

  private found(wish: { clan_name: string; qq_number: number; is_expensive: number }): void {
    const answered = ({ clan_id }: GResCreateClan): void => {
      if (!clan_id) return lumo.MessageTip.AddMessageInfo2Tag(TEXT.unknown);
      lumo.ClanMudule.enter(clan_id);
      lumo.UpManager.dismiss(this);
      lumo.MainTaskModule.CurrCheckKeyType('clanLevel');
      lumo.EffectManager.showCommonTextEffect(text(TEXT.founded));
    };
    request(ConfigProto.PRO_REQ_CREATE_CLAN, wish, { answered, reads: () => lumo.ClanMudule.findOwnClan() });
  }
}
