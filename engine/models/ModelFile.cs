using System.Numerics;
using System.Text.Json.Nodes;
using SharpGLTF.Schema2;
using GltfNode = SharpGLTF.Schema2.Node;

namespace Game.Engine;

/// <summary>
/// Reads a model from a glTF file. Those are right-handed: everything is mirrored in X here, once,
/// or the sword would sit in the wrong hand. Safe on any thread.
/// </summary>
public static class ModelFile
{
    public static Model Read(string path) => Read(Path.GetFileNameWithoutExtension(path), ModelRoot.Load(path, Trusting));

    // The content build has validated the file when it wrote it; to do it again takes half of the reading.
    private static readonly ReadSettings Trusting = new() { Validation = SharpGLTF.Validation.ValidationMode.Skip };

    internal static Model Read(string name, ModelRoot file)
    {
        var scene = file.DefaultScene ?? throw new InvalidDataException($"Model '{name}' has no scene.");
        var materials = file.LogicalMaterials.ToDictionary(material => material.LogicalIndex, ReadMaterial);
        var plain = new Material(Shader.Lit, "Default");
        var skin = file.LogicalSkins.Count > 0 ? file.LogicalSkins[0] : null;
        var joints = skin == null ? [] : Enumerable.Range(0, skin.JointsCount).Select(i => skin.GetJoint(i).Joint).ToArray();

        var parts = new List<ModelPart>();
        void AddParts(GltfNode node, int parent)
        {
            if (Array.IndexOf(joints, node) >= 0)
                return;
            var index = parts.Count;
            var mesh = node.Mesh == null ? null : ReadLevels(node.Name ?? node.Mesh.Name ?? name, node.Mesh, file);
            parts.Add(new(node.Name ?? "", parent, Mirror(node.LocalTransform), mesh,
                node.Mesh?.Primitives.Select(primitive => primitive.Material == null ? plain : materials[primitive.Material.LogicalIndex]).ToArray() ?? []));
            foreach (var child in node.VisualChildren)
                AddParts(child, index);
        }
        foreach (var node in scene.VisualChildren)
            AddParts(node, -1);

        var skeleton = skin == null ? null : ReadSkeleton(skin, joints);
        var extras = scene.Extras as JsonObject;
        return new Model(name, parts, skeleton, skeleton == null ? [] : [.. file.LogicalAnimations.Select(animation => ReadClip(animation, joints))])
        {
            Humanoid = (string?)extras?["rig"] == "humanoid",
            NativeWalk = (float?)extras?["nativeWalk"] ?? 1.2f,
            NativeRun = (float?)extras?["nativeRun"] ?? 3.4f,
            ActionRoot = (string?)extras?["actionRoot"],
        };
    }

    private static Material ReadMaterial(SharpGLTF.Schema2.Material source)
    {
        var colour = source.FindChannel("BaseColor")?.Color ?? Vector4.One;
        var glow = source.FindChannel("Emissive")?.Color ?? default;
        var material = new Material(Shader.Lit, source.Name ?? "")
        {
            Colour = new(Gamma(colour.X), Gamma(colour.Y), Gamma(colour.Z), colour.W),
            Glow = MathF.Max(glow.X, MathF.Max(glow.Y, glow.Z)),
        };
        if (source.FindChannel("BaseColor")?.Texture?.PrimaryImage is { } image && Picture.Decode(image.Content.Content.ToArray()) is { } picture)
            material.Texture = new Texture(picture, repeat: true, mipmaps: true);
        return material;
    }

    /// <summary>
    /// A mesh with its coarser copies. The file may bring them: its extras then list under "far" from which error
    /// (in metres) on which mesh takes over, or none when nothing is left to see. Otherwise they are made here.
    /// </summary>
    private static Mesh ReadLevels(string name, SharpGLTF.Schema2.Mesh source, ModelRoot file)
    {
        var mesh = ReadMesh(name, source);
        if ((source.Extras as JsonObject)?["far"] is JsonArray far)
            mesh.Coarser = [.. far.Select(level => ((int?)level!["mesh"] is { } index ? ReadMesh(name, file.LogicalMeshes[index]) : mesh.Nothing(), (float)level["error"]!))];
        else
            mesh.MakeLevels();
        return mesh;
    }

