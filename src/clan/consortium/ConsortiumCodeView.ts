/*
 * Shows the player's consortium as a QR code of its id, with the head, name, member count and
 * addition beside it. The code is drawn once, when the panel is created. MAIN_REFRESH then runs
 * onrefresh, which rewrites the labels and the head from the current record and leaves the drawn
 * code alone.
 */
import { known, text } from '../../core/words.ts';
import type { Group } from '../../engine/display/Group.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { Shape } from '../../engine/kit/Shape.ts';
import { lumo } from '../../lumo.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import { ConsortiumData } from './ConsortiumData.ts';
import { ConsortiumModule } from './ConsortiumModule.ts';
import { levelRow } from './records.ts';
import qrcode from 'qrcode-generator';

const [LEVEL, ADDITION, MEMBERS] = [330101, 331032, 331033];
const SIDE = 380;

/** The dark modules only; the skin lays the white ground. */
function drawCode(content: string): Shape {
  // Type 0 lets the library pick the smallest size that holds the content; H is the strongest
  // error correction.
  const code = qrcode(0, 'H');
  code.addData(content);
  code.make();
  const count = code.getModuleCount();
  // Whole steps keep neighbouring modules flush. With 21 modules the step is 18, so the code spans
  // 378 of the 380.
  const step = Math.floor(SIDE / count);
  const shape = new Shape();
  for (let row = 0; row < count; row++) {
    for (let column = 0; column < count; column++) {
      if (code.isDark(row, column)) shape.rect(column * step, row * step, step, step);
    }
  }
  // One fill paints all the rectangles gathered above in black.
  return shape.fill(0);
}

/** The consortium's id as a QR code. */
export class ConsortiumCodeView extends BasePanel {
  declare code: Group;
  declare imgHead: Image;
  declare lblName: Label;
  declare lblMembers: Label;
  declare lblAddition: Label;

  constructor() {
    super();
    this.initApp('Consortium/ConsortiumCodeSkin');
  }

  override onCreate(): void {
    super.onCreate();
    const record = ConsortiumModule.GetConsortiumData();
    // Without a record there is no id to encode, so the panel stays as the skin has it.
    if (!record) return;
    this.code.addChild(drawCode(String(record.consortium_id)));
    this.hear(lumo.ConsortiumCommand.MAIN_REFRESH, this.onrefresh);
    this.onrefresh();
  }

  override onrefresh(): void {
    const record = ConsortiumModule.GetConsortiumData();
    const row = record && levelRow(record.level);
    // A missing record or a level without a table row leaves the labels as they were.
    if (!row) return;
    this.imgHead.source = lumo.IconHelper.getRoleHead(ConsortiumData.Head ?? 0);
    this.lblName.text = known`${record.consortium_name} ${text(LEVEL, record.level)}`;
    this.lblMembers.text = `${text(MEMBERS)}${record.member_count}/${row.MemberNum}`;
    this.lblAddition.text = `${text(ADDITION)}${row.Addition / 10}%`;
  }
}
