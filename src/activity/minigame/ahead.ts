// Mini-games and competitions: what others need of the classes that are still to come. See docs/ahead.md.
import { unbuilt } from '../../core/unbuilt.ts';

// ──

// ──

// ──

// ──

// ──

// ──

// ──

// ──

// ──

// ──

// ──
