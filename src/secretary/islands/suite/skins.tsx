import { type Children, piece, skin } from '../../../engine/skin/skin.ts';
import { colours, fill, outlined } from '../../../ui/skins/look.ts';
import type { PresidentialSuiteItem } from './PresidentialSuiteItem.ts';
import type { PresidentialSuiteView } from './PresidentialSuiteView.ts';
import type { SecretaryGiveGiftItem } from './SecretaryGiveGiftItem.ts';
import type { SecretaryOperateView } from './SecretaryOperateView.ts';
import type { SecretaryPage } from './SecretaryPage.ts';

const PAGE_HEIGHT = 1020;
/** Four of them fill a strip. */
const CELL = 152;
const FAVOUR = 0xe0527c;

/** She stands at the left of her room, with her card at the right; what the piece holds goes on the card. */
const Room = piece<{ picture: string; height: number; scale: number; children?: Children }, SecretaryPage>(
  ({ picture, height, scale, children }, tags, { text }) => {
    const { Group, Image, Row, Column, Card, Icon, Title, Body, Small, Rich, Star, YProgressBar } = tags;
    return (
      <Group height={height}>
        <Image source={picture} {...fill} />
        <Image
          part="imgBody"
          width={360 * scale}
          height={440 * scale}
          x={Math.max(0, 184 - 180 * scale)}
          bottom={0}
          touchEnabled
        />
        <Card column gap={6} width={290} right={12} bottom={14}>
          <Title part="lblName" fit="shrink" />
          <Column part="grpEmployed" gap={6} horizontalAlign="left">
            <Star part="stars" scaleX={0.8} scaleY={0.8} />
            <Row gap={6}>
              <Icon source="FSuite_Trust_png" size={26} />
              <Small text={text('islands.impression')} textColor={FAVOUR} bold />
            </Row>
            <YProgressBar part="impression" width={254} />
          </Column>
          <Rich part="lblAddition" size={22} />
          {children}
        </Card>
        <Group
          part="bubble"
          x={490}
          y={height - 366 * scale}
          width={316}
          height={120}
          anchorX={158}
          anchorY={60}
          visible={false}
          touchThrough
        >
          <Image source="FSuite_Bubble_png" {...fill} />
          <Body
            part="lblTalk"
            size={22}
            textColor={colours.onTip}
            verticalAlign="middle"
            left={38}
            right={14}
            top={8}
            bottom={8}
          />
        </Group>
      </Group>
    );
  },
);

const Strip = piece<object, SecretaryPage>((_, { Group, Image, FrameImage, CardStrip }) => (
  <Group height={148}>
    <FrameImage source="FCommon_Inset_png" {...fill} />
    <CardStrip part="strip" width={4 * CELL} height={140} cardSpacing={0} horizontalCenter={0} y={4} />
  </Group>
));

export const PresidentialSuiteViewSkin = skin<PresidentialSuiteView>(
  ({ Page, Row, Body, Space, Actions, ComButton }, { text }) => (
    <Page height={PAGE_HEIGHT} gap={10}>
      <Room picture="FSuite_Room_png" height={720} scale={1.2}>
        <Body part="lblTerms" size={22} textColor={colours.gold} />
      </Room>
      <Strip />
      <Space />
      <Actions paddingTop={0}>
        <Row part="grpGrowth">
          <ComButton part="btnGift" currentState="MYellow" text={text(726401)} />
          <ComButton part="btnLevel" currentState="MBlue" text={text(726403)} />
          <ComButton part="btnStar" currentState="MBlue" text={text(726402)} />
        </Row>
        <ComButton part="btnEmploy" currentState="Yellow" text={text(726404)} />
      </Actions>
    </Page>
  ),
);

