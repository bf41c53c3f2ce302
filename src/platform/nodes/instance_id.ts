// Numbers that tell nodes and other action targets apart; each is given out once in a program's life.

let lastId = 0;

export function nextInstanceId(): number {
  lastId += 1;
  return lastId;
}
