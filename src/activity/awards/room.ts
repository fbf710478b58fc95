import { notify, text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';

const TEXT = { carportIsFull: 10000013, notice: 720152, go: 720255 };

/** Whether so many cars find a place. If not, the player is offered the way to the carport. */
export function hasRoomForCars(count: number): boolean {
  if (count === 0 || !lumo.RoleData.CheckCarPortFull(count)) return true;
  const openCarport = (ok: boolean) => ok && notify(lumo.RoleCommand.ROLE_CARINFO);
  lumo.UpManager.dialog(text(TEXT.carportIsFull), openCarport, text(TEXT.notice), true, text(TEXT.go), true);
  return false;
}
