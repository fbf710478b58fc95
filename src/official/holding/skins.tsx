/*
 * Draws the two pages of the holding window: one that sets out the case against a holder and one
 * where the votes are cast. The skins fix the layout and the first state, while the page classes
 * fill the named parts and switch their visibility. A part's name is therefore a contract with the
 * class given as the type argument. Some children are also found by their position, so the order
 * inside such groups matters as well.
 */
import { skin } from '../../engine/skin/skin.ts';
import { cast, colours, fill, inTheEvening, outlined, sizes } from '../../ui/skins/look.ts';
import type { OfficalHead as Head } from '../../map/boards/OfficalHead.ts';
import { BAR_WIDTH, type OfficialDelateVoteView } from './OfficialDelateVoteView.ts';
import { onSeatPlate, SeatHall, seatPlate } from '../seatHall.tsx';
import type { StartPage } from './StartPage.ts';

/**
 * Both pages share this height, so the window does not change size between them. On the first page
 * the section of gains grows into what is left, and on the second a `Space` stands before the
 * ticket card.
 */
const HEIGHT = 980;

/** The likeness of an official in his golden frame. */
const framedHead = skin<Head>(({ Group, Image, Label, Box, CCImage }) => (
  <Group width={248} height={286}>
    <Image source="FOfficialSeat_Frame_png" horizontalCenter={0} y={0} />
    <Group width={130} height={130} x={28} y={12} scaleX={1.48} scaleY={1.48}>
      <Image part="Img_HangerBack" horizontalCenter={0} y={0} />
      <CCImage part="Img_Head" x={8} y={8} width={114} height={114} />
      <Box part="Img_Head_Mask" x={8} y={8} width={114} height={114} radius={20} />
      <Image part="Img_HangerFont" horizontalCenter={0} y={0} />
    </Group>
    <Group {...seatPlate}>
      <Image source="FOfficialSeat_Plate_png" {...fill} />
      <Label part="Lbl_Name" {...onSeatPlate} />
    </Group>
  </Group>
));

/**
 * Much of this is only a starting state. The plaque and `Btn_Vote` are hidden until `RefreshState`
 * chooses between them and `DelateBtn`, which has no text here because the page class sets it. The
 * height of `Conditions` is recomputed from the number of rows. `Group_Win` has five rows, as many
 * as the longest list of gains in the referendum page; `showWinning` hides the surplus and writes
 * to the last child of each row, so the `Body` must stay after the icon. The gains scroll, since
 * they get only the height that the other sections leave.
 */
export const OfficialDelateSkin = skin<StartPage>((tags, { text }) => {
  const { Page, Group, Card, Row, Column, Scroll, Section, Actions, Image, Icon, Title, Heading, Body, Rich } = tags;
  const { OfficalHead, UpgradeCom, ComButton } = tags;
  return (
    <Page height={HEIGHT} gap={8} room="FRoom_Marble_png">
      <SeatHall seat={<OfficalHead part="Head" skin={framedHead} x={10} y={16} />}>
        <Title part="Lbl_Post" {...cast()} size={38} />
        <Heading part="Lbl_Addition" size={25} textColor={colours.met} recolour={inTheEvening} />
        <Rich part="Lbl_Privilege" size={sizes.small} lineSpacing={4} recolour={inTheEvening} />
        <Row gap={6}>
          <Icon source="FOfficial_Term_png" size={36} />
          <Body text={text('official.termLeft')} size={22} recolour={inTheEvening} />
          <Heading part="Lbl_Term" size={24} textColor={colours.gold} recolour={inTheEvening} grow />
        </Row>
      </SeatHall>
      <Section parts={{ title: 'Lbl_ConditionTitle' }}>
        <UpgradeCom part="Conditions" width={658} height={140} />
      </Section>
      <Section parts={{ title: 'Lbl_WinTitle' }} grow>
        <Scroll>
          <Card column>
            <Column part="Group_Win" gap={6}>
              {[1, 2, 3, 4, 5].map(() => (
                <Row gap={10}>
                  <Icon source="FOfficial_Gavel_png" size={30} />
                  <Body size={21} lineSpacing={2} grow />
                </Row>
              ))}
            </Column>
          </Card>
        </Scroll>
      </Section>
      <Group part="ProtectTip" height={104} visible={false}>
        <Image source="FOfficial_Plaque_png" left={84} right={84} top={0} bottom={0} />
        <Icon source="FOfficial_Shield_png" size={112} x={38} verticalCenter={-4} />
        <Column left={164} right={100} verticalCenter={0} gap={2}>
          <Body text={text('official.shielded')} size={22} textColor={colours.white} textAlign="center" />
          <Heading part="Lbl_Shield" size={30} textColor={colours.gold} recolour={inTheEvening} textAlign="center" />
        </Column>
      </Group>
      <Actions>
        <ComButton part="DelateBtn" currentState="Yellow" />
        <ComButton part="Btn_Vote" currentState="Yellow" text={text(741050)} visible={false} />
      </Actions>
    </Page>
  );
});

