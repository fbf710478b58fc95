import { notify, text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';

const TEXT = { carportIsFull: 10000013, notice: 720152, go: 720255, mayBeRefused: 745342 };

/** One entry may stand for several cars. */
type Cars = readonly { number?: number; num?: number }[] | null | undefined;

function areTooMany(cars: Cars): boolean {
  const count = (cars ?? []).reduce((sum, { number, num }) => sum + (number || num || 1), 0);
  return count > 0 && lumo.RoleData.CheckCarPortFull(count);
}

/** Whether these cars find a place. If not, the player is offered the way to the carport. */
export function hasRoomForCars(cars: Cars): boolean {
  if (!areTooMany(cars)) return true;
  const openCarport = () => notify(lumo.RoleCommand.ROLE_CARINFO);
  lumo.UpManager.offer(text(TEXT.carportIsFull), text(TEXT.go), openCarport, text(TEXT.notice));
  return false;
}

/** For a claim that is sent all the same: the server may still give the rest. */
export function warnOfFullCarport(cars: Cars): void {
  if (areTooMany(cars)) lumo.MessageTip.AddMessageInfo2Tag(TEXT.mayBeRefused);
}
