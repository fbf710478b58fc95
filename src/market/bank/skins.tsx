import type { TextKey } from '../../core/words.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { type Part, piece, skin } from '../../engine/skin/skin.ts';
import { cast, colours, fill, onPlate, outlined } from '../../ui/skins/look.ts';
import type { BankCreditLoan } from './BankCreditLoan.ts';
import type { BankPersonal } from './BankPersonal.ts';
import type { BankPledgeLoan } from './BankPledgeLoan.ts';
import type { BankRepay } from './BankRepay.ts';
import type { BankRepayBuilding } from './BankRepayBuilding.ts';
import type { BankRepayItem } from './BankRepayItem.ts';
import type { BankRepayBuildingItem, PledgeItem, PledgeShopItem } from './pledgeRows.ts';
import type { PledgeShop } from './PledgeShop.ts';

/** On the bank's paper. */
const INK = 0x1f5c4a;
const CASH = 'FCommon_Cash_png';
const shopPicture = { width: 98, height: 112 } as const;
const placeLink = {
  textColor: colours.met,
  underline: true,
  height: 48,
  verticalAlign: 'middle',
  fit: 'shrink',
} as const;

/** A line on the lower half of a box. */
const inBox = { size: 22, left: 12, right: 12, textAlign: 'center', fit: 'shrink' } as const;

/** One of the three facts below the cheque. */
const Fact = piece<{ part: Part<BankCreditLoan, Label>; caption: TextKey; textColor?: number }, BankCreditLoan>(
  ({ part, caption, textColor }, { Card, Small, Heading }, { text }) => (
    <Card column grow gap={2}>
      <Small text={text(caption)} textAlign="center" fit="shrink" />
      <Heading part={part} size={30} textColor={textColor} textAlign="center" fit="shrink" />
    </Card>
  ),
);

export const BankCreditLoanSkin = skin<BankCreditLoan>(
  (
    { Page, Group, Image, Label, Heading, Body, Row, Card, SelectProgress, Rich, Space, Actions, ComButton },
    { text },
  ) => (
    <Page room="FRoom_VaultWallsGold_png">
      <Group width={658} height={340}>
        <Image source="FBank_Cheque_png" />
        <Heading text={text('bank.creditTitle')} textColor={INK} left={118} right={40} y={38} fit="shrink" />
        <Body part="lbl_payee" textColor={INK} left={44} right={210} y={112} fit="shrink" />
        <Label
          part="lbl_amount"
          size={92}
          {...outlined}
          stroke={9}
          strokeColor={INK}
          x={44}
          y={160}
          width={420}
          fit="shrink"
        />
      </Group>
      <Card column>
        <Group height={122}>
          <SelectProgress part="slider" horizontalCenter={0} bottom={0} />
          <Body part="lbl_loan_limit" text={text('bank.limit')} {...onPlate(0)} />
        </Group>
      </Card>
      <Row gap={10}>
        <Fact part="canLoanMoney" caption="bank.available" textColor={colours.met} />
        <Fact part="loanMoney" caption="bank.owed" />
        <Fact part="lbl_interest" caption="bank.interest" />
      </Row>
      <Rich part="lbl_tip" size={22} textAlign="center" />
      <Space />
      <Actions paddingTop={0}>
        <ComButton part="cb_loanBtn" currentState="Yellow" text={text(740422)} />
      </Actions>
    </Page>
  ),
);

