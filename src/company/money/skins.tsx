import { skin } from '../../engine/skin/skin.ts';
import { colours, fill } from '../../ui/skins/look.ts';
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
  ({ Group, Card, Banner, Column, Heading, Title, Body, Small }) => (
    <Group>
      <Card column gap={12} {...fill}>
        <Banner scene="Bank" parts={{ picture: 'imgMoney' }} pictureSize={104} gap={2}>
          <Heading part="lblHolding" />
          <Title part="lblAmount" size={44} />
        </Banner>
        <Column paddingLeft={8} paddingRight={8} gap={8}>
          <Body part="lblUsage" />
          <Small part="lblWays" bold />
          <Column part="grpWays" gap={10} />
        </Column>
      </Card>
    </Group>
  ),
);

/** The filters come last, so that the open list of kinds lies over the records. */
export const MoneyLogSkin = skin<RoleMoneyLog>(({ Group, Page, Row, ListBox, SelectTag, MoneyRadioBtn }, { text }) => (
  <Group width={690} height={900}>
    <Page room="FRoom_Office_png">
      <Group height={62} />
      <ListBox
        inRoom="light"
        part="records"
        rowClass={RoleMoneyLogItem}
        empty={text('moneyLog.empty')}
        emptyPicture="FCat_Paper_png"
      />
    </Page>
    <Row right={16} top={16} gap={8}>
      <MoneyRadioBtn part="btnAll" name="0" />
      <MoneyRadioBtn part="btnGains" name="1" />
      <MoneyRadioBtn part="btnCosts" name="2" />
    </Row>
    <SelectTag part="kinds" left={16} top={16} width={230} />
  </Group>
));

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

export const MoneyLogItemSkin = skin<RoleMoneyLogItem>(({ ListRow, Column, Row, Icon, Rich, Heading, Small }) => (
  <ListRow gap={14}>
    <Icon part="imgMoney" size={52} />
    <Column grow gap={4}>
      <Row>
        <Rich part="richReason" bold grow />
        <Heading part="lblAmount" size={24} textAlign="right" />
      </Row>
      <Row>
        <Small part="lblTime" grow />
        <Small part="lblBalance" textAlign="right" />
      </Row>
    </Column>
  </ListRow>
));
