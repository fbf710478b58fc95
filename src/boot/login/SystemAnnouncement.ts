import { debug } from '../../core/debug.ts';
import { isWebLink } from '../../core/platform/links.ts';
import type { Group } from '../../engine/display/Group.ts';
import { Collection } from '../../engine/kit/Collection.ts';
import { Image } from '../../engine/kit/Image.ts';
import type { List } from '../../engine/kit/List.ts';
import type { Scroller } from '../../engine/kit/Scroller.ts';
import { lumo } from '../../lumo.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import type { PopUpComponent } from '../../ui/panel/PopUpComponent.ts';

/** Both are rich texts. */
export interface NoticeItem {
  title: string;
  content: string;
}

/** What the publisher has to say at the login. */
export interface Notice {
  title?: string;
  image_url?: string;
  /** A list, or the JSON text of one. */
  data?: NoticeItem[] | string;
}

/** What a notice without a picture is less high. */
const PICTURE_HEIGHT = 268;
const GAP = 12;
/** So much is always left for the texts. */
const TEXT_HEIGHT = 200;

/** The notice board before the game. */
export class SystemAnnouncement extends BasePanel<Notice | null | undefined> {
  declare PopUp: PopUpComponent;
  declare m_pConfirmBtn: ComButton;
  declare m_pImageGroup: Group;
  declare m_pImage: Image;
  /** Stands at the head of news without a picture. */
  declare masthead: Image;
  declare m_pScroller: Scroller;
  declare m_pContent: List;

  constructor(notice: Notice | null = null) {
    super(notice);
    this.initApp('setting/SystemAnnouncementSkin');
  }

  override onCreate(): void {
    super.onCreate();
    const { image_url, data }: Notice = this.viewData ?? {};
    this.PopUp.setCloseVisible(false);
    this.m_pConfirmBtn.text = lumo.Language.getLanguage('sureBtn');
    this.tap(this.m_pConfirmBtn, () => lumo.UpManager.history());
    this.m_pContent.rowClass = lumo.SystemAnnouncementItem;
    this.m_pContent.dataSource = new Collection(itemsOf(data));
    if (isWebLink(image_url)) {
      this.m_pImage.on(Image.LOADED, this.fitPicture, this);
      this.m_pImage.source = image_url;
    } else {
      this.m_pImage.removeFromParent();
      this.masthead.visible = true;
      this.m_pImageGroup.height -= PICTURE_HEIGHT;
      this.height -= PICTURE_HEIGHT;
    }
  }

  /** As wide as the board, unless it would then leave no room for the texts, which take the rest. */
  private fitPicture(): void {
    const { m_pImage: picture, m_pImageGroup: board } = this;
    if (!picture.texture || this.m_bIsClose) return;
    const { width, height } = picture.texture;
    const scale = Math.min(picture.width / width, (board.height - GAP - TEXT_HEIGHT) / height);
    picture.width = width * scale;
    picture.height = height * scale;
  }
}

function itemsOf(data: Notice['data']): NoticeItem[] {
  if (typeof data !== 'string') return data ?? [];
  try {
    const items: unknown = JSON.parse(data.replace(/[\r\n]/g, ''));
    return Array.isArray(items) ? items : [];
  } catch {
    debug('the notice cannot be read');
    return [];
  }
}
