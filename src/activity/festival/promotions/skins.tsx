/*
 * Lays out the promotion views as trees of display pieces, each skin typed by the view class it
 * dresses. A skin holds positions, pictures and fixed words; what changes at run time sits in
 * pieces with a part name, by which the view reaches them, as inputAccount of SuperVip shows.
 * Renaming a part therefore means changing the view too. The view classes are imported as types
 * only, except SuperFundItem, which the fund's list needs as a value to make its rows.
 */
import { piece, skin } from '../../../engine/skin/skin.ts';
import { colours, fill, outlined } from '../../../ui/skins/look.ts';
import { Shelf, besideTray, TakenStamp } from '../../hub/pieces.tsx';
import type { BuildingAdvertisementView } from './BuildingAdvertisementView.ts';
import type { FootBallInfo } from './FootBallInfo.ts';
import type { FundActivityItem } from './FundActivityItem.ts';
import type { JonSendGift } from './JonSendGift.ts';
import type { PresellView } from './PresellView.ts';
import type { SuperFund } from './SuperFund.ts';
import { SuperFundItem } from './SuperFundItem.ts';
import type { SuperVip } from './SuperVip.ts';

/**
 * Three presale steps of 184 with two gaps of 10 between them come to 552 + 20 = 572, so the row
 * of steps is just as wide as the picture above it.
 */
const WIDTH = 572;

// ── Buildings ──

const inStep = { ...outlined, left: 10, right: 10, textAlign: 'center' } as const;

export const PresellSkin = skin<PresellView>(
  ({ Popup, Group, Image, ItemIcon, Row, Heading, Actions, ComButton }, { text }) => {
    // One coloured step with its title and its span of time. The number in from names the label of
    // the start, and the one after it that of the end: from 3 gives label_time3 and label_time4.
    // That is why from may only be 1, 3 or 5. The cast to 'label_time2' is for the type checker
    // alone, which sees from + 1 as any number; the name is still built at run time.
    const Step = piece<{ from: 1 | 3 | 5; title: 1 | 2 | 3; colour: number }, PresellView>(
      ({ from, title, colour }) => (
        <Group width={184} height={112}>
          <Image source="FPromotions_Step_png" tint={colour} {...fill} />
          <Heading part={`label_event${title}`} size={23} {...inStep} y={16} fit="shrink" />
          <Row gap={4} left={8} right={8} y={54} height={36} horizontalAlign="center">
            <Heading part={`label_time${from}`} size={25} {...outlined} textColor={0xffe27a} />
            <Heading text="–" size={25} {...outlined} />
            <Heading part={`label_time${from + 1}` as 'label_time2'} size={25} {...outlined} textColor={0xffe27a} />
          </Row>
        </Group>
      ),
    );
    // The building's group is placed at x 286, half of WIDTH, and starts empty here. The icon box
    // follows it in the tree, so it is drawn on top where the two overlap.
    return (
      <Popup>
        <Group width={WIDTH} height={400}>
          <Image source="FPromotions_Site_png" {...fill} />
          <Group part="grp_build" x={286} y={252} scaleX={1.48} scaleY={1.48} />
          <Group width={128} height={128} right={14} top={14}>
            <Image source="FCommon_IconBg122_png" {...fill} />
            <ItemIcon part="item" horizontalCenter={0} verticalCenter={0} />
          </Group>
        </Group>
        <Row gap={10}>
          <Step from={1} title={1} colour={0xf0892a} />
          <Step from={3} title={2} colour={0x8a62e6} />
          <Step from={5} title={3} colour={0x2fae7c} />
        </Row>
        <Actions>
          <ComButton part="cb_goto" currentState="Yellow" text={text('promotions.toRecharge')} width={300} />
        </Actions>
      </Popup>
    );
  },
);

/** Where a building is shown off; the caller hands in its group and its name. */
const onStand = { y: 256, scaleX: 1.3, scaleY: 1.3 } as const;
/**
 * The names differ in length, so they shrink to the width that left and right leave them.
 */
const underStand = {
  ...outlined,
  size: 27,
  bottom: 12,
  textAlign: 'center',
  fit: 'shrink',
} as const;

/**
 * Two buildings stand side by side, mirrored about the middle of a picture 572 wide: 150 from the
 * left edge, and 422, which is 150 from the right. The names below keep to their own halves: the
 * first runs from 8 to 572 - 294 = 278, the second from 294 to 564, which leaves 16 between them.
 * A new width means new numbers in all four places.
 */
