namespace Game.Server;

/// <summary>The tie of a character to its mentor, as it is kept on disk.</summary>
/// <param name="SinceLevel">The mentee's level when the bond was made.</param>
internal sealed record Bond(string Mentor, int SinceLevel);
