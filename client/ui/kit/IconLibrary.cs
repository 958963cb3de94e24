using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>
/// The pictures of skills, items and actions. There is none until it has loaded, nor where the content has none: show
/// letters then. Ask again every frame, or when <see cref="Revision"/> has risen.
/// </summary>
internal sealed class IconLibrary(GameAssets assets)
{
    private readonly Dictionary<string, Sprite?> skills = [], items = [], actions = [];

    /// <summary>Rises with every picture that has arrived.</summary>
    public int Revision { get; private set; }

    public Sprite? Skill(string? skillId) => Find(skills, "SkillIcons/", skillId);

    /// <summary>What casts a skill looks like that skill, so that a scroll is told from the next, here as on the skill bar.</summary>
    public Sprite? Item(ItemDef? item) => Skill(item?.UseSkillId) ?? Find(items, "ItemIcons/", ItemPictures.KeyOf(item));

    public Sprite? Action(string? actionId) => Find(actions, "ActionIcons/", actionId);

    /// <summary>What a square of the skill bar shows.</summary>
    public Sprite? Token(string? token)
    {
        if (string.IsNullOrEmpty(token) || GameConstants.IsPresetSlot(token))
            return null;
        if (ActionCatalog.FromToken(token) is { } action)
            return Action(action.Id);
        if (GameConstants.IsItemSlot(token))
            return ItemCatalog.Get(GameConstants.ItemSlotDefId(token)) is { } item ? Item(item) : null;
        return SkillCatalog.Get(token) != null ? Skill(token) : null;
    }

    private Sprite? Find(Dictionary<string, Sprite?> known, string folder, string? id)
    {
        if (string.IsNullOrEmpty(id))
            return null;
        if (known.TryGetValue(id, out var icon))
            return icon;
        known[id] = null;
        assets.Load<Picture>(folder + id, picture =>
        {
            if (picture == null)
                return;
            known[id] = new Sprite(picture);
            Revision++;
        });
        return known[id];
    }
}
