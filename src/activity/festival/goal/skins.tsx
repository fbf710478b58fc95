import { skin } from '../../../engine/skin/skin.ts';
import { colours, fill, onPlate, outlined } from '../../../ui/skins/look.ts';
import { GoalStop, Land, TakenStamp } from '../../hub/pieces.tsx';
import { PrizeStage } from '../../awards/PrizeStage.tsx';
import type { SevenDayGoalCenter } from './SevenDayGoalCenter.ts';
import type { SevenDayGoalGift } from './SevenDayGoalGift.ts';
import { SevenDayGoalGiftItem } from './SevenDayGoalGiftItem.ts';
import { SevenDayGoalItem } from './SevenDayGoalItem.ts';
import type { SevenDayGoalLogin } from './SevenDayGoalLogin.ts';
import type { SevenDayGoalLoginPreView } from './SevenDayGoalLoginPreView.ts';
import type { SevenDayGoalRewardItem } from './SevenDayGoalRewardItem.ts';
import type { SevenDayGoalTask } from './SevenDayGoalTask.ts';
import { SevenDayGoalTaskItem } from './SevenDayGoalTaskItem.ts';

const page = { width: 646, height: 600 } as const;
/** As high as a reward is drawn, and how much larger those of a login are. */
const REWARD = { height: 212, scale: 1.2 } as const;

export const SevenDayGoalCenterSkin = skin<SevenDayGoalCenter>(
  ({ Popup, Group, Image, Row, Label, Small, List, YTabBar, PageStack }, { text }) => (
    <Popup width={714} maxHeight={Infinity} gap={10}>
      <Row gap={12} height={212}>
        <List
          part="listDays"
          rowClass={SevenDayGoalItem}
          virtual={false}
          layout="tile"
          columns={3}
          gap={8}
          width={402}
          height={212}
        />
        <Group part="groupLastDay" width={232} height={212} touchEnabled>
          <Image source="FGoal_LastDay_png" {...fill} />
          <Image part="imgLastDay" {...fill} />
          <Image part="imgBuilding" width={158} height={180} horizontalCenter={0} bottom={42} />
          <Label
            text={text('goal.lastDay')}
            size={22}
            bold
            textColor={colours.white}
            left={10}
            right={10}
            bottom={10}
            textAlign="center"
            fit="shrink"
          />
          <Image part="dotLastDay" source="FCommon_RedDot_png" right={2} top={2} visible={false} />
        </Group>
      </Row>
      <Small text={text('goal.claimBy')} textAlign="center" />
      <Group height={68}>
        <Image source="FGoal_TabBar_png" {...fill} />
        <YTabBar part="tabs" gap={0} height={64} left={3} top={4} />
        <Group part="tabDots" left={3} right={3} top={-6} height={30} touchEnabled={false} touchChildren={false}>
          {[0, 1, 2, 3].map((n) => (
            <Image source="FCommon_RedDot_png" x={160 * n + 132} visible={false} />
          ))}
        </Group>
      </Group>
      <PageStack part="pages" {...page} />
    </Popup>
  ),
);

export const SevenDayGoalItemSkin = skin<SevenDayGoalItem>(({ Group, Image, Label }) => (
  <Group width={128} height={102}>
    <Image source="FGoal_Day_png" {...fill} />
    <Image part="imgBg" {...fill} />
    <Label part="lblDay" size={25} bold {...onPlate(8)} fit="shrink" />
    <Image part="imgDot" source="FCommon_RedDot_png" right={0} top={0} />
  </Group>
));

/** What the day brings floats above the parcel that it was in, which is opened by a tap on itself or on the button. */
export const SevenDayGoalLoginSkin = skin<SevenDayGoalLogin>(
  ({ Group, Image, Row, Column, Label, ComButton }, { text }) => (
    <Group {...page}>
      <Image source="FGoalWelcome_Sky_png" {...fill} />
      <Column left={20} right={20} top={10} gap={0}>
        <Label part="lblTitle" {...outlined} size={44} stroke={6} textAlign="center" />
        <Label text={text('goal.welcome')} {...outlined} size={23} textAlign="center" fit="shrink" />
      </Column>
      <Image part="imgGift" source="FGoalWelcome_Gift_png" horizontalCenter={0} bottom={0} />
      <Row part="rewardGroup" gap={14} horizontalCenter={0} top={100} height={REWARD.height * REWARD.scale} />
      <Row horizontalCenter={0} bottom={24} height={84}>
        <ComButton part="btnGet" currentState="Yellow" />
        <Group part="hasGet" width={190} height={64} visible={false}>
          <Image source="FActivityHub_Stamp_png" {...fill} />
          <Label text={text(718212)} size={26} bold textColor={colours.met} {...onPlate(10)} />
        </Group>
      </Row>
    </Group>
  ),
);

