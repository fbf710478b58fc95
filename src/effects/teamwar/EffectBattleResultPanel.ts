/*
 * Shows a team battle as one timed scene and then as a summary that can be tapped. Creation first
 * fills everything from the battle and then starts the scripts, as these need the pairs, the
 * winner and the sprite to be there. The pairs' cards play one after another, then the summary
 * takes their place, the two teams slide in, the stamp lands and the button appears. All scripts
 * start together and keep in step only through their frame numbers.
 */
import { NTweenAction } from '../../anim/actions/NTweenAction.ts';
import type { EImageSprite } from '../../anim/images/EImageSprite.ts';
import { ImageEffect } from '../../anim/sprites/ImageEffect.ts';
import { ImageEffectType } from '../../anim/sprites/ImageEffectType.ts';
import { text } from '../../core/words.ts';
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import { fitAlike, type Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { WarDuellist } from '../../net/messages.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import { fitToStage } from '../Celebration.ts';
import type { DuellistRow } from './DuellistRow.ts';
import type { EffectBattleHeadItem, Pair } from './EffectBattleHeadItem.ts';
import { slideIn } from './moves.ts';

/** Five against five: the attackers' and the defenders' roles of one place make a pair. */
export interface TeamBattle {
  /** The war's stage by the server's count; the daily team fight has none. */
  type?: number | null;
  att_roles: WarDuellist[];
  def_roles: WarDuellist[];
  recordId?: number;
  /** Runs when the player leaves by the button. */
  callback?: () => void;
}

enum Position {
  Spectator = 0,
  Attacker = 1,
  Defender = 2,
}

/** The light behind a defeat. */
const QUIET = { alpha: 0.3, tint: 0x8fb0d8 } as const;
/**
 * Cards start at 11, 31, 51, 71 and 91. The last one's bubble rests 69 frames after its start, at
 * 160, which leaves 19 frames to read it before the summary at 179.
 */
const FRAME = { firstCard: 11, perCard: 20, summary: 179, stamp: 198, button: 219 };
/** The server counts the point race twice, so later stages are one higher there. */
const LAST_SHARED_STAGE = 2;

/** A team battle: first the five pairs meet, then the summary stands, where a tap on a pair replays its fight. */
export class EffectBattleResultPanel<Battle extends TeamBattle = TeamBattle> extends BasePanel {
  declare m_pMainGroup: Group;
  declare titleGroup: Group;
  declare titleName: Label;
  declare Content1: Group;
  declare item_group: Group;
  declare Content2: Group;
  declare contentBg: Image;
  declare group_blue: Group;
  declare group_red: Group;
  declare label_result: Label;
  declare group_result: Group;
  declare img_result: Image;
  /** In the stamp's place for a spectator. */
  declare img_versus: Image;
  declare label_outcome: Label;
  declare btnGroup: Group;
  declare EnterBtn: ComButton;

  /**
   * The copy is shallow: its own fields may be changed, but the lists of roles are still the
   * caller's.
   */
  readonly data: Battle;
  /**
   * Filled by `initData` and read by `StartEffect`, so a card and the summary rows of the same
   * index show the same pair.
   */
  dataList: Pair[] = [];
  isShowLvl = true;
  checkPos = Position.Spectator;
  /** The player's side has won. */
  isWin = false;
  private eWin!: EImageSprite;

  constructor(battle: Battle) {
    super();
    // A copy, as its stage is renumbered.
    this.data = { ...battle };
    this.initApp('effects/Battle/EffectBattleResultSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.tap(this.EnterBtn, this.btnClick);
    // Stages 1 and 2 stay, 3 becomes 2 and 4 becomes 3. It has to happen once and before
    // `SetData`, since the title and later the request for a single fight use the new number.
    if (this.data.type && this.data.type > LAST_SHARED_STAGE) this.data.type--;
    this.SetData(this.data);
    this.StartEffect();
    this.playMusic('ClanVs');
  }

  override resize(): void {
    const { isPHX, BangHeight } = lumo.AppConfig;
    // Below a notch its middle lies lower, and its ground still has to reach the top.
    this.height = lumo.ApplicationMediator.app().stageHeight + (isPHX ? BangHeight : 0);
    fitToStage(this.m_pMainGroup);
  }

  SetData(battle: Battle): void {
    this.initEffect();
    this.initData(battle);
    this.titleName.text = lumo.CrossWarData.getMatchName(battle.type ?? 0);
  }

  initEffect(): void {
    this.eWin = this.addSprite(ImageEffectType.Eff_CrossWarWin, this.group_result, {
      x: -90,
      y: -80,
      scale: 5,
      below: true,
    });
  }

  initData({ att_roles, def_roles }: Battle, showsLevels = true): void {
    // Kept for `StartEffect`, which hands it on to the cards.
    this.isShowLvl = showsLevels;
    const [blue, red] = [this.group_blue, this.group_red].map(({ children }) => children as DuellistRow[]);
    // The shortest of both lists and the rows at hand decides, so a role without an opponent is
    // left out. With 5 attackers and 4 defenders there are 4 pairs, and the fifth rows are hidden.
    const count = Math.min(att_roles.length, def_roles.length, blue.length);
    this.dataList = att_roles.slice(0, count).map((att, n) => ({ att, def: def_roles[n] }));
    for (const [n, row] of blue.entries()) row.visible = red[n].visible = n < count;

    // An equal score goes to the defender, so one row of each pair bears the mark, never both or
    // neither.
    const attackerTakes = ({ att, def }: Pair): boolean => att.score > def.score;
    for (const [n, pair] of this.dataList.entries()) {
      blue[n].show(pair.att, attackerTakes(pair), showsLevels);
      red[n].show(pair.def, !attackerTakes(pair), showsLevels);
      for (const row of [blue[n], red[n]]) {
        row.name = String(pair.att.rid);
        this.tap(row, () => this.lookSingleBattleDetail(row));
      }
    }

    // Comes after the loop, when the rows in use have their names.
    fitAlike([...blue, ...red].map(({ label_name }) => label_name));

    const isPlayer = ({ rid }: WarDuellist): boolean => rid === lumo.RoleData.RoleID;
    const taken = this.dataList.filter(attackerTakes).length;
    // Set back first, so that a second call doesn't keep the side found by an earlier one. The
    // attackers are searched first.
    this.checkPos = Position.Spectator;
    if (att_roles.some(isPlayer)) this.checkPos = Position.Attacker;
    else if (def_roles.some(isPlayer)) this.checkPos = Position.Defender;
    // The comparison with the half comes first, then its result is matched with the player's side.
    // At 3 of 5, 3 > 2.5 is true: an attacker has won and a defender has lost. At 2 of 4 the
    // defenders win. For a spectator the value says nothing about a side, so whoever reads it must
    // look at `checkPos` too.
    this.isWin = taken > count / 2 === (this.checkPos === Position.Attacker);
    this.label_result.text = `${taken} : ${count - taken}`;
    this.img_result.visible = this.label_outcome.visible = this.checkPos !== Position.Spectator;
    this.img_versus.visible = !this.img_result.visible;
    this.img_result.source = this.isWin ? 'FAthletice_win_png' : 'FAthletice_lose_png';
    this.label_outcome.text = text(this.isWin ? 'teamWar.won' : 'teamWar.lost');
    const isLost = !this.isWin && this.checkPos !== Position.Spectator;
    // Only a defeat dims the light; otherwise the empty object leaves the sprite as it is.
    Object.assign(this.eWin, isLost ? QUIET : {});
  }

  StartEffect(): void {
    // Cards without a pair are hidden and skipped, as there is no data to fill them with.
    for (const [n, card] of (this.item_group.children as EffectBattleHeadItem[]).entries()) {
      card.visible = n < this.dataList.length;
      if (!card.visible) continue;
      card.setData(this.dataList[n], this.isShowLvl);
      card.ItemAction(FRAME.firstCard + FRAME.perCard * n);
    }
    const { summary, stamp, button } = FRAME;
    NTweenAction.create(this.titleGroup).set().scaleToX(1).wait(5).next(10).scaleToX(100).play();
    NTweenAction.create(this.Content2)
      .wait(summary)
      .set()
      .play(() => this.showSummary());
    NTweenAction.create(this.contentBg)
      .set()
      .alphaTo(0)
      .wait(summary)
      .next(summary + 2)
      .alphaTo(0.2)
      .play();
    // The last two are frames of the whole scene, not distances from `summary`: 16 frames to
    // overshoot and 4 more to settle. Whoever moves `FRAME.summary` must move them as well.
    const slide = { starts: summary, overshoots: 195, settles: 199 };
    slideIn(this.group_blue, -1, slide).play();
    slideIn(this.group_red, 1, slide).play();
    NTweenAction.create(this.group_result)
      .set()
      .alphaTo(0)
      .scaleTo(150)
      .wait(stamp)
      .play(() => this.landStamp());
    NTweenAction.create(this.btnGroup)
      .set()
      .alphaTo(0)
      .scaleTo(72)
      .wait(button)
      .next(button + 3)
      .alphaTo(1)
      .scaleTo(112)
      .next(button + 8)
      .scaleTo(100)
      .play();
  }

  /**
   * Runs at the summary's frame and clears away the cards, which would otherwise stay beneath it.
   * A spectator hears the sound of a win, whichever side won.
   */
  private showSummary(): void {
    this.Content1.visible = false;
    lumo.Sound.loadSound(this.isWin || this.checkPos === Position.Spectator ? 'resultWin' : 'resultLose', true);
  }

  private landStamp(): void {
    ImageEffect.runAction(this.eWin);
    // A new script, so its frames count from the landing: the stamp shrinks from 150 to 50 by
    // frame 3 and springs back to 83 by frame 6.
    NTweenAction.create(this.group_result).set().next(3).alphaTo(1).scaleTo(50).next(6).scaleTo(83).play();
  }

  /** Both rows of a pair bear the attacker's id as their name. */
  lookSingleBattleDetail(row: DisplayObject): void {
    const { type, recordId } = this.data;
    // The row's name was written from a number in `initData` and is turned back here. A missing
    // stage or record is sent as 0.
    lumo.CrossWarModule.reqCSWRoleSingleBattleDetail(type ?? 0, Number(row.name), recordId ?? 0);
  }

  btnClick(): void {
    // The callback runs before the panel goes back in the history.
    this.data.callback?.();
    lumo.UpManager.history();
  }
}
