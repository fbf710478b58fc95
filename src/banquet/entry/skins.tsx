import { skin } from '../../engine/skin/skin.ts';
import { colours, fill, outlined } from '../../ui/skins/look.ts';
import { FamousBanquetCreateItem } from './FamousBanquetCreateItem.ts';
import type { FamousBanquetCreateView } from './FamousBanquetCreateView.ts';
import { FamousBanquetInviteItem } from './FamousBanquetInviteItem.ts';
import type { FamousBanquetInviteView } from './FamousBanquetInviteView.ts';
import { FamousBanquetJoinItem } from './FamousBanquetJoinItem.ts';
import type { FamousBanquetJoinView } from './FamousBanquetJoinView.ts';
import { FamousBanquetPartyTipsItem } from './FamousBanquetPartyTipsItem.ts';
import type { FamousBanquetPartyTipsView as PartyTips } from './FamousBanquetPartyTipsView.ts';

const BANNER = { width: 658, height: 186 } as const;
const onBanner = { ...outlined, strokeColor: 0x3d1630, size: 22 } as const;

export const FamousBanquetInviteViewSkin = skin<FamousBanquetInviteView>(
  ({ Page, Group, Image, Row, Label, Field, ListBox, ComButton }, { text }) => (
    <Page>
      <Group width={658} height={190}>
        <Image source="FB_Poster_png" {...fill} />
        <Label
          text={text('banquet.intro')}
          {...onBanner}
          size={24}
          lineSpacing={6}
          left={24}
          width={350}
          verticalCenter={0}
        />
      </Group>
      <Row>
        <Field part="searchLabel" grow />
        <ComButton part="m_pSearchBtn" currentState="MBlue" />
      </Row>
      <ListBox
        part="m_itemList"
        parts={{ line: 'lblEmpty' }}
        rowClass={FamousBanquetInviteItem}
        tiles={2}
        rowSpacing={8}
        empty={text('banquet.listEmpty')}
        emptyPicture="FCat_Plate_png"
      />
      <Group part="img_create" height={104}>
        <Image source="FB_CreateBtn_png" {...fill} />
        <Label
          text={text('banquet.hold')}
          {...onBanner}
          size={34}
          stroke={5}
          left={150}
          right={150}
          verticalCenter={-2}
          textAlign="center"
          fit="shrink"
        />
      </Group>
    </Page>
  ),
);

/** An invitation with its host's portrait. */
export const FamousBanquetInviteItemSkin = skin<FamousBanquetInviteItem>(
  ({ Group, Image, RoleHead, Column, Heading, Body, Label, ComButton }) => (
    <Group width={325} height={264}>
      <Image part="img_BG" {...fill} />
      <Label
        part="lbl_type"
        {...outlined}
        size={25}
        stroke={4}
        left={16}
        right={16}
        y={20}
        textAlign="center"
        fit="shrink"
      />
      <RoleHead part="roleHead" scaleX={0.76} scaleY={0.76} x={20} y={72} />
      <Column gap={4} x={122} y={66} width={190}>
        <Heading part="lbl_name" size={21} fit="auto" lineSpacing={0} height={48} verticalAlign="middle" />
        <Body part="lbl_num" size={20} textColor={colours.soft} fit="shrink" />
        <Body part="lbl_time" size={20} textColor={colours.soft} fit="shrink" />
      </Column>
      <ComButton part="btn_join" width={170} horizontalCenter={0} bottom={12} />
    </Group>
  ),
);

export const FamousBanquetCreateViewSkin = skin<FamousBanquetCreateView>(({ Page, ListBox, Actions, ComButton }) => (
  <Page>
    <ListBox part="m_list" rowClass={FamousBanquetCreateItem} />
    <Actions>
      <ComButton part="btn_create" currentState="Yellow" />
    </Actions>
  </Page>
));

