/*
 * Runs a dice game between the player and a chosen guest, each with a glass and a bottle on the
 * panel. The button leads to onThorwDice, which sends the throw to the server, lets the dice roll,
 * has outcomeOf weigh them, and then moves bottles and wine by tweens. mayThrow holds this
 * together: it goes false as the roll begins and true again in throwAgain, and in between
 * getTargetDate leaves the screen alone. A player who has reached his drinking limit gets a
 * question about medicine from the same button instead of a throw.
 */
import type { BanquetDrinker } from '../../../data/schema/messages.d.ts';
import type { EImageSprite } from '../../anim/images/EImageSprite.ts';
import { ImageEffect } from '../../anim/sprites/ImageEffect.ts';
import { ImageEffectType } from '../../anim/sprites/ImageEffectType.ts';
import { MoneyEvent } from '../../core/MoneyEvent.ts';
import type { Row } from '../../core/tables/Config.ts';
import { markup, notify, rich, text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Box } from '../../engine/kit/Box.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { whenWhole } from '../../engine/resource/whenWhole.ts';
import { clock } from '../../engine/time/Clock.ts';
import type { Tween } from '../../engine/time/Tween.ts';
import { lumo } from '../../lumo.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { PopUpComponent } from '../../ui/panel/PopUpComponent.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import type { Rich } from '../../ui/pieces/Rich.ts';
import { RichTextEvent } from '../../ui/text/RichTextEvent.ts';
import { FamousBanquetCommand as Command } from '../FamousBanquetCommand.ts';
import { FamousBanquetData as Data } from '../FamousBanquetData.ts';
import { party } from '../party.ts';
import { payAsTold } from '../prices.ts';
import type { Glass } from './Glass.ts';
import { Outcome, outcomeOf } from './outcome.ts';

const TEXT = {
  of: 600008,
  rule: 725251,
  ownDrink: 725262,
  partnerDrinks: 725263,
  bothFill: 725264,
  ownIsFull: 725265,
  unit: 725272,
  amount: 725281,
  throwDice: 725282,
  soberUp: 725283,
  enoughMedicine: 725284,
  buyMedicine: 725285,
  choosePartner: 725286,
  medicine: 725287,
  agree: 726674,
  cancel: 726675,
};

/**
 * Milliseconds, counted from the start of the throw and not from the answer, so a slow answer does
 * not add another three seconds.
 */
const ROLL = 3000;
/** So long at least the dice lie open, also when their pictures or the answer came late. */
const GLANCE = 1000;
/** Then they are read without having been seen. */
const PATIENCE = 8000;
/**
 * Shared by pour and fillUp: the wine starts to rise when the bottle has finished tilting, so both
 * must use the same time.
 */
const TILT = 800;
const [OWN, PARTNER] = [1, 0] as const;
type Side = typeof OWN | typeof PARTNER;

/** Where each bottle rests, and where its neck is over the glass. */
const BOTTLES = {
  [OWN]: { rest: { x: 82, y: 55, rotation: 0 }, pouring: { x: 221, y: 64, rotation: 110 } },
  [PARTNER]: { rest: { x: 517, y: 55, rotation: 0 }, pouring: { x: 443, y: 116, rotation: -110 } },
};

/** From the panel's middle: while they roll, and as they lie. */
const DICE = [
  { rolling: [-150, -100], lying: [-120, 25] },
  { rolling: [30, -150], lying: [50, -20] },
];

const amount = (value: number): string => text(TEXT.amount, value) + text(TEXT.unit);
/**
 * Someone past his limit has nothing left rather than a negative figure: a limit of 100 with 120
 * drunk gives 0.
 */
const left = (limit: number, drink: number): string => amount(Math.max(0, limit - drink));
/** Guests come from several servers. */
const isSame = (a: BanquetDrinker, b: BanquetDrinker): boolean => a.rid === b.rid && a.server_id === b.server_id;
const inform = (line: string): void => lumo.MessageTip.AddMessageInfo(line);

