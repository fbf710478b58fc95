import { type Children, piece, skin } from '../../../engine/skin/skin.ts';
import { colours, fill, outlined } from '../../../ui/skins/look.ts';
import type { UpgradeCom } from '../../../ui/upgrade/UpgradeCom.ts';
import type { FaceOffView } from './FaceOffView.ts';

const PALE = 0xd5ecfa;
const SIDE = 246;
/** The band at the stage's foot, on which the teams are named. */
const BAND = 80;
/** Of the figures' 360 × 440, on the usual stage and on the high one, whose wide ones end where the bands begin. */
const FIGURE = { width: 216, height: 264, top: 250 };
const TALL_FIGURE = { width: 306, height: 374, top: 374 };

/** A list of lines that is as high as they are. */
export const ConditionLinesSkin = skin<UpgradeCom>(({ Card }) => (
  <Card look="inset" column gap={0} paddingTop={2} paddingBottom={2} parts={{ content: 'm_pGroup' }} />
));

/** The two bosses, and between them the building that it is about. The foot is given what stands above the button. */
const FaceOff = piece<{ height: number; foot: Children; children?: Children }, FaceOffView>(
  ({ height, foot, children }, tags, { text }) => {
    const { Page, Group, Image, Label, Row, Column, Scroll, Icon, Heading, Small, Rich, Actions, ComButton } = tags;
    const stage = { left: 0, right: 0, height };
    const isHigh = height > 400;
    const { top: head, ...figure } = isHigh ? TALL_FIGURE : FIGURE;
    const side = (whose: 'My' | 'Other', x: number) => (
      <Group part={`${whose}HeadGroup`} x={x} width={SIDE} height={height}>
        <Image
          part={`${whose}Head`}
          {...figure}
          horizontalCenter={isHigh ? (whose === 'My' ? 4 : -4) : 0}
          top={Math.max(0, height - BAND - head)}
        />
        <Image source={`FRobbed_Band${whose}_png`} bottom={0} />
        <Column left={10} right={10} bottom={8} gap={2}>
          <Rich part={`${whose}TeamLabel`} size={20} bold textColor={colours.white} textAlign="center" />
          <Row gap={8} horizontalAlign="center">
            <Small part={`${whose}ScoreName`} text={text('duel.score')} textColor={PALE} />
            <Heading part={`${whose}ScoreLabel`} textColor={0xffd75e} />
          </Row>
        </Column>
      </Group>
    );
    return (
      <Page>
        <Group grow>
          <Image source={`FRobbed_Stage${height}_png`} {...stage} />
          <Column part="m_pContent" {...fill} gap={4} visible={false}>
            <Group height={height}>
              {[side('My', 0), side('Other', 658 - SIDE)]}
              <Image source="FRobbed_Vs_png" horizontalCenter={0} top={height > 300 ? 26 : 0} />
              {/* A public building fills less of its picture's height than a shop. */}
              <Image
                part="imgStake"
                width={isHigh ? 200 : 158}
                height={isHigh ? 229 : 181}
                horizontalCenter={0}
                bottom={height > 300 ? 40 : 16}
              />
              <Label
                part="lblStake"
                {...outlined}
                size={21}
                width={160}
                horizontalCenter={0}
                bottom={10}
                textAlign="center"
                fit="shrink"
              />
            </Group>
            <Scroll gap={4} children={children} />
            <Column part="m_gpTip" gap={4} children={foot} />
            <Group part="m_pCDGroup" height={52} visible={false}>
              <Image source="FRobbed_Wait_png" {...fill} />
              <Row gap={10} left={20} right={20} top={0} bottom={0}>
                <Icon source="FRobbed_Clock_png" size={34} />
                <Heading part="cd_time" textColor={colours.white} grow />
                <Rich part="Lbl_SpeedCost" bold textColor={PALE} />
              </Row>
            </Group>
            <Actions paddingTop={0}>
              <ComButton part="RobbedBtn" currentState="Blue" />
            </Actions>
          </Column>
        </Group>
      </Page>
    );
  },
);

const luring = (height: number) =>
  skin<FaceOffView>(({ Section, UpgradeCom, Card, Icon, Rich }) => (
    <FaceOff
      height={height}
      foot={
        <Card look="gold">
          <Icon source="FRobbed_Lure_png" size={56} />
          <Rich part="m_pTipLbl" size={22} grow />
        </Card>
      }
    >
      <Section parts={{ title: 'lblFrameTitle' }}>
        <UpgradeCom part="m_pCondition" skinName="ConditionLinesSkin" />
      </Section>
    </FaceOff>
  ));

export const RobbedShopSkin = luring(380);
/** Once customers are lured there are no conditions to read, and more to see. */
export const RobbedCustomersSkin = luring(500);

const RUIN = 'FRobbed_Ruin_png';

/** What a fight leads to is told on the bare page. */
export const EffectLinesSkin = skin<UpgradeCom>(({ Group, Column }) => (
  <Group>
    <Column part="m_pGroup" gap={0} left={18} right={18} top={0} />
  </Group>
));

/**
 * A paid fight that wears a building down, under the titles of its conditions and of what it wears. That runs from one
 * picture to the other.
 */
const wearingDown = (
  height: number,
  [conditions, worn]: [number, number],
  [from, to]: [string, string],
  colour: 'green' | 'red',
) =>
  skin<FaceOffView>(
    ({ Section, UpgradeCom, Card, Icon, Meter, Row, Column, Heading, Title, Body, Rich, Cost }, { text }) => (
      <FaceOff
        height={height}
        foot={
          <Row gap={10} horizontalAlign="center">
            <Body text={text('duel.cost')} textColor={colours.soft} />
            <Cost part="cost" />
            <Rich part="m_pTipLbl" size={20} textColor={colours.met} />
          </Row>
        }
      >
        <Section title={text(conditions)} gap={4} paddingTop={0}>
          <UpgradeCom part="m_pCondition" skinName="ConditionLinesSkin" />
        </Section>
        <Card look="gold" gap={12}>
          <Icon source={from} size={80} />
          <Column grow gap={6}>
            <Row>
              <Heading text={text(worn)} textColor={colours.onYellow} grow />
              <Title part="m_animLbl" size={38} textColor={colours.gold} />
            </Row>
            <Meter part="wear" bare slim colour={colour} />
          </Column>
          <Icon source={to} size={80} />
        </Card>
        <UpgradeCom part="m_pEffects" skinName="EffectLinesSkin" />
        <Body
          part="label_tip"
          text={text('strike.protected')}
          textColor={colours.unmet}
          textAlign="center"
          visible={false}
        />
      </FaceOff>
    ),
  );

export const StrikeShopPanelSkin = wearingDown(380, [598520, 598530], [RUIN, 'FShop_Satisfaction_png'], 'green');
export const DevelopmentStrikeSkin = wearingDown(290, [598420, 598430], ['FRobbed_Uproar_png', RUIN], 'red');
