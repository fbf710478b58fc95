import { skin } from '../../engine/skin/skin.ts';
import type { CCButton } from '../controls/CCButton.ts';
import type { PopTabView } from './PopTabView.ts';
import type { PopUpComponent } from './PopUpComponent.ts';
import type { SelectedTab } from './SelectedTab.ts';
import type { YTabBarItem } from '../controls/YTabBar.ts';
import { cast, fill, onPlate, tabPaper } from '../skins/look.ts';
import { CROWN_RISE } from '../skins/tones.ts';

const round = (source: string) =>
  skin<CCButton>(({ Group, Image }) => (
    <Group width={66} height={66}>
      <Image source={source} horizontalCenter={0} verticalCenter={0} />
    </Group>
  ));

export const CloseBtnSkin = round('FCommon_Close_png');
export const BackBtnSkin = round('FCommon_Back_png');
export const HelpBtnSkin = round('FCommon_Help_png');

/**
 * The title bar: as wide as its popup, back on the left, close on the right. Its crown stands above the frame, where a full
 * screen has no room for it.
 */
export const PopUpComponentSkin = skin<PopUpComponent>(({ Group, FrameImage, Label, CCButton }) => (
  <Group height={78} touchThrough>
    <FrameImage source="FCommon_FullHead_png" {...fill} visible={false} states={{ FullScreen: { visible: true } }} />
    <FrameImage
      part="crown"
      source="FCommon_Crown_png"
      anchorY={CROWN_RISE}
      horizontalCenter={0}
      states={{ FullScreen: { visible: false } }}
    />
    <Group part="m_pTitleGroup" horizontalCenter={0} top={0} bottom={0} touchThrough>
      <Label
        part="m_pTitleLbl"
        {...cast()}
        stroke={5}
        horizontalCenter={0}
        maxWidth={400}
        fit="shrink"
        verticalCenter={0}
        states={{ FullScreen: { verticalCenter: 2 } }}
      />
    </Group>
    <CCButton part="m_pHelpBtn" skin={HelpBtnSkin} visible={false} left={84} verticalCenter={3} />
    <CCButton part="m_pBackBtn" skin={BackBtnSkin} left={12} verticalCenter={3} />
    <CCButton part="m_pCloseBtn" skin={CloseBtnSkin} right={12} verticalCenter={3} />
  </Group>
));

/** The chosen tab reaches so far into the field, and covers its round corner. */
const TAB_FOOT = 20;

/** Tabs above a light field that holds the page; its size follows the page. */
export const PopTabViewSkin = skin<PopTabView>(
  ({ Group, Image, FrameImage, Wallpaper, Scroller, YTabBar, PageStack, PopUpComponent }) => (
    <Group>
      <FrameImage source="FCommon_PopupTab_png" {...fill} touchEnabled />
      <Wallpaper {...tabPaper} />
      <Scroller part="y_Scroller" left={15} right={15} top={96} height={64 + TAB_FOOT} verticalPolicy="off">
        <YTabBar part="y_TabBar" gap={0} height={64} />
      </Scroller>
      <PageStack part="y_ViewStack" left={15} top={158} />
      <Group part="Group_Tips" left={0} top={90} touchThrough>
        {Array.from({ length: 8 }, () => (
          <Image source="FCommon_RedDot_png" visible={false} />
        ))}
      </Group>
      <PopUpComponent left={0} right={0} top={0} />
    </Group>
  ),
);

export const PopTabSkin = skin<YTabBarItem>(({ Group, FrameImage, Label }, { data }) => (
  <Group width={171} height={64}>
    <FrameImage
      part="Img_Bg"
      source="FCommon_TabNormal_png"
      left={3}
      right={3}
      top={4}
      bottom={2}
      states={{ selected: { left: 0, right: 0, top: 0, bottom: -TAB_FOOT } }}
    />
    <Label
      part="Lbl_Title"
      text={data((tab) => tab.title)}
      size={26}
      bold
      textColor={0x8ce0ff}
      {...onPlate(7)}
      fit="auto"
      maxLines={2}
      maxHeight={50}
      lineSpacing={-4}
    />
  </Group>
));

/** The marker has the tabs' form; its states tell it where in the row it stands. */
export const SelectedTabSkin = skin<SelectedTab>(({ Group, FrameImage }) => (
  <Group width={171} height={64}>
    <FrameImage source="FCommon_TabSelect_png" left={2} right={2} top={0} bottom={0} />
  </Group>
));
