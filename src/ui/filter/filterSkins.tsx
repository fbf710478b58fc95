import { skin } from '../../engine/skin/skin.ts';
import type { UIOrganizeHelper } from './UIOrganizeHelper.ts';
import { cast, fill, onPlate } from '../skins/look.ts';

/** Code puts the parts below each other. Those that an owner may widen stand in the middle. */
export const UIOrganizeSkin = skin<UIOrganizeHelper>(({ Group, FrameImage, Label, ComButton }, { text }) => {
  // The first of them is the title of the window.
  const heading = (part: 'grpSortText' | 'grpSearchText', key: 'sortBy' | 'filterBy') => (
    <Group part={part} width={570} height={62} horizontalCenter={0} touchThrough>
      <FrameImage source="FCommon_TitleBar_png" horizontalCenter={0} width={300} y={-6} height={52} />
      <Label text={text(key)} size={28} {...cast()} {...onPlate(150)} verticalCenter={-12} />
    </Group>
  );
  return (
    <Group width={570}>
      <FrameImage source="FCommon_Drawer_png" {...fill} touchEnabled />
      {heading('grpSortText', 'sortBy')}
      {heading('grpSearchText', 'filterBy')}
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
