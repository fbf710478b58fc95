/*
 * Lays out the chat: the main window, the private one, a line of a chat list, and the ticker. Part
 * names tie the elements to their views, and the two windows share the faces tray and the writing
 * row, so those parts are named alike in both. Looks that depend on the situation are states laid
 * over the base: tabN for the chosen channel, st2 and st3 for the private window's shape, my for
 * the player's own lines.
 */
import { piece, skin } from '../../engine/skin/skin.ts';
import { colours, fill, popupFrame, popupPaper } from '../../ui/skins/look.ts';
import { ChatConfig, ChatTypeConfig } from '../ChatConfig.ts';
import type { ChatBubbleRow } from './ChatBubbleRow.ts';
import { ChatItemRender } from './ChatItemRender.ts';
import type { ChatMain } from './ChatMain.ts';
import type { ChatNewsTickerView } from './ChatNewsTickerView.ts';
import type { ChatWindow } from './ChatWindow.ts';
import type { PrivateChatView } from './PrivateChatView.ts';

/**
 * Group is taken under another name, as the skins below use Group for the layout element. The new
 * name also becomes a key of CHANNELS and so the name of a button.
 */
const { All, World, Clan, Group: Consortium, System, Cross } = ChatTypeConfig;
const TABS = [All, World, Clan, Consortium, System, Cross];
/**
 * The keys become button names and the values choose the texts. All and System are tabs but get no
 * button here.
 */
const CHANNELS = { World, Clan, Consortium, Cross };
/**
 * n runs from 0 to 23, which gives 01 to 24. The leading zero matters, since the code is both the
 * name of a face and part of its picture's name.
 */
const FACES = Array.from({ length: 24 }, (_, n) => String(n + 1).padStart(2, '0'));

/** What floats over the list is shut until its button is tapped. */
const shut = { visible: false, touchChildren: false };

/**
 * Twenty-four faces in 8 columns make three rows. A picture of 58 in a cell of 72 leaves 14, hence
 * the offset of 7. The tray's background takes touches, so that a tap between two faces does not
 * reach the list beneath. It starts with alpha 0 as well as shut, so showing it means changing
 * alpha, visible and touchChildren together.
 */
const Faces = piece<object, ChatWindow<object>>((_, { Group, Image, Tiles }) => (
  <Group part="grpFaceBg" left={8} right={8} bottom={8} alpha={0} {...shut}>
    <Image source="FChat_Tray_png" {...fill} touchEnabled />
    <Tiles part="grpFaces" columns={8} gap={2} left={8} right={8} top={14} bottom={16}>
      {FACES.map((code) => (
        <Group name={code} width={72} height={72}>
          <Image source={`FChat_${code}_png`} width={58} height={58} x={7} y={7} />
        </Group>
      ))}
    </Tiles>
  </Group>
));

/**
 * Only the field grows; the faces button and Send keep 64 and 144. The null leaves the field
 * without side anchors, so the row alone sets its width.
 */
const Writing = piece<object, ChatWindow<object>>((_, { Row, Group, Image, Field, ComButton }, { text }) => (
  <Row grow gap={8}>
    <Field part="InputContent" prompt={text('chat.prompt')} grow left={null} right={null} />
    <Group part="BtnFace" width={64} height={72}>
      <Image source="FChat_Faces_png" width={56} height={56} x={4} y={8} />
    </Group>
    <ComButton part="BtnSend" currentState="MYellow" width={144} />
  </Row>
));

/**
 * The group with the list grows and takes the height that the other rows leave of 1160. The tabs
 * need 6 * 105 + 5 * 6 = 660 in width. Each looks chosen in the state tabN, where N is its
 * ChatTypeConfig value, so the view has to build state names from the same values. Tray and
 * channel panel follow the list and so lie over it. The panel also starts at scaleY 0.01, which
 * must be raised when it is shown. The arrow's anchor of 10 is the middle of its 20, so it turns
 * in place.
 */
