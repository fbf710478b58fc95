import { classNameOf, lumo } from '../../src/lumo.ts';
import { Visitor } from '../tour/Visitor.ts';
import { WayHome } from '../tour/WayHome.ts';
import type { Playing } from './play.ts';

/** Leaves whatever is open as a player would. */
export async function backToCity(game: Playing): Promise<void> {
  const wait = (milliseconds: number): Promise<void> => game.wait(milliseconds);
  const tell = (fault: string): never => {
    throw new Error(fault);
  };
  const visitor = new Visitor(game.stage, wait);
  await new WayHome({ game, visitor, wait, tell, spares: () => false, hasLoggedOut: false }).leave();
}

/** The page or the screen that is uppermost; nothing when the city shows. */
export function uppermost(): string | undefined {
  const panel = lumo.UpManager.CurrentPanel;
  const page = panel instanceof lumo.PopTabView ? panel.SelectView : panel;
  return page ? classNameOf(page) : undefined;
}
