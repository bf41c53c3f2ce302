/** What whoever runs the server can put right himself: he is told in one line, without the code's own trace. */
export class SetupError extends Error {}
