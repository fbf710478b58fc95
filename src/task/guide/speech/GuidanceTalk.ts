import { heightBelowNotch } from '../../../core/platform/stageRoom.ts';
import { notify, text } from '../../../core/words.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import { fetchStaffing } from '../behindTasks.ts';
import { GuidePerson } from '../table/rows.ts';
import { nameOf, portraitOf } from './people.ts';
import { SpeechPanel } from './SpeechPanel.ts';

/** It begins with a word on the new shop, for the kinds that open during the tutorial. */
const NEEDS_STAFF = 599849;

/** The secretary's remark on a shop that has just been built. It leads on to the staffing of that shop. */
export class GuidanceTalk extends SpeechPanel {
  declare BodyGroup: Group;
  declare ImageLeft: Image;
  declare WordLabel: Label;

  protected readonly typingTime = 30;
  /** The new shop is to be seen, at first alone and then behind her. */
  override readonly leavesDaylight = true;

  constructor(viewData?: unknown) {
    super(viewData);
    this.initApp('MainTask/GuidanceTalkSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.ImageLeft.source = portraitOf(GuidePerson.Secretary);
    this.NameLabelLeft.text = nameOf(GuidePerson.Secretary);
    this.later(() => lumo.UpManager.hiddenMapObject(false));
    fetchStaffing();
    this.isSpeaking = false;
    this.onceQuiet(() => this.speak());
  }

  /** It opens as a window, and those begin below a notch. */
  override resize(): void {
    this.height = heightBelowNotch();
  }

  private set isSpeaking(speaks: boolean) {
    this.takesTaps = this.BodyGroup.visible = this.TalkGroup.visible = speaks;
  }

  private speak(): void {
    this.isSpeaking = true;
    lumo.UpManager.playMaskAlpha(true, lumo.TaskGuide.DialogFadeTime);
    this.fadeIn();
    this.type(text(NEEDS_STAFF, text(`guide.opened.${lumo.TaskData.CreateShopType}`)).trimStart());
  }

  protected goOn(): void {
    lumo.TaskGuide.stopGuide(true);
    lumo.UpManager.playMaskAlpha(false, lumo.TaskGuide.DialogFadeTime);
    this.fadeOut(() => {
      lumo.UpManager.close(false);
      this.leaveLayer();
      const shop = lumo.ShopData.getNoStaffShopWithType(lumo.TaskData.CreateShopType);
      const wish = shop && { building_id: shop.building_id, building_type: shop.building_type, from: 'guide' };
      notify(lumo.StaffCommand.STAFF_ADJUST_IN, wish);
    });
  }
}
