import type { Container, Mesh } from "pixi.js";

/**
 * Gives back the graphics memory of a picture's meshes; drawn again, they fill it anew. PixiJS alone would hold
 * them for a minute after their last frame, and through them the whole scene that they belonged to.
 */
export function unloadPicture(picture: Container): void {
  for (const part of [picture, ...picture.children]) {
    if (!("geometry" in part)) continue;
    const { geometry } = part as Mesh;
    for (const { buffer } of Object.values(geometry.attributes)) buffer.unload();
    geometry.unload();
  }
}
