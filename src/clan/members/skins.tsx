/*
 * Lays out the member list, the appointment, the rights and the applicants' windows, with the rows
 * of both lists. A part names the field of the view that receives the element, so renaming either
 * side alone breaks the link. Texts and pictures given here stay fixed, while parts without them
 * wait for their view or row to fill them. The two row classes are imported as values because the
 * list boxes need them at run time; the other views serve only as types.
 */
import { skin } from '../../engine/skin/skin.ts';
import { SwitchSkin } from '../../ui/controls/buttonSkins.tsx';
import { colours, fill } from '../../ui/skins/look.ts';
import type { AppointVicePresident } from './AppointVicePresident.ts';
import type { ClanMemberVerifyView } from './ClanMemberVerifyView.ts';
import { ClanRoleListItem } from './ClanRoleListItem.ts';
import type { ClanRolesSubView } from './ClanRolesSubView.ts';
import type { ClanSetPowerView } from './ClanSetPowerView.ts';
import { ClanVerifyItem } from './ClanVerifyItem.ts';

/**
 * Both buttons are laid out for everybody; updateInfo then hides btnPower and greys or disables
 * btnRecruit according to the player's post.
 */
export const ClanRolesSubViewSkin = skin<ClanRolesSubView>(
  ({ Page, ListBox, Row, Icon, Body, ComButton }, { text }) => (
    <Page>
      <ListBox part="members" rowClass={ClanRoleListItem} />
      <Row gap={10}>
        <Icon source="FClan_Members_png" size={36} />
        <Body part="lblOnline" grow />
        <ComButton part="btnPower" currentState="SBlue" text={text(301200)} />
        <ComButton part="btnRecruit" currentState="SYellow" text={text(320251)} />
      </Row>
    </Page>
  ),
);

/**
 * The plate is drawn by ListRow itself, so parts maps it to imgPlate. The online mark and the
 * impeachment tag share a group with the head in order to lie over it, and dataChanged and
 * showFigures only switch their visibility. Name and figures may shrink, since their length
 * depends on the member.
 */
export const ClanRoleListItemSkin = skin<ClanRoleListItem>(
  ({ ListRow, Group, RoleHead, Icon, Column, Row, Heading, Small, Tag }, { text }) => (
    <ListRow well height={191} parts={{ plate: 'imgPlate' }}>
      <Group>
        <RoleHead part="head" scaleX={1.18} scaleY={1.18} />
        <Icon part="imgOnline" source="FClan_Online_png" size={32} right={0} bottom={0} />
        <Tag part="tagImpeached" colour="red" text={text('clan.impeached')} left={0} right={0} top={-6} />
      </Group>
      <Column grow gap={8}>
        <Row gap={8}>
          <Heading part="lblName" size={28} fit="shrink" grow />
          <Small part="lblShare" size={22} bold textColor={colours.met} />
        </Row>
        <Row gap={8}>
          <Heading part="lblDonated" size={30} textColor={colours.gold} fit="shrink" grow />
          <Icon part="imgPost" size={44} />
          <Heading part="lblPost" size={23} />
        </Row>
        <Row gap={14}>
          <Small part="lblScore" size={23} fit="shrink" grow />
          <Small part="lblToday" size={23} fit="shrink" />
        </Row>
      </Column>
    </ListRow>
  ),
);

/**
 * The picture is that of post 2, the vice president's, which is the post this window is about.
 * lblNotice has no text of its own here.
 */
export const AppointVicePresidentSkin = skin<AppointVicePresident>(
  ({ Popup, Banner, Body, Actions, ComButton }, { text }) => (
    <Popup>
      <Banner backdrop="FClanRoom_Stage_png" presenter="Officer" picture="FClan_Position2_png" pictureSize={100}>
        <Body part="lblNotice" />
      </Banner>
      <Actions>
        <ComButton part="btnCancel" currentState="Blue" text={text(315)} />
        <ComButton part="btnSure" currentState="Yellow" text={text(314)} />
      </Actions>
    </Popup>
  ),
);

/** In the order of their bits. */
const RIGHTS = ['UpgradeClan_png', 'Join_png', 'FClan_Skills_png', 'SendEmail_png', 'FClan_Expel_png', 'Warehouse_png'];
/**
 * The text of bit 0; the others follow without a gap, so bit 5 is named by 301216. A new right
 * needs a picture at the end of RIGHTS and the next text number.
 */
const RIGHT_NAMES = 301211;
/**
 * Also the height of the rows of names and the width of the headings, which keeps names, switches
 * and titles in line.
 */
