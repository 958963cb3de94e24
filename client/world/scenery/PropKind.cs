namespace Game.Client;

/// <summary>The numbers and names are also those of the models' folders.</summary>
internal enum PropKind { Tree, Pine, DeadTree, Bush, Rock, Grass, DryGrass, TwistedTree, Flower }

internal static class PropKinds
{
    public const int Count = 9;

    /// <summary>Metres of height; all models are 1 high.</summary>
    public static float BaseSize(PropKind kind) => kind switch
    {
        PropKind.Tree => 4.2f,
        PropKind.Pine => 4.8f,
        PropKind.DeadTree => 3.4f,
        PropKind.TwistedTree => 4,
        PropKind.Bush => 1,
        PropKind.Rock => 0.9f,
        PropKind.Flower => 0.45f,
        _ => 0.55f,
    };

    public static bool IsTall(PropKind kind) => kind is PropKind.Tree or PropKind.Pine or PropKind.DeadTree or PropKind.TwistedTree;

    public static bool IsLow(PropKind kind) => kind is PropKind.Grass or PropKind.DryGrass or PropKind.Flower;
}
