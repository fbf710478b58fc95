import { skin } from '../../engine/skin/skin.ts';
import { cast, colours, fill } from '../../ui/skins/look.ts';
import type { MoneyRadioBtn } from './MoneyRadioBtn.ts';
import type { RoleMoneyInfo } from './RoleMoneyInfo.ts';
import { RoleMoneyInfoItem } from './RoleMoneyInfoItem.ts';
import type { RoleMoneyLog } from './RoleMoneyLog.ts';
import { RoleMoneyLogItem } from './RoleMoneyLogItem.ts';

export const MoneyInfoSkin = skin<RoleMoneyInfo>(({ Page, ListBox }) => (
  <Page room="FRoom_Office_png">
    <ListBox inRoom="light" part="kinds" rowClass={RoleMoneyInfoItem} />
  </Page>
));

export const MoneyInfoItemSkin = skin<RoleMoneyInfoItem>(
  ({ Group, Image, FrameImage, Icon, Column, Tiles, Heading, Label, Body, Small }, { data }) => (
    <Group>
      <FrameImage source="FCommon_ListItemBg_png" {...fill} />
      <Image source="FMainRole_Purse_png" left={6} right={6} top={6} height={142} tint={data((kind) => kind.ground)} />
      <Icon part="imgMoney" size={124} left={30} top={14} />
      <Column left={186} right={24} top={18} gap={0}>
        <Heading part="lblHolding" {...cast()} />
        <Label part="lblAmount" size={64} {...cast()} stroke={6} fit="shrink" />
      </Column>
      <Column left={24} right={18} top={158} bottom={22} gap={8}>
        <Body part="lblUsage" bold />
        <Small part="lblWays" />
        <Tiles part="grpWays" columns={2} gap={8} horizontalAlign="left" />
      </Column>
    </Group>
  ),
);

/** The till prints what came and went. The filters come last, so that the open list of kinds lies over the records. */
export const MoneyLogSkin = skin<RoleMoneyLog>(
  ({ Group, Image, Page, Row, ListBox, SelectTag, MoneyRadioBtn }, { text }) => (
    <Group width={690} height={900}>
      <Page {...fill} height={NaN} gap={0} room="FMoneyLog_CounterWalls_png">
        <Group height={74} />
        <Image source="FMoneyLog_Gold_png" />
        <Group grow>
          <Image source="FMoneyLog_Receipt_png" width={622} horizontalCenter={0} top={-8} bottom={2} />
          <ListBox
            inRoom="light"
            part="records"
            rowClass={RoleMoneyLogItem}
            rowSpacing={0}
            empty={text('moneyLog.empty')}
            emptyPicture="FCat_Paper_png"
            left={40}
            right={40}
            top={4}
            bottom={26}
          />
        </Group>
      </Page>
      <Row right={16} top={16} gap={8}>
        <MoneyRadioBtn part="btnAll" name="0" />
        <MoneyRadioBtn part="btnGains" name="1" />
        <MoneyRadioBtn part="btnCosts" name="2" />
      </Row>
      <SelectTag part="kinds" left={16} top={16} width={230} />
    </Group>
  ),
);

export const MoneyRadioBtnSkin = skin<MoneyRadioBtn>(({ Group, Image, Heading }) => (
  <Group width={128} height={62}>
    <Image source="FCommon_TagOff_png" {...fill} states={{ down: { source: 'FCommon_ButtonSBlue_png' } }} />
    <Heading
      part="lblTitle"
      size={24}
      textAlign="center"
      fit="shrink"
      left={10}
      right={10}
      verticalCenter={-1}
      states={{ down: { textColor: colours.white } }}
    />
  </Group>
));

/** An entry on the receipt. */
export const MoneyLogItemSkin = skin<RoleMoneyLogItem>(({ Group, Image, Column, Row, Icon, Rich, Heading, Small }) => (
  <Group>
    <Group part="ContentGroup" {...fill}>
      <Row left={4} right={4} top={10} bottom={14}>
        <Icon part="imgMoney" size={64} />
        <Column grow gap={2}>
          <Row>
            <Rich part="richReason" bold size={26} grow />
            <Heading part="lblAmount" size={33} textAlign="right" />
          </Row>
          <Row>
            <Small part="lblTime" size={21} grow />
            <Small part="lblBalance" size={21} textAlign="right" />
          </Row>
        </Column>
      </Row>
      <Image source="FMoneyLog_Dashes_png" width={576} height={4} bottom={0} />
    </Group>
  </Group>
));
