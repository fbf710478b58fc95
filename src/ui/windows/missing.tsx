import { pageOf } from '../../core/pageOf.ts';
import { TouchEvent } from '../../engine/events.ts';
import { Component } from '../../engine/kit/Component.ts';
import { type AnySkin, skin } from '../../engine/skin/skin.ts';
import { Group } from '../../engine/display/Group.ts';
import { clock } from '../../engine/time/Clock.ts';
import { windowQuestions } from '../../net/windowQuestions.ts';
import type { GPanel } from '../panel/GPanel.ts';
import { ListBox } from '../pieces/ListBox.tsx';
import { colours } from '../skins/look.ts';
import { UIDialog } from './UIDialog.ts';
import { windows } from './windows.ts';

const HEIGHT = 60;

class MissingNotice extends Component {
  constructor() {
    super();
    this.takeUsualSkin();
  }

  protected override usualSkin(): AnySkin {
    return look;
  }
}

const look = skin<MissingNotice>(({ Group, Image, Body }, { text }) => (
  <Group height={HEIGHT}>
    <Image source="FCommon_ButtonSYellow_png" left={0} right={0} top={1} bottom={1} />
    <Body text={text('listFailed')} textColor={colours.onYellow} bold left={28} right={28} verticalCenter={-3} />
  </Group>
));

let notice: MissingNotice | undefined;
/** Says it in place of the notice. */
let list: ListBox | undefined;
let stopLooking: (() => void) | undefined;
/** Milliseconds after which it is looked whether that list can still be seen, and is still empty. */
const LOOK_AGAIN = 100;

/** A list without rows that is high enough for the cat. */
function emptyListIn(part: Group | null): ListBox | undefined {
  for (let n = 0; n < (part?.numChildren ?? 0); n++) {
    const child = part!.getChildAt(n);
    if (!(child instanceof Group) || !child.visible) continue;
    if (child instanceof ListBox) {
      if (!child.items.length && child.width >= 420 && child.height >= 240) return child;
      continue;
    }
    const found = emptyListIn(child);
    if (found) return found;
  }
  return undefined;
}

/** Beneath the window it covers nothing; one that fills the screen has it at its lower edge. */
function hasRoomBelow(window: GPanel): boolean {
  return window.localToGlobal(0, window.height + HEIGHT).y <= window.stage!.height;
}

/** Says on the window on view that something of it has not come, and asks for it again at a tap; or takes the word back. */
export function tellWhatIsMissing(): void {
  const window = windows.CurrentPanel;
  const page = pageOf(window);
  const isDue = !!window?.stage && !(window instanceof UIDialog) && windowQuestions.isMissingOn(page);
  const told = isDue ? emptyListIn(page) : undefined;
  if (told !== list) {
    if (list) list.askAgain = null;
    list = told;
    if (list) list.askAgain = () => windowQuestions.retry(page);
  }
  stopLooking?.();
  stopLooking = list && clock.after(LOOK_AGAIN, tellWhatIsMissing);
  if (isDue && !list && notice?.parent === window) return;
  notice?.removeFromParent();
  notice = undefined;
  if (!isDue || list) return;
  notice = window.addChild(new MissingNotice());
  notice.horizontalCenter = 0;
  notice.bottom = hasRoomBelow(window) ? -HEIGHT : 0;
  notice.on(TouchEvent.TAP, () => windowQuestions.retry(pageOf(window)));
}
