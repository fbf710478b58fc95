/*
 * Lets the player found a consortium: it lists the two conditions, offers a suggested name and
 * sends the request once the checks pass. Suggestions are asked of ConsortiumModule and come back
 * through RANDOM_NAME, so the input may have changed in between. Tapping the button tests
 * conditions and name afresh, then hands the request to the money check. CREATE_CLOSE dismisses
 * the view.
 */
import { MoneyEvent } from '../../core/MoneyEvent.ts';
import { MoneyTypeConfig } from '../../core/MoneyTypeConfig.ts';
import { Config } from '../../core/tables/Config.ts';
import { notify, text } from '../../core/words.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import type { TextInput } from '../../engine/kit/TextInput.ts';
import { lumo } from '../../lumo.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { UpgradeCom } from '../../ui/upgrade/UpgradeCom.ts';
import { addCondition, dropTitle } from './conditions.ts';
import { ConsortiumModule } from './ConsortiumModule.ts';
import { honorName, levelRow } from './records.ts';
import { nameFits } from './terms.ts';

/**
 * Text ids; obstacleTo returns some of them as its reason.
 */
const TEXT = {
  conditions: 330002,
  honor: 330003,
  level: 330004,
  nameLength: 330009,
  honorTooLow: 330010,
  levelTooLow: 330011,
  oddCharacter: 111937,
};

const openLevel = (): number => Number(Config.System.Consortium_Open_Level.Value);
/**
 * The row of level 1 holds the honor and silver that founding takes. The table must have that row,
 * since the code does not test for it.
 */
const hasHonor = (): boolean => levelRow(1)!.NeedHonor <= lumo.RoleData.Honor;
const hasLevel = (): boolean => openLevel() <= lumo.RoleData.CompanyLevel;

/** The text that says why the player cannot found a consortium of this name; 0 when he can. */
function obstacleTo(name: string): number {
  // The first failure wins: a player short of both honor and level is told of the honor only, and
  // the name is judged last.
  if (!hasHonor()) return TEXT.honorTooLow;
  if (!hasLevel()) return TEXT.levelTooLow;
  if (!nameFits(name)) return TEXT.nameLength;
  // 0 is falsy, so found can test the result directly.
  return lumo.Utils.hasNameEnable(name) ? 0 : TEXT.oddCharacter;
}

/** Founding: the conditions, a name and the fee. */
export class ConsortiumCreateView extends BasePanel {
  declare conditions: UpgradeCom;
  declare inputName: TextInput;
  declare btnRandom: Image;
  declare lblCost: Label;
  declare btnCreate: ComButton;

  /** The name that a suggestion is to replace. */
  private nameBefore = '';

  constructor() {
    super();
    this.initApp('Consortium/ConsortiumCreateSkin');
  }

  override onCreate(): void {
    super.onCreate();
    const { ConsortiumCommand } = lumo;
    this.conditions.setTitle(text(TEXT.conditions));
    dropTitle(this.conditions);
    this.inputName.prompt = text(TEXT.nameLength);
    this.lblCost.text = lumo.Utils.ConvertNumberCommon(levelRow(1)!.NeedSilver);
    this.tap(this.btnRandom, this.suggestName, { spring: true });
    this.tap(this.btnCreate, this.found);
    // At opening nameBefore and the input are both empty, so the suggestion goes in. Had the
    // player typed "Ab" before it came, the two would differ and the suggestion would be dropped.
    this.hear(ConsortiumCommand.RANDOM_NAME, (name) => {
      // What the player has typed meanwhile stays.
      if (this.inputName.text === this.nameBefore) this.inputName.text = name;
    });
    this.hear(ConsortiumCommand.CREATE_CLOSE, () => lumo.UpManager.dismiss(this));
    this.onrefresh();
    // Asked for only after RANDOM_NAME is being heard, so that the answer finds its listener.
    this.suggestName();
  }

  private suggestName(): void {
    // Noted before the request, as the text that the answer is compared with.
    this.nameBefore = this.inputName.text;
    ConsortiumModule.GReqConsortiumName();
  }

  /** The player may come back from raising his title or his level. */
  override onrefresh(): void {
    const { conditions } = this;
    // Each refresh builds both lines anew; without the clearing they would pile up.
    conditions.clearItems();
    addCondition(conditions, text(TEXT.honor, honorName(levelRow(1)!)), hasHonor(), () =>
      notify(lumo.RoleCommand.ROLE_INFO),
    );
    addCondition(conditions, text(TEXT.level, openLevel()), hasLevel(), () => notify(lumo.CompanyCommand.COMPANY));
  }

  private found(): void {
    // Read once, so the name that was checked is the name sent, even if the input changes before
    // the callback runs.
    const name = this.inputName.text;
    const obstacle = obstacleTo(name);
    if (obstacle) return lumo.MessageTip.AddMessageError2Tag(obstacle);
    // The request sits in the callback, so it is MoneyCheck that decides when it goes out.
    lumo.MoneyManager.MoneyCheck(MoneyTypeConfig.MTC_SILVER, levelRow(1)!.NeedSilver, MoneyEvent.ConsortiumCreate, () =>
      ConsortiumModule.GReqCreateConsortiumData(name),
    );
  }
}
