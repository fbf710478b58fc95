import { skin } from '../../engine/skin/skin.ts';
import { colours, fill, outlined } from '../../ui/skins/look.ts';
import { FamousBanquetFireworksItem } from './FamousBanquetFireworksItem.ts';
import type { FamousBanquetFireworksView } from './FamousBanquetFireworksView.ts';

export const FamousBanquetFireworksViewSkin = skin<FamousBanquetFireworksView>(
  ({ Popup, Group, Image, Label, ListBox }, { text }) => (
    <Popup>
      <Group height={210}>
        <Image source="FB_Night_png" {...fill} />
        <Label
          text={text('banquet.fireworksHint')}
          {...outlined}
          strokeColor={0x141b45}
          stroke={6}
          size={25}
          left={24}
          right={24}
          bottom={18}
          textAlign="center"
        />
      </Group>
      <ListBox part="list_fireworks" rowClass={FamousBanquetFireworksItem} height={520} />
    </Popup>
  ),
);

export const FamousBanquetFireworksItemSkin = skin<FamousBanquetFireworksItem>(
  ({ ListRow, Icon, Column, Row, Heading, Body, ComButton }) => (
    <ListRow well height={160} gap={14}>
      <Icon part="img_icon" size={136} />
      <Column grow gap={4}>
        <Heading part="lbl_name" fit="shrink" />
        <Body part="lbl_atmosphere" size={21} textColor={colours.gold} fit="shrink" />
        <Body part="lbl_social" size={21} textColor={colours.met} fit="shrink" />
      </Column>
      <Column width={150} gap={6} horizontalAlign="center">
        <Row gap={6}>
          <Icon source="FCommon_Gold_png" size={34} />
          <Heading part="lbl_cost" />
        </Row>
        <ComButton part="btn_buy" currentState="SYellow" />
      </Column>
    </ListRow>
  ),
);