/**
 * `choice` builds its part names from the side: 'Agree' gives `Btn_Agree`, `Lbl_Agree` and
 * `Img_AgreeCheck`, so the spelling of the sides has to match the fields of the view. The captions
 * are those of an impeachment, and `OfficialPublicVoteView` overwrites them for a referendum. The
 * caption shrinks to fit between its margins, and the mark of the chosen side starts hidden.
 */
export const OfficialDelateVoteSkin = skin<OfficialDelateVoteView>((tags, { text }) => {
  const { Page, Group, Card, Row, Space, Actions, Image, Icon, Label, Tag, Heading, Body, Rich } = tags;
  const { SelectProgress, ComButton } = tags;
  // Whoever agrees wants the official gone.
  const choice = (side: 'Agree' | 'Oppose', thumb: 'Up' | 'Down') => (
    <Group part={`Btn_${side}`} width={322} height={164}>
      <Image source={`FOfficial_Side${thumb}_png`} {...fill} />
      <Heading
        part={`Lbl_${side}`}
        text={text(`official.impeach.${side}`)}
        size={27}
        textAlign="center"
        left={12}
        right={12}
        y={117}
        fit="shrink"
      />
      <Group part={`Img_${side}Check`} {...fill} visible={false}>
        <Image source="FCommon_Chosen_png" {...fill} />
        <Icon source="FOfficial_Check_png" size={56} right={12} top={10} />
      </Group>
    </Group>
  );
  // Later children lie over earlier ones. The bench therefore covers the foot of the portrait, and
  // the agreeing bar lies on the opposing one, which spans the full width, so changing the width
  // of `Img_AgreeShare` alone moves the border between them. It starts at half of `BAR_WIDTH`, the
  // same 50 percent that `agreeShare` gives without votes. The width comes from the view's own
  // constant, which keeps the drawing and the view in step. `Group_Bonus` stays hidden unless the
  // page is a referendum's.
  return (
    <Page height={HEIGHT} gap={10} room="FRoom_MarbleWalls_png">
      <Group height={290}>
        <Image source="FOfficial_Chamber_png" {...fill} />
        <Image part="Img_Portrait" x={26} bottom={30} width={205} height={250} />
        <Image source="FOfficial_Bench_png" x={0} bottom={0} />
        <Card column gap={6} left={266} right={16} verticalCenter={0}>
          <Row>
            <Tag parts={{ label: 'Lbl_Post' }} />
          </Row>
          <Rich part="Lbl_Name" size={28} bold />
          <Rich part="Lbl_Impeacher" size={21} />
          <Row gap={6}>
            <Icon source="FOfficial_Term_png" size={34} />
            <Heading part="Lbl_Time" textColor={colours.gold} grow />
          </Row>
        </Card>
      </Group>
      <Card column look="inset" gap={10}>
        <Group width={BAR_WIDTH} height={56}>
          <Image source="FOfficial_OpposeBar_png" {...fill} />
          <Image part="Img_AgreeShare" source="FOfficial_AgreeBar_png" width={BAR_WIDTH / 2} height={56} />
          <Label part="Lbl_AgreeVotes" {...outlined} size={28} left={18} verticalCenter={-2} />
          <Label part="Lbl_OpposeVotes" {...outlined} size={28} right={18} verticalCenter={-2} />
        </Group>
        <Row part="Group_Bonus" visible={false}>
          <Image part="Img_AgreeArrow" source="FOfficial_AgreeArrow_png" visible={false} />
          <Heading part="Lbl_Bonus" size={23} textColor={colours.gold} textAlign="center" grow />
          <Image part="Img_OpposeArrow" source="FOfficial_OpposeArrow_png" visible={false} />
        </Row>
        <Rich part="Lbl_Records" textAlign="center" />
      </Card>
      <Row gap={14}>
        {choice('Agree', 'Down')}
        {choice('Oppose', 'Up')}
      </Row>
      <Space />
      <Card column look="gold" gap={4}>
        <Row horizontalAlign="center" paddingTop={48}>
          <SelectProgress part="Slider" />
        </Row>
        <Row paddingLeft={20} paddingRight={20}>
          <Icon source="FOfficial_Ticket_png" size={44} />
          <Body text={text(741115)} />
          <Heading part="Lbl_Tickets" textColor={colours.gold} grow />
          <ComButton part="Btn_Buy" currentState="SBlue" text={text(740011)} />
        </Row>
      </Card>
      <Actions>
        <ComButton part="Btn_Vote" currentState="Yellow" text={text(741050)} />
      </Actions>
    </Page>
  );
});
