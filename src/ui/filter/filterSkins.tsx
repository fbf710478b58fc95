/*
 * Lays out the parts that `UIOrganizeHelper` fills and stacks. The parts get no `y` here, and the
 * two lists and the panel itself no height, because the panel works these out from its rows of
 * tags. The lists come last, the sort list on top, so that an open list covers what stands below
 * it; `onChange` keeps that same order.
 */
import { skin } from '../../engine/skin/skin.ts';
import type { UIOrganizeHelper } from './UIOrganizeHelper.ts';
import { cast, fill } from '../skins/look.ts';

/** Code puts the parts below each other. Those that an owner may widen stand in the middle. */
export const UIOrganizeSkin = skin<UIOrganizeHelper>(({ Group, FrameImage, Wallpaper, Label, ComButton }, { text }) => {
  // The height counts in the stacking: a sort heading placed at 11 puts its list at 11 + 62 = 73.
  const heading = { width: 570, height: 62, horizontalCenter: 0, touchThrough: true } as const;
  const words = { size: 28, horizontalCenter: 0 } as const;
  return (
    <Group width={570}>
      <FrameImage source="FCommon_Drawer_png" {...fill} touchEnabled />
      <Wallpaper left={15} right={15} top={68} bottom={29} />
      <Group part="grpSortText" {...heading}>
        <Label text={text('sortBy')} {...words} {...cast()} verticalCenter={-12} />
      </Group>
      <Group part="grpSearchText" {...heading}>
        <FrameImage source="FCommon_TitleBar_png" horizontalCenter={0} y={4} width={300} height={50} />
        <Label text={text('filterBy')} {...words} {...cast()} verticalCenter={-3} />
      </Group>
      <Group part="imgSplit" width={526} height={14} horizontalCenter={0} touchThrough />
      <Group part="grpButtons" width={525} height={98} horizontalCenter={0} touchThrough>
        <ComButton part="btnReset" currentState="SBlue" horizontalCenter={-100} bottom={22} />
        <ComButton part="btnSearch" currentState="SYellow" horizontalCenter={100} bottom={22} />
      </Group>
      <Group part="grpSearchList" width={525} horizontalCenter={0} touchThrough />
      <Group part="grpSortList" width={525} horizontalCenter={0} touchThrough />
    </Group>
  );
});
