/*
 * Lays out the secretaries' office, the icons of the strip below it, the log of purchases and the
 * form for a name and number. Each skin is typed by the class that it dresses, and a part's name
 * is how code reaches that piece: tests and samples tap employBtn and img_desc through the view.
 * What has visible={false} stays hidden until code shows it. Later siblings are drawn over earlier
 * ones, so their order matters.
 */
import { skin } from '../../engine/skin/skin.ts';
import { colours, fill, outlined } from '../../ui/skins/look.ts';
import type { AutoPurchaseLogItem } from './AutoPurchaseLogItem.ts';
import type { AutoPurchaseLogView } from './AutoPurchaseLogView.ts';
import type { RealNameAuthenticationView } from './RealNameAuthenticationView.ts';
import type { SecretaryIconItem } from './SecretaryIconItem.ts';
import type { SSecretary } from './SSecretary.ts';

/**
 * The room and the Mask group take their width from here. The places inside are plain numbers, so
 * a room of another size means moving them too.
 */
const OFFICE = { width: 658, height: 590 };
/** Where the desk begins: the figure that is lifted most ends just behind it, and keeps her head in the room. */
const DESK = 436;
/**
 * Shared by the three lines on the desk. Their row is 590 - 452 - 8 = 130 high, and two gaps of 6
 * leave 118 for all three texts.
 */
const onDesk = { textColor: colours.white, size: 22, lineSpacing: 2 };

/**
 * The figure begins at 184 and is 440 high, so it reaches down to 624, past the desk at 436 and
 * the room's own 590; the Mask group spans just the part above the desk. Bubble and paper have
 * their anchors at half their widths, 150 of 300 and 158 of 316, which centres both on x = 178.
 * The strip is 608 wide and its cards have no spacing, so four icons of 152 fill it.
 */
export const SecretarySkin = skin<SSecretary>((tags, { text }) => {
  const { Page, Group, Box, Image, Column, Row, Rich, Body, Heading, Icon, CardStrip, Actions, ComButton } = tags;
  return (
    <Page gap={14}>
      <Group {...OFFICE}>
        <Image source="FSecretary_Office_png" {...fill} />
        <Group part="ImgGroup" x={45} y={184} touchChildren={false} touchEnabled={false}>
          <Image part="ui_girl_image" width={360} height={440} />
        </Group>
        <Group part="Mask" width={OFFICE.width} height={DESK} touchEnabled={false} touchChildren={false}>
          <Box {...fill} />
        </Group>
        <Group part="TalkGroup" x={178} y={112} width={300} anchorX={150}>
          <Image source="FSecretary_Bubble_png" {...fill} />
          <Rich part="TalkContent" left={20} right={36} top={22} bottom={26} />
        </Group>
        <Row left={22} right={14} top={DESK + 16} bottom={8}>
          <Column grow gap={6}>
            <Rich part="msg_title0" {...onDesk} />
            <Rich part="msg_title1" {...onDesk} />
            <Rich part="msg_title2" {...onDesk} />
          </Column>
          <Icon part="img_desc" source="FSecretary_About_png" size={60} visible={false} />
        </Row>
        <Group part="DescInfo" x={178} top={72} width={316} anchorX={158} visible={false}>
          <Image source="FSecretary_Paper_png" {...fill} />
          <Body part="ContentLabel0" textColor={colours.onTip} left={22} right={22} top={18} bottom={22} />
        </Group>
      </Group>
      <Group height={164}>
        <CardStrip
          part="m_pListIcon"
          width={608}
          height={164}
          horizontalCenter={0}
          cardSpacing={0}
          leftArrowFrom={20}
        />
      </Group>
      <Actions part="BtnGroup" visible={false}>
        <ComButton part="btn1" currentState="Blue" />
        <ComButton part="btn2" currentState="Yellow" />
      </Actions>
      <Actions part="EmployGroup" gap={20} visible={false}>
        <Heading part="label_need" textColor={colours.gold} />
        <ComButton part="employBtn" currentState="Yellow" text={text('secretary.employ')} />
      </Actions>
    </Page>
  );
});

/**
 * The frame of the chosen one lies beneath the background and shares its centre: 146 against 130
 * leaves a rim of 8 on each side, and drawn later it would cover the portrait. Width and height
 * are those that the strip in SecretarySkin counts on, so change them together.
 */
export const SecretaryIconSkin = skin<SecretaryIconItem>(({ Group, Image, Icon, Label }) => (
  <Group width={152} height={164}>
    <Image part="img_select" source="FSecretary_Chosen_png" x={3} y={4} width={146} height={146} />
    <Icon part="img_bg" size={130} x={11} y={12} />
    <Icon part="img_secretary" size={116} x={18} y={18} />
    <Icon part="imgSkill" size={48} x={3} y={2} />
    <Group part="NeedGroup" x={18} y={126} width={116} height={34}>
      <Image part="img_title" {...fill} />
      <Label part="ylblTip" {...outlined} size={20} {...fill} textAlign="center" verticalAlign="middle" fit="shrink" />
    </Group>
    <Icon part="red_point" source="FCommon_RedDot_png" size={30} x={118} y={2} />
  </Group>
));

/**
 * The banner comes first so that she stands in front of it. With 210 of height and 4 from the
 * bottom of a group of 196, she rises 18 above its top.
 */
export const AutoPurchaseLogViewSkin = skin<AutoPurchaseLogView>(
  ({ Page, Group, Image, Banner, Title, Body, ListBox, Actions, ComButton }, { text }) => (
    <Page>
      <Group height={196}>
        <Banner scene="Store" pictureSize={140} {...fill}>
          <Title part="lblState" />
          <Body text={text('secretary.purchasingHow')} />
        </Banner>
        {/* Her head looks out over the edge. */}
        <Image part="imgSecretary" width={172} height={210} left={16} bottom={4} />
      </Group>
      <ListBox part="List" empty={text('secretary.logEmpty')} emptyPicture="FCat_Box_png" />
      <Actions>
        <ComButton part="Button" currentState="Yellow" />
      </Actions>
    </Page>
  ),
);

/**
 * The icon keeps its 68, and the column with the text and the time grows into the rest.
 */
export const AutoPurchaseLogItemSkin = skin<AutoPurchaseLogItem>(({ Group, Card, Icon, Column, Rich, Small }) => (
  <Group>
    <Card well {...fill}>
      <Icon part="imgOutcome" size={68} />
      <Column grow gap={4}>
        <Rich part="LogLabel" />
        <Small part="TimeLabel" />
      </Column>
    </Card>
  </Group>
));

export const RealNameAuthenticationSkin = skin<RealNameAuthenticationView>(
  ({ Popup, Banner, Body, Field, Actions, ComButton }, { text }) => (
    <Popup>
      <Banner scene="Office" presenter="Officer" picture="FSecretary_Authentication_png" pictureSize={92}>
        <Body text={text('realName.why')} />
      </Banner>
      <Field part="NameLab" prompt={text('realName.name')} />
      <Field part="IDnumLab" prompt={text('realName.number')} />
      <Actions>
        <ComButton part="OKbtn" currentState="Yellow" text={text(710129)} />
      </Actions>
    </Popup>
  ),
);
