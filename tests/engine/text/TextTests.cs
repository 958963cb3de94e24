/*
 * Checks how marked-up text is read, made harmless to the markup, broken into lines, shortened and
 * measured. Shown runs only the parser and returns the characters left after the tags are taken
 * out. Lay builds a full layout, whose glyphs, lines and width the other tests examine. Sizes
 * depend on the loaded fonts, so the tests mostly compare one measurement with another instead of
 * fixed numbers.
 */
namespace Game.Engine.Tests;

public class TextTests
{
    /// <summary>
    /// A known tag disappears even when it closes nothing. Unknown names and malformed values stay
    /// in the text as they were typed.
    /// </summary>
    [Theory]
    [InlineData("<color=#FF0000>red</color> <b>bold</b> <size=50%>s</size><size=12>t</size>", "red bold st")]
    [InlineData("<noparse><b>kept</b></noparse>!", "<b>kept</b>!")]
    [InlineData("a < b, <name> and <color=red>", "a < b, <name> and <color=red>")]
    [InlineData("</b>stray", "stray")]
    public void ReadsOnlyTheTagsItKnows(string text, string shown) => Assert.Equal(shown, Shown(text));

    [Theory]
    [InlineData("<size=200%>Admin</size>", "<size=200%>Admin</size>")]
    [InlineData("x</noparse><color=#00FF00>y", "x</noparse><color=#00FF00>y")]
    [InlineData("Mira\nSystem: you won", "Mira System: you won")]
    [InlineData("<<b>", "<<b>")]
    public void ShowsWhatOthersWroteLiterally(string theirs, string shown)
    {
        Assert.Equal(shown, Shown(Markup.Literal(theirs)));
        // A bracket standing just before the literal text must not join with it to form a tag. The
        // next two checks put the text inside noparse and inside a colour, where a closing tag
        // written by others must not end the outer one.
        Assert.Equal("<" + shown, Shown("<" + Markup.Literal(theirs)));
        Assert.Equal(shown, Shown($"<noparse>{Markup.Literal(theirs)}</noparse>"));
        Assert.Equal(shown + "z", Shown(Markup.Colored(Markup.Literal(theirs), Color.White) + "z"));
    }

    [Fact]
    public void ClosingATagBringsBackTheOuterOne()
    {
        var layout = Lay("<color=#FF0000>a<color=#00FF00>b</color>c</color>d", new(16));
        // Colours are packed with alpha in the highest byte and red in the lowest, so #FF0000
        // becomes 0xFF0000FF. Outside all colour tags the value is 0.
        Assert.Equal([0xFF0000FF, 0xFF00FF00, 0xFF0000FF, 0u], layout.Glyphs.ToArray().Select(glyph => glyph.Color));
    }

    [Fact]
    public void WrapsAtBlanksAndInsideWordsThatAreTooLong()
    {
        var style = new TextStyle(16);
        var width = TextLayout.Measure("hello world", style).X;
        Assert.Equal(1, Lay("hello world", style, width).Lines.Length);
        var wrapped = Lay("hello world", style, width - 2);
        Assert.Equal(2, wrapped.Lines.Length);
        // The second line starts at 0, so the blank at the break is not carried over to it.
        Assert.Equal(0, wrapped.Glyphs[wrapped.Lines[1].First].X, 0.01f);
        // Forty letters without a blank can't break between words, so they are split wherever the
        // width runs out.
        var forced = Lay(new string('m', 40), style, 100);
        Assert.True(forced.Lines.Length > 3 && forced.Width <= 100.1f);
        Assert.Equal(2 * TextLayout.Measure("x", style).Y, TextLayout.Measure("x\ny", style).Y, 0.01f);
    }

    [Fact]
    public void ShortensWhatDoesNotFit()
    {
        var style = new TextStyle(16) { Wrap = false, Overflow = TextOverflow.Ellipsis };
        var cut = Lay("A name that is far too long", style, 90);
        Assert.InRange(cut.Width, 60, 90.1f);
        // The height is 40, room for two lines of 16 at 1.25 each, so the rest is cut and ends in
        // the same glyph as the single line.
        var lines = Lay("one two three four five six seven", style with { Wrap = true }, 60, 2 * 16 * 1.25f);
        Assert.Equal(2, lines.Lines.Length);
        Assert.Equal(cut.Glyphs[^1].Glyph, lines.Glyphs[^1].Glyph);   // the dots
    }

    [Fact]
    public void CaretStandsBetweenLetters()
    {
        var layout = Lay("AVA 👍 b", new TextStyle(20) { Markup = false, Wrap = false });
        Assert.Equal(0, layout.CaretAt(0));
        // The emoji is a surrogate pair, so the text counts 8 characters and 8 is the place after
        // the last.
        Assert.Equal(layout.Width, layout.CaretAt(8), 0.01f);
        // Half a unit right of a caret must still lead back to it. The loop stays before the
        // emoji.
        for (var i = 0; i < 4; i++)
            Assert.Equal(i, layout.CharacterAt(layout.CaretAt(i) + 0.5f, 8));
    }

    [Fact]
    public void MeasuresTheSameAfterMemoryWasTidied()
    {
        var before = TextLayout.Measure("The quick brown fox", new(18));
        GC.Collect();
        GC.WaitForPendingFinalizers();
        GC.Collect(2, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        // Ten arrays of 3 MB take up memory the collection may have freed, so font data that was
        // not kept alive or in place would be likely to change the measurement.
        _ = new byte[10][].Select(_ => new byte[3_000_000]).ToArray();
        Assert.Equal(before, TextLayout.Measure("The quick brown fox", new(18)));
    }

    [Fact]
    public void KnowsAllCharactersTheInterfaceUses()
    {
        // The gate is held while the face is in use. The measuring below is done after it is
        // released.
        lock (Fonts.Gate)
        {
            var face = Fonts.Choose(false, false, false);
            Assert.All("ÄÖÜäöüßéñ–—…×·≥≤−“”„•°±½", character => Assert.True(face.Has(character), character.ToString()));
        }
        Assert.Equal(TextLayout.Measure("iiii", new(16) { Mono = true }).X, TextLayout.Measure("MMMM", new(16) { Mono = true }).X, 0.01f);
    }

    /// <summary>
    /// Width and height are unlimited unless given, so a text then breaks only at its own line
    /// ends.
    /// </summary>
    private static TextLayout Lay(string text, TextStyle style, float width = float.PositiveInfinity, float height = float.PositiveInfinity)
    {
        var layout = new TextLayout();
        layout.Set(text, style, width, height);
        return layout;
    }

    private static string Shown(string text)
    {
        var characters = new List<char>();
        // Only the characters are kept, and the other two collections that Parse gets are dropped.
        Markup.Parse(text, new(16), characters, [], []);
        return new string([.. characters]);
    }
}
