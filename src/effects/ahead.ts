// Celebrations: what others need of the classes that are still to come. See docs/ahead.md.

// ──

export const EffectFunctionUnLock = {
  ButtonList: [] as string[],
};
