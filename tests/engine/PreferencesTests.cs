/*
 * Writes preferences to a file, opens them anew as after a restart, and checks what comes back.
 * Flush has to come before the second instance, which only knows the file.
 */
using Xunit;

namespace Game.Engine.Tests;

public class PreferencesTests
{
    [Fact]
    public void KeepsValuesAcrossARestartAndSurvivesABrokenFile()
    {
        var path = Path.Combine(Path.GetTempPath(), Guid.NewGuid().ToString("N"), "settings.json");
        try
        {
            var preferences = new Preferences(path);
            preferences.Set("ui.scale", 0.1f + 0.2f);
            preferences.Set("disp.fps", 60);
            preferences.Set("name", "Mi\"ra\n");
            // A value that is not a number must not spoil the file for the others; it reads back
            // as the default, 7.
            preferences.Set("bad", float.NaN);
            Assert.Equal(0.1f + 0.2f, preferences.Float("ui.scale"));
            preferences.Flush();

            var again = new Preferences(path);
            Assert.Equal(0.1f + 0.2f, again.Float("ui.scale"));
            // Asking for text as a whole number gives the default as well, here 5.
            Assert.Equal((60, "Mi\"ra\n", 7f, 5), (again.Int("disp.fps"), again.Text("name"), again.Float("bad", 7), again.Int("name", 5)));
            again.Delete("name");
            again.Flush();
            Assert.False(new Preferences(path).Has("name"));

            // Cut off in the middle, the file counts as empty and defaults apply.
            File.WriteAllText(path, "{ half");
            Assert.Equal(3, new Preferences(path).Int("disp.fps", 3));
        }
        finally
        {
            Directory.Delete(Path.GetDirectoryName(path)!, recursive: true);
        }
    }
}
