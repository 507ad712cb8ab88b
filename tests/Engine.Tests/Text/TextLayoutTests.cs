/*
 * Checks TextLayout: where it breaks lines, which characters and tags it shows, how it shrinks or
 * cuts a text to fit, and what it draws. A layout is built from a text, a style and a box width,
 * and many tests read its lines, width or text straight from it. The tests that draw use a surface
 * in memory and then look at its pixels, at the text or at the memory that drawing took.
 */
using SkiaSharp;

namespace Mirel.Engine.Tests;

public class TextLayoutTests
{
    /// <summary>
    /// At size 20 a full-width character is 20 units wide, so a box of n * 20 holds n of them.
    /// </summary>
    static readonly TextStyle _wrapped = new() { Size = 20, Wrap = true };

    static string[] LinesOf(string text, float letters) => Lines(new TextLayout(text, _wrapped, letters * 20));

    static string[] Lines(TextLayout layout) => [.. Enumerable.Range(0, layout.Lines.Count).Select(layout.LineText)];

    /// <summary>
    /// A bar in the expected text separates two lines, so a box of 3 letters gives "あいう" and "えおか"
    /// in the first row. A null asks only for the general rules at the end of the test.
    /// </summary>
    [Theory]
    [InlineData("あいうえおか", 3, "あいう|えおか")]
    [InlineData("あいう。えお", 3, "あい|う。|えお")] // no full stop at the start of a line
    [InlineData("あい「うえ」お", 3, "あい|「う|え」お")] // no opening bracket at the end
    [InlineData("あいきゃっきゃ", 3, "あい|きゃっ|きゃ")] // small kana stay with theirs
    [InlineData("ああスーパー", 3, "ああ|スー|パー")] // nor is the long-vowel sign torn off
    [InlineData("あ。。。。", 3, "あ。。|。。")] // where nothing else fits, the rule gives way
    [InlineData("攻撃力が1,234上がる", 5, "攻撃力が|1,234上が|る")] // numbers stay whole
    [InlineData("long words break", 5, "long |words |break")]
    [InlineData("Incomprehensibilities", 4, null)] // a word wider than the box is cut, not lost
    [InlineData("あい\nう\n", 9, "あい|う|")]
    [InlineData("", 9, "")]
    [InlineData("𠮷野家𠮷野家", 2, "𠮷野|家𠮷|野家")] // characters outside the basic plane aren't torn apart
    [InlineData("みつろう祭の木札", 7, "みつろう祭の|木札")] // phrases stay whole
    [InlineData("絵の具をよくまぜる。", 9, "絵の具を|よくまぜる。")]
    [InlineData("ごほうびは、受け取れます", 8, "ごほうびは、|受け取れます")]
    [InlineData("もう三日、寝すごしました", 9, "もう三日、|寝すごしました")] // and no polite word begins within another
    [InlineData("はがれたものを、貼る人！", 10, "はがれたものを、|貼る人！")] // a few letters aren't left alone
    [InlineData("何枚いるかは、リンク効果一覧でたしかめられます。", 22, "何枚いるかは、|リンク効果一覧でたしかめられます。")]
    [InlineData("敵に攻撃力のダメージを与える。", 11, "敵に攻撃力の|ダメージを与える。")]
    // One phrase that is too long for a line doesn't break up the others.
    [InlineData(
        "夜の空気をじわじわあたためている灯台の火をよくまもる仲間。",
        10,
        "夜の空気をじわじわあ|たためている灯台の|火をよくまもる仲間。"
    )]
    [InlineData("サーバーを起動できませんでした。\nもう一度。", 13, "サーバーを|起動できませんでした。|もう一度。")] // each paragraph by itself
    [InlineData("ぷくりのスタミナドリンク", 6, "ぷくりのスタ|ミナドリンク")] // but not at the price of another line
    public void Japanese_lines_break_only_where_they_may(string text, float letters, string? expected)
    {
        var layout = new TextLayout(text, _wrapped, letters * 20);
        if (expected is not null)
            Assert.Equal(expected.Split('|'), Lines(layout));
        // The counts include what LineText leaves out: "あい\nう\n" shows 3 characters on three
        // lines, but all 5 are counted, with the two line breaks.
        Assert.Equal(text.Length, layout.Lines.Sum(l => l.CharacterCount));
        Assert.All(layout.Lines, l => Assert.InRange(l.Width, 0, letters * 20 + .5f));
    }

    /// <summary>
    /// "か" with a separate voicing mark is two characters and must come out as the single "が".
    /// </summary>
    [Theory]
    [InlineData("か\u3099んば", "がんば")]
    [InlineData("e\u0301", "é")]
    public void Accents_join_their_letters(string text, string shown) => Assert.Equal(shown, new TextLayout(text, TextStyle.Default).Text);

