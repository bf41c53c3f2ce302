export class EnergyService {
  /** What an account begins with; the server raises it with each level. */
  getMaxPveEnergy(): number {
    return 20;
  }
}
