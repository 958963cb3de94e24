/*
 * Runs the token in a skill bar slot and keeps the bar in the mirror and on the server the same.
 * UseSlot finds out what kind of token it has and passes it to the actions, items or skills. Edits
 * replace the mirror's array with a changed copy and then send the whole bar.
 */
using System.Globalization;
using Game.Shared;

namespace Game.Client;

/// <summary>Fires what a slot of the skill bar holds, and edits the bar.</summary>
internal sealed class SkillBar(
    CommandFrame frame, Session session, PlayerMirror mirror, SkillCommands skills, ItemCommands items, SlotActions actions, HuntCommands hunt)
{
    public void UseSlot(string? token)
    {
        if (!frame.InWorld || string.IsNullOrEmpty(token))
            return;
        // Skills come last because their tokens are recognised only by being none of the other
        // kinds. A preset token is its prefix and a number; if the number cannot be read, nothing
        // happens.
        if (ActionCatalog.FromToken(token) is { } action)
            actions.Run(action);
        else if (GameConstants.IsItemSlot(token))
            UseItem(GameConstants.ItemSlotDefId(token));
        else if (!GameConstants.IsPresetSlot(token))
            skills.UseSkill(token);
        else if (int.TryParse(token.AsSpan(GameConstants.SkillBarPresetPrefix.Length), NumberStyles.Integer, CultureInfo.InvariantCulture, out var preset))
            items.ApplyEquipPreset(preset);
    }

    /// <summary>Puts a token into a slot, or nothing to empty it.</summary>
    public void AssignSlot(int index, string? token)
    {
        if (!frame.InWorld || !HasSlot(index))
            return;
        // Read before the bar is replaced, since ClearAutoMarkFor needs the token that has left
        // the slot.
        var old = mirror.Skills.Bar[index];
        // A copy is changed, so whoever still holds the previous array does not see it change.
        var bar = (string?[])mirror.Skills.Bar.Clone();
        bar[index] = token;
        mirror.Skills.Bar = bar;
        hunt.ClearAutoMarkFor(old, bar);
        Save(bar);
    }

    public void SwapSlots(int from, int to)
    {
        if (!frame.InWorld || from == to || !HasSlot(from) || !HasSlot(to))
            return;
        // A swap leaves the same tokens on the bar, so no hunt mark needs clearing.
        var bar = (string?[])mirror.Skills.Bar.Clone();
        (bar[from], bar[to]) = (bar[to], bar[from]);
        mirror.Skills.Bar = bar;
        Save(bar);
    }

    private bool HasSlot(int index) => index >= 0 && index < mirror.Skills.Bar.Length;

    /// <summary>
    /// Not awaited: if sending fails, the mirror keeps the new bar and the log gets a warning.
    /// </summary>
    private void Save(string?[] bar) => frame.Send("SkillBar: ", net => net.SetSkillBarAsync(bar));

    private void UseItem(string defId)
    {
        // The slot holds the kind of item, but using it needs one actual item from the bag. When
        // there is none, the warning shows the catalog name, or the id if the catalog has no name.
        if (mirror.Bag.Find(defId) is { } instanceId)
            skills.UsePotion(instanceId);
        else
            session.Log.Warn($"You have no {ItemCatalog.Get(defId)?.Name ?? defId} to use.");
    }
}
