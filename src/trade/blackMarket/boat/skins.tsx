/*
 * Lays out the dock, the part icon in two forms, and the popups that raise a part or the whole
 * boat. Each skin is typed by its panel class, and the part names tie the two together: the skin
 * creates the pieces, and the class fills, hides or listens to them under the same names. Text
 * that never changes is set here, while values and most pictures of boats and parts come from the
 * classes. Pieces that depend on state start hidden where the class has yet to decide.
 */
import { skin } from '../../../engine/skin/skin.ts';
import { colours, fill, outlined } from '../../../ui/skins/look.ts';
import { BOAT_ATTRIBUTES } from '../voyage.ts';
import { captionOf } from './attributes.ts';
import type { BmBoatEquip } from './BmBoatEquip.ts';
import type { BmBoatEquipUp } from './BmBoatEquipUp.ts';
import type { BmBoatUp } from './BmBoatUp.ts';
import type { BmEquipIcon } from './BmEquipIcon.ts';

/** Where each part hangs around the boat that it belongs to. */
const PART_PLACES = [
  { x: 46, y: 456 },
  { x: 266, y: 14 },
  { x: 486, y: 456 },
  { x: 46, y: 14 },
  { x: 486, y: 14 },
] as const;

/**
 * Order matters inside the dock, as later pieces are drawn over earlier ones. With bottom at 200
 * in a height of 634, the boat's foot stands at 434, while the water starts at 412 and so covers
 * its lowest 22 pixels. The level and the five parts come after the water and stay in front of it.
 * The index of a place picks its position in PART_PLACES and also its part names, so it must agree
 * with the order of boat.parts that the panel uses.
 */
export const BmBoatEquipSkin = skin<BmBoatEquip>(
  ({ Page, Group, Image, Label, Card, Row, Column, Stat, BmEquipIcon, Actions, ComButton, Space }, { text }) => {
    // Builds the row for one attribute. Its part name, such as label_Speed, is the one that the
    // panel's onrefresh puts together, so a renamed attribute has to change on both sides. The
    // picture number is the position in BOAT_ATTRIBUTES plus one.
    const Fact = (name: (typeof BOAT_ATTRIBUTES)[number]) => (
      <Stat
        bare
        part={`label_${name}`}
        icon={`FBlackMarket_equip${BOAT_ATTRIBUTES.indexOf(name) + 1}_png`}
        caption={text(captionOf(name))}
      />
    );
    // The first three attributes fill the left column and the rest go to the right one, which has
    // a fixed width of 276 while the left one grows. Reordering BOAT_ATTRIBUTES therefore moves
    // the rows and renumbers their pictures.
    return (
      <Page gap={8}>
        <Group height={634}>
          <Image source="FBlackMarket_Dock_png" {...fill} />
          <Image part="img_boat" horizontalCenter={0} bottom={200} />
          <Image source="FBlackMarket_DockWater_png" left={0} right={0} top={412} bottom={0} />
          <Label part="label_level" {...outlined} size={56} stroke={7} horizontalCenter={0} y={506} />
          {([0, 1, 2, 3, 4] as const).map((place) => (
            <Group part={`btn_equip${place}`} {...PART_PLACES[place]}>
              <BmEquipIcon part={`equip${place}`} />
            </Group>
          ))}
        </Group>
        <Card>
          <Column grow gap={6}>
            {BOAT_ATTRIBUTES.slice(0, 3).map(Fact)}
          </Column>
          <Column width={276} gap={6}>
            {BOAT_ATTRIBUTES.slice(3).map(Fact)}
          </Column>
        </Card>
        <Space />
        <Actions paddingTop={0}>
          <ComButton part="btn_up" currentState="Yellow" text={text(690351)} />
        </Actions>
      </Page>
    );
  },
);

/**
 * The label's box is 50 high because setDatas normally writes two lines of size 20, the name above
 * the level. The arrow starts hidden, and setDatas decides on each call whether it shows. It hangs
 * over the upper right corner by 2 and 6 pixels.
 */
export const BmEquipIconSkin = skin<BmEquipIcon>(({ Group, Image, Icon, Heading }) => (
  <Group width={126} height={164}>
    <Image source="FBlackMarket_PartPlate_png" {...fill} />
    <Icon part="img_icon" size={84} horizontalCenter={0} y={14} />
    <Heading
      part="label_name"
      size={20}
      textColor={colours.white}
      textAlign="center"
      verticalAlign="middle"
      left={6}
      right={6}
      y={106}
      height={50}
    />
    <Icon part="img_up" source="FBlackMarket_Up_png" size={40} right={-2} top={-6} visible={false} />
  </Group>
));

