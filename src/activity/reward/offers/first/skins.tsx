/*
 * Lays out the popup of the first recharge offer: a picture behind everything, title and
 * countdowns at the top, one large prize in the middle, two smaller prizes side by side, and a
 * button below. `Extra` is the shared frame of the two smaller prizes and takes its icon and its
 * texts from the caller. Elements with a `part` name are what `ActivityFrist` can address, so
 * those names have to agree with that class. Plain strings, such as the title, are set here.
 */
import { type Children, piece, skin } from '../../../../engine/skin/skin.ts';
import { cast, colours, fill } from '../../../../ui/skins/look.ts';
import { offerWidth, overPack } from '../pieces.tsx';
import type { ActivityFrist } from './ActivityFrist.ts';

const GOLDEN = 0xffe08a;
const NIGHT = 0x2c1668;
/**
 * Names keep one size until they are too long, and then shrink; the `below` texts have no such
 * rule.
 */
const onCard = { size: 26, bold: true, textColor: colours.text, textAlign: 'center', fit: 'shrink' } as const;
const below = { size: 21, textColor: colours.soft, textAlign: 'center', lineSpacing: -3 } as const;

/** What comes with the car lies at its feet. */
const Extra = piece<{ icon: Children; children: Children }, ActivityFrist>(({ icon, children }, { Group, Column }) => (
  <Group width={310} height={250}>
    <Group width={140} height={140} horizontalCenter={0} top={0}>
      {icon}
    </Group>
    <Column left={12} right={12} top={128} gap={0}>
      {children}
    </Column>
  </Group>
));

/**
 * Heights are fixed by hand and build on each other. The large prize covers 140 to 465, its title
 * starts at 470, and the row of extras covers 560 to 810 of the 820 there are. Across, the two
 * extras end at 14 + 310 + 10 + 310 = 644. Whoever enlarges one block has to move those beneath
 * it.
 */
export const Act_First = skin<ActivityFrist>(
  ({ Popup, Group, Column, Row, Label, Countdown, Image, ItemIcon, Rich, Actions, ComButton }, { text }) => (
    <Popup width={offerWidth}>
      <Group height={820}>
        <Image source="FFirstGift_Showroom_png" {...fill} />
        <Column left={20} right={20} top={16} gap={0}>
          <Label
            text={text('offers.firstTitle')}
            {...cast(NIGHT)}
            stroke={6}
            size={38}
            textAlign="center"
            fit="shrink"
          />
          <Countdown part="lbl_limitTime2" wording={text(711027)} {...overPack} size={25} textColor={GOLDEN} />
          <Countdown part="lbl_limitTime3" wording={text(711028)} {...overPack} size={22} />
        </Column>
        <Image part="slot1_icon_img" width={562} height={325} horizontalCenter={0} top={140} />
        <Column left={20} right={20} top={470} gap={0}>
          <Label part="slot1_title_txt" {...cast(NIGHT)} stroke={6} size={38} textColor={GOLDEN} textAlign="center" />
          <Rich part="slot1_desc_txt" size={25} bold textColor={colours.white} textAlign="center" />
        </Column>
        <Row gap={10} left={14} top={560}>
          <Extra
            icon={<ItemIcon part="slot2_icon" scaleX={1.2} scaleY={1.2} horizontalCenter={0} verticalCenter={0} />}
          >
            <Label part="slot2_title_txt" {...onCard} />
            <Rich part="slot2_desc_txt" {...below} />
          </Extra>
          <Extra
            icon={<Image part="slot3_icon_img" width={132} height={132} horizontalCenter={0} verticalCenter={0} />}
          >
            <Label part="slot3_title_txt" {...onCard} />
            <Label part="slot3_desc_txt" {...below} />
          </Extra>
        </Row>
      </Group>
      <Actions>
        <ComButton part="Btn_Com" currentState="Blue" width={300} />
      </Actions>
    </Popup>
  ),
);
