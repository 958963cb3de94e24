namespace Game.Engine;

/// <summary>Small settings that outlive the program, by key. Reading answers the fallback when nothing of that kind is stored.</summary>
public interface IPreferences
{
    int GetInt(string key, int fallback = 0);
    float GetFloat(string key, float fallback = 0);
    string GetText(string key, string fallback = "");
    void SetInt(string key, int value);
    void SetFloat(string key, float value);
    void SetText(string key, string value);
    void Delete(string key);

    /// <summary>Writes the changes to the disk.</summary>
    void Save();
}