export const ChatMainSkin = skin<ChatMain>(
  ({ Popup, Group, Row, Column, Image, FrameImage, Icon, Heading, Rich, Scroller, ListBox, ComButton }, { text }) => (
    <Popup width={730} height={1160} gap={10}>
      <Group height={150}>
        <Image source="FChat_Cafe_png" {...fill} />
        <Group left={140} right={174} top={14} height={110}>
          <Image source="FCommon_Bubble_png" {...fill} />
          <Image source="FCommon_BubbleTail_png" x={2} verticalCenter={0} rotation={90} />
          <Row left={16} right={14} top={6} bottom={6}>
            <Scroller grow horizontalPolicy="off" maxHeight={96}>
              <Rich part="lblBoardcast" size={22} />
            </Scroller>
          </Row>
        </Group>
      </Group>
      <Row part="grpChannelTypes" gap={6}>
        {TABS.map((tab) => (
          <Group name={String(tab)} width={105} height={60}>
            <Image source="FChat_Tab_png" {...fill} states={{ [`tab${tab}`]: { source: 'FChat_TabChosen_png' } }} />
            <Heading
              text={text(ChatConfig.ChatContentText[tab])}
              size={23}
              textAlign="center"
              left={6}
              right={6}
              verticalCenter={-2}
              states={{ [`tab${tab}`]: { textColor: colours.white } }}
            />
          </Group>
        ))}
      </Row>
      <Group grow>
        <FrameImage source="FCommon_Inset_png" {...fill} />
        <ListBox
          {...fill}
          top={6}
          bottom={6}
          rowClass={ChatItemRender}
          rowSpacing={0}
          hasSky={false}
          emptyPicture="FCat_Mailbox_png"
          parts={{ list: 'chatListView', scroller: 'scrView', line: 'lblWarn' }}
        />
        <Faces />
        <Group part="grpChannelPanel" left={0} bottom={0} width={172} height={288} scaleY={0.01} {...shut}>
          <Image source="FChat_Tray_png" {...fill} touchEnabled />
          <Column part="grpChannelBtns" gap={4} left={16} top={14}>
            {Object.entries(CHANNELS).map(([name, channel]) => (
              <ComButton
                name={name}
                currentState="SBlue"
                width={140}
                text={text(ChatConfig.ChatContentText[channel])}
              />
            ))}
          </Column>
        </Group>
      </Group>
      <Row gap={8}>
        <Group part="BtnChannelSel" width={124} height={68}>
          <Image source="FChat_TabChosen_png" {...fill} />
          <Heading
            part="lblChannel"
            size={23}
            textColor={colours.white}
            textAlign="center"
            left={8}
            right={34}
            verticalCenter={-2}
          />
          <Image
            part="Img_Arrow"
            source="FChat_Arrow_png"
            width={20}
            height={20}
            anchorX={10}
            anchorY={10}
            x={102}
            y={32}
          />
        </Group>
        <Writing />
      </Row>
    </Popup>
  ),
);

/**
 * st2 is the bare form without a frame, and st3 only makes the window higher. The space for lines
 * is 662 wide either way: 730 - 34 - 34 and 690 - 14 - 14. ChatItemSkin has that same width, so a
 * change to a margin or to the window's width has to keep it.
 */
export const PrivateChatViewSkin = skin<PrivateChatView>(
  (
    {
      Group,
      PopupFrame,
      Wallpaper,
      PopUpComponent,
      Banner,
      Column,
      Row,
      Image,
      FrameImage,
      Icon,
      RoleHead,
      Heading,
      ListBox,
    },
    { text },
  ) => {
    // Shared by frame, wallpaper and bar, so that the three vanish together in st2.
    const framed = { st2: { visible: false } };
    // The greeting lies over the list but takes no touches, so the list beneath still gets them.
    // The faces tray comes last in that group and so covers both.
    return (
      <Group width={730} height={960} states={{ st2: { width: 690, height: 900 }, st3: { height: 1100 } }}>
        <PopupFrame {...popupFrame} states={framed} />
        <Wallpaper {...popupPaper} states={framed} />
        <Column
          gap={10}
          left={34}
          right={34}
          top={112}
          bottom={44}
          states={{ st2: { left: 14, right: 14, top: 16, bottom: 12 } }}
        >
          <Image visible={false} states={{ st2: { visible: true, source: 'FNoticeScene_Mail_png' } }} />
          <Banner board parts={{ backdrop: 'imgSupport' }} part="grpSupport" width={662} visible={false}>
            <Heading text={text('chat.support')} size={30} textAlign="center" />
          </Banner>
          <Group grow>
            <FrameImage source="FCommon_Inset_png" {...fill} />
            <ListBox
              {...fill}
              top={6}
              bottom={6}
              rowSpacing={0}
              hasSky={false}
              parts={{ list: 'chatListView', scroller: 'scrView' }}
            />
            <Column
              part="grpHello"
              gap={16}
              left={40}
              right={40}
              verticalCenter={-20}
              horizontalAlign="center"
              visible={false}
              touchEnabled={false}
              touchChildren={false}
            >
              <Group width={290} height={256}>
                <RoleHead part="headHello" scaleX={1.85} scaleY={1.85} x={12} y={6} />
                <Icon source="FChat_Wave_png" size={120} right={0} bottom={0} />
              </Group>
              <Heading text={text('chat.sayHello')} size={32} textAlign="center" left={0} right={0} />
            </Column>
            <Faces />
          </Group>
          <Row>
            <Writing />
          </Row>
        </Column>
        <PopUpComponent part="bar" left={0} right={0} top={0} states={framed} />
      </Group>
    );
  },
);

