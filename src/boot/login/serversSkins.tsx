import { BackBtnSkin, CloseBtnSkin } from '../../ui/panel/popSkins.tsx';
import { skin } from '../../engine/skin/skin.ts';
import { colours, fill } from '../../ui/skins/look.ts';
import type { ServerLeftItem } from './ServerLeftItem.ts';
import type { ServerListPanel } from './ServerListPanel.ts';
import type { ServerRightItem } from './ServerRightItem.ts';

export const ServerListSkin = skin<ServerListPanel>(
  ({ Group, Image, Label, List, Scroller, CCButton, ComButton, YTabBar }) => (
    <Group width={750} height={1334}>
      <Group part="m_pGroup" width={690} height={900} horizontalCenter={0} verticalCenter={0}>
        <Image source="FCommon_PopupTab_png" {...fill} touchEnabled />
        <Label part="m_pTitleLbl0" size={36} bold textColor={colours.title} horizontalCenter={0} y={20} />
        <CCButton part="m_pBackBtn" skin={BackBtnSkin} left={12} y={8} />
        <CCButton part="m_pCloseBtn0" skin={CloseBtnSkin} right={12} y={8} />
        <YTabBar part="tabBar" x={15} y={96} gap={0} />
        <Group left={30} top={180} bottom={136} width={190}>
          <Scroller {...fill} horizontalPolicy="off">
            <List part="m_pAreaList" gap={8} />
          </Scroller>
        </Group>
        <Group left={232} right={30} top={180} bottom={136}>
          <Image source="FCommon_Inset_png" {...fill} />
          <Scroller left={10} right={10} top={10} bottom={10} horizontalPolicy="off">
            <List part="m_pServerList" gap={8} />
          </Scroller>
          <Label part="m_pStateLbl" size={24} textAlign="center" left={30} right={30} verticalCenter={0} touchEnabled />
        </Group>
        <ComButton part="m_pSwitchBtn" horizontalCenter={0} bottom={46} />
      </Group>
    </Group>
  ),
);

export const ServerLeftItemSkin = skin<ServerLeftItem>(({ Group, Image, Label }) => (
  <Group height={68}>
    <Image part="m_pBgImg" source="FSetting_ListBtn_png" {...fill} />
    <Label part="m_pLabel" size={24} bold left={8} right={8} verticalCenter={0} textAlign="center" fit="shrink" />
  </Group>
));

export const ServerRightItemSkin = skin<ServerRightItem>(({ Group, Image, Label }) => (
  <Group height={92}>
    <Group part="ContentGroup" {...fill}>
      <Image source="FCommon_ListItemBg_png" {...fill} />
      <Group part="m_pServerGrp" left={16} verticalCenter={0} height={34} layout="row" gap={10} verticalAlign="middle">
        <Image part="m_pPointImg" source="FCommon_PointSC_png" width={24} height={24} />
        <Label part="m_pServerName" size={25} bold maxWidth={290} fit="shrink" />
      </Group>
      <Label part="m_pRoleName" size={21} left={44} verticalCenter={18} maxWidth={300} fit="shrink" />
      <Image part="m_pStateImg" right={14} verticalCenter={0} />
    </Group>
  </Group>
));
