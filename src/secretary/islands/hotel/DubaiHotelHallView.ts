/*
 * Shows one tall picture that scrolls, and turns a tap on one of its entrances into a command, a
 * step back in the panel history or a message. onCreate wires the six entrances that the skin
 * supplies as parts; resize fits the panel to the stage and scrolls to the foot of the picture.
 * HALL is shared with the skin, which lays the picture out at that size, so the scroll sum and the
 * layout must keep using the same constant.
 */
import { heightBelowNotch } from '../../../core/platform/stageRoom.ts';
import { notify, text } from '../../../core/words.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Scroller } from '../../../engine/kit/Scroller.ts';
import { lumo } from '../../../lumo.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';

export const HALL = { width: 1081, height: 1760 };
const MUSEUM_CLOSED = 726820;

/** The hotel's hall: one large picture, with a door to everything that the hotel has. */
export class DubaiHotelHallView extends BasePanel {
  declare scroller: Scroller;
  declare managerDesk: Group;
  declare plazaGate: Group;
  declare roomDoor: Group;
  declare buildingMuseumDoor: Group;
  declare carMuseumDoor: Group;
  declare exitDoor: Group;

  constructor() {
    super();
    this.initApp('sceneOper/island/DubaiHotelHallView');
  }

  override onCreate(): void {
    super.onCreate();
    const { IslandsCommand, MessageTip, UpManager } = lumo;
    const leads = (entrance: Group, enter: () => void) => this.tap(entrance, enter, { spring: true });
    leads(this.managerDesk, () => notify(IslandsCommand.MyIslandManagerView));
    leads(this.plazaGate, () => notify(IslandsCommand.MyIslandPlazaView));
    leads(this.roomDoor, () => notify(IslandsCommand.MyIslandRoomView));
    leads(this.exitDoor, () => UpManager.history());
    // Both museum doors give the same message and open no panel.
    for (const door of [this.buildingMuseumDoor, this.carMuseumDoor]) {
      leads(door, () => MessageTip.AddMessageInfo(text(MUSEUM_CLOSED)));
    }
  }

  /** The visitor stands at the foot of the picture, in its middle. */
  override resize(): void {
    this.width = lumo.ApplicationMediator.app().stageWidth;
    this.height = heightBelowNotch();
    // The scroller gets its height from the panel through the skin, so the layout has to run
    // before that height is read; otherwise the offset would follow the old size.
    this.validateNow();
    // A scroller 1334 high gives 1760 - 1334 = 426; one higher than the picture gives 0 instead of
    // a negative offset.
    this.scroller.scrollY = Math.max(0, HALL.height - this.scroller.height);
  }
}
