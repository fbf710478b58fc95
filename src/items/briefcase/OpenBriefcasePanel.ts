/*
 * Takes the player from choosing a number of briefcases to the list of what was in them. `open`
 * locks the button and sends the request; the answer goes to `reveal`, which starts the animation
 * and sets timers for the burst of effects, the release of the held items and the award panel. The
 * button then stays locked until `OpenBriefcase_Refresh` calls `reset`. The counters are read from
 * the bag at each refresh, so this class keeps no count of its own.
 */
import type { EImageSprite } from '../../anim/images/EImageSprite.ts';
import { ImageEffect } from '../../anim/sprites/ImageEffect.ts';
import { ImageEffectType } from '../../anim/sprites/ImageEffectType.ts';
import { ItemId } from '../../core/shared/itemTypes.ts';
import { notify } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { letGo } from '../../net/holds.ts';
import type { SelectProgress } from '../../ui/bars/SelectProgress.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { Rich } from '../../ui/pieces/Rich.ts';
import { BagModule } from '../BagModule.ts';
import type { Award } from '../prizes/PrizeRow.ts';

const NO_BRIEFCASE = 731851;
const NO_KEY = 731852;
/** Milliseconds from the answer on. */
const AT = { lockGives: 500, restFliesIn: 1500, eachAward: 400 };
/** Of the square in which the briefcase stands, and of a frame of its animations. */
export const caseSize = 440;
const FRAME = 200;

/** Opens briefcases with keys. */
export class OpenBriefcasePanel extends BasePanel {
  declare lbl_tip: Rich;
  declare lbl_record: Label;
  declare lblIntro: Label;
  declare key: Label;
  declare Briefcase: Label;
  declare progress: SelectProgress;
  declare open_btn: ComButton;
  declare img_Briefcase: Image;
  declare grpCase: Group;

  private opening!: EImageSprite;
  private halo!: EImageSprite;
  private fireworks!: EImageSprite;

  constructor() {
    super();
    this.initApp('bag/OpenBriefcasePanel');
  }

  override onCreate(): void {
    super.onCreate();
    // 220 and 2.2: frames of 200 are stretched to the 440 of the stand, while the halo is placed
    // by its middle and lies below the rest.
    const [middle, scale] = [caseSize / 2, caseSize / FRAME];
    this.halo = this.addSprite(ImageEffectType.Eff_HaloYellow, this.grpCase, { x: middle, y: middle, below: true });
    this.opening = this.addSprite(ImageEffectType.Eff_OpenBriefcase, this.grpCase, { scale });
    this.fireworks = this.addSprite(ImageEffectType.Eff_Fireworks, this.grpCase, { scale });
    this.tap(this.open_btn, this.open);
    this.tap(this.lbl_record, this.showRecord);
    this.tap(this.lblIntro, () => notify(lumo.BagCommand.OpenBriefcaseIntro));
    this.hear(lumo.BagCommand.OpenBriefcase_Refresh, this.reset);
    // Keys and briefcases may leave the bag after the answer.
    this.hear(lumo.BagCommand.REFRESH_LIST, this.onrefresh);
    this.onrefresh();
  }

  /**
   * An opening takes one key and one briefcase, so the smaller count is the limit. With 3 keys and
   * 5 briefcases the bar is offered 1, 3 and 3; without keys it gets 0 three times and takes no
   * touches.
   */
  override onrefresh(): void {
    const [keys, cases] = [ItemId.Key, ItemId.Briefcase].map((id) => lumo.BagData.GetNum(id));
    const most = Math.min(keys, cases);
    this.key.text = lumo.Utils.ConvertNumberCommon(keys);
    this.Briefcase.text = lumo.Utils.ConvertNumberCommon(cases);
    this.progress.offer(Math.min(1, most), most, most);
    this.progress.touchChildren = most > 0;
    // Gray but not disabled: a tap still reaches `open`, which tells whether briefcases or keys
    // are lacking.
    this.open_btn.gray = most === 0;
  }

  private showRecord(): void {
    BagModule.loadBriefcaseRecord().for(this, ({ list }) => notify(lumo.BagCommand.OpenBriefcaseRecordPanel, list));
  }

  private open(): void {
    if (!lumo.BagData.GetNum(ItemId.Briefcase)) return lumo.MessageTip.AddMessageInfo2Tag(NO_BRIEFCASE);
    if (!lumo.BagData.GetNum(ItemId.Key)) return lumo.MessageTip.AddMessageInfo2Tag(NO_KEY);
    // An opening that an earlier window asked for is still on its way, and this one would never hear the end of it.
    if (BagModule.isOpening) return;
    this.open_btn.enabled = false;
    // The value is cut to a whole number of at least 1, so 2.7 asks for 2. Only a failure frees
    // the button here.
    BagModule.openBriefcases(Math.max(1, Math.floor(this.progress.getValue()))).for(this, {
      answered: ({ list }) => this.reveal(list),
      failed: () => (this.open_btn.enabled = true),
    });
  }

  private reveal(awards: readonly Award[]): void {
    // Locked once more, so that the lock holds even if the button was freed while the answer was
    // on its way.
    this.open_btn.enabled = false;
    this.img_Briefcase.visible = false;
    // It would vanish at its end, and leave the stand empty.
    ImageEffect.runAction(this.opening, () => (this.opening.visible = true));
    this.progress.isSet = false;
    this.onrefresh();
    // Closing the window in the middle lets the items go as well.
    const releaseItems = this.atEnd(() => letGo('items'));
    this.after(AT.lockGives, this.burst);
    this.after(AT.restFliesIn, releaseItems);
    // Counts entries, not pieces. Three entries bring the panel after 500 + 3 * 400 = 1700 ms,
    // just after the items are let go at 1500; a single one brings it at 900, before them.
    this.after(AT.lockGives + AT.eachAward * awards.length, () => notify(lumo.BagCommand.BriefcaseAwardPanel, awards));
  }

  private burst(): void {
    lumo.Sound.loadSound('openBriefcase', true);
    lumo.PushNotify.playOneItem();
    ImageEffect.runAction(this.halo);
    ImageEffect.runAction(this.fireworks);
  }

  /**
   * Undoes what `reveal` did to the stand. `opening` is kept visible at its end, so it has to be
   * hidden here before the picture returns.
   */
  private reset(): void {
    for (const sprite of [this.opening, this.halo, this.fireworks]) {
      ImageEffect.stopAction(sprite);
      sprite.visible = false;
    }
    this.img_Briefcase.visible = true;
    this.open_btn.enabled = true;
  }
}
