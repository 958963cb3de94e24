/*
 * Gives the player a mute button and three volume sliders that write straight into SoundLevels.
 * Build leaves the mute button empty and Refresh writes its text, while the sliders take their
 * starting values in Build. Save is a separate step on the levels.
 */
using Game.Engine;

namespace Game.Client;

/// <summary>Mute and the three volumes. What is changed is heard at once.</summary>
internal sealed class SoundWindow(SoundLevels levels) : Window("Sound", "Sound", 640, 300)
{
    private Button mute = null!;

    protected override int Revision => levels.Revision;

    protected override void Build()
    {
        mute = UiKit.TextButton(Inner, "", () => levels.Muted = !levels.Muted, 16).Place(Anchor.TopLeft, new(18, -60), new(260, 38));
        Volume(-112, "Master", levels.Master, value => levels.Master = value);
        Volume(-152, "Music", levels.MusicVolume, value => levels.MusicVolume = value);
        Volume(-192, "Effects", levels.Effects, value => levels.Effects = value);
        UiKit.TextButton(Inner, "Save", levels.Save, 16).Place(Anchor.BottomLeft, new(18, 16), new(140, 40));
    }

    protected override void Refresh() => UiKit.SetButtonText(mute, levels.Muted ? "[X]  Mute all" : "[  ]  Mute all");

    /// <summary>
    /// Places the slider's parent, the row that holds it, since SliderRow hands back the slider
    /// alone.
    /// </summary>
    private void Volume(float y, string title, float value, Action<float> change) =>
        UiKit.SliderRow(Inner, title, 0, 1, value, "0.00", change).Parent!.Place(Anchor.TopLeft, new(18, y), new(580, 26));
}
