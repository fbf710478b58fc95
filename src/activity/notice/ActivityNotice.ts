import type { Group } from '../../engine/display/Group.ts';
import { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import { debug } from '../../core/debug.ts';

type NoticePart = { content?: string };

/** The notice page of the activity hub: a picture from the platform server, where there is one, and a text. */
export class ActivityNotice extends BasePanel {
  declare group_main: Group;
  declare activity_bg: Image;
  declare lbl_content: Label;

  constructor(viewData?: unknown) {
    super(viewData);
    this.initApp('activity/ActivityNoticeSkin');
  }

  override onCreate(): void {
    super.onCreate();
    const notice = lumo.ActivityData.ActivityNoticeData;
    if (notice?.image_url) this.showPicture(notice.image_url);
    else this.group_main.removeChild(this.activity_bg);
    lumo.Utils.setRichLabel(this.lbl_content, read(notice?.data)[0]?.content ?? '');
  }

  /** The picture fills the page's width and keeps its proportions. */
  private showPicture(address: string): void {
    const image = this.activity_bg;
    const fit = (): void => {
      if (image.texture) image.height = (image.texture.height * image.width) / image.texture.width;
    };
    image.on(Image.LOADED, fit);
    image.source = address;
    fit();
  }
}

/** The content comes as a list, or as its text with line breaks that are no part of it. */
function read(data: string | NoticePart[] | null | undefined): NoticePart[] {
  if (typeof data !== 'string') return data ?? [];
  try {
    const parts: unknown = JSON.parse(data.replace(/[\r\n]/g, ''));
    if (Array.isArray(parts)) return parts;
  } catch {
    // Told below, like any other text that is no list.
  }
  if (data) debug('the activity notice is not a list');
  return [];
}
