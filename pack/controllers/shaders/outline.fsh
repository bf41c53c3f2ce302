// The picture and a line around its opaque parts.
varying vec4 v_color;
varying vec2 v_texCoord;

uniform sampler2D uTexture;
// Size of a texel as a share of the picture.
uniform vec2 u_pixelSize;
uniform vec3 u_outlineColor;
// In texels.
uniform float u_thickness;

float coverageAround(float radius) {
  float coverage = 0.0;
  for (int i = 0; i < 16; i++) {
    float angle = float(i) * 0.3926991;
    vec2 offset = vec2(cos(angle), sin(angle)) * radius * u_pixelSize;
    coverage = max(coverage, texture2D(uTexture, v_texCoord + offset).a);
  }
  return coverage;
}

void main() {
  vec4 texel = texture2D(uTexture, v_texCoord);
  // The second, nearer ring fills the gap between a thick line and the picture.
  float line = max(coverageAround(u_thickness), coverageAround(u_thickness * 0.5));
  gl_FragColor = (texel + vec4(u_outlineColor, 1.0) * line * (1.0 - texel.a)) * v_color;
}
