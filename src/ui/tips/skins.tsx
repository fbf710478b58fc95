/*
 * Lays out three message boxes: a toast, a low bar and a shop tip. In each, a background image
 * lies behind a text that is held by margins. The `part` names tie the texts to the fields of the
 * components that fill them, so both must change together.
 */
import { skin } from '../../engine/skin/skin.ts';
import { colours, fill } from '../skins/look.ts';
import type { ShopTip } from './ShopTip.ts';
import type { StandingMsg } from './StandingMsg.ts';
import type { UIMsg } from './UIMsg.ts';

export const MessageTipSkin = skin<UIMsg>(({ Group, Image, Rich }) => (
  <Group minWidth={260}>
    <Image source="FCommon_Toast_png" left={0} right={0} top={3} bottom={3} />
    <Rich
      part="lblMessage"
      size={26}
      bold
      left={36}
      right={36}
      top={14}
      bottom={15}
      maxWidth={620}
      maxLines={6}
      textAlign="center"
    />
  </Group>
));

export const StandingMsgSkin = skin<StandingMsg>(({ Group, Image, Label }) => (
  <Group height={38}>
    <Image source="FCommon_MenuBg_png" {...fill} />
    <Label
      part="lblMessage"
      size={21}
      bold
      textColor={colours.white}
      left={26}
      right={26}
      verticalCenter={0}
      textAlign="center"
    />
  </Group>
));

export const ShopTipSkin = skin<ShopTip>(({ Group, Image, Rich }) => (
  <Group width={440}>
    <Image source="FCommon_Tip_png" {...fill} />
    <Rich part="lblTip" size={22} textColor={colours.onTip} left={24} right={24} top={18} bottom={22} />
  </Group>
));
