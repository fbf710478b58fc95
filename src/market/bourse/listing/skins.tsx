/*
 * Lays out the listing page, the application popup, the review panel and the privilege list,
 * together with their rows. Each skin is typed by its view, and the part names in it are the
 * fields through which that view sets texts, pictures and visibility, so a part and its field must
 * be renamed together. Buttons and tips that depend on the listing state start invisible; the view
 * turns on the fitting ones once it has data, so no wrong choice shows before the reply. Fixed
 * texts are set here, changing ones in the views.
 */
import type { Label } from '../../../engine/kit/Label.ts';
import { type Part, piece, skin } from '../../../engine/skin/skin.ts';
import type { CoinProgress } from '../../../ui/bars/CoinProgress.ts';
import { colours, fill, inTheEvening, outlined } from '../../../ui/skins/look.ts';
import { bannerLink } from '../banner.tsx';
import { gainTiles } from '../gains.tsx';
import type { ApplyListingView } from './ApplyListingView.ts';
import type { ListingReviewItem, ListingReviewView } from './ListingReviewView.ts';
import type { ManagementListed } from './ManagementListed.ts';
import type { PrivilegeListed, PrivilegeListedItem } from './PrivilegeListed.ts';

/**
 * Bound to ManagementListed and made once, then used for both links in the bottom row,
 * group_privilege and groupStockDetail. The view puts the tap handlers on these two parts, so the
 * links themselves only carry a picture and a caption.
 */
const Link = bannerLink<ManagementListed>();
/**
 * The skin places a single part, gains, and names no tiles of its own. The view hands the pictures
 * and words to showGains on each redraw, so the number of tiles may differ: five before listing,
 * four afterwards.
 */
const Gains = gainTiles<ManagementListed>();
/**
 * Hidden by default and visible in the state 'Upgrade', which ManagementListed.show sets for a
 * listed company. It is spread onto the stock code, the price screen and the link to the own
 * stock. That link sits in an outer group which stays visible with its width of 112, so the middle
 * of the bottom row does not shift when the link appears.
 */
const onceListed = { visible: false, states: { Upgrade: { visible: true } } };

/** The floor of the bourse, with the bell that is rung for a newcomer; once listed, the price that the stock has reached. */
export const ManagementListedSkin = skin<ManagementListed>(
  (
    { Page, Group, Column, Row, Image, RoleHeadView, Label, Heading, Rich, Meter, UpgradeCom, Space, ComButton },
    { text },
  ) => (
    <Page height={1000} gap={8} room="FRoom_TradingWalls_png">
      <Group width={658} height={256}>
        <Image source="FBourse_Bell_png" />
        <Column x={20} y={18} width={136} gap={4}>
          <RoleHeadView part="head" />
          <Heading part="lblCode" textColor={0x85f5ff} textAlign="center" {...onceListed} />
        </Column>
        <Column x={172} y={20} width={290} gap={6}>
          <Label part="lblNick" size={32} {...outlined} stroke={5} fit="shrink" />
          <Rich part="lblFacts" textColor={colours.white} lineSpacing={8} />
        </Column>
      </Group>
      <Group height={176} {...onceListed}>
        <Image source="FBourse_Screen_png" {...fill} />
        <Label
          part="lblRecord"
          size={82}
          bold
          textColor={0x85f5ff}
          left={30}
          right={30}
          y={8}
          textAlign="center"
          fit="shrink"
        />
        <Meter
          part="priceMeter"
          bare
          caption={text('bourse.recordPrice')}
          colour="yellow"
          left={30}
          right={30}
          y={108}
        />
      </Group>
      <UpgradeCom part="conditions" width={658} />
      <Heading part="lblGains" textColor={colours.white} textAlign="center" />
      <Gains part="gains" />
      <Space />
      <Row gap={0} height={98}>
        <Link part="group_privilege" picture="FBourse_Privilege_png" caption="bourse.privileges" />
        <Space />
        <ComButton part="btn_Up" currentState="Yellow" text={text(420481)} visible={false} />
        <Heading
          part="lbl_applyTip"
          textColor={colours.gold}
          recolour={inTheEvening}
          height={70}
          verticalAlign="middle"
          visible={false}
        />
        <ComButton part="btn_upgrade" currentState="Yellow" text={text('bourse.upgrade')} visible={false} />
        <Heading
          part="lbl_maxTip"
          text={text(420582)}
          textColor={colours.gold}
          recolour={inTheEvening}
          visible={false}
        />
        <Space />
        <Group width={112} height={94}>
          <Group {...fill} {...onceListed}>
            <Link part="groupStockDetail" picture="FBourse_Market_png" caption="bourse.myStock" />
          </Group>
        </Group>
      </Row>
    </Page>
  ),
);

