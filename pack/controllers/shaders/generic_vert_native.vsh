// Places a sprite's corners and hands its colour and texture coordinate on.
// Colours carry their alpha already; u-names without underscore are filled in when the sprite is drawn.
attribute vec2 a_position;
attribute vec4 a_color;
attribute vec2 a_texCoord;

uniform mat3 uProjectionMatrix;
uniform mat3 uWorldTransformMatrix;
uniform mat3 uTransformMatrix;
uniform vec4 uWorldColorAlpha;
uniform vec4 uColor;

varying vec4 v_color;
varying vec2 v_texCoord;

void main() {
  vec3 place = uProjectionMatrix * uWorldTransformMatrix * uTransformMatrix * vec3(a_position, 1.0);
  gl_Position = vec4(place.xy, 0.0, 1.0);
  v_color = a_color * uColor * uWorldColorAlpha;
  v_texCoord = a_texCoord;
}
