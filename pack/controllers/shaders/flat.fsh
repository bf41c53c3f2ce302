// The picture's shape in one colour.
varying vec4 v_color;
varying vec2 v_texCoord;

uniform sampler2D uTexture;
uniform vec4 u_color;

void main() {
  float coverage = texture2D(uTexture, v_texCoord).a * v_color.a;
  gl_FragColor = vec4(u_color.rgb, 1.0) * u_color.a * coverage;
}
