/*
 * Lays out the activity hub on a 720 by 1180 group: a strip of tabs that scrolls sideways, with
 * the stack of pages below it.
 */
import { skin } from '../../engine/skin/skin.ts';
import { popupFrame, popupPaper } from '../../ui/skins/look.ts';
import type { ActivityCenter } from './ActivityCenter.ts';

/**
 * The strip ends here, at 102 + 154 = 256; moving or resizing it means changing this too.
 */
const PAGE_TOP = 256;
/**
 * Both arrows start hidden. The left one is the same picture mirrored about its anchor, and each
 * stands 30 from its edge.
 */
const arrow = {
  source: 'FActivityHub_Arrow_png',
  y: 160,
  anchorX: 30,
  anchorY: 45,
  visible: false,
} as const;

/** Its stack holds an ordinary `Page`. */
export const Activity_ActivityCenter = skin<ActivityCenter>(
  ({ Group, Image, FrameImage, PopupFrame, Wallpaper, PopUpComponent, Scroller, List, PageStack }) => (
    <Group width={720} height={1180}>
      <PopupFrame {...popupFrame} />
      <FrameImage part="strip" source="FCommon_Inset_png" left={26} right={26} top={102} height={154} />
      <Scroller part="m_pScroll" x={40} width={640} top={108} height={142} verticalPolicy="off">
        <List part="m_pListView" layout="row" gap={0} virtual={false} />
      </Scroller>
      <Image part="Img_Left" {...arrow} x={30} scaleX={-1} />
      <Image part="Img_Right" {...arrow} x={690} />
      <Wallpaper part="bg" {...popupPaper} top={PAGE_TOP + 8} />
      <PageStack part="m_pViewStack" x={15} y={PAGE_TOP} width={690} height={900} />
      <PopUpComponent left={0} right={0} top={0} />
    </Group>
  ),
);
