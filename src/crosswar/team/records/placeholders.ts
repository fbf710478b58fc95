import { ListItemRenderer } from '../../../core/ListItemRenderer.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';

// Views that the war has names for, and no use yet: nothing opens them, and they have no look.

/** Hears the chat, and has nothing to say to it. */
abstract class ChatListener extends BasePanel {
  override regNotification(): string[] {
    return ['chat_recv'];
  }
}

export class CrossWarApply extends ChatListener {}

export class CrossWarPkRecord extends ChatListener {}

export class CrossWarPkResult extends BasePanel {}

export class CrossWarPkRecordItem extends ListItemRenderer<{ isWin: boolean }> {
  protected override dataChanged(): void {
    this.currentState = this.data?.isWin ? 'left' : 'right';
  }
}

export class CrossWarPkResultItem extends ListItemRenderer<{ isWin: boolean }> {
  protected override dataChanged(): void {
    this.currentState = this.data?.isWin ? 'leftWin' : 'rightWin';
  }
}
