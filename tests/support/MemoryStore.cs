/*
 * Holds settings and secrets in two separate dictionaries, so the same key can exist in both. The
 * credential methods are explicit and reachable only through ICredentialStore; Delete called on
 * the class itself removes a setting, never a secret. Numbers are stored as culture-invariant
 * text, the form a test must use when it fills Plain directly.
 */
using System.Globalization;
using Game.Engine;

namespace Game.Tests;

/// <summary>Settings and secrets that end with the test.</summary>
internal sealed class MemoryStore : IPreferences, ICredentialStore
{
    public Dictionary<string, string> Plain { get; } = [];
    public Dictionary<string, string> Secret { get; } = [];

    /// <summary>
    /// The fallback covers only a missing key; text that is not a number throws.
    /// </summary>
    public int GetInt(string key, int fallback = 0) => Plain.TryGetValue(key, out var text) ? int.Parse(text, CultureInfo.InvariantCulture) : fallback;
    public float GetFloat(string key, float fallback = 0) => Plain.TryGetValue(key, out var text) ? float.Parse(text, CultureInfo.InvariantCulture) : fallback;
    public string GetText(string key, string fallback = "") => Plain.GetValueOrDefault(key, fallback);
    public void SetInt(string key, int value) => Plain[key] = value.ToString(CultureInfo.InvariantCulture);
    public void SetFloat(string key, float value) => Plain[key] = value.ToString(CultureInfo.InvariantCulture);
    public void SetText(string key, string value) => Plain[key] = value;
    public void Delete(string key) => Plain.Remove(key);
    public void Save() { }

    string? ICredentialStore.Read(string key) => Secret.GetValueOrDefault(key);
    void ICredentialStore.Write(string key, string secret) => Secret[key] = secret;
    void ICredentialStore.Delete(string key) => Secret.Remove(key);
}