/** Each above its place on the slider. */
const SECTORS = [0, 1, 2, 3];

/** The stops stand on the sectors' own cards, so no bar joins them. */
const SectorChoiceSkin = skin<CoinProgress>(({ Group, Label }) => (
  <Group height={92}>
    <Group part="Group_Radio" {...fill} touchThrough />
    <Label part="lb_ProgDesc" visible={false} />
  </Group>
));

/**
 * The four sector cards are 124 wide and start every 150, at x -1, 149, 299 and 449, so 26 stay
 * free between them. The slider lies over them as a later child, from x 6 with a width of 560, and
 * its stops have to stay in line with the cards: a change of spacing here needs one there too.
 * Sectors count from 0 but pictures from 1, so n = 0 shows FBourse_Sector1_png. The banner's
 * picture is handed to the view as imgPlate.
 */
export const Bourse_ApplyListingView = skin<ApplyListingView>(
  ({ Popup, Group, Image, Banner, Title, Body, CoinProgress, UpgradeCom, Actions, ComButton }, { text }) => (
    <Popup>
      <Banner scene="Market" presenter="Broker" parts={{ picture: 'imgPlate' }} pictureSize={94}>
        <Body text={text('bourse.choosePlate')} size={30} />
        <Title part="lblPlate" size={50} />
      </Banner>
      <Group height={228} touchThrough>
        <Group part="sectors" {...fill} touchThrough>
          {SECTORS.map((n) => (
            <Group x={150 * n - 1} width={124} height={228} touchEnabled>
              <Image source="FCommon_ListItemBg_png" {...fill} />
              <Image source={`FBourse_Sector${n + 1}_png`} />
            </Group>
          ))}
        </Group>
        <CoinProgress part="plateChoice" skin={SectorChoiceSkin} x={6} y={136} width={560} touchThrough />
      </Group>
      <UpgradeCom part="tips" width={572} height={352} />
      <Actions>
        <ComButton part="btnApply" currentState="Yellow" text={text(420481)} />
      </Actions>
    </Popup>
  ),
);

/**
 * The button and the waiting tag share the bottom bar. Both start hidden, and the view shows the
 * button for a rejected application, the tag for one in review, and neither in other states. The
 * tag is reached through two fields: tagTip is the whole tag, for its visibility, and lbl_applyTip
 * the label inside it, for the text. The list brings its own words and picture for the case that
 * there are no steps.
 */
export const Bourse_ListingReviewView = skin<ListingReviewView>(
  ({ Page, Group, Image, Label, Heading, Body, ListBox, Actions, Tag, ComButton }, { text }) => (
    <Page room="FRoom_Trading_png">
      <Group width={658} height={350}>
        <Image source="FCounter_Committee_png" />
        <Label
          text={text('bourse.reviewTitle')}
          size={32}
          {...outlined}
          stroke={5}
          left={20}
          right={20}
          y={307}
          textAlign="center"
        />
      </Group>
      <Body text={text('bourse.reviewHint')} textAlign="center" recolour={inTheEvening} />
      <ListBox inRoom="trading" part="steps" empty={text('bourse.noReview')} emptyPicture="FCat_Paper_png" />
      <Actions height={90}>
        <ComButton part="btn_Up" currentState="Yellow" text={text('bourse.reapply')} visible={false} />
        <Tag part="tagTip" parts={{ label: 'lbl_applyTip' }} colour="yellow" visible={false} />
      </Actions>
    </Page>
  ),
);