export const BankPledgeLoanSkin = skin<BankPledgeLoan>(
  ({ Page, Group, Image, Row, Icon, Title, Card, Small, Heading, Rich, ListBox, Actions, ComButton }, { text }) => {
    const fact = (part: 'usable_remain_num' | 'lbl_interest', caption: TextKey) => (
      <Card grow gap={10}>
        <Small text={text(caption)} fit="shrink" grow />
        <Heading part={part} size={32} />
      </Card>
    );
    return (
      <Page room="FRoom_VaultWalls_png" gap={10}>
        <Group height={166}>
          <Image source="FBank_Plate_png" {...fill} />
          <Heading text={text('bank.owed')} {...cast()} horizontalCenter={-4} y={22} />
          <Row gap={10} horizontalCenter={-4} y={60}>
            <Icon source={CASH} size={66} />
            <Title part="lbl_dedt_num" {...cast()} stroke={6} textColor={0xffe27a} size={62} />
          </Row>
        </Group>
        <Row gap={10}>
          {fact('usable_remain_num', 'bank.slots')}
          {fact('lbl_interest', 'bank.interest')}
        </Row>
        <Group height={463}>
          <Image part="imgLockers" source="FBank_Lockers_png" {...fill} />
          <ListBox
            isShort
            part="list_building"
            parts={{ line: 'lbl_has_pledge' }}
            inRoom="dark"
            tiles={3}
            rowSpacing={6}
            left={0}
            right={0}
            top={10}
            bottom={14}
            empty={text('bank.nothingPledged')}
            emptyPicture="FCat_Shop_png"
          />
        </Group>
        <Rich part="lbl_description" size={22} bold textAlign="center" />
        <Actions paddingTop={0}>
          <ComButton part="cb_select_shop" currentState="Yellow" text={text(740437)} />
        </Actions>
      </Page>
    );
  },
);

/** A shop in the bank's keeping: its box stands open. */
export const PledgeItemSkin = skin<PledgeItem>(({ Group, Image, Heading, Body }) => (
  <Group width={208} height={216}>
    <Image source="FBank_Locker_png" {...fill} />
    <Image part="img_icon" width={102} height={116} horizontalCenter={0} y={2} />
    <Heading part="lbl_name" {...inBox} y={126} />
    <Body part="lbl_area" {...placeLink} {...inBox} size={20} y={148} height={34} />
    <Heading part="lbl_has_pledge" {...inBox} y={179} />
  </Group>
));

export const PledgeShopSkin = skin<PledgeShop>(
  ({ Page, Banner, Body, Row, Icon, Title, Stat, ListBox, Actions, ComButton }, { text }) => (
    <Page room="FRoom_VaultWallsGold_png">
      <Banner scene="Town" presenter="Treasurer" picture="FBank_Deed_png" pictureSize={110} gap={2}>
        <Body text={text('bank.total')} />
        <Row gap={8}>
          <Icon source={CASH} size={52} />
          <Title part="lbl_totle_pledge_num" size={56} textColor={colours.met} fit="shrink" grow />
        </Row>
        <Stat bare part="lbl_building_num" icon="FBank_Shop_png" caption={text('bank.slots')} />
      </Banner>
      <ListBox
        inRoom="light"
        part="list_shop"
        parts={{ line: 'lbl_empty_tip' }}
        empty={text('bank.noCandidates')}
        emptyPicture="FCat_Shop_png"
      />
      <Actions>
        <ComButton part="cb_okbtn" currentState="Yellow" text={text('bank.pledge')} />
      </Actions>
    </Page>
  ),
);

export const PledgeShopItemSkin = skin<PledgeShopItem>(
  ({ Group, Card, Image, Column, Heading, Body, Small }, { text, data }) => (
    <Group>
      <Card well {...fill}>
        <Image source={data((shop) => shop.shop_icon)} {...shopPicture} />
        <Column grow>
          <Heading text={data((shop) => shop.shop_type)} />
          <Body part="lbl_area" textColor={colours.met} fit="auto" />
        </Column>
        <Column gap={4}>
          <Small part="lbl_pledge" text={text(740458)} textAlign="right" />
          <Heading text={data((shop) => shop.pledge_num)} textColor={colours.gold} textAlign="right" />
        </Column>
        <Image part="img_check" width={48} height={48} />
      </Card>
      <Group part="group_select" {...fill} touchThrough>
        <Image source="FCommon_Chosen_png" {...fill} />
      </Group>
    </Group>
  ),
);

export const BankRepaySkin = skin<BankRepay>(({ Page, Banner, Body, Row, Icon, Title, ListBox }, { text }) => (
  <Page room="FRoom_Vault_png">
    <Banner scene="Hall" presenter="Treasurer" picture="FBank_Ledger_png" pictureSize={92}>
      <Body text={text(740441)} />
      <Row>
        <Icon source={CASH} size={60} />
        <Title part="lbl_total" size={62} fit="shrink" grow />
      </Row>
    </Banner>
    <ListBox
      inRoom="light"
      part="list_loan"
      parts={{ line: 'lbl_have_repay' }}
      empty={text('bank.noDebts')}
      emptyPicture="FCat_Safe_png"
    />
  </Page>
));

