/*
 * Checks the two drawing services and the outline effect on a test stage, by target sizes, object
 * identity and uniform values rather than by drawn pixels. A stage is started before every test,
 * and `drawUnit` gives a service that has been initialised but has not drawn yet.
 */
import { beforeEach, expect, test } from "vitest";
import { Sprite } from "#platform/nodes/sprite";
import { startTestPitch, type TestPitch } from "../../../player/testing/test_pitch";
import { ImageRenderTargetService } from "./image_render_target_service";
import { TextureOutlineEffect } from "./texture_outline_effect";
import { UnitRenderTargetService } from "./unit_render_target_service";

let stage: TestPitch;

beforeEach(() => {
  stage = startTestPitch();
});

/** The test's model holds its status bar 1500 of its own units above the ground. */
function drawUnit(barHeight: number): UnitRenderTargetService {
  const service = new UnitRenderTargetService();
  service.init({
    modelId: "fight:models/dummy",
    animationId: "heroes/AnimationController_test.json",
    skinId: undefined,
    loadScale: barHeight / 1500,
  });
  return service;
}

// The height is half of 1.1 times the bar, rounded up to a power of two: 450 gives 248 and so 256,
// 466 gives 257 and so 512. 9000 would need 8192 and is cut to the width, itself the smaller of
// 2048 and the limit.
test.each([
  { bar: 450, limit: 4096, size: { width: 2048, height: 256 } },
  { bar: 466, limit: 4096, size: { width: 2048, height: 512 } },
  { bar: 450, limit: 1024, size: { width: 1024, height: 256 } },
  { bar: 9000, limit: 1024, size: { width: 1024, height: 1024 } },
])("a unit whose bar floats at $bar is drawn into $size.width × $size.height", (row) => {
  // Before `drawUnit`, because `init` reads the limit when it sizes the texture.
  stage.platform.view.maxTextureSize = row.limit;
  expect(drawUnit(row.bar).getTargetSize()).toEqual(row.size);
});

test("an effect gets a picture of its own; after the clean-up nothing is drawn", () => {
  const service = drawUnit(450);
  expect(service.getTarget()).toBeUndefined();
  service.render();
  const plain = service.getTarget();
  service.useEffect(new TextureOutlineEffect());
  service.render();
  const outlined = service.getTarget();
  expect(outlined).not.toBe(plain);
  service.cleanup();
  service.render();
  // `cleanup` drops the parts but not the last result, so `render` returns early and the reference
  // stays.
  expect(service.getTarget()).toBe(outlined);
  expect(() => service.getSkeletonHeight()).toThrow("call init first");
});

test("an outline is told in texels of its picture, also when it changes later", () => {
  const sprite = new Sprite(stage.platform.textures.addImage("res/fight/shadow.png"));
  const effect = new TextureOutlineEffect({ r: 255, g: 0, b: 150 }, 0);
  const target = new ImageRenderTargetService().renderFromSprite(sprite, effect);
  expect(target.getTexture()).toMatchObject({ width: 16, height: 8 });
  const uniform = (name: string) => sprite.program!.getUniform(name);
  expect(uniform("u_pixelSize")).toEqual([1 / 16, 1 / 8]);
  expect(uniform("u_outlineColor")).toEqual([1, 0, expect.closeTo(0.588, 3)]);
  // The 0 given above became 1 in the constructor.
  expect(uniform("u_thickness")).toEqual([1]);
  effect.setThickness(3);
  // `setThickness` only marks the change; the uniform is sent here.
  effect.update();
  expect(uniform("u_thickness")).toEqual([3]);
});
