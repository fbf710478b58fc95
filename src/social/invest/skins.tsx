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

/** Letters on the certificates. */
const ENGRAVED = 0x6b4a12;

const Scene = sceneOf<SocialInvestInfoView>();

export const SocialInvestInfoSkin = skin<SocialInvestInfoView>(({ Page, ListBox }, { text }) => (
  <Page room="FRoom_Desk_png">
    <Scene picture="FFriends_Holdings_png" part="Rate" tall />
    <ListBox
      inRoom="light"
      part="box"
      parts={LIST_PARTS}
      empty={text('friends.noHoldings')}
      emptyPicture="FCat_Sprout_png"
    />
  </Page>
));

export const SocialInvestInviteSkin = skin<SocialInvestInviteView>(({ Page, Banner, Heading, ListBox }, { text }) => (
  <Page room="FRoom_Desk_png">
    <Banner board backdrop="FCounter_Stakes_png">
      <Heading text={text('friends.aboutStakes')} size={27} textAlign="center" />
    </Banner>
    <ListBox inRoom="light" part="box" parts={LIST_PARTS} empty={text(721815)} emptyPicture="FCat_Sprout_png" />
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

/** A share certificate. */
export const SocialInvestInfoItemSkin = skin<SocialInvestInfoItem>(
  ({ Group, Image, RoleHead, ProgressBar, Column, Row, Icon, Small, Heading }, { text }) => (
    <Group height={164}>
      <Group part="ContentGroup" {...fill}>
        <Image source="FFriends_Share_png" {...fill} />
        <RoleHead part="RoleHead" x={28} y={27} scaleX={0.9} scaleY={0.9} />
        <Column left={152} width={300} top={28} gap={2}>
          <Heading part="CompanyName" size={29} textColor={ENGRAVED} maxLines={2} />
          <Small part="LvLabel" size={22} />
          <ProgressBar part="m_pProgressBar" skin={ShareBarSkin} minimum={10} slideDuration={0} />
        </Column>
        <Column right={30} width={166} top={42} gap={2}>
          <Small text={text('friends.worth')} size={21} textAlign="right" fit="shrink" />
          <Row gap={6} horizontalAlign="right">
            <Icon source="FCommon_Cash_png" size={36} />
            <Heading part="MoneyLabel" size={30} textColor={ENGRAVED} />
          </Row>
        </Column>
      </Group>
    </Group>
  ),
);

export const SocialInvestDividentSkin = skin<SocialInvestDividentView>(
  ({ Page, Banner, Heading, ListBox }, { text }) => (
    <Page room="FRoom_Desk_png">
      <Banner board backdrop="FCounter_Dividends_png">
        <Heading text={text('friends.dividends')} size={27} textAlign="center" />
      </Banner>
      <ListBox
        inRoom="light"
        parts={{ list: 'contentList', line: 'Empty' }}
        empty={text('noDividends')}
        emptyPicture="FCat_Safe_png"
      />
    </Page>
  ),
);

/** A cheque. */
export const SocialInvestDividentItemSkin = skin<SocialInvestDividentItem>(
  ({ Group, Image, Icon, Row, Column, Rich, Small }) => (
    <Group>
      <Image source="FFriends_Cheque_png" {...fill} />
      <Row left={30} right={30} top={26} bottom={30} gap={16}>
        <Icon source="FFriends_Dividend_png" size={88} />
        <Column grow gap={4}>
          <Rich part="DividentText" textColor={colours.text} />
          <Small part="DividentTime" size={21} />
        </Column>
      </Row>
    </Group>
  ),
);
