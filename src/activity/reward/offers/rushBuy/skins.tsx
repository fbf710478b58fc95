import { type Children, piece, skin } from '../../../../engine/skin/skin.ts';
import { colours, fill } from '../../../../ui/skins/look.ts';
import { onPoster, onFoot, poster } from '../../../hub/pieces.tsx';
import { offerWidth } from '../pieces.tsx';
import type { ActivityRushBuy } from './ActivityRushBuy.ts';
import { ActivityRushBuyItem } from './ActivityRushBuyItem.ts';

const Line = piece<{ n: 2 | 3 | 4 }, ActivityRushBuy>(
  ({ n }, { Card, Group, Image, Column, ItemIcon, Heading, Rich }) => (
    <Card gap={14}>
      <Group width={140} height={104}>
        <Image source="FActivityHub_Prize_png" {...fill} />
        <ItemIcon part={`rewardIcon${n}`} scaleX={0.66} scaleY={0.66} horizontalCenter={0} verticalCenter={-3} />
      </Group>
      <Column grow gap={2}>
        <Heading part={`rewardName${n}`} size={24} />
        <Rich part={`rewardInfo${n}`} size={21} textColor={colours.soft} />
      </Column>
      {n !== 2 && <Heading part={`rewardNum${n}`} textColor={colours.gold} />}
    </Card>
  ),
);

/** All of an offer; what tells its price and how many are left is the panel's own. */
export const RushOffer = piece<{ price: Children; rest: Children; strip: Children }, ActivityRushBuy>(
  (
    { price, rest, strip },
    { Column, Group, Image, Row, Icon, Label, Tag, Countdown, Body, Actions, ComButton },
    { text },
  ) => (
    <Column part="offer" gap={10}>
      {strip}
      <Group {...poster}>
        <Image source="FOffers_Rush_png" {...onFoot} />
        <Image part="ItemName" width={170} height={170} right={26} verticalCenter={0} />
        <Column left={24} width={420} verticalCenter={0} gap={4}>
          <Row gap={12}>
            {price}
            <Group>
              <Body part="OriginalCostLabel" left={5} right={5} textColor={colours.white} />
              <Image source="FMall_Strike_png" left={0} right={0} height={3} verticalCenter={0} />
            </Group>
            <Tag parts={{ label: 'Discount' }} colour="yellow" />
          </Row>
          <Row gap={6}>
            <Icon source="FCommon_Gold_png" size={32} />
            <Label part="rewardName1" {...onPoster} size={24} fit="shrink" grow />
          </Row>
          <Countdown
            part="ActivityRestTime"
            wording={text('offers.rushEnds')}
            ended={text(732057)}
            size={21}
            textColor={colours.white}
          />
        </Column>
      </Group>
      <Line n={2} />
      <Line n={3} />
      <Line n={4} />
      {rest}
      <Actions>
        <ComButton part="BuyButton" currentState="Yellow" text={text(732052)} />
        <ComButton part="GetButton" currentState="Yellow" text={text(732053)} visible={false} />
      </Actions>
    </Column>
  ),
);

export const Activity_ActivityRushBuy = skin<ActivityRushBuy>(
  ({ Popup, CardStrip, Column, Row, Label, Stat, Body }, { text }) => (
    <Popup width={offerWidth}>
      <Body part="lblOver" text={text('offers.rushOver')} textAlign="center" height={200} verticalAlign="middle" />
      <RushOffer
        strip={<CardStrip part="m_pListView" rowClass={ActivityRushBuyItem} cardSpacing={2} height={144} />}
        price={<Label part="CostLabel" {...onPoster} size={54} />}
        rest={
          <Row gap={10}>
            <Column grow>
              <Stat part="BuyNumLabel" caption={text('offers.rushOwn')} />
            </Column>
            <Column grow>
              <Stat part="RestNumLabel" caption={text('offers.rushLeft')} />
            </Column>
          </Row>
        }
      />
    </Popup>
  ),
);
