import type { TextKey } from '../../core/words.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { type Bound, type Part, piece, skin } from '../../engine/skin/skin.ts';
import { cast, colours, fill, onPlate, outlined } from '../../ui/skins/look.ts';
import type { BankCreditLoan } from './BankCreditLoan.ts';
import type { BankPersonal } from './BankPersonal.ts';
import type { BankPledgeLoan } from './BankPledgeLoan.ts';
import type { BankRepay } from './BankRepay.ts';
import type { BankRepayBuilding } from './BankRepayBuilding.ts';
import type { BankRepayItem } from './BankRepayItem.ts';
import type { BankRepayBuildingItem, PledgeItem, PledgeShopItem } from './pledgeRows.ts';
import type { PledgeShop } from './PledgeShop.ts';
import { LoanType } from './terms.ts';

/** On the bank's paper. */
const INK = 0x1f5c4a;
const CASH = 'FCommon_Cash_png';
const placeLink = {
  textColor: colours.met,
  underline: true,
  height: 48,
  verticalAlign: 'middle',
  fit: 'shrink',
} as const;

/** The one sum that a page is about, on the bank's marble. */
const Sum = piece<
  { part: Part<BankRepay & BankPledgeLoan & PledgeShop, Label>; caption: Bound<string> },
  BankRepay & BankPledgeLoan & PledgeShop
