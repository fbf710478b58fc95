import { skin } from '../../engine/skin/skin.ts';
import { colours, fill } from '../../ui/skins/look.ts';
import type { RoleCardCarItem } from './RoleCardCarItem.ts';

export const RoleCardCarItemSkin = skin<RoleCardCarItem>(({ Group, Image, Label }) => (
  <Group width={200} height={150}>
    <Image part="parkBg" source="FMainRole_Park_png" {...fill} />
    <Image part="carBg" source="FCommon_ListItemBg_png" {...fill} />
    <Image part="carImg" width={176} height={102} horizontalCenter={0} y={6} />
    <Image part="labelBg" source="FCommon_TagBlue_png" left={10} right={10} bottom={8} height={34} />
    <Label
      part="label"
      size={20}
      bold
      textColor={colours.white}
      left={18}
      right={18}
      bottom={13}
      textAlign="center"
      fit="shrink"
    />
  </Group>
));
