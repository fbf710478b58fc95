import { expect, test } from 'vitest';
import { shown, textOf } from '../../../tests/support/play/looking.ts';
import { standIn } from '../../../tests/support/standIn.ts';
import { loadTexts, UiStage } from '../../../tests/support/uiStage.ts';
import { text } from '../../core/words.ts';
import { skin } from '../../engine/skin/skin.ts';
import { lumo } from '../../lumo.ts';
import { ConfigProto } from '../../net/ConfigProto.ts';
import { refuseOldestRequest } from '../../net/endings.ts';
import { request } from '../../net/request.ts';
import { BasePanel } from '../panel/BasePanel.ts';
import type { ListBox } from '../pieces/ListBox.tsx';

class View extends BasePanel {
  declare box: ListBox<number>;
}

test('what has not come is offered again, whether the list beside it is empty, has rows or is hidden', () => {
  const ui = new UiStage();
  loadTexts();
  const view = new View();
  view.skin = skin<View>(({ Popup, ListBox }) => (
    <Popup height={900}>
      <ListBox part="box" items={[]} />
    </Popup>
  ));
  lumo.UpManager.popView(view, 'Missing');
  standIn({
    ProtoBuilder: { newClazz: (protocol: number) => ({ protocol }) as never },
    CSocket: { requestWithCallback() {} },
  });
  request(ConfigProto.PRO_REQ_ROLENAME).for(view, { shows() {} });
  refuseOldestRequest();
  const offers = [[], [1], [], null].map((items) => {
    if (items) view.box.items = items;
    else view.box.visible = false;
    ui.time.frames(10);
    return shown(view).filter((one) => textOf(one) === text('listFailed')).length;
  });
  expect(offers).toEqual([1, 1, 1, 1]);
});
