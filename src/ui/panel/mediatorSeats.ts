import { AppFacade } from '../../core/AppFacade.ts';
import type { Mediator } from '../../engine/notify.ts';

/**
 * The facade has one seat for each name, and several panels of one class may be open. Those who want a seat stand in
 * line here, and the last to come into view has it.
 */
const lines = new Map<string, Mediator[]>();

export function takeSeat(mediator: Mediator): void {
  seatLast(mediator.mediatorName, [...othersInLine(mediator), mediator]);
}

export function leaveSeat(mediator: Mediator): void {
  seatLast(mediator.mediatorName, othersInLine(mediator));
}

function othersInLine(mediator: Mediator): Mediator[] {
  return lines.get(mediator.mediatorName)?.filter((other) => other !== mediator) ?? [];
}

function seatLast(name: string, line: Mediator[]): void {
  const facade = AppFacade.getInstance();
  const last = line.at(-1);
  if (last) lines.set(name, line);
  else lines.delete(name);
  if (facade.retrieveMediator(name) === last) return;
  facade.removeMediator(name);
  if (last) facade.registerMediator(last);
}