    /// <summary>As left behind when another player's client cuts a text carelessly.</summary>
    [Fact]
    public void Half_a_character_still_shows()
    {
        using var surface = SKSurface.Create(new SKImageInfo(200, 60));
        var text = "e\u0301" + '\uD83D';
        using var layout = new TextLayout(text, TextStyle.Default);
        layout.Draw(surface.Canvas, new SKRect(0, 0, 200, 60));
        // Joining accents with string.Normalize would throw on the lone surrogate. The text has to
        // come through unchanged, with its accent still separate.
        Assert.Equal(text, layout.Text);
    }

    /// <summary>
    /// An opening tag with a bad value stays as text, while a known closing tag vanishes even then:
    /// "&lt;color=#12&gt;x&lt;/color&gt;" shows "&lt;color=#12&gt;x".
    /// </summary>
    [Theory]
    [InlineData("<color=yellow>黄</color>色", "黄色")]
    [InlineData("<color=\"red\">赤", "赤")]
    [InlineData("<color=#ff3232>赤</color><size=10>小</size><voffset=0.5em>上</voffset>", "赤小上")]
    [InlineData("<color=#12>x</color>", "<color=#12>x")]
    [InlineData("<b>太</b> 1<2 <color", "<b>太</b> 1<2 <color")]
    [InlineData("<size=NaN>a<size=-99>b", "<size=NaN>a<size=-99>b")]
    public void Known_tags_work_and_unknown_ones_are_text(string text, string shown)
    {
        Assert.Equal(shown, new TextLayout(text, TextStyle.Default).Text);
        Assert.Equal(text, new TextLayout(text, TextStyle.Default with { Markup = false }).Text);
    }

    [Fact]
    public void Tagged_words_have_their_own_colour_and_the_rest_has_the_labels()
    {
        using var surface = SKSurface.Create(new SKImageInfo(200, 60));
        var style = new TextStyle { Size = 40, Align = TextAlign.MiddleLeft };
        using var layout = new TextLayout("■<color=#00FF00>■</color>", style);
        layout.Draw(surface.Canvas, new SKRect(0, 0, 200, 60), SKColors.Red);
        using var pixels = surface.PeekPixels();
        // Each square is 40 wide, so x = 20 and x = 60 hit the middle of the first and the second.
        Assert.Equal(SKColors.Red, pixels.GetPixelColor(20, 30));
        Assert.Equal(new SKColor(0, 255, 0), pixels.GetPixelColor(60, 30));
    }

    [Fact]
    public void Text_shrinks_to_its_box_but_never_grows()
    {
        var style = new TextStyle { Size = 40, Shrink = true };
        var narrow = new TextLayout("とても長い名前のユニット", style, 200);
        Assert.Equal(200, narrow.Width, .1f);
        // Twelve characters of 40 need 480 and the box has 200, so the factor is about 0.42.
        Assert.Equal(200f / 480, narrow.Shrunk, .01f);
        Assert.Equal(1, new TextLayout("短い", style, 200).Shrunk);
    }

    [Theory]
    [InlineData("とても長い名前のユニット", false, 1, true)]
    [InlineData("とても長い名前のユニット", true, 2, false)]
    [InlineData("1,234,567,890/9,999,999,999", false, 1, false)]
    public void Text_too_small_to_read_is_cut_or_wrapped_unless_it_is_a_number(string text, bool folds, int lines, bool cut)
    {
        var style = new TextStyle
        {
            Size = 40,
            Shrink = true,
            Least = 20,
            Folds = folds,
        };
        var layout = new TextLayout(text, style, 180);
        Assert.Equal((lines, cut), (layout.Lines.Count, layout.IsCut));
        Assert.InRange(layout.Width, 120, 180.1f);
        // Twelve characters at the least size of 20 still need 240 of the 180, so the name is cut
        // or folded there. The number has to go below 20 instead, as a cut would change its value.
        Assert.Equal(cut || folds, style.Size * layout.Shrunk >= 20);
    }

    [Fact]
    public void Drawing_again_allocates_nothing()
    {
        using var surface = SKSurface.Create(new SKImageInfo(400, 100));
        var canvas = surface.Canvas;
        var style = new TextStyle { RimColor = SKColors.Black, Gradient = new(SKColors.White, SKColors.Gold) };
        using var layout = new TextLayout("戦闘<color=red>開始</color>", style);
        // The first draws may fill caches, so they are left out of the measurement.
        for (var i = 0; i < 3; i++)
            layout.Draw(canvas, new SKRect(0, 0, 400, 100));
        var before = GC.GetAllocatedBytesForCurrentThread();
        // The opacity differs each time, so a cache that depended on it would show up here as
        // allocations.
        for (var i = 0; i < 100; i++)
            layout.Draw(canvas, new SKRect(0, 0, 400, 100), opacity: i / 100f);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }
}
