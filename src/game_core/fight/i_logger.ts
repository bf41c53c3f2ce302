/** The fight log's sink: the client writes each text as a line of its log. */
export interface ILogger {
  log(text: string): void;
}