/** Two dice decide who has to drink up. */
export class FamousBanquetFeastView extends BasePanel {
  declare bar: PopUpComponent;
  declare lblRule: Rich;
  declare lblOwnName: Label;
  declare lblOwnCup: Label;
  declare lblOwnLeft: Label;
  declare ownGlass: Glass;
  declare ownBottle: Image;
  declare grpPartner: Group;
  declare lblPartnerName: Label;
  declare lblPartnerCup: Label;
  declare lblPartnerLeft: Label;
  declare partnerGlass: Glass;
  declare partnerBottle: Image;
  declare lblSelectTip: Label;
  declare btnThrow: ComButton;
  declare grpMedicine: Group;
  declare lblMedicine: Label;
  declare lblMedicineNum: Label;
  declare partners: ListBox<BanquetDrinker>;
  declare dim: Box;
  declare grpDice: Group;
  declare imgDice0: Image;
  declare imgDice1: Image;

  /**
   * One rolling sprite for each entry of DICE, in the same order; empty until initView has made
   * them.
   */
  private dice: EImageSprite[] = [];
  /**
   * False from the start of a roll until throwAgain, so through the bottle tweens too. It blocks a
   * second throw, and keeps refreshes and taps in the list from redrawing glasses that are being
   * tweened.
   */
  private mayThrow = true;
  /**
   * Set with each redraw; it decides whether the button throws or asks about medicine.
   */
  private isSober = true;

  constructor() {
    super();
    this.initApp('FamousBanquet/FamousBanquetFeastViewSkin');
  }

  override onCreate(): void {
    super.onCreate();
    // Heard before the request below goes out, so that a refresh following it is not missed. Until
    // then the panel shows what Data already holds.
    this.hear(Command.FamousBanquetFeastView_Refresh, this.getTargetDate);
    this.partners.onItemTap(() => this.onChangeCompy());
    this.initView();
    this.getTargetDate();
    Data.GReqBanquetDrinkMain(Data.join_id);
  }

  private initView(): void {
    this.lblRule.text = text(TEXT.rule);
    this.listen(this.lblRule, RichTextEvent.Link, () => this.ruleExplain());
    this.lblOwnName.text = lumo.RoleData.Nick;
    this.lblMedicine.text = text(TEXT.medicine);
    this.tap(this.btnThrow, this.onThorwDice, { spring: true });
    // They lie over frame and title as well.
    this.addChild(this.dim);
    // Added after dim, so that the dice stand above the darkness and not under it.
    this.addChild(this.grpDice);
    this.dice = DICE.map(() => this.addSprite(ImageEffectType.Eff_Touzi, this.grpDice, { scale: 1.3 }));
    // Needs the sprites from the line before, as it stops each of them; the panel opens with no
    // dice in sight.
    this.removeDice();
  }

  ruleExplain(): void {
    notify(Command.FamousBanquetlDialog);
  }

  // ── Who drinks how much ────────────────────────────────────────────────────────────────────────────────────────

  /** The host has a row of his own. */
  private get ownRow(): Row<'PartyDrink'> | undefined {
    // With no banquet loaded, host_rid is undefined and matches no role, so the row for JoinType
    // is taken.
    const isHost = Data.banquet?.host_rid === lumo.RoleData.RoleID;
    return lumo.Config.PartyDrink[isHost ? 0 : Data.JoinType];
  }

  private get partner(): BanquetDrinker | null {
    return this.partners.list.selectedItem as BanquetDrinker | null;
  }

  private get medicineNeeded(): number {
    // The dose grows with each clearing counted so far: a base of 2, an addition of 1 and 3
    // clearings make 2 + 1 * 3 = 5.
    return party('Ingesting_Medicine_Base') + party('Ingesting_Medicine_Add') * Data.drink_clear_times;
  }

  private get medicineHeld(): number {
    return lumo.BagData.GetNum(party('Ingesting_Medicine_Item'));
  }

