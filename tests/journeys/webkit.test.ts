import { journeysIn } from '../support/journeysIn.ts';

journeysIn('webkit');
