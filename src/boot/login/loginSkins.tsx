/*
 * Builds the login screen's skin in three variants, one for each kind of host, from a single
 * template. The template lays out the background, a top bar, the logo, a middle block and the foot
 * lines, and gives the pieces that the LoadingUI view works with a part name. Within the middle
 * block the progress bar, the server choice and the login buttons share one area. What is not
 * wanted at first starts with visible={false}, and it is left to the view to show it. Only the
 * login buttons differ between hosts.
 */
import type { ToggleButton } from '../../engine/kit/Button.ts';
import { skin } from '../../engine/skin/skin.ts';
import { colours, fill, onButton, TITLE_BAR } from '../../ui/skins/look.ts';
import type { LoadingUI } from './LoadingUI.ts';

/**
 * Plain text on this screen, against LINK for the words that can be tapped.
 */
const LIGHT = 0xe8f3fa;
const LINK = 0xffd873;
/** The lines at the foot. */
const small = { size: 20, textColor: LIGHT, textAlign: 'center', maxWidth: 700, fit: 'auto' } as const;

/**
 * Only the picture's source changes with the selected state. The fixed box of 60 by 60 keeps its
 * place in the row, so ticking does not shift the text beside it, even if the two pictures differ
 * in size.
 */
const AgreeTick = skin<ToggleButton>(({ Group, Image }) => (
  <Group width={60} height={60}>
    <Image
      source="FLogin_CheckOff_png"
      horizontalCenter={0}
      verticalCenter={0}
      states={{ selected: { source: 'FLogin_CheckOn_png' } }}
    />
  </Group>
));

/** Logins of other platforms, in the shell only. */
const PLATFORMS = [
  ['m_pLoginQQBtn', 'labelDisplay2', 'FCommon_ButtonBlue_png', colours.white],
  ['m_pLoginWxBtn', 'labelDisplay3', 'FCommon_ButtonGreen_png', colours.white],
  ['m_pLoginByOther', 'labelDisplay5', 'FCommon_ButtonYellow_png', colours.onYellow],
] as const;

/**
 * Shared by the view's own login button and the mini-game's picture of it, so that the two look
 * alike when one takes the other's place. The offset of -4 sets the words slightly above the
 * middle of the button.
 */
const onLogin = { size: 38, bold: true, textColor: colours.onYellow, horizontalCenter: 0, verticalCenter: -4 };

/**
 * The host is settled once, when the skin is made, so parts of another host are absent from the
 * tree and not merely hidden: m_login_img exists for 'mini-game' only, the PLATFORMS buttons for
 * 'shell' only. Code that touches them must allow for that. The mask starts at width 0 inside a
 * group 460 wide, so a quarter done means a mask of 115. The platform buttons all start hidden at
 * the same centre, and need to be spread out when more than one is shown. The two login buttons
 * have the same position and size, which lets one stand in for the other.
 */