  getTargetDate(): void {
    // While dice and bottles are at it, the glasses show what is poured.
    if (!this.mayThrow) return;
    const { targets, drink, drink_cup } = Data;
    // Noted before the items are replaced, then found again by isSame, as the new list may hold
    // new objects for the same guests. One who has left gives -1, which selects nobody; with no
    // earlier choice the first guest is taken.
    const { partner } = this;
    this.partners.items = [...targets];
    // Others come and go, and the places in the list with them.
    this.partners.list.selectedIndex = partner ? targets.findIndex((one) => isSame(one, partner)) : 0;
    this.btnThrow.visible = targets.length > 0;
    // Reads the getter afresh: what counts here is the new selection, not the partner noted above.
    this.grpPartner.visible = this.partner !== null;
    this.lblSelectTip.visible = !this.grpPartner.visible;

    const { CupSize = 0, DrinkLimit = 0 } = this.ownRow ?? {};
    // Half a pixel of wine for each unit: a drink_cup of 90 stands at level 45, and from 160 on
    // the glass looks full, since Glass stops at 80.
    this.ownGlass.level = drink_cup / 2;
    this.lblOwnCup.text = text(TEXT.of, drink_cup, Math.max(0, CupSize)) + text(TEXT.unit);
    this.lblOwnLeft.text = left(DrinkLimit, drink);
    this.lblMedicineNum.text = text(TEXT.amount, this.medicineNeeded - this.medicineHeld);
    // Without a row the limit falls back to 0, and nobody has drunk less than that; the second
    // condition keeps such a player from being sent to the medicine.
    this.setEbrietyState(drink < DrinkLimit || !this.ownRow);
    this.setButtonClick();
    this.updateCompy();
  }

  private setEbrietyState(isSober: boolean): void {
    this.isSober = isSober;
    this.btnThrow.text = text(isSober ? TEXT.throwDice : TEXT.soberUp);
    this.grpMedicine.visible = !isSober;
  }

  private setButtonClick(): void {
    this.btnThrow.enabled = this.mayThrow;
  }

  private onChangeCompy(): void {
    // During a roll or a pour this returns at once, so a tap in the list then leaves the shown
    // partner as he is until the next redraw.
    this.getTargetDate();
  }

  private updateCompy(): void {
    const { partner } = this;
    if (!partner) return;
    // The partner is measured by DrinTarget, the player by DrinkLimit. A join_type without a row
    // counts as 0 for both figures.
    const { CupSize = 0, DrinTarget = 0 } = lumo.Config.PartyDrink[partner.join_type] ?? {};
    this.partnerGlass.level = partner.drink_cup / 2;
    this.lblPartnerName.text = partner.nick;
    this.lblPartnerCup.text = text(TEXT.of, partner.drink_cup, Math.max(0, CupSize)) + text(TEXT.unit);
    this.lblPartnerLeft.text = left(DrinTarget, partner.drink);
  }

  // ── The throw ──────────────────────────────────────────────────────────────────────────────────────────────────

  private onThorwDice(): void {
    const { partner, ownRow } = this;
    if (!this.mayThrow || !ownRow) return;
    // Comes before the check for a partner, so that a player can sober up with nobody chosen.
    if (!this.isSober) return this.soberUp();
    if (!partner) return lumo.MessageTip.AddMessageError(text(TEXT.choosePartner));
    const { DrinTarget = 0 } = lumo.Config.PartyDrink[partner.join_type] ?? {};
    // Sent before the partner's limit is looked at, so that the refusal can come from the server.
    // On that early way out mayThrow is still true and the button stays usable.
    const thrown = Data.GReqBanquetDrink(Data.join_id, partner.rid, partner.server_id);
    // One who has had enough cannot be made to drink: the server says so, and nothing rolls.
    if (partner.drink >= DrinTarget) return;
    this.ThorwDice(partner, thrown);
  }

