// The picture as it is.
varying vec4 v_color;
varying vec2 v_texCoord;

uniform sampler2D uTexture;

void main() {
  gl_FragColor = texture2D(uTexture, v_texCoord) * v_color;
}
