import { guests, staff } from './workforce.ts';
import { founders, rivals, secretaries } from './cast.ts';
import type { Person } from './person.ts';

interface Host {
  /** Where his head or hat begins in his drawing. */
  top: number;
  who: Person;
}

/** One of the cast with his hands free for what he says. */
const as = (top: number, who: Person, more: Partial<Person>): Host => ({
  top,
  who: { ...who, holds: undefined, turn: 0.9, tilt: 4, look: 0.9, ...more },
});

/** Who presents the windows, by trade. They look to their right, where the words stand. */
export const hosts = {
  Banker: as(9, staff[46], { mood: 'proud', gesture: 'struts' }),
  Treasurer: as(30, staff[21], { mood: 'smiles', gesture: 'phones', tilt: -8 }),
  Broker: as(33, founders[2], { mood: 'laughs', gesture: 'phones', tilt: -9 }),
  Investor: as(28, staff[22], { mood: 'laughs', grasp: 'clasps', holds: 'hot-beverage' }),
  Foreman: as(17, staff[2], { mood: 'grins', gesture: 'struts' }),
  Architect: as(17, staff[15], { hat: 'helmet', hatColour: '#f7fafc', mood: 'smiles', gesture: 'praises' }),
  Courier: as(19, staff[1], { mood: 'winks', gesture: 'waves' }),
  Sailor: as(9, staff[14], { mood: 'laughs', gesture: 'fights' }),
  Captain: as(16, rivals[14], { mood: 'proud', gesture: 'folds' }),
  Officer: as(16, staff[35], { mood: 'smiles', gesture: 'salutes' }),
  Herald: as(10, staff[9], { mood: 'laughs', gesture: 'calls' }),
  Operator: as(30, secretaries[3], { mood: 'smiles', gesture: 'waves' }),
  Concierge: as(16, guests[10119], {
    hat: 'peaked',
    hatColour: '#b8324f',
    suit: '#b8324f',
    mood: 'grins',
    gesture: 'pledges',
  }),
  Teacher: as(20, staff[47], { mood: 'laughs', gesture: 'explains' }),
  Chronicler: as(74, staff[42], { mood: 'smiles', gesture: 'explains' }),
  Hostess: as(30, staff[45], { mood: 'smiles', gesture: 'agrees' }),
  Showman: as(9, guests[10407], { gesture: 'struts' }),
  Player: as(19, guests[10901], { mood: 'beams', gesture: 'triumphs' }),
  Shopkeeper: as(38, staff[3], { mood: 'laughs', gesture: 'waves' }),
  Grocer: as(74, guests[10601], { mood: 'grins', gesture: 'agrees' }),
  Scout: as(21, guests[11002], { mood: 'smirks', gesture: 'thinks' }),
  Friend: as(11, guests[10802], { mood: 'beams', gesture: 'waves' }),
  Champion: as(30, guests[10804], { mood: 'laughs', gesture: 'fights' }),
  Manager: as(3, secretaries[6], { mood: 'smiles', gesture: 'points' }),
} satisfies Record<string, Host>;
