using System.Numerics;

namespace Game.Engine;

/// <summary>What a pass sees, and how simple the shapes in it may be.</summary>
internal readonly struct PassView(in Matrix4x4 viewProjection, Vector3 eye, float errorAtOneMetre, float errorInShadow = 0)
{
    public readonly Frustum Frustum = new(viewProjection);

    /// <summary>The camera's place, in shadows too.</summary>
    public readonly Vector3 Eye = eye;

    /// <summary>How wrong a shape may be one metre before the eye.</summary>
    public readonly float ErrorAtOneMetre = errorAtOneMetre;

    /// <summary>In shadows the distance does not matter; 0 in the view itself.</summary>
    public readonly float ErrorInShadow = errorInShadow;

    public float ErrorAt(float distance) => ErrorInShadow > 0 ? ErrorInShadow : MathF.Max(distance, 0) * ErrorAtOneMetre;
}