/** The part alone, as it stands in the light. */
export const BmEquipHeroSkin = skin<BmEquipIcon>(({ Group, Image, Icon, Label }) => (
  <Group width={230} height={270}>
    <Icon part="img_icon" size={210} x={10} y={0} />
    <Group width={110} height={44} horizontalCenter={0} y={206}>
      <Image source="FCommon_Pill_png" {...fill} tint={0x143a52} />
      <Label part="label_name" {...outlined} stroke={0} size={28} horizontalCenter={0} verticalCenter={0} />
    </Group>
    <Icon part="img_up" source="FBlackMarket_Up_png" size={40} right={-2} top={-6} visible={false} />
  </Group>
));

/**
 * The icon takes the hero skin in place of its usual one. That works because both skins offer the
 * same part names, so setDatas fills either; the panel asks for the level alone, which suits the
 * short pill there. The icon begins at 43 and is 230 wide, so it ends at 273 and leaves 17 pixels
 * before the description at 290. The description and img_best share the space on the right, and
 * draw shows one or the other. The text shrinks or grows by its fit setting, as the gain's length
 * varies.
 */
export const BmBoatEquipUpSkin = skin<BmBoatEquipUp>(
  ({ Popup, Group, Image, Heading, Rich, Meter, BmEquipIcon, Actions, ComButton }, { text }) => (
    <Popup>
      <Group height={350}>
        <Image source="FBlackMarket_Bench_png" {...fill} />
        <BmEquipIcon part="icon" skinName="BmEquipHeroSkin" x={43} y={62} />
        <Image part="img_best" source="FBlackMarket_Best_png" x={308} y={30} visible={false} />
        <Heading
          part="label_desc"
          {...outlined}
          stroke={6}
          size={42}
          textColor={0xffe27a}
          textAlign="center"
          verticalAlign="middle"
          left={290}
          right={16}
          y={112}
          height={106}
          fit="auto"
        />
        <Rich
          part="label_cost"
          size={27}
          bold
          textColor={colours.white}
          textAlign="center"
          left={16}
          right={16}
          y={304}
        />
      </Group>
      <Meter part="progress" colour="yellow" />
      <Actions>
        <ComButton part="btn_get" currentState="Blue" text={text('blackMarket.getChips')} />
        <ComButton part="btn_up" currentState="Yellow" text={text('blackMarket.upgrade')} />
      </Actions>
    </Popup>
  ),
);

/**
 * Two groups stand for the two states of the panel: grp_dock while a further level exists, grp_max
 * when none does. The second starts hidden, and onrefresh switches them in opposite directions.
 * The present boat is drawn at 0.45 and the next at 0.84, so the coming one looms larger; the
 * panel sets just their pictures, so these scales hold. The water follows both boats and covers
 * their feet, and the level label comes last to stay readable. The effect list remains in both
 * states, whereas the conditions and the button vanish with the dock.
 */
export const BmBoatUpSkin = skin<BmBoatUp>(
  ({ Page, Group, Column, Image, Label, Title, Body, UpgradeCom, Actions, ComButton }, { text }) => (
    <Page gap={10}>
      {/* The finest boat of all takes the whole dock. */}
      <Group part="grp_max" height={500} visible={false}>
        <Image source="FBlackMarket_Pride_png" {...fill} />
        <Column left={20} right={20} top={16} gap={0}>
          <Title
            part="label_max"
            text={text('blackMarket.topBoat')}
            {...outlined}
            stroke={6}
            size={52}
            textColor={0xffe27a}
            textAlign="center"
            fit="shrink"
          />
        </Column>
        <Body
          part="label_tip"
          text={text('blackMarket.topBoatTip')}
          {...outlined}
          textAlign="center"
          left={20}
          right={20}
          bottom={16}
        />
      </Group>
      <Group part="grp_dock" height={276}>
        <Image source="FBlackMarket_Dock_png" {...fill} />
        <Image source="FBlackMarket_Glow_png" right={0} y={-8} />
        <Image part="img_boat" scaleX={0.45} scaleY={0.45} left={14} bottom={14} />
        <Image source="FBlackMarket_Next_png" x={206} y={150} />
        <Image part="img_next" scaleX={0.84} scaleY={0.84} right={10} bottom={14} />
        <Image source="FBlackMarket_DockWater_png" left={0} right={0} bottom={0} />
        <Label part="label_level" {...outlined} size={36} stroke={5} x={20} y={14} />
      </Group>
      <UpgradeCom part="desc_effect" left={0} right={0} height={330} />
      <UpgradeCom part="desc_condition" left={0} right={0} height={174} />
      <Actions paddingTop={0}>
        <ComButton part="btn_up" currentState="Yellow" text={text('blackMarket.upgrade')} />
      </Actions>
    </Page>
  ),
);