  /** The dice are read when they have rolled long enough, and the player has seen how they fell. */
  private ThorwDice(partner: BanquetDrinker, thrown: ReturnType<typeof Data.GReqBanquetDrink>): void {
    // Noted as the dice are thrown, because judge compares the glass as it was then, while
    // Data.drink_cup may have changed by the time they are read.
    const cup = { held: Data.drink_cup, size: this.ownRow?.CupSize ?? 0 };
    const gains = lumo.GainEffectManager.getInstance();
    const began = clock.now();
    let isRolling = true;
    this.mayThrow = false;
    this.setButtonClick();
    // Gains are held back during the roll; end() lets them go again, before the throw is judged.
    gains.stopEffect();
    const letGainsGo = this.atEnd(() => gains.startEffect());
    // Closes the roll once: the first caller clears up and gets true, a later one gets false and
    // changes nothing. So read and failed cannot both carry on.
    const end = (): boolean => {
      if (!isRolling) return false;
      isRolling = false;
      this.removeDice();
      letGainsGo();
      return true;
    };
    const read = (): void => {
      if (end()) this.judge(partner, cup);
    };
    const roll = this.rollDice();
    thrown.for(this, {
      answered: () => {
        roll.showFaces();
        // Faces seen 1200 after the start leave 1800 to wait; seen at 2700 they would leave 300,
        // which GLANCE raises to 1000.
        const readSoon = (): unknown => this.after(Math.max(GLANCE, began + ROLL - clock.now()), read);
        this.atEnd(whenWhole(roll.isSeen, PATIENCE, readSoon));
      },
      // A failed request is not judged: the dice go, and throwAgain frees the button and asks for
      // the present state.
      failed: () => end() && this.throwAgain(),
    });
  }

  /** Each die lies still with its face up, once it has rolled and the face is known. */
  private rollDice(): { showFaces(): void; isSeen(): boolean } {
    const { width, height } = this;
    const faces = [this.imgDice0, this.imgDice1];
    // A face needs two things, in either order: its own sprite has stopped, and the answer has
    // brought the figures. Each event calls turnUp, which works out both faces anew. The flags are
    // local, so every roll starts with both unknown.
    const stopped = [false, false];
    let isKnown = false;
    const turnUp = (): void => faces.forEach((face, n) => (face.visible = stopped[n] && isKnown));
    this.dim.visible = this.grpDice.visible = true;
    turnUp();
    this.coverStage();
    // On a panel of 714 by 1120 the first die rolls at 207, 460 and comes to lie at 237, 585.
    DICE.forEach(({ rolling, lying }, n) => {
      const sprite = this.dice[n];
      Object.assign(sprite, { x: width / 2 + rolling[0], y: height / 2 + rolling[1] });
      Object.assign(faces[n], { x: width / 2 + lying[0], y: height / 2 + lying[1], scaleX: 0.9, scaleY: 0.9 });
      ImageEffect.runAction(sprite, () => {
        stopped[n] = true;
        turnUp();
      });
    });
    return {
      showFaces: () => {
        faces.forEach((face, n) => (face.source = `Expedition_Dice${n ? Data.dice_B : Data.dice_A}_png`));
        isKnown = true;
        turnUp();
      },
      // A face may be turned up while its picture is still loading, so being visible is not
      // enough.
      isSeen: () => faces.every(({ visible, texture }) => visible && texture),
    };
  }

  private coverStage(): void {
    const { stageWidth, stageHeight } = lumo.ApplicationMediator.app();
    // The corners of the stage are turned into the panel's own coordinates, so that the darkness
    // reaches beyond its edges: for an unscaled panel at 18, 60 it starts at -18, -60.
    const [from, to] = [this.globalToLocal(0, 0), this.globalToLocal(stageWidth, stageHeight)];
    Object.assign(this.dim, { x: from.x, y: from.y, width: to.x - from.x, height: to.y - from.y });
  }

  private removeDice(): void {
    this.dim.visible = this.grpDice.visible = false;
    this.imgDice0.visible = this.imgDice1.visible = false;
    for (const die of this.dice) ImageEffect.stopAction(die);
  }

  private judge(partner: BanquetDrinker, cup: { held: number; size: number }): void {
    const nick = partner.nick ?? '';
    // Up to 5 and from 9 on the dice alone decide; from 6 to 8 it is the noted glass. With 3 + 4 =
    // 7 and a size of 100, a glass of 60 lets both fill, one of 100 ends the round without a pour,
    // and one of 120 makes the partner drink.
    switch (outcomeOf(Data.dice_A + Data.dice_B, cup.held, cup.size)) {
      case Outcome.OwnDrink:
        inform(rich(TEXT.ownDrink, nick));
        return this.clearWineTW(OWN);
      case Outcome.PartnerDrinks:
        inform(rich(TEXT.partnerDrinks, nick));
        return this.clearWineTW(PARTNER);
      case Outcome.BothFill:
        inform(text(TEXT.bothFill));
        // By the time the bottles are tilted the server has told how much comes out.
        Data.GReqBanquetDrinkMain(Data.join_id);
        this.otherBottleTW(partner);
        return this.oweBottleTW();
      case Outcome.OwnIsFull:
        inform(text(TEXT.ownIsFull));
        return this.throwAgain();
      // The one outcome that shows no message.
      case Outcome.PartnerEmpties:
        this.clearWineTW(PARTNER);
    }
  }