export const BuildingAdvertisementSkin = skin<BuildingAdvertisementView>(
  ({ Popup, Group, Image, Card, Body, Heading, Actions, ComButton }, { text }) => (
    <Popup>
      <Heading part="lblTime" textAlign="center" size={22} />
      <Group height={400}>
        <Image source="FPromotions_Site_png" {...fill} />
        <Group part="grpFirst" {...onStand} x={150} />
        <Group part="grpSecond" {...onStand} x={422} />
        <Heading part="lblFirst" {...underStand} left={8} right={294} />
        <Heading part="lblSecond" {...underStand} left={294} right={8} />
      </Group>
      <Card column gap={8}>
        <Body part="lblRule1" />
        <Body part="lblRule2" />
        <Body part="lblRule3" />
      </Card>
      <Actions>
        <ComButton part="btnGo" currentState="Yellow" text={text(729511)} width={300} />
      </Actions>
    </Popup>
  ),
);

// ── Forms ──

/** The gifts stand below the crown; the numbers are written on the member's card. */
export const SuperVip_SuperVip = skin<SuperVip>(
  ({ Popup, Group, Image, Rich, Column, Row, ItemIcon, Heading, Body, Field, Actions, ComButton }, { text }) => {
    // Shared by both form rows. With a height of 64, the row at 86 ends at 150 and the next begins
    // at 164, so either top can move only a little before they touch.
    const line = { left: 28, right: 28, height: 64, gap: 12 } as const;
    // The fixed width lines up the two fields, whatever the length of the captions: both start at
    // 28 + 150 + 12 = 190 and grow over the rest of the row.
    const caption = { size: 22, bold: true, textColor: 0xffe9a0, width: 150, fit: 'wrap' } as const;
    // The three reward rows have no part names; only their column has one, so the order of the
    // pieces within a row matters to code that goes through the children. They take 3 × 84 + 2 × 6
    // = 264 and end at 328 + 264 = 592, within the group's 604. A fourth row would not fit.
    return (
      <Popup>
        <Group height={604}>
          <Image source="FPromotions_Crown_png" left={0} bottom={0} />
          <Rich part="lblTip" bold size={26} left={20} right={20} top={242} textAlign="center" />
          <Column part="grpRewards" gap={6} left={30} right={24} top={328}>
            {[0, 1, 2].map(() => (
              <Row gap={20} height={84}>
                <ItemIcon scaleX={0.64} scaleY={0.64} />
                <Column grow gap={0}>
                  <Heading size={26} fit="shrink" />
                  <Rich size={20} textColor={colours.soft} lineSpacing={-3} />
                </Column>
              </Row>
            ))}
          </Column>
        </Group>
        <Group height={260}>
          <Image source="FPromotions_Card_png" {...fill} />
          <Row {...line} top={86}>
            <Body text={text('promotions.account')} {...caption} />
            <Field part="inputAccount" maxChars={15} prompt={text('promotions.accountPrompt')} grow />
          </Row>
          <Row {...line} top={164}>
            <Body text={text('promotions.mobile')} {...caption} />
            <Field part="inputMobile" maxChars={11} prompt={text('promotions.mobilePrompt')} grow />
          </Row>
        </Group>
        <Actions>
          <ComButton part="btnGet" currentState="Yellow" text={text('promotions.claim')} width={280} />
        </Actions>
      </Popup>
    );
  },
);

/**
 * The four reward items are made empty and can be reached through grpRewards. Both buttons for man
 * and woman start in the same state, so the skin itself marks neither as chosen.
 */
export const FootBallInfoSkin = skin<FootBallInfo>(
  ({ Popup, Group, Image, Rich, Row, ActivityReItem, Field, Actions, ComButton }, { text }) => (
    <Popup>
      <Group height={460}>
        <Image source="FPromotions_Goal_png" {...fill} />
        <Rich part="lblRule" {...outlined} stroke={5} size={26} left={20} right={20} top={12} textAlign="center" />
        <Row part="grpRewards" gap={40} horizontalCenter={0} top={126} height={150}>
          {[0, 1, 2, 3].map(() => (
            <ActivityReItem />
          ))}
        </Row>
      </Group>
      <Field part="inputMobile" maxChars={11} prompt={text('promotions.mobilePrompt')} />
      <Field part="inputAccount" maxChars={15} prompt={text('promotions.accountPrompt')} />
      <Row gap={16}>
        <Field part="inputCity" maxChars={20} prompt={text('promotions.city')} grow />
        <ComButton part="btnMan" currentState="SBlue" text={text('promotions.man')} width={118} />
        <ComButton part="btnWoman" currentState="SBlue" text={text('promotions.woman')} width={118} />
      </Row>
      <Rich part="lblPrice" textAlign="center" />
      <Actions>
        <ComButton part="btnJoin" currentState="Yellow" text={text('promotions.join')} width={280} />
      </Actions>
    </Popup>
  ),
);

