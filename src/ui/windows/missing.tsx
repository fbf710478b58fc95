import { pageOf } from '../../core/pageOf.ts';
import { TouchEvent } from '../../engine/events.ts';
import { Component } from '../../engine/kit/Component.ts';
import { type AnySkin, skin } from '../../engine/skin/skin.ts';
import { windowQuestions } from '../../net/windowQuestions.ts';
import { colours } from '../skins/look.ts';
import { UIDialog } from './UIDialog.ts';
import { windows } from './windows.ts';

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
  <Group height={60}>
    <Image source="FCommon_Toast_png" left={0} right={0} top={6} bottom={6} />
    <Body text={text('listFailed')} textColor={colours.white} left={24} right={24} verticalCenter={0} />
  </Group>
));

let notice: MissingNotice | undefined;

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
  notice.verticalCenter = 0;
  notice.on(TouchEvent.TAP, () => windowQuestions.retry(pageOf(window)));
}
