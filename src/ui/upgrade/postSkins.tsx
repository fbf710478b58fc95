/*
 * Lays out the card of a post, from back to front: background, job name, head with halo and lock,
 * level, stars, and the name or price at the bottom. Parts of different states share places, and
 * `UpgradeLeftPosition` decides which of them are seen. The shaking lock and the price start
 * hidden.
 */
import { skin } from '../../engine/skin/skin.ts';
import type { UpgradeLeftPosition } from './UpgradeLeftPosition.ts';
import { colours, fill, outlined } from '../skins/look.ts';

/**
 * The lock turns about its anchor, which lies at x = 95, half of the card's 190. Name and price
 * both sit 12 above the lower edge, so showing one calls for hiding the other.
 */
export const UpgradeLeftPositionSkin = skin<UpgradeLeftPosition>(({ Group, Image, Label, StaffHeadIcon, Star }) => (
  <Group width={190} height={262}>
    <Image source="FCommon_Card_png" {...fill} />
    <Label
      part="m_pJobName"
      size={22}
      bold
      textColor={colours.heading}
      left={8}
      right={8}
      top={10}
      textAlign="center"
      fit="shrink"
    />
    <Image part="m_pHeadBg" source="FStaff_SavvyBg0_png" x={30} y={44} width={130} height={130} />
    <Group part="EffGroup" {...fill} touchThrough />
    <StaffHeadIcon part="m_pIcon" x={37} y={51} />
    <Image part="m_pIcon1" source="FOtherView_LockIcon_png" anchorX={55} anchorY={55} x={95} y={107} visible={false} />
    <Label part="m_pStaffLevel" size={20} {...outlined} x={40} y={146} width={110} textAlign="center" fit="shrink" />
    <Star part="m_pStar" scaleX={0.7} scaleY={0.7} horizontalCenter={0} top={178} />
    <Label part="m_pStaffName" size={21} left={8} right={8} bottom={12} textAlign="center" fit="shrink" />
    <Group layout="row" gap={6} verticalAlign="middle" horizontalCenter={0} bottom={12}>
      <Image part="m_pUnLockSilverIcon" source="FCommon_Silver_png" width={30} height={30} visible={false} />
      <Label part="m_pUnLockSilver" size={22} bold maxWidth={140} fit="shrink" visible={false} />
    </Group>
  </Group>
));
