type Reporter = (message: string, error?: unknown) => void;

let reporter: Reporter = (message, error) => {
  if (error === undefined) console.warn(message);
  else console.error(message, error);
};

/** Tells the developer what went wrong, in one line, where the game itself goes on. */
export function report(message: string, error?: unknown): void {
  reporter(message, error);
}

/** Sends the engine's reports elsewhere (the game's debug log, a test's list); returns the reporter used before. */
export function setReporter(next: Reporter): Reporter {
  const before = reporter;
  reporter = next;
  return before;
}
