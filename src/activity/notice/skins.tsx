import { skin } from '../../engine/skin/skin.ts';
import { colours, fill, onPlate, outlined } from '../../ui/skins/look.ts';
import { onPoster, onFoot, poster } from '../hub/pieces.tsx';
import type { ActivityItem } from './ActivityItem.ts';
import type { ActivityNotice } from './ActivityNotice.ts';
import type { ActivityNoticeItem } from './ActivityNoticeItem.ts';
import type { ActivityNoticePanel } from './ActivityNoticePanel.ts';
import type { NSActivityNotice } from './NSActivityNotice.ts';
import type { NSActivityNoticeItem } from './NSActivityNoticeItem.ts';
import type { NSActivityReItem } from './NSActivityReItem.ts';
import type { RaidersPanel } from './RaidersPanel.ts';

/** A page of the hub: the picture first, where there is one, then the text. */
export const ActivityNoticeSkin = skin<ActivityNotice>(({ Page, Scroll, CCImage, Card, Body }) => (
  <Page>
    <Scroll gap={16} parts={{ content: 'group_main' }}>
      <CCImage part="activity_bg" left={0} right={0} />
      <Card column>
        <Body part="lbl_content" size={26} lineSpacing={10} />
      </Card>
    </Scroll>
  </Page>
));

/** The town's board, where each piece of news hangs on a note of its own. */
export const ActivityNoticePanelSkin = skin<ActivityNoticePanel>(
  ({ Popup, Banner, Heading, Group, Image, Scroller, CCList, Body }) => (
    <Popup width={680}>
      <Banner scene="Studio" presenter="Herald" picture="FActivityHub_Megaphone_png" pictureSize={104}>
        <Heading part="lbl_tip" size={28} fit="wrap" />
      </Banner>
      <Group>
        <Image source="FActivityHub_Cork_png" {...fill} />
        <Scroller left={18} right={18} top={20} bottom={22} maxHeight={640} horizontalPolicy="off">
          <CCList part="list_rule" virtual={false} gap={10} top={0} />
        </Scroller>
        {/* The last place on the board is left for good wishes. */}
        <Group width={278} height={186} right={23} bottom={22} touchThrough>
          <Image source="FActivityHub_Note3_png" {...fill} />
          <Body
            part="lbl_tip_end"
            size={29}
            bold
            textColor={0xa32a50}
            left={16}
            right={16}
            verticalCenter={4}
            textAlign="center"
          />
        </Group>
      </Group>
    </Popup>
  ),
);

const FIRST_RULE = 724302;

export const NoticeListItemSkin = skin<ActivityNoticeItem>(({ Group, Image, Icon, Body }, { data }) => (
  <Group width={278} height={186}>
    <Image source={data((rule) => `FActivityHub_Note${1 + ((rule - FIRST_RULE) % 3)}_png`)} {...fill} />
    <Icon
      source={data((rule) => `FActivityHub_News${1 + rule - FIRST_RULE}_png`)}
      size={68}
      horizontalCenter={0}
      y={14}
    />
    <Body
      part="lbl_des"
      size={21}
      bold
      textColor={colours.onYellow}
      left={16}
      right={16}
      y={82}
      height={88}
      textAlign="center"
      verticalAlign="middle"
      lineSpacing={0}
      fit="auto"
    />
  </Group>
));

export const NSActivityNoticeSkin = skin<NSActivityNotice>(
  ({ Page, Group, Image, Column, Label, Small, ListBox }, { text }) => (
    <Page>
      <Group {...poster}>
        <Image source="FNS_ActivtyBg_2_png" {...onFoot} />
        <Column left={24} width={376} verticalCenter={0}>
          <Label text={text(722200)} {...onPoster} size={34} fit="shrink" />
          <Small text={text(724304)} textColor={colours.white} />
        </Column>
      </Group>
      <ListBox parts={{ list: 'label_list' }} />
    </Page>
  ),
);

export const NSActivityNoticeItemSkin = skin<NSActivityNoticeItem>(
  ({ Card, Icon, Column, Heading, Body }, { data }) => (
    <Card>
      {/* The hub's tabs of the races and the goals follow the one of the packs. */}
      <Icon source={data(({ index }) => `FNS_Activty_${index + 1}_png`)} size={96} />
      <Column grow>
        <Heading part="label_title" fit="wrap" />
        <Body part="label_content" />
      </Column>
    </Card>
  ),
);

/** An empty frame for the page that the app shell lays into it. */
export const Activity_RaidersPanel = skin<RaidersPanel>(({ Popup, Group }) => (
  <Popup width={710} height={1130}>
    <Group part="web_group" grow />
  </Popup>
));

export const Activity_ActivityItem = skin<ActivityItem>(({ Group, Image, Label }) => (
  <Group width={128} height={142}>
    <Group part="Group_Select" {...fill} visible={false}>
      <Image source="FCommon_ListItemSelBg2_png" {...fill} />
    </Group>
    <Image part="Img_Icon" width={80} height={80} horizontalCenter={0} top={4} />
    <Label
      part="Lbl_Title"
      size={21}
      bold
      lineSpacing={0}
      left={6}
      right={6}
      top={82}
      height={52}
      maxLines={2}
      textAlign="center"
      verticalAlign="middle"
    />
    <Image part="redSpot" source="FCommon_RedDot_png" right={6} top={6} visible={false} />
  </Group>
));

export const NSActivityReItemSkin = skin<NSActivityReItem>(({ Group, Image, Label, ItemIcon, CCImage }) => (
  <Group width={110} height={110}>
    <Image part="itemBg" {...fill} />
    <ItemIcon part="Img_Item" scaleX={0.77} scaleY={0.77} x={5} y={2} />
    <CCImage part="Img_Coin" horizontalCenter={0} verticalCenter={-3} />
    <Label
      part="lbl_time"
      size={25}
      {...outlined}
      left={-6}
      right={-6}
      top={5}
      textAlign="center"
      fit="shrink"
      visible={false}
    />
    <Label part="Lbl_Num" size={28} {...outlined} left={4} right={11} bottom={7} textAlign="right" fit="shrink" />
    <Label part="lbl_name" visible={false} />
    <Group part="grp_tip" x={0} y={-32} width={110} height={32} visible={false}>
      <Image part="img_tip" source="FCommon_Tag_png" {...fill} />
      <Label part="label_tip" size={24} bold textColor={colours.onYellow} {...onPlate(6)} fit="shrink" />
    </Group>
  </Group>
));
