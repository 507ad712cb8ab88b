using System.Numerics;
using SkiaSharp;
using Tarvo.Art;
using Tarvo.Presenter.Battle;

namespace Tarvo.View.Battle;

/// <summary>Builds the animations of the battle screen: large words, the cut-in of a special ability, and warnings at the edges.</summary>
static class BattleTimelines
{
    public const string Top = "Top";
    public const string Bottom = "Bottom";
    public const string CutIn = "CutIn";
    const float CutInSeconds = 1.9f;
    const string Still = "Still";

    static readonly Vector2 _topAway = new(0, 220);
    static readonly Vector2 _bottomAway = new(0, -340);

    static readonly (string State, Func<SceneObject> Make)[] _words =
    [
        ("Start", static () => GreatWords.OnBurst("はじめ！", 170, Palette.Coral, Palette.Gold, Palette.Mint)),
        ("Wave", static () => GreatWords.OnTape("次のウェーブ！", 116, Palette.Dusk, Palette.Mint, Palette.Gold)),
        ("BossText", static () => GreatWords.OnTape("ボスあらわる！", 140, Palette.WineDeep, Palette.Gold, Palette.Coral)),
        ("QuestBuff", static () => GreatWords.OnBurst("おうえんパワー！", 120, Palette.Gold, Palette.Coral)),
        ("FinalBlow", static () => GreatWords.OnBurst("とどめ！", 190, Palette.Gold, Palette.Coral)),
    ];

    public static SceneObject Words()
    {
        var words = Ui.Layer("Words");
        words.Add(BattleLayers.Of(BattleLayers.CutIn));
        foreach (var (state, make) in _words)
            words.Put(
                new CanvasGroup { Alpha = 0, BlocksHits = false }
                    .Named(state)
                    .Placed(static p => p.At(0, 170))
                    .Put(make())
            );
        return words;
    }

    /// <summary>Creates the glow at the edges of the field that warns of a boss's big attack, or that time is running out.</summary>
    public static SceneObject Dangers() => Ui.Layer("Dangers", Glow("Boss", Element.Purple.Hue()), Glow("Time", Palette.CoralDeep));

    static Sticker Glow(string name, SKColor hue)
    {
        var glow = new Sticker(
            (hue, "battle danger"),
            (c, r) =>
            {
                using var paint = new SKPaint();
                paint.Shader = SKShader.CreateRadialGradient(
                    default,
                    1,
                    [hue.WithAlpha(0), hue.WithAlpha(0), hue.WithAlpha(230)],
                    [0, .66f, 1],
                    SKShaderTileMode.Clamp,
                    SKMatrix.CreateScaleTranslation(r.Width * .56f, r.Height * .56f, r.MidX, r.MidY)
                );
                c.DrawRect(r, paint);
            },
            0
        );
        glow.Place.Stretch();
        return glow.Named(name).With(new CanvasGroup { Alpha = 0, BlocksHits = false });
    }

    public static Animator Animator(CutInEffectPresenter cutIn)
    {
        // Numbers and texts over the units are in front of the screen. The cut-in covers them too.
        cutIn.Named(CutIn).With(new CanvasGroup { Alpha = 0, BlocksHits = false }).With(BattleLayers.Of(BattleLayers.CutIn));
        var graph = new AnimatorGraph(
            new AnimatorLayer(
                AnimatorGraph.BaseLayer,
                new AnimatorState(
                    "Hidden",
                    Clear("Hidden", 0).Position(Top, At(0, _topAway)).Position(Bottom, At(0, _bottomAway)).Alpha(Bottom, (0, 0))
                ),
                new AnimatorState(Still, Clear(Still, 0)),
                new AnimatorState("StartMoveIn", Panels("StartMoveIn", isIn: true), Still),
                new AnimatorState("MoveIn", Panels("MoveIn", isIn: true), Still),
                new AnimatorState("MoveOut", Panels("MoveOut", isIn: false), Still),
                new AnimatorState("SpecialAbility", Special(), Still),
                new AnimatorState("Start", Word("Start", .7f), Still),
                new AnimatorState("Wave", Word("Wave", 1.4f), Still),
                new AnimatorState("BossText", Word("BossText", 1.7f), Still),
                new AnimatorState("QuestBuff", Word("QuestBuff", 1.4f), Still)
            ),
            new AnimatorLayer(
                "EffectLayer",
                new AnimatorState("EndEffect", new Clip("EndEffect", 0).Alpha("Dangers/Boss", (0, 0))),
                new AnimatorState(
                    "BossAttackStay",
                    new Clip("Stay", 1.2f, loops: true).Alpha("Dangers/Boss", (0, .2f), (.6f, .75f), (1.2f, .2f))
                )
            )
            {
                Ways = [new("BossAttackStay", "EndEffect", ManagedStatusPresenters.IsSpecialAbilityPlaying)],
            },
            new AnimatorLayer(
                "EffectLayer2",
                new AnimatorState("WaitEffect", new Clip("WaitEffect", 0).Alpha("Dangers/Time", (0, 0))),
                new AnimatorState("TimeLimitDanger", TimeDanger(), "WaitEffect")
            ),
            new AnimatorLayer("QuestBuffLoopLayer", new AnimatorState("None"), new AnimatorState("QuestBuffLoop", QuestBuffPulse())),
            // On a layer of its own, since the panels move out at the same moment.
            new AnimatorLayer("FinalBlowLayer", new AnimatorState("None"), new AnimatorState("FinalBlow", Word("FinalBlow", .5f), "None"))
        );
        return new Animator(graph);
    }

