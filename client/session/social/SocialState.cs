/*
 * Keeps the social side of a session: the party, the invite and resurrect offer still open, and
 * the last whisper partner. Each Apply overload takes one kind of message, stores it and, for the
 * two offers, writes a log line. Party and options also raise Revision, so a reader can compare
 * numbers instead of contents; offers do not.
 */
using Game.Shared;

namespace Game.Client;

/// <summary>The party, open offers of other players, and whom the player listens to.</summary>
internal sealed class SocialState(Session session)
{
    /// <summary>Moves with the party and with <see cref="Options"/>.</summary>
    public int Revision { get; private set; }
    public PartyMemberDto[] Party { get; private set; } = [];
    public LootMode PartyLoot { get; private set; } = LootMode.Random;
    public PartyInviteDto? PendingInvite { get; set; }
    public ResurrectOffer? PendingResurrect { get; set; }
    public SocialOptions Options { get; private set; }

    /// <summary>The other side of the last whisper.</summary>
    public string LastWhisperName { get; set; } = "";

    public void Apply(PartyUpdate? update)
    {
        // No update means no party. The list becomes empty rather than null, so the lookups need
        // no check, and PartyLoot keeps its last value.
        Party = update?.Members ?? [];
        if (update != null)
            PartyLoot = update.LootMode;
        Revision++;
    }

    public void Apply(PartyInviteDto? invite)
    {
        PendingInvite = invite;
        if (invite != null)
            session.Log.Good($"{invite.InviterName} invites you to a party (loot: {invite.LootMode}).");
    }

    public void Apply(ResurrectOffer? offer)
    {
        PendingResurrect = offer;
        if (offer != null)
            session.Log.Good($"{offer.FromName} offers to resurrect you ({(int)(offer.ExpPct * 100)}% exp back).");
    }

    public void Apply(SocialOptionsUpdate? update)
    {
        if (update == null)
            return;
        Options = (SocialOptions)update.Options;
        Revision++;
    }

    // Asked for every entity in every frame: no closure.
    public PartyMemberDto? FindMember(Guid id)
    {
        foreach (var member in Party)
            if (member?.Id == id)
                return member;
        return null;
    }

    public bool IsMember(Guid id) => FindMember(id) != null;

    public Guid? MemberNamed(string? name)
    {
        var wanted = (name ?? "").Trim();
        // The asked name is trimmed and case is ignored, so " bob " finds Bob. A blank name gives
        // null, and a null entry in the list never matches.
        return wanted.Length == 0 ? null : Array.Find(Party, member => wanted.Equals(member?.Name, StringComparison.OrdinalIgnoreCase))?.Id;
    }

    public void RememberWhisper(string? name)
    {
        if (!string.IsNullOrWhiteSpace(name))
            LastWhisperName = name;
    }

    public void SignOut() => LastWhisperName = "";

    public void Reset()
    {
        // Options, PartyLoot and the whisper name survive this; SignOut clears only the last of
        // them.
        Party = [];
        Revision++;
        PendingInvite = null;
        PendingResurrect = null;
    }
}
