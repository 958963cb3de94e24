/*
 * Paints the login background and writes it as a JPEG into the Ui folder, when its key contains
 * the filter text in any letter case.
 */
using SkiaSharp;

namespace Game.Content;

/// <summary>Paints the large pictures of the interface.</summary>
internal sealed class PictureBuilder : IContentBuilder
{
    private const string Background = "Ui/LoginBackground";

    public string Name => "pictures";
    public IEnumerable<string> Keys => [Background];

    public void Build(string folder, string only, Action<string> made)
    {
        if (!Background.Contains(only, StringComparison.OrdinalIgnoreCase))
            return;
        using var picture = LoginBackground.Paint(2560, 1440);
        // CreateDirectory accepts a folder that is already there, and Create replaces an older
        // picture.
        using var file = File.Create(Path.Combine(Directory.CreateDirectory(Path.Combine(folder, "Ui")).FullName, "LoginBackground.jpg"));
        picture.Encode(file, SKEncodedImageFormat.Jpeg, 93);
        made(Background);
    }
}
