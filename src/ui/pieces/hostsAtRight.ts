/** The scenes in which whoever presents a window stands at the right, with the light behind him, and the words at the left. */
export const HOSTS_AT_RIGHT: readonly string[] = ['Hall', 'Market', 'Stage', 'Stalls'];
