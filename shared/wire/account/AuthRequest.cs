using System.Text;

namespace Game.Shared;

/// <summary>Asks for a login or a registration.</summary>
public sealed record AuthRequest(string Username, string Password, int Protocol = 0)
{
    // Texts of messages end up in logs; a password must not.
    private bool PrintMembers(StringBuilder builder)
    {
        builder.Append($"Username = {Username}, Password = ***, Protocol = {Protocol}");
        return true;
    }
}
