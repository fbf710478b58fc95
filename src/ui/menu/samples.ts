import type { Samples } from '../../../tests/tour/sample.ts';
import { lumo } from '../../lumo.ts';

export const samples: Samples = {
  UIMenu: {
    stays: 'Whoever shows it takes it away.',
    allow: { untapped: { UIMenu: 'Its entries lead into features of their own.' } },
    open: () => {
      const { UIMenu, UIMenuManager, UIMenuType } = lumo;
      UIMenuManager.Instance.ShowMenu([UIMenu.getMenuItem(UIMenuType.OtherRoleInfo, 77, 12)], { x: 375, y: 600 });
      const head = lumo.ApplicationMediator.app().topLevel.addChild(new lumo.RoleHead());
      head.validateNow();
      head.setHeadId(5, 77);
      UIMenuManager.Instance.menuItem.about = head;
      head.removeFromParent();
    },
  },
};
