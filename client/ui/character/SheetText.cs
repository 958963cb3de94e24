using System.Globalization;
using System.Text;
using Game.Engine;

namespace Game.Client;

/// <summary>Writes a sheet of headings and values, whose columns stand below each other.</summary>
/// <param name="valueAt">Where the value stands that follows the first label, in units.</param>
/// <param name="secondAt">Where the second label of a line begins.</param>
internal sealed class SheetText(float valueAt, float secondAt = 0)
{
    private const string DimHex = "#9AA3AD", HeadHex = "#8FC1FF";

    private readonly StringBuilder text = new();

    public SheetText Head(string title)
    {
        if (text.Length > 0)
            Gap();
        text.Append("<size=17><color=").Append(HeadHex).Append("><b>").Append(title).Append("</b></color></size>\n");
        return this;
    }

    public SheetText Line(string line)
    {
        text.Append(line).Append('\n');
        return this;
    }

    public SheetText Gap() => Line("<size=8> </size>");

    /// <summary>One or two labels with their values.</summary>
    public SheetText Pair(string label, string value, string secondLabel = "", string secondValue = "")
    {
        Cell(0, valueAt, label, value);
        if (secondLabel.Length > 0)
            Cell(secondAt, valueAt, secondLabel, secondValue);
        text.Append('\n');
        return this;
    }

    /// <summary>Up to three short values in a line of this width.</summary>
    public SheetText Triple(float width, string a, string aValue, string b, string bValue, string c = "", string cValue = "")
    {
        const float labelWidth = 64;
        Cell(0, labelWidth, a, aValue);
        Cell(width / 3, labelWidth, b, bValue);
        Cell(width * 2 / 3, labelWidth, c, cValue);
        text.Append('\n');
        return this;
    }

    /// <summary>Texts below each other, or one that says that there are none.</summary>
    public SheetText List(string[]? lines, string none)
    {
        foreach (var line in lines is { Length: > 0 } ? lines : [none])
            text.Append("<indent=14>").Append(Markup.Literal(line)).Append("</indent>\n");
        return this;
    }

    public override string ToString() => text.ToString().TrimEnd();

    public static string Dim(string text) => $"<color={DimHex}>{text}</color>";

    /// <summary>"AlliesInRadius" reads "Allies in radius".</summary>
    public static string Words(string name)
    {
        var words = new StringBuilder();
        for (var i = 0; i < name.Length; i++)
            if (i > 0 && char.IsUpper(name[i]) && char.IsLower(name[i - 1]))
                words.Append(' ').Append(char.ToLowerInvariant(name[i]));
            else
                words.Append(name[i]);
        return words.ToString();
    }

    private void Cell(float at, float labelWidth, string label, string value) => text.Append(CultureInfo.InvariantCulture,
        $"<indent={at}><color={DimHex}>{label}</color></indent><indent={at + labelWidth}>{value}</indent>");
}
