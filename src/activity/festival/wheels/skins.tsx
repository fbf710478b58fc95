import { skin } from '../../../engine/skin/skin.ts';
import { colours, fill, outlined } from '../../../ui/skins/look.ts';
import type { CoinLuckyRoller } from './CoinLuckyRoller.ts';
import { DrawBar, PAGE, PrizeName, Wheel, WheelHead } from './pieces.tsx';
import type { ScoreBar } from './ScoreBar.ts';
import type { ScoreGift } from './ScoreGift.ts';
import { ShowExtraRewardItem } from './ShowExtraRewardItem.ts';
import type { ShowExtraRewardPanel } from './ShowExtraRewardPanel.ts';

export const CoinLuckyRollerSkin = skin<CoinLuckyRoller>(({ Group }) => (
  <Group {...PAGE}>
    <WheelHead name="Coin" title={744151} />
    <Wheel name="Coin" />
    <DrawBar />
    <PrizeName />
  </Group>
));

// ── The score bar and its gifts ──

const TRACK = { x: 34, width: 560 };
/** Where the fill stands when a gift is reached. */
const REACHED = [0.2, 0.475, 0.75, 1];

export const ScoreBarSkin = skin<ScoreBar>(({ Group, Image, Label, Small, ScoreGift: Gift }) => (
  <Group width={660} height={146}>
    <Image source="FWheels_Plate_png" {...fill} />
    <Label part="label_total_score" {...outlined} size={24} left={16} top={8} />
    <Small part="label_tip" {...outlined} size={18} right={16} top={12} />
    <Group part="track" {...TRACK} y={98} height={18}>
      <Image source="FWheels_Track_png" {...fill} />
      <Image part="img_Thumb" source="FWheels_Fill_png" height={18} />
      <Image part="img_light" source="FWheels_Light_png" width={40} height={40} y={-11} />
    </Group>
    <Group part="gifts" {...fill} touchThrough>
      {REACHED.map((share) => (
        <Gift x={TRACK.x + TRACK.width * share - 40} y={38} />
      ))}
    </Group>
  </Group>
));

export const ScoreGiftSkin = skin<ScoreGift>(({ Group, Image, Label }) => (
  <Group width={80} height={104}>
    <Image part="img_gift" width={62} height={62} x={9} y={2} />
    <Image part="img_red" source="FCommon_RedDot_png" x={58} y={0} width={24} height={24} />
    <Label part="label_score" {...outlined} size={18} left={-10} right={-10} bottom={4} textAlign="center" />
  </Group>
));

export const ShowExtraRewardPanelSkin = skin<ShowExtraRewardPanel>(
  ({ Popup, Body, ListBox, Actions, ComButton }, { text }) => (
    <Popup>
      <Body part="lbl_tip" text={text(716906)} textAlign="center" />
      <ListBox part="m_ListView" rowClass={ShowExtraRewardItem} height={350} />
      <Actions>
        <ComButton part="btn_get" currentState="Yellow" visible={false} />
      </Actions>
    </Popup>
  ),
);

export const ShowExtraRewardItemSkin = skin<ShowExtraRewardItem>(
  ({ ListRow, Group, ItemIcon, Column, Body, Small, Heading }) => (
    <ListRow>
      <Group width={92} height={92}>
        <ItemIcon part="m_itemIcon" horizontalCenter={0} verticalCenter={0} />
      </Group>
      <Column grow gap={4}>
        <Body part="m_lblName" bold />
        <Small part="m_lblTime" visible={false} />
      </Column>
      <Heading part="m_lblNum" textColor={colours.gold} />
    </ListRow>
  ),
);