/** Its width is fixed, so that a line is as high in every window. */
export const ChatItemSkin = skin<ChatBubbleRow<unknown>>(
  ({ Group, Row, Column, Image, Label, Heading, Small, Rich, RoleHead }) => {
    // The const assertion keeps 'right' a literal type, where a plain object would widen it to
    // string. The bubble's row does not use this object, because there my also moves the padding
    // to the other side.
    const toOwnSide = { my: { horizontalAlign: 'right' } } as const;
    // The state my mirrors the line: the head goes from 14 to 662 - 84 - 14 = 564, the column from
    // 106 to 662 - 540 - 106 = 16, and the wider text margin of 30 changes sides with them. The
    // flag at the bubble's corner needs right set to null, or its old anchor would stay beside the
    // new left one. The padding of 66 leaves a bubble at most 540 - 66 = 474. The minimum height
    // of 112 is the column's top of 12 plus its own 100.
    return (
      <Group width={662}>
        <Group part="grpContent" left={0} right={0} top={0} minHeight={112}>
          <Group width={84} height={84} x={14} y={16} states={{ my: { x: 564 } }}>
            <RoleHead part="headIcon" scaleX={84 / 130} scaleY={84 / 130} />
            <Image part="headBg" width={103} height={103} x={-9.5} y={-14} touchEnabled={false} />
          </Group>
          <Column
            gap={4}
            x={106}
            width={540}
            top={12}
            minHeight={100}
            verticalAlign="middle"
            paddingBottom={10}
            touchThrough
            states={{ my: { x: 16 } }}
          >
            <Row part="grpName" gap={6} height={40} states={toOwnSide}>
              <Group part="grpChatType" height={32}>
                <Image source="FChat_Tag_png" {...fill} />
                <Label
                  part="lblChatType"
                  size={21}
                  bold
                  maxWidth={170}
                  fit="auto"
                  left={9}
                  right={9}
                  verticalCenter={0}
                />
              </Group>
              <Heading part="lblNick" size={22} textColor={colours.heading} maxWidth={250} maxLines={1} />
              <Image part="image_gm" source="FChat_GM_png" width={40} height={40} />
              <Group part="grpInfo">
                <Label part="LvlNum" size={20} bold textColor={colours.gold} />
              </Group>
              <Row part="label_icon" gap={4} />
            </Row>
            <Row paddingRight={66} states={{ my: { horizontalAlign: 'right', paddingLeft: 66, paddingRight: 0 } }}>
              <Group part="grpChat" minWidth={84} minHeight={62}>
                <Image part="chatContentBg" {...fill} />
                <Rich
                  part="lblContent"
                  size={25}
                  lineSpacing={8}
                  left={30}
                  right={24}
                  top={14}
                  bottom={16}
                  states={{ my: { left: 24, right: 30 } }}
                />
                <Image
                  part="img_bubbleFlag"
                  width={36}
                  height={36}
                  right={-14}
                  bottom={-8}
                  states={{ my: { right: null, left: -14 } }}
                />
              </Group>
              <Group part="grpRedPacket" width={380} height={128} visible={false}>
                <Image part="grpRedPacketnoClick" source="FChat_RedPacket_png" {...fill} />
                <Image part="grpRedPacketClick" source="FChat_RedPacketOpened_png" {...fill} />
                <Label
                  part="lbl_redPacketWord"
                  size={26}
                  bold
                  textColor={colours.white}
                  fit="auto"
                  left={118}
                  right={16}
                  top={20}
                />
                <Label
                  part="lblRedPacketState"
                  size={20}
                  textColor={0xffeec2}
                  fit="auto"
                  left={118}
                  right={16}
                  top={58}
                />
              </Group>
            </Row>
          </Column>
        </Group>
        <Row part="grpSplit" left={30} right={30} height={56} visible={false}>
          <Image source="FChat_Rule_png" height={2} grow />
          <Small part="lblSplit" />
          <Image source="FChat_Rule_png" height={2} grow />
        </Row>
      </Group>
    );
  },
);

/**
 * The label has neither x nor side anchors, so its place across is free to change while the line
 * runs. Its group begins at 72, past the horn, which ends at 6 + 60 = 66, and reaches to 672 of
 * the 690.
 */
export const ChatNewsTickerViewSkin = skin<ChatNewsTickerView>(({ Group, Image, Label }) => (
  <Group width={690} height={64}>
    <Group part="ImageBg" {...fill}>
      <Image source="FTicker_Band_png" left={0} right={0} top={6} bottom={6} />
      <Image source="FTicker_Horn_png" x={6} width={60} height={60} />
    </Group>
    <Group part="grpLabels" x={72} width={600} height={64}>
      <Label part="lblNew" size={24} bold textColor={colours.text} verticalCenter={0} />
    </Group>
  </Group>
));
