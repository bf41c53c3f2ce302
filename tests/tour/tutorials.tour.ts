/*
 * Lets a pupil follow the tutorials as a new guest, with a stop for the steps it reports, then
 * asks the server whether they were finished.
 */
import { Pupil } from "../play/pupil";
import type { Route } from "../play/tour/route";

export const routes: Route[] = [
  {
    name: "a new guest who taps what is pointed at",
    async walk(visitor, stop) {
      const pupil = new Pupil(visitor);
      await visitor.tap("btn_guest");
      await pupil.playThrough("exp_sphere_apply", (step) => stop(step));
      await visitor.settle();
      const { tutorials } = await (await visitor.me()).state();
      const completed = Object.values(tutorials).filter((status) => status === "Completed");
      // Exactly 8 must be Completed; otherwise the error prints the whole record.
      if (completed.length !== 8) throw new Error(`The server has ${JSON.stringify(tutorials)}`);
    },
  },
];
