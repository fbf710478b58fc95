import { skin } from '../../engine/skin/skin.ts';
import type { MenuButton, UIMenu } from './UIMenu.ts';
import { colours, fill, onButton } from '../skins/look.ts';

/** As high as its buttons. The tail points left, or in the state "top" down. */
export const UIMenuSkin = skin<UIMenu>(({ Group, Image }) => (
  <Group width={250}>
    <Image
      source="FCommon_MenuBg_png"
      left={17}
      right={0}
      top={0}
      bottom={0}
      touchEnabled
      states={{ top: { left: 0, bottom: 17 } }}
    />
    <Image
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
      left={29}
      right={12}
      top={12}
      bottom={12}
      states={{ top: { left: 21, right: 20, bottom: 29 } }}
    />
  </Group>
));

export const UIMenuItemSkin = skin<MenuButton>(({ Group, Image, Label }) => (
  <Group width={209} height={62}>
    <Image part="btnBg" source="FCommon_ButtonSBlue_png" {...fill} />
    <Label
      part="label"
      size={25}
      {...onButton}
      left={10}
      right={10}
      states={{ yellow: { textColor: colours.onYellow } }}
    />
  </Group>
));
