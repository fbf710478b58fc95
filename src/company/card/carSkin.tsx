/*
 * Draws one parking place, with the picture of the empty place and the parts of the car stacked in
 * the same room. RoleCardCarItem shows either parkBg or the other four, so the two sets are not
 * seen together.
 */
import { skin } from '../../engine/skin/skin.ts';
import { colours, fill } from '../../ui/skins/look.ts';
import type { RoleCardCarItem } from './RoleCardCarItem.ts';

export const RoleCardCarItemSkin = skin<RoleCardCarItem>(({ Group, Image, Label }) => (
  <Group width={156} height={132}>
    <Image part="parkBg" source="FMainRole_Park_png" {...fill} />
    <Image part="carBg" source="FCommon_ListItemBg_png" {...fill} />
    <Image part="carImg" width={148} height={86} horizontalCenter={0} y={6} />
    <Image part="labelBg" source="FCommon_TagBlue_png" left={5} right={5} bottom={7} height={32} />
    <Label
      part="label"
      size={21}
      bold
      textColor={colours.white}
      left={9}
      right={9}
      bottom={12}
      textAlign="center"
      fit="shrink"
    />
  </Group>
));
