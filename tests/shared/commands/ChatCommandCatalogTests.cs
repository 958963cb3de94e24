/*
 * Checks what the chat command catalog shows and permits for each role: the entries for one
 * command, the help listing and the staff allow list. All three answers come from one catalog, so
 * adding or moving a command can break more than one test here.
 */
namespace Game.Shared.Tests;

public sealed class ChatCommandCatalogTests
{
    [Theory]
    [InlineData("MENTOR", AccountRole.Player, 2)]
    [InlineData("where", AccountRole.Player, 1)]
    [InlineData("where", AccountRole.Moderator, 2)]
    [InlineData("buff", AccountRole.Admin, 1)]   // players buff themselves only where buffs are free
    [InlineData("dance", AccountRole.Owner, 0)]
    public void ExplainsACommandAsFarAsTheRoleMayUseIt(string name, AccountRole role, int entries) =>
        Assert.Equal(entries, ChatCommandCatalog.For(name, role).Count);

    [Fact]
    public void NamesTheTimesOfDay() =>
        Assert.Contains("noon", ChatCommandCatalog.For("time", AccountRole.Admin)[^1].Detail[1]);

    [Fact]
    public void ListsEachRolesOwnCommandsFirst()
    {
        var lines = ChatCommandCatalog.HelpLines(AccountRole.ChatModerator);
        Assert.Equal("--- Chat Moderator ---", lines[1]);
        Assert.Equal("--- Commands ---", lines[5]);
        // One opening line, the role's heading with 3 lines, the common heading with 20 and one
        // closing line make 27. A new common command changes the 20.
        Assert.Equal(1 + 1 + 3 + 1 + 20 + 1, lines.Count);
    }

    [Fact]
    public void AllowsStaffWhatTheirRoleAndThoseBelowHave()
    {
        Assert.Equal(["help"], ChatCommandCatalog.StaffAllowList(AccountRole.Player)!);
        Assert.Equal(
            ["chatban", "chatlog", "help", "jail", "jailed", "kick", "unchatban", "unjail", "where"],
            ChatCommandCatalog.StaffAllowList(AccountRole.Moderator)!.Order());
        // Admin gets null rather than a list, so callers must handle null apart from a short list.
        Assert.Null(ChatCommandCatalog.StaffAllowList(AccountRole.Admin));
    }
}
