import { skin } from '../../engine/skin/skin.ts';
import { colours, fill, outlined } from '../../ui/skins/look.ts';
import type { FamousBanquetBlessBagView } from './FamousBanquetBlessBagView.ts';
import { FamousBanquetBlessItem } from './FamousBanquetBlessItem.ts';
import { FamousBanquetBlessRewardItem } from './FamousBanquetBlessRewardItem.ts';
import { FamousBanquetBlessTabItem } from './FamousBanquetBlessTabItem.ts';
import type { FamousBanquetBlessView } from './FamousBanquetBlessView.ts';
import type { FamousBanquetFortune } from './FamousBanquetFortune.ts';
import { FamousBanquetFortuneItem } from './FamousBanquetFortuneItem.ts';

export const FamousBanquetBlessViewSkin = skin<FamousBanquetBlessView>(
  ({ Popup, Group, Image, Label, ListBox, Section, Actions, ComButton }, { text }) => (
    <Popup width={690} gap={12}>
      <ListBox part="list_tab" rowClass={FamousBanquetBlessTabItem} tiles={3} height={72} />
      <Group height={310}>
        <Image source="FB_BlessScene_png" {...fill} />
        <Label
          text={text('banquet.blessHint')}
          {...outlined}
          strokeColor={0x7d1a24}
          size={23}
          left={20}
          right={20}
          y={20}
          textAlign="center"
        />
        <ListBox
          part="list_bless"
          rowClass={FamousBanquetBlessItem}
          tiles={4}
          left={10}
          right={10}
          y={66}
          height={226}
        />
      </Group>
      <Section title={text('banquet.blessPrize')}>
        <ListBox part="list_reward" rowClass={FamousBanquetBlessRewardItem} tiles={3} height={200} />
      </Section>
      <Actions>
        <ComButton part="btn_bless" currentState="Blue" />
      </Actions>
    </Popup>
  ),
);

export const FamousBanquetBlessTabSkin = skin<FamousBanquetBlessTabItem>(({ Group, Image, Heading }) => (
  <Group width={198} height={66}>
    <Image source="FB_Theme_png" {...fill} states={{ selected: { source: 'FB_ThemeOn_png' } }} />
    <Heading
      part="lbl_title"
      textColor={0x8a2438}
      textAlign="center"
      left={10}
      right={10}
      verticalCenter={0}
      fit="shrink"
      states={{ selected: { textColor: colours.white } }}
    />
  </Group>
));

export const FamousBanquet_FamousBanquetBlessItem = skin<FamousBanquetBlessItem>(({ Group, Image, Icon, Label }) => (
  <Group width={136} height={222}>
    <Image source="FB_BlessCard_png" {...fill} />
    <Icon part="img_icon" size={112} horizontalCenter={0} y={14} />
    <Label part="lbl_num" {...outlined} size={30} right={12} y={96} />
    <Label
      part="lbl_name"
      size={20}
      bold
      textColor={0x8a2438}
      left={8}
      right={8}
      top={138}
      bottom={10}
      textAlign="center"
      verticalAlign="middle"
      fit="auto"
    />
  </Group>
));

export const FamousBanquetBlessBagSkin = skin<FamousBanquetBlessBagView>(
  ({ Popup, Group, Image, Icon, Rich, Row, Heading, ListBox, ComButton }, { text }) => (
    <Popup width={660}>
      <Group height={280}>
        <Image source="FB_BagScene_png" {...fill} />
        <Icon part="img_bag" source="FB_BlessBag_png" size={200} horizontalCenter={0} y={44} />
        <Group part="grp_effect" width={278} height={278} horizontalCenter={0} touchThrough />
      </Group>
      <Rich part="lbl_tip" textAlign="center" />
      <ListBox part="list_bless" rowClass={FamousBanquetBlessItem} tiles={4} height={226} />
      <Row gap={20} horizontalAlign="center" paddingTop={8}>
        <Icon source="FCommon_Gold_png" size={44} />
        <Heading part="lbl_cost" size={32} textColor={colours.gold} />
        <ComButton part="btn_bless" currentState="Yellow" text={text(725426)} />
      </Row>
    </Popup>
  ),
);

export const FamousBanquetFortuneSkin = skin<FamousBanquetFortune>(
  ({ Popup, Group, Image, Rich, Small, Heading, ListBox }, { text }) => (
    <Popup>
      <Group height={290}>
        <Image source="FB_FortuneScene_png" {...fill} />
      </Group>
      <Rich part="lbl_question" size={26} bold textColor={colours.text} textAlign="center" minHeight={110} />
      <ListBox part="list_answer" rowClass={FamousBanquetFortuneItem} height={200} />
      <Small text={text('banquet.fortuneHint')} textAlign="center" />
      <Heading part="lbl_time" size={23} textColor={colours.gold} textAlign="center" />
    </Popup>
  ),
);

export const FamousBanquet_FamousBanquetFortuneItem = skin<FamousBanquetFortuneItem>(({ ListRow, Heading }) => (
  <ListRow height={90} selectable look="gold">
    <Heading part="lbl_answer" textAlign="center" fit="shrink" grow />
  </ListRow>
));
