namespace Game.Client;

/// <summary>
/// Finds or makes the parts of the scene. The session asks for them once, when it starts, in this order.
/// </summary>
internal interface IClientScene
{
    IEntityManager Entities();

    /// <summary>Null in a scene without a camera.</summary>
    ICameraRig? CameraRig();
    void TouchInput(GameBoot boot);
    IGameUi Ui(GameBoot boot);
    void Ground();
    void Buildings();
    IDayNight DayNight();
    IFxPlayer Fx(IEntityManager entities);
    ISfx Sound(GameBoot boot);
    void Music(GameBoot boot);
    void Zones();
    IMoveMarker Marker();
    IGroundDecals Decals();
}
