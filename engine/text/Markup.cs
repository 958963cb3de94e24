using System.Globalization;
using System.Text;

namespace Game.Engine;

/// <summary>
/// Rich text: color=#RRGGBB, size=15, size=75%, b, line-height=100%, indent=86 and noparse, each with its closing tag.
/// Whatever else looks like a tag is shown as it stands.
/// </summary>
public static class Markup
{
    // Has no width and is never drawn: it keeps a "<" from opening a tag.
    private const char Guard = '\u2060';

    /// <summary>
    /// Makes any text show literally inside marked-up text, also one that holds tags itself. Use it for everything
    /// that other players or the server wrote. Line breaks become blanks unless kept, so nobody can fake a line.
    /// </summary>
    public static string Literal(string? text, bool keepLines = false)
    {
        if (string.IsNullOrEmpty(text))
            return "";
        var from = 0;
        while (from < text.Length && text[from] != '<' && !IsTrick(text[from], keepLines))
            from++;
        if (from == text.Length)
            return text;
        var result = new StringBuilder(text, 0, from, text.Length + 8);
        for (var i = from; i < text.Length; i++)
        {
            if (IsTrick(text[i], keepLines))
                result.Append(text[i] is '\n' ? " " : "");
            else if (text[i] == '<')
                result.Append('<').Append(Guard);
            else
                result.Append(text[i]);
        }
        return result.ToString();
    }

    /// <summary>The text in a colour; the text itself may hold markup.</summary>
    public static string Colored(string text, Color color) => $"<color=#{color.Hex}>{text}</color>";

    // Besides line breaks, the marks that turn the writing direction of all that follows.
    private static bool IsTrick(char c, bool keepLines) => c is '\n' or '\r' ? !keepLines : c is >= '\u202A' and <= '\u202E' or >= '\u2066' and <= '\u2069';

    /// <summary>Splits a text into plain characters and the span style each of them has.</summary>
    internal static void Parse(string text, in TextStyle style, List<char> characters, List<ushort> spanOf, List<TextSpan> spans)
    {
        characters.Clear();
        spanOf.Clear();
        spans.Clear();
        spans.Add(new() { Size = 1, Bold = style.Bold, LineHeight = style.LineHeight });
        var literal = !style.Markup;
        for (var i = 0; i < text.Length; i++)
        {
            var c = text[i];
            if (c == '<' && style.Markup && ReadTag(text, ref i, style, spans, ref literal))
                continue;
            if (c is '\r' or Guard)
                continue;
            characters.Add(c == '\t' ? ' ' : c);
            spanOf.Add((ushort)(spans.Count - 1));
        }
    }

    private static bool ReadTag(string text, ref int i, in TextStyle style, List<TextSpan> spans, ref bool literal)
    {
        // Only short things are tags; this also keeps a text full of "<" from being searched again and again.
        var end = text.AsSpan(i, Math.Min(48, text.Length - i)).IndexOf('>');
        if (end < 0)
            return false;
        var tag = text.AsSpan(i + 1, end - 1);
        if (literal)
        {
            if (!tag.SequenceEqual("/noparse"))
                return false;
            literal = false;
        }
        else if (tag.SequenceEqual("noparse"))
            literal = true;
        else if (!Apply(tag, style, spans))
            return false;
        i += end;
        return true;
    }

    private static bool Apply(ReadOnlySpan<char> tag, in TextStyle style, List<TextSpan> spans)
    {
        var span = spans[^1];
        span.Opened = span.Closed = TagKind.None;
        var closing = tag.StartsWith("/");
        var equals = tag.IndexOf('=');
        var name = closing ? tag[1..] : equals < 0 ? tag : tag[..equals];
        var value = equals < 0 ? default : tag[(equals + 1)..].Trim('"');
        var kind = name switch
        {
            "color" => TagKind.Color,
            "size" => TagKind.Size,
            "b" => TagKind.Bold,
            "line-height" => TagKind.LineHeight,
            "indent" => TagKind.Indent,
            _ => TagKind.None,
        };
        if (kind == TagKind.None || closing && equals >= 0)
            return false;
        if (closing)
            return Close(kind, style, spans);

        span.Opened = kind;
        switch (kind)
        {
            case TagKind.Bold when equals < 0:
                span.Bold = true;
                break;
            case TagKind.Color when value.StartsWith("#") && Color.TryParseHex(value[1..], out var color):
                span.Color = Math.Max(color.Packed, 1);
                break;
            case TagKind.Size when Amount(value, out var size, out var percent) && size > 0:
                span.Size = percent ? size / 100 : size / style.Size;
                break;
            case TagKind.LineHeight when Amount(value, out var height, out var percent) && percent:
                span.LineHeight = height / 100;
                break;
            case TagKind.Indent when Amount(value, out var indent, out var percent) && !percent:
                span.Indent = indent;
                break;
            default:
                return false;
        }
        return Add(span, spans);
    }

    // The value goes back to what it was before the last tag of this kind that is still open.
    private static bool Close(TagKind kind, in TextStyle style, List<TextSpan> spans)
    {
        var span = spans[^1];
        var depth = 0;
        for (var i = spans.Count - 1; i > 0; i--)
        {
            if (spans[i].Closed == kind)
                depth++;
            else if (spans[i].Opened == kind && depth-- == 0)
            {
                var before = spans[i - 1];
                span.Opened = TagKind.None;
                span.Closed = kind;
                switch (kind)
                {
                    case TagKind.Color: span.Color = before.Color; break;
                    case TagKind.Size: span.Size = before.Size; break;
                    case TagKind.Bold: span.Bold = before.Bold; break;
                    case TagKind.LineHeight: span.LineHeight = before.LineHeight; break;
                    case TagKind.Indent: span.Indent = before.Indent; break;
                }
                return Add(span, spans);
            }
        }
        return true;   // a stray closing tag of a known kind is swallowed
    }

    private static bool Add(TextSpan span, List<TextSpan> spans)
    {
        if (spans.Count == ushort.MaxValue)
            return false;
        spans.Add(span);
        return true;
    }

    private static bool Amount(ReadOnlySpan<char> text, out float value, out bool percent)
    {
        percent = text.EndsWith("%");
        return float.TryParse(percent ? text[..^1] : text, NumberStyles.Float, CultureInfo.InvariantCulture, out value)
            && float.IsFinite(value) && value is >= 0 and <= 2000;
    }
}

internal enum TagKind : byte { None, Color, Size, Bold, LineHeight, Indent }

/// <summary>The look of a stretch of text between two tags.</summary>
internal struct TextSpan
{
    /// <summary>Packed; 0 = the label's own colour.</summary>
    public uint Color;
    /// <summary>Part of the label's size.</summary>
    public float Size;
    public bool Bold;
    public float LineHeight;
    public float Indent;
    public TagKind Opened, Closed;
}
