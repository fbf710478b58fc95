// The timed activities: what others need of the classes that are still to come. See docs/ahead.md.

// ──

// ──

// ──

// ──

// ──

// ──

// ──

export const JonSendGiftData = {
  startTime: 0,
  endTime: 0,
};

// ──

// ──

// ──

// ──
