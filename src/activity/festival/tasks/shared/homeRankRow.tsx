import { skin } from '../../../../engine/skin/skin.ts';
import { colours, fill, onPlate } from '../../../../ui/skins/look.ts';
import type { HomeRankItem } from './HomeRankItem.ts';

/** The skin of a `HomeRankItem`. */
export const homeRankRow = () =>
  skin<HomeRankItem<never>>(({ Group, Image, Row, Label, RoleHead, Column, Heading, Small, Body }) => (
    <Group height={154}>
      <Group part="ContentGroup" {...fill}>
        <Image part="bg_image" {...fill} />
        <Row left={18} right={18} verticalCenter={0} gap={12}>
          <Group width={80} height={80}>
            <Image part="cup_image" {...fill} />
            <Label part="rank_label" size={26} bold {...onPlate(14)} fit="shrink" />
          </Group>
          <RoleHead part="roleHead" scaleX={0.8} scaleY={0.8} />
          <Column grow gap={4}>
            <Heading part="name_label" fit="shrink" />
            <Body part="level_label" textColor={colours.soft} fit="shrink" />
            <Small part="server_label" fit="shrink" />
          </Column>
          <Heading part="income_label" size={23} textColor={colours.gold} textAlign="right" />
        </Row>
      </Group>
    </Group>
  ));