export const FamousBanquetCreateItemSkin = skin<FamousBanquetCreateItem>(
  ({ Group, Image, Label, Column, Row, Icon }) => (
    <Group {...BANNER}>
      <Group part="ContentGroup" {...fill}>
        <Image part="img_BG" {...fill} />
        <Label part="lbl_name" {...onBanner} size={32} stroke={5} left={24} top={18} width={400} fit="shrink" />
        <Group part="Group_PartyInfo" {...fill} touchThrough>
          <Column gap={4} left={24} top={70} width={330}>
            <Label part="lbl_people_num" {...onBanner} />
            <Label part="lbl_time" {...onBanner} />
            <Label part="lbl_target" {...onBanner} />
          </Column>
          <Group left={214} bottom={14} height={50} touchThrough>
            <Image source="FB_Price_png" {...fill} />
            <Row left={16} right={16} verticalCenter={0} gap={8}>
              <Label part="lbl_cost_title" size={20} textColor={colours.onYellow} />
              <Icon part="img_money" size={34} />
              <Label part="lbl_cost" size={26} bold textColor={colours.onYellow} />
            </Row>
          </Group>
        </Group>
        <Group part="Group_Mask" {...fill} touchThrough>
          <Image source="FB_Veil_png" {...fill} />
          <Icon source="img_lock_png" size={60} right={96} y={14} />
          <Label
            part="lbl_tips_1"
            {...onBanner}
            size={25}
            left={78}
            right={78}
            y={94}
            textAlign="center"
            fit="shrink"
          />
          <Label part="lbl_tips_2" {...onBanner} left={20} right={20} y={134} textAlign="center" />
        </Group>
        <Icon part="btn_tips" source="FCommon_Help_png" size={58} right={12} bottom={12} touchEnabled />
      </Group>
      <Image source="FB_Chosen_png" {...fill} visible={false} states={{ selected: { visible: true } }} />
    </Group>
  ),
);

export const FamousBanquetJoinViewSkin = skin<FamousBanquetJoinView>(
  ({ Popup, Group, Image, Row, Body, Icon, ListBox, Actions, ComButton }, { text }) => (
    <Popup>
      <Group height={216}>
        <Image source="FB_Welcome_png" {...fill} />
      </Group>
      <Row>
        <Body text={text('banquet.joinHint')} size={25} bold grow />
        <Icon part="btn_tips" source="FCommon_Help_png" size={60} touchEnabled />
      </Row>
      <ListBox part="m_list" rowClass={FamousBanquetJoinItem} tiles={3} rowSpacing={10} height={356} />
      <Actions>
        <ComButton part="btn_join" currentState="Yellow" />
      </Actions>
    </Popup>
  ),
);

/** A gift in its niche, with the price below. */
export const FamousBanquetJoinItemSkin = skin<FamousBanquetJoinItem>(
  ({ Group, Image, Icon, Column, Row, Heading, Small, Body }) => (
    <Group width={184} height={346}>
      <Image source="FB_JoinNiche_png" {...fill} />
      <Icon part="img_joinType" size={142} horizontalCenter={0} y={10} />
      <Column left={7} right={7} top={172} gap={2}>
        <Heading part="lbl_name" size={23} textAlign="center" fit="wrap" height={54} verticalAlign="middle" />
        <Body part="lbl_socialScore" size={20} textColor={colours.met} textAlign="center" fit="shrink" />
        <Body part="lbl_atmosphere" size={20} textColor={colours.gold} textAlign="center" fit="shrink" />
        <Row gap={4} horizontalAlign="center">
          <Small part="lbl_cost_title" size={20} />
          <Icon part="img_money" size={32} />
          <Heading part="lbl_cost" size={25} />
        </Row>
      </Column>
      <Image source="FCommon_Chosen_png" {...fill} visible={false} states={{ selected: { visible: true } }} />
    </Group>
  ),
);

export const FamousBanquet_FamousBanquetPartyTipsView = skin<PartyTips>(
  ({ Popup, Banner, Body, ListBox, Actions, ComButton }, { text }) => (
    <Popup>
      <Banner scene="Feast" presenter="Hostess" picture="FB_Gifts_png" pictureSize={100}>
        <Body part="lbl_tips_1" size={25} />
      </Banner>
      <ListBox part="itemList" rowClass={FamousBanquetPartyTipsItem} tiles={3} height={230} />
      <Actions>
        <ComButton part="btn_OK" currentState="Yellow" text={text(711003)} />
      </Actions>
    </Popup>
  ),
);