/**
 * The date tag has a fixed width of 150, so the step texts of all rows begin at the same place,
 * and the text takes the rest of the card. The height of 88 is a minimum, not a fixed size, which
 * leaves room for a step that needs several lines.
 */
export const ListingReviewItemSkin = skin<ListingReviewItem>(({ Card, Tag, Rich }) => (
  <Card minHeight={88}>
    <Tag parts={{ label: 'lblDate' }} colour="blue" width={150} />
    <Rich part="lblStep" grow />
  </Card>
));

/**
 * Two tiles stand side by side. Each PrivilegeListedItemSkin is 322 wide, so a pair takes 644
 * before any gap; a wider item would have to be weighed against the width of the page.
 */
export const PrivilegeListedSkin = skin<PrivilegeListed>(({ Page, Small, ListBox }, { text }) => (
  <Page height={1000} room="FRoom_Trading_png">
    <Small text={text('bourse.privilegeHint')} textAlign="center" recolour={inTheEvening} />
    <ListBox isShort inRoom="trading" part="privileges" tiles={2} />
  </Page>
));

/**
 * One icon with a line of text for a building's figures. The type of part admits only Label fields
 * of PrivilegeListedItem, so a misspelt name fails at compile time. With a width the row is fixed,
 * without one it grows: lbl_t1 keeps 136 and lbl_t2 takes what is left beside it. The text shrinks
 * to fit, since the view puts words and number together and their length varies.
 */
const Fact = piece<{ part: Part<PrivilegeListedItem, Label>; icon: string; width?: number }, PrivilegeListedItem>(
  ({ part, icon, width }, { Row, Icon, Body }) => (
    <Row gap={4} {...(width ? { width } : { grow: true })}>
      <Icon source={icon} size={30} />
      <Body part={part} size={23} fit="shrink" grow />
    </Row>
  ),
);

/** A sector's building on its lot, and before it whoever may put it up. */
export const PrivilegeListedItemSkin = skin<PrivilegeListedItem>(
  ({ Group, Image, FrameImage, Column, Row, RoleHead, Label, Tag, Body }) => (
    <Group width={322} height={464}>
      <FrameImage source="FCommon_ListItemBg_png" left={0} right={0} top={200} bottom={0} />
      <Image part="imgLot" />
      <Image part="Building_img" width={256} height={256} horizontalCenter={0} y={38} />
      <Label
        part="lbl_type"
        size={28}
        {...outlined}
        strokeColor={colours.edge}
        left={14}
        right={14}
        y={10}
        textAlign="center"
        fit="shrink"
      />
      <Group right={12} y={234} width={180} height={40}>
        <Tag parts={{ label: 'lbl_price' }} colour="yellow" right={0} />
      </Group>
      <RoleHead part="head" scaleX={0.72} scaleY={0.72} x={14} y={232} />
      <Body
        part="lbl_name"
        size={22}
        bold
        left={115}
        right={10}
        y={280}
        height={52}
        verticalAlign="middle"
        lineSpacing={0}
        maxLines={2}
        fit="auto"
      />
      <Column left={12} right={8} bottom={18} gap={5}>
        <Row gap={4}>
          <Fact part="lbl_t1" icon="FBourse_Ground_png" width={136} />
          <Fact part="lbl_t2" icon="FBourse_Reach_png" />
        </Row>
        <Fact part="lbl_t3" icon="FBourse_Residents_png" />
        <Fact part="lbl_t4" icon="FBourse_People_png" />
      </Column>
    </Group>
  ),
);
