import type { Group } from '../../engine/display/Group.ts';
import type { ProgressBar } from '../../engine/kit/ProgressBar.ts';
import { type Children, type Part, piece, skin } from '../../engine/skin/skin.ts';
import type { CheckBox } from '../../ui/controls/CheckBox.ts';
import { colours, fill, onBar } from '../../ui/skins/look.ts';
import { LIST_PARTS, sceneOf } from '../friends/pieces.tsx';
import type { FriendsInvestmentView } from './FriendsInvestmentView.ts';
import type { SocialInvestDividentItem } from './SocialInvestDividentItem.ts';
import type { SocialInvestDividentView } from './SocialInvestDividentView.ts';
import type { SocialInvestInfoItem } from './SocialInvestInfoItem.ts';
import type { SocialInvestInfoView } from './SocialInvestInfoView.ts';
import type { SocialInvestInviteView } from './SocialInvestInviteView.ts';

interface ChoiceProps {
  part: Part<FriendsInvestmentView, Group>;
  box: Part<FriendsInvestmentView, CheckBox>;
  picture: string;
  children?: Children;
}

/** From nothing to the whole tree: three stakes side by side. */
const Choice = piece<ChoiceProps, FriendsInvestmentView>(
  ({ part, box, picture, children }, { Group, Image, Column, CheckBox }) => (
    <Group part={part} width={184} height={364} touchChildren={false}>
      <Image source={picture} {...fill} />
      <Column left={12} right={12} top={174} height={114} verticalAlign="middle">
        {children}
      </Column>
      <CheckBox part={box} horizontalCenter={0} bottom={14} />
    </Group>
  ),
);

export const FriendsInvestmentSkin = skin<FriendsInvestmentView>(
  ({ Popup, Banner, Row, Heading, Rich, Body, Small, Actions, ComButton }, { text }) => (
    <Popup gap={10}>
      <Banner scene="Town" presenter="Investor" picture="FFriends_Offer_png" pictureSize={96}>
        <Heading text={text(740602)} />
        <Rich part="MsgLab" size={22} />
      </Banner>
      <Row gap={10}>
        <Choice part="Choice3" box="Check3" picture="FFriends_Tree_png">
          <Rich part="VeryGoodBtnLab" size={21} textAlign="center" />
        </Choice>
        <Choice part="Choice2" box="Check2" picture="FFriends_Sprout_png">
          <Rich part="GoodBtnLab" size={21} textAlign="center" />
        </Choice>
        <Choice part="Choice1" box="Check1" picture="FFriends_Wave_png">
          <Body text={text(740609)} size={22} textAlign="center" />
        </Choice>
      </Row>
      <Small part="AlertLab" />
      <Actions>
        <ComButton part="ConfirmBtn" currentState="Yellow" text={text(720251)} />
      </Actions>
    </Popup>
  ),
);

const Scene = sceneOf<SocialInvestInfoView>();

export const SocialInvestInfoSkin = skin<SocialInvestInfoView>(({ Page, ListBox }, { text }) => (
  <Page>
    <Scene picture="FFriends_Holdings_png" part="Rate" tall />
    <ListBox part="box" parts={LIST_PARTS} empty={text('friends.noHoldings')} emptyPicture="FCat_Sprout_png" />
  </Page>
));

export const SocialInvestInviteSkin = skin<SocialInvestInviteView>(({ Page, Banner, Heading, ListBox }, { text }) => (
  <Page>
    <Banner board backdrop="FCounter_Stakes_png">
      <Heading text={text('friends.aboutStakes')} size={27} textAlign="center" />
    </Banner>
    <ListBox part="box" parts={LIST_PARTS} empty={text(721815)} emptyPicture="FCat_Sprout_png" />
  </Page>
));

/** Even the smallest share shows as a beginning, and not as an empty bar. */
const ShareBarSkin = skin<ProgressBar>(({ Group, Image, Label }) => (
  <Group width={300} height={28}>
    <Image source="FCommon_ProgressTrack_png" {...fill} />
    <Image source="FCommon_Progress1Green_png" width={34} height={28} />
    <Image part="thumb" source="FCommon_Progress1Green_png" x={0} y={0} height={28} />
    <Label part="labelDisplay" {...onBar} />
  </Group>
));

/** A certificate for what is held of a company. */
export const SocialInvestInfoItemSkin = skin<SocialInvestInfoItem>(
  ({ Group, Image, RoleHead, ProgressBar, Column, Row, Icon, Small, Heading }, { text }) => (
    <Group height={184}>
      <Group part="ContentGroup" {...fill}>
        <Image source="FFriends_Share_png" {...fill} />
        <RoleHead part="RoleHead" scaleX={1.02} scaleY={1.02} x={34} y={24} />
        <Column left={186} right={34} top={22} height={136} gap={8} verticalAlign="middle">
          <Row gap={8}>
            <Heading part="CompanyName" size={30} fit="shrink" grow />
            <Small part="LvLabel" size={24} />
          </Row>
          <Row gap={6}>
            <Small text={text('friends.worth')} size={23} fit="auto" grow />
            <Icon source="FCommon_Cash_png" size={38} />
            <Heading part="MoneyLabel" size={32} textColor={colours.met} />
          </Row>
          <ProgressBar part="m_pProgressBar" skin={ShareBarSkin} minimum={10} slideDuration={0} left={0} right={0} />
        </Column>
      </Group>
    </Group>
  ),
);

export const LargeInvestInfoSkin = skin<SocialInvestInfoItem>(
  ({ Group, Image, RoleHead, ProgressBar, Column, Row, Icon, Body, Title }, { text }) => (
    <Group height={286}>
      <Group part="ContentGroup" {...fill}>
        <Image source="FFriends_ShareLarge_png" {...fill} />
        <RoleHead part="RoleHead" scaleX={1.6} scaleY={1.6} x={40} y={36} />
        <Column left={274} right={40} top={34} height={206} gap={10} verticalAlign="middle">
          <Title part="CompanyName" size={38} fit="shrink" />
          <Row gap={6}>
            <Body text={text('friends.worth')} fit="auto" grow />
            <Body part="LvLabel" size={26} />
          </Row>
          <Row gap={8}>
            <Icon source="FCommon_Cash_png" size={54} />
            <Title part="MoneyLabel" size={48} textColor={colours.met} />
          </Row>
          <ProgressBar part="m_pProgressBar" skin={ShareBarSkin} minimum={10} slideDuration={0} left={0} right={0} />
        </Column>
      </Group>
    </Group>
  ),
);

export const SocialInvestDividentSkin = skin<SocialInvestDividentView>(
  ({ Page, Banner, Heading, ListBox }, { text }) => (
    <Page>
      <Banner board backdrop="FCounter_Dividends_png">
        <Heading text={text('friends.dividends')} size={27} textAlign="center" />
      </Banner>
      <ListBox
        parts={{ list: 'contentList', line: 'Empty' }}
        empty={text('noDividends')}
        emptyPicture="FCat_Safe_png"
      />
    </Page>
  ),
);

export const SocialInvestDividentItemSkin = skin<SocialInvestDividentItem>(({ Card, Icon, Column, Rich, Small }) => (
  <Card well>
    <Icon source="FFriends_Dividend_png" size={78} />
    <Column grow gap={6}>
      <Rich part="DividentText" textColor={colours.text} />
      <Small part="DividentTime" />
    </Column>
  </Card>
));
