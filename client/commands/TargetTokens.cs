/*
 * Splits a chat line into words, swaps the self and target tokens for names from Targeting, and
 * joins it again; a token without a name stops the line with a warning.
 */
namespace Game.Client;

/// <summary>Replaces "@self" and "@target" in a chat line by names.</summary>
internal sealed class TargetTokens(Session session, Targeting targeting)
{
    /// <summary>False when a token stands for nobody: the line must not be sent.</summary>
    public bool TrySubstitute(string line, out string result)
    {
        // On failure the caller still gets the unchanged line.
        result = line;
        if (!line.Contains('@'))
            return true;
        var words = line.Split(' ');
        for (var i = 0; i < words.Length; i++)
        {
            var isSelf = Is(words[i], "@self", "@s");
            if (!isSelf && !Is(words[i], "@target", "@t"))
                continue;
            var name = isSelf ? targeting.SelfName() : targeting.TargetName();
            if (string.IsNullOrEmpty(name))
            {
                session.Log.Warn($"{(isSelf ? "Your character is not loaded yet" : "Nothing targeted")} — {words[i]} has no one to stand for.");
                return false;
            }
            words[i] = name;
        }
        result = string.Join(' ', words);
        return true;
    }

    private static bool Is(string word, string token, string shortToken) =>
        word.Equals(token, StringComparison.OrdinalIgnoreCase) || word.Equals(shortToken, StringComparison.OrdinalIgnoreCase);
}
