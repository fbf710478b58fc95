import { heightBelowNotch } from '../../core/platform/stageRoom.ts';
import type { Group } from '../../engine/display/Group.ts';
import { Binding, type Bound, type Parts, type Piece } from '../../engine/skin/skin.ts';
import { lumo } from '../../lumo.ts';
import type { PopUpComponent } from '../panel/PopUpComponent.ts';
import type { ImageSource } from '../../engine/kit/Image.ts';
import { fill, fillTab, popupFrame, popupPaper } from '../skins/look.ts';
import { definePieces, type GroupProps } from './host.ts';

/** A frame is the root of a skin: it is the view itself, and so no part of it. */
type FrameProps<Host, Inner> = Omit<GroupProps<Host>, 'part'> & {
  parts?: Parts<Host, Inner & { content: Group }>;
};

interface RoomProps {
  /** The room that the window looks into, in place of its plain field. */
  room?: Bound<ImageSource>;
}

export interface FramePieces<Host> {
  /** Frame and title bar around a column; as high as what it holds, unless it is given a height. */
  Popup: Piece<FrameProps<Host, { bar: PopUpComponent }> & RoomProps>;
  /** A column that fills a tabbed popup; `full` for one that fills the screen. */
  Page: Piece<FrameProps<Host, object> & RoomProps & { full?: boolean }>;
  /** Title bar and a column over the whole screen. */
  FullScreen: Piece<FrameProps<Host, { bar: PopUpComponent }>>;
}

/** By this name a list finds the room that it lies in. */
export const ROOM = 'room';

/** By these names a list knows how far the frame's edge is from the column that it stands in. */
export const TO_FRAME: Readonly<Record<string, { aside: number; below: number } | undefined>> = {
  inPopup: { aside: 19, below: 21 },
  inPage: { aside: 16, below: 19 },
  onScreen: { aside: 16, below: 18 },
};

/** Read whenever a view is made, since the window may have changed. */
const ofScreen = (read: () => number): Binding<number> => new Binding(read, false);

export const frames = definePieces<keyof FramePieces<unknown>>({
  Popup: (
    { children, parts, room, gap = 14, ...rest },
    { Group, Room, Wallpaper, PopupFrame, Column, PopUpComponent },
  ) => (
    <Group width={640} maxHeight={1180} {...rest}>
      <PopupFrame {...popupFrame} />
      {!room && <Wallpaper {...popupPaper} />}
      {!!room && <Room name={ROOM} source={room} left={15} right={15} top={92} bottom={23} />}
      <Column
        name="inPopup"
        part={parts?.content}
        gap={gap}
        left={34}
        right={34}
        top={112}
        bottom={44}
        children={children}
      />
      <PopUpComponent part={parts?.bar} left={0} right={0} top={0} />
    </Group>
  ),

  Page: ({ children, parts, room, full, gap = 12, ...rest }, { Group, Room, Column }) => (
    <Group width={full ? 720 : 690} height={full ? ofScreen(() => lumo.UpManager.getTabFullHeight()) : 900} {...rest}>
      {!!room && <Room name={ROOM} source={room} {...fillTab} />}
      <Column
        name="inPage"
        part={parts?.content}
        gap={gap}
        left={16}
        right={16}
        top={16}
        bottom={8}
        children={children}
      />
    </Group>
  ),

  FullScreen: ({ children, parts, gap = 14, ...rest }, { Group, FrameImage, Wallpaper, Column, PopUpComponent }) => (
    <Group width={750} height={ofScreen(heightBelowNotch)} {...rest}>
      <FrameImage source="FCommon_FullBg_png" {...fill} touchEnabled />
      <FrameImage source="FCommon_Field_png" left={15} right={15} top={94} bottom={16} />
      <Wallpaper {...popupPaper} bottom={22} />
      <Column
        name="onScreen"
        part={parts?.content}
        gap={gap}
        left={31}
        right={31}
        top={110}
        bottom={34}
        children={children}
      />
      <PopUpComponent part={parts?.bar} currentState="FullScreen" left={0} right={0} top={0} />
    </Group>
  ),
});
