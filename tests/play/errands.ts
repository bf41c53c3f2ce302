// What takes real time (the server, files) is done between two frames and in the order of asking, so that a
// visit runs the same way on any machine.

export class Errands {
  private waiting: (() => Promise<void>)[] = [];

  get isEmpty(): boolean {
    return this.waiting.length === 0;
  }

  add(errand: () => Promise<void>): void {
    this.waiting.push(errand);
  }

  async run(): Promise<void> {
    for (const errand of this.waiting.splice(0)) await errand();
  }
}
