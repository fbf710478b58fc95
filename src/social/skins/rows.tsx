import { skin } from '../../engine/skin/skin.ts';
import { colours, fill } from '../../ui/skins/look.ts';
import { GreenBarSkin } from '../../ui/skins/widgets.tsx';
import type { FriendPresentItem } from '../FriendPresentItem.ts';
import type { SocialInvestDividentView } from '../SocialInvestDividentView.ts';
import type { SocialInvestInfoItem } from '../SocialInvestInfoItem.ts';

export const FriendPresentItemSkin = skin<FriendPresentItem>(({ Group, Image, Label, ItemIcon }) => (
  <Group height={150}>
    <Group part="ContentGroup" {...fill}>
      <Image source="FCommon_ListItemBg_png" {...fill} />
      <ItemIcon part="ItemIcon" x={12} verticalCenter={0} />
      <Label part="NameLabel" size={26} bold textColor={colours.heading} x={156} y={18} width={300} fit="shrink" />
      <Label part="GoodsMsg" size={21} textColor={colours.text} left={156} right={24} y={58} maxLines={3} />
      <Label part="LevelLabel" size={28} bold textColor={colours.text} right={24} y={16} />
      <Image part="TimeSign" source="FCommon_TimeSign_png" width={28} height={28} x={156} bottom={10} />
      <Label part="Time" size={20} textColor={colours.text} x={192} bottom={12} />
    </Group>
  </Group>
));

export const SocialInvestDividentSkin = skin<SocialInvestDividentView>(({ Group, Label, List, Scroller }, { text }) => (
  <Group width={690} height={820}>
    <Scroller left={16} right={16} top={16} bottom={16} horizontalPolicy="off">
      <List part="contentList" gap={10} />
    </Scroller>
    <Label
      part="Empty"
      text={text('noDividends')}
      size={25}
      textColor={colours.text}
      horizontalCenter={0}
      verticalCenter={0}
    />
  </Group>
));

export const SocialInvestInfoItemSkin = skin<SocialInvestInfoItem>(({ Group, Image, Label, ProgressBar, RoleHead }) => (
  <Group height={144}>
    <Group part="ContentGroup" {...fill}>
      <Image source="FCommon_ListItemBg_png" {...fill} />
      <RoleHead part="RoleHead" x={14} verticalCenter={0} />
      <Label part="CompanyName" size={26} bold textColor={colours.heading} x={160} y={20} width={320} fit="shrink" />
      <Label part="LvLabel" size={22} textColor={colours.text} right={22} y={22} />
      <Image source="FCommon_Cash_png" width={30} height={30} x={160} y={58} />
      <Label part="MoneyLabel" size={23} textColor={colours.text} x={198} y={60} />
      <ProgressBar
        part="m_pProgressBar"
        skin={GreenBarSkin}
        minimum={10}
        maximum={100}
        slideDuration={0}
        left={160}
        right={22}
        height={28}
        bottom={16}
      />
    </Group>
  </Group>
));