    static Frame<Vector2> At(float time, Vector2 value, Ease ease = Ease.OutCubic) => new(time, value, ease);

    /// <summary>Creates a clip that first clears the screen: it may interrupt one that was still showing something.</summary>
    static Clip Clear(string name, float seconds, string own = "")
    {
        var clip = new Clip(name, seconds);
        foreach (var (state, _) in _words)
            if (state != own)
                clip.Alpha("Words/" + state, (0, 0));
        return own == CutIn ? clip : clip.Alpha(CutIn, (0, 0));
    }

    /// <summary>Moves the panels in or out. The lower one also fades: the seals' texts stay on the screen otherwise.</summary>
    static Clip Panels(string name, bool isIn)
    {
        Frame<Vector2>[] Way(Vector2 away) => isIn ? [At(0, away), At(.3f, default)] : [At(0, default, Ease.InQuad), At(.18f, away)];
        return Clear(name, isIn ? .3f : .18f)
            .Position(Top, Way(_topAway))
            .Position(Bottom, Way(_bottomAway))
            .Alpha(Bottom, isIn ? [(0, 0), (.1f, 1)] : [(0, 1), (.18f, 0)]);
    }

    static Clip Word(string state, float seconds)
    {
        var path = "Words/" + state;
        return Clear(state, seconds, state)
            .Scale(path, (0, 1.6f), (.14f, .95f), (.24f, 1.04f), (.32f, 1), (seconds - .12f, 1), (seconds, .9f))
            .Alpha(path, (0, 0), (.08f, 1), (seconds - .12f, 1), (seconds, 0));
    }

    /// <summary>The unit sweeps in on its band and the ability's name lands; then everything is swept away.</summary>
    static Clip Special() =>
        SweepCutIn(
            Clear("SpecialAbility", CutInSeconds, CutIn)
                .Position(Top, At(0, default, Ease.InQuad), At(.18f, _topAway))
                .Position(Bottom, At(0, default, Ease.InQuad), At(.18f, _bottomAway))
                .Alpha(Bottom, (0, 1), (.18f, 0))
        );

    /// <summary>Creates a layer with only the words and the cut-in, for a stage without panels.</summary>
    public static Animator Staged(Component cutIn)
    {
        // The figures there are larger: put the words above their heads.
        var words = Words();
        words.Place.AnchoredPosition = new(0, 240);
        var graph = AnimatorGraph.Of(
            new AnimatorState(Still, Clear(Still, 0)),
            new AnimatorState("SpecialAbility", SweepCutIn(Clear("SpecialAbility", CutInSeconds, CutIn)), Still),
            new AnimatorState("BossText", Word("BossText", 1.4f), Still),
            new AnimatorState("FinalBlow", Word("FinalBlow", .9f), Still)
        );
        return Ui.Layer("Screen", cutIn.Named(CutIn).With(new CanvasGroup { Alpha = 0, BlocksHits = false }), words)
            .Add(new Animator(graph));
    }

    static Clip SweepCutIn(Clip clip)
    {
        const float end = CutInSeconds;
        return clip.Alpha(CutIn, (0, 0), (.08f, 1), (end - .12f, 1), (end, 0))
            .Position(
                CutIn + "/Unit",
                At(0, new(-2300, 40)),
                At(.26f, new(40, 40), Ease.Linear),
                At(end - .2f, new(92, 40), Ease.InQuad),
                At(end, new(2300, 40))
            )
            .Position(CutIn + "/Name", At(0, new(380, -176)))
            .Scale(CutIn + "/Name", (.38f, 0), (.39f, 1.9f), (.52f, .95f), (.6f, 1))
            .Position(CutIn + "/Seals", At(0, new(60, -368)))
            .Scale(CutIn + "/Seals", (.6f, 0), (.72f, 1.1f), (.8f, 1));
    }

    static Clip QuestBuffPulse() =>
        new Clip("QuestBuffLoop", 1.6f, loops: true).Scale(Top + "/Config/QuestBuff", (0, 1), (.8f, 1.2f), (1.6f, 1));

    /// <summary>One beat for each of the last ten seconds, each stronger than the one before.</summary>
    static Clip TimeDanger()
    {
        var beats = Enumerable.Range(0, 10).SelectMany(static s => new (float, float)[] { (s, .55f + s * .05f), (s + .9f, .15f) });
        var clip = new Clip("TimeLimitDanger", 10).Alpha("Dangers/Time", [.. beats]);
        for (var second = 0; second < 10; second++)
            clip.Event(second, nameof(BattleStageView.Tick));
        return clip;
    }
}