export const BankRepayItemSkin = skin<BankRepayItem>(
  ({ Card, Icon, Column, Row, Heading, Title, Tag, Small, ComButton }, { text, data }) => (
    <Card well gap={18}>
      <Icon part="img_icon" size={124} />
      <Column grow gap={0}>
        <Row>
          <Heading part="lbl_type" />
          <Small part="lbl_loan_count_tip" text={text(740441)} fit="shrink" grow />
        </Row>
        <Row>
          <Title part="lbl_loan_count" size={52} textColor={colours.gold} />
          <Tag part="hadRepayHalf" text={text('bank.halfRepaid')} colour="green" />
        </Row>
        <Row gap={8}>
          <Small part="lbl_loan_interest" text={text(740442)} />
          <Heading text={data((loan) => loan.loan_interest)} size={24} />
        </Row>
        <Small part="lbl_repay_time" fit="auto" />
      </Column>
      <ComButton part="cb_repay_btn" currentState="SYellow" text={text(740443)} />
    </Card>
  ),
);

export const BankRepayBuildingSkin = skin<BankRepayBuilding>(
  ({ Page, Banner, Body, Title, ListBox, Actions, ComButton }, { text }) => (
    <Page room="FRoom_Vault_png">
      <Banner scene="Store" presenter="Banker" picture="FBank_Seal_png" pictureSize={92}>
        <Body text={text('bank.sealTime')} />
        <Title part="lbl_pledge_time" />
      </Banner>
      <ListBox inRoom="light" part="list_building" empty={text('bank.nothingPledged')} emptyPicture="FCat_Shop_png" />
      <Actions>
        <ComButton part="cb_remove_btn" currentState="Yellow" text={text(740443)} />
      </Actions>
    </Page>
  ),
);

export const BankRepayBuildingItemSkin = skin<BankRepayBuildingItem>(
  ({ Card, Image, Column, Heading, Body, Small }, { text, data }) => (
    <Card well>
      <Image part="img_icon" {...shopPicture} />
      <Column grow gap={0}>
        <Heading part="lbl_name" />
        <Body part="lbl_area" {...placeLink} />
      </Column>
      <Column gap={4}>
        <Small part="lbl_pledge" text={text(740478)} textAlign="right" />
        <Heading text={data((shop) => shop.pledge_num)} textAlign="right" />
        <Heading part="lbl_has_pledge" size={22} textAlign="right" />
      </Column>
    </Card>
  ),
);

export const BankPersonalSkin = skin<BankPersonal>(
  ({ Page, Group, Image, Row, Card, Icon, Heading, Title, Body, Small, ComButton }, { text }) => {
    const counter = (goods: 'silver' | 'cash', picture: string, colour: 'Blue' | 'Yellow') => (
      <Card column width={323} gap={8}>
        <Heading text={text(`bank.${goods}`)} textColor={colours.heading} textAlign="center" />
        <Image source={picture} width={287} height={196} />
        <Title part={`${goods}ChangeNum`} size={52} textColor={colours.gold} textAlign="center" />
        <Small part={`${goods}RateInfo0`} textAlign="center" />
        <Row horizontalAlign="center" gap={8}>
          <Icon source="FCommon_Gold_png" size={40} />
          <Heading part={`${goods}Cost`} size={30} />
        </Row>
        <ComButton part={`buy_${goods}_btn`} currentState={colour} text={text('bank.exchange')} />
      </Card>
    );
    return (
      <Page room="FRoom_VaultWalls_png">
        <Group width={658} height={340}>
          <Image source="FBank_Counter_png" />
          <Body part="m_pTalkLbl" size={25} x={330} y={45} width={284} height={150} verticalAlign="middle" />
        </Group>
        <Row>
          {counter('silver', 'FBank_SilverHeap_png', 'Blue')}
          {counter('cash', 'FBank_CashHeap_png', 'Yellow')}
        </Row>
      </Page>
    );
  },
);