// ── Gifts against the clock ──

export const Activity_JonSendGift = skin<JonSendGift>(
  ({ Popup, Group, Image, Title, Small, Row, Body, Actions, ComButton }, { text }) => (
    <Popup>
      <Group width={WIDTH} height={420}>
        <Image source="FPromotions_Gifts_png" {...fill} />
        <Title text={text('promotions.giftsTitle')} {...outlined} left={20} right={20} top={18} textAlign="center" />
        <Small part="lblPeriod" {...outlined} left={20} right={20} bottom={14} textAlign="center" />
      </Group>
      <Body text={text('promotions.giftsRule')} textAlign="center" />
      <Group part="grpRound" height={56} visible={false}>
        <Row gap={40} left={0} right={0} verticalCenter={0} horizontalAlign="center">
          <Title part="lblTime" textColor={colours.gold} />
          <Title part="lblLeft" />
        </Row>
      </Group>
      <Body part="lblNext" textAlign="center" />
      <Actions>
        <ComButton part="btnGrab" currentState="Yellow" text={text(715307)} width={280} />
      </Actions>
    </Popup>
  ),
);

// ── The super fund ──

export const SuperFundSkin = skin<SuperFund>(
  ({ Popup, Row, Group, Image, Column, Label, Body, Meter, ListBox, ComButton }) => {
    // In the fund's own dark ink.
    const onFund = { bold: true, fit: 'wrap' } as const;
    // The row of funds, the background, the list and the caption of the button are left blank
    // here, since they depend on the fund in view. In lblTime, fit="shrink" stands after the
    // spread onFund and so overrides its "wrap"; moved before it, the setting would be lost. The
    // list has a fixed height and grow of 0, and makes its rows from SuperFundItem.
    return (
      <Popup>
        <Row part="grpFunds" gap={10} horizontalAlign="center" />
        <Group height={286}>
          <Image part="imgBg" {...fill} />
          <Group left={10} width={282} verticalCenter={0}>
            <Image source="FPromotions_Dates_png" {...fill} />
            <Column left={16} right={14} top={14} bottom={16} gap={6}>
              <Label part="lblCondition" {...onFund} size={26} />
              <Label part="lblPrice" {...onFund} size={21} />
              <Label part="lblTime" {...onFund} fit="shrink" size={20} />
            </Column>
          </Group>
        </Group>
        <Meter part="recharge" icon="FCommon_Gold_png" colour="yellow" />
        <ListBox part="days" rowSpacing={0} rowClass={SuperFundItem} height={428} grow={0} />
        <Body part="lblClosed" textAlign="center" />
        <Row horizontalAlign="center">
          <ComButton part="btnAction" currentState="Yellow" width={320} />
        </Row>
      </Popup>
    );
  },
);

/**
 * The frame comes last in the tree so that it is drawn over the icon and the name, and it stays
 * hidden until this fund is the chosen one. The icon ends at 6 + 76 = 82, which leaves 38 of the
 * height for the name.
 */
export const FundActivityItemSkin = skin<FundActivityItem>(({ Group, Image, FrameImage, Label }) => (
  <Group width={176} height={120} touchEnabled>
    <FrameImage source="FCommon_Inset_png" {...fill} />
    <Image part="imgIcon" width={76} height={76} horizontalCenter={0} top={6} />
    <Label
      part="lblName"
      size={20}
      bold
      textColor={colours.text}
      left={6}
      right={6}
      bottom={8}
      textAlign="center"
      fit="shrink"
    />
    <Image part="imgFrame" source="FPromotions_Chosen_png" {...fill} visible={false} />
  </Group>
));

/**
 * The button and the stamp are both children of the shelf, beside the words that name the day. The
 * button takes its width from besideTray, so that it goes with the shelf's own measures.
 */
export const SuperFundItemSkin = skin<SuperFundItem>(({ Heading, ComButton }, { text }) => (
  <Shelf words={<Heading part="lblDay" />}>
    <ComButton part="btnGet" currentState="SYellow" text={text(190006)} width={besideTray} />
    <TakenStamp />
  </Shelf>
));
