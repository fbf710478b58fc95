import { skin } from '../../engine/skin/skin.ts';
import { colours, fill } from '../../ui/skins/look.ts';
import type { BusinessItemGroupView } from './BusinessItemGroupView.ts';
import type { BusinessItemIcon } from './BusinessItemIcon.ts';
import type { BusinessView } from './BusinessView.ts';

export const DepartmentBusinessSkin = skin<BusinessView>(({ Popup, Scroller, List }) => (
  <Popup width={670} room="FRoom_OfficeWalls_png">
    <Scroller part="m_pScrollView" grow horizontalPolicy="off">
      <List part="InfoList" virtual={false} gap={6} />
    </Scroller>
  </Popup>
));

export const DepartmentBusinessGroupSkin = skin<BusinessItemGroupView>(({ Group, Section, Tiles }) => (
  <Group>
    <Section parts={{ title: 'GroupTitle' }} {...fill} paddingBottom={4}>
      <Tiles part="IconGroup" columns={4} gap={10} horizontalAlign="left" />
    </Section>
  </Group>
));

export const DepartmentInfoIconSkin = skin<BusinessItemIcon>(({ Group, Image, Icon, Label }) => (
  <Group width={142} height={142}>
    <Group part="IconGroup" {...fill}>
      <Image source="FCommon_ListItemBg_png" {...fill} />
      <Icon part="Icon" size={92} horizontalCenter={0} top={8} />
      <Label
        part="Label"
        size={21}
        bold
        textColor={colours.text}
        textAlign="center"
        fit="shrink"
        left={6}
        right={6}
        bottom={13}
      />
      <Image part="Notice" source="FCommon_RedDot_png" width={28} height={28} right={14} top={6} />
    </Group>
  </Group>
));