  private throwAgain(): void {
    // Must be set before the request, because getTargetDate turns refreshes away while it is false
    // and the glasses would keep their old figures.
    this.mayThrow = true;
    this.setButtonClick();
    Data.GReqBanquetDrinkMain(Data.join_id);
  }

  // ── Bottles and glasses ────────────────────────────────────────────────────────────────────────────────────────

  private glassOf(side: Side): Glass {
    return side === OWN ? this.ownGlass : this.partnerGlass;
  }

  /** The bottle tilts over its glass, pours, and goes back to its place. */
  private pour(side: Side, wait = 0): Tween {
    const { rest, pouring } = BOTTLES[side];
    const glass = this.glassOf(side);
    // Tilt 800, pour 1300, pause 200, tilt back 800: 3100 in all after the wait. The tween is
    // returned so that the caller can hang the end of the round on it.
    return this.tween(side === OWN ? this.ownBottle : this.partnerBottle)
      .wait(wait)
      .to(pouring, TILT)
      .call(() => (glass.isPoured = true))
      .wait(1300)
      .call(() => (glass.isPoured = false))
      .wait(200)
      .to(rest, TILT);
  }

  /** When both pour, it is the player's bottle that ends the round. */
  private oweBottleTW(): void {
    this.pour(OWN).call(() => this.throwAgain());
    // Passed as a function, so that the amount is read after the tilt and not now, when the answer
    // is still on its way.
    this.fillUp(OWN, () => Data.drink_cup);
  }

  private otherBottleTW(partner: BanquetDrinker): void {
    this.pour(PARTNER);
    // Looked up again, since a refresh may have replaced the objects in Data.targets. If he has
    // left meanwhile, his figures from the throw serve.
    this.fillUp(PARTNER, () => (Data.targets.find((one) => isSame(one, partner)) ?? partner).drink_cup);
  }

  private fillUp(side: Side, wine: () => number): void {
    // The rise takes 800 of the 1300 during which the stream flows, so the wine has settled before
    // the stream stops.
    this.after(TILT, () => this.tween(this.glassOf(side)).to({ level: wine() / 2 }, 800));
  }

  /** Drinks up, and gets a little more. */
  private clearWineTW(side: Side): void {
    // The glass is empty at 1500, just as the bottle starts to tilt. The stream flows from 2300 to
    // 3600, the wine rises from 2500 to 4000, and at 4600 the bottle is back and the next throw is
    // free.
    this.tween(this.glassOf(side)).to({ level: 0 }, 1500).wait(1000).to({ level: 10 }, 1500);
    this.pour(side, 1500).call(() => this.throwAgain());
  }

  // ── Sobering up ────────────────────────────────────────────────────────────────────────────────────────────────

  private soberUp(): void {
    const missing = this.medicineNeeded - this.medicineHeld;
    // What is missing has to be paid for: 5 needed and 3 held, at 10 gold each, make 20. With
    // enough in the bag the product is not used.
    const gold = party('Ingesting_Medicine_Cost_Gold') * missing;
    const mark = markup(lumo.Utils.getRichGold());
    const clear = (): unknown => Data.GReqBanquetDrinkClear(Data.join_id);
    // Each pair holds the question and what agreeing does. Both ways end in clear, the second by
    // way of payAsTold.
    const [question, agreed] =
      missing <= 0
        ? [rich(TEXT.enoughMedicine, mark, this.medicineNeeded), clear]
        : [rich(TEXT.buyMedicine, gold, mark, missing), () => payAsTold(gold, MoneyEvent.BanquetDrinkClear, clear)];
    lumo.UpManager.ask(question, text(TEXT.agree), agreed, '', text(TEXT.cancel));
  }
}
