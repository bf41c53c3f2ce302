// A shadow of one colour over the picture; the colour's alpha says how deep it is.
varying vec4 v_color;
varying vec2 v_texCoord;

uniform sampler2D uTexture;
uniform vec4 u_color;

void main() {
  vec4 texel = texture2D(uTexture, v_texCoord);
  float brightness = dot(texel.rgb, vec3(0.299, 0.587, 0.114));
  // Half as bright where the shadow is deepest; its colour shows in what light is left.
  vec3 shadow = mix(vec3(brightness), brightness * u_color.rgb, 0.5) * 0.6;
  gl_FragColor = vec4(mix(texel.rgb, shadow, u_color.a), texel.a) * v_color;
}
