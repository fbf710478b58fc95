/** The district lies like the city: seen at 30 degrees, on a lawn with an edge of earth, above the middle of its sea. */
export const MAP = { width: 640, height: 368, edge: 14, headroom: 24, lift: 34 };
