import { pageOf } from '../../core/pageOf.ts';
import { TouchEvent } from '../../engine/events.ts';
import { Component } from '../../engine/kit/Component.ts';
import { type AnySkin, skin } from '../../engine/skin/skin.ts';
import { windowQuestions } from '../../net/windowQuestions.ts';
import type { GPanel } from '../panel/GPanel.ts';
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

/** Beneath the window it covers nothing; one that fills the screen has it at its lower edge. */
function hasRoomBelow(window: GPanel): boolean {
  return window.localToGlobal(0, window.height + HEIGHT).y <= window.stage!.height;
}

/** Says on the window on view that something of it has not come, and asks for it again at a tap; or takes the word back. */
export function tellWhatIsMissing(): void {
  const window = windows.CurrentPanel;
  const page = pageOf(window);
  const isDue = !!window?.stage && !(window instanceof UIDialog) && windowQuestions.isMissingOn(page);
  if (isDue && notice?.parent === window) return;
  notice?.removeFromParent();
  notice = undefined;
  if (!isDue) return;
  notice = window.addChild(new MissingNotice());
  notice.horizontalCenter = 0;
  notice.bottom = hasRoomBelow(window) ? -HEIGHT : 0;
  notice.on(TouchEvent.TAP, () => windowQuestions.retry(pageOf(window)));
}
