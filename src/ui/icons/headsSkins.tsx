import { skin } from '../../engine/skin/skin.ts';
import type { LocationTip } from './LocationTip.ts';
import type { RoleHead } from './RoleHead.ts';
import type { StaffHeadIcon } from './StaffHeadIcon.ts';
import { colours, fill } from '../skins/look.ts';

export const RoleHeadSkin = skin<RoleHead>(({ Group, CCImage }) => (
  <Group width={130} height={130}>
    <CCImage part="RoleHeadBg" source="FCommon_HeadBg_png" {...fill} />
    <CCImage part="Icon" width={114} height={114} horizontalCenter={0} verticalCenter={-1} />
    <CCImage part="Window" {...fill} />
  </Group>
));

/** Without a frame: whoever shows it puts one behind. */
export const StaffHeadIconSkin = skin<StaffHeadIcon>(({ Group, Box, CCImage }) => (
  <Group width={116} height={112}>
    <CCImage part="img_head" />
    <Box part="img_mask" {...fill} radius={20} />
  </Group>
));

/** A pill with a pin; as wide as the place's name. */
export const LocationTipSkin = skin<LocationTip>(({ Group, Image, Label }) => (
  <Group height={60}>
    <Group part="m_pGroup" height={60}>
      <Image part="m_pBg" source="FCommon_TagBlue_png" height={40} verticalCenter={0} />
      <Image source="FCommon_LocationPin_png" x={12} width={26} height={26} verticalCenter={0} />
      <Label part="m_pLocationLbl" x={42} size={22} bold textColor={colours.white} verticalCenter={0} />
    </Group>
  </Group>
));
