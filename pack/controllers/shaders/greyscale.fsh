// The picture without its colours, as bright as before.
varying vec4 v_color;
varying vec2 v_texCoord;

uniform sampler2D uTexture;

void main() {
  vec4 texel = texture2D(uTexture, v_texCoord);
  float brightness = dot(texel.rgb, vec3(0.299, 0.587, 0.114));
  gl_FragColor = vec4(vec3(brightness), texel.a) * v_color;
}