export const SecretaryOperateViewSkin = skin<SecretaryOperateView>((tags, { text }) => {
  const { Page, Row, Column, Card, Image, Icon, Heading, Small, Rich, Star, Space, CardStrip } = tags;
  const { Actions, ComButton } = tags;
  const onlyForStars = { visible: false, states: { upgradeStar: { visible: true } } };
  const side = (look: 'white' | 'gold', stars: 'starsNow' | 'starsNext', lines: 'lblNow' | 'lblNext') => (
    <Card look={look} column gap={4} width={298} height={204}>
      <Space />
      <Row horizontalAlign="center" {...onlyForStars}>
        <Star part={stars} scaleX={0.8} scaleY={0.8} />
      </Row>
      <Rich part={lines} size={26} bold textAlign="center" left={-8} right={-8} />
      <Space />
    </Card>
  );
  return (
    <Page height={PAGE_HEIGHT} gap={10}>
      <Room picture="FSuite_Corner_png" height={440} scale={0.94} />
      <Strip />
      <Column part="grpStep" grow>
        <Column visible={false} states={{ GiveGift: { visible: true } }}>
          <Row horizontalAlign="center">
            <CardStrip part="gifts" width={4 * CELL} height={196} cardSpacing={0} arrowLift={36} />
          </Row>
          <Card look="inset">
            <Column grow gap={2}>
              <Heading part="lblGiftCount" />
              <Small text={text('islands.giftLimit')} />
            </Column>
            <Small part="lblPurchase" textColor={colours.gold} textAlign="right" width={170} />
            <ComButton part="btnAddGifts" currentState="SGreen" text="+" width={72} />
          </Card>
        </Column>
        <Column paddingTop={6} states={{ GiveGift: { visible: false } }}>
          <Row gap={10} horizontalAlign="center">
            {side('white', 'starsNow', 'lblNow')}
            <Icon source="FSuite_Arrow_png" size={40} />
            {side('gold', 'starsNext', 'lblNext')}
          </Row>
          <Rich part="lblRequirement" textAlign="center" {...onlyForStars} />
          <Heading part="lblCost" size={26} textColor={colours.soft} textAlign="center" />
        </Column>
      </Column>
      <Column part="grpNoStep" grow>
        <Space />
        <Row gap={14} horizontalAlign="center">
          <Image part="imgNoStep" width={294} height={224} />
          <Card part="cardBest" look="gold" column width={306} height={204} visible={false}>
            <Space />
            <Rich part="lblBest" size={26} bold textAlign="center" />
            <Space />
          </Card>
        </Row>
        <Heading part="lblNoStep" size={30} textAlign="center" />
        <Space />
      </Column>
      <Actions paddingTop={0}>
        <ComButton part="btnOperate" currentState="Yellow" />
      </Actions>
    </Page>
  );
});

export const PresidentialSuiteItemSkin = skin<PresidentialSuiteItem>(({ Group, Image }) => (
  <Group width={CELL} height={140}>
    <Image part="imgFrame" x={14} y={8} width={124} height={124} touchEnabled />
    <Image part="imgHead" x={21} y={14} width={110} height={110} />
    <Image part="imgChosen" source="FSuite_Chosen_png" x={8} y={2} width={136} height={136} />
    <Image part="imgState" x={104} y={96} />
  </Group>
));

export const SecretaryGiveGiftItemSkin = skin<SecretaryGiveGiftItem>(({ Group, Image, FrameImage, Label, Small }) => (
  <Group width={CELL} height={196}>
    <FrameImage source="FCommon_ListItemBg_png" left={8} right={8} top={6} bottom={6} touchEnabled />
    <Image part="imgIcon" width={124} height={124} horizontalCenter={0} y={14} />
    <Label part="lblCount" {...outlined} size={28} right={18} y={108} />
    <Small part="lblFavour" bold textColor={FAVOUR} fit="shrink" textAlign="center" left={14} right={14} y={150} />
    <Image part="imgChosen" source="FSuite_Chosen_png" left={4} right={4} top={2} bottom={2} />
  </Group>
));
