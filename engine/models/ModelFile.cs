/*
 * Builds a Model from glTF bytes: its parts with meshes and materials, and for a figure also the
 * skeleton and the baked clips. An instance serves one load. Its constructor reads the materials
 * and the joint list first, because the later steps look things up in them; Read then walks the
 * scene's nodes through AddParts, and after that reads the skeleton and the animations. Positions,
 * normals, rotations and bind matrices go through Mirror on the way, and triangles change their
 * corner order to match.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using System.Text.Json;

namespace Game.Engine;

/// <summary>
/// Reads a model from a binary glTF file. Those are right-handed: everything is mirrored in X here, once,
/// or the sword would sit in the wrong hand. Safe on any thread.
/// </summary>
public sealed class ModelFile
{
    private readonly string name;
    private readonly GltfFile file;
    private readonly JsonElement[] nodes, meshes;
    private readonly Material[] materials;
    /// <summary>
    /// Shared by the primitives that name no material.
    /// </summary>
    private readonly Material plain = new(Shader.Lit, "Default");
    /// <summary>
    /// Node numbers of the first skin's joints, empty without a skin. A joint's place in this array
    /// is its number in the skeleton, in the poses of a clip and in the vertices' joint bytes, so
    /// the order must stay as the file gives it.
    /// </summary>
    private readonly int[] joints;
    private readonly List<ModelPart> parts = [];

    private ModelFile(string name, byte[] bytes)
    {
        this.name = name;
        file = new(bytes);
        (nodes, meshes) = (file.List("nodes"), file.List("meshes"));
        materials = Array.ConvertAll(file.List("materials"), ReadMaterial);
        joints = file.List("skins") is [var skin, ..] ? [.. file.List(skin, "joints").Select(joint => joint.GetInt32())] : [];
    }

    public static Model Read(string path) => Read(Path.GetFileNameWithoutExtension(path), File.ReadAllBytes(path));

    /// <exception cref="InvalidDataException">It is no model, or uses something that models here do not need.</exception>
    public static Model Read(string name, byte[] file) => new ModelFile(name, file).Read();

    private Model Read()
    {
        if (file.List("scenes") is not { Length: > 0 } scenes)
            throw new InvalidDataException($"Model '{name}' has no scene.");
        var scene = scenes[file.DefaultScene];
        foreach (var node in file.List(scene, "nodes"))
            AddParts(node.GetInt32(), -1);

        var skeleton = joints.Length == 0 ? null : ReadSkeleton();
        // The default element has no kind, and asking it or anything but an object for a property
        // throws; Extra therefore tests the kind first.
        var extras = file.Find(scene, "extras") ?? default;
        JsonElement? Extra(string key) => extras.ValueKind == JsonValueKind.Object ? file.Find(extras, key) : null;
        // Without joints the animations are left out, as a Clip divides by the number of joints.
        return new Model(name, parts, skeleton, skeleton == null ? [] : Array.ConvertAll(file.List("animations"), ReadClip))
        {
            Humanoid = Extra("rig")?.GetString() == "humanoid",
            NativeWalk = Extra("nativeWalk")?.GetSingle() ?? 1.2f,
            NativeRun = Extra("nativeRun")?.GetSingle() ?? 3.4f,
            ActionRoot = Extra("actionRoot")?.GetString(),
        };
    }

    private void AddParts(int index, int parent)
    {
        // Joints belong to the skeleton and do not become parts. Returning here also leaves out
        // whatever hangs under them.
        if (Array.IndexOf(joints, index) >= 0)
            return;
        var node = nodes[index];
        // The number is taken before the part is added and handed to the children, so a parent
        // stands ahead of its children in the list. Model.Instantiate relies on that when it looks
        // up the parent's node.
        var part = parts.Count;
        var mesh = file.Index(node, "mesh") is { } source ? meshes[source] : (JsonElement?)null;
        var label = file.Name(node);
        parts.Add(new(label, parent, Place(node), mesh is { } shown ? ReadLevels(label.Length > 0 ? label : name, shown) : null,
            mesh is { } painted ? Array.ConvertAll(file.List(painted, "primitives"), primitive => file.Index(primitive, "material") is { } material ? materials[material] : plain) : []));
        foreach (var child in file.List(node, "children"))
            AddParts(child.GetInt32(), part);
    }

    private Material ReadMaterial(JsonElement source)
    {
        // Without this block the lookups fall back to the material itself and normally find
        // nothing there, which leaves a white surface without a texture.
        var surface = file.Find(source, "pbrMetallicRoughness") ?? source;
        var colour = file.Numbers(surface, "baseColorFactor") ?? [1, 1, 1, 1];
        // Colour factors are linear in the file and go through Gamma; opacity is taken as it is.
        // Glow is a single number, the strongest channel: [0.2, 0.8, 0] gives 0.8.
        var material = new Material(Shader.Lit, file.Name(source))
        {
            Colour = new(Gamma(colour[0]), Gamma(colour[1]), Gamma(colour[2]), colour[3]),
            Glow = file.Numbers(source, "emissiveFactor")?.Max() ?? 0,
        };
        // The way leads from texture to image to the bytes inside this file. A texture without a
        // source, an image outside the buffer views or a picture that decodes to null leaves the
        // material with its colour alone.
        if (file.Find(surface, "baseColorTexture") is { } texture
            && file.Index(file.List("textures")[texture.GetProperty("index").GetInt32()], "source") is { } image
            && file.Index(file.List("images")[image], "bufferView") is { } view
            && Picture.Decode(file.View(view).ToArray()) is { } picture)
            material.Texture = new Texture(picture, repeat: true, mipmaps: true);
        return material;
    }

    /// <summary>
    /// A mesh with its coarser copies. The file may bring them: its extras then list under "far" from which error
    /// (in metres) on which mesh takes over, or none when nothing is left to see. Otherwise they are made here.
    /// </summary>
    private Mesh ReadLevels(string label, JsonElement source)
    {
        // The presence of "far" decides, not its content: even an empty list keeps MakeLevels from
        // running.
        var mesh = ReadMesh(label, source);
        if (file.Find(source, "extras") is { ValueKind: JsonValueKind.Object } extras && extras.TryGetProperty("far", out _))
            mesh.Coarser = [.. file.List(extras, "far").Select(level =>
                (file.Index(level, "mesh") is { } index ? ReadMesh(label, meshes[index]) : mesh.Nothing(), level.GetProperty("error").GetSingle()))];
        else
            mesh.MakeLevels();
        return mesh;
    }

    private Mesh ReadMesh(string label, JsonElement source)
    {
        var primitives = file.List(source, "primitives");
        // All primitives share one set of vertex arrays, so their vertices are counted before
        // anything is filled.
        var count = primitives.Sum(primitive => file.Floats(Table(primitive, "POSITION")!.Value).Length / 3);
        var (positions, normals, colours) = (new Vector3[count], new Vector3[count], new uint[count]);
        // Vertices of a primitive without colours stay opaque white.
        Array.Fill(colours, uint.MaxValue);
        // These arrays are made by the first primitive that brings such data and stay null when
        // none does. Vertices of the other primitives then keep zeros.
        var (uvs, joints, weights) = ((Vector2[]?)null, (uint[]?)null, (uint[]?)null);
        var indices = new List<int>();
        var slots = new List<MeshPart>();
        // The first vertex of the current primitive in the shared arrays, and whether normals are
        // complete so far. One primitive without normals makes the whole mesh go without them.
        var (first, lit) = (0, true);
        foreach (var primitive in primitives)
        {
            // Mode 4 is a plain list of triangles, which glTF also means when the mode is missing.
            if (file.Index(primitive, "mode") is { } mode && mode != 4)
                throw new InvalidDataException($"Mesh '{label}' does not consist of triangles.");
            var places = MemoryMarshal.Cast<float, Vector3>(file.Floats(Table(primitive, "POSITION")!.Value));
            Mirror(places, positions.AsSpan(first));
            if (Table(primitive, "NORMAL") is { } normal)
                Mirror(MemoryMarshal.Cast<float, Vector3>(file.Floats(normal)), normals.AsSpan(first));
            else
                lit = false;
            if (Table(primitive, "COLOR_0") is { } colour)
                (file.FourBytes(colour) ?? Pack(file.Floats(colour), file.Width(colour))).CopyTo(colours, first);
            if (Table(primitive, "TEXCOORD_0") is { } uv)
                MemoryMarshal.Cast<float, Vector2>(file.Floats(uv)).CopyTo((uvs ??= new Vector2[count]).AsSpan(first));
            if (Table(primitive, "JOINTS_0") is { } joint && Table(primitive, "WEIGHTS_0") is { } weight)
            {
                (file.FourBytes(joint) ?? PackJoints(file.Integers(joint))).CopyTo(joints ??= new uint[count], first);
                PackWeights(MemoryMarshal.Cast<float, Vector4>(file.Floats(weight)), (weights ??= new uint[count]).AsSpan(first));
            }
            // A primitive without indices uses its vertices in the order they come.
            var corners = file.Index(primitive, "indices") is { } table ? file.Integers(table) : [.. Enumerable.Range(0, places.Length)];
            // One slot for each primitive, in the order in which AddParts lists the materials. Its
            // length is cut to whole triangles, 8 corners to 6, to agree with the loop below.
            slots.Add(new(indices.Count, corners.Length / 3 * 3));
            // Mirroring turns a triangle's winding round, so the second and third corners change
            // places. With first at 100, the corners 0, 1, 2 become 100, 102, 101.
            for (var i = 0; i + 2 < corners.Length; i += 3)
                indices.AddRange([first + corners[i], first + corners[i + 2], first + corners[i + 1]]);
            first += places.Length;
        }
        return new Mesh(label, positions, [.. indices], lit ? normals : null, colours, uvs, [.. slots], joints, weights);
    }

    private int? Table(JsonElement primitive, string attribute) => file.Index(primitive.GetProperty("attributes"), attribute);

    private static uint[] Pack(ReadOnlySpan<float> colours, int width)
    {
        var packed = new uint[colours.Length / width];
        for (var i = 0; i < packed.Length; i++)
        {
            var colour = colours.Slice(i * width, width);
            packed[i] = new Color(colour[0], colour[1], colour[2], width > 3 ? colour[3] : 1).Packed;
        }
        return packed;
    }

    /// <summary>
    /// Four joint numbers for each vertex, the first in the lowest byte, the same layout that
    /// FourBytes yields: 3, 7, 0, 0 becomes 0x0703. A number must fit into a byte, or its upper
    /// bits run into the next one.
    /// </summary>
    private static uint[] PackJoints(int[] joints)
    {
        var packed = new uint[joints.Length / 4];
        for (var i = 0; i < joints.Length; i++)
            packed[i / 4] |= (uint)joints[i] << (i % 4 * 8);
        return packed;
    }

    /// <summary>Four bytes that sum up to exactly 255, or the figure would shrink a little.</summary>
    private static void PackWeights(ReadOnlySpan<Vector4> weights, Span<uint> into)
    {
        for (var i = 0; i < weights.Length; i++)
        {
            // Divided by their sum, the weights add up to 1 even if the file's do not.
            var share = weights[i] / (weights[i].X + weights[i].Y + weights[i].Z + weights[i].W);
            var (y, z, w) = ((uint)MathF.Round(share.Y * 255), (uint)MathF.Round(share.Z * 255), (uint)MathF.Round(share.W * 255));
            // The first weight takes what rounding leaves over: 0.5, 0.25, 0.25, 0 gives 64, 64
            // and 0 for the last three and 127 for the first. Min keeps the unsigned subtraction
            // from wrapping when the three round up past 255.
            into[i] = 255 - Math.Min(255, y + z + w) | y << 8 | z << 16 | w << 24;
        }
    }

    private Skeleton ReadSkeleton()
    {
        var parents = new int[joints.Length];
        Array.Fill(parents, -1);
        // The file lists children, while the skeleton wants parents, so the relation is turned
        // round here. A joint that no other joint lists keeps -1 and is a root.
        for (var i = 0; i < joints.Length; i++)
            foreach (var child in file.List(nodes[joints[i]], "children"))
                if (Array.IndexOf(joints, child.GetInt32()) is >= 0 and var joint)
                    parents[joint] = i;
        var fromMesh = new Matrix4x4[joints.Length];
        Array.Fill(fromMesh, Matrix4x4.Identity);
        // glTF stores matrices by columns for column vectors, System.Numerics by rows for row
        // vectors. The sixteen numbers lie in the same order, so a cast is enough. Without such a
        // table the matrices stay identity.
        if (file.Index(file.List("skins")[0], "inverseBindMatrices") is { } table)
            MemoryMarshal.Cast<float, Matrix4x4>(file.Floats(table)).CopyTo(fromMesh);
        return new([.. joints.Select(joint => file.Name(nodes[joint]))], parents, [.. joints.Select(joint => Place(nodes[joint]))], Array.ConvertAll(fromMesh, Mirror));
    }

    private Clip ReadClip(JsonElement source)
    {
        var curves = file.List(source, "samplers");
        // The clip lasts as long as its longest curve; the last entry of a curve's times is its
        // latest.
        var seconds = curves.Max(curve => file.Floats(curve.GetProperty("input").GetInt32())[^1]);
        // The number of steps, not of poses: 1.02 seconds round to 31 steps and need 32 poses. At
        // least one step keeps the division by keys below valid for very short clips.
        var keys = Math.Max(1, (int)MathF.Round(seconds * Clip.KeysPerSecond));
        var poses = new Pose[(keys + 1) * joints.Length];
        // Each joint starts at rest in all poses, because a channel overwrites only one property
        // of one joint. The poses of one moment lie side by side, as Clip.Mix expects.
        for (var joint = 0; joint < joints.Length; joint++)
        {
            var rest = Place(nodes[joints[joint]]);
            for (var key = 0; key <= keys; key++)
                poses[key * joints.Length + joint] = rest;
        }
        foreach (var channel in file.List(source, "channels"))
        {
            var target = channel.GetProperty("target");
            // Channels that move a node outside the skeleton are passed over.
            if (file.Index(target, "node") is not { } node || Array.IndexOf(joints, node) is not (>= 0 and var joint))
                continue;
            // The span starts at this joint's first pose, and Bake goes on from there in strides
            // of the joint count. A step of seconds / keys puts the last pose at the clip's end.
            Bake(curves[channel.GetProperty("sampler").GetInt32()], target.GetProperty("path").GetString(), poses.AsSpan(joint), seconds / keys);
        }
        return new Clip(file.Name(source), seconds, joints.Length, poses);
    }

    /// <summary>Reads a curve at even steps into every pose of one joint.</summary>
    private void Bake(JsonElement curve, string? path, Span<Pose> poses, float step)
    {
        var times = file.Floats(curve.GetProperty("input").GetInt32());
        var table = curve.GetProperty("output").GetInt32();
        var values = file.Floats(table);
        var width = file.Width(table);
        var kind = file.Find(curve, "interpolation")?.GetString();
        // Each value of a smooth curve stands between its slopes; the steps are so small that straight lines do.
        var (stride, skip) = kind == "CUBICSPLINE" ? (3 * width, width) : (width, 0);
        for (int at = 0, next = 0; at < poses.Length; at += joints.Length)
        {
            var time = step * (at / joints.Length);
            // Time only grows from pose to pose, so the search goes on from where it stood.
            // Afterwards next is the first key later than the time, or the length when there is
            // none.
            while (next < times.Length && times[next] <= time)
                next++;
            // Before the first key and after the last both ends are the same key, and the curve
            // holds its value. For keys at 0, 0.5 and 1 and a time of 0.6 they are 1 and 2, and
            // between is 0.2.
            var (before, after) = (Math.Max(next - 1, 0), Math.Min(next, times.Length - 1));
            var between = times[after] <= times[before] || kind == "STEP" ? 0 : (time - times[before]) / (times[after] - times[before]);
            // For a smooth rotation curve the stride is 12 and the skip 4, so the value of key 2
            // starts at number 28.
            var a = values.Slice(before * stride + skip, width);
            var b = values.Slice(after * stride + skip, width);
            ref var pose = ref poses[at];
            if (path == "rotation")
                pose.Rotation = Mirror(Quaternion.Slerp(new(a[0], a[1], a[2], a[3]), new(b[0], b[1], b[2], b[3]), between));
            else if (path == "translation")
                pose.Position = Mirror(Vector3.Lerp(new(a), new(b), between));
            else if (path == "scale")
                pose.Scale = Vector3.Lerp(new(a), new(b), between);
        }
    }

    private Pose Place(JsonElement node)
    {
        // An empty pose would have a scale of zero and no valid rotation; what the node leaves out
        // must mean unmoved.
        var pose = new Pose { Rotation = Quaternion.Identity, Scale = Vector3.One };
        if (file.Numbers(node, "matrix") is { } matrix)
        {
            // Decompose fails for a matrix that position, rotation and scale cannot express, and a
            // Pose holds nothing else.
            if (!Matrix4x4.Decompose(MemoryMarshal.Cast<float, Matrix4x4>(matrix)[0], out pose.Scale, out pose.Rotation, out pose.Position))
                throw new InvalidDataException($"Part '{file.Name(node)}' is skewed.");
        }
        else
        {
            if (file.Numbers(node, "translation") is { } at)
                pose.Position = new(at);
            if (file.Numbers(node, "rotation") is [var x, var y, var z, var w])
                pose.Rotation = new(x, y, z, w);
            if (file.Numbers(node, "scale") is { } scale)
                pose.Scale = new(scale);
        }
        (pose.Position, pose.Rotation) = (Mirror(pose.Position), Mirror(pose.Rotation));
        return pose;
    }

    private static void Mirror(ReadOnlySpan<Vector3> from, Span<Vector3> into)
    {
        for (var i = 0; i < from.Length; i++)
            into[i] = Mirror(from[i]);
    }

    private static Vector3 Mirror(Vector3 v) => new(-v.X, v.Y, v.Z);

    /// <summary>
    /// Mirrored in X, a turn about the X axis stays as it is, while turns about Y and Z go the
    /// other way.
    /// </summary>
    private static Quaternion Mirror(Quaternion q) => new(q.X, -q.Y, -q.Z, q.W);

    /// <summary>
    /// The matrix leads from one mirrored space to another, so the mirror stands on both sides.
    /// M41, the shift along X, changes its sign; M11 is negated twice and stays. For the same
    /// reason scales need no mirroring.
    /// </summary>
    private static Matrix4x4 Mirror(Matrix4x4 m)
    {
        var mirror = Matrix4x4.CreateScale(-1, 1, 1);
        return mirror * m * mirror;
    }

    /// <summary>
    /// Brightens the middle and leaves the ends: 0 and 1 stay, 0.5 becomes about 0.73.
    /// </summary>
    private static float Gamma(float linear) => MathF.Pow(linear, 1 / 2.2f);
}
