/*
 * Builds the login screen for LoadingUI as one tree of 750 by 1334: background, top strip, logo, a
 * middle group and a column of labels at the bottom. A single factory makes the three exported
 * skins, and its flag decides whether the platforms' account buttons are part of the tree. The
 * middle group holds the progress bar, the state label, the server row and the login buttons at
 * overlapping places. The login button, for example, covers y 84 to 180, while the bar lies at 96
 * to 122. The buttons and the server row therefore start hidden, and the view has to swap them
 * with the bar.
 */
import type { ToggleButton } from '../../engine/kit/Button.ts';
import { skin } from '../../engine/skin/skin.ts';
import type { LoadingUI } from '../LoadingUI.ts';

/**
 * Colours here are plain 0xRRGGBB numbers, as textColor and strokeColor take them.
 */
const WHITE = 0xffffff;
/** Dark rim for light letters over the city. */
const RIM = 0x163a5c;

/**
 * The group is 60 by 60, as high as the agreement row it stands in, and the picture is centred in
 * it. The ticked picture belongs to the selected state of the ToggleButton, so a tick set from
 * code has to go through that state rather than through the image source.
 */
export const AgreeTickSkin = skin<ToggleButton>(({ Group, Image }) => (
  <Group width={60} height={60}>
    <Image
      source="FCommon_CheckOff_png"
      horizontalCenter={0}
      verticalCenter={0}
      states={{ selected: { source: 'FCommon_CheckOn_png' } }}
    />
  </Group>
));

