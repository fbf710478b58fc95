/*
 * Builds the dance popup, the tile for each dance in its list and the popup with the result. Each
 * skin is typed by the class it dresses, and the `part` names are how that class reaches the
 * pieces it fills; what has no part is fixed here. The tile class is imported as a value because
 * the list needs it as `rowClass` at run time, while the two views serve as types alone. Gain is a
 * smaller piece that the tile uses twice, once for atmosphere and once for social points, with the
 * two part names handed in.
 */
import type { Label } from '../../engine/kit/Label.ts';
import { type Part, piece, skin } from '../../engine/skin/skin.ts';
import { colours, fill, onPlate, outlined } from '../../ui/skins/look.ts';
import type { FamousBanquetDanceResultView } from './FamousBanquetDanceResultView.ts';
import { FamousBanquetDanceTabItem } from './FamousBanquetDanceTabItem.ts';
import type { FamousBanquetDanceView } from './FamousBanquetDanceView.ts';
import { REST } from './steps.ts';

/** The marker's road is measured in pixels of the track. */
const TRACK = 640;
/**
 * Height of the dance floor picture. The track starts at 222 and is 96 high, so it ends at 318 and
 * leaves 42 pixels of floor below it.
 */
const FLOOR = 360;
/**
 * Lettering that stays readable on a picture. The shared outline is spread first so that the
 * colour and width given here win over it. It serves both the clock on the floor and the combo
 * line across the picture on a tile; each adds its own size after the spread.
 */
const onFloor = { ...outlined, strokeColor: 0x2a1450, stroke: 4 } as const;

/**
 * The tree is also the order of painting: the floor comes first, then hearts, clock and combo,
 * then the track with its light, and the marker last. Moving the marker's group before the light
 * would put the light over it.
 */
export const FamousBanquetDanceViewSkin = skin<FamousBanquetDanceView>((tags, { text }) => {
  const { Popup, Group, Image, Label, Row, Column, Icon, Body, Small, Heading, ListBox, CheckBox, ComButton } = tags;
  // The marker's group is placed by its anchor, so its x is directly the position that `markerAt`
  // works out. At REST, 320, it stands in the middle of the 640-pixel track and covers 284 to 356.
  // Its anchor is 82 down and lies at y 48, so it reaches from -34 to 96: it stands on the lower
  // edge of the track and rises 34 above it. The light starts out centred as well, 250 to 390.
  // Changing TRACK means changing the stops in `steps.ts` too.
  return (
    <Popup width={714} height={1096} parts={{ bar: 'bar' }}>
      <Group width={646} height={FLOOR}>
        <Image source="FB_DanceFloor_png" {...fill} />
        <Group part="grp_heart" layout="row" gap={4} x={16} y={14} height={44} touchThrough />
        <Label part="lbl_time" {...onFloor} size={23} right={18} y={20} />
        <Group part="grp_combo" height={70} horizontalCenter={0} y={96} touchThrough />
        <Group x={3} y={222} width={TRACK} height={96}>
          <Image part="img_step_area" source="FB_DanceTrack_png" width={TRACK} height={96} />
          <Image part="img_dance_area" source="FB_DanceLight_png" width={140} height={96} x={250} />
          <Group part="grp_dance_step" x={REST} y={48} width={72} height={130} anchorX={36} anchorY={82}>
            <Image
              part="img_step_left"
              source="FB_DanceFlash_png"
              width={60}
              height={60}
              anchorX={30}
              anchorY={30}
              x={16}
              y={82}
            />
            <Image
              part="img_step_right"
              source="FB_DanceFlash_png"
              width={60}
              height={60}
              anchorX={30}
              anchorY={30}
              x={56}
              y={82}
            />
            <Image source="FB_DanceMarker_png" {...fill} />
          </Group>
        </Group>
      </Group>
      <Small text={text('banquet.danceHint')} textAlign="center" />
      <Row gap={18}>
        <CheckBox part="check_teaching" />
        <Column grow gap={2}>
          <Body text={text('banquet.teacher')} bold fit="shrink" />
          <Row gap={6}>
            <Icon source="FCommon_Gold_png" size={28} />
            <Heading part="lbl_teaching" size={22} textColor={colours.gold} />
            <Small text={text('banquet.teacherHint')} fit="shrink" grow />
          </Row>
        </Column>
        <ComButton part="btn_dance" currentState="Yellow" width={260} />
      </Row>
      <ListBox part="list_dance" rowClass={FamousBanquetDanceTabItem} tiles={3} rowSpacing={8} />
    </Popup>
  );
});

/** What a dance brings, with its name above the figure. */
const Gain = piece<
  { icon: string; name: Part<FamousBanquetDanceTabItem, Label>; figure: Part<FamousBanquetDanceTabItem, Label> },
  FamousBanquetDanceTabItem
>(({ icon, name, figure }, { Row, Column, Icon, Small, Heading }) => (
  <Row gap={8}>
    <Icon source={icon} size={50} />
    <Column grow gap={0}>
      <Small part={name} size={20} fit="shrink" />
      <Heading part={figure} size={24} textColor={colours.gold} fit="shrink" />
    </Column>
  </Row>
));

/** The bill of a dance. */
export const FamousBanquetDanceTab = skin<FamousBanquetDanceTabItem>(
  ({ Group, Image, FrameImage, Icon, Column, Row, Heading, Small, Body }) => (
    <Group width={210} height={424}>
      <Group part="ContentGroup" {...fill}>
        <FrameImage source="FCommon_ListItemBg_png" {...fill} />
        <Image part="img_dance" x={10} y={10} width={190} height={170} />
        <Body part="lbl_combo" {...onFloor} size={22} left={14} right={14} y={150} textAlign="center" fit="shrink" />
        <Column left={12} right={10} top={188} bottom={16} gap={6}>
          <Heading part="lbl_title" size={32} textAlign="center" fit="shrink" />
          <Group height={36}>
            <Body part="lbl_free" size={21} bold textColor={colours.met} {...onPlate(0)} fit="shrink" />
            <Group part="grp_ticket" {...fill}>
              <Row horizontalCenter={0} gap={6} verticalCenter={0}>
                <Icon source="Item_9882_png" size={34} />
                <Heading part="lbl_ticket" size={22} />
              </Row>
            </Group>
          </Group>
          <Gain icon="FB_Atmosphere_png" name="lbl_atmosphere_title" figure="lbl_atmosphere" />
          <Gain icon="FB_SocialPoint_png" name="lbl_social_title" figure="lbl_social" />
        </Column>
        <Image source="FCommon_Chosen_png" {...fill} visible={false} states={{ selected: { visible: true } }} />
      </Group>
    </Group>
  ),
);

/** What was gained, line by line, under a picture of the dance. */
export const FamousBanquetDanceResultSkin = skin<FamousBanquetDanceResultView>(
  ({ Popup, Image, Stat, Actions, ComButton }, { text }) => (
    <Popup>
      <Image part="img_dance_type" width={572} height={316} />
      <Stat part="lbl_atmosphere" icon="FB_Atmosphere_png" caption={text(725303)} textColor={colours.met} />
      <Stat part="lbl_combo" icon="FCommon_ThumbIcon_png" caption={text('danceCombo')} textColor={colours.met} />
      <Stat part="lbl_social_point" icon="FB_SocialPoint_png" caption={text(725304)} textColor={colours.met} />
      <Actions>
        <ComButton part="m_pBtn" currentState="Yellow" />
      </Actions>
    </Popup>
  ),
);
