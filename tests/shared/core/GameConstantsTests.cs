/*
 * Checks the shared rules that server and client must agree on: client versions, character names,
 * deletion delays, teleport fees, jail arrival and the text tokens of the skill bar. Most cases
 * sit on either side of a threshold, so moving a limit in GameConstants means moving its pair of
 * rows here.
 */
namespace Game.Shared.Tests;

public class GameConstantsTests
{
    /// <summary>
    /// A positive protocol decides alone and the version text is ignored: 8 to 57 pass. At 0 or
    /// below the version decides, with 0.28.13 passing and 0.28.12 refused, while a missing version
    /// passes. Versions must not be compared as text, since "0.277.1" would then sort below
    /// "0.28.13".
    /// </summary>
    [Theory]
    [InlineData(null, 0, null)]
    [InlineData("0.28.13", 0, null)]
    [InlineData("0.277.1", -1, null)]
    [InlineData("0.28.12", 0, "Client out of date (v0.28.12). Please update to v0.277.1.")]
    [InlineData("0.277.1", 7, "Client too old (protocol 7; this server needs 8). Please update to v0.277.1.")]
    [InlineData("other", 8, null)]
    [InlineData("other", 57, null)]
    [InlineData("0.277.1", 58, "This client (protocol 58) is NEWER than the server (protocol 57). Update the server.")]
    public void JudgesClientsByTheirProtocol(string? version, int protocol, string? reason) =>
        Assert.Equal(reason, GameConstants.ClientRejectionReason(version, protocol));

    /// <summary>
    /// Length is measured after trimming, so "  Ab1  " counts as 3. The error is empty exactly when
    /// the name is valid.
    /// </summary>
    [Theory]
    [InlineData("  Ab1  ", "")]
    [InlineData(null, "Name must be 3-16 characters.")]
    [InlineData("Ab", "Name must be 3-16 characters.")]
    [InlineData("Abcdefghijklmnopq", "Name must be 3-16 characters.")]
    [InlineData("ab c", "Name may use English letters, digits and _ . - only — no spaces or other symbols.")]
    [InlineData("Zoë", "Name may use English letters, digits and _ . - only — no spaces or other symbols.")]
    [InlineData("1abc", "Name must start with a letter.")]
    public void ChecksCharacterNames(string? name, string expected)
    {
        Assert.Equal(expected.Length == 0, GameConstants.IsValidCharacterName(name, out var error));
        Assert.Equal(expected, error);
    }

    /// <summary>
    /// Separators and digits do not hide a reserved word, and it is found inside a longer name in
    /// any case.
    /// </summary>
    [Theory]
    [InlineData("Godric", false)]
    [InlineData("G.M", true)]
    [InlineData("Mod_3", true)]
    [InlineData("TheStaffer", true)]
    [InlineData("xOSTREVANx", true)]
    [InlineData(null, false)]
    public void ReservesNamesThatSoundOfficial(string? name, bool reserved) =>
        Assert.Equal(reserved, GameConstants.IsReservedName(name));

    [Theory]
    [InlineData(19, 0)]
    [InlineData(20, 24)]
    [InlineData(40, 7 * 24)]
    [InlineData(75, 7 * 24)]
    [InlineData(76, 30 * 24)]
    public void DeletesHighCharactersLater(int level, int hours)
    {
        Assert.Equal(TimeSpan.FromHours(hours), GameConstants.CharacterDeleteDelay(level));
        // The admin delay ignores level, so at 19 it is longer than the ordinary delay of zero.
        Assert.Equal(TimeSpan.FromSeconds(10), GameConstants.CharacterDeleteDelay(level, admin: true));
    }

    /// <summary>
    /// The fee starts at level 40 and does not stay proportional: 1000 units cost 50, but 5000 cost
    /// 200 rather than 250.
    /// </summary>
    [Theory]
    [InlineData(40, 1000, 50)]
    [InlineData(40, 5000, 200)]
    [InlineData(39, 5000, 0)]
    public void ChargesTeleportsByDistance(int level, float distance, int fee) =>
        Assert.Equal(fee, GameConstants.TeleportFee(level, 100, 7, 100, 7 + distance));

    [Fact]
    public void ArrivesInTheJailClearOfItsWalls()
    {
        Assert.Equal((-4120, -4220), GameConstants.JailArrival(new FixedRandom(0, 0)));
        // The results fit offsets of 240 and 440 times the two draws: -4120 + 120 and -4220 + 330.
        Assert.Equal((-4000, -3890), GameConstants.JailArrival(new FixedRandom(0.5, 0.75)));
    }

    [Fact]
    public void TellsTicksFromCasts()
    {
        Assert.True(GameConstants.IsTickTag("DoT", CombatOutcome.Miss));
        Assert.True(GameConstants.IsTickTag("Mana", CombatOutcome.ManaHeal));
        // "Mana" counts as a tick only together with the ManaHeal outcome; the tag alone is not
        // enough.
        Assert.False(GameConstants.IsTickTag("Mana"));
        Assert.False(GameConstants.IsTickTag(null));
    }

    [Fact]
    public void TokensOfTheSkillBarGiveBackWhatTheyHold()
    {
        Assert.Equal("potion", GameConstants.ItemSlotDefId(GameConstants.ItemSlotToken("potion")));
        Assert.Equal("sit_stand", GameConstants.ActionSlotId(GameConstants.ActionSlotToken("sit_stand")));
        Assert.True(GameConstants.IsPresetSlot(GameConstants.PresetSlotToken(2)));
        // The prefix is case-sensitive, so build tokens with the token methods rather than by
        // hand.
        Assert.False(GameConstants.IsItemSlot("Item:potion"));
        Assert.False(GameConstants.IsItemSlot(null));
    }
}
