/*
 * Lays out the constellation window and one tile of its list. The window names
 * ConstellationRoleTitleItem as its row class, and that class asks for the second skin by path.
 */
import { skin } from '../../../engine/skin/skin.ts';
import { colours, fill } from '../../../ui/skins/look.ts';
import { ConstellationRoleTitleItem } from './ConstellationRoleTitleItem.ts';
import type { ConstellationRoleTitleView } from './ConstellationRoleTitleView.ts';

/**
 * The list is high enough for three rows of tiles: 3 times 204 plus two gaps of 8 makes 628. A new
 * tile height needs a new height here.
 */
export const RoleConstellationUISkin = skin<ConstellationRoleTitleView>(
  ({ Popup, Group, Image, Title, Body, ListBox, Actions, ComButton }, { text }) => (
    <Popup>
      <Group height={150}>
        <Image source="FStars_Night_png" {...fill} />
        <Title part="lblTitle" textColor={colours.white} left={28} right={116} top={34} />
        <Body text={text('stars.rule')} textColor={colours.white} left={28} right={28} bottom={22} fit="shrink" />
      </Group>
      <ListBox part="list_item" rowClass={ConstellationRoleTitleItem} tiles={4} rowSpacing={8} height={628} />
      <Actions>
        <ComButton part="btn_activate" currentState="Yellow" text={text(720251)} />
      </Actions>
    </Popup>
  ),
);

/**
 * The veil and lock form one group, so the item hides both with img_mask. The veil reaches from 5
 * to 151 and so covers the whole picture, which ends at 149.
 */
export const RoleConstellationItem = skin<ConstellationRoleTitleItem>(({ Group, Image, FrameImage, Label, Icon }) => (
  <Group width={136} height={204}>
    <Image source="FStars_Plate_png" {...fill} />
    <Image part="imgIcon" width={122} height={139} horizontalCenter={0} top={10} />
    <Group part="img_mask" left={5} right={5} top={5} height={146}>
      <Image source="FStars_Veil_png" {...fill} />
      <Icon source="FStars_Lock_png" size={58} horizontalCenter={0} verticalCenter={0} />
    </Group>
    <Label
      part="lblName"
      size={20}
      bold
      textColor={colours.white}
      lineSpacing={-2}
      left={6}
      right={6}
      top={148}
      height={50}
      textAlign="center"
      verticalAlign="middle"
      fit="auto"
      maxLines={2}
    />
  </Group>
));
