import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Image } from '../../engine/kit/Image.ts';
import { piece, skin } from '../../engine/skin/skin.ts';
import type { ItemIcon } from './ItemIcon.ts';
import { fill, outlined } from '../skins/look.ts';

const FRAME = 162.5;
/** A piece is a small part of its building's picture, and fills the frame only when it is so much larger. */
const CLOSER = 1.15;
const WINDOW = 105 / CLOSER;

/** The window in which a piece of a building shows. */
export const PieceWindow = piece<object, { m_pChipIcon: Image; m_pChipMask: DisplayObject }>(
  (_, { Group, Box, CCImage }) => (
    <Group width={FRAME / CLOSER} height={FRAME / CLOSER} scaleX={CLOSER} scaleY={CLOSER}>
      <CCImage part="m_pChipIcon" width={161} height={184} />
      <Box part="m_pChipMask" width={WINDOW} height={WINDOW} radius={8} horizontalCenter={0} verticalCenter={0} />
    </Group>
  ),
);

/**
 * A framed picture with its number. Inside, everything is drawn in a frame of 162 units, in which the pictures' own sizes
 * leave a margin; what is wider still stands out on both sides.
 */
export const ItemIconSkin = skin<ItemIcon>(({ Group, Box, Label, CCImage }) => (
  <Group width={130} height={130}>
    <Group width={FRAME} height={FRAME} scaleX={0.8} scaleY={0.8}>
      <CCImage part="m_pItemBg" source="FCommon_IconBg168_png" {...fill} />
      <CCImage part="m_pItemIcon" horizontalCenter={0} verticalCenter={0} />
      <Group part="m_pDrawingGroup" {...fill} visible={false}>
        <CCImage source="FCommonEffect_Drawing_png" left={9} right={9} top={9} bottom={12} />
        <CCImage part="m_pDrawingImg" width={112} height={128} horizontalCenter={0} verticalCenter={-2} />
      </Group>
      <Group part="m_pChipGroup" {...fill} visible={false}>
        <CCImage part="m_pChipBg" source="FCommonEffect_PartBack_png" {...fill} />
        <PieceWindow />
      </Group>
      <CCImage
        part="img_bag"
        source="FCommonEffect_MapBag_png"
        width={136}
        height={136}
        horizontalCenter={0}
        verticalCenter={0}
        visible={false}
      />
      <CCImage
        part="img_icon"
        width={134}
        height={134}
        horizontalCenter={0}
        verticalCenter={0}
        states={{ gift: { width: 96, height: 96, verticalCenter: -18 } }}
      />
      <Box
        part="Icon_mask"
        width={96}
        height={78}
        radius={10}
        horizontalCenter={0}
        verticalCenter={-26}
        visible={false}
      />
      <CCImage
        part="m_pQuestion_Img"
        source="FCommonEffect_Question_png"
        width={130}
        height={130}
        horizontalCenter={0}
        verticalCenter={0}
        visible={false}
      />
      <Label
        part="label_time"
        size={23}
        {...outlined}
        stroke={4}
        top={10}
        left={10}
        right={10}
        textAlign="center"
        fit="shrink"
        visible={false}
      />
      <Label
        part="lbl_num"
        size={32}
        {...outlined}
        stroke={5}
        bottom={14}
        left={14}
        right={18}
        textAlign="right"
        fit="shrink"
      />
    </Group>
  </Group>
));
