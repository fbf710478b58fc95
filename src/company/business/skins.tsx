/*
 * Lays out the department business window as three nested skins: a popup with a scrolling list, a
 * group with a title above its tiles, and the single icon tile. Each skin is typed to the view
 * class whose parts it names, so the part names and that class must change together.
 */
import { skin } from '../../engine/skin/skin.ts';
import { cast, fill } from '../../ui/skins/look.ts';
import type { BusinessItemGroupView } from './BusinessItemGroupView.ts';
import { type BusinessItemIcon, ICON } from './BusinessItemIcon.ts';
import type { BusinessView } from './BusinessView.ts';

export const DepartmentBusinessSkin = skin<BusinessView>(({ Popup, Scroller, List }) => (
  <Popup width={670} room="FRoom_OfficeWalls_png">
    <Scroller part="m_pScrollView" grow horizontalPolicy="off">
      <List part="InfoList" virtual={false} gap={6} />
    </Scroller>
  </Popup>
));

export const DepartmentBusinessGroupSkin = skin<BusinessItemGroupView>(({ Group, Column, Image, Label, Tiles }) => (
  <Group>
    <Image part="Ground" {...fill} />
    <Column {...fill} gap={6} paddingLeft={12} paddingRight={12} paddingTop={8} paddingBottom={18}>
      <Label part="GroupTitle" size={27} {...cast()} textAlign="center" />
      <Tiles part="IconGroup" gap={ICON.gap} />
    </Column>
  </Group>
));

/**
 * The tile takes its size from ICON, as the gap between tiles does above. The red dot stands last,
 * so it is drawn over the picture.
 */
export const DepartmentInfoIconSkin = skin<BusinessItemIcon>(({ Group, Image, Icon, Label }) => (
  <Group width={ICON.width} height={ICON.height}>
    <Group part="IconGroup" {...fill}>
      <Image source="FLauncher_Tile_png" {...fill} />
      <Icon part="Icon" size={92} horizontalCenter={0} top={4} />
      <Label part="Label" size={21} {...cast()} textAlign="center" fit="shrink" left={4} right={4} bottom={7} />
      <Image part="Notice" source="FCommon_RedDot_png" width={28} height={28} right={14} top={6} />
    </Group>
  </Group>
));
