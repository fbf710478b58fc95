/**
 * An empty class with no fields, methods or behaviour.
 */
export class ItemBase {}
