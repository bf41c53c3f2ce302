// The parts of PixiJS this layer uses. Loaded only where there is a page: PixiJS cannot be imported in Node.

export {
  Buffer,
  BufferImageSource,
  BufferUsage,
  CanvasSource,
  Container,
  Geometry,
  GlProgram,
  Graphics,
  ImageSource,
  Matrix,
  Mesh,
  Rectangle,
  RenderTexture,
  Shader,
  Sprite,
  Texture,
  TextureSource,
  UniformGroup,
  WebGLRenderer,
} from "pixi.js";
