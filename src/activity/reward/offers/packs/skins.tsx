import { type Children, piece, skin } from '../../../../engine/skin/skin.ts';
import { colours, fill } from '../../../../ui/skins/look.ts';
import { onPoster, onFoot, poster } from '../../../hub/pieces.tsx';
import { offerWidth, PrizeLine } from '../pieces.tsx';
import { NovicePackItem } from './NovicePackItem.ts';
import type { NovicePackPanel } from './NovicePackPanel.ts';
import type { PackPanel } from './PackPanel.ts';
import { SuperValuePackItem } from './SuperValuePackItem.ts';
import type { SuperValuePackPanel } from './SuperValuePackPanel.ts';

/** The largest figure of an offer. */
export const packPrice = { size: 68, bold: true, textColor: 0xffe27a } as const;

/** The price stands alone on the smallest pack, which costs next to nothing. */
const PackHead = piece<{ children?: Children }, PackPanel>(
  ({ children }, { Group, Image, Column, Row, Icon, Label, Heading }) => (
    <Group {...poster}>
      <Image part="m_imgBg" {...onFoot} />
      <Column left={24} width={380} verticalCenter={0} gap={0}>
        <Row gap={8}>
          {children}
          <Label part="lblName" {...onPoster} size={30} fit="shrink" grow />
        </Row>
        <Row gap={12}>
          <Label part="m_bitOne" {...onPoster} {...packPrice} visible={false} states={{ one: { visible: true } }} />
          <Label part="m_bitNum0" {...onPoster} {...packPrice} states={{ one: { visible: false } }} />
          <Heading part="lblValue" size={24} textColor={colours.white} />
        </Row>
        <Row gap={6}>
          <Icon source="FCommon_Gold_png" size={32} />
          <Label part="m_bitNum1" {...onPoster} size={28} />
        </Row>
      </Column>
    </Group>
  ),
);

/** What a pack holds, over an open chest, and on its front the button that buys or claims it. */
export const PackBody = piece<{ rowClass: typeof NovicePackItem | typeof SuperValuePackItem }, PackPanel>(
  ({ rowClass }, { Group, Image, ListBox, ComButton }) => (
    <Group grow minHeight={640}>
      <Image source="FPackChest_Open_png" {...fill} />
      <ListBox
        isShort
        part="m_giftList"
        inRoom="dark"
        rowClass={rowClass}
        rowSpacing={2}
        left={12}
        right={12}
        top={12}
        bottom={100}
      />
      <ComButton part="m_comBtn" currentState="Blue" width={280} horizontalCenter={0} bottom={14} />
    </Group>
  ),
);

export const NovicePackPanelSkin = skin<NovicePackPanel>(({ Popup }) => (
  <Popup width={offerWidth}>
    <PackHead />
    <PackBody rowClass={NovicePackItem} />
  </Popup>
));

export const SuperValuePackPanelSkin = skin<SuperValuePackPanel>(({ Page, Icon }) => (
  <Page>
    <PackHead>
      <Icon part="Title1" size={44} />
      <Icon part="Title2" size={44} />
    </PackHead>
    <PackBody rowClass={SuperValuePackItem} />
  </Page>
));

const packItem = () => skin<NovicePackItem>(({ Image }) => <PrizeLine plate={<Image part="m_imgBg" />} />);

export const NovicePackItemSkin = packItem();
export const SuperValuePackItemSkin = packItem();
