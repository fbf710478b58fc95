/*
 * Declares how the settings page, a language row, the language picker and the server tab look, as
 * skins that hold layout but no handlers. A skin is typed with its view class, and the part names
 * are the handles through which that class gets at its elements, so renaming a part means renaming
 * it in the class too. Captions written here go through the text lookup handed to the skin, while
 * parts without a caption are left for the view to fill.
 */
import type { Group } from '../../engine/display/Group.ts';
import type { Component } from '../../engine/kit/Component.ts';
import { skin, type Part } from '../../engine/skin/skin.ts';
import { fillTab } from '../../ui/skins/look.ts';
import { ComButtonSkin, SwitchSkin } from '../../ui/controls/buttonSkins.tsx';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import type { LanguageItem } from './LanguageItem.ts';
import type { LanguageSelectView } from './LanguageSelectView.ts';
import { PAGE_HEIGHT } from './pageHeight.ts';
import type { ServerPanel } from './ServerPanel.ts';
import type { SettingView } from './SettingView.ts';

/**
 * The music, sound and friends tiles name just their button. The head and push tiles also name the
 * whole card, so the view can address the tile together with its icon and heading.
 */
export const Setting_SettingView = skin<SettingView>(
  ({ Page, Image, Column, Tiles, Card, Row, Icon, Heading, Space, Actions, ComButton }, { text }) => {
    // Declared inside the skin because it uses the elements and the text lookup passed to it. An
    // icon of "Music" becomes the picture FSetting_Music_png. Two cards of 321 and the gap of 14
    // make 656, which fits the 658 of the scene picture.
    const Setting = (props: {
      icon: string;
      name: string;
      button: Part<SettingView, ComButton>;
      part?: Part<SettingView, Group>;
    }) => (
      <Card part={props.part} width={321} column well gap={6}>
        <Icon source={`FSetting_${props.icon}_png`} size={84} />
        <Heading text={text(props.name)} size={24} textAlign="center" fit="shrink" />
        <Row horizontalAlign="center">
          <ComButton part={props.button} skin={SwitchSkin} currentState="SBlue" width={180} />
        </Row>
      </Card>
    );
    // PAGE_HEIGHT also sizes ServerSkin, so a change to it moves both.
    return (
      <Page height={PAGE_HEIGHT}>
        <Image part="scene" source="FNoticeScene_Settings_png" width={658} height={215} />
        <Tiles gap={14}>
          <Setting icon="Music" name="settingMusic" button="cb_music_btn" />
          <Setting icon="Sound" name="settingSound" button="cb_sound_btn" />
          <Setting icon="Friends" name="settingFriends" button="cb_friend_tip_btn" />
          <Setting icon="Head" name="settingHead" button="cb_weixin_tip_btn" part="weixin_Group" />
          <Setting icon="Push" name="settingPush" button="cb_push_btn" part="push_Group" />
        </Tiles>
        <Card part="grpLanBtn" well gap={16}>
          <Icon source="FSetting_Language_png" size={84} />
          <Heading text={text('settingLanguage')} size={28} grow fit="shrink" />
          <ComButton part="cb_select_language_btn" skin={ComButtonSkin} currentState="SBlue" width={200} />
        </Card>
        <Space />
        <Column part="option_Group">
          <Actions>
            <ComButton part="cb_change_account_btn" currentState="MBlue" />
          </Actions>
        </Column>
      </Page>
    );
  },
);

/**
 * The picture changes in the down state alone, so a row counts as marked on screen just as long as
 * its component is in that state.
 */
const MarkSkin = skin<Component>(({ Group, Image }) => (
  <Group width={44} height={44}>
    <Image source="FCommon_RadioOff_png" states={{ down: { source: 'FCommon_RadioOn_png' } }} />
  </Group>
));

export const Setting_LanguageItem = skin<LanguageItem>(({ ListRow, Heading, Component }) => (
  <ListRow width={321} minHeight={92}>
    <Heading part="lbl_language" size={30} grow />
    <Component part="rb_select_btn" skin={MarkSkin} />
  </ListRow>
));

/**
 * The part name goes to the list inside the ListBox, not to the box around it. The button shares
 * its part name with one in Setting_SettingView, but belongs to another view class.
 */
export const Setting_LanguageSelectView = skin<LanguageSelectView>(
  ({ Page, Image, ListBox, Small, Actions, ComButton }, { text }) => (
    <Page height={650}>
      <Image source="FNoticeScene_Language_png" width={658} height={345} />
      <ListBox parts={{ list: 'list_language' }} tiles={2} />
      <Small text={text('languageLater')} textAlign="center" />
      <Actions>
        <ComButton part="cb_select_language_btn" currentState="Yellow" />
      </Actions>
    </Page>
  ),
);

/** The ranges of servers and what is in one lie in the sea, below the pier. */
export const ServerSkin = skin<ServerPanel>(({ Group, Image, Row, ListBox, ComButton }) => (
  <Group width={690} height={PAGE_HEIGHT}>
    <Image source="FNoticeScene_Captain_png" {...fillTab} />
    <Row left={16} right={16} top={356} bottom={8} verticalAlign="justify">
      <ListBox isShort parts={{ list: 'm_pAreaList' }} width={190} />
      <ListBox isShort part="servers" parts={{ list: 'm_pServerList' }} inRoom="light" />
    </Row>
    <ComButton part="m_pSwitchBtn" horizontalCenter={0} bottom={16} />
  </Group>
));
