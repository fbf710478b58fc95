import { skin } from '../../engine/skin/skin.ts';
import type { MenuButton, UIMenu } from './UIMenu.ts';
import { colours, fill, onButton } from '../skins/look.ts';

/** As high as its buttons, with whom it is about looking over its edge. The tail points left, or in the state "top" down. */
export const UIMenuSkin = skin<UIMenu>(({ Group, FrameImage, RoleHead }) => (
  <Group width={322}>
    <RoleHead
      part="face"
      scaleX={0.72}
      scaleY={0.72}
      x={126}
      y={-82}
      touchEnabled={false}
      touchChildren={false}
      states={{ top: { x: 114 } }}
    />
    <FrameImage
      source="FCommon_Menu_png"
      left={17}
      right={0}
      top={0}
      bottom={0}
      touchEnabled
      states={{ top: { left: 0, bottom: 17 } }}
    />
    <FrameImage
      part="img_tail"
      source="FCommon_MenuTailLeft_png"
      left={0}
      verticalCenter={0}
      states={{
        top: {
          source: 'FCommon_MenuTailDown_png',
          left: null,
          verticalCenter: null,
          horizontalCenter: 0,
          bottom: 0,
        },
      }}
    />
    <Group
      part="m_pGroup"
      left={40}
      right={23}
      top={23}
      bottom={33}
      states={{ top: { left: 32, right: 31, bottom: 50 } }}
    />
  </Group>
));

export const UIMenuItemSkin = skin<MenuButton>(({ Group, Image, Icon, Label }) => (
  <Group width={259} height={64}>
    <Image part="btnBg" source="FCommon_ButtonSBlue_png" {...fill} />
    <Icon part="picture" size={46} x={12} y={6} />
    <Label
      part="label"
      size={26}
      {...onButton}
      textAlign="left"
      fit="auto"
      lineSpacing={-8}
      left={66}
      right={6}
      states={{ yellow: { textColor: colours.onYellow } }}
    />
  </Group>
));
