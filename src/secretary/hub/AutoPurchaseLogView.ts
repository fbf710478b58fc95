/*
 * Shows the log of automatic purchases for one skill, with a button that turns the purchasing on
 * or off. On creation it draws the button from the state SecretaryModule already holds and asks
 * for the records, which fill the list when they arrive. A tap leads through a question to a
 * request, and the button is drawn again only once the module's state has been brought up to date.
 */
import type { SecretarySkill } from '../../core/shared/secretaryTypes.ts';
import { text } from '../../core/words.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { GResAutoPurchaseRecordList } from '../../net/messages.ts';
import { request } from '../../net/request.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import { colours } from '../../ui/skins/look.ts';
import { AutoPurchaseLogItem, type PurchaseLine } from './AutoPurchaseLogItem.ts';
import { figureOfSecretary, skillText } from './secretaries.ts';

const TEXT = { switchedOn: 9999057, switchedOff: 9999058, switchOn: 9999105 };

/**
 * Read from SecretaryModule at each call and not kept here, so caption, colour and question follow
 * the same value.
 */
const isOn = (): boolean => lumo.SecretaryModule.auto_purchase_switch === 1;

/** What the purchasing assistant has bought, and her switch. */
export class AutoPurchaseLogView extends BasePanel<SecretarySkill> {
  declare imgSecretary: Image;
  declare lblState: Label;
  declare List: ListBox<PurchaseLine>;
  declare Button: ComButton;

  constructor(private readonly skill_id: SecretarySkill) {
    super(skill_id);
    this.initApp('sSecretary/AutoPurchaseLog/AutoPurchaseLogViewSkin');
  }

  override onCreate(): void {
    super.onCreate();
    const { RoleData, SecretaryModule } = lumo;
    this.imgSecretary.source = figureOfSecretary(RoleData.accompanySecID(this.skill_id) ?? RoleData.SecretaryID);
    this.List.rowClass = AutoPurchaseLogItem;
    this.tap(this.Button, this.onButtonClick);
    this.setButtonState();
    SecretaryModule.GReqAutoPurchaseRecordList().for(this, { shows: (answer) => this.initDataList(answer) });
  }

  private initDataList({ list }: GResAutoPurchaseRecordList): void {
    // Each record is copied with the view's skill added, since the rows need it for the buyer's
    // name.
    const lines = list.map((record) => ({ ...record, skill_id: this.skill_id }));
    // The newest purchase comes first.
    this.List.items = lines.sort((a, b) => b.purchase_time - a.purchase_time);
  }

  private setButtonState(): void {
    this.Button.text = text(isOn() ? skillText(this.skill_id, 'whileOn') : TEXT.switchOn);
    this.Button.currentState = isOn() ? 'Blue' : 'Yellow';
    this.lblState.text = text(isOn() ? 'secretary.purchasingOn' : 'secretary.purchasingOff');
    this.lblState.textColor = isOn() ? colours.met : colours.text;
  }

  private onButtonClick(): void {
    // The question and the request both follow from the wanted value: while the switch is on, 0 is
    // wanted and the question is about switching off.
    const wanted = isOn() ? 0 : 1;
    const question = text(skillText(this.skill_id, wanted ? 'switchOn' : 'switchOff'));
    lumo.UpManager.dialog(question, (yes) => yes && this.GReqAutoPurchaseSwitch(wanted));
  }

  private GReqAutoPurchaseSwitch(value: number): void {
    const answered = (): void => {
      lumo.SecretaryModule.setAutoPurchase(value);
      lumo.MessageTip.AddMessageInfo(text(value ? TEXT.switchedOn : TEXT.switchedOff));
    };
    const show = (): void => this.setButtonState();
    // Loads the assistants again and then redraws, which sets the button right even when the
    // answer to the switch itself is lost.
    const reads = (): void => lumo.SecretaryModule.loadAssistants().for(this, show);
    request(lumo.ConfigProto.GReqAutoPurchaseSwitch, { switch: value }, { answered, reads }).for(this, show);
  }
}
