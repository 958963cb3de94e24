namespace Game.Client;

/// <summary>The parts of the scene that the session acts on. Any of them may be missing, as in a test or without a window.</summary>
internal sealed class SceneRefs
{
    public IEntityManager? Entities { get; set; }
    public ICameraRig? CameraRig { get; set; }
    public IMoveMarker? Marker { get; set; }
    public IGroundDecals? Decals { get; set; }
    public IFxPlayer? Fx { get; set; }
    public ISfx? Sound { get; set; }
    public IDayNight? DayNight { get; set; }
    public IGameUi? Ui { get; set; }

    /// <summary>How far entities are drawn, in server units.</summary>
    public float EntityReach => DayNight?.EntityReach ?? float.PositiveInfinity;

    public void ClearEntities()
    {
        Entities?.Clear();
        Decals?.SetTotems(null);
        Decals?.SetTraps(null);
        Decals?.SetWhisps(null);
    }

    /// <summary>The character stops where it is; the server is told elsewhere.</summary>
    public void CancelMoveOrder()
    {
        Marker?.Hide();
        Entities?.CancelSelfPrediction();
    }

    /// <summary>The own character is gone: nothing left to follow.</summary>
    public void ReleaseSelf()
    {
        Entities?.SetSelf(Guid.Empty);
        if (CameraRig != null)
            CameraRig.Target = null;
        if (Marker != null)
        {
            Marker.Follow = null;
            Marker.Hide();
        }
    }
}
