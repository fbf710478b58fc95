import { skin } from '../../engine/skin/skin.ts';
import type { UIOrganizeHelper } from './UIOrganizeHelper.ts';
import { colours, fill } from '../skins/look.ts';

/** Code puts the parts below each other. Those that an owner may widen stand in the middle. */
export const UIOrganizeSkin = skin<UIOrganizeHelper>(({ Group, Image, Label, ComButton }, { text }) => (
  <Group width={570}>
    <Image source="FCommon_Organizer_png" {...fill} touchEnabled />
    <Group part="grpSortText" width={570} height={46} horizontalCenter={0} touchThrough>
      <Label text={text('sortBy')} size={27} bold textColor={colours.text} horizontalCenter={0} verticalCenter={0} />
    </Group>
    <Group part="grpSearchText" width={570} height={46} horizontalCenter={0} touchThrough>
      <Label text={text('filterBy')} size={27} bold textColor={colours.text} horizontalCenter={0} verticalCenter={0} />
    </Group>
    <Group part="imgSplit" width={526} height={14} horizontalCenter={0} touchThrough>
      <Image source="FCommon_Split1_png" left={0} right={0} height={2} alpha={0.4} verticalCenter={0} />
    </Group>
    <Group part="grpButtons" width={525} height={82} horizontalCenter={0} touchThrough>
      <ComButton part="btnReset" currentState="SBlue" horizontalCenter={-100} bottom={6} />
      <ComButton part="btnSearch" currentState="SYellow" horizontalCenter={100} bottom={6} />
    </Group>
    <Group part="grpSearchList" width={525} horizontalCenter={0} touchThrough />
    <Group part="grpSortList" width={525} horizontalCenter={0} touchThrough />
  </Group>
));
