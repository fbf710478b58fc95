import { piece, skin } from '../../engine/skin/skin.ts';
import { colours, fill, outlined } from '../../ui/skins/look.ts';
import type { ActivityReItem } from './ActivityReItem.ts';
import type { ActivityReItemUnCommon } from './ActivityReItemUnCommon.ts';
import type { AwardItemInfo } from './AwardItemInfo.ts';
import { onStage, PrizeStage } from './PrizeStage.tsx';
import type { RankRewardRow } from './RankRewardRow.ts';

export const AwardItemInfoSkin = skin<AwardItemInfo>(
  ({ Popup, ItemIcon, Title, Rich, Body, Actions, ComButton }, { text }) => (
    <Popup>
      <PrizeStage place="belt">
        <ItemIcon part="item_icon" {...onStage} />
      </PrizeStage>
      <Title part="txt_showName" textAlign="center" />
      <Rich part="text_content" textAlign="center" />
      <Body
        part="lblIntro"
        text={text(509062)}
        underline
        touchEnabled
        height={60}
        textAlign="center"
        verticalAlign="middle"
      />
      <Actions>
        <ComButton part="ConfirmBtn" currentState="Yellow" text={text(720251)} />
      </Actions>
    </Popup>
  ),
);

const TILE = 88;

const Face = piece<object, ActivityReItem>((_, { Group, Label, ItemIcon, CCImage }) => (
  <Group {...fill}>
    <ItemIcon part="Img_Item" scaleX={0.66} scaleY={0.66} x={1} y={-2} />
    <CCImage part="Img_Coin" horizontalCenter={0} verticalCenter={-3} />
    <Label
      part="lbl_time"
      size={22}
      {...outlined}
      stroke={2}
      left={-8}
      right={-8}
      top={4}
      textAlign="center"
      visible={false}
    />
    <Label part="Lbl_Num" size={22} {...outlined} left={3} right={9} bottom={6} textAlign="right" fit="shrink" />
    <Label
      part="lbl_name"
      size={20}
      textColor={colours.text}
      left={-16}
      right={-16}
      top={TILE + 4}
      maxLines={2}
      textAlign="center"
      visible={false}
    />
  </Group>
));

export const ActivityReItemSkin = skin<ActivityReItem>(({ Group, Image }) => (
  <Group width={TILE} height={TILE}>
    <Image part="itemBg" {...fill} />
    <Face />
  </Group>
));

export const ActivityReItemUnCommonSkin = skin<ActivityReItemUnCommon>(({ Group, Image }) => (
  <Group width={TILE} height={TILE}>
    <Image part="itemBg" {...fill} />
    <Face />
  </Group>
));

/** A place and what it wins, on a step of a podium with the place on its front. */
export const WinnersStep = piece<object, RankRewardRow<never>>((_, { Group, Image, Label, Row, ActivityReItem }) => (
  <Group height={206}>
    <Image part="imgPlate" {...fill} />
    <Group width={128} height={128} left={14} top={14}>
      <Image part="imgPlace" {...fill} />
      <Label part="lblFirst" size={38} bold textColor={colours.text} horizontalCenter={0} verticalCenter={0} />
    </Group>
    <Row part="rewardGroup" gap={8} left={158} top={2} height={134} verticalAlign="middle">
      {Array.from({ length: 5 }, () => (
        <ActivityReItem />
      ))}
    </Row>
    <Label part="lblPlace" {...outlined} stroke={5} size={32} left={28} right={28} bottom={12} fit="shrink" />
  </Group>
));
