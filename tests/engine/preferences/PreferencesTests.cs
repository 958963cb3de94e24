/*
 * Writes preferences to a file of its own in the temporary folder and reads them back through new
 * Preferences objects, which stand for a restart.
 */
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
            // This float sum has no short decimal form, so it comes back equal only if it is
            // written with enough digits.
            preferences.SetFloat("ui.scale", 0.1f + 0.2f);
            preferences.SetInt("disp.fps", 60);
            preferences.SetText("name", "Mi\"ra\n");
            preferences.SetFloat("bad", float.NaN);
            Assert.Equal(0.1f + 0.2f, preferences.GetFloat("ui.scale"));
            preferences.Save();

            var again = new Preferences(path);
            Assert.Equal(0.1f + 0.2f, again.GetFloat("ui.scale"));
            // NaN is not kept and a text is no number, so both reads give the caller's fallback.
            Assert.Equal((60, "Mi\"ra\n", 7f, 5), (again.GetInt("disp.fps"), again.GetText("name"), again.GetFloat("bad", 7), again.GetInt("name", 5)));
            again.Delete("name");
            again.Save();
            Assert.False(new Preferences(path).Has("name"));

            File.WriteAllText(path, "{ half");
            // A file that can't be parsed counts as empty instead of throwing.
            Assert.Equal(3, new Preferences(path).GetInt("disp.fps", 3));
        }
        finally
        {
            Directory.Delete(Path.GetDirectoryName(path)!, recursive: true);
        }
    }
}
