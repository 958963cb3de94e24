// opaque: the last step of soft shadows: what is mixed into them, so that they are blue and not black
#ifdef VERTEX
void main() { gl_Position = vec4(vec2((gl_VertexID << 1) & 2, gl_VertexID & 2) * 2.0 - 1.0, 0.0, 1.0); }
#endif

#ifdef FRAGMENT
out vec4 result;
void main() { result = vec4(ambient.rgb * vec3(0.011, 0.017, 0.034), 1.0); }
#endif
