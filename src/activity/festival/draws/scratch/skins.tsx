/*
 * Lays out the four views of the scratch draw and the cells of their lists, and holds no
 * behaviour. A part name ties a piece to the field of the same name in the view class, so renaming
 * one means renaming the other. Pieces that depend on the state of the game start hidden or empty
 * and are filled by the views. The card is the delicate one: foil, single prize and ten prizes lie
 * on the same spot and share the size FOIL, and just the foil takes the finger.
 */
import { skin } from '../../../../engine/skin/skin.ts';
import { colours, fill, outlined } from '../../../../ui/skins/look.ts';
import { onPoster } from '../../../hub/pieces.tsx';
import { GoodsPicture } from '../pieces.tsx';
import type { ScratchCardView } from './ScratchCardView.ts';
import { ScratchChangeItem } from './ScratchChangeItem.ts';
import type { ScratchChangeView } from './ScratchChangeView.ts';
import type { ScratchTicketItem } from './ScratchTicketItem.ts';
import type { ScratchTicketView } from './ScratchTicketView.ts';

/**
 * Shared by the foil, the group around it and both papers, so that a stroke on the foil and the
 * place laid bare keep the same coordinates. The places in TEN are worked out for this size too.
 */
const FOIL = { width: 536, height: 400 };
/** Three, four and three. */
const TEN = [3, 4, 3].flatMap((count, row) =>
  Array.from({ length: count }, (_, n) => ({ x: 268 - count * 66 + n * 132 + 4, y: 4 + row * 130 })),
);

/**
 * The places are fixed for a page of 690 by 900. The group "ticket" is left empty here, and
 * img_red starts hidden until the view shows it. The row grp_item is at least 642 wide, which is
 * the inside of its scroller (690 less 2 × 16 less 2 × 8): a few items stand in the middle, and
 * more of them scroll sideways.
 */
export const ScratchTicketSkin = skin<ScratchTicketView>(
  ({ Group, Image, Label, Small, Rich, Icon, Row, Column, Scroller, ComButton }, { text }) => {
    // One style for the three ways to get tickets and the two tips below, so the five lines stay
    // alike.
    const line = { size: 22, bold: true, textColor: colours.text } as const;
    // One line of the list of ways. The part is limited to the three names in use, so a misspelt
    // one is caught by the type check and not at run time.
    const Way = ({
      icon,
      part,
    }: {
      icon: string;
      part: 'label_condition0' | 'label_condition1' | 'label_condition2';
    }) => (
      <Row gap={12}>
        <Icon source={icon} size={34} />
        <Rich part={part} {...line} grow />
      </Row>
    );
    return (
      <Group width={690} height={900}>
        <Image source="FScratch_Ground_png" {...fill} />
        <Label text={text('scratch.title')} {...onPoster} size={38} left={22} top={12} />
        <Small part="label_time" {...outlined} size={21} left={24} top={62} />
        <Group part="img_change" right={16} top={10} width={170} height={96}>
          <Image source="FScratch_Plate_png" {...fill} />
          <Icon source="FScratch_Shop_png" size={54} horizontalCenter={0} top={6} />
          <Label
            text={text(421011)}
            {...outlined}
            size={21}
            left={8}
            right={8}
            bottom={6}
            textAlign="center"
            fit="shrink"
          />
          <Image
            part="img_red"
            source="FCommon_RedDot_png"
            width={26}
            height={26}
            right={-4}
            top={-4}
            visible={false}
          />
        </Group>
        <Group part="ticket" left={110} top={130} width={500} height={330} />
        <Group left={16} right={16} top={474} height={118}>
          <Image source="FScratch_Plate_png" {...fill} />
          <Scroller left={8} right={8} top={10} bottom={0} verticalPolicy="off">
            <Row part="grp_item" gap={10} horizontalAlign="center" minWidth={642} />
          </Scroller>
        </Group>
        <Image source="FScratch_Sheet_png" left={16} right={16} top={598} height={204} />
        <Column left={36} right={32} top={608} gap={2}>
          <Way icon="FScratch_Login_png" part="label_condition0" />
          <Way icon="FScratch_Clock_png" part="label_condition1" />
          <Way icon="FScratch_Recharge_png" part="label_condition2" />
        </Column>
        <Image source="FScratch_Rule_png" left={36} right={36} top={722} height={4} />
        <Column left={32} right={32} top={732} gap={2}>
          <Rich part="label_tip0" {...line} textAlign="center" />
          <Rich part="label_tip1" {...line} textAlign="center" />
        </Column>
        <Row left={40} right={40} bottom={12} gap={24}>
          <ComButton part="btn_one" currentState="Blue" grow />
          <ComButton part="btn_ten" currentState="Yellow" grow />
        </Row>
      </Group>
    );
  },
);

