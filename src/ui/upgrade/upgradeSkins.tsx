/*
 * Lays out a titled list and its rows. The list has a plate, a title bar and a scroller whose
 * column takes the rows; a row has a bullet, a verdict image, a line and a status. `UpgradeCom`
 * and `UpgradeItem` reach these parts by name and move or hide some of them.
 */
import { skin } from '../../engine/skin/skin.ts';
import type { UpgradeCom } from './UpgradeCom.ts';
import type { UpgradeItem } from './UpgradeItem.ts';
import { colours, fill } from '../skins/look.ts';

/**
 * The plate begins at 20, behind the title bar of 52, and the scroller at 62, which leaves 10
 * below the bar. Sideways scrolling is off, so rows must fit into 640 - 2 * 20 = 600.
 */
export const UpgradeComSkin = skin<UpgradeCom>(({ Group, Image, FrameImage, Label, Scroller }) => (
  <Group width={640} height={260}>
    <FrameImage part="plate" source="FCommon_ListItemBg_png" {...fill} top={20} />
    <FrameImage part="m_pTitleBg" source="FCommon_TitleBar_png" left={0} right={0} top={0} height={52} />
    <Label
      part="m_pTitleLbl"
      size={26}
      bold
      textColor={colours.title}
      left={20}
      right={20}
      top={0}
      height={52}
      textAlign="center"
      verticalAlign="middle"
      fit="shrink"
    />
    <Scroller part="m_pScrollView" left={20} right={20} top={62} bottom={10} horizontalPolicy="off">
      <Group part="m_pGroup" layout="column" gap={4} horizontalAlign="center" />
    </Scroller>
  </Group>
));

/** The status takes the row's whole height, so that a finger finds it. */
export const UpgradeItemSkin = skin<UpgradeItem>(({ Group, Image, Label }) => (
  <Group minHeight={48}>
    <Image part="m_pIcon" source="FCommon_PointSC_png" x={3} verticalCenter={0} />
    <Image part="imgVerdict" width={30} height={30} verticalCenter={0} visible={false} />
    <Label part="m_pInfoLbl" size={24} left={40} right={162} verticalCenter={0} />
    <Label
      part="m_pReachLbl"
      size={25}
      bold
      right={0}
      width={152}
      top={0}
      bottom={0}
      textAlign="right"
      verticalAlign="middle"
      fit="shrink"
    />
  </Group>
));
