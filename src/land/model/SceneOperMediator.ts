import { DisplayObject } from '../../engine/display/DisplayObject.ts';
import { TouchEvent } from '../../engine/events.ts';
import { Mediator, type Notification } from '../../engine/notify.ts';
import { lumo } from '../../lumo.ts';

interface Editor extends DisplayObject {
  Layout_Return(hasBuilt?: boolean): void;
}

type Finger = Pick<TouchEvent, 'touchId' | 'stageX' | 'stageY'>;

/** Closes the layout editor when it is told to, and knows which fingers are on it. */
export class SceneOperMediator extends Mediator<Editor> {
  static readonly NAME = 'SceneOperMediator';

  touches: Finger[] = [];

  constructor(editor: Editor) {
    super(SceneOperMediator.NAME, editor);
  }

  override onRegister(): void {
    this.viewComponent.on(TouchEvent.BEGIN, this.begin, this);
  }

  override onRemove(): void {
    this.viewComponent.off(TouchEvent.BEGIN, this.begin, this);
    this.end();
  }

  override listNotificationInterests(): string[] {
    return [lumo.SceneOperCommand.BLOCK_LAYOUT_RETURN];
  }

  override handleNotification({ body }: Notification): void {
    if (body === true) this.viewComponent.Layout_Return(true);
    else this.viewComponent.Layout_Return();
  }

  private begin(event: TouchEvent): void {
    this.follow('off');
    this.follow('on');
    this.track(event);
  }

  private track({ touchId, stageX, stageY }: TouchEvent): void {
    const known = this.touches.find((finger) => finger.touchId === touchId);
    if (known) Object.assign(known, { stageX, stageY });
    else this.touches.push({ touchId, stageX, stageY });
  }

  private end(): void {
    this.follow('off');
    this.touches = [];
  }

  private follow(how: 'on' | 'off'): void {
    const editor = this.viewComponent;
    editor[how](TouchEvent.MOVE, this.track, this);
    editor[how](TouchEvent.END, this.end, this);
    editor[how](DisplayObject.REMOVED_FROM_STAGE, this.end, this);
  }
}
