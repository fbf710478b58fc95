import { CrossWarSearchItem } from '../../../crosswar/team/recruiting/CrossWarSearchItem.ts';

/** A company that the leader can invite. */
export class GVESearchItem extends CrossWarSearchItem {}
