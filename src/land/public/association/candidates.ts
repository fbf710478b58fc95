import type { AssociateCandidate, PartnerBuilding } from '../../../net/messages.ts';
import { AssociateState } from '../model/records.ts';

export type Candidate = PartnerBuilding & Omit<AssociateCandidate, 'public'>;

const rankOf = ({ associated_state: state }: Candidate): number =>
  state === AssociateState.Asking ? 0 : state === AssociateState.Unavailable ? 2 : 1;

/** Applicants first and those that are taken last; among equals, the one with more directors. */
export function inOrderOfPromise(entries: readonly AssociateCandidate[]): Candidate[] {
  return entries
    .flatMap(({ public: building, ...owner }) => (building ? [{ ...building, ...owner }] : []))
    .reverse()
    .sort((a, b) => rankOf(a) - rankOf(b) || b.director_num - a.director_num);
}