/**
 * Drawn at 130 by 130 and scaled by whoever places it: 0.95 gives 123.5 among the ten, 2.1 gives
 * 273 for the single prize. A change of size here moves both. The number has a fixed width and
 * shrinks to fit it.
 */
export const ScratchTicketItemSkin = skin<ScratchTicketItem>(({ Group, ItemIcon, Label }) => (
  <Group width={130} height={130}>
    <ItemIcon part="item" />
    <Label part="label_num" {...outlined} size={30} left={6} right={12} bottom={8} textAlign="right" fit="shrink" />
  </Group>
));

/** What a finger lays bare. It must not catch the finger itself. */
const bare = { ...FOIL, touchEnabled: false, touchChildren: false } as const;

/**
 * Both papers come after the foil and so lie above it; scratching widens their mask instead of
 * taking foil away. As they let touches through, the finger still reaches img_mask underneath. The
 * group of 536 sits at x 18 to be centred in 572. The ten cells follow the order of TEN, row by
 * row: the first row begins at x 74 (268 − 198 + 4), the row of four at x 8, and its last cell
 * ends at 527.5, within the foil. Prizes start hidden, so that an early stroke shows bare paper
 * until the answer is there.
 */
export const ScratchCardSkin = skin<ScratchCardView>(
  ({ Popup, Group, Image, Body, ScratchTicketItem: Cell, Actions, ComButton }, { text }) => (
    <Popup>
      <Group width={572} height={500}>
        <Image source="FScratch_Ticket_png" {...fill} />
        <Body text={text('scratch.hint')} {...outlined} size={26} left={20} right={20} top={26} textAlign="center" />
        <Group part="grp_card" {...FOIL} x={18} y={84}>
          <Image part="img_mask" source="FScratch_Foil_png" {...FOIL} touchEnabled />
          <Group part="grp_one" {...bare}>
            <Image source="FScratch_Paper_png" {...fill} />
            <Cell part="img_reward" scaleX={2.1} scaleY={2.1} horizontalCenter={0} verticalCenter={0} visible={false} />
          </Group>
          <Group part="grp_item" {...bare}>
            <Image source="FScratch_Paper_png" {...fill} />
            <Group part="prizes" {...fill}>
              {TEN.map((place) => (
                <Cell {...place} scaleX={0.95} scaleY={0.95} visible={false} />
              ))}
            </Group>
          </Group>
        </Group>
      </Group>
      <Actions>
        {/* There is nothing to keep yet. */}
        <ComButton part="btn_close" currentState="Blue" text={text(310)} />
      </Actions>
    </Popup>
  ),
);

/**
 * The points stand in the banner, outside the list, so they stay in sight while the prizes scroll.
 * The rows come three abreast, which the width of 184 in ScratchChangeItemSkin has to allow for.
 */
export const ScratchChangeSkin = skin<ScratchChangeView>(({ Popup, Banner, Title, ListBox }, { text }) => (
  <Popup height={720}>
    <Banner scene="Stalls" presenter="Shopkeeper" picture="FScratch_Shop_png" pictureSize={96}>
      <Title part="label_score" fit="shrink" />
    </Banner>
    <ListBox part="list_reward" rowClass={ScratchChangeItem} tiles={3} empty={text('scratch.noPrizes')} />
  </Popup>
));

/**
 * The picture comes from the shared GoodsPicture, and label_score below it is the row's own; it
 * shrinks rather than widen the tile.
 */
export const ScratchChangeItemSkin = skin<ScratchChangeItem>(({ ListRow, Column, Body }) => (
  <ListRow width={184}>
    <Column grow gap={0} horizontalAlign="center">
      <GoodsPicture />
      <Body part="label_score" bold textColor={colours.gold} textAlign="center" fit="shrink" />
    </Column>
  </ListRow>
));
