// Animation controllers and shader sources as files of their bundles.
import { readdirSync, readFileSync } from "node:fs";
import type { PackFile } from "../pack_file";
import { ANIMATION_SETS, controllerFile, PROJECTILE } from "./controllers";

/**
 * Each animation set becomes one JSON file of the common bundle, its set name worked into the
 * path: "magic" gives heroes/AnimationController_magic.json.
 */
const controllers = Object.entries(ANIMATION_SETS).map(
  ([name, source]): PackFile => ({
    bundle: "common",
    path: `heroes/AnimationController_${name}.json`,
    key: "",
    make: () => controllerFile(source),
  }),
);

/**
 * The closing slash matters: without it, new URL(name, shaderFolder) would replace "shaders"
 * instead of going into it.
 */
const shaderFolder = new URL("shaders/", import.meta.url);
/**
 * The folder is listed on import, but a shader's text is read when make runs. Every entry is
 * taken, so a subfolder here would make the read fail.
 */
const shaders = readdirSync(shaderFolder).map(
  (name): PackFile => ({
    bundle: "common",
    path: `shaders/${name}`,
    key: "",
    make: () => readFileSync(new URL(name, shaderFolder), "utf8"),
  }),
);

export const files: PackFile[] = [
  ...controllers,
  ...shaders,
  {
    bundle: "fight",
    path: "skeletons/projectile.json",
    key: "",
    make: () => controllerFile(PROJECTILE),
  },
];