>(({ part, caption }, { Group, Image, Heading, Row, Icon, Title }) => (
  <Group height={166}>
    <Image source="FBank_Plate_png" {...fill} />
    <Heading text={caption} {...cast()} horizontalCenter={-4} y={22} />
    <Row gap={10} horizontalCenter={-4} y={60}>
      <Icon source={CASH} size={66} />
      <Title part={part} {...cast()} stroke={6} textColor={0xffe27a} size={62} />
    </Row>
  </Group>
));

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
  ({ Page, Group, Image, Row, Card, Small, Heading, Rich, ListBox, Actions, ComButton }, { text }) => {
    const fact = (part: 'usable_remain_num' | 'lbl_interest', caption: TextKey) => (
      <Card grow gap={10}>
        <Small text={text(caption)} fit="shrink" grow />
        <Heading part={part} size={32} />
      </Card>
    );
    return (
      <Page room="FRoom_VaultWalls_png" gap={10}>
        <Sum part="lbl_dedt_num" caption={text('bank.owed')} />
        <Row gap={10}>
          {fact('usable_remain_num', 'bank.slots')}
          {fact('lbl_interest', 'bank.interest')}
        </Row>
        <Group grow>
          <Image source="FBank_Lockers_png" {...fill} />
          <ListBox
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

export const PledgeShopSkin = skin<PledgeShop>(({ Page, Stat, ListBox, Actions, ComButton }, { text }) => (
  <Page room="FRoom_VaultWalls_png" gap={10}>
    <Sum part="lbl_totle_pledge_num" caption={text('bank.total')} />
    <Stat part="lbl_building_num" icon="FBank_Shop_png" caption={text('bank.slots')} />
    <ListBox
      inRoom="light"
      part="list_shop"
      parts={{ line: 'lbl_empty_tip' }}
      tiles={3}
      empty={text('bank.noCandidates')}
      emptyPicture="FCat_Shop_png"
    />
    <Actions paddingTop={0}>
      <ComButton part="cb_okbtn" currentState="Yellow" text={text('bank.pledge')} />
    </Actions>
  </Page>
));

export const PledgeShopItemSkin = skin<PledgeShopItem>(
  ({ Group, Image, Row, Heading, Body, Small }, { text, data }) => (
    <Group width={208} height={216}>
      <Image source="FBank_Locker_png" {...fill} />
      <Image source={data((shop) => shop.shop_icon)} width={102} height={116} horizontalCenter={0} y={2} />
      <Heading text={data((shop) => shop.shop_type)} {...inBox} y={124} />
      <Body part="lbl_area" textColor={colours.met} {...inBox} size={19} y={149} />
      <Row gap={5} horizontalCenter={0} y={172}>
        <Small part="lbl_pledge" text={text(740458)} size={18} />
        <Heading text={data((shop) => shop.pledge_num)} size={24} textColor={colours.gold} />
      </Row>
      <Group part="group_select" {...fill} touchThrough>
        <Image source="FCommon_Chosen_png" {...fill} />
      </Group>
      <Image part="img_check" width={48} height={48} right={6} y={6} />
    </Group>
  ),
);

export const BankRepaySkin = skin<BankRepay>(({ Page, ListBox }, { text }) => (
  <Page room="FRoom_Vault_png">
    <Sum part="lbl_total" caption={text(740441)} />
    <ListBox
      inRoom="light"
      part="list_loan"
      parts={{ line: 'lbl_have_repay' }}
      tiles={2}
      empty={text('bank.noDebts')}
      emptyPicture="FCat_Safe_png"
    />
  </Page>
));

/** A bill, with what is owed in large figures. */
export const BankRepayItemSkin = skin<BankRepayItem>(
  ({ Group, Image, Icon, Column, Row, Heading, Title, Tag, Small, ComButton }, { text, data }) => (
    <Group width={322} height={338}>
      <Image source={data(({ loan_type }) => `FBank_Bill${loan_type === LoanType.Credit ? 1 : 2}_png`)} {...fill} />
      <Icon part="img_icon" size={98} x={14} y={0} />
      <Column x={122} y={12} width={186} gap={0}>
        <Heading part="lbl_type" {...cast()} size={30} fit="shrink" />
        <Small part="lbl_loan_count_tip" text={text(740441)} {...cast()} size={22} fit="shrink" />
      </Column>
      <Column left={16} right={16} y={98} gap={0}>
        <Title part="lbl_loan_count" size={54} textColor={colours.gold} textAlign="center" fit="shrink" />
        <Row gap={8} horizontalAlign="center">
          <Small part="lbl_loan_interest" text={text(740442)} size={22} />
          <Heading text={data((loan) => loan.loan_interest)} size={23} />
        </Row>
      </Column>
      <Group left={12} right={12} y={194} height={50}>
        <Small
          part="lbl_repay_time"
          size={19}
          {...fill}
          textAlign="center"
          verticalAlign="middle"
          lineSpacing={0}
          fit="auto"
        />
        <Tag
          part="hadRepayHalf"
          text={text('bank.halfRepaid')}
          colour="green"
          horizontalCenter={0}
          verticalCenter={0}
        />
      </Group>
      <ComButton part="cb_repay_btn" currentState="SYellow" text={text(740443)} horizontalCenter={0} y={246} />
    </Group>
  ),
);

export const BankRepayBuildingSkin = skin<BankRepayBuilding>(
  ({ Page, Group, Image, Heading, Title, ListBox, Actions, ComButton }, { text }) => (
    <Page room="FRoom_Vault_png">
      <Group height={166}>
        <Image source="FBank_Plate_png" {...fill} />
        <Heading text={text('bank.sealTime')} {...cast()} horizontalCenter={-4} y={28} />
        <Title
          part="lbl_pledge_time"
          {...cast()}
          stroke={5}
          textColor={0xffe27a}
          size={30}
          horizontalCenter={-8}
          y={78}
        />
      </Group>
      <ListBox
        inRoom="light"
        part="list_building"
        tiles={3}
        empty={text('bank.nothingPledged')}
        emptyPicture="FCat_Shop_png"
      />
      <Actions>
        <ComButton part="cb_remove_btn" currentState="Yellow" text={text(740443)} />
      </Actions>
    </Page>
  ),
);

export const BankRepayBuildingItemSkin = skin<BankRepayBuildingItem>(
  ({ Group, Image, Row, Icon, Heading, Body, Small }, { text, data }) => (
    <Group width={208} height={276}>
      <Image source="FBank_LockerHigh_png" {...fill} />
      <Image part="img_icon" width={102} height={116} horizontalCenter={0} y={2} />
      <Heading part="lbl_name" {...inBox} y={126} />
      <Body part="lbl_area" {...placeLink} {...inBox} size={20} y={148} height={34} />
      <Small part="lbl_pledge" text={text(740478)} {...inBox} size={20} y={182} />
      <Row gap={4} horizontalCenter={0} y={204}>
        <Icon source={CASH} size={28} />
        <Heading text={data((shop) => shop.pledge_num)} size={26} />
      </Row>
      <Heading part="lbl_has_pledge" {...inBox} y={238} />
    </Group>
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
