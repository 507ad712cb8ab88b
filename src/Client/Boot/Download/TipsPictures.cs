/*
 * Paints the tip pictures from a table that pairs a title and lines of text with a landscape and a
 * drawing routine. Painters wraps each entry in a function, so SceneModel causes a new painting
 * and a new texture with every call. Landscape comes first, then the entry's figures, then the
 * text on top.
 */
using SkiaSharp;
using Tarvo.Art;

namespace Tarvo.View.Download;

/// <summary>The pictures to look at during the download. They are painted here, because nothing has been downloaded yet.</summary>
static class TipsPictures
{
    public const int Width = 1280;
    public const int Height = 600;

    sealed record Tip(string Title, string[] Lines, Land Land, Action<SKCanvas> Draw);

    static readonly string[] _motifs = ["scissors", "anchor", "steam", "bell"];

    static readonly Tip[] _tips =
    [
        new(
            "ホシハリのくにへようこそ",
            ["夜空の星はシールになって落ちてくる。", "集めて、貼って、みんなの力にしよう。"],
            Land.Dusk,
            static c =>
            {
                Seal(c, 250, 310, 104, SealKind.Defence, Rarity.SR, "weathercock");
                Seal(c, 640, 290, 130, SealKind.Special, Rarity.UR, "blank-page");
                Seal(c, 1030, 310, 104, SealKind.Recovery, Rarity.SSR, "first-star");
            }
        ),
        new("ユニットをそろえよう", ["前衛が守り、中衛が攻め、後衛がいやす。", "迷ったら「おまかせ」で選べるよ。"], Land.Meadow, static c =>
        {
            // The index spaces the heroes 270 apart: x = 235, 505, 775 and 1045.
            foreach (var (i, hero) in new[] { Cast.Toneri, Cast.Mimoza, Cast.Haruno, Cast.Nagi }.Index())
                hero.Draw(c, 235 + i * 270, 430, 240);
        }),
        new("シールの形を見てみよう", ["とがった星は攻撃、盾は防御、花は回復。", "形でどんな力かわかるよ。"], Land.Shore, static c =>
        {
            // One index picks kind, rarity and motif, so the numeric order of both enums decides
            // what is drawn, and _motifs needs four entries.
            for (var i = 0; i < 4; i++)
                Seal(c, 205 + i * 290, 300, 110, (SealKind)i, (Rarity)i, _motifs[i]);
        }),
        new("弱点の属性をねらおう", ["赤は緑に、緑は青に、青は赤に強い。", "敵のしるしを見てから出かけよう。"], Land.Ember, static c =>
        {
            (Cast.Haruno with { Pose = Pose.Attack }).Draw(c, 400, 430, 260);
            new Creature(2, Element.Green, Pose.Hurt).Draw(c, 860, 430, 190, true);
        }),
    ];

    /// <summary>
    /// Static initializers run in textual order, so this must stay below _tips, or Select would get
    /// null.
    /// </summary>
    public static IReadOnlyList<Func<Sprite>> Painters { get; } =
    [.. _tips.Select(tip => (Func<Sprite>)(() => new(new Texture(Bands.Paint(new(Width, Height), c => Draw(c, tip)), tip.Title))))];

    /// <summary>
    /// The element follows from the kind: kind 0 gets element 1, kind 3 gets element 4.
    /// </summary>
    static void Seal(SKCanvas c, float x, float y, float r, SealKind kind, Rarity rarity, string motif) =>
        Seals.Draw(
            c,
            x,
            y,
            r,
            new(1, (Element)(1 + (int)kind), rarity)
            {
                Being = Being.Thing,
                SealKind = kind,
                Motif = motif,
            }
        );

    static void Draw(SKCanvas canvas, Tip tip)
    {
        Landscapes.Draw(canvas, SKRect.Create(Width, Height), tip.Land, 3, .5f, .62f, .5f);
        tip.Draw(canvas);
        canvas.Text(tip.Title, Width / 2f, 72, 52, SKColors.White, SKTextAlign.Center, Palette.Night, max: Width - 120);
        // Two lines land at y = 488 and 540; a third would be at 592, almost on the lower edge at
        // 600.
        for (var i = 0; i < tip.Lines.Length; i++)
            canvas.Text(tip.Lines[i], Width / 2f, 488 + i * 52, 34, SKColors.White, SKTextAlign.Center, Palette.Night, max: Width - 120);
    }
}
