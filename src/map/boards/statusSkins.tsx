import { skin } from '../../engine/skin/skin.ts';
import { fill } from '../../ui/skins/look.ts';
import type { EventBoardItem } from './EventBoardItem.ts';
import type { ImageBoardItem } from './ImageBoardItem.ts';

/** The plate's tail points down at the building, and leaves the sign on its roof free. */
export const BuildingNBNormalImage = skin<ImageBoardItem>(({ Group, Image }) => (
  <Group width={70} height={102}>
    <Group part="groupMain" width={70} height={80}>
      <Group part="groupBg" {...fill}>
        <Image source="FMap_StatusBoard_png" {...fill} />
      </Group>
      <Image part="imgIcon" horizontalCenter={0} verticalCenter={-6} />
    </Group>
  </Group>
));

/** Blocks hang the bubble a little to the right of the building. */
export const EventBoardItemSkin = skin<EventBoardItem>(({ Group, Image, Label }) => (
  <Group width={290} height={126}>
    <Image source="FCommon_Bubble_png" left={0} right={0} top={0} bottom={16} />
    <Image source="FCommon_BubbleTail_png" horizontalCenter={-14} bottom={0} />
    <Label part="eventText" size={22} left={20} right={20} top={16} height={80} verticalAlign="middle" maxLines={3} />
  </Group>
));
