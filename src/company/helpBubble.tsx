import type { DisplayObject } from '../engine/display/DisplayObject.ts';
import type { Group } from '../engine/display/Group.ts';
import { TouchEvent } from '../engine/events.ts';
import { type Bound, piece } from '../engine/skin/skin.ts';
import type { BasePanel } from '../ui/panel/BasePanel.ts';
import { colours, fill } from '../ui/skins/look.ts';

interface HelpedPanel extends Pick<BasePanel, 'tap' | 'listen' | 'tween'> {
  btnTip: Group;
  grpTip: Group;
}

const WIDTH = 480;

export const HelpButton = piece<object, HelpedPanel>((_, { Group, Icon }) => (
  <Group part="btnTip" width={60} height={60}>
    <Icon source="FCommon_Help_png" size={44} x={8} y={8} />
  </Group>
));

/** It hangs from its upper right corner, which is where it grows from. */
export const HelpBubble = piece<{ x: number; y: number; text: Bound<string> }, HelpedPanel>(
  ({ x, y, text }, { Group, Image, Body }) => (
    <Group part="grpTip" width={WIDTH} anchorX={WIDTH} x={x} y={y} visible={false}>
      <Image source="FCommon_MenuBg_png" {...fill} />
      <Body text={text} textColor={colours.white} left={24} right={24} top={18} bottom={18} />
    </Group>
  ),
);

/** The button pops the bubble in and out; a tap anywhere else on the panel hides it. */
export function offerHelp(panel: HelpedPanel & DisplayObject): void {
  const { btnTip, grpTip } = panel;
  const scale = (factor: number) => ({ scaleX: factor, scaleY: factor });
  panel.tap(btnTip, () => {
    grpTip.visible = !grpTip.visible;
    if (!grpTip.visible) return;
    grpTip.alpha = 0;
    panel
      .tween(grpTip)
      .wait(50)
      .to({ alpha: 1, ...scale(1.1) }, 100)
      .to(scale(0.9), 100)
      .to(scale(1), 80);
  });
  panel.listen(panel as DisplayObject, TouchEvent.TAP, ({ target }) => {
    if (!btnTip.contains(target)) grpTip.visible = false;
  });
}
