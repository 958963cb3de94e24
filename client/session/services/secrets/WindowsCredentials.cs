/*
 * Keeps each secret in a file of its own, encrypted for the current Windows user, so another
 * account cannot decrypt it.
 */
using System.Runtime.Versioning;
using System.Security.Cryptography;
using System.Text;

namespace Game.Client;

/// <summary>Files that Windows encrypts for the user who is logged in.</summary>
[SupportedOSPlatform("windows")]
internal sealed class WindowsCredentials(string folder) : ICredentialStore
{
    /// <summary>
    /// Gives null for a key that was never stored; a file that cannot be decrypted throws.
    /// </summary>
    public string? Read(string key) => File.Exists(FileOf(key))
        ? Encoding.UTF8.GetString(ProtectedData.Unprotect(File.ReadAllBytes(FileOf(key)), null, DataProtectionScope.CurrentUser))
        : null;

    public void Write(string key, string secret)
    {
        Directory.CreateDirectory(folder);
        File.WriteAllBytes(FileOf(key), ProtectedData.Protect(Encoding.UTF8.GetBytes(secret), null, DataProtectionScope.CurrentUser));
    }

    public void Delete(string key) => File.Delete(FileOf(key));

    /// <summary>
    /// The key becomes part of a file name, so it may hold only characters that are allowed there.
    /// </summary>
    private string FileOf(string key) => Path.Combine(folder, key + ".protected");
}
