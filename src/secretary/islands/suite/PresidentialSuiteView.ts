/*
 * Shows the chosen secretary either as employed, with the ways to let her grow, or as a stranger
 * with her terms. The choice is shared through `IslandsModel.currentSecretaryType`, which is set
 * to the first secretary both on opening and at the end. Employing her costs items, whose number
 * is checked against the bag before the request is sent.
 */
import { markup, notify, text } from '../../../core/words.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import type { ComButton } from '../../../ui/controls/ComButton.ts';
import { DubaiSecretaryType } from '../formulas.ts';
import { additionFigure, additionName, type Employed, firstItem, itemPrice } from './secretaries.ts';
import { SecretaryPage } from './SecretaryPage.ts';

const TEXT = { terms: 726427, itemsShort: 726439, firstLine: 726501 };

/**
 * The label, the button's price and the check in `employ` all take the terms from here, so they
 * cannot disagree.
 */
const termsOf = (SecretaryType: number) =>
  firstItem(lumo.GameConfig.selectOne('MapDubaiSecretaryEmploy', { SecretaryType }));

/** Where the island's secretaries live, and are employed. */
export class PresidentialSuiteView extends SecretaryPage {
  declare lblTerms: Label;
  declare grpGrowth: Group;
  declare btnGift: ComButton;
  declare btnLevel: ComButton;
  declare btnStar: ComButton;
  declare btnEmploy: ComButton;

  protected readonly tag = 'all';

  constructor() {
    super();
    this.initApp('sceneOper/island/PresidentialSuiteViewSkin');
  }

  override onCreate(): void {
    const chooseFirst = (): void => void (lumo.IslandsModel.currentSecretaryType = DubaiSecretaryType.TypeOne);
    // Comes before the base class sets up the page, so that it already finds the first secretary
    // chosen.
    chooseFirst();
    super.onCreate();
    // The position in this array is the tab that opens: 0 for gifts, 1 for levels, 2 for stars.
    [this.btnGift, this.btnLevel, this.btnStar].forEach((button, tab) =>
      this.tap(button, () => notify(lumo.IslandsCommand.SecretaryView_Open, tab)),
    );
    this.tap(this.btnEmploy, this.employ);
    this.tap(this.imgBody, this.chat);
    this.atEnd(chooseFirst);
  }

  protected showEmployed({ type }: Employed): void {
    const addition = additionFigure(type, lumo.IslandsModel.getAdditionBySecretaryType(type));
    this.lblAddition.text = String(markup`${additionName(type)}\n${addition}`);
    this.lblAddition.visible = this.grpGrowth.visible = true;
    // Undoes what `showStranger` has shown, as the same page serves both.
    this.lblTerms.visible = this.btnEmploy.visible = false;
  }

  protected showStranger(type: number): void {
    const terms = termsOf(type);
    this.lblTerms.text = text(TEXT.terms, terms.num, terms.name);
    this.btnEmploy.price = itemPrice(terms);
    this.lblTerms.visible = this.btnEmploy.visible = true;
    this.grpGrowth.visible = false;
  }

  private employ(): void {
    const type = lumo.IslandsModel.currentSecretaryType;
    const { id, num } = termsOf(type);
    // Holding exactly the number asked for is enough: with terms of 10, 10 in the bag send the
    // request and 9 bring the message.
    if (lumo.BagData.GetNum(id) >= num) lumo.IslandsModel.GReqIslandUnlockSecretary(type);
    else lumo.MessageTip.AddMessageInfo(text(TEXT.itemsShort));
  }

  /** The more stars she has, the warmer her words: two lines for each of three grades. */
  private chat(): void {
    // A stranger does not talk, nor does anyone while no secretary is chosen.
    if (!this.chosen?.isActive) return;
    const grade = lumo.GameConfig.selectOne('MapDubaiSecretaryStar', { SecretaryStar: this.chosen.star })?.StarType;
    // Grades 1 and 2 become poses 0 and 1; any other grade, or a star without a row in the table,
    // becomes pose 2.
    const pose = grade === 1 || grade === 2 ? grade - 1 : 2;
    const first = TEXT.firstLine + 2 * pose;
    this.say([first, first + 1], pose);
  }
}
