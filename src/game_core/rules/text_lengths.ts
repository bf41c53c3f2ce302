/** Most letters of what players write for each other: the client's fields end there, and the server takes no more. */
export const TEXT_LENGTHS = {
  playerName: 30,
  clanName: 35,
  chatMessage: 500,
} as const;
