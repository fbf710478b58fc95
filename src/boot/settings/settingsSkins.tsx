import type { Component } from '../../engine/kit/Component.ts';
import { skin } from '../../engine/skin/skin.ts';
import { colours, fill } from '../../ui/skins/look.ts';
import type { LanguageItem } from './LanguageItem.ts';
import type { LanguageSelectView } from './LanguageSelectView.ts';
import type { ServerPanel } from './ServerPanel.ts';
import type { SettingView } from './SettingView.ts';

const PAGE = 690;
const PAGE_HEIGHT = 700;
const ROW = 96;

export const Setting_SettingView = skin<SettingView>(({ Group, Image, Label, ComButton }, { text }) => {
  /** What a row is about; its button stands at the right end. */
  const about = (icon: string, key: string) => [
    <Image source="FCommon_ListItemBg_png" {...fill} />,
    <Image source={`FSetting_${icon}_png`} x={20} verticalCenter={0} />,
    <Label
      text={text(key)}
      size={27}
      bold
      textColor={colours.heading}
      x={92}
      width={350}
      verticalCenter={0}
      fit="shrink"
    />,
  ];
  const row = { left: 20, right: 20, height: ROW - 12 } as const;
  const button = { width: 160, right: 18, verticalCenter: 0 } as const;
  return (
    <Group width={PAGE} height={PAGE_HEIGHT}>
      <Group
        {...row}
        y={20}
        children={[...about('Music', 'settingMusic'), <ComButton part="cb_music_btn" {...button} />]}
      />
      <Group
        {...row}
        y={20 + ROW}
        children={[...about('Sound', 'settingSound'), <ComButton part="cb_sound_btn" {...button} />]}
      />
      <Group
        {...row}
        y={20 + 2 * ROW}
        children={[...about('Friends', 'settingFriends'), <ComButton part="cb_friend_tip_btn" {...button} />]}
      />
      <Group
        part="weixin_Group"
        {...row}
        y={20 + 3 * ROW}
        children={[...about('Head', 'settingHead'), <ComButton part="cb_weixin_tip_btn" {...button} />]}
      />
      <Group
        part="push_Group"
        {...row}
        y={20 + 4 * ROW}
        children={[...about('Push', 'settingPush'), <ComButton part="cb_push_btn" {...button} />]}
      />
      <Group part="option_Group" left={0} right={0} y={20 + 5 * ROW} layout="column" gap={12} touchThrough>
        <Group
          part="grpLanBtn"
          {...row}
          children={[
            ...about('Language', 'settingLanguage'),
            <ComButton part="cb_select_language_btn" currentState="SBlue" {...button} />,
          ]}
        />
        <ComButton part="cb_change_account_btn" currentState="MBlue" horizontalCenter={0} />
      </Group>
    </Group>
  );
});

const MarkSkin = skin<Component>(({ Group, Image }) => (
  <Group width={44} height={44}>
    <Image source="FCommon_RadioOff_png" states={{ down: { source: 'FCommon_RadioOn_png' } }} />
  </Group>
));

export const Setting_LanguageItem = skin<LanguageItem>(({ Group, Image, Label, Component }) => (
  <Group height={84}>
    <Group part="ContentGroup" {...fill}>
      <Image source="FCommon_ListItemBg_png" {...fill} />
      <Label part="lbl_language" size={28} bold textColor={colours.heading} left={28} verticalCenter={0} />
      <Component part="rb_select_btn" skin={MarkSkin} right={24} verticalCenter={0} />
    </Group>
  </Group>
));

export const Setting_LanguageSelectView = skin<LanguageSelectView>(
  ({ Group, Label, List, Scroller, ComButton }, { text }) => (
    <Group width={PAGE} height={470}>
      <Scroller left={20} right={20} top={20} height={276} horizontalPolicy="off">
        <List part="list_language" gap={12} />
      </Scroller>
      <Label text={text('languageLater')} size={22} textAlign="center" left={40} right={40} y={314} />
      <ComButton part="cb_select_language_btn" horizontalCenter={0} bottom={28} />
    </Group>
  ),
);

export const ServerSkin = skin<ServerPanel>(({ Group, Image, List, Scroller, ComButton }) => (
  <Group width={PAGE} height={PAGE_HEIGHT}>
    <Scroller left={16} width={190} top={20} bottom={20} horizontalPolicy="off">
      <List part="m_pAreaList" gap={8} />
    </Scroller>
    <Group left={218} right={16} top={20} bottom={20}>
      <Image source="FCommon_Inset_png" {...fill} />
      <Scroller left={10} right={10} top={10} bottom={10} horizontalPolicy="off">
        <List part="m_pServerList" gap={8} />
      </Scroller>
    </Group>
    <ComButton part="m_pSwitchBtn" horizontalCenter={0} bottom={20} />
  </Group>
));
