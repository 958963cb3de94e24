/*
 * Turns a Model into one .glb file through Write. It bakes the shading, builds joint nodes and a
 * skin if there is a rig, picks the parts to keep and their coarser copies, and makes one mesh per
 * group of parts with equal Kind. AddTriangles builds near and far meshes alike from what Corners
 * yields. Clips come last, because AddClip needs the joint nodes at their final rest places. The
 * ModelRoot is passed along and collects everything until it is saved.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using System.Text.Json.Nodes;
using SharpGLTF.Memory;
using SharpGLTF.Schema2;

namespace Game.Content;

/// <summary>Writes a model as a binary glTF file.</summary>
internal static class GlbFile
{
    /// <summary>For how many metres of error there are simpler copies of figures; the engine draws those that are wrong by less than two pixels.</summary>
    private static readonly float[] FarErrors = [0.012f, 0.022f, 0.038f, 0.06f, 0.09f];

    /// <summary>The same for houses, whose large faces show more of it.</summary>
    private static readonly float[] FarHouses = [0.034f, 0.055f, 0.09f, 0.15f, 0.28f, 0.5f];

    public static void Write(Model model, string path)
    {
        Shading.Bake(model);
        var root = ModelRoot.CreateModel();
        var scene = root.UseScene("Model");
        root.DefaultScene = scene;
        var (joints, skin) = model.Rig == null ? ([], null) : AddRig(root, scene, model);
        // HasFarShapes is asked first, so it wins over Closed here. A model with neither keeps its
        // parts as they are.
        IReadOnlyList<Part> parts = model.HasFarShapes ? Sight.Uncovered(model) : model.Closed ? Sight.FromAround(model) : model.Parts;
        // Worked out once; the simplification for each error starts again from it, so errors do
        // not add up from level to level.
        var fromAfar = model.HasFarShapes ? Sight.FromAfar(parts, model.Tumbles) : [];
        var far = model.HasFarShapes ? FarErrors.Select(error => (error, Parts: fromAfar.Select(part => FarShape.Of(part, model.Rig, error)).ToList())).ToArray() : [];
        if (model.Closed)
            far = [.. FarHouses.Select(error => (error, parts.Select(part => FarShape.OfHouse(part, error)).ToList()))];
        // Error above 0 marks a coarser copy. Such parts leave the near list and become one level
        // apiece. Set is emptied on both sides because Kind includes it: a copy with another set
        // would not match the group of its near part.
        if (parts.Any(part => part.Error > 0))
        {
            // Scenery brings its own. The sets have kept the levels from shading each other.
            far = [.. parts.Where(part => part.Error > 0).Select(part => (part.Error, new List<Part> { part with { Set = "" } }))];
            parts = [.. parts.Where(part => part.Error == 0).Select(part => part with { Set = "" })];
        }
        var setNodes = new Dictionary<string, Node>();
        // What is always shown together and looks alike is drawn together.
        foreach (var group in parts.GroupBy(Kind))
        {
            if (group.All(part => part.Mesh.Triangles.Count == 0))
                continue;
            var material = AddMaterial(root, group.First());
            var mesh = root.CreateMesh(group.First().Name);
            AddTriangles(root, mesh, group, material, model.Rig);
            if (far.Length > 0)
                AddFarShapes(root, mesh, far.Select(level => (level.error, level.Parts.Where(part => Kind(part) == group.Key))), material, model.Rig);
            // The first of a set stands for all of it: the client shows and hides that one.
            var node = setNodes.TryGetValue(group.Key.Set, out var first) ? first.CreateNode(mesh.Name) : scene.CreateNode(mesh.Name);
            // The empty set is not entered, so its nodes hang directly from the scene.
            if (group.Key.Set.Length > 0)
                setNodes.TryAdd(group.Key.Set, node);
            node.Mesh = mesh;
            if (skin != null)
                node.Skin = skin;
        }
        foreach (var clip in model.Clips)
            AddClip(root, clip, model, joints);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        root.SaveGLB(path);
    }

    /// <summary>
    /// Crease, NormalAt and Joints are left out because Corners applies them part by part, so parts
    /// that differ in them can still share a mesh.
    /// </summary>
    private static (string Material, float Glow, string Set) Kind(Part part) => (part.Material, part.Glow, part.Set);

    /// <summary>Adds meshes that no node shows; the extras of the near mesh tell from which error on each may replace it.</summary>
    private static void AddFarShapes(ModelRoot root, SharpGLTF.Schema2.Mesh near, IEnumerable<(float Error, IEnumerable<Part> Parts)> levels, Material material, Rig? rig)
    {
        var list = new JsonArray();
        var last = near.Primitives[0].GetIndexAccessor().Count / 3;
        foreach (var (error, parts) in levels)
        {
            var count = parts.Sum(part => part.Mesh.Triangles.Count);
            // A level may have at most 80% of the triangles of the last one kept. From 1000, a
            // level of 900 is dropped and one of 700 kept; the next then needs 560 or fewer.
            if (count > last * 0.8f)
                continue;
            last = count;
            var entry = new JsonObject { ["error"] = error };
            // With nothing left to draw, the entry has an error but no mesh, and the loop ends
            // after it.
            if (count > 0)
            {
                var mesh = root.CreateMesh(string.Create(System.Globalization.CultureInfo.InvariantCulture, $"{near.Name} {error}"));
                AddTriangles(root, mesh, parts, material, rig);
                entry["mesh"] = mesh.LogicalIndex;
            }
            list.Add((JsonNode)entry);
            if (count == 0)
                break;
        }
        near.Extras = new JsonObject { ["far"] = list };
    }

    private static (Node[] Joints, Skin Skin) AddRig(ModelRoot root, Scene scene, Model model)
    {
        var rig = model.Rig!;
        var joints = new Node[rig.Joints.Count];
        // Parents must come before their children in the rig, as joints[joint.Parent] has to exist
        // already. At is a place in the model, so the parent's is taken off: height 1.4 under 1.0
        // gives 0.4.
        for (var i = 0; i < joints.Length; i++)
        {
            var joint = rig.Joints[i];
            joints[i] = joint.Parent < 0 ? scene.CreateNode(joint.Name) : joints[joint.Parent].CreateNode(joint.Name);
            var from = joint.Parent < 0 ? Vector3.Zero : rig.Joints[joint.Parent].At;
            joints[i].LocalTransform = new SharpGLTF.Transforms.AffineTransform(null, joint.Facing, joint.At - from);
        }
        var skin = root.CreateSkin("Skin");
        // Binding records where the joints stand now as the undeformed pose. With Behind at 0.5,
        // moving joint 0 afterwards shifts it and all below it by -0.5 along Z. Joint 0 must have
        // no parent, since its place in the model is used as its local one.
        skin.BindJoints(Matrix4x4.Identity, joints);
        // After the skin was bound, so that it moves along.
        joints[0].LocalTransform = new SharpGLTF.Transforms.AffineTransform(null, rig.Joints[0].Facing, rig.Joints[0].At - Behind(model, 0));
        scene.Extras = new JsonObject
        {
            ["rig"] = model.HoldsThings ? "humanoid" : "creature",
            ["nativeWalk"] = model.WalkSpeed,
            ["nativeRun"] = model.RunSpeed,
            ["actionRoot"] = "Spine",
        };
        return (joints, skin);
    }

    private static Material AddMaterial(ModelRoot root, Part part)
    {
        var material = root.CreateMaterial(part.Material);
        material.InitializePBRMetallicRoughness();
        material.FindChannel("MetallicRoughness")!.Value.SetFactor("MetallicFactor", 0);
        if (part.Glow > 0)
        {
            var light = material.FindChannel("Emissive")!.Value;
            light.Color = new(part.Glow, part.Glow, part.Glow, 1);
        }
        return material;
    }

    /// <summary>A vertex as it stands in the file.</summary>
    [StructLayout(LayoutKind.Sequential, Pack = 4)]
    private record struct Vertex(Vector3 At, Vector3 Normal, uint Colour, uint Joints, Vector4 Weights);

    private static void AddTriangles(ModelRoot root, SharpGLTF.Schema2.Mesh mesh, IEnumerable<Part> parts, Material material, Rig? rig)
    {
        var primitive = mesh.CreatePrimitive();
        // Corners merge when position, normal, colour and skinning are all equal. A flat square in
        // one colour has six corners but four vertices; at a sharp edge the normals differ and the
        // vertices stay apart.
        var indexOf = new Dictionary<Vertex, int>();
        var vertices = new List<Vertex>();
        var indices = new List<int>();
        foreach (var part in parts)
            foreach (var vertex in Corners(part, rig))
            {
                if (!indexOf.TryGetValue(vertex, out var index))
                {
                    indexOf[vertex] = index = vertices.Count;
                    vertices.Add(vertex);
                }
                indices.Add(index);
            }

        // The bytes of T go into the file unchanged, so T must have the layout that format names:
        // a uint stands for four unsigned bytes, lowest first.
        void Attribute<T>(string name, Func<Vertex, T> value, AttributeFormat format) where T : unmanaged
        {
            var data = new T[vertices.Count];
            for (var i = 0; i < data.Length; i++)
                data[i] = value(vertices[i]);
            var view = root.UseBufferView(MemoryMarshal.AsBytes<T>(data).ToArray(), 0, null, 0, BufferMode.ARRAY_BUFFER);
            var accessor = root.CreateAccessor();
            accessor.SetVertexData(view, 0, data.Length, format);
            primitive.SetVertexAccessor(name, accessor);
        }
        Attribute("POSITION", v => v.At, new(DimensionType.VEC3, EncodingType.FLOAT, false));
        Attribute("NORMAL", v => v.Normal, new(DimensionType.VEC3, EncodingType.FLOAT, false));
        Attribute("COLOR_0", v => v.Colour, new(DimensionType.VEC4, EncodingType.UNSIGNED_BYTE, true));
        if (rig != null)
        {
            Attribute("JOINTS_0", v => v.Joints, new(DimensionType.VEC4, EncodingType.UNSIGNED_BYTE, false));
            Attribute("WEIGHTS_0", v => v.Weights, new(DimensionType.VEC4, EncodingType.FLOAT, false));
        }
        var indexView = root.UseBufferView(MemoryMarshal.AsBytes<int>(indices.ToArray()).ToArray(), 0, null, 0, BufferMode.ELEMENT_ARRAY_BUFFER);
        var indexAccessor = root.CreateAccessor();
        indexAccessor.SetIndexData(indexView, 0, indices.Count, IndexEncodingType.UNSIGNED_INT);
        primitive.SetIndexAccessor(indexAccessor);
        primitive.DrawPrimitiveType = PrimitiveType.TRIANGLES;
        primitive.Material = material;
    }

    /// <summary>Three vertices for every triangle of a part.</summary>
    private static IEnumerable<Vertex> Corners(Part part, Rig? rig)
    {
        var normals = Normals.Of(part.Mesh, part.Crease, part.Whole);
        // Triangles meet at the same places, so weights are looked up once per place. The cache
        // belongs to one part because another may allow other joints.
        var weights = new Dictionary<Vector3, (uint Joints, Vector4 Weights)>();
        var among = part.Joints?.Select(name => rig![name]).ToArray();
        for (var i = 0; i < normals.Length; i++)
        {
            // There is one normal per corner: i = 7 is corner B of triangle 2.
            var t = part.Mesh.Triangles[i / 3];
            var corner = i % 3 == 0 ? t.A : i % 3 == 1 ? t.B : t.C;
            // The triangle's own normal counts 0.35 against 1 for the rounder one. Where the two
            // are at right angles, the result leans about 19 degrees from the rounder one.
            var normal = part.NormalAt is { } normalAt ? Vector3.Normalize(normals[i] * 0.35f + Vector3.Normalize(normalAt(corner.At))) : normals[i];
            var skin = (Joints: 0u, Weights: Vector4.Zero);
            // A triangle with a Bone follows that joint alone, at weight 1. Without a rig the
            // zeros stay, and AddTriangles does not write them.
            if (rig != null && t.Bone >= 0)
                skin = ((uint)t.Bone, Vector4.UnitX);
            else if (rig != null && !weights.TryGetValue(corner.At, out skin))
                weights[corner.At] = skin = Weights(rig, corner.At, among);
            yield return new(corner.At, normal, Colour(corner.Colour), skin.Joints, skin.Weights);
        }
    }

    private static (uint Joints, Vector4 Weights) Weights(Rig rig, Vector3 at, int[]? among)
    {
        var joints = 0u;
        var weights = Vector4.Zero;
        var found = rig.Weights(at, among);
        // Entry i fills byte i of joints and component i of weights: joints 3 and 7 give 0x0703.
        // At most four entries fit, with joint numbers up to 255.
        for (var i = 0; i < found.Length; i++)
        {
            joints |= (uint)found[i].Joint << (8 * i);
            weights[i] = found[i].Weight;
        }
        return (joints, weights);
    }

    private static uint Colour(Vector3 colour)
    {
        // Clamping keeps a value above 1 from spilling into the next channel's byte. (1, 0.5, 0)
        // gives 0xFF0080FF: red lowest, alpha full.
        static uint Byte(float value) => (uint)MathF.Round(Math.Clamp(value, 0, 1) * 255);
        return Byte(colour.X) | Byte(colour.Y) << 8 | Byte(colour.Z) << 16 | 0xFF000000;
    }

    private static Vector3 Behind(Model model, int joint) => joint == 0 ? new(0, 0, model.Behind) : Vector3.Zero;

    private static void AddClip(ModelRoot root, Clip clip, Model model, Node[] joints)
    {
        var frames = clip.Bake(model.Rig!);
        var animation = root.CreateAnimation(clip.Name);
        for (var j = 0; j < joints.Length; j++)
        {
            var joint = j;
            var rest = joints[j].LocalTransform.Translation;
            // W is the cosine of half the angle, so some frame must turn by more than about half a
            // degree. The absolute value is taken because q and -q are the same turn. Frame times
            // must differ, or ToDictionary throws.
            if (frames.Any(frame => MathF.Abs(frame.Joints[joint].Turn.W) < 0.99999f))
                animation.CreateRotationChannel(joints[j], frames.ToDictionary(frame => frame.Time, frame => frame.Joints[joint].Turn), true);
            // The rest place of joint 0 already contains the shift, so the frames get it too. A
            // joint that stays within 0.1 mm of rest gets no channel.
            if (frames.Any(frame => Vector3.Distance(frame.Joints[joint].At - Behind(model, joint), rest) > 1e-4f))
                animation.CreateTranslationChannel(joints[j], frames.ToDictionary(frame => frame.Time, frame => frame.Joints[joint].At - Behind(model, joint)), true);
        }
    }
}