const loginView = (host: 'browser' | 'shell' | 'mini-game') =>
  skin<LoadingUI>(({ Group, Image, Label, Box, ToggleButton }, { text }) => (
    <Group width={750} height={1334} touchEnabled>
      <Image part="m_pBgImg" source="loading_jpg" horizontalCenter={0} verticalCenter={0} />
      <Group part="m_topGroup" left={0} right={0} top={0} height={130} touchThrough>
        <Image part="m_ageTips" source="FLogin_Age_png" left={22} top={22} touchEnabled />
        <Group part="m_pSwichBtn" right={22} top={22} width={200} height={60} visible={false}>
          <Image source="FLogin_SwitchBtn_png" left={0} right={0} top={4} bottom={4} />
          <Label part="labelDisplay1" size={23} textColor={colours.white} horizontalCenter={0} verticalCenter={0} />
        </Group>
      </Group>
      <Image part="m_pLogoImg" name={TITLE_BAR} source="FLogin_logo_png" horizontalCenter={0} top={150} />
      <Group part="m_pGroup" width={750} height={330} y={784} horizontalCenter={0} touchThrough>
        <Group part="m_pProgressGroup" horizontalCenter={0} y={128} width={460} height={22}>
          <Image source="FLogin_ProgressTrack_png" left={-4} right={-4} top={-4} bottom={-4} />
          <Image part="m_pProgressImg" source="FLogin_Progress_png" {...fill} />
          <Box part="m_pProgressMask" width={0} height={22} />
          <Image part="m_pProgressStar" source="FLogin_ProgressStar_png" verticalCenter={0} visible={false} />
        </Group>
        <Group horizontalCenter={0} y={166} height={48} touchThrough>
          <Label
            part="m_pStateLbl"
            size={24}
            textColor={colours.white}
            stroke={5}
            strokeColor={colours.edge}
            horizontalCenter={0}
            verticalCenter={0}
          />
        </Group>
        <Group part="m_pSelServerGrp" horizontalCenter={0} y={4} height={64} visible={false}>
          <Image source="FLogin_ServerBg_png" left={-28} right={-28} top={4} bottom={4} />
          <Label part="m_pServerName" size={27} bold textColor={colours.white} verticalCenter={0} />
          <Label part="m_pServerTip" size={23} textColor={LINK} verticalCenter={1} />
        </Group>
        <Group part="m_pLoginBtn" horizontalCenter={0} y={88} width={330} height={104} visible={false}>
          <Image source="FLogin_LoginBtn_png" {...fill} />
          <Label part="labelDisplay" {...onLogin} />
        </Group>
        {host === 'mini-game' && (
          <Group part="m_login_img" horizontalCenter={0} y={88} width={330} height={104} visible={false}>
            <Image source="FLogin_LoginBtn_png" {...fill} />
            <Label text={text('loginBtn')} {...onLogin} />
          </Group>
        )}
        <Group horizontalCenter={0} y={94} width={620} height={74} touchThrough>
          {host === 'shell' &&
            PLATFORMS.map(([button, label, source, colour]) => (
              <Group part={button} width={140} height={74} horizontalCenter={0} visible={false}>
                <Image source={source} {...fill} />
                <Label part={label} size={24} {...onButton} textColor={colour} left={8} right={8} />
              </Group>
            ))}
        </Group>
        <Group part="userProto_group" horizontalCenter={0} y={214} height={60}>
          <Image source="FLogin_ServerBg_png" left={-4} right={-22} top={4} bottom={4} />
          <Group layout="row" gap={8} height={60} verticalAlign="middle">
            <ToggleButton part="m_agreeCb" skin={AgreeTick} />
            <Label text={text('agreeTip')} size={24} textColor={LIGHT} />
            <Label part="m_userTxt" height={60} verticalAlign="middle" size={24} textColor={LINK} touchEnabled />
            <Label part="m_companyTxt" height={60} verticalAlign="middle" size={24} textColor={LINK} touchEnabled />
          </Group>
        </Group>
      </Group>
      <Group
        part="m_bottomGroup"
        left={20}
        right={20}
        bottom={18}
        layout="column"
        horizontalAlign="center"
        gap={3}
        touchThrough
      >
        <Label part="m_pVersionLbl" {...small} />
        <Label part="m_pContactLbl" {...small} />
        <Label part="m_pVerLbl0" {...small} />
        <Label part="m_pVerLbl1" {...small} />
        <Label part="m_pVerLbl2" {...small} />
        <Label part="m_pVerLbl3" {...small} />
        <Label part="m_pTip0" {...small} />
        <Label part="m_pTip1" {...small} />
        <Label part="m_pTip2" {...small} />
      </Group>
    </Group>
  ));

/** In a browser. */
export const LoginViewSkin = loginView('browser');
/** In the app shell. */
export const LoginViewNavSkin = loginView('shell');
/** In the mini-game, whose host may lay a button of its own over the picture of ours. */
export const LoginViewWxSkin = loginView('mini-game');
