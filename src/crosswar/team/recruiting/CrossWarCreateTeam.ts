import { rich } from '../../../core/words.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import type { TextInput } from '../../../engine/kit/TextInput.ts';
import { lumo } from '../../../lumo.ts';
import type { ComButton } from '../../../ui/controls/ComButton.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import type { UpgradeItem } from '../../../ui/upgrade/UpgradeItem.ts';

const FIRST_NOTE = 714302;

/** Names a new team. */
export class CrossWarCreateTeam extends BasePanel {
  declare m_edtName: TextInput;
  declare m_btnCreate: ComButton;
  declare m_lblCost: Label;
  declare m_gpDesc: Group;

  constructor() {
    super();
    this.initApp('CrossWar/CrossWarCreateTeamSkin');
  }

  override onCreate(): void {
    super.onCreate();
    for (const [n, note] of (this.m_gpDesc.children as UpgradeItem[]).entries()) {
      note.m_pIcon.source = 'FCommon_PointSC_png';
      note.m_pReachLbl.visible = false;
      note.m_pInfoLbl.right = 0;
      note.setContent(rich(FIRST_NOTE + n));
    }
    this.m_edtName.text = lumo.RoleData.Nick;
    this.m_lblCost.visible = false;
    this.tap(this.m_btnCreate, this.clickCreateTeam);
  }

  private clickCreateTeam(): void {
    lumo.CrossWarModule.createTeam(this.m_edtName.text);
    lumo.UpManager.history();
  }
}
