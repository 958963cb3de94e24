using System.Numerics;
using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>The weapons and the shield in the hands of one figure.</summary>
internal sealed class HeldWeapons(GameAssets assets)
{
    private const string Folder = "Weapons/";

    private readonly List<Node> held = [];
    private int dressing;

    /// <summary>The model of a weapon, or null for bare hands.</summary>
    public static string? KeyFor(WeaponType weapon, bool magic) => weapon switch
    {
        WeaponType.Sword => "sword1h",
        WeaponType.Blunt => magic ? "wand" : "blunt1h",
        WeaponType.Dual => "dagger",
        WeaponType.Bow => "bow",
        WeaponType.TwoHandedSword => "sword2h",
        WeaponType.TwoHandedBlunt => magic ? "staff" : "blunt2h",
        _ => null,
    };

    /// <summary>How a weapon strikes.</summary>
    public static Act StyleFor(WeaponType weapon, bool magic) =>
        weapon == WeaponType.Bow ? Act.AttackBow : magic ? Act.AttackSpell : Act.Attack;

    /// <summary>Replaces what the hands hold; each thing appears when it is loaded.</summary>
    /// <param name="hung">Called for each thing that has appeared.</param>
    /// <returns>False for a figure that cannot hold anything.</returns>
    public bool Dress(Animator? figure, WeaponType weapon, bool magic, bool shield, Action? hung = null)
    {
        foreach (var thing in held)
            thing.Destroy();
        held.Clear();
        dressing++;
        if (figure is not { Model.Humanoid: true })
            return false;
        if (KeyFor(weapon, magic) is { } key)
        {
            Hang(figure, key, left: false, hung);
            if (weapon == WeaponType.Dual)
                Hang(figure, key, left: true, hung);
        }
        if (shield)
            Hang(figure, "shield", left: true, hung);
        return true;
    }

    private void Hang(Animator figure, string key, bool left, Action? hung)
    {
        var number = dressing;
        assets.Load<Model>(Folder + key, model =>
        {
            if (model == null || number != dressing || !figure.IsAlive || Grip.Of(figure, left) is not { } grip)
                return;
            var thing = model.Instantiate(grip);
            // As large as on the figure, whatever its bones are scaled by.
            thing.Scale = new Vector3(figure.Node.WorldScale.X / MathF.Max(grip.WorldScale.X, 1e-6f));
            held.Add(thing);
            hung?.Invoke();
        });
    }
}