const SWITCH = { width: 156, height: 64 };
/**
 * Used by the column of names and by both columns of switches. Six rows of 64 with five gaps of 14
 * make 454 in each, so a name stays level with its switches.
 */
const SWITCH_GAP = 14;

/**
 * The two posts are 2 and 3, with their titles at texts 300006 and 300007. Their icons stand at x
 * 298 and 470, a step of 172, which equals a heading's 156 plus the gap of 16; change the width or
 * the gap and the icons no longer sit over their columns. The switches carry no part, because
 * ClanSetPowerView finds them by their place in ofVicePresidents or ofDirectors. One is made for
 * each entry of RIGHTS, so its index is also its bit.
 */
export const ClanSetPowerSkin = skin<ClanSetPowerView>(
  ({ Page, Group, Image, Card, Row, Column, Icon, Heading, Body, Space, Actions, ComButton }, { text }) => (
    <Page>
      <Group height={220}>
        <Image source="FClanRoom_Posts_png" {...fill} top={-20} />
        <Image source="FHost_Hostess_png" x={20} bottom={0} width={202} height={213} />
        <Row right={18} bottom={4} height={36} gap={16}>
          {[2, 3].map((post) => (
            <Heading
              text={text(300004 + post)}
              size={24}
              textColor={colours.white}
              width={SWITCH.width}
              textAlign="center"
              fit="shrink"
            />
          ))}
        </Row>
        {[2, 3].map((post) => (
          <Icon source={`FClan_Position${post}_png`} size={60} x={172 * post - 46} y={118} />
        ))}
      </Group>
      <Card>
        <Column grow gap={SWITCH_GAP}>
          {RIGHTS.map((picture, bit) => (
            <Row height={SWITCH.height}>
              <Icon source={picture} size={52} />
              <Heading text={text(RIGHT_NAMES + bit)} size={24} grow />
            </Row>
          ))}
        </Column>
        {(['ofVicePresidents', 'ofDirectors'] as const).map((part) => (
          <Column part={part} width={SWITCH.width} gap={SWITCH_GAP}>
            {RIGHTS.map(() => (
              <ComButton skin={SwitchSkin} {...SWITCH} />
            ))}
          </Column>
        ))}
      </Card>
      <Body text={text('clan.rightsIntro')} textAlign="center" />
      <Space />
      <Actions paddingTop={0}>
        <ComButton part="btnSave" currentState="Yellow" text={text(301253)} />
      </Actions>
    </Page>
  ),
);

/**
 * grpRules starts hidden, and its three buttons have no parts of their own, so they can be told
 * apart only by their place in the group. The list box brings its own words and picture for the
 * case that nobody has applied.
 */
export const ClanMemberVerifySkin = skin<ClanMemberVerifyView>(
  ({ Page, Card, Icon, Heading, Row, ListBox, Actions, ComButton }, { text }) => (
    <Page>
      <Card well>
        <Icon source="Join_png" size={72} />
        <Heading part="lblPlaces" size={26} grow />
        <ComButton part="btnSetting" currentState="SBlue" text={text('clan.admission')} />
      </Card>
      <Row part="grpRules" horizontalAlign="center" visible={false}>
        {[321051, 321052, 321053].map((rule) => (
          <ComButton currentState="SBlue" text={text(rule)} width={200} />
        ))}
      </Row>
      <ListBox
        part="applicants"
        rowClass={ClanVerifyItem}
        empty={text('clan.noApplicants')}
        emptyPicture="FCat_Mailbox_png"
      />
      <Actions>
        <ComButton part="btnAll" currentState="Blue" text={text(321054)} />
        <ComButton part="btnRefuse" currentState="Red" text={text(303006)} />
        <ComButton part="btnAccept" currentState="Yellow" text={text(303005)} />
      </Actions>
    </Page>
  ),
);

/**
 * PlayerRow already draws head and name, so parts only maps them to the fields of ClanVerifyItem.
 * imgCheck has no source here: the tick appears once dataChanged has chosen between the two
 * pictures.
 */
export const ClanVerifyItemSkin = skin<ClanVerifyItem>(({ PlayerRow, Column, Row, Small, Icon }, { text }) => (
  <PlayerRow
    parts={{ head: 'head', name: 'lblName' }}
    below={[
      <Row gap={8}>
        <Small text={text(321001)} />
        <Small part="lblWealth" bold />
      </Row>,
      <Row gap={8}>
        <Small text={text(321002)} fit="shrink" />
        <Small part="lblIncome" bold />
      </Row>,
    ]}
  >
    <Column gap={4} horizontalAlign="center">
      <Icon part="imgCheck" />
      <Small part="lblSeen" />
    </Column>
  </PlayerRow>
));