/** The login screen; the app shell's has its platforms' buttons as well. */
const loginView = (inShell: boolean) =>
  skin<LoadingUI>(({ Group, Image, Label, Box, ToggleButton }, { text }) => (
    <Group width={750} height={1334} touchEnabled>
      <Image part="m_pBgImg" source="loading_jpg" horizontalCenter={0} verticalCenter={0} />
      <Group part="m_topGroup" left={0} right={0} top={0} height={130} touchThrough>
        <Image part="m_ageTips" source="FLogin_Age_png" left={20} top={20} touchEnabled />
        <Group part="m_pSwichBtn" right={20} top={20} width={170} height={60} visible={false}>
          <Image source="FLogin_ServerBg_png" left={0} right={0} top={0} bottom={0} />
          <Label part="labelDisplay1" size={22} textColor={WHITE} horizontalCenter={0} verticalCenter={0} />
        </Group>
      </Group>
      <Image part="m_pLogoImg" source="FLogin_logo_png" horizontalCenter={0} top={150} />
      <Group part="m_pGroup" width={750} height={330} y={784} horizontalCenter={0} touchThrough>
        <Group part="m_pProgressGroup" horizontalCenter={0} y={96} width={480} height={26}>
          <Image source="FLogin_ProgressTrack_png" left={0} right={0} top={0} bottom={0} />
          <Image part="m_pProgressImg" source="FLogin_Progress_png" left={0} right={0} top={0} bottom={0} />
          <Box part="m_pProgressMask" width={0} height={26} />
          <Image part="m_pProgressStar" source="FLogin_ProgressStar_png" verticalCenter={0} visible={false} />
        </Group>
        <Label
          part="m_pStateLbl"
          size={24}
          textColor={WHITE}
          stroke={4}
          strokeColor={RIM}
          horizontalCenter={0}
          y={140}
        />
        <Group part="m_pSelServerGrp" horizontalCenter={0} y={0} height={60} visible={false}>
          <Image source="FLogin_ServerBg_png" left={-24} right={-24} top={4} bottom={4} />
          <Label part="m_pServerName" size={26} bold textColor={WHITE} verticalCenter={0} />
          <Label part="m_pServerTip" size={22} textColor={0xffd873} verticalCenter={0} />
        </Group>
        <Group part="m_pLoginBtn" horizontalCenter={0} y={84} width={320} height={96} visible={false}>
          <Image source="FLogin_LoginBtn_png" left={0} right={0} top={0} bottom={0} />
          <Label part="labelDisplay" size={36} bold textColor={0x7a4306} horizontalCenter={0} verticalCenter={-4} />
        </Group>
        {inShell && (
          <Group part="m_pLoginQQBtn" y={96} width={140} height={74} horizontalCenter={0} visible={false}>
            <Image source="FCommon_ButtonBlue_png" left={0} right={0} top={0} bottom={0} />
            <Label
              part="labelDisplay2"
              size={24}
              bold
              textColor={WHITE}
              left={8}
              right={8}
              verticalCenter={-3}
              textAlign="center"
              fit="shrink"
            />
          </Group>
        )}
        {inShell && (
          <Group part="m_pLoginWxBtn" y={96} width={140} height={74} horizontalCenter={0} visible={false}>
            <Image source="FCommon_ButtonGreen_png" left={0} right={0} top={0} bottom={0} />
            <Label
              part="labelDisplay3"
              size={24}
              bold
              textColor={WHITE}
              left={8}
              right={8}
              verticalCenter={-3}
              textAlign="center"
              fit="shrink"
            />
          </Group>
        )}
        {inShell && (
          <Group part="m_pLoginByOther" y={96} width={140} height={74} horizontalCenter={0} visible={false}>
            <Image source="FCommon_ButtonYellow_png" left={0} right={0} top={0} bottom={0} />
            <Label
              part="labelDisplay5"
              size={24}
              bold
              textColor={0x7a4306}
              left={8}
              right={8}
              verticalCenter={-3}
              textAlign="center"
              fit="shrink"
            />
          </Group>
        )}
        <Group
          part="userProto_group"
          horizontalCenter={0}
          y={200}
          height={60}
          layout="row"
          gap={4}
          verticalAlign="middle"
        >
          <ToggleButton part="m_agreeCb" skin={AgreeTickSkin} />
          <Label text={text('agreeTip')} size={22} textColor={WHITE} stroke={4} strokeColor={RIM} />
          <Label part="m_userTxt" size={22} textColor={0xffd873} stroke={4} strokeColor={RIM} touchEnabled />
          <Label part="m_companyTxt" size={22} textColor={0xffd873} stroke={4} strokeColor={RIM} touchEnabled />
        </Group>
      </Group>
      <Group
        part="m_bottomGroup"
        left={0}
        right={0}
        bottom={16}
        layout="column"
        horizontalAlign="center"
        gap={2}
        touchThrough
      >
        <Label part="m_pVersionLbl" size={18} textColor={WHITE} />
        <Label part="m_pContactLbl" size={18} textColor={WHITE} />
        <Label part="m_pVerLbl0" size={16} textColor={WHITE} />
        <Label part="m_pVerLbl1" size={16} textColor={WHITE} />
        <Label part="m_pVerLbl2" size={16} textColor={WHITE} />
        <Label part="m_pVerLbl3" size={16} textColor={WHITE} />
        <Label part="m_pTip0" size={18} textColor={WHITE} />
        <Label part="m_pTip1" size={18} textColor={WHITE} />
        <Label part="m_pTip2" size={18} textColor={WHITE} />
      </Group>
    </Group>
  ));

/**
 * With false, the three conditional groups yield no element, so m_pLoginQQBtn, m_pLoginWxBtn and
 * m_pLoginByOther are absent from the tree, not just hidden. Code that works with every login skin
 * has to allow for their absence.
 */
export const LoginViewSkin = loginView(false);
/**
 * The three account buttons share y 96 and the centre 0, so they would lie on top of one another
 * if they were merely made visible. The view has to spread them out: the start tests expect
 * centres of -160 and 160 for two buttons and -240, 0 and 240 for three. At a width of 140 that
 * leaves 180 free between two and 100 between three.
 */
export const LoginViewNavSkin = loginView(true);
/**
 * Made by a call of its own with the same flag as LoginViewSkin, so the two have the same layout.
 * An edit inside loginView reaches all three skins; a difference for one of them needs another
 * argument.
 */
export const LoginViewWxSkin = loginView(false);
