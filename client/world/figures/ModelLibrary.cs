/*
 * Builds a list of model keys for an entity and tries to load them in turn until one gives a
 * model. The lists are iterators, so a later key is worked out only after the earlier ones have
 * failed. Each public way in ends its list with Fallback, and done receives null only if that
 * fails too.
 */
using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>Chooses the model of an entity: the first that exists, from the most special to the most general.</summary>
internal sealed class ModelLibrary(GameAssets assets)
{
    private const string Folder = "Models/";
    private const string Fallback = Folder + "humanoid";

    /// <param name="done">Gets nothing when there is no model at all; called at once for models that are loaded.</param>
    public void LoadModel(EntityDto entity, Action<Model?> done) => LoadFirst(KeysFor(entity).GetEnumerator(), done);

    public void LoadPlayerModel(Race race, BaseClass baseClass, Gender gender, Action<Model?> done) =>
        LoadFirst(PlayerKeys(race, baseClass, gender).Append(Fallback).GetEnumerator(), done);

    /// <summary>
    /// Fallback is added here for all kinds, so the lists below need not end in a model that
    /// exists.
    /// </summary>
    public static IEnumerable<string> KeysFor(EntityDto entity)
    {
        var special = entity.Kind switch
        {
            EntityKind.Mob => MobKeys(entity),
            EntityKind.Npc => NpcKeys(entity),
            _ => PlayerKeys(entity.Race, entity.BaseClass, entity.Gender),
        };
        return special.Append(Fallback);
    }

    /// <summary>
    /// A goblin tries "mob_goblin" with its role, then "mob_goblin", then the same two steps with
    /// its category, and last plain "mob".
    /// </summary>
    private static IEnumerable<string> MobKeys(EntityDto mob)
    {
        if (MobBody.Of(mob.Name) is { } body)
        {
            yield return $"{Folder}mob_{body}_{Name(mob.Role)}";
            yield return $"{Folder}mob_{body}";
        }
        yield return $"{Folder}mob_{Name(mob.Category)}_{Name(mob.Role)}";
        yield return $"{Folder}mob_{Name(mob.Category)}";
        yield return Folder + "mob";
    }

    private static IEnumerable<string> NpcKeys(EntityDto npc)
    {
        if (IsAnvil(npc))
            yield return Folder + "npc_anvil";
        if (npc.Gender == Gender.Female)
            yield return Folder + "npc_female";
        yield return Folder + "npc";
    }

    /// <summary>
    /// The female model comes before race and class: where it loads, the keys below are not tried.
    /// </summary>
    private static IEnumerable<string> PlayerKeys(Race race, BaseClass baseClass, Gender gender)
    {
        if (gender == Gender.Female)
            yield return Folder + "player_female";
        yield return $"{Folder}player_{Name(race)}_{Name(baseClass)}";
        yield return $"{Folder}player_{Name(baseClass)}";
        yield return Folder + "player";
    }

    /// <summary>
    /// Keys hold enum names in lower case, so renaming an enum member changes which model is looked
    /// for.
    /// </summary>
    private static string Name<T>(T value) where T : struct, Enum => value.ToString().ToLowerInvariant();

    // The record does not tell; the map does.
    private static bool IsAnvil(EntityDto npc)
    {
        foreach (var place in WorldMap.Npcs)
        {
            if (place.Role == NpcRole.Anvil && MathF.Abs(place.X - npc.X) < 1 && MathF.Abs(place.Y - npc.Y) < 1)
                return true;
        }
        return false;
    }

    /// <summary>
    /// The enumerator is handed on from call to call and keeps its place, so each failed load moves
    /// to the next key. Loads run one after another, not side by side, which keeps the order of
    /// preference.
    /// </summary>
    private void LoadFirst(IEnumerator<string> keys, Action<Model?> done)
    {
        if (!keys.MoveNext())
            done(null);
        else
            assets.Load<Model>(keys.Current, model =>
            {
                if (model != null)
                    done(model);
                else
                    LoadFirst(keys, done);
            });
    }
}
