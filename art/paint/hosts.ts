/*
 * Casts a presenter for each trade by taking a person from the staff, guests, founders, rivals or
 * secretaries and changing the pose. The helper copies the person, empties the hands and sets a
 * turn and tilt, then lays the entry's own changes over that, so those win and the shared lists
 * stay as they are. People are picked by position, so reordering a list silently puts someone else
 * in the part.
 */
import { guests, staff } from './workforce.ts';
import { founders, rivals, secretaries } from './cast.ts';
import type { Person } from './person.ts';

/**
 * The top is written by hand beside each person, not measured, so it has to be set anew when the
 * person or the hat changes.
 */
interface Host {
  /** Where his head or hat begins in his drawing. */
  top: number;
  /**
   * A finished copy for drawing. Where an entry names no mood, as for the Operator, the person's
   * own one remains.
   */
  who: Person;
}

/** One of the cast with his hands free for what he says. */
const as = (top: number, who: Person, more: Partial<Person>): Host => ({
  top,
  who: { ...who, holds: undefined, turn: 0.7, tilt: 3, ...more },
});

/** Who presents the windows, by trade. They look to their right, where the words stand. */
export const hosts = {
  Banker: as(31, staff[46], { mood: 'proud', gesture: 'agrees' }),
  Treasurer: as(39, staff[21], { mood: 'laughs', gesture: 'praises' }),
  Broker: as(50, founders[2], { mood: 'grins', gesture: 'agrees' }),
  Investor: as(30, staff[22], { mood: 'laughs', gesture: 'agrees' }),
  Foreman: as(20, staff[2], { mood: 'laughs', gesture: 'agrees' }),
  Architect: as(20, staff[15], { hat: 'helmet', hatColour: '#f7fafc', mood: 'laughs', gesture: 'explains' }),
  Courier: as(28, staff[1], { mood: 'winks', gesture: 'waves' }),
  Sailor: as(31, staff[14], { mood: 'laughs', gesture: 'waves' }),
  Captain: as(19, rivals[14], { mood: 'proud', gesture: 'explains' }),
  Officer: as(19, staff[35], { mood: 'smiles', gesture: 'explains' }),
  Herald: as(17, staff[9], { mood: 'beams', gesture: 'cheers' }),
  Operator: as(24, secretaries[3], { gesture: 'waves' }),
  Concierge: as(19, guests[10119], {
    hat: 'peaked',
    hatColour: '#b8324f',
    suit: '#b8324f',
    mood: 'laughs',
    gesture: 'waves',
  }),
  Teacher: as(10, staff[47], { mood: 'laughs', gesture: 'explains' }),
  Chronicler: as(58, staff[42], { gesture: 'explains' }),
  Hostess: as(36, staff[45], { gesture: 'cheers' }),
  Showman: as(17, guests[10407], { gesture: 'explains' }),
  Player: as(28, guests[10901], { mood: 'beams', gesture: 'cheers' }),
  Shopkeeper: as(48, staff[3], { mood: 'beams', gesture: 'waves' }),
  Grocer: as(58, guests[10601], { gesture: 'agrees' }),
  Scout: as(26, guests[11002], { mood: 'winks', gesture: 'explains' }),
  Friend: as(20, guests[10802], { mood: 'beams', gesture: 'waves' }),
  Champion: as(36, guests[10804], { mood: 'laughs', gesture: 'cheers' }),
  Manager: as(12, secretaries[6], { mood: 'grins', gesture: 'explains' }),
} satisfies Record<string, Host>;
