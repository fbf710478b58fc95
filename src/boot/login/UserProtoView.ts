import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { Collection } from '../../engine/kit/Collection.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import type { List } from '../../engine/kit/List.ts';
import { lumo } from '../../lumo.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import { GPanel } from '../../ui/panel/GPanel.ts';

/** The user agreement, to be read before the first login. */
export class UserProtoView extends GPanel {
  declare list_m_userProto: List;
  declare m_pBtn: ComButton;
  declare m_pTitleLbl?: Label;
  declare scene: Image;

  protected readonly titleKey: string = 'protoTitle';
  protected readonly textKey: string = 'userProto';
  protected readonly picture: string = 'FNoticeScene_Agreement_png';

  constructor() {
    super();
    this.initApp('setting/UserProtoViewSkin');
  }

  override onCreate(): void {
    const { Language, UpManager } = lumo;
    this.scene.source = this.picture;
    this.list_m_userProto.rowClass = lumo.UserProtoItem;
    this.m_pBtn.text = Language.getLanguage('sureBtn');
    if (this.m_pTitleLbl) this.m_pTitleLbl.text = Language.getLanguage(this.titleKey);
    this.list_m_userProto.dataSource = new Collection(Language.getLanguage(this.textKey).split('<br>'));
    this.tap(this.m_pBtn, () => UpManager.history());
  }
}

/** The privacy policy. */
export class UserPrivacyView extends UserProtoView {
  protected override readonly titleKey = 'privacyTitle';
  protected override readonly textKey = 'userPrivacy';
  protected override readonly picture = 'FNoticeScene_Privacy_png';
}

/** One paragraph. */
export class UserProtoItem extends ListItemRenderer<string> {
  declare m_userProtoTxt: Label;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('setting', 'UserProtoItem');
  }

  protected override dataChanged(): void {
    if (this.data !== null) lumo.Utils.setRichLabel(this.m_userProtoTxt, this.data);
  }
}