    private static Mesh ReadMesh(string name, SharpGLTF.Schema2.Mesh source)
    {
        var positions = new List<Vector3>();
        var normals = new List<Vector3>();
        var colours = new List<uint>();
        var uvs = new List<Vector2>();
        var joints = new List<uint>();
        var weights = new List<uint>();
        var indices = new List<int>();
        var parts = new List<MeshPart>();
        foreach (var primitive in source.Primitives)
        {
            var first = positions.Count;
            positions.AddRange(primitive.GetVertexAccessor("POSITION").AsVector3Array().Select(Mirror));
            if (primitive.GetVertexAccessor("NORMAL") is { } normal)
                normals.AddRange(normal.AsVector3Array().Select(Mirror));
            var count = positions.Count - first;
            colours.AddRange(primitive.GetVertexAccessor("COLOR_0")?.AsColorArray().Select(c => new Color(c.X, c.Y, c.Z, c.W).Packed)
                ?? Enumerable.Repeat(uint.MaxValue, count));
            uvs.AddRange(primitive.GetVertexAccessor("TEXCOORD_0")?.AsVector2Array() ?? Enumerable.Repeat(default(Vector2), count));
            if (primitive.GetVertexAccessor("JOINTS_0") is { } joint)
            {
                joints.AddRange(joint.AsVector4Array().Select(j => (uint)j.X | (uint)j.Y << 8 | (uint)j.Z << 16 | (uint)j.W << 24));
                weights.AddRange(primitive.GetVertexAccessor("WEIGHTS_0").AsVector4Array().Select(PackWeights));
            }
            var start = indices.Count;
            foreach (var (a, b, c) in primitive.GetTriangleIndices())
                indices.AddRange([first + a, first + c, first + b]);
            parts.Add(new(start, indices.Count - start));
        }
        return new Mesh(name, [.. positions], [.. indices], normals.Count == positions.Count ? [.. normals] : null, [.. colours],
            uvs.Exists(uv => uv != default) ? [.. uvs] : null, [.. parts],
            joints.Count == positions.Count ? [.. joints] : null, joints.Count == positions.Count ? [.. weights] : null);
    }

    /// <summary>Four bytes that sum up to exactly 255, or the figure would shrink a little.</summary>
    private static uint PackWeights(Vector4 weights)
    {
        weights /= weights.X + weights.Y + weights.Z + weights.W;
        var (y, z, w) = ((uint)MathF.Round(weights.Y * 255), (uint)MathF.Round(weights.Z * 255), (uint)MathF.Round(weights.W * 255));
        return 255 - Math.Min(255, y + z + w) | y << 8 | z << 16 | w << 24;
    }

    private static Skeleton ReadSkeleton(Skin skin, GltfNode[] joints) => new(
        [.. joints.Select(joint => joint.Name ?? "")],
        [.. joints.Select(joint => Array.IndexOf(joints, joint.VisualParent))],
        [.. joints.Select(joint => Mirror(joint.LocalTransform))],
        [.. joints.Select((_, i) => Mirror(skin.GetJoint(i).InverseBindMatrix))]);

    private static Clip ReadClip(Animation animation, GltfNode[] joints)
    {
        var keys = Math.Max(1, (int)MathF.Round(animation.Duration * Clip.KeysPerSecond));
        var poses = new Pose[(keys + 1) * joints.Length];
        for (var joint = 0; joint < joints.Length; joint++)
        {
            var rest = Mirror(joints[joint].LocalTransform);
            var curves = joints[joint].GetCurveSamplers(animation);
            var positions = Sample(curves.Translation, animation.Duration, keys, Vector3.Lerp);
            var rotations = Sample(curves.Rotation, animation.Duration, keys, Quaternion.Slerp);
            var scales = Sample(curves.Scale, animation.Duration, keys, Vector3.Lerp);
            for (var key = 0; key <= keys; key++)
            {
                poses[key * joints.Length + joint] = new()
                {
                    Position = positions == null ? rest.Position : Mirror(positions[key]),
                    Rotation = rotations == null ? rest.Rotation : Mirror(rotations[key]),
                    Scale = scales?[key] ?? rest.Scale,
                };
            }
        }
        return new Clip(animation.Name ?? "", animation.Duration, joints.Length, poses);
    }

    /// <summary>Reads a curve of straight lines at even steps in one pass; asking the library for each moment takes a hundred times as long.</summary>
    private static T[]? Sample<T>(IAnimationSampler<T>? curve, float seconds, int steps, Func<T, T, float, T> mix)
    {
        if (curve == null)
            return null;
        var keys = curve.GetLinearKeys().ToArray();
        var values = new T[steps + 1];
        for (int step = 0, next = 0; step <= steps; step++)
        {
            var time = seconds * step / steps;
            while (next < keys.Length && keys[next].Key <= time)
                next++;
            var before = keys[Math.Max(next - 1, 0)];
            var after = keys[Math.Min(next, keys.Length - 1)];
            values[step] = after.Key <= before.Key ? before.Value : mix(before.Value, after.Value, (time - before.Key) / (after.Key - before.Key));
        }
        return values;
    }

    private static Vector3 Mirror(Vector3 v) => new(-v.X, v.Y, v.Z);

    private static Quaternion Mirror(Quaternion q) => new(q.X, -q.Y, -q.Z, q.W);

    private static Matrix4x4 Mirror(Matrix4x4 m)
    {
        var mirror = Matrix4x4.CreateScale(-1, 1, 1);
        return mirror * m * mirror;
    }

    private static Pose Mirror(SharpGLTF.Transforms.AffineTransform transform)
    {
        var parts = transform.GetDecomposed();
        return new()
        {
            Position = Mirror(parts.Translation),
            Rotation = Mirror(parts.Rotation),
            Scale = parts.Scale,
        };
    }

    private static float Gamma(float linear) => MathF.Pow(linear, 1 / 2.2f);
}
