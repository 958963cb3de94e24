using System.Numerics;

namespace Game.Engine;

/// <summary>The joints of a figure, parents first.</summary>
public sealed class Skeleton
{
    private readonly Dictionary<string, int> byName = [];

    public Skeleton(string[] names, int[] parents, Pose[] rest, Matrix4x4[] fromMesh)
    {
        (Names, Parents, Rest, FromMesh) = (names, parents, rest, fromMesh);
        for (var i = 0; i < names.Length; i++)
        {
            if (parents[i] >= i)
                throw new InvalidDataException($"Joint '{names[i]}' comes before its parent.");
            byName.TryAdd(names[i], i);
        }
    }

    public string[] Names { get; }
    public int[] Parents { get; }
    public Pose[] Rest { get; }
    /// <summary>From the mesh's space to the joint's, in the pose in which the mesh was made.</summary>
    public Matrix4x4[] FromMesh { get; }
    public int Count => Names.Length;

    /// <summary>−1 when there is none.</summary>
    public int IndexOf(string name) => byName.GetValueOrDefault(name, -1);
}
