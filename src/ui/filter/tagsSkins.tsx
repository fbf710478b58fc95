/*
 * Draws the drop-down tag, the entries of its list, and the box that holds two rows of such tags.
 * A tag's list opens downwards by default, and the states ending in `_Up` swap its anchors and
 * margins. The margin of 66 on the side of the 62 high head keeps the entries clear of it. An
 * entry's look follows its data, while its states tell a chosen entry from the one shown as
 * header.
 */
import type { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { skin } from '../../engine/skin/skin.ts';
import type { CCButton } from '../controls/CCButton.ts';
import type { FilterBox } from './FilterBox.ts';
import type { SelectTag, TagEntry } from './SelectTag.ts';
import { cast, colours, fill } from '../skins/look.ts';

/** What holds for lists that open upwards. */
const up = <T,>(values: T) => ({ Style1_Up: values, Style2_Up: values });
/**
 * Changes a value for the second style in both directions, whereas `up` does so for both styles in
 * one direction. States not named keep the value given on the element itself.
 */
const second = <T,>(values: T) => ({ Style2_Up: values, Style2_Down: values });

/** The list lies behind the chosen entry, and reaches out below or above it. */
export const SelectTagSkin = skin<SelectTag>(({ Group, Image, Scroller, List }) => (
  <Group width={163} height={62}>
    <Group part="group_Content" left={0} right={0} top={0} states={up({ top: null, bottom: 0 })}>
      <Image source="FCommon_DropBg_png" {...fill} />
      <Scroller left={6} right={6} top={66} bottom={9} horizontalPolicy="off" states={up({ top: 9, bottom: 66 })}>
        <List part="list_SelecTags" gap={0} virtual={false} />
      </Scroller>
    </Group>
    <Image source="FCommon_DropHead_png" {...fill} states={second({ source: 'FCommon_DropHead2_png' })} />
  </Group>
));

/**
 * As header, the row hides its dividing line, shows the arrow and ends its texts 26 earlier to
 * make room for it. Otherwise the title leaves 120 free on the right for a time, 38 for a picture,
 * or just 8. The 38 are the picture's width of 26, its margin of 8 and a gap of 4. `_isLine`
 * serves as the source of the line's picture, so it must hold a picture's name and not a yes or
 * no.
 */
export const SelectTagItemSkin = skin<ListItemRenderer<TagEntry>>(({ Group, Image, Label }, { data }) => (
  <Group height={52}>
    <Image
      source="FCommon_MenuRow_png"
      left={0}
      right={0}
      top={2}
      bottom={2}
      visible={false}
      states={{ selected: { visible: true } }}
    />
    <Image
      source={data((entry) => entry._isLine ?? null)}
      left={8}
      right={8}
      bottom={0}
      alpha={0.4}
      states={{ header: { visible: false } }}
    />
    <Group {...fill} touchThrough states={{ header: { right: 26 } }}>
      <Label
        text={data((entry) => entry.title)}
        size={23}
        textColor={data((entry) => entry._textColor ?? colours.white)}
        left={13}
        right={data((entry) => (entry.timeVisible ? 120 : entry._img ? 38 : 8))}
        verticalCenter={0}
        fit="shrink"
      />
      <Label
        text={data((entry) => (entry.timeVisible ? (entry.time ?? '') : ''))}
        size={21}
        textColor={0xffc53d}
        right={12}
        verticalCenter={0}
      />
      <Image source={data((entry) => entry._img ?? null)} width={26} height={26} right={8} verticalCenter={0} />
    </Group>
    <Image
      source="FCommon_DropArrow_png"
      right={10}
      verticalCenter={0}
      visible={false}
      states={{ header: { visible: true } }}
    />
  </Group>
));

/**
 * Handed to `Btn_Main` by name in the box below. In the `down` state picture and text colour
 * change together, so that the words stay readable on yellow.
 */
const FilterBtnSkin = skin<CCButton>(({ Group, Image, Label }, { text }) => (
  <Group width={140} height={62}>
    <Image source="FCommon_ButtonSBlue_png" {...fill} states={{ down: { source: 'FCommon_ButtonSYellow_png' } }} />
    <Label
      text={text('filter')}
      size={24}
      bold
      textColor={colours.white}
      horizontalCenter={0}
      verticalCenter={-3}
      states={{ down: { textColor: colours.onYellow } }}
    />
  </Group>
));

/** Groups further up lie over those below, so that their open lists do too. */
export const FilterBoxSkin = skin<FilterBox>(
  ({ Group, FrameImage, Label, CCButton, ComButton, SelectTag }, { text }) => {
    const heading = { size: 28, horizontalCenter: 0 } as const;
    // Tags stand 181 apart, their width of 163 plus a gap of 18. The last one ends at 362 + 163 =
    // 525, which with the group's `x` of 20 leaves 20 free on the right of the 565 as well. The
    // filter row is written before the order row, though it stands lower, because later children
    // lie on top.
    return (
      <Group width={565} touchThrough>
        <CCButton part="Btn_Main" skin={FilterBtnSkin} right={0} />
        <Group part="Group_Content" y={72} left={0} right={0} height={404}>
          <FrameImage source="FCommon_Drawer_png" {...fill} touchEnabled />
          <Label text={text('sortBy')} {...heading} {...cast()} y={13} />
          <Label text={text('filterBy')} {...heading} bold textColor={colours.text} y={170} />
          <ComButton part="Btn_Reset" currentState="SBlue" horizontalCenter={0} bottom={38} />
          <Group part="Group_Filter" x={20} y={222} height={62} touchThrough>
            <SelectTag />
            <SelectTag x={181} />
            <SelectTag x={362} />
          </Group>
          <Group part="Group_Order" x={20} y={78} height={62} touchThrough>
            <SelectTag />
            <SelectTag x={181} />
            <SelectTag x={362} />
          </Group>
        </Group>
      </Group>
    );
  },
);
