export class ItemBase {}
