using System.Security.Cryptography;

namespace Game.Server;

/// <summary>What is kept of a password: enough to recognise it, not to know it.</summary>
internal sealed record PasswordHash(byte[] Salt, byte[] Hash, int Rounds)
{
    private const int DefaultRounds = 100_000;
    private const int Length = 32;

    /// <summary>Takes the time of a real check, so that an unknown name is refused no sooner than a wrong password.</summary>
    public static PasswordHash Nobody { get; } = Of("");

    public static PasswordHash Of(string password)
    {
        var salt = RandomNumberGenerator.GetBytes(16);
        return new(salt, Derive(password, salt, DefaultRounds), DefaultRounds);
    }

    public bool Matches(string password) => CryptographicOperations.FixedTimeEquals(Hash, Derive(password, Salt, Rounds));

    private static byte[] Derive(string password, byte[] salt, int rounds) =>
        Rfc2898DeriveBytes.Pbkdf2(password, salt, rounds, HashAlgorithmName.SHA256, Length);
}
