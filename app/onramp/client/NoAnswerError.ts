/** A request got no answer: there is no connection, or the time ran out. The message is the system's, for the log. */
export class NoAnswerError extends Error {
  override name = 'NoAnswerError';
}