export const SevenDayRewardItemSkin = skin<SevenDayGoalRewardItem>(({ Group, Image, ItemIcon, Label }) => (
  <Group width={142} height={212}>
    <Image source="FCommon_ListItemBg_png" {...fill} />
    <ItemIcon part="icon" horizontalCenter={0} y={10} />
    <Label part="lblTime" size={20} {...outlined} left={8} right={8} top={14} textAlign="center" visible={false} />
    <Label part="lblNum" size={24} {...outlined} right={16} top={106} />
    <Label
      part="lblName"
      size={21}
      bold
      textColor={colours.text}
      left={5}
      right={5}
      top={142}
      bottom={12}
      textAlign="center"
      verticalAlign="middle"
      lineSpacing={-4}
      maxLines={2}
    />
  </Group>
));

export const SevenDayGoalLoginPreViewSkin = skin<SevenDayGoalLoginPreView>(
  ({ Popup, Image, Row, Actions, ComButton }, { text }) => (
    <Popup>
      <PrizeStage place="parachute">
        <Image source="FPrizes_Gift_png" horizontalCenter={0} top={10} />
      </PrizeStage>
      <Row part="rewardGroup" gap={1} horizontalAlign="center" height={212} />
      <Actions>
        <ComButton part="btnClose" currentState="Yellow" text={text(744211)} />
      </Actions>
    </Popup>
  ),
);

export const SevenDayGoalTaskSkin = skin<SevenDayGoalTask>(({ Column, ListBox }) => (
  <Column {...page}>
    <Land>
      <ListBox part="tasks" rowClass={SevenDayGoalTaskItem} rowSpacing={0} {...fill} />
    </Land>
  </Column>
));

export const SevenDayGoalTaskItemSkin = skin<SevenDayGoalTaskItem>(({ Heading, Body }) => (
  <GoalStop>
    <Heading part="lblTitle" size={24} textAlign="center" />
    <Body part="lblProgress" bold textAlign="center" />
  </GoalStop>
));

export const SevenDayGoalGiftSkin = skin<SevenDayGoalGift>(({ Group, Image, ListBox }, { text }) => (
  <Group {...page}>
    <Image source="FGoalStall_Stall_png" {...fill} />
    <ListBox
      isShort
      part="gifts"
      rowClass={SevenDayGoalGiftItem}
      empty={text('goal.noGifts')}
      hasSky={false}
      left={6}
      right={6}
      top={228}
      bottom={0}
    />
  </Group>
));

/** A card before the counter: the goods in the light, and below them what they cost. */
export const SevenDayGoalGiftItemSkin = skin<SevenDayGoalGiftItem>(
  ({ Group, Image, ItemIcon, Column, Row, Icon, Heading, Label, Small, Body, ComButton }) => (
    <Group width={204} height={364}>
      <Image source="FGoalStall_Card_png" {...fill} />
      <ItemIcon part="icon" scaleX={1.12} scaleY={1.12} horizontalCenter={0} top={22} />
      <Label part="lblTime" {...outlined} size={21} left={10} right={10} top={146} textAlign="center" />
      <Column left={8} right={8} top={183} bottom={80} gap={0} verticalAlign="middle">
        <Heading part="lblName" size={22} textAlign="center" lineSpacing={-3} maxLines={2} maxHeight={41} />
        <Row gap={6} horizontalAlign="center">
          <Group width={54} height={26}>
            <Body part="lblFullPrice" size={22} textColor={colours.soft} {...onPlate(0)} />
            <Image source="FGoal_Strike_png" left={4} right={4} height={3} verticalCenter={0} />
          </Group>
          <Small part="lblPrice" size={20} />
        </Row>
        <Row gap={6} horizontalAlign="center">
          <Icon source="FCommon_Gold_png" size={34} />
          <Heading part="lblNewPrice" size={32} textColor={colours.gold} />
        </Row>
      </Column>
      <Column left={16} right={16} bottom={14} horizontalAlign="center">
        <ComButton part="btnBuy" currentState="SYellow" width={168} />
        <TakenStamp />
      </Column>
    </Group>
  ),
);
