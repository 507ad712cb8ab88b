using SkiaSharp;
using Tarvo.Art;
using Tarvo.Data.Container;
using Tarvo.Data.MiniGame;
using Category = Tarvo.Data.Enum.Share.SealEnum.UNIT_CATEGORY;

namespace Tarvo.View;

/// <summary>The rules as the screens of the mini game show them: which family beats which, and what heads do.</summary>
static class MiniGameLooks
{
    /// <summary>Each beats the next.</summary>
    static readonly Being[] _circle = [Being.Angel, Being.Thing, Being.Devil];

    public static Being FamilyOf(Category category) =>
        category switch
        {
            Category.Angel => Being.Angel,
            Category.Amulet => Being.Thing,
            Category.Devil => Being.Devil,
            _ => Being.Person,
        };

    /// <summary>What a head of this kind does.</summary>
    public static string EffectOf(SealEnum.KIND kind) =>
        kind switch
        {
            SealEnum.KIND.Offense => "スコアアップ",
            SealEnum.KIND.Defense => "シールド",
            SealEnum.KIND.Intellect => "時間回復",
            _ => "ヘッド呼び",
        };

    /// <summary>Centres a component at this offset from its parent's centre; y points up.</summary>
    public static T Around<T>(this T part, float x, float y, float width, float height)
        where T : Component => part.Placed(place => place.Pin(.5f, .5f).At(x, y).Sized(width, height));

    /// <summary>Draws the three families in a ring. Each arrow points at the one that is beaten.</summary>
    public static Sticker Chart() => new("mini-game-chart", DrawChart);

    static void DrawChart(SKCanvas c, SKRect r)
    {
        var radius = r.Width * .165f;
        SKPoint[] at = [new(r.MidX, r.Top + radius), new(r.Right - radius, r.Bottom - radius), new(r.Left + radius, r.Bottom - radius)];
        foreach (var (index, family) in _circle.Index())
        {
            var ((name, sign, hue), from, to) = (PlayingCards.Of(family), at[index], at[(index + 1) % at.Length]);
            var degrees = float.RadiansToDegrees(MathF.Atan2(to.Y - from.Y, to.X - from.X));
            var arrow = Shape.Svg("M-30-9H4V-22L32 0L4 22V9H-30Z").At((from.X + to.X) / 2, (from.Y + to.Y) / 2, radius / 52, degrees);
            c.DrawPath(arrow, Ink.Fill(hue));
            c.Sticker(Shape.Circle(from.X, from.Y, radius), Ink.Fill(hue), 5, 3);
            Sign.Draw(c, sign, from.X, from.Y - radius * .3f, radius * .8f, SKColors.White);
            c.Text(name, from.X, from.Y + radius * .44f, radius * .44f, SKColors.White, SKTextAlign.Center);
        }

        c.Text("勝つ", r.MidX, r.MidY + r.Height * .08f, radius * .48f, Palette.Quiet, SKTextAlign.Center);
    }

    /// <summary>Creates the list of what the four kinds of heads do.</summary>
    public static VerticalGroup HeadLegend()
    {
        var (tuning, signs) = (MiniGameTuning.Standard, Stage.Current.Shared.Get<SealShareAssets>());
        return Ui.Column(
                Line(SealEnum.KIND.Offense, $"{tuning.ScoreUpEffectTime}秒間 ×{tuning.ScoreUpEffectMagnification}、重ねられる"),
                Line(SealEnum.KIND.Defense, $"ミスを{tuning.AddShieldCount}回防ぐ"),
                Line(SealEnum.KIND.Intellect, $"残り時間 +{tuning.TimeHealValue}秒"),
                Line(SealEnum.KIND.Special, $"ヘッドが{tuning.SpecialTypeSealEffectCount}枚早く来る")
            )
            .Gap(10);

        SceneObject Line(SealEnum.KIND kind, string about) =>
            Ui.Row(
                    Ui.Sprite(signs.GetTypeIconSprite((int)kind), 64, 64),
                    Ui.Column(
                            Ui.Text(Type.Small, EffectOf(kind), TextAlign.MiddleLeft).FillAcross(),
                            Ui.Text(Type.Note, about, TextAlign.MiddleLeft).FillAcross()
                        )
                        .Gap(0)
                        .Grow()
                )
                .Gap(12)
                .FillAcross();
    }
}
