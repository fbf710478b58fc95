import { type Children, piece, skin } from '../../../../engine/skin/skin.ts';
import { colours, fill, onPlate } from '../../../../ui/skins/look.ts';
import { packPrice } from '../packs/skins.tsx';
import { former, offerWidth, overPack, PackStage } from '../pieces.tsx';
import type { ActivityRushBuy } from './ActivityRushBuy.ts';
import { ActivityRushBuyItem } from './ActivityRushBuyItem.ts';

/** What the smaller ones are good for is told after a tap on their pictures. */
const PackThing = piece<{ n: 2 | 3 | 4 }, ActivityRushBuy>(({ n }, { Group, ItemIcon, Label, Rich }) => (
  <Group width={206} height={252}>
    <ItemIcon part={`rewardIcon${n}`} scaleX={1.36} scaleY={1.36} horizontalCenter={0} top={0} />
    {n !== 2 && <Label part={`rewardNum${n}`} {...overPack} size={46} right={14} top={116} />}
    <Label part={`rewardName${n}`} {...overPack} size={24} left={0} right={0} top={184} fit="wrap" lineSpacing={-2} />
    {n !== 2 && <Rich part={`rewardInfo${n}`} visible={false} />}
  </Group>
));

/** All of an offer; what tells its price and how many are left is the panel's own. */
export const RushOffer = piece<{ height: number; price: Children; rest: Children; strip: Children }, ActivityRushBuy>(
  (
    { height, price, rest, strip },
    { Column, Group, Image, Row, Icon, Label, Rich, Countdown, ComButton },
    { text },
  ) => (
    <Column part="offer" gap={10}>
      {strip}
      <PackStage
        pack="Sale"
        height={height}
        front={[
          <Column gap={-2}>
            <Group horizontalCenter={0}>
              <Label part="OriginalCostLabel" {...former} />
              <Image source="FMall_Strike_png" left={0} right={0} height={4} verticalCenter={0} />
            </Group>
            {price}
          </Column>,
          <ComButton part="BuyButton" currentState="Yellow" text={text(732052)} width={230} />,
          <ComButton part="GetButton" currentState="Yellow" text={text(732053)} width={230} visible={false} />,
        ]}
      >
        <Image part="ItemName" width={216} height={216} horizontalCenter={0} top={4} />
        <Row gap={6} horizontalCenter={0} top={196}>
          <Icon source="FCommon_Gold_png" size={44} />
          <Label part="rewardName1" {...overPack} size={34} />
        </Row>
        <Countdown
          part="ActivityRestTime"
          wording={text('offers.rushEnds')}
          ended={text(732057)}
          {...overPack}
          size={24}
          left={20}
          top={18}
        />
        <Group width={150} height={150} right={10} top={6}>
          <Image source="FOffers_Burst_png" {...fill} />
          <Label part="Discount" bold size={40} textColor={colours.onYellow} {...onPlate(10)} />
        </Group>
        <Row gap={4} horizontalCenter={0} top={256}>
          <PackThing n={2} />
          <PackThing n={3} />
          <PackThing n={4} />
        </Row>
        <Rich part="rewardInfo2" {...overPack} size={22} lineSpacing={-2} left={30} right={30} bottom={124} />
      </PackStage>
      {rest}
    </Column>
  ),
);

export const Activity_ActivityRushBuy = skin<ActivityRushBuy>(
  ({ Popup, CardStrip, Column, Row, Label, Stat, Body }, { text }) => (
    <Popup width={offerWidth}>
      <Body part="lblOver" text={text('offers.rushOver')} textAlign="center" height={200} verticalAlign="middle" />
      <RushOffer
        height={690}
        strip={<CardStrip part="m_pListView" rowClass={ActivityRushBuyItem} cardSpacing={2} height={144} />}
        price={<Label part="CostLabel" {...overPack} {...packPrice} />}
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
