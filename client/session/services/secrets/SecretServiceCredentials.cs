/*
 * Keeps secrets through libsecret, which finds them by attributes instead of by a path. Each
 * operation builds a Call, which holds the native schema and attribute table for one key, passes
 * both to the library and frees them at the end. Failures come back as a GError, which Check turns
 * into an exception for CredentialStore to catch.
 */
using System.Runtime.InteropServices;

namespace Game.Client;

/// <summary>The secret service of Linux desktops, such as their key rings.</summary>
internal sealed partial class SecretServiceCredentials : ICredentialStore
{
    private const string Secret = "libsecret-1.so.0";
    private const string GLib = "libglib-2.0.so.0";

    /// <summary>
    /// Shows only that the library loads. Whether a key ring answers turns out at the first real
    /// call, which then throws.
    /// </summary>
    public static bool IsInstalled => OperatingSystem.IsLinux() && NativeLibrary.TryLoad(Secret, out _);

    public string? Read(string key)
    {
        using var call = new Call(key);
        var found = secret_password_lookupv_sync(call.Schema, call.Attributes, 0, out var error);
        // Comes before the test for 0, because the lookup returns 0 both for a failure and for a
        // secret that is not there.
        Check(error);
        if (found == 0)
            return null;
        var secret = Marshal.PtrToStringUTF8(found);
        // The library allocated this text, so its own function must free it, after the copy into a
        // managed string.
        secret_password_free(found);
        return secret;
    }

    public void Write(string key, string secret)
    {
        using var call = new Call(key);
        // A secret with the same attributes is replaced, so nothing is deleted first. The label is
        // only for display; lookups go by the attributes.
        secret_password_storev_sync(call.Schema, call.Attributes, null, "Ostrevan login", secret, 0, out var error);
        Check(error);
    }

    public void Delete(string key)
    {
        using var call = new Call(key);
        // Finding nothing to delete sets no error, so deleting an unknown key passes quietly.
        secret_password_clearv_sync(call.Schema, call.Attributes, 0, out var error);
        Check(error);
    }

    private static void Check(nint error)
    {
        if (error == 0)
            return;
        // A GError: two numbers, then the text.
        var text = Marshal.PtrToStringUTF8(Marshal.ReadIntPtr(error, 8));
        // The text is part of the error, so it is copied before this frees both.
        g_error_free(error);
        throw new InvalidOperationException(text);
    }

    /// <summary>What names the secret: one attribute with the key as its value.</summary>
    private sealed class Call : IDisposable
    {
        /// <summary>
        /// Serves as the key in both tables, so that the attribute given for a secret is the one
        /// that the schema declares.
        /// </summary>
        private readonly nint name = Marshal.StringToCoTaskMemUTF8("setting");
        private readonly nint value;
        private readonly nint types;

        public Call(string key)
        {
            value = Marshal.StringToCoTaskMemUTF8(key);
            types = NewTable();
            g_hash_table_insert(types, name, 0);   // a text
            Schema = secret_schema_newv("game.ostrevan", 0, types);
            Attributes = NewTable();
            g_hash_table_insert(Attributes, name, value);
        }

        public nint Schema { get; }
        public nint Attributes { get; }

        /// <summary>
        /// The tables hold bare pointers to the two strings and do not free them. The strings
        /// therefore go last, once nothing refers to them.
        /// </summary>
        public void Dispose()
        {
            g_hash_table_unref(Attributes);
            secret_schema_unref(Schema);
            g_hash_table_unref(types);
            Marshal.FreeCoTaskMem(value);
            Marshal.FreeCoTaskMem(name);
        }

        private static nint NewTable()
        {
            var library = NativeLibrary.Load(GLib);
            // Hashes and compares keys by their text, not by their address, so the library can
            // look up a name with a string of its own.
            return g_hash_table_new(NativeLibrary.GetExport(library, "g_str_hash"), NativeLibrary.GetExport(library, "g_str_equal"));
        }
    }

    [LibraryImport(Secret, StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint secret_schema_newv(string name, int flags, nint attributeTypes);

    [LibraryImport(Secret)]
    private static partial void secret_schema_unref(nint schema);

    [LibraryImport(Secret, StringMarshalling = StringMarshalling.Utf8)]
    private static partial int secret_password_storev_sync(
        nint schema, nint attributes, string? collection, string label, string password, nint cancellable, out nint error);

    [LibraryImport(Secret)]
    private static partial nint secret_password_lookupv_sync(nint schema, nint attributes, nint cancellable, out nint error);

    [LibraryImport(Secret)]
    private static partial int secret_password_clearv_sync(nint schema, nint attributes, nint cancellable, out nint error);

    [LibraryImport(Secret)]
    private static partial void secret_password_free(nint password);

    [LibraryImport(GLib)]
    private static partial nint g_hash_table_new(nint hash, nint equal);

    [LibraryImport(GLib)]
    private static partial int g_hash_table_insert(nint table, nint key, nint value);

    [LibraryImport(GLib)]
    private static partial void g_hash_table_unref(nint table);

    [LibraryImport(GLib)]
    private static partial void g_error_free(nint error);
}
