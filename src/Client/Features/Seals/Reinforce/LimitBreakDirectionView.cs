/*
 * Plays one of three animations in which a band opens, a label lands on it and the band folds
 * away. The constructor puts both labels on the band and attaches an Animator that runs the graph.
 * Unroll makes the clip for the band, Stick adds the label that lands, and the clips' events refer
 * to Land and PlayTearSound by name.
 */
using SkiaSharp;
using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>Announces a limit break on a band across the panel. The first extra break tears the old label off.</summary>
public sealed class LimitBreakDirectionView : BaseView
{
    /// <summary>
    /// These name both the states and their clips; SealReinforcePresenter picks one to play.
    /// </summary>
    public const string NormalLimitBreak = "NormalLimitBreak";
    public const string NormalToEXLimitBreak = "NormalToEXLimitBreak";
    public const string EXLimitBreak = "EXLimitBreak";
    public const float Height = 260;

    /// <summary>
    /// The clips find the stickers by these paths, so they must match the names and nesting set in
    /// the constructor.
    /// </summary>
    const string Band = "Band";
    const string Normal = "Band/Normal";
    const string Extra = "Band/Extra";

    readonly Signal _landed = new();

    public LimitBreakDirectionView()
    {
        var band = new Sticker(
            "limit break band",
            static (c, r) => c.Sticker(Shape.Round(r, 30), Ink.Across(r, Palette.Night, Palette.Dusk), 6, 4),
            14
        )
        {
            TakesHits = false,
        };
        band.Put(
            Words("Normal", "限界突破！", Palette.Coral, Palette.Gold),
            Words("Extra", "EX限界突破！", Palette.Gold, Palette.Coral, Palette.Mint)
        );
        band.Named(Band).Place.Stretch();
        // Zero scale hides the band until a clip opens it.
        band.Place.LocalScale = default;
        this.Put(band);
        Animator = Object.Add(new Animator(Graph()));
    }

    public Animator Animator { get; }

    /// <summary>Sent when the final label is on the band.</summary>
    public Observable<Unit> LandedObservable => _landed;

    static Sticker Words(string name, string text, params SKColor[] hues) =>
        Ui.Letters(text, 96, 5, hues).Named(name).Placed(static p => p.Stretch());

    static AnimatorGraph Graph()
    {
        // The old label shakes, then shrinks away by .85, before the extra one appears at .9.
        var toExtra = Unroll(NormalToEXLimitBreak, 2.1f, lands: 1.1f)
            .Scale(Normal, (0, 0), (.15f, 0), (.3f, 1), (.7f, 1), (.85f, 0))
            .Rotation(Normal, (0, 0), (.35f, 0), (.43f, 7), (.51f, -7), (.59f, 7), (.7f, 0))
            .Event(.7f, nameof(PlayTearSound));
        // Both labels share the band, so the two plain clips hold the unused one at scale 0.
        return AnimatorGraph.Of(
            new("Idle"),
            new(NormalLimitBreak, Stick(Unroll(NormalLimitBreak, 1.3f, lands: .35f), Normal, .35f).Scale(Extra, (0, 0), (1, 0)), "Idle"),
            new(NormalToEXLimitBreak, Stick(toExtra, Extra, 1.1f), "Idle"),
            new(EXLimitBreak, Stick(Unroll(EXLimitBreak, 1.5f, lands: .35f), Extra, .35f).Scale(Normal, (0, 0), (1, 0)), "Idle")
        );
    }

    /// <summary>
    /// Opens sideways in .15 and folds vertically near the end: a length of 1.3 folds from 1.1 to
    /// 1.22.
    /// </summary>
    static Clip Unroll(string state, float length, float lands) =>
        new Clip(state, length)
            .Scale(
                Band,
                new Frame<System.Numerics.Vector2>(0, new(0, 1)),
                new Frame<System.Numerics.Vector2>(.15f, new(1, 1)),
                new Frame<System.Numerics.Vector2>(length - .2f, new(1, 1)),
                new Frame<System.Numerics.Vector2>(length - .08f, new(1, 0))
            )
            .Event(lands, nameof(Land));

    /// <summary>
    /// Hidden until .2 before landing, then oversized, then pressed flat. Landing at .35 starts at
    /// .15, just when the band is open.
    /// </summary>
    static Clip Stick(Clip clip, string words, float lands) =>
        clip.Scale(words, (0, 0), (lands - .2f, 0), (lands - .19f, 1.4f), (lands, .94f), (lands + .12f, 1))
            .Rotation(words, (lands - .2f, 8), (lands, 0));

    void PlayTearSound() => this.PlaySound("peel").Forget();

    void Land()
    {
        this.PlaySound("levelup").Forget();
        _landed.Send();
    }
}
