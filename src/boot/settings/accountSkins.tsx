/*
 * Describes the looks of two notices, of the announcement window and of a single announcement. The
 * part names are those of fields in the view classes, so renaming one side needs the other to
 * follow. The views are imported as types only, so this module does not load them.
 */
import { skin } from '../../engine/skin/skin.ts';
import { fill } from '../../ui/skins/look.ts';
import type { AgeTipsView } from '../login/AgeTipsView.ts';
import type { SystemAnnouncement } from '../login/SystemAnnouncement.ts';
import type { SystemAnnouncementItem } from '../login/SystemAnnouncementItem.ts';
import type { VersionUpdateView } from '../login/VersionUpdateView.ts';

/** What it is about, a text, and a button that says it was read. */
const notice = (scene: string) =>
  skin<AgeTipsView | VersionUpdateView>(({ Popup, Scroll, Card, Image, Body, Actions, ComButton }) => (
    <Popup>
      <Image source={scene} />
      <Scroll maxHeight={480}>
        <Card>
          <Body part="lbl_tip" size={24} lineSpacing={8} grow />
        </Card>
      </Scroll>
      <Actions>
        <ComButton part="btn" currentState="Yellow" />
      </Actions>
    </Popup>
  ));
/**
 * This and the next skin share one layout and differ in the picture alone. The view supplies the
 * text, which scrolls beyond a height of 480 so that the button below stays in sight.
 */
export const Setting_AgeTipsView = notice('FNoticeScene_Age_png');
export const VersionUpdateViewSkin = notice('FNoticeScene_Version_png');

/**
 * The column has a fixed height of 908. With a picture of 268 and one gap of 12, 628 remain for
 * the list.
 */
export const SystemAnnouncementSkin = skin<SystemAnnouncement>(
  ({ Popup, Column, Image, ListBox, Actions, ComButton }) => (
    <Popup width={660} height={1160} parts={{ bar: 'PopUp' }}>
      <Column part="m_pImageGroup" gap={12} height={908}>
        <Image part="masthead" source="FNoticeScene_News_png" width={592} height={310} visible={false} />
        <Image part="m_pImage" width={592} height={268} />
        <ListBox parts={{ scroller: 'm_pScroller', list: 'm_pContent' }} />
      </Column>
      <Actions paddingTop={0}>
        <ComButton part="m_pConfirmBtn" currentState="Yellow" />
      </Actions>
    </Popup>
  ),
);

/**
 * Heading and body share this colour on the cutting.
 */
const INK = 0x33313a;

/** A cutting from the paper. */
export const AnnouncementItemSkin = skin<SystemAnnouncementItem>(({ Group, Image, Column, Heading, Body }) => (
  <Group>
    <Image source="FNotice_Cutting_png" {...fill} />
    <Column left={22} right={22} top={24} bottom={18} gap={4}>
      <Heading part="Title" size={34} textColor={INK} fit="wrap" />
      {/* Every notice ends in an empty line, which is margin enough. */}
      <Column paddingBottom={-28}>
        <Body part="Content" textColor={INK} />
      </Column>
    </Column>
  </Group>
));
