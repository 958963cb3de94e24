/*
 * Keeps each secret as a generic password in the key chain, under one fixed service name with the
 * key as the account. Read and Delete start with Find, which hands them native memory and an item
 * reference to release. Write removes the old entry before it adds the new one. Check turns a
 * failing status into an exception, which CredentialStore catches and logs.
 */
using System.Runtime.InteropServices;
using System.Text;

namespace Game.Client;

/// <summary>The key chain of macOS.</summary>
internal sealed partial class KeychainCredentials : ICredentialStore
{
    private const string Security = "/System/Library/Frameworks/Security.framework/Security";
    private const string CoreFoundation = "/System/Library/Frameworks/CoreFoundation.framework/CoreFoundation";
    private const int NotFound = -25300;

    private static readonly byte[] Service = "Ostrevan"u8.ToArray();

    public string? Read(string key)
    {
        if (Find(key, out var length, out var data) is not { } item)
            return null;
        // The bytes carry their length and no closing zero. The string is a copy, so it outlives
        // the release of the memory in the next step.
        var secret = Marshal.PtrToStringUTF8(data, (int)length);
        _ = SecKeychainItemFreeContent(0, data);
        CFRelease(item);
        return secret;
    }

    public void Write(string key, string secret)
    {
        // The key chain refuses to add a second item with the same service and account, so an
        // older one has to go first.
        Delete(key);
        var (account, password) = (Encoding.UTF8.GetBytes(key), Encoding.UTF8.GetBytes(secret));
        Check(SecKeychainAddGenericPassword(0, (uint)Service.Length, Service, (uint)account.Length, account, (uint)password.Length, password, 0));
    }

    public void Delete(string key)
    {
        if (Find(key, out _, out var data) is not { } item)
            return;
        // Find also fetches the password, which is not needed here but still has to be freed.
        _ = SecKeychainItemFreeContent(0, data);
        Check(SecKeychainItemDelete(item));
        CFRelease(item);
    }

    /// <summary>
    /// Null means that there is no such item; any other failure throws. On success the caller owns
    /// both the data and the item.
    /// </summary>
    private static nint? Find(string key, out uint length, out nint data)
    {
        var account = Encoding.UTF8.GetBytes(key);
        var status = SecKeychainFindGenericPassword(
            0, (uint)Service.Length, Service, (uint)account.Length, account, out length, out data, out var item);
        if (status == NotFound)
            return null;
        Check(status);
        return item;
    }

    private static void Check(int status)
    {
        if (status != 0)
            throw new InvalidOperationException($"The key chain answered {status}.");
    }

    [LibraryImport(Security)]
    private static partial int SecKeychainAddGenericPassword(
        nint keychain, uint serviceLength, byte[] service, uint accountLength, byte[] account, uint passwordLength, byte[] password, nint item);

    [LibraryImport(Security)]
    private static partial int SecKeychainFindGenericPassword(
        nint keychain, uint serviceLength, byte[] service, uint accountLength, byte[] account, out uint passwordLength, out nint password, out nint item);

    [LibraryImport(Security)]
    private static partial int SecKeychainItemFreeContent(nint attributes, nint data);

    [LibraryImport(Security)]
    private static partial int SecKeychainItemDelete(nint item);

    [LibraryImport(CoreFoundation)]
    private static partial void CFRelease(nint item);
}
